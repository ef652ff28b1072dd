/** Levels, classes, washes, locks and recycling. */
import type { EquipInfo } from '../../../src/schema/types.ts';
import { answer, grant, itemType, joined, type Player, pay, refuse, rowOf, rowsOf, setting } from '../../area.ts';
import { role } from '../player/role.ts';
import { minorPool } from './kinds.ts';
import { addPiece, idsIn, kindOf, pieceOf, removePieces, rollAttribute, rollSuit } from './pieces.ts';
import { isWorn, takeOff } from './wearing.ts';

/**
 * Each handler looks up the player's piece, checks it against the config tables, takes payment
 * where there is a cost, and changes the piece in place. Washing is done in two steps: the roll is
 * stored in the wash fields beside the real attributes, and a second request moves it over.
 * Class-ups and recycling use up other pieces and give back what their levels are worth. The lock
 * keeps a piece from being used up in either way.
 */
const EQUIP_LV_UP = 20102;
const EQUIP_RECOVERY = 20108;
const EQUIP_CLASS_UP = 20109;
const EQUIP_WASH = 20110;
const EQUIP_WASHREP = 20111;
const EQUIP_LOCK = 20112;
const EQUIP_SMITH_EQUIP_COMPOUND = 20506;

const DIVINE = 2;

/**
 * The row for the piece's present level holds both the price of the next level and what is given
 * back when the piece is used up. All four values must match, and a piece without a row is
 * refused.
 */
function levelStep(piece: EquipInfo) {
  const { type, quality } = kindOf(piece);
  const { classLv, lv } = piece;
  const fits = (row: { type: number; quality: number; classLv: number; lv: number }) =>
    row.type === type && row.quality === quality && row.classLv === classLv && row.lv === lv;
  return rowsOf('equipLvCostConfig').find(fits) ?? refuse('无法强化');
}
const classStep = ({ equipId }: EquipInfo) =>
  rowsOf('equipMagicalClassConfig').find((row) => row.equipId === equipId) ?? refuse('只有神兵可以升阶');
const rollMinor = (player: Player, { classLv }: EquipInfo): number => rollAttribute(player, minorPool(classLv));
/**
 * An attribute without a successor, where `nextId` is 0 or there is no row, stays as it is.
 */
const nextAttribute = (id: number): number => rowOf('equipAttributeConfig', id)?.nextId || id;
/**
 * Marks that no wash is waiting: the request that adopts a wash tests the main attribute for 0.
 */
const NOT_WASHED = { washSuitId: 0, washMainAttributeId: 0, washMinorAttributeIds: '' };

answer(EQUIP_LV_UP, ({ userEquipId, targetLv }, player) => {
  const piece = pieceOf(player, userEquipId);
  const step = levelStep(piece);
  // A negative `nextId` marks the top level. Levels rise one at a time, so a request sent twice is
  // refused the second time.
  if (step.nextId < 0 || targetLv !== piece.lv + 1) refuse('等级有误');
  const cost = pay(player, step.cost);
  const additions = rowsOf('equipLvConfig').find(({ equipId }) => equipId === piece.equipId)?.isAddition ?? '';
  // The level that is being left decides, so this must run before `lv` is raised: with additions
  // at "3#6", going from 3 to 4 adds a minor attribute.
  if (idsIn(additions).includes(piece.lv)) {
    piece.minorAttributeIds = [...idsIn(piece.minorAttributeIds), rollMinor(player, piece)].join('#');
  }
  piece.lv = targetLv;
  return { cost, userEquip: piece };
});

answer(EQUIP_SMITH_EQUIP_COMPOUND, ({ equipId }, player) => {
  const { compound } = kindOf({ equipId });
  if (compound === '0') refuse('这件装备不能合成');
  const cost = pay(player, compound);
  player.pushAfter(888971, { text: `${role(player).petName}:${equipId}` });
  return { cost, award: `${equipId}:${itemType.equip}:1`, addEquip: [addPiece(player, equipId)] };
});

answer(EQUIP_CLASS_UP, ({ userEquipId, costEquipIds }, player) => {
  const piece = pieceOf(player, userEquipId);
  const step = classStep(piece);
  // The cost reads as level and count, so "2:3" asks for three pieces whose own class row has `lv`
  // 2.
  const [classLv, count] = idsIn(step.cost, ':');
  // The Set drops repeated ids, so naming one piece twice does not make up the count.
  const material = [...new Set(idsIn(costEquipIds))].map((id) => pieceOf(player, id));
  const fits = (it: EquipInfo) => it !== piece && !it.isLock && classStep(it).lv === classLv;
  if (material.length !== count || !material.every(fits)) refuse('材料有误');
  const cost = pay(player, step.costProp);
  const award = grant(player, joined(material.map((it) => levelStep(it).recover)));
  // Material may be worn, so it is taken off its hero before it is removed. Its level refund was
  // worked out above.
  for (const it of material) takeOff(player, it);
  removePieces(player, material);
  // A waiting wash is dropped, as it was rolled for the old class. The attributes are not rolled
  // again but each moves to its successor.
  Object.assign(piece, NOT_WASHED, {
    equipId: step.nextEquipId,
    classLv: piece.classLv + 1,
    mainAttributeId: nextAttribute(piece.mainAttributeId),
    minorAttributeIds: idsIn(piece.minorAttributeIds).map(nextAttribute).join('#'),
  });
  player.pushAfter(888972, { text: `${role(player).petName}:${piece.equipId}:${piece.classLv}` });
  return { cost, award, userEquip: piece, delEquipList: material.map(({ id }) => ({ arrays: id })) };
});

answer(EQUIP_WASH, ({ userEquipId }, player) => {
  const piece = pieceOf(player, userEquipId);
  const kind = kindOf(piece);
  if (kind.equipType !== DIVINE) refuse('只有神兵可以洗炼');
  const cost = pay(player, setting('equip_magical_wash_cost'));
  // The roll replaces any wash still waiting and leaves the attributes in use untouched. It yields
  // as many minor attributes as the piece has now.
  piece.washSuitId = rollSuit(player, kind);
  piece.washMainAttributeId = rollAttribute(player, kind.attributeMain);
  piece.washMinorAttributeIds = idsIn(piece.minorAttributeIds)
    .map(() => rollMinor(player, piece))
    .join('#');
  return { cost, userEquip: piece };
});

answer(EQUIP_WASHREP, ({ userEquipId }, player) => {
  const piece = pieceOf(player, userEquipId);
  if (!piece.washMainAttributeId) refuse('请先洗炼');
  const { washSuitId: suitId, washMainAttributeId: mainAttributeId, washMinorAttributeIds: minorAttributeIds } = piece;
  // The wash values were copied to locals first. The last argument then clears the wash fields, so
  // the same roll cannot be adopted twice.
  return { userEquip: Object.assign(piece, { suitId, mainAttributeId, minorAttributeIds }, NOT_WASHED) };
});

answer(EQUIP_LOCK, ({ userEquipId, isLock }, player) => ({
  updataEquipList: [Object.assign(pieceOf(player, userEquipId), { isLock })],
}));

answer(EQUIP_RECOVERY, ({ userEquipIdList }, player) => {
  // Ids are separated by ":" here, not by "#" as in the class-up request. Repeated ids are
  // dropped, so a piece is refunded once.
  const pieces = [...new Set(idsIn(userEquipIdList, ':'))].map((id) => pieceOf(player, id));
  // One locked, worn or divine piece refuses the whole list before anything is removed.
  if (pieces.some((it) => it.isLock || isWorn(player, it) || kindOf(it).equipType === DIVINE))
    refuse('这件装备不能回收');
  removePieces(player, pieces);
  // Each piece gives back two things: the worth of its kind and the worth of its level.
  const award = joined(pieces.flatMap((it) => [kindOf(it).recover, levelStep(it).recover]));
  return { award: grant(player, award), updataEquipList: pieces.map(({ id }) => ({ arrays: id })) };
});
