/** Settings, tasks, goods and pictures of the throne war. */
import { quizTask } from '../../../src/game2/throne/war/betRules.ts';
import type { Pictures, Rows } from '../../area.ts';
import { tabPictures } from '../common/contestRows.ts';
import { way } from '../offers/ways.ts';
import { limitKind, shopCounter, waresOf } from '../shop/counter.ts';

/**
 * Keeps one list of wares for both uses: `shopCounter` sells from it and `storeThroneConfig` shows
 * it, so prices and limits agree. Settings and tasks are likewise short tables that are unfolded
 * into config rows.
 */
const { none, week, month } = limitKind;

/**
 * The war reads these by name: the tries of a day, how many more may be bought, and their cost.
 */
const settings = { throne_war_numMax: 5, throne_buy_war_num: 5, throne_war_cost: '1:1:50' };

/**
 * The second entry (kind 1) with need 5 (i = 1) gets id 12 and the award
 * `1:1:40#2:1:20000#32:1:20`. Ids stay unique while an entry has at most ten needs.
 */
const TASKS = [
  ['参与王座竞猜 {0} 次', quizTask.bet, [1, 5, 10]],
  ['王座竞猜猜中 {0} 次', quizTask.right, [1, 5]],
  ['在王座竞猜中发言 {0} 次', quizTask.chat, [1, 5]],
] as const;

/**
 * Entries of kind `none` carry no number.
 */
const wares = waresOf(
  ['32:5:1', '32:1:120', week, 5],
  ['14:5:1', '32:1:600', month, 2],
  ['13:5:1', '32:1:600', month, 2],
  ['3:5:3', '32:1:60', week, 10],
  ['203:5:1', '32:1:3000', month, 1],
  ['122:5:10', '32:1:80', none],
  ['2:5:20', '32:1:30', none],
);
shopCounter({ type: 1, id: 6 }, wares);

export const rows: Rows = {
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  storeThroneConfig: wares.map(({ num: limitationNum, ...row }) => ({ ...row, limitationNum })),
  throneQuizTaskConfig: TASKS.flatMap(([words, type, needs], kind) =>
    needs.map((num, i) => ({
      id: 10 * kind + i + 1,
      task: words.replace('{0}', String(num)),
      type,
      num,
      award: `1:1:${20 * (i + 1)}#2:1:${10_000 * (i + 1)}#32:1:${10 * (i + 1)}`,
    })),
  ),
  currencyConfig: [
    {
      currencyId: 32,
      type: 1,
      name: '王座勋章',
      quality: 5,
      intro: '在王座之战中获胜所得的荣誉，可在王座商店中使用。',
      source: String(way.contests),
      icon: 'image/PropIcon/currency32.png',
      showMsg: 1,
    },
  ],
};

const tabs = [
  ['王座', 'throne-king:gold'],
  ['竞猜', 'two-coins:gold'],
] as const;
export const pictures: Pictures = {
  'image/PropIcon/currency32.png': { sign: 'medal:gold' },
  ...tabPictures('WangZuoWar/war_tab', tabs),
};
