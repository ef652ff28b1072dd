/** The children's equipment: one suit of six pieces. */
import type { UserChildrenEquipInfo } from '../../../src/schema/types.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  countedItems,
  idNums,
  itemKind,
  itemType,
  joined,
  type Pictures,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
} from '../../area.ts';
import { childOf, children, SLOT_FIELDS } from './children.ts';
import { ITEM_STORE } from './materials.ts';

/**
 * Keeps the player's equipment pieces for children, and answers the requests to make, improve, put
 * on and take off a piece. `pieceRows` describes each slot at each star, and an owned piece refers
 * to its design by `equipId`. Who wears a piece is not stored with the piece: the children's slot
 * fields hold its id, and `wearerOf` searches them. Code that removes a piece must therefore first
 * make sure that no child wears it. Pieces come from fragments, from grants through `itemKind`, or
 * from the veteran's starting set.
 */
const CHILDREN_EQUIP_DEBRIS_COMPOUND = 31115;
const CHILDREN_EQUIP_STAR_UP = 31117;
const CHILDREN_EQUIP_DRESS = 31118;
const CHILDREN_EQUIP_ONE_KEY_DRESS = 31119;
const CHILDREN_EQUIP_UNDRESS = 31120;
const CHILDREN_EQUIP_ONE_KEY_UNDRESS = 31121;

const STARS = [1, 2, 3, 4, 5];
const [QUALITY, NEED] = [4, 10];

/** By slot, with what each star adds. */
const kinds = [
  { name: '长命锁', sign: 'gem-pendant:gold', hp: 160, def: 6 },
  { name: '虎头帽', sign: 'tiger-head:fire', hp: 120, def: 8 },
  { name: '百家衣', sign: 'kimono:pink', hp: 200, def: 4 },
  { name: '虎头鞋', sign: 'boots:red', atk: 10, sp: 1 },
  { name: '银铃镯', sign: 'ringing-bell:steel', atk: 16, hp: 40 },
  { name: '拨浪鼓', sign: 'drum:red', atk: 20, def: 2 },
];
/**
 * Ten ids are set aside for each slot: slot 2 with three stars is (2 - 1) * 10 + 3 = 13. Without a
 * star it gives the one-star design.
 */
const idOf = (slot: number, star = 1): number => (slot - 1) * 10 + star;
const iconOf = (slot: number): string => `image/PropIcon/childEquip${slot}.png`;

/**
 * Attributes grow in proportion to the stars: 16 attack at one star becomes 48 at three. A step up
 * costs as many one-star copies of the same slot as the piece has stars, so slot 1 at two stars
 * asks for "1:2". The top star has no next design, and its costs are "0".
 */
const pieceRows = kinds.flatMap(({ name, hp = 0, atk = 0, def = 0, sp = 0 }, i) =>
  STARS.map((star) => {
    const [slot, isTop] = [i + 1, star === STARS.length];
    return {
      id: idOf(slot, star),
      name: `祥云${name}`,
      quality: QUALITY,
      type: slot,
      icon: iconOf(slot),
      source: String(ITEM_STORE),
      starLv: star,
      nextId: isTop ? -1 : idOf(slot, star + 1),
      suitId: '1#2#3',
      equipCost: isTop ? '0' : `${idOf(slot)}:${star}`,
      starCost: isTop ? '0' : `2:1:${star * 20_000}`,
      hp: hp * star,
      atk: atk * star,
      def: def * star,
      sp: sp * star,
    };
  }),
);

/** What two, four and six pieces of the suit add, by the number of their stars. `type` is the attribute. */
const suits = [
  { words: '生命', type: 1, value: 200 },
  { words: '防御', type: 3, value: 15 },
  { words: '攻击', type: 2, value: 40 },
].flatMap(({ words, type, value }, i) =>
  STARS.map((star) => {
    // The fourth-piece bonus at three stars has i = 1, so its id is 23, its count 4 and its
    // attribute id 26023; the defence it adds is 15 * 3 = 45.
    const [id, count] = [(i + 1) * 10 + star, 2 * (i + 1)];
    const attributeId = 26000 + id;
    return {
      attribute: { id: attributeId * 10, attributeId, probability: 100, type, value: value * star },
      row: {
        id,
        name: '祥云套装',
        suitId: i + 1,
        star,
        attributeId,
        needCondition: String(count),
        conDes: `${count}件达到${star}星`,
        text: `祥云#全体英雄${words}+${value * star}`,
      },
    };
  }),
);

export const rows: Rows = {
  childrenEquipConfig: pieceRows,
  childrenEquipDebrisConfig: kinds.map(({ name }, i) => ({
    id: i + 1,
    name: `${name}残片`,
    quality: QUALITY,
    icon: iconOf(i + 1),
    compound: `${idOf(i + 1)}:${itemType.childEquip}:1:${NEED}`,
  })),
  childrenEquipSuitConfig: suits.map(({ row }) => row),
  equipAttributeConfig: suits.map(({ attribute }) => attribute),
};
export const pictures: Pictures = Object.fromEntries(
  kinds.map(({ sign }, i) => [iconOf(i + 1), { sign, quality: QUALITY }]),
);

/**
 * Refuses an unknown id, so callers can use the design without a check.
 */
const designOf = (equipId: number) => pieceRows.find(({ id }) => id === equipId) ?? refuse('没有这件装备');

/**
 * `lastId` only grows, so the id of a used-up piece is not given out again. Ids start at 1, which
 * leaves 0 free to mean an empty slot.
 */
const equipment = part('childEquipment', () => ({ owned: [] as UserChildrenEquipInfo[], lastId: 0 }));
/**
 * Makes each piece a record of its own, even when several share a design, because they are worn
 * and used up one by one. Returns only the new pieces, which callers pass on to the client.
 */
function addPieces(player: Player, equipId: number, count: number): UserChildrenEquipInfo[] {
  const state = equipment(player);
  const won = Array.from({ length: count }, () => ({ id: ++state.lastId, equipId, starLv: designOf(equipId).starLv }));
  state.owned.push(...won);
  return won;
}

/** The veteran's pieces, as slot and star. His first child wears the first three, his second one the fourth. */
const VETERAN = [
  [1, 2],
  [2, 1],
  [3, 1],
  [1, 1],
  [1, 1],
  [1, 1],
  [2, 2],
  [4, 1],
  [5, 1],
  [6, 1],
  [6, 1],
] as const;
atFirst((player) => {
  if (!player.isVeteran) return;
  // The pieces get the ids 1 to 11 in list order, and the slot assignments below rely on this.
  // Pieces 5 and 6 are unworn one-star copies for slot 1, just the two that piece 1 needs for its
  // third star.
  for (const [slot, star] of VETERAN) addPieces(player, idOf(slot, star), 1);
  Object.assign(childOf(player, 1), { childrenEquip1: 1, childrenEquip2: 2, childrenEquip3: 3 });
  childOf(player, 2).childrenEquip1 = 4;
});

itemKind(itemType.childEquip, {
  ids: 'childrenEquipConfig',
  // Counts one design at one star, worn pieces included.
  count: (player, id) => equipment(player).owned.filter(({ equipId }) => equipId === id).length,
  add: (player, id, num) => player.push(31116, { userChildrenEquipList: addPieces(player, id, num) }),
});
/**
 * At ten fragments a piece, the 21 of slot 3 make two pieces and leave one over, while the 6 of
 * slot 4 are too few.
 */
const fragments = countedItems(itemType.childEquipShard, 'childrenEquipDebrisConfig', (player) =>
  player.isVeteran ? { 3: 21, 4: 6 } : {},
);

atLogin(31116, (player) => ({ userChildrenEquipList: equipment(player).owned }));
atLogin(31114, (player) => ({ idNum: idNums(fragments(player)) }));

const pieceOf = (player: Player, id: number) =>
  equipment(player).owned.find((it) => it.id === id) ?? refuse('没有这件装备');
/**
 * Looks through all six slots of each child and gives undefined for an unworn piece. It must not
 * be asked about 0, which would match any empty slot.
 */
const wearerOf = (player: Player, id: number) =>
  children(player).owned.find((child) => SLOT_FIELDS.some((field) => child[field] === id));
/**
 * Slots count from 1 and the list from 0. A number outside 1 to 6 is refused.
 */
const fieldOf = (slot: number) => SLOT_FIELDS[slot - 1] ?? refuse('没有这个部位');
/**
 * Also refuses a piece that the player doesn't own, through `pieceOf`.
 */
function checkFit(player: Player, id: number, slot: number): void {
  if (designOf(pieceOf(player, id).equipId).type !== slot) refuse('装备与部位不符');
}

answer(CHILDREN_EQUIP_DEBRIS_COMPOUND, ({ compoundMsg }, player) => {
  // "3:2#4:1" orders two pieces for slot 3 and one for slot 4. The whole order is paid at once,
  // with 20 and 10 fragments, before any piece is made.
  const orders = compoundMsg.split('#').map((it) => it.split(':').map(Number));
  const cost = pay(
    player,
    joined(orders.map(([id, times = 0]) => `${id}:${itemType.childEquipShard}:${times * NEED}`)),
  );
  const won = orders.flatMap(([id = 0, times = 0]) => addPieces(player, idOf(id), times));
  return { cost, equipStr: won.map(({ id, equipId, starLv }) => `${id},${equipId},${starLv}`).join('#') };
});

answer(CHILDREN_EQUIP_STAR_UP, ({ userChildrenEquipId, costIds }, player) => {
  const childrenEquip = pieceOf(player, userChildrenEquipId);
  const { nextId, equipCost, starCost } = designOf(childrenEquip.equipId);
  const [copyId, count] = equipCost.split(':').map(Number);
  // The set drops repeated ids, so "5:5" yields one copy and fails where two are needed. An id
  // that isn't owned is refused here.
  const copies = [...new Set(costIds.split(':'))].map((id) => pieceOf(player, Number(id)));
  // A copy must be of the one-star design asked for, must not be the piece being improved, and
  // must not be worn, or a child would keep the id of a piece that is gone.
  const isSpare = (it: UserChildrenEquipInfo) =>
    it.equipId === copyId && it !== childrenEquip && !wearerOf(player, it.id);
  // A piece at the top star ends here too: its cost "0" has no second part, so `count` is
  // undefined and no number of copies equals it.
  if (copies.length !== count || !copies.every(isSpare)) refuse('升星材料不符');
  const cost = pay(player, starCost);
  equipment(player).owned = equipment(player).owned.filter((it) => !copies.includes(it));
  // Changes the piece in place, so it keeps its id and a child wearing it needs no update.
  return { cost, childrenEquip: Object.assign(childrenEquip, { equipId: nextId, starLv: designOf(nextId).starLv }) };
});

answer(CHILDREN_EQUIP_DRESS, ({ childrenId, userChildrenEquipId, type }, player) => {
  // The present wearer is looked up before any slot changes; afterwards the search would find the
  // new one.
  const [child, before] = [childOf(player, childrenId), wearerOf(player, userChildrenEquipId)];
  checkFit(player, userChildrenEquipId, type);
  // Clearing comes before setting: if the child already wears this piece, the other order would
  // leave the slot empty. The piece can only sit in the slot of its own type, so `type` names the
  // right field on the old wearer as well.
  if (before) before[fieldOf(type)] = 0;
  child[fieldOf(type)] = userChildrenEquipId;
  return { updataChildrenList: before ? [child, before] : [child] };
});
answer(CHILDREN_EQUIP_ONE_KEY_DRESS, ({ childrenId, dressMsg }, player) => {
  // One id per slot in slot order, with 0 for an empty slot: "1#0#3" fills slots 1 and 3.
  const [child, ids] = [childOf(player, childrenId), dressMsg.split('#').map(Number)];
  for (const [i, id] of ids.entries()) if (id) checkFit(player, id, i + 1);
  // An unworn piece counts as the child's own. Unlike the single request, this one doesn't take
  // pieces from another child.
  if (ids.some((id) => id && (wearerOf(player, id) ?? child) !== child)) refuse('装备已被其他子女穿戴');
  // Runs after all checks, so a refused request changes no slot. Slots missing at the end of the
  // message are emptied.
  for (const [i, field] of SLOT_FIELDS.entries()) child[field] = ids[i] ?? 0;
  return { updataChildren: child };
});
// Only the child's reference is cleared; the piece stays among the owned ones.
answer(CHILDREN_EQUIP_UNDRESS, ({ childrenId, type }, player) => ({
  updataChildren: Object.assign(childOf(player, childrenId), { [fieldOf(type)]: 0 }),
}));
answer(CHILDREN_EQUIP_ONE_KEY_UNDRESS, ({ childrenId }, player) => {
  const child = childOf(player, childrenId);
  for (const field of SLOT_FIELDS) child[field] = 0;
  return { updataChildren: child };
});

book('childEquipment', (player) => Object.fromEntries(equipment(player).owned.map(({ id, equipId }) => [id, equipId])));
