/** The smithy's jobs, and the taking apart of materials. */

import type { UserEquipSmithingInfo as Job, Row } from '../../../src/schema/types.ts';
import {
  answer,
  atLogin,
  book,
  grant,
  itemType,
  joined,
  type Player,
  part,
  pay,
  refuse,
  rowOf,
  rowsOf,
  setting,
  times,
} from '../../area.ts';
import { role } from '../player/role.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { ordinaryId, props } from './kinds.ts';
import { addPiece, idsIn } from './pieces.ts';

/**
 * Runs smithing jobs from payment to finished pieces. Starting a job takes the materials and
 * stores the job with its end time; collecting and stopping both end in `finish`, which rolls the
 * pieces, adds pity points and removes the job. Pity points can then be traded for a good piece
 * without any job. A recipe has at most one job at a time, which is why requests name a job by its
 * recipe alone. Taking materials apart uses neither jobs nor pity.
 */
const EQUIP_SMITH_START = 20502;
const EQUIP_SMITH_GET = 20503;
const EQUIP_SMITH_STOP = 20504;
const EQUIP_SMITH_GET_GUARANTEED = 20505;
const CAILIAO_FENJIE = 20805;

/** The VIP privilege that takes seconds off each piece. */
const VIP_TIME = 12;

/**
 * Pity is kept by class, so the six recipes of a class fill one count. Veterans start with 104
 * points in class 2, already enough for one guaranteed piece at the price of 100.
 */
const smithy = part('smithy', (player) => ({
  /** `produceRandom` holds the ids of the ingredients. */
  jobs: [] as Job[],
  /** The pity points of each class of equipment: enough of them bring a good piece for sure. */
  pity: (player.isVeteran ? { 1: 64, 2: 104 } : {}) as Record<number, number>,
}));

const recipeOf = (smithId: number): Row<'equipSmithingConfig'> =>
  rowsOf('equipSmithingConfig').find(({ smithingId }) => smithingId === smithId) ?? refuse('没有这张图纸');
const jobOf = (player: Player, smithId: number): Job =>
  smithy(player).jobs.find(({ smithingId }) => smithingId === smithId) ?? refuse('没有正在锻造的装备');
/**
 * Keeps the order of the ids and refuses the request as soon as one has no row.
 */
const ingredientsOf = (ids: readonly number[]) =>
  ids.map((id) => rowOf('equipIngredientsConfig', id) ?? refuse('材料有误'));
const pityOf = (player: Player, classLv: number): number => smithy(player).pity[classLv] ?? 0;

/** Ends a job and gives the player the `done` pieces that are finished. */
function finish(player: Player, job: Job, done: number) {
  const { classLv, type } = recipeOf(job.smithingId);
  const ingredients = ingredientsOf(idsIn(job.produceRandom));
  // Puts the weights of all chosen ingredients into one draw. With iron and copper the total is
  // 200: quality 1 has 50 + 40 of it, quality 5 has 0 + 2. A better ingredient therefore shifts
  // the odds but does not replace those of the others.
  const chances = ingredients.flatMap(({ probability }) =>
    probability.split('#').map((it) => it.split(':').map(Number)),
  );
  const addEquip = Array.from({ length: done }, () => {
    const [, , quality = 1] = player.random.weighted(chances, ([, weight = 0]) => weight);
    did(player, TaskDataMsg.MAKEEQUIPQUALITY_NUM, quality);
    return addPiece(player, ordinaryId(classLv, quality, type));
  });
  did(player, TaskDataMsg.MAKEEQUIP_COUNT, done);
  // Iron and copper bring 2 + 1 points a piece, so five finished pieces add 15. With nothing done,
  // nothing is added.
  const addGuaranteed = done * ingredients.reduce((sum, { guaranteed }) => sum + guaranteed, 0);
  smithy(player).pity[classLv] = pityOf(player, classLv) + addGuaranteed;
  smithy(player).jobs = smithy(player).jobs.filter((it) => it !== job);
  return { addEquip, addGuaranteed, award: joined(addEquip.map(({ equipId }) => `${equipId}:${itemType.equip}:1`)) };
}

answer(EQUIP_SMITH_START, ({ smithId, smithNum, materialId1, materialId2, materialId3 }, player) => {
  if (smithy(player).jobs.some(({ smithingId }) => smithingId === smithId)) refuse('这张图纸正在锻造');
  if (smithNum < 1) refuse('数量有误');
  // The third material is optional; a missing one or 0 leaves two.
  const ids = materialId3 ? [materialId1, materialId2, materialId3] : [materialId1, materialId2];
  // Kept on the job as the price of one piece, so that stopping can return the materials of pieces
  // not yet begun.
  const singleCost = joined(ingredientsOf(ids).map(({ cost }) => cost));
  const cost = pay(player, times(singleCost, smithNum));
  // The row must match the player's VIP level exactly; without one nothing is saved.
  const saved =
    rowsOf('vipAuthorityConfig').find(({ lv, type }) => lv === role(player).vipLv && type === VIP_TIME)?.num ?? 0;
  // A saving larger than the recipe's time gives 0, and such a job is finished at once.
  const singleTime = Math.max(0, recipeOf(smithId).time - saved);
  // `singleTime` is in seconds, while start and end are in milliseconds. Three pieces of 6 seconds
  // end 18,000 after the start.
  const job = {
    smithingId: smithId,
    singleCost,
    produceRandom: ids.join('#'),
    smithNum,
    singleTime,
    startTime: player.now,
    endTime: player.now + singleTime * smithNum * 1000,
  };
  smithy(player).jobs.push(job);
  return { cost, userEquipSmithModel: job };
});

answer(EQUIP_SMITH_GET, ({ smithId, isFast }, player) => {
  const job = jobOf(player, smithId);
  const secondsLeft = Math.ceil((job.endTime - player.now) / 1000);
  // The last second is let through, so a client whose clock runs slightly ahead is not turned
  // away.
  if (secondsLeft > 1 && !isFast) refuse('还没有锻造完成');
  // One unit for each ten seconds begun: 25 seconds left cost 3. A job that is already over costs
  // nothing, even when the fast way is asked for.
  const cost = isFast && secondsLeft > 0 ? pay(player, `1:1:${Math.ceil(secondsLeft / 10)}`) : '';
  return { cost, ...finish(player, job, job.smithNum) };
});

answer(EQUIP_SMITH_STOP, ({ smithId }, player) => {
  const job = jobOf(player, smithId);
  // The end time has to be tested first. A job with a `singleTime` of 0 ends when it starts, so it
  // never reaches the division.
  const done =
    player.now >= job.endTime ? job.smithNum : Math.floor((player.now - job.startTime) / 1000 / job.singleTime);
  // The piece on the anvil is lost.
  const untouched = job.smithNum - done - 1;
  // With five pieces of 10 seconds stopped after 25, two are done, one is lost and two are paid
  // back. A job that is over gives -1 here and so no refund.
  return {
    backAward: untouched > 0 ? grant(player, times(job.singleCost, untouched)) : '',
    ...finish(player, job, done),
  };
});

answer(EQUIP_SMITH_GET_GUARANTEED, ({ smithId }, player) => {
  const { classLv, type } = recipeOf(smithId);
  // Points beyond the price stay with the player: 104 leave 4. The check comes before the count is
  // written, so a refusal costs nothing.
  const guaranteed = pityOf(player, classLv) - Number(setting('equip_smithing_guaranteed'));
  if (guaranteed < 0) refuse('保底值不足');
  smithy(player).pity[classLv] = guaranteed;
  const equipId = ordinaryId(classLv, player.random.between(4, 5), type);
  return { guaranteed, award: grant(player, `${equipId}:${itemType.equip}:1`) };
});

answer(CAILIAO_FENJIE, ({ propCost }, player) => {
  const materials = propCost.split('#').map((it) => it.split(':').map(Number));
  const cost = joined(materials.map(([id = 0, num = 0]) => props(id, num)));
  const awards = materials.map(([id = 0, num = 0]) =>
    times((rowOf('propsConfig', id) ?? refuse('没有这样的材料')).award, num),
  );
  // The payment is made before the award, and unknown materials have been refused above, before
  // anything is taken.
  return { cost: pay(player, cost), award: grant(player, joined(awards)) };
});

atLogin(1000268, (player) => ({
  userEquipSmithingList: smithy(player).jobs,
  guaranteedMap: Object.entries(smithy(player).pity).map(([key, value]) => ({ key, value })),
}));
// A recipe without a job shows 0 as its end time, and recipes of one class show the same pity.
book('smithy', (player) => {
  const endOf = (id: number): number => smithy(player).jobs.find(({ smithingId }) => smithingId === id)?.endTime ?? 0;
  const recipes = rowsOf('equipSmithingConfig');
  return Object.fromEntries(
    recipes.map(({ smithingId, classLv }) => [smithingId, [endOf(smithingId), pityOf(player, classLv)]]),
  );
});
