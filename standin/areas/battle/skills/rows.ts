/** The tables of skills, logics, buffs and summons. A skill's row has the id `skillId` times 10 plus the level. */
import { CastType, CERTAIN, Occasion } from '../../../../src/game/battle/core/vocabulary.ts';
import type { Pictures, Rows } from '../../../area.ts';
import { skillIdOf } from '../../hero/heroes.ts';
import { termsIn } from '../../hero/skillTerms.ts';
import { attackEffectOf } from '../effects.ts';
import { assassins, SIX_ARMS, sixArms } from './assassins.ts';
import { beastSkills } from './beasts.ts';
import { fighters } from './fighters.ts';
import { healers } from './healers.ts';
import { machineSkills } from './machines.ts';
import { mountSkills } from './mounts.ts';
import type { Buff, SkillSketch, Step } from './notation.ts';
import { supportSkills, talismanSkills } from './others.ts';
import { relicSkills } from './relics.ts';
import { LITTLE_IMP, supports } from './supports.ts';
import { tanks } from './tanks.ts';

/**
 * Must stay a single digit, since a row's id holds the level in its last one: level 11 of a family
 * would get the id of level 1 of the next.
 */
const TOP_LEVEL = 5;
/** The share by which each further level raises a skill's numbers. */
const GROWTH = 0.07;
/** The row of `skillSummonConfig` for the helper that the tutorial sends. */
export const GUIDES_HELPER = 2;

/**
 * Slots count from 1 in the order of a hero's list. A hero listed in two of the role tables would
 * keep only the skills of the later one.
 */
const heroSkills = Object.entries({ ...tanks, ...fighters, ...supports, ...healers, ...assassins }).flatMap(
  ([heroId, skills]) => skills.map((skill, slot) => [skillIdOf(Number(heroId), slot + 1), skill] as const),
);
const sketches: Record<number, SkillSketch> = {
  ...Object.fromEntries(heroSkills),
  [SIX_ARMS]: sixArms,
  ...talismanSkills,
  ...supportSkills,
  ...relicSkills,
  ...beastSkills,
  ...machineSkills,
  ...mountSkills,
};

/**
 * The functions below push into these tables while the module loads, and `rows` exports the same
 * arrays.
 */
const skillConfig: NonNullable<Rows['skillConfig']> = [];
const skillLogicConfig: NonNullable<Rows['skillLogicConfig']> = [];
const buffConfig: NonNullable<Rows['buffConfig']> = [];
const skillBuffConfig: NonNullable<Rows['skillBuffConfig']> = [];
const signs: Record<string, Pictures[string]> = {};

/**
 * Also records the picture, so asking for an icon is enough to have it listed. The sign
 * `drum:gold` ends in `drum_gold.png`; signs that differ only in punctuation would share a path,
 * and the last one would win.
 */
function iconOf(sign: string): string {
  const path = `image/SkillIcon/skill_icon_${sign.replace(/\W/g, '_')}.png`;
  signs[path] = { kind: 'skill', sign };
  return path;
}

function addSkill(skillId: number, lv: number, sketch: SkillSketch): void {
  const { name, sign, kind, cost = 0, cd = 0, releaser = '0', level } = sketch;
  const id = skillId * 10 + lv;
  // Growth is linear on the first value, not compounded: 60 gives 60, 64, 68, 73 and 77 over the
  // five levels. Numbers that a sketch doesn't pass through this function stay the same at each
  // level.
  const { text, steps } = level((first) => Math.round(first * (1 + GROWTH * (lv - 1))));
  // A single digit is left for the index, so a skill can have ten steps at most. The step is
  // spread last and can replace the computed effect.
  const logics = steps.map((step, index) =>
    addLogic(id * 10 + index, name, { effcet: attackEffectOf(step, kind === 1 && index === 0), ...step }),
  );
  skillConfig.push({
    id,
    skillId,
    lv,
    name,
    text,
    cost,
    cd,
    castType: kind,
    icon: iconOf(sign),
    ruleText: termsIn(text),
    releaser,
    nextId: lv < TOP_LEVEL ? id + 1 : -1,
    skillLogic: logics.join('#'),
    special: kind === 1 ? 1 : 0,
  });
}

/**
 * The defaults come first and the step last, so a step names only what differs. Its buffs are
 * taken out, since the row refers to them by id.
 */
function addLogic(id: number, text: string, { buffs = [], ...step }: Step): number {
  // Without an id of its own, a buff extends that of its logic: skill 90221 has logic 902210,
  // whose first buff is 9022100. A step without buffs gives an empty string, which becomes '0'.
  const buffId = buffs.map((buff, index) => addBuff(buff.id ?? id * 10 + index, buff)).join(':') || '0';
  skillLogicConfig.push({
    id,
    text,
    buffId,
    castType: CastType.action,
    probability: CERTAIN,
    harm: '0',
    action: '0',
    scopeCondition: '0',
    addHarmBuff: '0',
    costBuff: '0',
    sound: '0',
    hitSound: '0',
    ...step,
  });
  return id;
}

function addBuff(id: number, { name, bigType, text = '0', sign, isDisperse = 0, effects }: Buff): number {
  // A buff with a fixed id, such as `burning`, can come from several skills and levels but is
  // written once. The first one stays, so its content must not depend on the level.
  if (buffConfig.some((row) => row.id === id)) return id;
  const records = effects.map((effect, index) => ({
    id: id * 10 + index,
    name,
    occasion: Occasion.added,
    probability: CERTAIN,
    disperseNum: '0',
    changeAction: '0',
    textShow: '0',
    ...effect,
  }));
  skillBuffConfig.push(...records);
  buffConfig.push({
    id,
    name,
    bigType,
    text,
    isDisperse,
    icon: sign ? iconOf(sign) : '0',
    buffId: records.map((it) => it.id).join('#'),
  });
  return id;
}

// Has to run after the tables and constants above are set, because `addSkill` uses them at once.
for (const [family, sketch] of Object.entries(sketches)) {
  for (let lv = 1; lv <= TOP_LEVEL; lv++) addSkill(Number(family), lv, sketch);
}

export const pictures: Pictures = signs;

/**
 * The summon rows name skill rows with their level: '50211' is family 5021 at level 1, '10525' is
 * family 1052 at level 5. Lowering `TOP_LEVEL` would leave the helper's ids without rows.
 */
export const rows: Rows = {
  skillConfig,
  skillLogicConfig,
  buffConfig,
  skillBuffConfig,
  skillSummonConfig: [
    {
      id: LITTLE_IMP,
      name: '小山精',
      heroId: 502,
      ratio: 0.7,
      count: 2,
      summonNum: 3,
      skillId: '50211',
      hpPercent: 22,
      atkPercent: 50,
      defPercent: 60,
      spPercent: 80,
    },
    {
      id: GUIDES_HELPER,
      name: '后羿',
      heroId: 105,
      ratio: 1,
      count: 1,
      summonNum: -1,
      skillId: '10515#10525',
      autofight: '10525#10515',
      hpPercent: 300,
      atkPercent: 400,
      defPercent: 200,
      spPercent: 200,
    },
  ],
};
