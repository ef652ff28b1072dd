/** The draws of mounts, talismans, relics and children. Their pools follow the rows of the areas that own them. */
import {
  answer,
  atLogin,
  elementsOf,
  grant,
  itemType,
  type Pictures,
  type Player,
  part,
  type Rows,
  refuse,
  rowsOf,
} from '../../area.ts';
import { role } from '../player/role.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import {
  asMsg,
  awardOf,
  cheapestMeans,
  countOf,
  drawFrom,
  freeTimeOf,
  type Means,
  numberSetting,
  type Price,
  type Prize,
  payDraws,
  poolOf,
  summonMeans,
} from './pools.ts';

const RECRUIT_TALISMAN = 30150;
const TALISMAN_MSG = 30151;
const TALISMAN_JIFEN = 30152;
const RECRUIT_MOUNT = 30910;
const MOUNT_MSG = 30911;
const RECRUIT_RELIC = 31005;
const RELIC_JIFEN = 31006;
const RELIC_MSG = 31008;
const RECRUIT_CHILD = 31009;
const CHILD_MSG = 31010;
const CHILD_JIFEN = 31011;

/** The tier of whole things, and the group of rows that are listed one by one. */
const [WHOLE, SINGLE] = [0, -1];
/**
 * They share the last tier, and the first one also takes the rounding remainder and the chance of
 * tiers that turn out empty.
 */
const FILLERS = ['2:1:20000', '1:5:20', '2:5:10'];
const FOR_POINTS = 2;

type Things = readonly { id: number }[];
const each = (things: Things, type: number, num: number): string[] => things.map(({ id }) => `${id}:${type}:${num}`);

/** Whole things, many fragments, few fragments, and odds and ends. */
const poolOfThings = (things: Things, type: number, fragments: Things, fragmentType: number): Prize[] =>
  poolOf([
    [3, each(things, type, 1)],
    [12, each(fragments, fragmentType, 10)],
    [40, each(fragments, fragmentType, 3)],
    [45, FILLERS],
  ]);

/**
 * Functions, so that the rows of the other areas are read when a pool is needed and not while the
 * modules load. Draws and derivedRows call the same ones, which keeps the shown chances equal to
 * the real ones.
 */
const pools = {
  mount: () => poolOfThings(rowsOf('mountConfig'), itemType.mount, rowsOf('mountDebrisConfig'), itemType.mountShard),
  talisman: () =>
    poolOfThings(rowsOf('talismanConfig'), itemType.talisman, rowsOf('talismanDebrisConfig'), itemType.talismanShard),
  relic: () =>
    poolOfThings(rowsOf('artifactConfig'), itemType.relic, rowsOf('artifactDebrisConfig'), itemType.relicShard),
  child: () =>
    poolOfThings(rowsOf('childrenConfig'), itemType.child, rowsOf('childrenDebrisConfig'), itemType.childShard),
};
type Name = keyof typeof pools;

/**
 * Drops the tier; the tables that show groups add it back as a number through groupOf.
 */
const rowOfPrize = ({ award, weight }: Prize) => ({ award, recruitShow: weight });
/** The two tiers of fragments are shown as the groups 4 and 3. */
const groupOf = ({ tier }: Prize): number => [SINGLE, 4, 3, SINGLE][tier]!;

export const derivedRows = (): Rows => {
  // Of the mount forms, those with hxId 1 are named in the setting, as ids joined by #.
  const firstForms = rowsOf('mountHxConfig').filter(({ hxId }) => hxId === 1);
  return {
    gameConfig: [{ name: 'recruit_mount_show', value: firstForms.map(({ id }) => id).join('#') }],
    recruitMountConfig: pools.mount().map(rowOfPrize),
    talismanExtractConfig: pools.talisman().map((prize) => ({ ...rowOfPrize(prize), type: groupOf(prize) })),
    recruitArtifactConfig: pools.relic().map((prize) => ({ ...rowOfPrize(prize), typeRace: groupOf(prize) })),
    recruitZinvConfig: pools.child().map(rowOfPrize),
  };
};

export const pictures: Pictures = {
  'image/PropIcon/gaiLvIcon3.png': { sign: 'jigsaw-piece:violet', quality: 3 },
  'image/PropIcon/gaiLvIcon4.png': { sign: 'jigsaw-piece:gold', quality: 4 },
};

/**
 * Extends Price so that a rule can be handed to payDraws and cheapestMeans as it is.
 */
interface Rule extends Price {
  /** The names of settings: the points that one draw or ten earn, and how many a draw for `points` takes. */
  earned: readonly [one: string, ten?: string];
  points: string;
}
const rules: Record<Name, Rule> = {
  mount: {
    item: ['recruit_mt_prop'],
    ingots: ['recruit_mt_cost', 'recruit_mt_ten_cost'],
    earned: ['recruit_mt_integral'],
    points: 'recruit_mt_integral_cost',
  },
  talisman: {
    item: ['one_consume'],
    ingots: ['talisman_recruit_cost_1', 'talisman_recruit_cost_2'],
    earned: ['talisman_jifen'],
    points: 'talisman_jifen_cost',
  },
  relic: {
    item: ['recruit_artifact_consume', 'recruit_artifact_ten_consume'],
    ingots: ['recruit_artifact_price', 'recruit_artifact_ten_price'],
    earned: ['recruit_artifact_integral', 'recruit_artifact_ten_integral'],
    points: 'integral_recruit',
  },
  child: {
    item: ['zinv_recruit_cost'],
    ingots: ['zinv_recruit_cost_1', 'zinv_recruit_cost_10'],
    earned: ['zinv_recruit_jifen_1'],
    points: 'zinv_recruit_jifen_cost',
  },
};

/**
 * Each kind has its own free draw, points and special award. specialAward stays unset until the
 * first ten, and summon takes that as the sign that the award is still due.
 */
export const summons = part('summons', ({ isVeteran }) => {
  const state = (points: number) => ({ freeTime: 0, integral: isVeteran ? points : 0, specialAward: '' });
  return { mount: state(1040), talisman: state(1200), relic: state(640), child: state(1000) };
});

function stateOf(player: Player, name: Name) {
  const state = summons(player)[name];
  // A copy for replies: a free time that has passed becomes 0 there, while the stored one is left
  // as it is.
  return { ...state, freeTime: freeTimeOf(player, state) };
}
/**
 * Built from the current pool, so a kind whose table is empty has nothing to pick from here.
 */
const wholeOnes = (name: Name): Prize[] => pools[name]().filter(({ tier }) => tier === WHOLE);

/** The first time that ten are drawn at once, one of the prizes is a whole thing: the special award. */
function summon(player: Player, name: Name, count: number, means: Means | undefined) {
  const [state, rule] = [summons(player)[name], rules[name]];
  // Comes first because it also checks the count and the means; after a refusal nothing has been
  // drawn or earned.
  const cost = payDraws(player, rule, count, means, state);
  const drawn = drawFrom(player, pools[name](), ({ weight }) => weight, count);
  if (count === 10 && !state.specialAward) {
    // Replaces the first draw even if the ten already hold a whole thing. Unlike the senior
    // heroes' promise, it applies to items as well as ingots. The award is stored, which both ends
    // the promise and lets replies show it.
    drawn[0] = player.random.pick(wholeOnes(name));
    state.specialAward = drawn[0].award;
  }
  const [one, ten] = rule.earned;
  // Ten mounts earn 10 × 10 = 100, ten relics the fixed 110.
  state.integral += count === 10 && ten ? numberSetting(ten) : numberSetting(one) * count;
  did(player, TaskDataMsg.WUXINGZHAOMU_COUNT, count);
  return { cost, award: grant(player, awardOf(drawn)), ...stateOf(player, name) };
}

/**
 * Points always buy a whole thing, picked with equal chances. A veteran's 1200 talisman points
 * leave 200 after a price of 1000, while his 640 relic points aren't enough yet.
 */
function summonForPoints(player: Player, name: Name) {
  const [state, price] = [summons(player)[name], numberSetting(rules[name].points)];
  if (state.integral < price) refuse('积分不足');
  state.integral -= price;
  // Children drawn for points don't count for this task, though those drawn through summon do.
  if (name !== 'child') did(player, TaskDataMsg.WUXINGZHAOMU_COUNT);
  return { award: grant(player, player.random.pick(wholeOnes(name)).award), integral: state.integral };
}

/**
 * Renames integral to recruitIntegral and leaves out specialAward; the mount replies all take
 * their state from here.
 */
function mountState(player: Player) {
  const { freeTime, integral } = stateOf(player, 'mount');
  return { freeTime, recruitIntegral: integral };
}
atLogin(1000263, mountState);
answer(MOUNT_MSG, (_, player) => mountState(player));
answer(RECRUIT_MOUNT, ({ type, recruitType }, player) => {
  // The award is worked out before mountState is spread, so the points in the reply are those
  // after the purchase.
  if (type === FOR_POINTS) return { award: summonForPoints(player, 'mount').award, ...mountState(player) };
  const count = countOf(recruitType);
  const { cost, award } = summon(
    player,
    'mount',
    count,
    cheapestMeans(player, rules.mount, count, summons(player).mount),
  );
  return { cost, award, ...mountState(player) };
});

answer(TALISMAN_MSG, (_, player) => stateOf(player, 'talisman'));
// extractNum is the number of draws itself, not a flag for countOf, so payDraws refuses anything
// but 1 or 10.
answer(RECRUIT_TALISMAN, ({ extractNum, costType }, player) =>
  summon(player, 'talisman', extractNum, summonMeans[costType]),
);
answer(TALISMAN_JIFEN, (_, player) => summonForPoints(player, 'talisman'));

answer(RELIC_MSG, (_, player) => stateOf(player, 'relic'));
answer(RECRUIT_RELIC, ({ recruitType, type }, player) => {
  const reply = summon(player, 'relic', countOf(recruitType), summonMeans[type]);
  // Shards have a type of their own, so this is true for whole relics only. The push then carries
  // the complete award, fillers included.
  const hasRelic = elementsOf(reply.award).some((thing) => thing.type === itemType.relic);
  if (hasRelic) player.pushAfter(888986, { model: { name: role(player).petName, award: reply.award } });
  return reply;
});
answer(RELIC_JIFEN, (_, player) => summonForPoints(player, 'relic'));

answer(CHILD_MSG, (_, player) => asMsg(stateOf(player, 'child')));
// Draws and state of children are answered as key and text lists through asMsg, whereas the points
// draw below replies with plain fields.
answer(RECRUIT_CHILD, ({ recruitType, type }, player) =>
  asMsg(summon(player, 'child', countOf(recruitType), summonMeans[type])),
);
answer(CHILD_JIFEN, (_, player) => summonForPoints(player, 'child'));
