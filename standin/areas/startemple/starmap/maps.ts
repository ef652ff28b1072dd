/** The player's star maps: what is worn on them, how far they are strengthened and refined, and his spare pieces. */
import type { MapLongLongInfo, Replies } from '../../../../src/schema/types.ts';
import {
  answer,
  atFirst,
  book,
  elementsOf,
  grant,
  itemKind,
  itemType,
  joined,
  type Player,
  part,
  pay,
  refuse,
  rowOf,
  setting,
  weekly,
} from '../../../area.ts';
import {
  expFor,
  LAST_LEVEL,
  LAST_REFINING,
  MAPS,
  pieceId,
  pieceRows,
  refineCost,
  SAND_EXP,
  type StarMap,
  sitesOf,
  starDew,
  starDust,
  starSand,
} from './pieces.ts';

const [WEAR, TAKE_OFF, STRENGTHEN, ADVANCE, CONVERT, REFINE] = [33874, 33875, 33876, 33878, 33879, 33880] as const;
const NEW_PIECES = 1100143;

/**
 * `refined` belongs to the site and not to the piece on it, so changing pieces keeps it.
 */
interface MapState {
  id: StarMap;
  lv: number;
  /**
   * What is left over since the last level, not a total: strengthening takes off the price of each
   * level gained.
   */
  exp: number;
  /** The id of the piece that is worn on a site, by site. */
  worn: Record<number, number>;
  refined: Record<number, number>;
}
/**
 * In `pieces`, `key` is the piece's own number and `value` the id of its row in `zwsdEquipConfig`.
 * `lastId` only grows, so the number of a used piece isn't given out again.
 */
export const starMaps = part('starMaps', () => ({
  pieces: [] as MapLongLongInfo[],
  lastId: 0,
  maps: MAPS.map((id): MapState => ({ id, lv: 1, exp: 0, worn: {}, refined: {} })),
}));
export const starMapsWeek = weekly('starMapsWeek', () => ({ conversions: 0 }));

/**
 * Sites 1 and 3 with 5 and 9 become `1:5#3:9`.
 */
const pairs = (values: Record<number, number>): string =>
  Object.entries(values)
    .map((pair) => pair.join(':'))
    .join('#');

/** The star maps' share of what the login tells of the star temple. */
export const starMapLogin = (player: Player): Pick<Replies[1000101], 'destiny' | 'equipMap' | 'weekNum'> => ({
  equipMap: starMaps(player).pieces,
  destiny: starMaps(player).maps.map(({ id, lv, exp, worn, refined }) => ({
    id,
    lv,
    exp,
    placeEquip: pairs(worn),
    placeLv: pairs(refined),
  })),
  weekNum: starMapsWeek(player).conversions,
});

function addPieces(player: Player, equipId: number, count: number): MapLongLongInfo[] {
  const it = starMaps(player);
  // Equal pieces still get a key each, since wearing and using up go by key.
  const added = Array.from({ length: count }, () => ({ key: ++it.lastId, value: equipId }));
  it.pieces.push(...added);
  return added;
}
itemKind(itemType.starEquip, {
  ids: 'zwsdEquipConfig',
  // Worn pieces count too, as they stay in the list while they are worn.
  count: (player, id) => starMaps(player).pieces.filter(({ value }) => value === id).length,
  add: (player, id, num) => player.push(NEW_PIECES, { equipMap: addPieces(player, id, num) }),
});

/** The veteran's pieces as map, site and tier. He wears the first five. */
const VETERAN = [
  [1, 1, 2],
  [1, 2, 2],
  [1, 3, 3],
  [2, 1, 2],
  [3, 1, 4],
  [1, 1, 3],
  [1, 1, 1],
  [1, 1, 1],
  [1, 2, 1],
  [1, 3, 1],
  [1, 4, 1],
  [1, 4, 1],
  [1, 4, 1],
  [2, 3, 2],
  [2, 3, 1],
  [3, 2, 5],
  [3, 1, 1],
] as const;
/**
 * The first five entries lie on five different sites. Putting a second piece for the same site
 * among them would replace the first on the map.
 */
const WORN = 5;
atFirst((player) => {
  if (!player.isVeteran) return;
  for (const [i, [map, site, tier]] of VETERAN.entries()) {
    const [piece] = addPieces(player, pieceId(map, site, tier), 1);
    // The map keeps the key of the piece, not the id of its row, so the other piece of the same
    // design stays spare.
    if (i < WORN) mapOf(player, map).worn[site] = piece!.key;
  }
  mapOf(player, 1).lv = 4;
  grant(player, joined([starSand(1, 12), starSand(2, 3), starDust(65), starDew(9)]));
});

const mapOf = (player: Player, map: number): MapState =>
  starMaps(player).maps.find(({ id }) => id === map) ?? refuse('没有这张星图');
const pieceOf = (player: Player, id: number): MapLongLongInfo =>
  starMaps(player).pieces.find(({ key }) => key === id) ?? refuse('没有这件星辰装备');
/**
 * Takes the id of a row, which is the `value` of a piece; `pieceOf` takes its `key`.
 */
const designOf = (equipId: number) => pieceRows.find(({ id }) => id === equipId) ?? refuse('没有这件星辰装备');
const isWorn = (player: Player, id: number): boolean =>
  starMaps(player).maps.some(({ worn }) => Object.values(worn).includes(id));

/** The pieces that are to be used up. Refuses to use one twice, or one that is worn. */
function spare(player: Player, ids: readonly number[]): MapLongLongInfo[] {
  // Without the test for doubles, one piece could be fed twice and give its experience twice.
  if (new Set(ids).size < ids.length || ids.some((id) => isWorn(player, id))) refuse('该装备无法消耗');
  return ids.map((id) => pieceOf(player, id));
}
/**
 * Compares the objects themselves, so `used` has to hold entries out of the player's own list and
 * not copies.
 */
function remove(player: Player, used: readonly MapLongLongInfo[]): void {
  starMaps(player).pieces = starMaps(player).pieces.filter((it) => !used.includes(it));
}

answer(WEAR, ({ type, suitId, equipId }, player) => {
  const { worn } = mapOf(player, type);
  const design = designOf(pieceOf(player, equipId).value);
  // A design fits a single site of a single map, so a piece can't be worn in two places.
  if (design.type !== type || design.siteId !== suitId) refuse('装备与星位不符');
  // A piece that was there before simply becomes spare, since it never left `pieces`.
  worn[suitId] = equipId;
  return { equipRecord: pairs(worn) };
});
answer(TAKE_OFF, ({ type, suitId }, player) => {
  const { worn } = mapOf(player, type);
  if (!worn[suitId]) refuse('该星位没有装备');
  delete worn[suitId];
  return { equipRecord: pairs(worn) };
});

// All materials are checked before anything changes. Payment comes before the pieces are removed,
// so a refused payment leaves the pieces and the map as they were.
answer(STRENGTHEN, ({ type, optionalCost }, player) => {
  const map = mapOf(player, type);
  if (map.lv === LAST_LEVEL) refuse('星图已满级');
  const fed = elementsOf(optionalCost);
  const sand = fed.filter((it) => it.type === itemType.prop);
  const pieces = spare(
    player,
    fed.filter((it) => it.type === itemType.starEquip).map(({ id }) => id),
  );
  // Only the id is of interest here: it tells which sand belongs to this map.
  const [own] = elementsOf(starSand(map.id, 1));
  if (!fed.length || sand.some(({ id }) => id !== own?.id)) refuse('强化材料不符');
  if (pieces.some(({ value }) => designOf(value).type !== type)) refuse('强化材料不符');
  const cost = pay(player, joined(sand.map((it) => `${it.id}:${it.type}:${it.num}`)));
  remove(player, pieces);
  map.exp += sand.reduce((sum, { num }) => sum + num * SAND_EXP, 0);
  map.exp += pieces.reduce((sum, { value }) => sum + designOf(value).exp, 0);
  // Takes off the price of the old level and then raises it, as `map.lv++` yields the value
  // before. From level 1 with 350 points: 100 go for level 2, 200 for level 3, and 50 remain,
  // short of the next 300. At the last level the rest stays in `exp`.
  while (map.lv < LAST_LEVEL && map.exp >= expFor(map.lv)) map.exp -= expFor(map.lv++);
  return { cost, award: '', lv: map.lv, exp: map.exp };
});

answer(ADVANCE, ({ equipId }, player) => {
  const piece = pieceOf(player, equipId);
  const { cost: price, nextId } = designOf(piece.value);
  if (nextId === -1) refuse('已达最高阶');
  const needed = elementsOf(price);
  const used = needed
    .filter(({ type }) => type === itemType.starEquip)
    .flatMap(({ id, num }) => {
      // Leaves out the piece that is being raised and all worn ones, so advancing can't use up
      // something that is on a map.
      const free = starMaps(player).pieces.filter((it) => it.value === id && it !== piece && !isWorn(player, it.key));
      return free.length < num ? refuse('材料不足') : free.slice(0, num);
    });
  const things = needed.filter(({ type }) => type !== itemType.starEquip);
  // Pieces are taken by key from the list above, so just the other materials go through `pay`.
  const cost = pay(player, joined(things.map(({ id, type, num }) => `${id}:${type}:${num}`)));
  remove(player, used);
  // Changed in place: the key stays, and a worn piece remains worn in its new tier. A 1013 turns
  // into 1014 for 30 dust and one spare 1011.
  piece.value = nextId;
  return { equip: nextId, cost, costEquip: used.map(({ key }) => key) };
});

answer(CONVERT, ({ propId, costEquipId, selectNum }, player) => {
  const rule = rowOf('zwsdCompoundConfig', propId) ?? refuse('没有这张星图');
  const used = spare(player, costEquipId.split('#').map(Number));
  if (used.length !== selectNum) refuse('数量有误');
  // `cost` is a list of the designs that are accepted, not a price to pay in full.
  if (used.some(({ value }) => !rule.cost.split('#').includes(String(value)))) refuse('该装备无法转换');
  // The whole batch has to fit: with a limit of 10 and 8 already converted, 3 more are refused
  // rather than cut to 2.
  if (starMapsWeek(player).conversions + selectNum > Number(setting('zwsd_compound'))) refuse('本周转换次数已用完');
  starMapsWeek(player).conversions += selectNum;
  remove(player, used);
  // The award is for one piece, 8 dust, so three pieces give 24.
  const award = elementsOf(rule.award).map(({ id, type, num }) => `${id}:${type}:${num * selectNum}`);
  return { award: grant(player, joined(award)) };
});

answer(REFINE, ({ type, location }, player) => {
  const { id, refined } = mapOf(player, type);
  if (location < 1 || location > sitesOf(id)) refuse('没有这个星位');
  // A site that was never refined has no entry and counts as level 0.
  const lv = refined[location] ?? 0;
  if (lv === LAST_REFINING) refuse('已满级');
  // The price is looked up by the level already reached, so the first step costs 1 dew and the
  // tenth 10.
  const cost = pay(player, refineCost(lv));
  refined[location] = lv + 1;
  return { cost, placeLv: pairs(refined) };
});

// Pieces are given by key, and each map as id, level, experience, worn pieces and refined sites,
// in that order.
book('starMaps', (player) => ({
  pieces: Object.fromEntries(starMaps(player).pieces.map(({ key, value }) => [key, value])),
  maps: starMaps(player).maps.map(({ id, lv, exp, worn, refined }) => [id, lv, exp, worn, refined]),
  conversions: starMapsWeek(player).conversions,
}));
