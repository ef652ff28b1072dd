/** The player wishes for a hero, who comes at least once in so many draws. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, grant, type Player, pay, type Rows, refuse, setting, times } from '../../area.ts';
import { WISH_HERO } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';

/**
 * The player first selects a hero, then draws once or ten times, and each draw raises `wishCount`.
 * That one count drives both the guarantee, which falls on multiples of CYCLE, and the awards for
 * reaching a number of draws. It is not reset when the hero comes or when the wish changes. A draw
 * that does not bring the hero falls back on the weighted prizes.
 */
const [SELECT, CLAIM, DRAW] = [31941, 31942, 31943] as const;

const COST = '60:5:1';
const CYCLE = 45;
const SHOWN_HERO = 405;

const listing = announced([
  { id: WISH_HERO, type: ActivityCMD.WISHHERO, name: '心愿英雄', word: '招募', sign: 'asian-lantern:red' },
]);
export const { pictures } = listing;

/** `type` 1 can be wished for. The first six whose `isShow` is given float on the page. */
const prize = (award: string, weight: number, isShow = 0, type = 0) => ({ award, probability: weight, isShow, type });
/**
 * Heroes have weight 0, so they come only through the wish. The other weights add up to 99, and
 * LUCK supplies the last percent: outside the guarantee, a prize of weight 2 has 99 percent times
 * 2/99, exactly 2 percent.
 */
const prizes = [
  prize('405:7:1', 0, 1, 1),
  prize('205:7:1', 0, 1, 1),
  prize('32:5:5', 4, 2),
  prize('14:5:1', 3, 3),
  prize('1:1:888', 2, 4),
  prize('104:5:3', 6, 5),
  prize('304:7:1', 0, 1, 1),
  prize('406:7:1', 0, 1, 1),
  prize('503:7:1', 0, 1, 1),
  prize('506:7:1', 0, 1, 1),
  prize('31:5:2', 12),
  prize('3:5:2', 16),
  prize('2:5:10', 20),
  prize('121:5:10', 16),
  prize('2:1:50000', 20),
].map((row, i) => ({ id: i + 1, ...row, tenProbability: row.probability, version: 1 }));
/** The chance of the wished hero in percent, as long as no guarantee brings him. */
const LUCK = 1;

const tasks = (
  [
    [10, '60:5:2'],
    [30, '32:5:3'],
    [50, '14:5:1'],
    [80, '60:5:5'],
    [120, '104:5:10'],
    [160, '13:5:5'],
    [200, '32:5:20'],
  ] as const
).map(([num, award], i) => ({ id: i + 1, num, award, version: 1 }));

export const rows: Rows = {
  ...listing.rows,
  activityWishRecruitConfig: prizes,
  activityWishAwardConfig: tasks,
  gameConfig: [
    { name: 'activity_wish_cost', value: COST },
    { name: 'activity_wish_num', value: `${CYCLE}:1` },
    { name: 'activity_wish_show', value: `${SHOWN_HERO}:1` },
  ],
};

/** The veteran's next ten draws bring the hero for sure, and an award is due. */
export const wishes = ofRun(WISH_HERO, ({ isVeteran }) => ({
  wishCount: isVeteran ? 38 : 0,
  optionalId: 0,
  claimed: isVeteran ? [1] : [],
}));
atLogin(31940, (player) => {
  const { wishCount, optionalId, claimed } = wishes(player);
  return { wishCount, optionalId, awardSet: claimed.map(String), activityId: WISH_HERO };
});

answer(SELECT, ({ activityNum, optionalId }, player) => {
  openRun(player, activityNum);
  // Only rows of type 1, the heroes, may be selected. A later change of mind keeps the count, so
  // progress towards the guarantee is not lost.
  if (!prizes.some(({ id, type }) => id === optionalId && type === 1)) refuse('请选择一位英雄');
  wishes(player).optionalId = optionalId;
  return { optionalId };
});

answer(CLAIM, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  const own = wishes(player);
  const task = tasks.find(({ id }) => id === awardId) ?? refuse('奖励不存在');
  return { award: claim(player, own.claimed, task, own.wishCount >= task.num) };
});

function drawOnce(player: Player): string {
  const own = wishes(player);
  // Raised before the test, so a count of 44 becomes 45 and that draw is the sure one. The veteran
  // starts at 38 and gets there with his seventh draw.
  own.wishCount++;
  // A lucky hit does not move the guarantee: a hero at draw 44 is followed by another at 45. On a
  // sure draw the random roll is skipped.
  const comes = own.wishCount % CYCLE === 0 || player.random.weighted([true, false], (it) => (it ? LUCK : 100 - LUCK));
  const wished = prizes.find(({ id }) => id === own.optionalId);
  return (comes && wished ? wished : player.random.weighted(prizes, (it) => it.probability)).award;
}
answer(DRAW, ({ activityNum, recruitNum }, player) => {
  openRun(player, activityNum);
  if (recruitNum !== 1 && recruitNum !== 10) refuse('数量有误');
  // Checked before the payment, because without a wish a sure draw would bring only an ordinary
  // prize.
  if (!wishes(player).optionalId) refuse('请选择心愿英雄');
  const cost = pay(player, times(setting('activity_wish_cost'), recruitNum));
  // The draws run one after the other and each sees the count left by the one before, so ten draws
  // from 38 pass 45 once. The awards are granted together, and the count in the reply is read
  // after them.
  const award = grant(player, Array.from({ length: recruitNum }, () => drawOnce(player)).join('#'));
  return { cost, award, wishCount: wishes(player).wishCount };
});
