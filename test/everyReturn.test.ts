/** A window that another one has covered comes back as the player has left it. */
import { expect, test } from 'vitest';
import { isLive, ObjectPool } from '../src/core/ObjectPool.ts';
import { getInstance, getInstance2 } from '../src/core/registry.ts';
import { DB } from '../src/ui/widgets/DB.ts';
import { HERO_TRIAL } from '../standin/areas/activity/ids.ts';
import { coverWindow } from './support/activities.ts';
import { sampleFor } from './support/anyView.ts';
import { enterGame, type Game } from './support/enterGame.ts';
import { addSight, changesBetween, PARTS, type Sights, unlockedWindows } from './support/everyWindow.ts';

/** More figures than lie in the pool. */
const FIGURES = 300;

/** Takes figures out of the pool, as other views do. Returns what tells later whether nobody else has used them. */
function takeFigures(): () => boolean {
  const taken = Array.from({ length: FIGURES }, () => ObjectPool.pop(DB));
  return () => {
    // A window that goes on using figures it has given back would put them into its own tree or
    // give them back again. So each figure has to be live and without a parent. This is read
    // before pushArr returns them to the pool, and so the function is meant for a single call.
    const areTheirs = taken.every((it) => isLive(it) && !it.parent);
    ObjectPool.pushArr(taken);
    return areTheirs;
  };
}

test.each(PARTS)('the windows whose names match %s come back from under another one as they were', async (part) => {
  const game = await enterGame();
  const [before, after]: [Sights, Sights] = [new Map(), new Map()];
  const thieves: string[] = [];
  // The bag is left out, because it covers the other windows.
  for (const control of unlockedWindows('PackUi', part)) {
    getInstance('ViewControl').addPanel(control, sampleFor(control.uiView, control) as never);
    await addSight(before, game, control);
    // Replaced in the callback below. The figures are thus taken while the window is being
    // covered, after its first sight has been noted.
    let areTheirs = () => true;
    await coverWindow(game, () => {
      areTheirs = takeFigures();
    });
    await addSight(after, game, control);
    // Asked only after the second sight, when the window has come back and had its chance to use
    // figures again. The call also gives the figures back before the next window opens.
    if (!areTheirs()) thieves.push(control.constructor.name);
    getInstance('PanelControl').removeAll();
  }
  expect(changesBetween(after, before).join('\n')).toBe('');
  expect(thieves, 'windows that come back with figures which are others’ by now').toEqual([]);
});

/** A hero with souls, a relic and a weapon that can be raised. */
const WEARER = 102;

/**
 * These are functions so that a service is looked up when a test uses it, within an entered game,
 * and not while the table of choices is being built.
 */
const souls = () => getInstance('SoulService');
const equipment = () => getInstance('EquipService');
const smithy = () => getInstance('EquipForgingService');
const relics = () => getInstance('ArtifactService');
const gifts = () => getInstance2('FavorabilityService');
const feeding = () => getInstance2('ZwSdUpLvService');
const compound = () => getInstance2('ApplianceNuHCService');
const hero = (id: number) => getInstance('HeroService').getHeroDataById1(id)!;

/** What the player chooses in a window before he pays there. */
const choices: Record<string, { open(game: Game): Promise<void>; choose(game: Game): unknown; chosen(): unknown }> = {
  'the war soul to raise': {
    open: (game) => game.open('SoulService'),
    // Takes the last slot that holds a soul. The hero needs at least one, and it must not be the
    // slot that is selected on opening.
    choose: () =>
      souls().setSelect(
        souls()
          .getSlots(hero(WEARER))
          .findLast(({ soul }) => soul)!.pos,
      ),
    chosen: () => souls().getSelect(),
  },
  'the machine part to make, and its material': {
    open: (game) => game.open('ApplianceNuHCService'),
    // Takes the second part of the list, so there must be two, and then lets the service fill in
    // the material. Both the part and the total are compared later.
    choose() {
      compound().select(compound().getEquipList()[1]!.id);
      compound().handleAutoData(4, 2);
    },
    chosen: () => [compound().selectId, compound().choice.total],
  },
  'the ingredients at the smithy': {
    open: (game) => game.open('EquipSmithingControl'),
    choose() {
      const { id, cost } = smithy().getCostProp(1).at(-1)!;
      smithy().changeCostByIdAndTypeAndProp(id, 1, cost);
    },
    chosen: () => smithy().costArr.map(({ costId }) => costId),
  },
  'what is fed to a relic': {
    open: (game) => game.open('ArtifactLvControl'),
    choose: () => relics().fillSlots(relics().getArtifactData()!),
    chosen: () => relics().lvCostArr.map(({ num }) => num),
  },
  'the weapons that raise a worn one': {
    open: (game) => game.open('EquipControl', undefined),
    choose: () => equipment().classOneKey(equipment().getById()!.classConfig!.cost, equipment().sel_id),
    chosen: () => equipment().classIdArr,
  },
  'the weapons on the compose screen': {
    open: (game) => game.open('EquipComposeControl'),
    async choose(game) {
      await game.tap('二阶');
      // The first weapon is the one to raise, and the next serves as its material, so the list
      // needs at least two entries.
      const [main, ...material] = equipment().getClassCostEquipArr(1);
      equipment().chooseToRaise(main!.id, [material[0]!.id]);
    },
    chosen: () => [equipment().selClassId, equipment().selClassIdCostArr],
  },
  'what is fed to a star map': {
    open: (game) => game.open('ZwSdUpLvService'),
    choose: () => feeding().chooseMany(),
    chosen: () => feeding().addExp,
  },
  'the beast to feed': {
    open: (game) => game.open('GuildDogzControl'),
    choose: (game) => game.tap('x_right'),
    chosen: () => getInstance('GuildDogzService').selectDogz?.id,
  },
  'the difficulty of a trial': {
    async open() {
      getInstance('HeroTrialService').setViewType();
      getInstance('ActivityControl').openByAcitvityId(HERO_TRIAL);
    },
    // The last trial of the day is chosen, which has to differ from the one that is set when the
    // window opens.
    choose: () => getInstance('HeroTrialService').setNpcId(getInstance('HeroTrialService').getDataByDay().at(-1)!.id),
    chosen: () => getInstance('HeroTrialService').getNpcData()?.id,
  },
  'the gift for a hero': {
    open: (game) => game.open('FavorabilityGiveControl', hero(205)),
    choose() {
      // The second gift in the hero's order, as the first might be the one chosen on opening.
      gifts().currGiftId = gifts().getGiftsSortHero(hero(205))[1]!.id;
    },
    chosen: () => gifts().currGiftId,
  },
};

test.each(Object.entries(choices))('%s: who comes back finds his choice', async (_, { open, choose, chosen }) => {
  const game = await enterGame();
  getInstance('HeroService').setSelectHeroId(WEARER);
  await open(game);
  await game.settle();
  // Kept as text, because chosen may hand out an array that the service goes on changing. A
  // reference to it would change along and always equal itself.
  const first = JSON.stringify(chosen());
  await choose(game);
  await game.settle();
  const before = JSON.stringify(chosen());
  // The choice must have changed something. Otherwise a window that falls back to its first state
  // would pass the last check as well.
  expect(before).not.toBe(first);
  await coverWindow(game);
  expect(JSON.stringify(chosen())).toBe(before);
});
