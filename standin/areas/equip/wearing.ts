/** Which hero wears which piece. */
import type { EquipInfo } from '../../../src/schema/types.ts';
import { answer, book, type Player, refuse } from '../../area.ts';
import { heroesOf, heroOf, type OwnedHero } from '../hero/roster.ts';
import { idsIn, kindOf, pieceOf } from './pieces.ts';

/**
 * Stores who wears what on the heroes alone: six fields hold piece ids, and 0 stands for an empty
 * slot. A piece does not know its wearer, so `isWorn` and `takeOff` search the player's heroes.
 * Both dressing requests go through `dress`, which refuses pieces already worn and then fills the
 * slots by kind.
 */
const EQUIP_DRESS = 20104;
const EQUIP_NO_DRESS = 20105;
const EQUIP_ONE_KEY_DRESS = 20106;
const EQUIP_ONE_KEY_NO_DRESS = 20107;

/**
 * The order matters: `putOn` picks the field by the kind's `type` minus 1.
 */
const SLOTS = ['equip1', 'equip2', 'equip3', 'equip4', 'equip5', 'equip6'] as const;

export const isWorn = (player: Player, { id }: EquipInfo): boolean =>
  heroesOf(player).some((hero) => SLOTS.some((slot) => hero[slot] === id));

export function takeOff(player: Player, { id }: EquipInfo): void {
  for (const hero of heroesOf(player)) for (const slot of SLOTS) if (hero[slot] === id) hero[slot] = 0;
}

/**
 * Overwrites the slot, which by itself frees the piece that was there.
 */
export function putOn(hero: OwnedHero, piece: EquipInfo): void {
  hero[SLOTS[kindOf(piece).type - 1]!] = piece.id;
}

function dress(player: Player, heroId: number, ids: readonly number[]): OwnedHero {
  const hero = heroOf(player, heroId);
  const pieces = ids.map((id) => pieceOf(player, id));
  // All pieces are checked before the first is put on, so a refused request leaves the hero as he
  // was.
  if (pieces.some((piece) => isWorn(player, piece))) refuse('这件装备已被穿戴');
  for (const piece of pieces) putOn(hero, piece);
  return hero;
}

answer(EQUIP_DRESS, ({ heroId, userEquipId }, player) => ({ updataHeroList: [dress(player, heroId, [userEquipId])] }));
answer(EQUIP_ONE_KEY_DRESS, ({ heroId, dressMsg }, player) => ({ updataHero: dress(player, heroId, idsIn(dressMsg)) }));
answer(EQUIP_NO_DRESS, ({ heroId, userEquipId }, player) => {
  takeOff(player, pieceOf(player, userEquipId));
  return { updataHero: heroOf(player, heroId) };
});
answer(EQUIP_ONE_KEY_NO_DRESS, ({ heroId }, player) => {
  const hero = heroOf(player, heroId);
  for (const slot of SLOTS) hero[slot] = 0;
  return { updataHero: hero };
});

book('wornEquipment', (player) =>
  Object.fromEntries(heroesOf(player).map((hero) => [hero.heroId, SLOTS.map((slot) => hero[slot])])),
);
