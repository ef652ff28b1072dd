/** Machines, their parts and their core. */
import { itemType, type Pictures, type Rows } from '../../area.ts';
import { machineSkillOf } from '../battle/skills/machines.ts';
import { ladder } from '../common/ladder.ts';
import { ITEM_STORE, summonWay } from '../growth/materials.ts';

/** The `skipId` of the research, from which the parts come. */
const TO_RESEARCH = 126;
const MACHINES = 76;
/** The `type` of a talent: it strengthens the machine's own parts, or those of all launched machines. */
const [OWN_PARTS, ALL_LAUNCHED] = [6, 7];

const CRYSTAL = { id: 2651, icon: 'image/PropIcon/machineCrystal.png' } as const;
/**
 * crystals(60) gives the id 2651, the prop type and 60, joined by colons, as costs and awards are
 * written.
 */
export const crystals = (num: number): string => `${CRYSTAL.id}:${itemType.prop}:${num}`;

// ---- parts

const SLOTS = [
  { name: '机簧', sign: 'spring', hp: 180, atk: 30, def: 4 },
  { name: '齿轮', sign: 'gears', hp: 240, atk: 16, def: 8 },
  { name: '轮轴', sign: 'cartwheel', hp: 300, atk: 8, def: 10 },
  { name: '弩臂', sign: 'crossbow', hp: 120, atk: 40, def: 2 },
  { name: '龙骨', sign: 'wood-frame', hp: 360, atk: 4, def: 12 },
  { name: '灵核', sign: 'floating-crystal', hp: 200, atk: 24, def: 8 },
];
/**
 * The qualities must rise by 1 from 3, because partId calculates with them.
 */
const GRADES = [
  { quality: 3, name: '青铜', surface: 'wood', factor: 1, exp: 10 },
  { quality: 4, name: '玄铁', surface: 'steel', factor: 2, exp: 35 },
  { quality: 5, name: '紫金', surface: 'gold', factor: 4, exp: 120 },
  { quality: 6, name: '天工', surface: 'fire', factor: 8, exp: 400 },
];
/**
 * Must be the quality of the last grade: parts below it name a successor in nextId, and those at
 * the top have -1.
 */
const TOP_QUALITY = 6;
/**
 * Ids run through the six slots, grade by grade: slot 1 of quality 4 is 7, and slot 6 of quality 6
 * is 24. A change in the order or number of slots would give existing parts other ids.
 */
export const partId = (slot: number, quality: number): number => (quality - 3) * SLOTS.length + slot;
const partIcon = (id: number): string => `image/appliance/part${id}.png`;

/**
 * A part's values are those of its slot times the factor of its grade. Slot 1 at quality 5 has 180
 * * 4 = 720 hp, 120 atk and 16 def.
 */
const parts = GRADES.flatMap(({ quality, name, surface, factor, exp }) =>
  SLOTS.map((slot, i) => {
    const id = partId(i + 1, quality);
    return {
      sign: `${slot.sign}:${surface}`,
      row: {
        id,
        name: name + slot.name,
        quality,
        equipType: i + 1,
        hp: slot.hp * factor,
        atk: slot.atk * factor,
        def: slot.def * factor,
        talentId: '0',
        exp,
        icon: partIcon(id),
        text: `以${name}打造的${slot.name}，装配在机关的「${slot.name}」部位。`,
        nextId: quality < TOP_QUALITY ? partId(i + 1, quality + 1) : -1,
      },
    };
  }),
);

/** How many parts of one quality make one of the next. */
const MATERIALS = 3;

// ---- machines

const percent = (value: number) => ({ hpPercent: value, atkPercent: value, defPercent: value });
/**
 * What talentRow needs to make a row. Machines and core skills both describe their talents this
 * way.
 */
interface Talent {
  name: string;
  sign: string;
  type: number;
  intro: string;
  /**
   * Columns that are spread into the talent's row, so its keys must be column names.
   */
  gains: object;
}
/**
 * The text and the gains come from the same value, so what the player reads matches the numbers.
 */
const ownParts = (name: string, sign: string, value: number): Talent => ({
  name,
  sign,
  type: OWN_PARTS,
  intro: `启动后，自身部件的属性提高${value}%`,
  gains: percent(value),
});
const allLaunched = (name: string, sign: string, value: number): Talent => ({
  name,
  sign,
  type: ALL_LAUNCHED,
  intro: `启动后，所有已启动机关的部件属性提高${value}%`,
  gains: percent(value),
});

interface Machine {
  name: string;
  quality: number;
  /** What the machine's picture shows. Its skeleton has the same name. */
  sign: string;
  /** The lowest quality of the parts with which the machine can be launched, by slot. */
  needs: readonly number[];
  /**
   * Multiplies the base of 600 hp, 60 atk and 24 def: 1.5 gives 900, 90 and 36.
   */
  strength: number;
  /**
   * The index in this list is part of a talent's id, so reordering changes ids.
   */
  talents: readonly Talent[];
}
/**
 * A design's position gives its id, from 1. New ones belong at the end: the ids name pictures and
 * talents, and the veteran's state refers to machines 1 to 3.
 */
const designs: readonly Machine[] = [
  {
    name: '木牛流马',
    quality: 4,
    sign: 'trojan-horse:wood',
    needs: [3, 3, 3, 3, 3, 3],
    strength: 1,
    talents: [ownParts('千里运粮', 'old-wagon:wood', 10)],
  },
  {
    name: '诸葛连弩',
    quality: 4,
    sign: 'ballista:wood',
    needs: [4, 3, 3, 4, 3, 3],
    strength: 1.5,
    talents: [ownParts('连环机括', 'crossbow:steel', 15)],
  },
  {
    name: '霹雳车',
    quality: 5,
    sign: 'catapult:wood',
    needs: [4, 4, 4, 4, 4, 4],
    strength: 2,
    talents: [ownParts('千钧之力', 'catapult:wood', 20), allLaunched('震慑三军', 'sonic-boom:violet', 5)],
  },
  {
    name: '指南车',
    quality: 5,
    sign: 'compass:gold',
    needs: [4, 4, 4, 4, 4, 4],
    strength: 1.5,
    talents: [allLaunched('司南引路', 'compass:gold', 12)],
  },
  {
    name: '机关朱鸢',
    quality: 6,
    sign: 'drakkar-dragon:fire',
    needs: [5, 5, 5, 5, 5, 5],
    strength: 4,
    talents: [ownParts('浴火', 'flame:fire', 30), allLaunched('长空领翔', 'feathered-wing:fire', 10)],
  },
];
const machineIcon = (id: number): string => `image/appliance/machine${id}.png`;
/**
 * Talent 1 of machine 3 is 39131. A machine has room for ten talents, indexes 0 to 9, before its
 * ids run into those of the next.
 */
const machineTalentId = (id: number, index: number): number => 39100 + id * 10 + index;

/**
 * The needs become "quality:position" pairs: [4, 3, 3, 4, 3, 3] begins with "4:1#3:2". The launch
 * splits this text again to check the worn parts.
 */
const machines = designs.map(({ name, quality, sign, needs, strength, talents }, i) => {
  const id = i + 1;
  return {
    id,
    name,
    quality,
    equipType: needs.map((least, slot) => `${least}:${slot + 1}`).join('#'),
    hp: 600 * strength,
    atk: 60 * strength,
    def: 24 * strength,
    talentId: talents.map((_, index) => machineTalentId(id, index)).join('#'),
    skillId: machineSkillOf(id),
    icon: machineIcon(id),
    circleIcon: `image/appliance/machineHead${id}.png`,
    image: machineIcon(id),
    imageAction: `image/machine/${sign.replace(':', '_')}.sk`,
  };
});

// ---- the core

const coreLevels = ladder(1, 0, 10, (lv) => ({
  cost: lv < 10 ? `${crystals(5 + 5 * lv)}#2:1:${20_000 * (lv + 1)}` : '0',
  hp: 150 * lv,
  atk: 15 * lv,
  def: 6 * lv,
}));

/**
 * MORE_MACHINES needs an entry for each level from 0 to this one.
 */
const TOP_SKILL = 5;
/**
 * The order sets the skill's type, from 1. At level 5 the three give 20, 15 and 5 percent.
 */
const coreTalents = (lv: number): Talent[] => [
  ownParts('精工', 'anvil-impact:steel', 4 * lv),
  allLaunched('共鸣', 'ringing-bell:gold', 3 * lv),
  allLaunched('分身驻守', 'three-friends:gold', lv),
];
/** How many more machines a hero may garrison, by the level of the last skill. */
const MORE_MACHINES = [0, 1, 1, 2, 2, 3];
/**
 * Type 3 at level 5 is 39035, which stays below the machines' talents from 39110 on. Levels must
 * stay below 10, or the ids of two types would meet.
 */
const coreTalentId = (type: number, lv: number): number => 39000 + type * 10 + lv;

/**
 * The talents of level 1 serve only to count the skills. A row's cost and needLv apply to leaving
 * its level: type 3 needs core level 2 to leave level 0 and level 10 to leave level 4. Level 0 has
 * no talent, hence the id 0.
 */
const coreSkills = coreTalents(1).flatMap((_, i) =>
  ladder(i * 10 + 1, 0, TOP_SKILL, (lv) => ({
    type: i + 1,
    talentId: lv ? coreTalentId(i + 1, lv) : 0,
    cost: lv < TOP_SKILL ? crystals(8 + 8 * lv) : '0',
    needLv: 2 * lv + i,
    enterNum: i === 2 ? MORE_MACHINES[lv]! : 0,
  })),
);

// ---- all rows

const signs: Record<string, Pictures[string]> = {};
/**
 * Also records the icon in `signs`. The pictures at the end spread that record, so the rows with
 * all talents must be built before them.
 */
function talentRow(id: number, { name, sign, type, intro, gains }: Talent) {
  // Turns characters that don't suit a name into underscores: "anvil-impact:steel" becomes
  // "skill_icon_anvil_impact_steel.png". Talents with the same sign share one picture.
  const icon = `image/SkillIcon/skill_icon_${sign.replace(/\W/g, '_')}.png`;
  signs[icon] = { kind: 'skill', sign };
  return { id, name, intro, icon, type, array: '0', classes: '0', skillId: '0', ...gains };
}

/**
 * A compound takes three parts of the quality below, and its price triples with each grade: 30000,
 * 90000 and 270000 for qualities 4, 5 and 6. The first two launch slots cost "0", which the launch
 * reads as open from the start. Core talents are made for levels 1 to 5.
 */
export const rows: Rows = {
  ...summonWay(TO_RESEARCH, '机关研究', MACHINES),
  applianceConfig: machines,
  applianceEquipConfig: parts.map(({ row }) => row),
  applianceCompoundConfig: parts
    .filter(({ row }) => row.quality > 3)
    .map(({ row: { id, quality } }) => ({
      id,
      compoundId: id,
      compound: `${quality - 1}:${MATERIALS}`,
      comCost: `2:1:${10_000 * 3 ** (quality - 3)}`,
    })),
  applianceSlotConfig: ['0', '0', '1:1:500', '1:1:1500'].map((cost, i) => ({ id: i + 1, slotId: i + 1, cost })),
  applianceNucleusConfig: coreLevels,
  applianceNucleusSkillConfig: coreSkills,
  applianceRecycleConfig: [0, 100, 300, 600, 1000, 1600, 2400, 3600, 5000, 7000, 10_000].map((exp, lv) => ({
    id: lv + 1,
    lv,
    exp,
    hp: 80 * lv,
    atk: 8 * lv,
    def: 3 * lv,
  })),
  talentConfig: [
    ...designs.flatMap(({ talents }, i) => talents.map((it, index) => talentRow(machineTalentId(i + 1, index), it))),
    ...Array.from({ length: TOP_SKILL }, (_, i) =>
      coreTalents(i + 1).map((it, index) => talentRow(coreTalentId(index + 1, i + 1), it)),
    ).flat(),
  ],
  propsConfig: [
    {
      ...CRYSTAL,
      name: '玄机晶',
      quality: 4,
      intro: '凝有天地机巧的晶石，用来提升机关核心与核心技能。',
      type: 1,
      award: '0',
      cost: '0',
      source: String(ITEM_STORE),
    },
  ],
  tipsConfig: [
    { id: 307, text: '没有可以装配的部件' },
    { id: 308, text: '核心需要达到{0}级' },
    { id: 309, text: '所选部件已达上限' },
    { id: 310, text: '请先选择要回收的部件' },
    { id: 311, text: '没有更多可以添加的部件' },
    { id: 314, text: '部件材料不足' },
  ],
};

/**
 * Pictures are keyed by the paths that the rows name. Machines and designs have the same order, so
 * the index finds the sign that belongs to a machine's icon.
 */
export const pictures: Pictures = {
  [CRYSTAL.icon]: { sign: 'crystal-cluster:violet' },
  ...Object.fromEntries(machines.map(({ icon, quality }, i) => [icon, { sign: designs[i]!.sign, quality }])),
  ...Object.fromEntries(machines.map(({ circleIcon }, i) => [circleIcon, { kind: 'skill', sign: designs[i]!.sign }])),
  ...Object.fromEntries(parts.map(({ sign, row }) => [row.icon, { sign, quality: row.quality }])),
  ...signs,
};
