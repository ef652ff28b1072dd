/** The player's mounts, their fragments and skins. */
import { board } from '../../../src/game/arena/rank/boards.ts';
import type { Mount } from '../../../src/schema/types.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  countedItems,
  grant,
  idNums,
  inLogin,
  itemType,
  joined,
  type Player,
  pay,
  refuse,
  rowOf,
  rowsOf,
  uniqueItems,
} from '../../area.ts';
import { rankBy } from '../arena/leaderboards.ts';
import { measure, TaskDataMsg } from '../task/deeds.ts';
import { designs, material, skinToken, TOP_BLOOD } from './mountTables.ts';
import { find, mount, stable } from './stable.ts';

/**
 * Handles everything a player does with mounts: composing them from fragments, riding, growing
 * them in four ways, and activating and wearing skins. The growing requests share one course: find
 * the owned mount, look up the step in the configuration rows, pay, then change the mount in place
 * and send it back. Bloodlines and type levels are stored as text of id and level pairs, which
 * small helpers read and rewrite. Transformation depends on both, and in turn lifts the limit on
 * type levels.
 */
const MOUNT_INFOMSG = 30901;
const MOUNT_SPMSG = 30902;
const SP_COMPOUND = 30903;
const MOUNT_LV = 30904;
const MOUNT_STAR = 30905;
const MOUNT_BLOOD = 30906;
const MOUNT_HX = 30907;
const MOUNT_HXLV = 30908;
const MOUNT_RIDE = 30909;
const MOUNTSKIN_ACTION = 33387;
const MOUNTSKIN_WEAR = 33388;

/**
 * For requests that need the mount; `find` alone gives undefined and is used where not owning it
 * is a valid case.
 */
const ownedOf = (player: Player, id: number) => find(player, id) ?? refuse('没有这只坐骑');
const designOf = (id: number) => designs.find((it) => it.id === id) ?? refuse('没有这只坐骑');
/**
 * The number may be text because the star table stores its cost that way, without an item id or
 * type.
 */
const shards = (id: number, num: number | string): string => `${id}:${itemType.mountShard}:${num}`;

// Makes mounts items that are owned or not, and ties each to its fragments and the number needed
// to compose it.
uniqueItems(itemType.mount, {
  ids: 'mountConfig',
  has: (player, id) => find(player, id) !== undefined,
  // A new mount starts at level 1, star 0 and in its first form; `void` drops the new length that
  // `push` returns.
  add: (player, id) => void stable(player).owned.push(mount(id)),
  fragments: { type: itemType.mountShard, need: (id) => designOf(id).need },
});
// The beginner can compose his first mount as soon as mounts open.
const fragments = countedItems(itemType.mountShard, 'mountDebrisConfig', (player) =>
  player.isVeteran ? { 1: 26, 2: 4, 4: 64, 5: 18 } : { 3: 20 },
);
// Only the veteran gets materials. The token for skin 2 is a skin he does not have yet, so it can
// be activated at once.
atFirst((player) => {
  if (player.isVeteran)
    grant(player, joined([material('fodder', 360), material('blood', 40), material('pill', 36), skinToken(2)]));
});

inLogin((player) => ({ userModel: { dressMount: stable(player).ridden, dressMountSkin: stable(player).worn } }));
atLogin(1000208, (player) => ({ mount: stable(player).owned }));
atLogin(1000291, (player) => ({ mountSkinMsg: stable(player).skins }));
answer(MOUNT_INFOMSG, (_request, player) => ({ mount: stable(player).owned }));
answer(MOUNT_SPMSG, (_request, player) => ({ idNum: idNums(fragments(player)) }));

answer(SP_COMPOUND, ({ mountId }, player) => {
  // The request may name several mounts, as in 3:4. The set removes repeats, so a mount named
  // twice is paid for and granted once.
  const ids = [...new Set(mountId.split(':').map(Number))];
  // One mount already owned refuses the whole request before anything is paid.
  if (ids.some((id) => find(player, id))) refuse('已拥有该坐骑');
  const cost = pay(player, joined(ids.map((id) => shards(id, designOf(id).need))));
  return { cost, award: grant(player, joined(ids.map((id) => `${id}:${itemType.mount}:1`))) };
});

answer(MOUNT_RIDE, ({ mountId }, player) => {
  // An id of 0 passes through unchecked and means riding nothing; any other must be an owned
  // mount.
  stable(player).ridden = mountId && ownedOf(player, mountId).mountId;
  return {};
});

// ---- growing

const levelsIn = (pairs: string): Map<number, number> =>
  new Map(
    pairs.split('#').flatMap((pair) => (pair.includes(':') ? [pair.split(':').map(Number) as [number, number]] : [])),
  );
/**
 * A known id keeps its place and a new one goes to the end: 11:3#12:2 with 12 raised to 3 becomes
 * 11:3#12:3.
 */
const withLevel = (pairs: string, id: number, lv: number): string =>
  [...levelsIn(pairs).set(id, lv)].map((pair) => pair.join(':')).join('#');

/** The cost of the step from a level that has a next one. */
const costOf = (chain: readonly { lv: number; nextId: number; cost: string }[], lv: number): string =>
  chain.find((row) => row.lv === lv && row.nextId !== -1)?.cost ?? refuse('已达上限');
/**
 * '0' asks for nothing. Whole ids are compared, so 1 is not found inside 11.
 */
const hasBloods = ({ mountBlood }: Mount, ids: string): boolean =>
  ids === '0' || ids.split('#').every((id) => mountBlood.split('#').includes(id));
/**
 * Looks up the row for the mount's present stage, which holds the conditions for leaving it.
 */
const formOf = ({ mountId, mountHxStage }: Mount) =>
  rowsOf('mountHxConfig').find((it) => it.mountId === mountId && it.hxId === mountHxStage) ?? refuse('没有这个形态');

answer(MOUNT_LV, ({ mountId, num }, player) => {
  const userMount = ownedOf(player, mountId);
  if (num < 1) refuse('喂养次数有误');
  const chain = rowsOf('mountLvConfig').filter(({ quality }) => quality === designOf(mountId).quality);
  // Each step is priced by the level it starts from: three feedings at level 12 cost the rows of
  // 12, 13 and 14. They are paid as one sum before the level changes, and a step past the top
  // refuses them all.
  const cost = pay(player, joined(Array.from({ length: num }, (_, i) => costOf(chain, userMount.mountLv + i))));
  userMount.mountLv += num;
  return { cost, userMount };
});

answer(MOUNT_STAR, ({ mountId }, player) => {
  const userMount = ownedOf(player, mountId);
  const chain = rowsOf('mountStarConfig').filter((it) => it.mountId === mountId);
  // A star is paid in the mount's own fragments, the same items that compose it.
  const cost = pay(player, shards(mountId, costOf(chain, userMount.mountStar)));
  userMount.mountStar++;
  return { cost, userMount };
});

answer(MOUNT_BLOOD, ({ mountId, bloodId }, player) => {
  const userMount = ownedOf(player, mountId);
  const blood = rowOf('mountBloodConfig', bloodId);
  // An unknown bloodline gives undefined here, which differs from the mount's id and is refused
  // before `open` is read. The same comparison keeps out another mount's bloodline.
  if (blood?.mountId !== mountId || !hasBloods(userMount, blood.open)) refuse('血脉尚未开启');
  // A bloodline never trained has no pair in the text and counts as level 0.
  const lv = levelsIn(userMount.mountBloodLv).get(bloodId) ?? 0;
  const chain = rowsOf('mountBloodLvConfig').filter((it) => it.bloodId === bloodId);
  const cost = pay(player, costOf(chain, lv));
  userMount.mountBloodLv = withLevel(userMount.mountBloodLv, bloodId, lv + 1);
  // Joining the list of complete bloodlines is what opens those that depend on it. The filter
  // drops the empty text of a first one, giving 11 rather than #11.
  if (lv + 1 === TOP_BLOOD) userMount.mountBlood = [userMount.mountBlood, bloodId].filter(Boolean).join('#');
  return { cost, userMount };
});

answer(MOUNT_HXLV, ({ mountId, type }, player) => {
  const userMount = ownedOf(player, mountId);
  const lv = levelsIn(userMount.mountHxTypeLv).get(type) ?? 0;
  // In the first form each type stops at 5 until the mount transforms. The final form asks for
  // '0', which holds no pairs, so the limit is infinite and the end of the level table at 10 stops
  // it instead.
  if (lv >= (levelsIn(formOf(userMount).hxNeed).get(type) ?? Infinity)) refuse('请先化形');
  const chain = rowsOf('mountHxLvConfig').filter((it) => it.mountId === mountId && it.type === type);
  const cost = pay(player, costOf(chain, lv));
  userMount.mountHxTypeLv = withLevel(userMount.mountHxTypeLv, type, lv + 1);
  return { cost, userMount };
});

// Transforming costs nothing itself; the levels and bloodlines were paid for earlier. A mount at
// 1:4#2:5#3:5 is still refused, since type 1 lacks a level.
answer(MOUNT_HX, ({ mountId }, player) => {
  const userMount = ownedOf(player, mountId);
  const { nextId, bloodNeed, hxNeed } = formOf(userMount);
  const levels = levelsIn(userMount.mountHxTypeLv);
  const isLevelled = [...levelsIn(hxNeed)].every(([type, lv]) => (levels.get(type) ?? 0) >= lv);
  // The final form has no requirements, so the test for -1 is what stops it from going further.
  if (nextId === -1 || !isLevelled || !hasBloods(userMount, bloodNeed)) refuse('化形条件不足');
  userMount.mountHxStage++;
  return { userMount };
});

// ---- skins

const runningSkins = (player: Player): number[] =>
  stable(player).skins.flatMap(({ id, num }) => (!num || num > player.now ? [id] : []));

answer(MOUNTSKIN_ACTION, ({ skinId }, player) => {
  const row = rowOf('mountSkinConfig', skinId) ?? refuse('没有这个皮肤');
  // A skin still running for a limited time counts as active, so its token can be spent only after
  // it ends.
  if (runningSkins(player).includes(skinId)) refuse('皮肤已激活');
  const cost = pay(player, row.cost);
  // Any ended entry for this skin is replaced, so the list holds it once, now without an end.
  stable(player).skins = [...stable(player).skins.filter(({ id }) => id !== skinId), { id: skinId, num: 0 }];
  return { cost, award: `${skinId}:0:1` };
});

answer(MOUNTSKIN_WEAR, ({ skinId }, player) => {
  // 0 takes the skin off and needs no check.
  if (skinId && !runningSkins(player).includes(skinId)) refuse('皮肤尚未激活');
  stable(player).worn = skinId;
  return { wearSkin: skinId };
});

rankBy(board.mount, {
  own(player, mountId) {
    // A mount the player lacks scores 0. Level 24 with one star scores 7200 + 1600 = 8800.
    const { mountLv = 0, mountStar = 0 } = find(player, mountId) ?? {};
    return mountLv * 300 + mountStar * 1600;
  },
});
measure(TaskDataMsg.ZUOQISHULIANG, (player) => stable(player).owned.length);
book('mounts', (player) => ({
  ridden: stable(player).ridden,
  owned: Object.fromEntries(
    stable(player).owned.map((it) => [
      it.mountId,
      [it.mountLv, it.mountStar, it.mountHxStage, it.mountHxTypeLv, it.mountBloodLv],
    ]),
  ),
}));
