/** The table rows for a hero's present level, breakthroughs and stars, and paying for the step to the next row. */
import { UNIVERSAL_SHARD } from '../../../src/game/hero/limits.ts';
import { requirementOf, type StepRow, shardCosts } from '../../../src/game/hero/record/stepCosts.ts';
import { itemType, joined, type Player, pay, refuse, rowOf, rowsOf } from '../../area.ts';
import type { OwnedHero } from './roster.ts';

export const designOf = ({ heroId }: OwnedHero) => rowOf('heroConfig', heroId) ?? refuse('没有这位英雄');

/**
 * Rows belong to a quality, not to a hero, so all heroes of one quality share them. Pass `lv` to
 * look at a level other than the present one.
 */
export const levelRowOf = (hero: OwnedHero, lv = hero.heroLv) =>
  rowsOf('heroLvCostConfig').find((row) => row.lv === lv && row.quality === designOf(hero).quality);
export const breakRowOf = ({ heroId, heroBreak }: OwnedHero) =>
  rowsOf('heroProgressConfig').find((row) => row.heroId === heroId && row.progressLv === heroBreak);
export const starRowOf = ({ heroId, heroStar }: OwnedHero) =>
  rowsOf('heroStarConfig').find((row) => row.heroId === heroId && row.starLv === heroStar);
export const soarRowOf = (hero: OwnedHero) => rowsOf('apotheosisLvConfig').find(({ lv }) => lv === hero.apotheosisLv);
export const worldRowOf = (hero: OwnedHero) =>
  rowsOf('apotheosisStarConfig').find(({ lv }) => lv === hero.apotheosisStar);

/** The row, if another one follows it. Otherwise the request is refused. */
export const belowTop = <Row extends { nextId: number }>(row: Row | undefined): Row =>
  row && row.nextId !== -1 ? row : refuse('已达到最高等级');

interface Chosen {
  costDebris: string;
  cost: string;
}

/** Takes the row's items and the chosen materials, if these are just what its requirements ask for. */
export function payStep(player: Player, { heroId }: OwnedHero, row: StepRow, chosen: Chosen): string {
  // Both texts are lists of slot:id:type:num joined by '#'. Either may be empty, and the filter
  // drops the blank pieces this leaves.
  const materials = `${chosen.cost}#${chosen.costDebris}`
    .split('#')
    .filter(Boolean)
    .map((element) => element.split(':').map(Number))
    .map(([slot = 0, id = 0, type = 0, num = 0]) => ({ slot, id, type, num }));

  const taken = shardCosts(row, heroId).flatMap((need) => {
    // A need of type 1 is for the hero's own shards and `cost` is simply their number. For other
    // types `cost` describes race, quality and count.
    const { race, quality, count } =
      need.type === 1 ? { race: 0, quality: 0, count: need.cost } : requirementOf(need.cost);
    const fits = (id: number): boolean => {
      const shard = rowOf('heroDebrisConfig', id);
      return need.type === 1 ? id === heroId : shard?.quality === quality && (!race || shard.race === race);
    };
    const inSlot = materials.filter(({ slot }) => slot === need.arrId);
    // Universal shards may stand in for any need, and are the only props accepted.
    const isFitting = inSlot.every(({ id, type }) => (type === itemType.prop ? id === UNIVERSAL_SHARD : fits(id)));
    // The sum must match exactly, neither less nor more. It also catches an empty slot, which
    // `every` lets through.
    if (!isFitting || inSlot.reduce((sum, { num }) => sum + num, 0) !== count) refuse('所选材料不符');
    return inSlot.map(({ id, type, num }) => `${id}:${type}:${num}`);
  });
  // Paid in one go, after every slot has passed its check, so a refusal in a later slot costs
  // nothing.
  return pay(player, joined([...taken, row.costProp]));
}
