/** The pieces that a player holds. */
import type { EquipInfo, Row } from '../../../src/schema/types.ts';
import { atLogin, book, itemKind, itemType, type Player, part, refuse, rowOf, rowsOf } from '../../area.ts';

/**
 * Keeps the pieces of each player and makes new ones. Awards of equipment arrive through the item
 * kind registered below, whose `add` calls `addPiece` once for each piece; that rolls suit and
 * attributes from the kind's row, stores the piece and announces it. Login sends the whole list
 * under the same message number. `lastId` only counts up, so the id of a removed piece is not
 * given out again.
 */
const equipment = part('equipment', () => ({ pieces: [] as EquipInfo[], lastId: 0 }));

export const piecesOf = (player: Player): EquipInfo[] => equipment(player).pieces;
export const pieceOf = (player: Player, id: number): EquipInfo =>
  piecesOf(player).find((piece) => piece.id === id) ?? refuse('没有这件装备');
export const kindOf = ({ equipId }: Pick<EquipInfo, 'equipId'>): Row<'equipConfig'> =>
  rowOf('equipConfig', equipId) ?? refuse('没有这样的装备');
/**
 * Drops whatever is not a number other than zero, so both `0` and an empty text give an empty
 * list. `11#0#12` gives 11 and 12.
 */
export const idsIn = (text: string, separator = '#'): number[] => text.split(separator).map(Number).filter(Boolean);

/** Picks one of a pool's attribute rows by chance, and returns its id. */
export const rollAttribute = ({ random }: Player, pool: number): number =>
  random.pick(rowsOf('equipAttributeConfig').filter(({ attributeId }) => attributeId === pool)).id;
export const rollSuit = ({ random }: Player, kind: Row<'equipConfig'>): number => random.pick(idsIn(kind.suitId));

/** Gives the player a new piece, and tells his client after the reply. */
export function addPiece(player: Player, equipId: number): EquipInfo {
  const kind = kindOf({ equipId });
  const piece = {
    id: ++equipment(player).lastId,
    equipId,
    lv: 0,
    classLv: kind.classLv,
    isLock: 0,
    suitId: rollSuit(player, kind),
    mainAttributeId: rollAttribute(player, kind.attributeMain),
    minorAttributeIds: idsIn(kind.attributeMinor)
      .map((pool) => rollAttribute(player, pool))
      .join('#'),
    washSuitId: 0,
    washMainAttributeId: 0,
    washMinorAttributeIds: '',
  };
  piecesOf(player).push(piece);
  announce(player, piece);
  return piece;
}

/** The new pieces of one request go in one push. */
const untold = new WeakMap<Player, EquipInfo[]>();
/**
 * The message holds the same array that `untold` keeps, so later pieces join it by being pushed
 * there. Without a connection nothing is sent, as the login message brings the full list.
 */
function announce(player: Player, piece: EquipInfo): void {
  if (!player.connections.size) return;
  const waiting = untold.get(player);
  if (waiting) {
    waiting.push(piece);
    return;
  }
  const equip = [piece];
  untold.set(player, equip);
  player.pushAfter(1000207, { equip });
  // Runs once the current synchronous work is over; the next piece then starts a fresh array and a
  // new push.
  queueMicrotask(() => untold.delete(player));
}

/**
 * Compares objects, not ids, so `gone` must hold the stored pieces themselves. The array is
 * replaced, which leaves lists taken from `piecesOf` earlier unchanged. Slots of heroes are not
 * cleared here; `takeOff` does that.
 */
export function removePieces(player: Player, gone: readonly EquipInfo[]): void {
  equipment(player).pieces = piecesOf(player).filter((piece) => !gone.includes(piece));
}

itemKind(itemType.equip, {
  ids: 'equipConfig',
  count: (player, id) => piecesOf(player).filter(({ equipId }) => equipId === id).length,
  add(player, id, num) {
    for (let i = 0; i < num; i++) addPiece(player, id);
  },
});
atLogin(1000207, (player) => ({ equip: piecesOf(player) }));
book('equipment', (player) =>
  piecesOf(player).map(({ id, equipId, lv, isLock, suitId, mainAttributeId, minorAttributeIds }) => [
    ...[id, equipId, lv, isLock, suitId, mainAttributeId],
    ...idsIn(minorAttributeIds),
  ]),
);
