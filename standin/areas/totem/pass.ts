/*
 * Runs a 20-level season pass that is fed by experience points. The season state holds the points,
 * the claimed marks and whether the pass was bought. Points arrive as an ordinary item, so awards
 * from other areas raise the pass simply by granting it. A sale flips the bought flag and brings
 * points of its own, and the claim handler weighs both against the config rows built here.
 */
import { SelfOpenId } from '../../../src/game/city/SelfOpenId.ts';
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  itemKind,
  itemType,
  joined,
  type Pictures,
  type Player,
  type Rows,
  refuse,
  rowsOf,
} from '../../area.ts';
import { builtIn, pagePictures } from '../activity/listing.ts';
import { hasLevelFor } from '../city/features.ts';
import { ladder } from '../common/ladder.ts';
import { claimPassRow, marksAsTexts, noMarks } from '../common/pass.ts';
import { type Season, seasons } from '../offers/season.ts';
import { way } from '../offers/ways.ts';
import { OrderType, sell } from '../recharge/orders.ts';
import { essence, highTicket, lowTicket } from './rows.ts';

const [MSG, RECEIVE] = [33420, 33421] as const;

/** For the awards of other areas: so much experience of the totem pass. */
export const totemPassExp = (num: number): string => `1:${itemType.totemPass}:${num}`;

const PRICE = 98;
/**
 * Worth 980 of item 1:1 and 200 points, which is two levels at 100 a level. The config value and
 * the sale share this constant, so the award that is announced and the one that is handed over
 * stay equal.
 */
const OWN_AWARD = `1:1:980#${totemPassExp(200)}`;
const LEVELS = 20;
const EXP_PER_LEVEL = 100;
const ICON = 'image/PropIcon/currency49_1.png';

builtIn([ActivityCMD.TTZL]);
export const pictures: Pictures = {
  ...pagePictures('TTZL/page', 'TTZL/pageTitle.png', { name: '图腾战令', word: '图腾', sign: 'totem-head:gold' }),
  [ICON]: { sign: 'totem-head:gold' },
};

const awards = [
  ['2:1:50000', `1:1:150#${essence(20)}`],
  [lowTicket(2), `${highTicket(1)}#1:1:200`],
  ['173:5:5', '175:5:1#174:5:5'],
] as const;

export const rows: Rows = {
  activityWarmakesTtConfig: ladder(1, 1, LEVELS, (lv) => {
    // The three pairs repeat, so levels 1, 4 and 7 share the first one. Level 1 needs 0 points and
    // is open from the start, while level 20 needs 1900.
    const [award, superAward] = awards[(lv - 1) % awards.length]!;
    return { exp: EXP_PER_LEVEL * (lv - 1), award, superAward };
  }),
  currencyConfig: [
    {
      currencyId: 1,
      type: itemType.totemPass,
      name: '图腾经验',
      quality: 4,
      intro: '在跨服天梯中争胜所得，用来提升图腾战令的等级。',
      source: String(way.ladder),
      icon: ICON,
    },
  ],
  gameConfig: [
    { name: 'warmakes_tt_award', value: OWN_AWARD },
    { name: 'warmakes_tt_topup', value: String(PRICE) },
    { name: 'warmakes_tt_show', value: '6' },
    { name: 'warmakes_tt_show1', value: '6300' },
    { name: 'cross_arena_atk_award_2', value: totemPassExp(20) },
  ],
};

/** Whether the player starts with a pass under way. A veteran whose totems aren't open yet doesn't. */
export const hasPlayedTotems = (player: Player): boolean => player.isVeteran && hasLevelFor(player, SelfOpenId.TTZL);

/**
 * A player who is midway has 460 points, which reach level 5 (400) but not level 6 (500). With
 * marks 1 and 2 already set, levels 3 to 5 are still there to claim.
 */
const season = seasons<Season>('totemPass', 28, (player) => {
  const isMidway = player.isMidway && hasPlayedTotems(player);
  return {
    marks: isMidway ? { common: [1, 2], advanced: [] } : noMarks(),
    isBought: false,
    points: isMidway ? 460 : 0,
  };
});

// The balance of this item is the season's points themselves, not a separate stock, so it changes
// along with the season state.
itemKind(itemType.totemPass, {
  ids: [1],
  count: (player) => season.of(player).points,
  add: (player, _, num) => {
    season.of(player).points += num;
  },
});

sell(OrderType.totemPass, (_, player) => ({
  topUpId: season.of(player).isBought ? refuse('已经购买') : PRICE,
  award: OWN_AWARD,
  sold: () => {
    season.of(player).isBought = true;
  },
}));

answer(MSG, (_, player) => {
  const { marks, isBought, points } = season.of(player);
  const { beginTime, endTime } = season.timesOf(player);
  return { startTime: beginTime, endTime, order: isBought, decreeExp: points, ...marksAsTexts(marks) };
});
answer(RECEIVE, ({ ids }, player) => {
  const { marks, isBought, points } = season.of(player);
  // Filtering the config rows by the requested ids means that a repeated id counts once and an
  // unknown one drops out. The request is refused only if no row is left.
  const claimed = rowsOf('activityWarmakesTtConfig').filter(({ id }) => ids.split('#').includes(String(id)));
  if (!claimed.length) refuse('奖励不存在');
  const given = claimed.map((row) => claimPassRow(player, marks, row, { isReached: points >= row.exp, isBought }));
  return { award: joined(given), ...marksAsTexts(marks) };
});
