/*
 * Plays the relics' rules through a whole game: a test enters it with chosen holdings, acts
 * through the service or by taps on the screen, and then looks at the requests sent, the relics
 * and the views. Holdings, awards and costs are written as `id:type:count`, joined by `#`.
 * Requests and their answers need `settle` before their effects can be read. The ids below belong
 * to the player that `enterGame` provides, and each test enters the game anew.
 */
import { expect, test } from 'vitest';
import { grant } from '../../../standin/area.ts';
import { enterGame } from '../../../test/support/enterGame.ts';
import { topPopUp } from '../../../test/support/finder.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { MaterilDataManager } from '../bag/gains/MaterilDataManager.ts';
import { shrineTab } from '../growth/shrine/pages.ts';
import type { ArtifactInfo } from './ArtifactInfo.ts';
import { getAttAddData3 } from './previews.ts';

/** The veteran's relics, by their ids in the bag. */
const [RING, WORN_DRUM, TRAINED_CUP, LOCKED_RING, SPARE_RING, OTHER_RING, SPARE_DRUM, BEADS, LAMP] = [
  1, 2, 4, 5, 6, 7, 8, 9, 11,
];
/**
 * The first two wear RING and WORN_DRUM; the third starts without a relic.
 */
const [RING_WEARER, DRUM_WEARER, BARE_HERO] = [102, 105, 205];
const STONE = 23;
const REMOVE = 31204;

const relics = () => getInstance('ArtifactService');
/**
 * Looks the relic up again on each call. The `!` only quiets the type: a recycled relic comes back
 * as undefined, and some tests below rely on that.
 */
const relic = (id: number): ArtifactInfo => relics().getArtifactInfo(id)!;
const hero = (id: number) => getInstance('HeroService').getHeroDataById1(id)!;

/**
 * The hero has to be selected before the page opens, because the view keeps a selected hero who is
 * in the line-up and draws that hero's relic, here RING.
 */
async function atLevelPage(setUp?: Parameters<typeof enterGame>[0]) {
  const game = await enterGame(setUp);
  getInstance('HeroService').setSelectHeroId(RING_WEARER);
  await game.open('ArtifactLvControl');
  return game;
}

test('fragments become a relic, and the rest stays', async () => {
  // Of the 45 fragments 40 are used up and 5 stay.
  const game = await enterGame({ has: '5:14:45' });
  getInstance('ArtifactDebrisService').debrisCompoundMany();
  await game.sees('恭喜获得');
  expect([game.holds('5:14'), game.holds('5:13'), game.holds('1:14')]).toEqual([5, 4, 4]);
});

test('new relics are added once, and only from whole elements', async () => {
  await enterGame();
  const before = relics().infoArr.length;
  // Records are parted by `#` and fields by commas. The repeated 90 is added once, 91 is dropped
  // for having just four fields, and 92 passes with five, its missing sixth field giving stage 0.
  relics().addNewInfo('90,1,2,0,700,1#90,1,2,0,700,1#91,1,0,0#92,1,0,0,0');
  // `splice` cuts off everything behind the old entries, so the comparison sees the additions
  // alone.
  expect(relics().infoArr.splice(before)).toMatchObject([
    { id: 90, artifactLv: 2, artifactExp: 700, artifactStage: 1 },
    { id: 92, artifactStage: 0 },
  ]);
});

test('a relic that changes heroes takes its power and its skill along', async () => {
  const game = await enterGame();
  await game.passTime(2000);
  const [wearerPower, barePower] = [hero(DRUM_WEARER).power, hero(BARE_HERO).power];
  // The new wearer comes before the former one in the arguments. The former one ends with relic id
  // 0 and a dot.
  relics().changeArtifact(relic(WORN_DRUM), BARE_HERO, DRUM_WEARER);
  await game.settle();
  expect(hero(DRUM_WEARER).getArtifact()).toBe(0);
  expect(hero(DRUM_WEARER).power).toBeLessThan(wearerPower);
  expect(hero(BARE_HERO).power).toBeGreaterThan(barePower);
  expect(hero(BARE_HERO).talentSkills).toContain(relic(WORN_DRUM).skill?.id);
  expect(relics().getRedPoint(DRUM_WEARER)).toBe(true);
});

test('a relic that is taken off leaves its hero weaker, and is free', async () => {
  const game = await enterGame();
  await game.passTime(2000);
  const before = hero(DRUM_WEARER).power;
  // BARE_HERO has nothing to take off, so the list of requests below holds one entry, for
  // DRUM_WEARER.
  for (const heroId of [BARE_HERO, DRUM_WEARER]) relics().removeArtifact(heroId);
  await game.settle();
  expect(game.asked(REMOVE)).toEqual([{ heroId: DRUM_WEARER }]);
  expect([hero(DRUM_WEARER).getArtifact(), relic(WORN_DRUM).wearer]).toEqual([0, null]);
  expect(hero(DRUM_WEARER).power).toBeLessThan(before);
});

test('chosen items and relics are fed, and a multiplying talent follows the growth', async () => {
  const game = await atLevelPage();
  // The part of the health that comes from talents alone. It grows with the level because the
  // talent multiplies the relic's own value.
  const extra = () => relic(RING).withTalents.hp - relic(RING).hp;
  const before = extra();
  for (const material of [24, 24, 24, 24, relic(BEADS)]) relics().putIn(material);
  await game.tap('x_lvBtn');
  // The four equal items share one record, while a relic is sent under its own bag id with a count
  // of 1.
  expect(game.asked(31207)).toMatchObject([{ optionalCost: `24:5:4#${BEADS}:13:1` }]);
  expect([relic(RING).getLv(), relics().getCostLength()]).toEqual([13, 0]);
  expect(extra()).toBeGreaterThan(before);
});

test('trained and locked relics are never fed, also when locked after they were chosen', async () => {
  const game = await atLevelPage();
  expect(relics().getArtifactPanel()).not.toContain(relic(LOCKED_RING));
  // Trained, locked and worn relics are turned down in this order; BEADS is accepted once and
  // refused the second time, being in a slot already.
  expect([TRAINED_CUP, LOCKED_RING, WORN_DRUM, BEADS, BEADS].map((id) => relics().putIn(relic(id)))).toEqual([
    ...[false, false, false, true, false],
  ]);
  // The lock comes while BEADS is already in a slot. Levelling up then finds nothing it may feed,
  // so no request goes out.
  relics().artifactLock(relic(BEADS));
  await game.settle();
  relics().artifactUpLv(relic(RING));
  await game.settle();
  expect(game.asked(31207)).toEqual([]);
});

test('a copy that could give a star is fed only after a question', async () => {
  const game = await atLevelPage();
  // The first try returns false because it opens the question. Confirming puts SPARE_RING in, and
  // with the reminder switched off OTHER_RING goes in at once, which makes two slots in use.
  expect(relics().putIn(relic(SPARE_RING))).toBe(false);
  await game.tap('本次登录不再提示');
  await game.tap('确定');
  expect(relics().putIn(relic(OTHER_RING))).toBe(true);
  expect(relics().getCostLength()).toBe(2);
});

test('the slots are filled as far as the copper goes, and emptied for another hero', async () => {
  // The copper is the limit here: it pays for 20 and 5 pieces, and three of the five slots stay
  // empty.
  const game = await atLevelPage({ has: '2:1:12700' });
  await game.tap('自动添加');
  expect(relics().lvCostArr.map(({ num }) => num)).toEqual([20, 5, 0, 0, 0]);
  // Turning to the next hero changes the relic on show, and the view then clears the chosen
  // materials.
  await game.tap('x_tabBtn2');
  expect(relics().getCostLength()).toBe(0);
});

test('a held button repeats until the first refusal', async () => {
  // With three stones in the bag the fourth repeat is refused, so the choice stands at 3 however
  // long the button is held.
  const game = await atLevelPage({ has: '23:5:3' });
  await game.tap('x_add');
  await game.hold('放入', 1000);
  expect(relics().getSelectNum(STONE)).toBe(3);
});

test('levels at once stop where the player’s level does', async () => {
  const game = await atLevelPage({ level: 58 });
  await game.tap('x_autoBtn');
  await game.tap('最大');
  await game.tap('确定');
  // `targetLv` is the number of levels to gain, not the level to reach: 2 is sent and the relic
  // ends at 14.
  expect(game.asked(31208)).toMatchObject([{ targetLv: 2, costBunch: '23:5:46#24:5:4' }]);
  expect(relic(RING).getLv()).toBe(14);
});

// Towers that are climbed in the background bring things at any time.
test('open lists of relics and materials take in what comes', async () => {
  const game = await atLevelPage({ has: '24:5:0' });
  const gain = async (award: string) => {
    MaterilDataManager.add(grant(game.player, award), 0, -1);
    await game.settle();
  };
  await game.tap('x_add');
  const { x_list: materials } = await game.view('ArtifactSelectPanel');
  const before = materials.array.length;
  // Three pieces of one item make a single entry and the relic makes another, hence two more.
  await gain('24:5:3#5:13:1');
  expect(materials.array).toHaveLength(before + 2);
  await game.closePopUp();

  // The other list takes relics only, so one new relic lengthens it by one.
  await game.show(makeView('ArtifactChangePanel', RING));
  const { x_list: relicList } = await game.view('ArtifactChangePanel');
  const worn = relicList.array.length;
  await gain('5:13:1');
  expect(relicList.array).toHaveLength(worn + 1);
});

test('copper that comes while the levels are chosen allows more of them', async () => {
  const game = await atLevelPage({ has: '2:1:0' });
  await game.tap('x_autoBtn');
  const panel = await game.view('ArtifactAutoUpPanel');
  await game.tap('最大');
  // The text is copied before the copper arrives, since the same open panel is read again
  // afterwards.
  const before = panel.x_levels.text;
  MaterilDataManager.add(grant(game.player, '2:1:9000000'), 0, -1);
  await game.tap('最大');
  expect(panel.x_levels.text).not.toBe(before);
});

test('stars and classes take spare copies only, and say when there are none', async () => {
  const game = await enterGame();
  // With SPARE_RING locked, OTHER_RING is the copy that the star must take. The class goes up as
  // well, without a second copy.
  relics().artifactLock(relic(SPARE_RING));
  await game.settle();
  relics().handleSatr(relic(RING), RING_WEARER);
  relics().classLvUp(relic(RING), RING_WEARER);
  await game.settle();
  expect(game.asked(31206)).toMatchObject([{ costArtifact: String(OTHER_RING) }]);
  expect(relic(RING)).toMatchObject({ artifactStar: 3, artifactStage: 2 });

  // Now the drum has no copy to spend: its dot is off, the player is told so and pointed to
  // summoning, and the number of star requests stays at 1.
  relics().artifactLock(relic(SPARE_DRUM));
  await game.settle();
  expect(relic(WORN_DRUM).getSatrRedPoint()).toBe(false);
  relics().handleSatr(relic(WORN_DRUM), DRUM_WEARER);
  await game.sees('数量不足');
  await game.sees('圣物召唤');
  expect(game.asked(31206)).toHaveLength(1);
});

test('a class brings what its page promises, also by its talents', async () => {
  const game = await enterGame();
  const before = relic(RING).withTalents.hp;
  // The promise has to be read before the step, because it is worked out from the relic's present
  // class to the next one.
  const promised = getAttAddData3(
    relic(RING),
    relic(RING).getClassConfigById(relic(RING).getClassLvConfig()!.nextId),
  ).hp;
  relics().classLvUp(relic(RING), RING_WEARER);
  await game.settle();
  expect(promised).toBe(`(+${relic(RING).withTalents.hp - before})`);
});

test('the tip of a relic promises for the next level what its page does, also by the talents', async () => {
  const game = await enterGame();
  await game.show(makeView('ArtifactTips', { artifactId: RING, isConfig: false, type: 2 }));
  // `getLvConfig(1)` is the row one level ahead. Both sides include talents, so the difference is
  // the full gain.
  const gain = relic(RING).withTalentsAt({ level: relic(RING).getLvConfig(1) })!.hp - relic(RING).withTalents.hp;
  expect(topPopUp()).toHaveProperty('x_attAdd1.text', `+${gain}`);
});

test('a hero’s head loses its dot when the copy for his relic’s next star is locked', async () => {
  // These items are set to zero so that the copy for the star is the only reason left for a dot.
  const game = await atLevelPage({ has: '23:5:0#24:5:0#2501:5:0' });
  const heads = (await game.view('ArtifactView')).x_heroList;
  // The list is filled in line-up order, so a hero's place in the line-up is also the index of the
  // cell.
  const head = heads.cellAt(getInstance('HeroService').getBattleHeroInfo(true).indexOf(hero(DRUM_WEARER)));
  expect(head).toHaveProperty('x_red.visible', true);
  relics().artifactLock(relic(SPARE_DRUM));
  await game.settle();
  expect(head).toHaveProperty('x_red.visible', false);
});

test('after a refusal, recycling takes only what is chosen then', async () => {
  const game = await enterGame();
  // The refused request must leave nothing behind: the last one names LAMP alone, without BEADS
  // from the first call or LOCKED_RING from the second.
  game.refuseNext(31209);
  relics().recovery([BEADS]);
  await game.settle();
  relics().recovery([LAMP, LOCKED_RING]);
  relics().recovery([LAMP]);
  await game.settle();
  expect(game.asked(31209).at(-1)).toMatchObject({ userArtifactId: String(LAMP) });
  expect(relic(BEADS)).toBeDefined();

  // Marking and unmarking cancel out. Marked again and sent, BEADS leaves the bag and the list of
  // marks is emptied.
  relics().setRecoverInfo(relic(BEADS));
  relics().delRecoverInfo(relic(BEADS));
  expect(relics().recoverInfo).toEqual([]);
  relics().setRecoverInfo(relic(BEADS));
  relics().recoverMsg();
  await game.settle();
  expect([relic(BEADS), relics().recoverInfo]).toEqual([undefined, []]);
});

test('a rebirth in the shrine gives back what it has shown, and keeps the relic', async () => {
  // Both items start at zero, so the 72 and 10 held at the end are exactly what the award
  // promised.
  const game = await enterGame({ has: '23:5:0#2501:5:0' });
  // A single point of experience, without a level, does not yet make a relic fit for rebirth.
  relic(SPARE_RING).artifactExp = 1;
  expect(relics().getCanBeRebornArr()).toEqual([relic(TRAINED_CUP)]);
  relic(SPARE_RING).artifactExp = 0;
  expect(relics().beRebornAward(TRAINED_CUP)).toBe('23:5:72#2:1:36000#4:13:1#2501:5:10');
  await game.open('ShrineControl', shrineTab.relics);
  await game.tap('x_icon');
  await game.tap('x_btn1');
  expect([game.holds('23:5'), game.holds('4:13'), game.holds('2501:5')]).toEqual([72, 2, 10]);
  expect(relic(TRAINED_CUP).getIsUp()).toBe(false);
});

test('relics are recycled by quality: a trained one after a question, worn and locked ones never', async () => {
  const game = await enterGame();
  await game.open('ShrineControl', shrineTab.relics);
  await game.tap('x_relicsBtn');
  for (const box of ['x_quality4', 'x_quality5']) await game.tap(box);
  // The trained cup is among the chosen, so nothing is sent until the question is confirmed.
  await game.tap('回收');
  await game.sees('已经培养过');
  expect(game.asked(31209)).toEqual([]);
  await game.tap('确定');
  await game.sees('恭喜获得');
  const isLeft = [TRAINED_CUP, SPARE_DRUM, BEADS, LOCKED_RING].map((id) => relic(id) !== undefined);
  expect([isLeft, relics().infoArr.filter((it) => it.getIsDress()).length]).toEqual([[false, false, false, true], 3]);
});

test('nobody reads that no relic can go while those would that give nothing back', async () => {
  // The test needs tables of its own, because the next line rewrites their rows in place.
  const game = await enterGame({ hasOwnTables: true });
  for (const row of Table.getAll('artifactConfig')) Object.assign(row, { recover: '0' });
  await game.open('ShrineControl', shrineTab.relics);
  await game.tap('x_relicsBtn');
  await game.seesNo('没有可以回收的圣物');
  await game.tap('紫色');
  await game.sees('没有可以回收的圣物');
});
