/** Awards for levels, with a few copies of each for the whole server. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, type Player, refuse } from '../../area.ts';
import { LEVEL_SPRINT } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { entriesOf, ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { role } from '../player/role.ts';

const [LV_SPRINT, GETAWARD] = [31805, 31806] as const;

/** Level, copies, and those that others have taken. */
const steps = [
  [30, 100, 62],
  [50, 50, 50],
  [60, 30, 21],
  [70, 20, 12],
  [80, 10, 3],
  [90, 5, 0],
  [100, 3, 0],
] as const;
/**
 * An id is the row's place counted from 1, which is why steps[id - 1] and sprint[awardId - 1] find
 * the same step. Rewards grow with that place: id 3 gets 1:1:300#31:5:3#2:1:300000, and from id 4
 * on the second item changes from 31 to 32.
 */
const sprint = steps.map(([lv, num], i) => ({
  id: i + 1,
  lv,
  num,
  text: `玩家等级达到${lv}级`,
  award: `1:1:${100 * (i + 1)}#${i < 3 ? 31 : 32}:5:${i + 1}#2:1:${100_000 * (i + 1)}`,
}));

const listing = announced([
  { id: LEVEL_SPRINT, type: ActivityCMD.DENGJICHONGCI, name: '等级冲刺', word: '冲级', sign: 'upgrade:gold' },
]);
export const { pictures } = listing;
export const rows = {
  ...listing.rows,
  activityFightLvConfig: sprint,
  tipsConfig: [
    { id: 167, text: '该奖励已被领完' },
    { id: 168, text: '等级不足，无法领取' },
  ],
};

const state = ofRun(LEVEL_SPRINT, ({ isVeteran }) => ({ claimed: isVeteran ? [1] : [] }));
/**
 * Adds the player's own claim to the fixed number taken by others. Id 1 shows 62 of 100, or 63
 * once this player has it. Id 2 stands at 50 of 50, so it is used up from the start.
 */
const taken = (player: Player, id: number): number => steps[id - 1]![2] + Number(state(player).claimed.includes(id));

const stateOf = (player: Player) => ({
  award: entriesOf(Object.fromEntries(sprint.map(({ id }) => [id, taken(player, id)]))),
  awardIdMsg: state(player).claimed.join('#'),
  activityId: LEVEL_SPRINT,
});
atLogin(31805, stateOf);
answer(LV_SPRINT, ({ activityNum }, player) => openRun(player, activityNum) && stateOf(player));

answer(GETAWARD, ({ awardId, activityNum }, player) => {
  openRun(player, activityNum);
  // An id outside the table gives undefined and is refused here, before taken indexes steps with
  // the same id and relies on finding a row.
  const row = sprint[awardId - 1] ?? refuse('奖励不存在');
  if (taken(player, awardId) >= row.num) refuse('该奖励已被领完');
  const award = claim(player, state(player).claimed, row, role(player).userLv >= row.lv);
  // Counted after the claim, so that a copy entered in the claimed list is already subtracted: for
  // id 3 that is 30 - (21 + 1) = 8.
  const left = row.num - taken(player, awardId);
  player.pushAfter(31807, { notice: `${role(player).petName}:${row.lv}:${left}` });
  return { award, awardIdMsg: state(player).claimed.join('#') };
});
