/*
 * Checks hero records against a small set of design tables, mostly by building a hero from a few
 * server fields and comparing what its getters answer. The tables are set first, then the helper
 * `hero` makes a level 1 hero with `heroId` 1, whose fields a case can override. The expected
 * numbers follow from those tables, so changing one row can move the results of several tests. The
 * imports without names run for their effects: `initData`, for one, looks up `UserDataModel` by
 * its name.
 */
import { beforeEach, expect, test } from 'vitest';
import { Table } from '../../../core/Table.ts';
import type { BackFightHeroInfo } from '../../../schema/types.ts';
import '../../../core/GameConfigControl.ts';
import '../../player/UserDataModel.ts';
import '../power/PowerUtil.ts';
import { HeroConfig } from '../HeroConfig.ts';
import { HeroInfo } from '../HeroInfo.ts';
import { getMaxPower, getTipsSkillData } from '../service/tipData.ts';
import type { HeroData } from './HeroState.ts';
import { starWords } from './starWords.ts';
import { getTalentTip } from './talentTips.ts';

/**
 * Four slots: the first number is the skill, the second the hero level that opens it. The second
 * slot is empty (0) but still takes up a level in `heroSkill`; 22 is what a strong exclusive
 * artifact puts in place of 12.
 */
const SKILLS = '11:1:0#0:1:0#12:1:0:22#13:30:0';
/**
 * Ids count from 1 and each row points to the next; the last gets -1, which marks the top, where a
 * step has no price.
 */
const chain = <Row extends object>(rows: Row[]) =>
  rows.map((row, i) => ({ ...row, id: i + 1, nextId: i < rows.length - 1 ? i + 2 : -1 }));

// Setting the tables before each test also undoes the talent test's write to a star row.
beforeEach(() => {
  Table.setConfig({
    heroConfig: [
      {
        id: 1,
        quality: 4,
        skill: SKILLS,
        belongLv: 2,
        progressTalent: '1:501#5:502',
        apotheosisStarType: 1,
        icon: 'hero1',
        cardIcon: 'card1',
        hp: 100,
      },
    ],
    heroSkinConfig: [{ id: 9, icon: 'skin9', card: 'skincard9' }],
    skillConfig: [11, 12, 13, 22].flatMap((skillId) =>
      [1, 2, 3].map((lv) => ({ id: skillId * 10 + lv, skillId, lv, name: `技${skillId}` })),
    ),
    talentConfig: [{ id: 501 }, { id: 502 }],
    heroStarConfig: chain(
      [0, 1, 1, 1, 1, 1, 2, 2].map((starNum, starLv) => {
        // Star levels 1 to 5 form stage 1, and 6 and 7 stage 2. Of the two shard requirements the
        // first has count 0, so only the second, two shards of quality 4 and any race, costs
        // anything.
        return { heroId: 1, starLv, starNum, hp: starLv * 10, cost: '3', costDebris: '1:3:0#0:4:2' };
      }),
    ),
    heroLvConfig: [0, 1, 2].map((starNum) => ({ id: starNum + 1, heroId: 1, starNum, hp: starNum + 1 })),
    heroProgressConfig: chain(
      [3, 5, 6].map((heroLv, progressLv) => ({ heroId: 1, progressLv, heroLv, hp: heroLv, atk: 2, def: 1 })),
    ),
    heroLvCostConfig: chain([0, 0, 0, 2, 2, 2].map((starLv, i) => ({ quality: 4, lv: i + 1, starLv }))),
    apotheosisLvConfig: chain(
      [0, 1].map((lv) => ({ apothType: 1, lv, recover: '0', recoverHero: '5', cost: '4', costProp: '7:5:2' })),
    ),
    apotheosisHalfConfig: [{ id: 1, apothType: 1, nextId: -1, cost: '0', costDebris: '0', costProp: '7:5:9' }],
    gameConfig: [{ id: 1, name: 'hp_coefficient', value: '2' }],
  });
});

/** A hero of another player, so that nothing of our own player counts. */
const hero = (fields: HeroData = {}) => new HeroInfo({ heroId: 1, userId: 7, heroLv: 1, ...fields });

// `belongEquip` is the artifact's level plus 1: 2 means level 1, short of the `belongLv` of 2, and
// 3 means level 2, which reaches it.
test.each([
  ['each slot keeps its own level past an empty one', { heroSkill: '3#9#2#1' }, '11:3#12:2#13:1'],
  ['a missing level repeats the one before', { heroSkill: '3#9#2' }, '11:3#12:2#13:2'],
  ['the first level is at least 1', { heroSkill: '0#0#4' }, '11:1#12:4#13:4'],
  ['a weak exclusive artifact replaces nothing', { heroSkill: '1', belongEquip: 2 }, '11:1#12:1#13:1'],
  ['a strong one replaces a skill', { heroSkill: '1', belongEquip: 3 }, '11:1#22:1#13:1'],
  ['no levels, no skills', { heroSkill: '' }, ''],
])('skills: %s', (_, fields, skills) => {
  expect(hero(fields).heroSkill).toBe(skills);
});

test('a skill is learnt at its hero level', () => {
  const [young, grown] = [hero({ heroSkill: '2', heroLv: 29 }), hero({ heroSkill: '2', heroLv: 30 })];
  expect(young.getLearntSkills().map(({ id }) => id)).toEqual([112, 122]);
  // Skill 13 opens at hero level 30. Before that `getSkillLvById` answers with this hero level,
  // 30, and afterwards with the skill's own level, 2.
  expect([young.getSkillLvBySkillId(13), young.getSkillLvById(13), grown.getSkillLvById(13)]).toEqual([0, 30, 2]);
  expect(young.getSkillListData().map(({ isUnlock }) => isUnlock)).toEqual([true, true, false, false]);
  expect(grown.getSkillUpTipDib(13).map(({ color }) => color)).toEqual(['e6e6ff', 'ffad81', 'aea3b5']);
});

// 501 belongs to star level 1 and 502 to 5. Only from 0 stars does the next star level bring a
// talent, hence the single true.
test.each([
  [0, [], { id: 501, isUnlock: false, unlockLv: 1 }, true],
  [1, [501], { id: 501, isUnlock: true, unlockLv: 0 }, false],
  [5, [501, 502], { id: 502, isUnlock: true, unlockLv: 0 }, false],
])('talents at %d stars', (heroStar, unlocked, { id, ...cell }, isNext) => {
  const it = hero({ heroStar });
  expect([it.talentArr, it.getStarLvTalent()]).toEqual([unlocked, isNext]);
  expect(it.addTalentData()).toMatchObject({ skill: { id }, ...cell });
  expect(it.getTalentTip().filter(({ color }) => color === 'ffe9a6')).toHaveLength(unlocked.length);
});

test('a talent names the star that unlocks it, at every stage', () => {
  // Moves star level 7 from stage 2 to stage 5 to get an ascended name. The tip still counts its
  // stars, while `starWords` drops the count from that stage on.
  Object.assign(HeroConfig.getStarDataByStarLv(1, 7)!, { starNum: 5 });
  expect(
    getTalentTip(
      1,
      [],
      [
        [5, 501],
        [7, 502],
      ],
    ).map(({ lvLab }) => lvLab),
  ).toEqual(['(灵品5星解锁) ', '(半仙2星解锁) ']);
});

// Breakthroughs 0, 1 and 2 allow levels 3, 5 and 6, and the row of level 4 is the first to ask for
// 2 stars. Without stars the shown cap is therefore 4, even where breakthrough 0 stops him at 3.
test.each([
  ['the breakthrough comes first', { heroBreak: 0 }, 3, 4],
  ['the stars come first', { heroBreak: 1 }, 4, 4],
  ['no stars are lacking', { heroBreak: 1, heroStar: 2 }, 5, 6],
  ['the top level is reached', { heroLv: 6 }, 6, 6],
])('level caps when %s', (_, fields, cap, shown) => {
  expect([hero(fields).getMaxLv(), hero(fields).getShowMaxLv()]).toEqual([cap, shown]);
});

// At 0 stars the stage is 0, which is clamped to stage 1 with its five rows. At 7 the stage starts
// at 6, so 7 + 1 - 6 = 2 are lit.
test.each([
  [0, 0, 5],
  [5, 5, 5],
  [7, 2, 2],
])('at %d stars he has %d of the %d in his stage', (heroStar, lit, all) => {
  expect([hero({ heroStar }).getStageNumByStarLv(), hero({ heroStar }).getStarLvMaxByNum()]).toEqual([lit, all]);
});

// The suffix is quality and stars until he ascends; then the ascension replaces both, and the
// second step wins over the first.
test.each([
  [{ heroStar: 3 }, 'hero1_4_3.png', 'card1_4_3.png'],
  [{ heroStar: 3, skinId: 9 }, 'skin9_4_3.png', 'skincard9_4_3.png'],
  [{ godBXActivation: 2 }, 'hero1_bx.png', 'card1_bx.png'],
  [{ godBXActivation: 2, godActivation: 1 }, 'hero1_dx.png', 'card1_dx.png'],
])('head and card of %o', (fields, head, card) => {
  expect([hero(fields).getIcon(false), hero(fields).getCard(false)]).toEqual([
    `image/HeroHead/${head}`,
    `image/HeroCard/${card}`,
  ]);
});

test('a hero whom the tables lack answers with nothing', () => {
  const it = hero({ heroId: 2, heroSkill: '1' });
  expect([it.heroSkill, it.getIcon(false), it.getSkillListData(), it.getUpCost()]).toEqual(['', '', [], null]);
});

test('a requirement without a count is left out but keeps its slot; the top row costs nothing', () => {
  expect(hero().getStarUpCost()).toEqual([
    { type: 1, cost: 3, ownId: 1, arrId: -1 },
    { type: 2, cost: '0:4:2', ownId: 1, arrId: 1 },
  ]);
  expect(hero({ heroStar: 7 }).getStarUpCost()).toEqual([]);
  expect(hero({ apotheosisLv: 1 }).getSoarUpCost(1)).toEqual([]);
  // The half-immortal row is priced although its `nextId` is -1, because `getStepRow` returns it
  // before looking for the top.
  expect(hero().getSoarUpCost(3)).toEqual([{ type: 3, cost: '7:5:9' }]);
  // Soar level 0 returns nothing, whatever its row says. At level 1 the award is hero 1, the shard
  // item type 8 and count 5; a `recover` of '0' is left out.
  expect([hero().getSoarRecover(), hero({ apotheosisLv: 1 }).getSoarRecover()]).toEqual(['', '1:8:5']);
});

// Breakthrough 1 is compared with row 0, so level and hp go from 3 to 5. Power loses its fraction:
// 10.5 shows as 10.
test('the success of a breakthrough compares the stage before with his own, and names the raised skill', () => {
  const it = Object.assign(hero({ heroBreak: 1 }), { oldPower: 10.5, power: 20 });
  expect(it.getBreakSuccessData(2, 12, 2)).toEqual({
    oldAtt: '10\n3\n3\n2\n1\n[技12] Lv.1',
    newAtt: '20\n5\n5\n2\n1\n[技12] Lv.2',
    skillText: '',
  });
  expect(it.getBreakSuccessData(1, 13, 1).skillText).toBe('解锁技能[技13]');
});

test('tips show a hero at full growth, or with the skills that he has', () => {
  const ids = (rows: ReturnType<typeof getTipsSkillData>) => rows.map(({ skill }) => skill.id);
  expect(ids(getTipsSkillData(SKILLS, 1, true))).toEqual([113, 223, 133, 502]);
  // At hero level 1 skill 13 is still closed and appears at level 1 (131), not at the 2 from
  // `heroSkill`; without stars the talent shown is the first, 501.
  expect(ids(getTipsSkillData(SKILLS, 1, false, hero({ heroSkill: '2', belongEquip: 3 })))).toEqual([
    112, 222, 131, 501,
  ]);
  // Base 100, top breakthrough 6, top star level 70, and 3 for each of the 10 levels, from the row
  // of stage 2.
  expect(getMaxPower(hero().heroConfig, 10).hp).toBe(100 + 6 + 70 + 3 * 10);
});

// Here `heroSkill` holds skill:level pairs in any order; the result follows the slots, and the
// absent 13 gets level 1. Power is hp 500 times the coefficient 2.
test('a fighter from the server keeps his attributes and skill levels', () => {
  const fighter = { heroId: -1, userId: 7, heroLv: 40, heroStar: 2, heroSkin: 0, heroSkill: '12:3#11:2', hp: 500 };
  const it = HeroInfo.ofFighter(fighter as BackFightHeroInfo);
  expect([it.isMy, it.heroSkill, it.hp, it.power]).toEqual([false, '11:2#12:3#13:1', 500, 1000]);
});

test.each([
  [1, 3, '灵品3星'],
  [5, 1, '半仙'],
  [6, 2, '半仙'],
])('stage %d with %d stars is called %s', (stage, stars, words) => expect(starWords(stage, stars)).toBe(words));
