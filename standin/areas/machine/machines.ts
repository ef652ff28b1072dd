/** What a player has of machines: parts, launch slots, garrisons, the core and what was recycled. */
import {
  answer,
  atFirst,
  atLogin,
  book,
  type Counts,
  grant,
  held,
  idNums,
  inLogin,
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
import { crystals, partId } from './rows.ts';

/**
 * Commands that the player sends. The two login messages, 34005 and 34006, stand as plain numbers
 * where they are registered.
 */
const LEVEL_UP = 34001;
const SKILL_UP = 34002;
const RECYCLE = 34003;
const COMPOUND = 34004;
const DRESS = 34007;
const LAUNCH = 34008;
const UNLOCK_SLOT = 34009;
const GARRISON = 34010;

/**
 * Serves both the parts and the garrison: either list has six entries, and a 0 keeps a place open
 * so that the others don't shift.
 */
const PLACES = 6;
/**
 * Makes a new array at each call, because compounding writes into a machine's parts in place.
 */
const empty = (): number[] => Array.from({ length: PLACES }, () => 0);

interface Machine {
  /** The ids of the worn parts, by position; 0: none. */
  parts: number[];
  /**
   * Hero ids by garrison place; 0: none. A machine that is not launched has no heroes: launching
   * moves them, undressing clears them and garrisoning asks for a launched machine.
   */
  heroes: number[];
}
interface State {
  /** How many the player has of each part, with the worn ones. */
  parts: Counts;
  /**
   * By machine id. Entries arise on first access, so an entry does not mean that the machine has
   * parts.
   */
  machines: Record<number, Machine>;
  /** Machine by launch slot; 0: none. */
  slots: Counts;
  /**
   * The core's level, from 0. It also limits how far the skills can rise.
   */
  core: number;
  /**
   * Level by skill type; a missing type counts as level 0.
   */
  skills: Counts;
  exp: number;
}

/**
 * partId(slot, 3) gives ids 1 to 6 here, and the next line gives 7 to 12.
 */
const BRONZE = [1, 2, 3, 4, 5, 6].map((slot) => partId(slot, 3));
const IRON = [1, 2, 3, 4, 5, 6].map((slot) => partId(slot, 4));

/** One machine runs, one is ready, one lacks parts. */
function veteranState(): State {
  // Machine 2 wears iron in positions 1 and 4, exactly where its row asks for quality 4. Machine 3
  // has three gaps, which is enough to refuse its launch.
  const machines = {
    1: { parts: BRONZE, heroes: [102, 105, 101, 0, 0, 0] },
    2: { parts: [IRON[0]!, BRONZE[1]!, BRONZE[2]!, IRON[3]!, BRONZE[4]!, BRONZE[5]!], heroes: empty() },
    3: { parts: [IRON[0]!, IRON[1]!, IRON[2]!, 0, 0, 0], heroes: empty() },
  };
  // Spare counts: 5, 4, 3, 5, 4, 3 of the bronze parts. The loop below adds the worn ones, since
  // the state keeps totals. Part 7 ends at 3: one spare, one in machine 2 and one in machine 3.
  const spare = [...BRONZE.map((id, i) => [id, 5 - (i % 3)]), [IRON[0], 1], [IRON[3], 1], [IRON[4], 2]] as const;
  const parts: Counts = Object.fromEntries(spare);
  for (const id of Object.values(machines).flatMap((machine) => machine.parts)) {
    if (id) parts[id] = (parts[id] ?? 0) + 1;
  }
  return { parts, machines, slots: { 1: 1 }, core: 2, skills: { 1: 1 }, exp: 260 };
}
export const machines = part(
  'machines',
  (player): State =>
    player.isVeteran ? veteranState() : { parts: {}, machines: {}, slots: {}, core: 0, skills: {}, exp: 0 },
);
atFirst((player) => player.isVeteran && grant(player, crystals(60)));

/**
 * Gives the stored machine itself, so a change to the result changes the state. An unknown id is
 * refused; a known one gets a bare machine on first use, which the login then lists too.
 */
function machineOf(player: Player, id: number): Machine {
  if (!rowOf('applianceConfig', id)) refuse('没有这座机关');
  const all = machines(player).machines;
  all[id] ??= { parts: empty(), heroes: empty() };
  return all[id];
}
/**
 * The slots are keyed by slot, so this searches them by value. 0 means not launched, which works
 * because slot numbers start at 1.
 */
const slotOf = (player: Player, id: number): number =>
  Number(Object.entries(machines(player).slots).find(([, machineId]) => machineId === id)?.[0] ?? 0);
const isLaunched = (player: Player, id: number): boolean => slotOf(player, id) > 0;

/** Whether a line-up may have the machine. */
export const canFight = (player: Player, id: number): boolean =>
  isLaunched(player, id) && (rowOf('applianceConfig', id)?.skillId ?? 0) > 0;

/**
 * Counts the copies of a part that all machines wear, leaving out the machine `except`. Machine
 * ids start at 1, so the default 0 leaves out none.
 */
const wornIn = (player: Player, id: number, except = 0): number =>
  Object.entries(machines(player).machines).reduce(
    (sum, [machineId, { parts }]) =>
      sum + (Number(machineId) === except ? 0 : parts.filter((worn) => worn === id).length),
    0,
  );
/**
 * The total includes worn parts: with 3 owned and 2 worn, 1 is spare.
 */
const spareOf = (player: Player, id: number): number => (machines(player).parts[id] ?? 0) - wornIn(player, id);
function addParts(player: Player, id: number, num: number): void {
  const { parts } = machines(player);
  parts[id] = (parts[id] ?? 0) + num;
}
// The count is that of spare parts, while adding and taking change the total. A worn part
// therefore doesn't count as something to pay with.
itemKind(itemType.machinePart, {
  ids: 'applianceEquipConfig',
  count: spareOf,
  add: addParts,
  take: (player, id, num) => addParts(player, id, -num),
});

// ---- the login

const pairsOf = (counts: Counts): string =>
  Object.entries(counts)
    .map((pair) => pair.join(':'))
    .join('#');
/**
 * Spreads the positions over the fields equip1 to equip6, but keeps the heroes as one text such as
 * "102:105:101:0:0:0".
 */
function recordOf(player: Player, applianceId: number) {
  const { parts, heroes } = machineOf(player, applianceId);
  const [equip1 = 0, equip2 = 0, equip3 = 0, equip4 = 0, equip5 = 0, equip6 = 0] = parts;
  return { applianceId, equip1, equip2, equip3, equip4, equip5, equip6, garrisonHero: heroes.join(':') };
}
// Slots and skills travel as "key:value" pairs: slots { 1: 1, 3: 0 } become "1:1#3:0", where slot
// 3 is unlocked but has no machine.
inLogin((player) => {
  const { slots, core, skills, exp } = machines(player);
  return {
    userModel: {
      applianceSlot: pairsOf(slots),
      applianceNucleusLv: core,
      applianceNucleusSkill: pairsOf(skills),
      applianceRecycleExp: exp,
    },
  };
});
// Sends totals with the worn parts, unlike the spare count that payments use.
atLogin(34005, (player) => ({ idNum: idNums(machines(player).parts) }));
atLogin(34006, (player) => ({
  userAppliance: Object.keys(machines(player).machines).map((id) => recordOf(player, Number(id))),
}));

// ---- parts

answer(DRESS, ({ applianceId, applianceEquipIds }, player) => {
  // A request names the whole set of six, for example "1:2:3:0:0:0", and replaces what the machine
  // wore.
  const machine = machineOf(player, applianceId);
  const wished = applianceEquipIds.split(':').map(Number);
  if (wished.length !== PLACES) refuse('部位有误');
  for (const [i, id] of wished.entries()) {
    if (!id) continue;
    // Positions count from 0 and equipType from 1. As a part fits just one position, no id can
    // occur twice in a set that passes.
    if (rowOf('applianceEquipConfig', id)?.equipType !== i + 1) refuse('部件与部位不符');
    // Compares the total with what other machines wear; this machine's own parts are about to be
    // replaced. Owning 3 with 2 elsewhere passes, owning 2 with 2 elsewhere does not.
    if ((machines(player).parts[id] ?? 0) <= wornIn(player, id, applianceId)) refuse('没有闲置的部件');
  }
  // Comes after all checks, so a refused request leaves the old parts on.
  machine.parts = wished;
  // A machine with a gap cannot run, so it leaves its slot and its garrison is dismissed.
  if (wished.includes(0)) {
    const slot = slotOf(player, applianceId);
    // Set to 0 and not deleted: the key itself records that the slot is unlocked, and a paid slot
    // would otherwise have to be bought again.
    if (slot) machines(player).slots[slot] = 0;
    machine.heroes = empty();
  }
  return { userAppliance: recordOf(player, applianceId) };
});

/** The chosen parts of a request, which names them as "id:count". */
const chosenIn = (text: string): (readonly [id: number, num: number])[] =>
  text
    .split('#')
    .filter(Boolean)
    .map((element) => {
      // "7:2#8:1" gives [7, 2] and [8, 1]. A missing count becomes 0 and is refused, as are
      // fractions and text that is no number.
      const [id = 0, num = 0] = element.split(':').map(Number);
      if (!Number.isInteger(num) || num < 1) refuse('数量有误');
      return [id, num];
    });
const partsOf = (chosen: readonly (readonly [id: number, num: number])[]): string =>
  chosen.map(([id, num]) => `${id}:${itemType.machinePart}:${num}`).join('#');

answer(RECYCLE, ({ recycleMsg }, player) => {
  const chosen = chosenIn(recycleMsg);
  // One request recycles from 1 to 120 parts, counted over all ids.
  if (!chosen.length || chosen.reduce((sum, [, num]) => sum + num, 0) > 120) refuse('数量有误');
  // Paying comes first, so a payment that fails earns no exp. Three parts of 10 exp and one of 35
  // bring 65.
  const cost = pay(player, partsOf(chosen));
  for (const [id, num] of chosen) machines(player).exp += num * (rowOf('applianceEquipConfig', id)?.exp ?? 0);
  return { cost, applianceRecycleExp: machines(player).exp };
});

answer(COMPOUND, ({ applianceEquipId, applianceId, dressEquipId, costMsg }, player) => {
  // The recipe is found by the part it makes; its `compound` "3:3" asks for three parts of quality
  // 3, of whatever position.
  const recipe = rowsOf('applianceCompoundConfig').find(({ compoundId }) => compoundId === applianceEquipId);
  const made = rowOf('applianceEquipConfig', applianceEquipId);
  if (!recipe || !made) refuse('无法合成');
  const [quality, count] = recipe.compound.split(':').map(Number);
  const chosen = chosenIn(costMsg);
  if (chosen.some(([id]) => rowOf('applianceEquipConfig', id)?.quality !== quality)) refuse('材料品质不符');
  if (chosen.reduce((sum, [, num]) => sum + num, 0) !== count) refuse('材料数量不符');

  // With applianceId 0 the new part just joins the spare ones; otherwise it takes the place of
  // `dressEquipId` in that machine.
  const machine = applianceId ? machineOf(player, applianceId) : undefined;
  const position = machine ? machine.parts.indexOf(dressEquipId) : -1;
  if (machine && (position < 0 || position + 1 !== made.equipType)) refuse('部件与部位不符');
  // The part that is upgraded is one of the materials. Only spare parts can be paid, so it leaves the machine first.
  if (machine) machine.parts[position] = 0;
  try {
    const cost = pay(player, joined([partsOf(chosen), recipe.comCost]));
    const award = grant(player, `${applianceEquipId}:${itemType.machinePart}:1`);
    if (!machine) return { cost, award };
    // The grant has already raised the total, so wearing the part takes no more than writing its
    // id.
    machine.parts[position] = applianceEquipId;
    return { cost, award, userAppliance: recordOf(player, applianceId) };
  } finally {
    // A 0 here means that paying or granting failed, so the old part goes back on. After success
    // the position holds the new id and stays.
    if (machine?.parts[position] === 0) machine.parts[position] = dressEquipId;
  }
});

// ---- launching

answer(LAUNCH, ({ applianceId, slotId }, player) => {
  const machine = machineOf(player, applianceId);
  const { slots } = machines(player);
  // "4:1#3:2" becomes [4, 1] and [3, 2]: least quality, then position. The row exists, since
  // machineOf has refused unknown ids.
  const needs = rowOf('applianceConfig', applianceId)!
    .equipType.split('#')
    .map((pair) => pair.split(':').map(Number));
  const qualityAt = (position: number) => rowOf('applianceEquipConfig', machine.parts[position - 1] ?? 0)?.quality ?? 0;
  // With a need of [4, 1], a part of quality 3 in position 1 refuses the launch.
  if (machine.parts.includes(0) || needs.some(([least = 0, position = 0]) => qualityAt(position) < least)) {
    refuse('部件尚未达标');
  }
  if (isLaunched(player, applianceId)) refuse('机关已启动');
  // A slot that costs "0" is open without an entry. Others need the key that unlocking writes, and
  // a slot without a row is refused too.
  if (!(slotId in slots) && rowOf('applianceSlotConfig', slotId)?.cost !== '0') refuse('启动位尚未解锁');
  const previous = slots[slotId];
  // The new machine takes over the garrison of the one it replaces. The heroes are handed on
  // before the old list is replaced, or they would be lost.
  if (previous) {
    machine.heroes = machineOf(player, previous).heroes;
    machineOf(player, previous).heroes = empty();
  }
  slots[slotId] = applianceId;
  return { userAppliance: [], applianceSlot: pairsOf(slots) };
});

answer(UNLOCK_SLOT, ({ slotId }, player) => {
  const row = rowOf('applianceSlotConfig', slotId) ?? refuse('没有这个启动位');
  const { slots } = machines(player);
  if (row.cost === '0' || slotId in slots) refuse('启动位已解锁');
  const cost = pay(player, row.cost);
  // The key marks the slot as unlocked; the 0 says that it has no machine yet.
  slots[slotId] = 0;
  return { cost, applianceSlot: pairsOf(slots) };
});

/**
 * How many machines one hero may garrison: 1 plus the enterNum of the skills at their present
 * levels. The third skill at level 3 adds 2, which makes 3.
 */
const machinesFor = (player: Player): number =>
  Object.entries(machines(player).skills).reduce((sum, [type, lv]) => {
    const row = rowsOf('applianceNucleusSkillConfig').find((it) => it.type === Number(type) && it.lv === lv);
    return sum + (row?.enterNum ?? 0);
  }, 1);

answer(GARRISON, ({ applianceId, heroIds }, player) => {
  const machine = machineOf(player, applianceId);
  const heroes = heroIds.split(':').map(Number);
  const sent = heroes.filter(Boolean);
  if (!isLaunched(player, applianceId)) refuse('机关尚未启动');
  // Zeros may repeat, heroes may not, so duplicates are looked for among the sent heroes.
  if (heroes.length !== PLACES || new Set(sent).size < sent.length) refuse('驻守阵容有误');
  if (sent.some((heroId) => !held(player, heroId, itemType.hero))) refuse('没有这名英雄');
  // Compares objects, which works because machineOf returns the stored one. Heroes already in this
  // machine can thus be sent again.
  const elsewhere = Object.values(machines(player).machines).filter((it) => it !== machine);
  // With a limit of 1, a hero in one other machine is busy; with a limit of 2 it takes two.
  const isBusy = (heroId: number) => elsewhere.filter((it) => it.heroes.includes(heroId)).length >= machinesFor(player);
  if (sent.some(isBusy)) refuse('英雄已在其他机关驻守');
  machine.heroes = heroes;
  return {};
});

// ---- the core

answer(LEVEL_UP, (_, player) => {
  const state = machines(player);
  // The row of the present level holds the price of the next. At level 2 that is 15 crystals and
  // 60000 of item 2:1.
  const row = rowsOf('applianceNucleusConfig').find(({ lv }) => lv === state.core);
  if (!row || row.nextId === -1) refuse('核心已满级');
  const cost = pay(player, row.cost);
  state.core++;
  return { cost, applianceNucleusLv: state.core };
});
answer(SKILL_UP, ({ type }, player) => {
  const { core, skills } = machines(player);
  const level = skills[type] ?? 0;
  // The present level's row gives price and needed core level. An unknown type finds no row and is
  // refused like a skill at its top.
  const row = rowsOf('applianceNucleusSkillConfig').find((it) => it.type === type && it.lv === level);
  if (!row || row.nextId === -1) refuse('技能已满级');
  if (row.needLv > core) refuse('核心等级不足');
  const cost = pay(player, row.cost);
  skills[type] = level + 1;
  return { cost, applianceNucleusSkill: pairsOf(skills) };
});

// Leaves out machines without parts, which may exist just because a request named them. Launched
// machines are listed by id, without their slots.
book('machines', (player) => {
  const { machines: all, slots, core, skills, exp } = machines(player);
  const isUsed = ({ parts }: Machine) => parts.some(Boolean);
  return {
    machines: Object.fromEntries(
      Object.entries(all)
        .filter(([, machine]) => isUsed(machine))
        .map(([id, { parts, heroes }]) => [id, `${parts.join(':')} ${heroes.join(':')}`]),
    ),
    launched: Object.values(slots)
      .filter(Boolean)
      .sort((a, b) => a - b),
    core,
    skills,
    exp,
  };
});
