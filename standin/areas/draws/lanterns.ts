/** Lanterns with wishes: each brings a prize and fills one of four wish values. */
import type { TreasureRecordInfo } from '../../../src/schema/types.ts';
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atFirst,
  atLogin,
  type Counts,
  crowd,
  grant,
  joined,
  type Player,
  pay,
  type Rows,
  refuse,
  times,
} from '../../area.ts';
import { WISHING_LANTERN } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { role } from '../player/role.ts';

/**
 * Each lantern costs one wish paper and makes two separate rolls, one for the grade whose wish
 * value rises and one for the prize. Wish values are then spent on awards from the list of the
 * same grade, and `taken` keeps those within their limits. Both kinds of win pass through tell,
 * which records and pushes them. The tables sent to the client are also the ones from which the
 * handlers draw and price.
 */
const [RECURIT, AWARD] = [33130, 33131] as const;

const PAPER = 64;
const ICON = 'image/PropIcon/wishPaper.png';
const COST = `${PAPER}:5:1`;
const listing = announced([
  { id: WISHING_LANTERN, type: ActivityCMD.XUYUANDENG, name: '许愿灯', word: '许愿', sign: 'lotus:pink' },
]);
export const pictures = { ...listing.pictures, [ICON]: { sign: 'tied-scroll:pink' } };

/**
 * `recruit` is the weight in the draw. It rises from 4 for the first prize to 25 for the last, 116
 * in all, so the first comes in about 3 of 100 lanterns.
 */
const prizes = ['32:5:1', '1:1:100', '31:5:2', '104:5:2', '3:5:3', '103:5:2', '2:5:5', '2:1:50000'].map((award, i) => ({
  id: i + 1,
  award,
  recruit: 4 + 3 * i,
  version: 1,
}));
/** Wish lists by grade: an award and how often it can be taken. */
const wishLists: readonly (readonly [award: string, num: number])[][] = [
  [
    ['1:1:100', 10],
    ['3:5:5', 10],
    ['103:5:5', 5],
    ['2:1:200000', 20],
  ],
  [
    ['1:1:300', 5],
    ['31:5:5', 5],
    ['104:5:5', 5],
    ['3:5:20', 8],
  ],
  [
    ['32:5:5', 3],
    ['14:5:2', 3],
    ['1:1:888', 2],
    ['104:5:20', 3],
  ],
  [
    ['13:5:5', 1],
    ['32:5:20', 1],
    ['14:5:10', 1],
    ['1:1:2888', 1],
  ],
];
/**
 * The tens of an id give the grade and the units the position: the third award of the second list
 * is 22. This keeps ids unique while a list has at most ten entries. `type` must match the keys of
 * `needed` and of the wish values.
 */
const chosen = wishLists.flatMap((list, grade) =>
  list.map(([award, num], i) => ({ id: 10 * (grade + 1) + i, award, num, type: grade + 1, version: 1 })),
);
/**
 * The wish value that one award of each grade costs.
 */
const needed: Counts = { 1: 100, 2: 150, 3: 200, 4: 150 };

export const rows: Rows = {
  ...listing.rows,
  propsConfig: [
    {
      id: PAPER,
      name: '许愿笺',
      type: 20,
      quality: 4,
      icon: ICON,
      source: '5#7',
      award: '0',
      cost: '0',
      intro: '写上心愿，折进莲灯，顺流而下，自有仙君拾得。',
    },
  ],
  gameConfig: [{ name: 'xuyuan_cost', value: COST }],
  activityXuyuanConfig: prizes,
  activityXuyuanAddConfig: chosen,
  activityXuyuanRandConfig: Object.entries(needed).map(([type, numMax], i) => ({
    id: i + 1,
    type: Number(type),
    numMax,
    version: 1,
  })),
};

atFirst((player) => player.isVeteran && grant(player, times(COST, 30)));
/**
 * The veteran can afford two awards of grade 1 at once, 250 against 100 each, while the other
 * three grades are still short of their price.
 */
const state = ofRun(WISHING_LANTERN, ({ isVeteran }) => ({
  wishes: { 1: isVeteran ? 250 : 0, 2: isVeteran ? 120 : 0, 3: isVeteran ? 90 : 0, 4: isVeteran ? 45 : 0 } as Counts,
  taken: {} as Counts,
  /** The player's own wins, the newest last. */
  won: [] as TreasureRecordInfo[],
}));

const entries = (counts: Counts) => Object.entries(counts).map(([key, num]) => ({ key, value: String(num) }));
/**
 * Entries 0, 3 and 6 show wish list awards and the rest lantern prizes. Type 0 marks a lantern
 * prize, because those rows carry no type of their own. The picks depend on the index alone, so
 * the list does not change between logins.
 */
const others: TreasureRecordInfo[] = crowd.slice(0, 8).map(({ name }, i) => {
  const row = i % 3 ? prizes[i % prizes.length]! : chosen[(5 * i) % chosen.length]!;
  return { name, awardId: row.id, type: 'type' in row ? row.type : 0 };
});

atLogin(33129, (player) => ({
  xuyuanValue: entries(state(player).wishes),
  xuYuanTakeOutRecord: [...others, ...state(player).won],
  xuYuanAward: entries(state(player).taken),
  activityId: WISHING_LANTERN,
}));

/** Announces the player's wins. Everybody hears of them by this push, he too. */
const tell = (player: Player, wins: readonly { id: number; type?: number }[]): void => {
  const { petName: name } = role(player);
  const list = wins.map(({ id, type = 0 }) => ({ name, awardId: id, type }));
  state(player).won.push(...list);
  player.push(600603, { list });
};

answer(RECURIT, ({ activityNum, takeNum }, player) => {
  openRun(player, activityNum);
  if (takeNum < 1) refuse('数量有误');
  const cost = pay(player, times(COST, takeNum));
  const { wishes } = state(player);
  const won = Array.from({ length: takeNum }, () => {
    // The weights are 4, 3, 2 and 1, so grade 1 comes in 40 percent of lanterns and grade 4 in 10
    // percent. With 10 points a lantern, one award of grade 1 takes ten lanterns that hit that
    // grade.
    const grade = player.random.weighted([1, 2, 3, 4], (it) => 5 - it);
    wishes[grade] = (wishes[grade] ?? 0) + 10;
    return player.random.weighted(prizes, ({ recruit }) => recruit);
  });
  // Only the first three wins are announced and recorded, however many lanterns were lit, but the
  // grant below covers them all.
  tell(player, won.slice(0, 3));
  return { cost, award: grant(player, joined(won.map(({ award }) => award))), xuyuanValue: entries(wishes) };
});
answer(AWARD, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  const { wishes, taken } = state(player);
  // The request has the form "id:num#id:num", as in "10:2#13:1". A pick without a number counts as
  // 0 and is refused. The limit counts what was taken earlier: with 9 of 10 taken, asking for 2
  // more fails.
  const picks = awardId.split('#').map((pick) => {
    const [id, num = 0] = pick.split(':').map(Number);
    const row = chosen.find((it) => it.id === id) ?? refuse('奖励不存在');
    if (num < 1 || (taken[row.id] ?? 0) + num > row.num) refuse('该奖励已领完');
    return { row, num };
  });
  const { type } = picks[0]!.row;
  // The first pick sets the grade and price for the whole request, which is why the next line
  // refuses a mix of grades. Two awards of grade 1 cost 200, so 250 points leave 50.
  const price = needed[type]! * picks.reduce((sum, { num }) => sum + num, 0);
  if (picks.some(({ row }) => row.type !== type) || wishes[type]! < price) refuse('心愿值不足');
  // Nothing is changed before this point, so a refused request leaves the wish values and the
  // counts of taken awards as they were.
  wishes[type]! -= price;
  for (const { row, num } of picks) taken[row.id] = (taken[row.id] ?? 0) + num;
  tell(
    player,
    picks.map(({ row }) => row),
  );
  const award = grant(player, joined(picks.map(({ row, num }) => times(row.award, num))));
  return { award, xuYuanAward: entries(taken), xuyuanValue: entries(wishes) };
});
