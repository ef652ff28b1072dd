/** Levels, stars and classes of relics, and the two ways of taking them back. */
import {
  answer,
  elementsOf,
  grant,
  itemType,
  joined,
  type Player,
  pay,
  refuse,
  rowOf,
  rowsOf,
  setting,
  times,
} from '../../area.ts';
import { idsIn } from '../equip/pieces.ts';
import { role } from '../player/role.ts';
import { expendable, kindOf, levelsOf, type Relic, relicOf, removeRelics, UNTRAINED } from './bag.ts';

/**
 * Changes the progress of relics and gives back what it cost. Each handler finds the relic, reads
 * the row for its present level, star or class, checks the materials, and only then pays, removes
 * copies and writes the new value. That order matters, since a refusal halfway would otherwise
 * leave a player charged for nothing. Both ways of taking back share `refundOf`, which rebuilds
 * the spending from the present rows, as no record of it is kept.
 */
const REBORN_ARTIFACT = 31205;
const STAR_ARTIFACT = 31206;
const UPLV_ARTIFACT = 31207;
const AUTO_UPLV_ARTIFACT = 31208;
const RECOVER_ARTIFACT = 31209;
const ARTIFACT_CLASS = 31211;

/**
 * Looks up by quality and level together. A step past the top finds no row, which is how the upper
 * limit is enforced.
 */
const at = <Row extends { quality: number; lv: number }>(rows: readonly Row[], relic: Relic, lv: number): Row =>
  rows.find((row) => row.quality === kindOf(relic).quality && row.lv === lv) ?? refuse('已达上限');
const starOf = (relic: Relic, above = 0) => at(rowsOf('artifactStarConfig'), relic, relic.artifactStar + above);
const classOf = (relic: Relic, above = 0) => at(rowsOf('artifactClassConfig'), relic, relic.artifactStage + above);

/** Feeds materials to a relic. The extra cost is taken for all their experience, unless `chargedExp` is given. */
function feed(player: Player, userArtifact: Relic, materials: string, chargedExp?: number) {
  const things = elementsOf(materials);
  const items = things.filter(({ type }) => type === itemType.prop);
  const fedIds = things.filter(({ type }) => type === itemType.relic).map(({ id }) => id);
  const fed = expendable(player, fedIds);
  // Props give their `award` times the number, relics a fixed amount by kind. A prop whose `award`
  // is not a number makes the sum NaN, which the next check refuses along with 0.
  const exp = [
    ...items.map(({ id, num }) => Number(rowOf('propsConfig', id)?.award) * num),
    ...fed.map((relic) => kindOf(relic).exp),
  ].reduce((sum, it) => sum + it, 0);
  if (!exp) refuse('请先选择材料');
  const levels = levelsOf(userArtifact);
  // `costExp` is the total from level 0, so experience is never reset on a level-up. It stops at
  // the top level's total, yet the extra cost counts all that was fed. A new relic of quality 4
  // fed 1000 reaches level 2, since level 2 needs 600 and level 3 needs 1200.
  const artifactExp = Math.min(userArtifact.artifactExp + exp, levels.at(-1)?.costExp ?? 0);
  const reached = levels.findLast(({ costExp }) => costExp <= artifactExp) ?? refuse('已达上限');
  if (chargedExp === undefined && role(player).userLv < reached.leadingLv) refuse('主角等级不足');
  const extra = times(setting('artifact_lv_extra'), chargedExp ?? exp);
  const cost = pay(player, joined([...items.map(({ id, type, num }) => (num ? `${id}:${type}:${num}` : '')), extra]));
  removeRelics(player, fed);
  Object.assign(userArtifact, { artifactExp, artifactLv: reached.lv });
  return { userArtifact, msg: [{ key: 'cost', value: cost }] };
}

answer(UPLV_ARTIFACT, ({ artifactId, optionalCost }, player) =>
  feed(player, relicOf(player, artifactId), optionalCost),
);
answer(AUTO_UPLV_ARTIFACT, ({ artifactId, targetLv, costBunch }, player) => {
  const relic = relicOf(player, artifactId);
  // `targetLv` is the number of levels to add, not the level to reach.
  const target = at(levelsOf(relic), relic, relic.artifactLv + targetLv);
  if (role(player).userLv < target.leadingLv) refuse('主角等级不足');
  // Charges only for the gap to the target. At 1000 experience with a target of 1200, the extra
  // cost is for 200, though the materials may bring more.
  return feed(player, relic, costBunch, target.costExp - relic.artifactExp);
});

function copiesFor(player: Player, relic: Relic, ids: string, count: number, needLv: number): Relic[] {
  const copies = expendable(player, idsIn(ids));
  if (relic.artifactLv < needLv) refuse('圣物等级不足');
  // `expendable` has dropped repeated ids, so naming one copy twice fails the count. The relic
  // cannot be its own material.
  if (copies.length !== count || copies.some((it) => it === relic || it.artifactId !== relic.artifactId))
    refuse('材料有误');
  return copies;
}

answer(STAR_ARTIFACT, ({ artifactId, costArtifact }, player) => {
  const userArtifact = relicOf(player, artifactId);
  // The present row holds the price; the next one is fetched early so that a relic at the top is
  // refused before any copy is gone.
  const [now, next] = [starOf(userArtifact), starOf(userArtifact, 1)];
  removeRelics(player, copiesFor(player, userArtifact, costArtifact, now.cost, now.reinforceLv));
  userArtifact.artifactStar = next.lv;
  return { userArtifact };
});

answer(ARTIFACT_CLASS, ({ artifactId, costArtifact }, player) => {
  const userArtifact = relicOf(player, artifactId);
  const [now, next] = [classOf(userArtifact), classOf(userArtifact, 1)];
  const copies = copiesFor(player, userArtifact, costArtifact, now.cost, now.needLv);
  const cost = pay(player, now.costProp);
  removeRelics(player, copies);
  userArtifact.artifactStage = next.lv;
  return { userArtifact, cost };
});

/**
 * The level part follows the level's row, so experience beyond that level is not refunded. Star 2
 * with class 3 gives 2 + 1 = 3 untrained copies and 60 marrow.
 */
function refundOf(relic: Relic): string {
  const copies = starOf(relic).recover + classOf(relic).recover;
  const level = at(levelsOf(relic), relic, relic.artifactLv);
  return joined([level.recover, copies ? `${kindOf(relic).starCost}:${copies}` : '', classOf(relic).recoverProp]);
}

answer(REBORN_ARTIFACT, ({ artifactId }, player) => {
  // Passing a single id through `expendable` applies the same ban on locked and worn relics.
  const [userArtifact = refuse('没有这件圣物')] = expendable(player, [artifactId]);
  const cost = pay(player, setting('artifact_recover'));
  // The refund must be read before the reset, which sets the relic's progress to 0.
  const award = grant(player, refundOf(userArtifact));
  Object.assign(userArtifact, UNTRAINED);
  const msg = Object.entries({ cost, award }).map(([key, value]) => ({ key, value }));
  return { userArtifact, msg };
});

answer(RECOVER_ARTIFACT, ({ userArtifactId }, player) => {
  const relics = expendable(player, idsIn(userArtifactId));
  removeRelics(player, relics);
  return { award: grant(player, joined(relics.flatMap((relic) => [kindOf(relic).recover, refundOf(relic)]))) };
});
