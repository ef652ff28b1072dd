/** Settings, tasks, awards and pictures of the championship. */
import type { Pictures, Rows } from '../../area.ts';
import { contestTasks, tabPictures } from '../common/contestRows.ts';

/** What the tasks count: lines of the chat, and bets. */
export const counted = { chat: 72, bet: 73 } as const;

/**
 * Each entry holds the text of a task, the key of what it counts, and the numbers to reach.
 */
const TASKS = [
  ['参与争霸竞猜 {0} 次', counted.bet, [1, 3, 6, 11]],
  ['在争霸竞猜中发言 {0} 次', counted.chat, [1, 5]],
] as const;
/**
 * Experience per level, rising. The index sets id, level and award alike, so the eighth level
 * needs 720 and pays 30 * 8 = 240 and 15,000 * 8 = 120,000.
 */
const LEVELS = [20, 60, 120, 200, 300, 420, 560, 720];
/**
 * First and last rank of each band, the best first. The bands join without gaps or overlaps, and
 * their order decides the awards.
 */
const BANDS = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 4],
  [5, 8],
  [9, 16],
  [17, 32],
  [33, 64],
  [65, 128],
] as const;

export const rows: Rows = {
  gameConfig: [
    { name: 'zhengba_setout_time', value: '60' },
    { name: 'zhengba_stake_time', value: '120' },
    { name: 'zhengba_combat_time', value: '120' },
    { name: 'zhengba_invest', value: '2:1:20000' },
    { name: 'zhegnba_win_integral', value: '10' },
    { name: 'zhengba_show', value: '1:1:200#2:1:80000#3:5:3' },
  ],
  tipsConfig: [
    { id: 186, text: '你已经竞猜过这场比赛' },
    { id: 187, text: '当前不在竞猜阶段' },
    { id: 240, text: '争霸赛尚未开启' },
  ],
  mailConfig: [
    { id: 81, headline: '跨服争霸赛今晚开赛', msessage: '跨服争霸赛将于今晚 21:00 开赛，请各位仙友提前布好防守阵容。' },
  ],
  taskConfig: contestTasks({ firstId: 80_001, type: 8 }, TASKS),
  zhengbaRankGuessConfig: LEVELS.map((exp, i) => ({
    id: i + 1,
    lv: i + 1,
    exp,
    award: `1:1:${30 * (i + 1)}#2:1:${15_000 * (i + 1)}`,
    image: '',
  })),
  zhengbaRankConfig: BANDS.map(([start, end], i) => {
    // Counts down from the number of bands: first place has worth 9 and gets 1,350, 450,000 and 9,
    // while ranks 65 to 128 have worth 1.
    const worth = BANDS.length - i;
    return { id: i + 1, start, end, award: `1:1:${150 * worth}#2:1:${50_000 * worth}#3:5:${worth}` };
  }),
};

const tabs = [
  ['争霸', 'trophy-cup:gold'],
  ['对战', 'crossed-swords:gold'],
  ['竞猜', 'two-coins:gold'],
  ['赛程', 'podium:gold'],
] as const;
export const pictures: Pictures = tabPictures('ZhengBa/championship_tab', tabs);
