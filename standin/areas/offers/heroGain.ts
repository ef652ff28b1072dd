/** Awards for heroes that are gained during two activities; the second has rounds. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, type Counts, type Player, type Rows, refuse, rowOf, textEntries } from '../../area.ts';
import { HERO_GAIN_ONE, HERO_GAIN_TWO } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { isRunning, ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { onHeroGained } from '../hero/roster.ts';

const [MESSAGE, DRAW_AWARD] = [31830, 31831] as const;

const listing = announced([
  { id: HERO_GAIN_ONE, type: ActivityCMD.HERO_GAIN_ONE, name: '英雄集结', word: '集结', sign: 'flying-flag:red' },
  {
    id: HERO_GAIN_TWO,
    type: ActivityCMD.HERO_GAIN_TWO,
    name: '群英荟萃',
    word: '荟萃',
    sign: 'flying-flag:gold',
    days: 5,
  },
]);
export const { pictures } = listing;

const qualityNames: Record<number, string> = { 2: '蓝色', 3: '紫色', 4: '橙色' };
const textOf = (quality: number, num: number) => `获得${num}名${qualityNames[quality]}英雄`;

/**
 * The columns are quality, number of heroes and award.
 */
const one = (
  [
    [3, 1, '1:1:100#31:5:2'],
    [3, 3, '1:1:200#31:5:5'],
    [4, 1, '1:1:300#32:5:1'],
    [4, 2, '1:1:500#32:5:2#3:5:10'],
    [4, 4, '1:1:800#32:5:5#3:5:30'],
  ] as const
).map(([quality, num, award], i) => ({ id: i + 1, quality, num, award, text: textOf(quality, num), version: 1 }));
/**
 * The first column is the round, followed by quality, number of heroes and award. A round may have
 * several awards, and all of them must be claimed before the next round opens.
 */
const two = (
  [
    [1, 2, 1, '1:1:60#31:5:1'],
    [1, 3, 1, '1:1:100#31:5:3'],
    [2, 3, 2, '1:1:150#2:5:50'],
    [2, 4, 1, '1:1:300#32:5:1'],
    [3, 4, 3, '1:1:600#32:5:5'],
  ] as const
).map(([phases, quality, num, award], i) => ({
  id: i + 1,
  phases,
  quality,
  num,
  award,
  text: textOf(quality, num),
  version: 1,
}));
export const rows: Rows = { ...listing.rows, activityGainHeroOneConfig: one, activityGainHeroTwoConfig: two };

/** The veteran has gained some heroes, and claimed the first round but for its last award. */
const gained = { 2: 2, 3: 2, 4: 1 };
/**
 * Each activity counts for itself, under its own id as the key. The veteran's numbers are spread
 * into new objects, since the counts are changed in place and would otherwise be shared by both
 * activities.
 */
const state = {
  [HERO_GAIN_ONE]: ofRun(HERO_GAIN_ONE, ({ isVeteran }) => ({
    gained: (isVeteran ? { ...gained } : {}) as Counts,
    claimed: [] as number[],
  })),
  [HERO_GAIN_TWO]: ofRun(HERO_GAIN_TWO, ({ isVeteran }) => ({
    gained: (isVeteran ? { ...gained } : {}) as Counts,
    claimed: isVeteran ? [1] : [],
  })),
};
type Id = keyof typeof state;
const ids: readonly Id[] = [HERO_GAIN_ONE, HERO_GAIN_TWO];

// One hero counts in both activities if both are running, and in neither if none is. It counts for
// its own quality alone, so an orange hero does not help towards a purple award.
onHeroGained((player, heroId) => {
  // A hero without a row counts as quality 0, which no award asks for.
  const quality = rowOf('heroConfig', heroId)?.quality ?? 0;
  for (const id of ids.filter((it) => isRunning(player, it))) {
    const counts = state[id](player).gained;
    counts[quality] = (counts[quality] ?? 0) + 1;
  }
});

const recordOf = (player: Player, activityId: Id) => ({
  awardMsg: state[activityId](player).claimed.join('#'),
  typeHeroNumMap: textEntries(state[activityId](player).gained),
  activityId,
});
// Both activities use the same message, so the second record is pushed after the first, which is
// the handler's own result.
atLogin(31830, (player) => {
  player.pushAfter(31830, recordOf(player, HERO_GAIN_TWO));
  return recordOf(player, HERO_GAIN_ONE);
});
answer(MESSAGE, ({ activityNum }, player) => openRun(player, activityNum) && recordOf(player, activityNum as Id));

answer(DRAW_AWARD, ({ awardId, activityNum }, player) => {
  openRun(player, activityNum);
  const { gained: counts, claimed } = state[activityNum as Id](player);
  // Rows of the first activity have no phases, so the field is optional in the common type.
  const table: readonly { id: number; award: string; quality: number; num: number; phases?: number }[] =
    activityNum === HERO_GAIN_ONE ? one : two;
  const row = table.find(({ id }) => id === awardId) ?? refuse('奖励不存在');
  // Finds the awards of the round before. Row 5 is in round 3 and needs rows 3 and 4. Round 1
  // looks for round 0, and rows without phases look for -1; neither exists, so nothing holds them
  // back.
  const before = table.filter(({ phases = 0 }) => phases === (row.phases ?? 0) - 1);
  if (before.some(({ id }) => !claimed.includes(id))) refuse('请先完成上一轮');
  const award = claim(player, claimed, row, (counts[row.quality] ?? 0) >= row.num);
  // The list is joined after claim has run, so that an id added there is already in the reply.
  return { award, awardMsg: claimed.join('#') };
});
