/** The relics and fragments that a player holds. */
import type { Row, UserArtifactInfo } from '../../../src/schema/types.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  countedItems,
  elementsOf,
  grant,
  idNums,
  itemKind,
  itemType,
  joined,
  type Player,
  part,
  pay,
  refuse,
  rowOf,
  rowsOf,
} from '../../area.ts';
import { heroesOf, heroOf, type OwnedHero } from '../hero/roster.ts';
import { measure, TaskDataMsg } from '../task/deeds.ts';
import { prop } from './rows.ts';

/**
 * Stores a player's relics in a per-player part, while who wears what lives on the heroes:
 * `hero.artifact` holds a relic id, or 0 for none. Relics enter through `addRelic`, which the item
 * kind registered here calls, and leave through `removeRelics`. Code that uses relics up should
 * pass the ids through `expendable` first, because `removeRelics` itself checks neither locks nor
 * wearers and would leave a hero pointing at a missing relic. Progress is changed elsewhere,
 * directly on the objects that `relicOf` returns.
 */
const [DRESS_ARTIFACT, REMOVE_ARTIFACT, ARTIFACT_LOCK, COMPOSE] = [31203, 31204, 31210, 31212] as const;

export type Relic = UserArtifactInfo;
export const UNTRAINED = { artifactLv: 0, artifactStar: 0, artifactExp: 0, artifactStage: 0 } as const;

const bag = part('relics', () => ({ relics: [] as Relic[], lastId: 0 }));

const relicsOf = (player: Player): Relic[] => bag(player).relics;
export const relicOf = (player: Player, id: number): Relic =>
  relicsOf(player).find((relic) => relic.id === id) ?? refuse('没有这件圣物');
export const kindOf = ({ artifactId }: Relic): Row<'artifactConfig'> =>
  rowOf('artifactConfig', artifactId) ?? refuse('没有这样的圣物');
export const wearerOf = (player: Player, { id }: Relic): OwnedHero | undefined =>
  heroesOf(player).find(({ artifact }) => artifact === id);

/**
 * Keeps the table's order, from level 0 upwards, so a level also serves as the index of its row.
 */
export const levelsOf = (relic: Relic): Row<'artifactLvConfig'>[] =>
  rowsOf('artifactLvConfig').filter(({ quality }) => quality === kindOf(relic).quality);

/**
 * Ids count up from 1 and are not reused after a removal, so 0 stays free to mean no relic. `more`
 * comes last in the literal and overrides the untrained defaults.
 */
function addRelic(player: Player, artifactId: number, more: Partial<Relic> = {}): Relic {
  const relic = { id: ++bag(player).lastId, artifactId, ...UNTRAINED, isLock: 0, ...more };
  // A relic created at a level needs the experience of that level, or the next feeding would
  // compute a lower one. Kind 2 of quality 5 at level 12 gets 78 * 3 * 100 = 23400.
  relic.artifactExp ||= levelsOf(relic)[relic.artifactLv]?.costExp ?? 0;
  relicsOf(player).push(relic);
  return relic;
}
/**
 * Matches by object identity, so pass the objects from the bag, not copies of them.
 */
export function removeRelics(player: Player, gone: readonly Relic[]): void {
  bag(player).relics = relicsOf(player).filter((relic) => !gone.includes(relic));
}
/** The relics with these ids, each once; refuses the request when one is locked or worn. */
export function expendable(player: Player, ids: readonly number[]): Relic[] {
  const relics = [...new Set(ids)].map((id) => relicOf(player, id));
  if (relics.some((it) => it.isLock || wearerOf(player, it))) refuse('圣物已锁定或已佩戴');
  return relics;
}

// Worn, locked and trained relics count too.
itemKind(itemType.relic, {
  ids: 'artifactConfig',
  count: (player, id) => relicsOf(player).filter(({ artifactId }) => artifactId === id).length,
  add(player, id, num) {
    const added = Array.from({ length: num }, () => `${addRelic(player, id).id},${id},0,0,0,0`);
    if (player.connections.size) player.push(1100257, { artifactStr: added.join('#') });
  },
});
const fragments = countedItems(itemType.relicShard, 'artifactDebrisConfig', (player) =>
  player.isVeteran ? { 1: 34, 2: 12, 3: 25, 6: 8 } : {},
);

atFirst((player) => {
  if (!player.isVeteran) return;
  heroOf(player, 102).artifact = addRelic(player, 2, { artifactLv: 12, artifactStar: 2, artifactStage: 1 }).id;
  heroOf(player, 105).artifact = addRelic(player, 1, { artifactLv: 6, artifactStar: 1 }).id;
  heroOf(player, 206).artifact = addRelic(player, 3).id;
  addRelic(player, 4, { artifactLv: 8, artifactStar: 1, artifactStage: 1 });
  addRelic(player, 2, { isLock: 1 });
  for (const id of [2, 2, 1, 5, 5, 6]) addRelic(player, id);
  grant(player, joined([prop('smallStone', 46), prop('largeStone', 18), prop('marrow', 60)]));
});

atLogin(1000257, (player) => ({ userArtifact: relicsOf(player) }));
atLogin(1000313, (player) => ({ artifactDebrisMsg: idNums(fragments(player)) }));

// `debris` is a list such as `1:2#5:1`, kind and number of relics wanted. The fourth value of
// `compound` is the price of one relic: kind 1 takes 30 fragments, so `1:2` costs 60. All pairs
// are paid for together before anything is granted.
answer(COMPOSE, ({ debris }, player) => {
  const deals = debris.split('#').map((pair) => {
    const [id = 0, count = 0] = pair.split(':').map(Number);
    const { compound } = rowOf('artifactDebrisConfig', id) ?? refuse('没有这样的碎片');
    const [kind, need] = [elementsOf(compound)[0]?.id, Number(compound.split(':')[3])];
    return { cost: `${id}:${itemType.relicShard}:${need * count}`, award: `${kind}:${itemType.relic}:${count}` };
  });
  const cost = pay(player, joined(deals.map((it) => it.cost)));
  return { cost, award: grant(player, joined(deals.map((it) => it.award))) };
});

answer(DRESS_ARTIFACT, ({ heroId, artifactId }, player) => {
  const [userHero, relic] = [heroOf(player, heroId), relicOf(player, artifactId)];
  const before = wearerOf(player, relic);
  // A relic has one wearer at most. Clearing comes before setting, so dressing the hero who
  // already wears it still ends with the id in place.
  if (before) before.artifact = 0;
  userHero.artifact = relic.id;
  return { userHero };
});
answer(REMOVE_ARTIFACT, ({ heroId }, player) => ({ userHero: Object.assign(heroOf(player, heroId), { artifact: 0 }) }));

answer(ARTIFACT_LOCK, ({ userArtifactIdList, lock }, player) => ({
  updataArtifactList: [Object.assign(relicOf(player, Number(userArtifactIdList)), { isLock: lock })],
}));

measure(TaskDataMsg.SHENGWU_NUM, (player) => heroesOf(player).filter(({ artifact }) => artifact).length);
book('relics', (player) =>
  relicsOf(player).map((it) => [
    ...[it.id, it.artifactId, it.artifactLv, it.artifactExp, it.artifactStar, it.artifactStage, it.isLock],
    wearerOf(player, it)?.heroId ?? 0,
  ]),
);
