/** What the player's other features bring into a fight. */
import { expect, test, vi } from 'vitest';
import { support } from '../../../standin/areas/collection/support.ts';
import { mainLineup, noLineup } from '../../../standin/areas/lineup/lineups.ts';
import { campTowers } from '../../../standin/areas/tower/camps.ts';
import { enterGame, playServer } from '../../../test/support/enterGame.ts';
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { course } from './core/course.ts';
import { Fight } from './core/Fight.ts';
import { type Attributes, allA, attributeRecord } from './core/FightNpcInfo.ts';
import type { Fighter } from './core/setup.ts';
import { FightCMD } from './FightCMD.ts';
import { getSupportSkills } from './leads.ts';
import { filesOf } from './resources.ts';
import { FightBuilder } from './sides.ts';

const { ADVENTURE, TOWER } = FightCMD;
/**
 * Both are heroIds: 102 wears the artifact that the relic test looks up, 304 goes into the main
 * line-up as its `heroSupportId`.
 */
const [RING_WEARER, HELPER] = [102, 304];
const heroes = () => getInstance('HeroService');
/**
 * Rounds down, so that lists from the hero screens and from a fight compare as whole numbers in
 * one fixed order.
 */
const shown = (of: Attributes) => (['hp', ...allA] as const).map((key) => Math.floor(of[key]));

/** The player's side against one foe who doesn't fall, and perhaps his lead. */
function fightOf(fightType: number, foe: Partial<Attributes> = {}, foesLead?: Partial<Attributes>): Fight {
  const builder = new FightBuilder(fightType);
  const { units, leads } = builder.initByCheckPoint(0);
  // `initByCheckPoint` puts the player's own units first, so this is a skill of one of his heroes,
  // lent to the foe and his lead.
  const [punch] = units[0]!.data.skills;
  // `foe` is spread after `hp`, so a caller may still replace the 1e12 that keeps the foe
  // standing.
  const data = attributeRecord({ hp: 1e12, ...foe }, { skills: [punch!] });
  const ours = units.filter(({ camp }) => camp === 0);
  if (foesLead) leads[1].data = attributeRecord(foesLead, { skills: [punch!], autofight: [punch!.id] });
  // These sides bring no seed of their own, so the 1 counts, and two fights with the same input
  // draw the same chances.
  return new Fight(builder.setup({ units: [...ours, { camp: 1, position: 2, data }], leads }, 1));
}
/**
 * Spreading the generator plays the fight to its end; steps of other kinds carry no records and
 * drop out.
 */
const recordsOf = (fight: Fight) => [...course(fight)].flatMap((step) => (step.kind === 'play' ? step.records : []));

test("heroes fight with the attributes that their screens show, and a mode's line-up leaves those alone", async () => {
  playServer();
  const game = await enterGame();
  await game.passTime(2000);
  const onScreen = () => heroes().getBattleHeroInfo(false, false).map(shown);
  const inFight = (fightType: number) =>
    fightOf(fightType).heroManager.arr.flatMap(({ camp, data }) => (camp === 0 ? [shown(data)] : []));
  const before = onScreen();
  expect(inFight(ADVENTURE)).toEqual(before);
  heroes().initHeroPower();
  expect(onScreen()).toEqual(before);

  // With one hero alone in the tower's line-up, his attributes should match none of those he and
  // the others have in the main one.
  const alone = { info: heroes().getHeroDataById1(RING_WEARER)!, position: 9, fightType: TOWER };
  vi.spyOn(getInstance('FightDmblService'), 'getSide').mockReturnValueOnce([alone]);
  const [onHisOwn] = inFight(TOWER);
  expect(before).not.toContainEqual(onHisOwn);
  // Fails if `#initSelfHero` leaves out `refreshPower`: the hero would keep the attributes of the
  // lone line-up after the fight is built.
  expect(onScreen()).toEqual(before);
});

// `formationMsg` pairs a position with a heroId, so '4:103' puts hero 103 at 4, and the support
// hero 104 lands at 10. An undefined team means that the units of the adventure's line-up are
// expected.
test.each([
  ['the team that a mode keeps fights, with its support hero', '4:103', 104, { 4: 103, 10: 104 }],
  ['where its heroes are gone, the main line-up fights', '4:999', 0, undefined],
])('%s', async (_, formationMsg, heroSupportId, team) => {
  const game = await enterGame({
    prepare(player) {
      Object.assign(support(player), { lv: 1 });
      campTowers(player)[2].team = { ...noLineup(), formationMsg, heroSupportId };
    },
  });
  await game.passTime(2000);
  const heroesIn = (fightType: number) => {
    const ours = new FightBuilder(fightType).initByCheckPoint(0).units.filter(({ camp }) => camp === 0);
    return Object.fromEntries(ours.map(({ position, data }) => [position, data.heroId]));
  };
  expect(heroesIn(FightCMD.TOWER2)).toEqual(team ?? heroesIn(ADVENTURE));
});

test("a relic's skill is cast by its wearer", async () => {
  const game = await enterGame();
  await game.passTime(2000);
  const relic = getInstance('ArtifactService').getArtifactInfo(heroes().getHeroDataById1(RING_WEARER)!.getArtifact())!;
  // Compares by identity: the fight has to cast the very skill object that the artifact info
  // holds.
  const casts = recordsOf(fightOf(ADVENTURE)).filter(({ config }) => config === relic.skill);
  expect(casts.map(({ self }) => self.data.heroId)).toContain(RING_WEARER);
  expect(relic.skill?.releaser).toBe(`${relic.getConfigId()}:13`);
});

test('the lead casts every talisman of the set in turn, also where two have the same skill', async () => {
  playServer();
  await enterGame();
  const lead = getInstance('LeadActorService');
  // A function, because each call builds and plays a new fight and so sees whatever `getFightLead`
  // returns by then.
  const casts = () =>
    recordsOf(fightOf(ADVENTURE)).flatMap(({ self, opensSkill, config }) =>
      self.isLead && opensSkill ? [config?.id] : [],
    );
  const own = lead.getFightLead(ADVENTURE);
  // The set drops repeats but keeps the order of first casts, so this checks the order of the
  // talismans too.
  expect([...new Set(casts())]).toEqual(own.talismanSkills);
  vi.spyOn(lead, 'getFightLead').mockReturnValue({ ...own, talismanSkills: [90012, 90012, 90031] });
  // 90031 comes between the two casts of 90012, although the set names 90012 twice in a row.
  expect(casts().slice(0, 3)).toEqual([90012, 90031, 90012]);
});

test("what the player has against talismans lessens the blows of another's lead, and makes fewer critical", async () => {
  await enterGame({ hasOwnTables: true });
  const fashion = Table.get('leadingActorFashionConfig', getInstance('LeadActorService').fashionId)!;
  const blow = (talismanMitigation: number, talismanIcrit: number) => {
    // Writes both values into the fashion's table row, so it must come before `fightOf` reads the
    // player's side. Each blow sets both, which leaves nothing over from the one before.
    Object.assign(fashion, { talismanMitigation, talismanIcrit });
    const fight = fightOf(ADVENTURE, {}, { atk: 1e9, sp: 1e6, crit: 300, hit: 300 });
    return recordsOf(fight)
      .find(({ self }) => self.isLead && self.camp === 1)!
      .getInfos()[0]!.hitInfo[0]!;
  };
  const [plain, lessened, resisted] = [blow(0, 0), blow(40, 0), blow(0, 400)];
  // A mitigation of 40 takes off 40 percent: 1 - 40 / 100 = 0.6. The shared seed keeps chance out
  // of the ratio.
  expect(lessened.hitNum / plain.hitNum).toBeCloseTo(0.6);
  // Against the lead's crit of 300, a resistance of 400 turns the same blow from critical to
  // plain.
  expect([plain.isCrit, resisted.isCrit]).toEqual([true, false]);
});

test('whatever the lead rides does something for the camp as the fight begins', async () => {
  const game = await enterGame({ has: '4:11:1#5:11:1' });
  await game.passTime(2000);
  const mounts = getInstance('MountService');
  const acting: number[] = [];
  for (const { mountId } of mounts.mountArr) {
    mounts.ride(mountId);
    // The ride has to settle before `getMountRideId` is read, or the skill could still be the
    // previous mount's.
    await game.settle();
    const skill = mounts.getMountRideId()!.mountSkill;
    const casts = recordsOf(fightOf(ADVENTURE)).filter((it) => it.config === skill && !it.isNotInfo());
    // Collecting the ids instead of asserting here lets a failure name the mounts whose skill the
    // lead didn't cast exactly once.
    if (casts.length === 1 && casts[0]!.self.isLead) acting.push(mountId);
  }
  expect(acting.sort()).toEqual([1, 2, 3, 4, 5]);
});

test.each([9999, -9998])('of a line-up, the entry %d is the lead and no unit, on either side', async (id) => {
  await enterGame();
  // The first entry has no position or heroId, only the level that the lead should get; the second
  // is an ordinary unit.
  const fighters = [
    { id, heroLv: 7 },
    { id: 1, positionAtt: 4, heroId: 101, nowHp: 5 },
  ] as unknown as Fighter[];
  const record = { teamList: fighters, beTeamList: fighters, randomSeed: 1, fightMap: '' };
  const { units, leads } = new FightBuilder(ADVENTURE).initPlayback(record);
  expect(units.map(({ position }) => position)).toEqual([4, 4]);
  // The record names no user, yet `cardOf` fills in defaults, so `#lead` gets a card for both
  // camps and reads the level 7 from the fighters.
  expect(leads.map(({ data }) => data?.lv)).toEqual([7, 7]);
});

test('each level of the support brings its skill', async () => {
  await enterGame();
  expect([0, 1, 2, 3].map((lv) => getSupportSkills(lv).length)).toEqual([0, 1, 2, 3]);
});

test('the support hero steps in for the fallen and casts the support skills, whose effects have been loaded', async () => {
  const game = await enterGame({
    prepare(player) {
      Object.assign(support(player), { lv: 3 });
      Object.assign(mainLineup(player), { heroSupportId: HELPER });
    },
  });
  await game.passTime(2000);
  // The foe's huge attack and speed make heroes fall, without which the helper would have no place
  // to take.
  const fight = fightOf(ADVENTURE, { atk: 1e7, sp: 1e6 });
  // Listed before the course is played, since the files must be known before the fight is shown.
  const files = filesOf(fight, '');
  const records = recordsOf(fight);
  expect(records.flatMap(({ zhuZhanHero }) => zhuZhanHero?.data.heroId ?? [])).toEqual([HELPER]);
  const casts = records.filter(({ config }) => fight.setup.supportSkills?.some((skill) => skill === config));
  expect(new Set(casts.map(({ config }) => config?.id))).toEqual(new Set([90112, 90121, 90131]));
  const images = casts.flatMap(({ skillLogic }) => Table.get('effectConfig', skillLogic!.hitEffcet)?.image ?? []);
  // Without this, an empty list of images would let the next check pass.
  expect(images.length).toBeGreaterThan(0);
  // A prefix is enough, because `filesOfEffect` adds .json and .png to an image that isn't a .sk
  // file.
  expect(images.filter((image) => !files.some((file) => file.startsWith(image)))).toEqual([]);
});
