/*
 * Walks through the windows as a player does: views are opened by name or by tapping tabs and the
 * back button, and the tests compare what is shown, which views were destroyed and which arguments
 * were recorded in `opened`. The fake features are made once for all tests, while beginGame starts
 * a game in each and endGame closes it. Changes are usually followed by a passed frame before the
 * result is read.
 */
import { afterEach, expect, test } from 'vitest';
import { beginGame, endGame, mainView, makeFeatures, opened } from '../../test/support/FakeGame.ts';
import { getInstance } from '../core/registry.ts';
import type { Node } from '../engine/Node.ts';
import { passTime } from '../engine/timer.ts';
import { offerTabs } from './offers.ts';
import type { TabButton } from './panels/TabBar.ts';
import { stage } from './stage.ts';

const { names, features } = makeFeatures('training', 'equipment', 'skins', 'shop', 'bag', 'souls', 'mounts');
/**
 * A frame at 60 per second lasts 16.7 ms, so 17 ms covers one.
 */
const frame = () => passTime(17);

// The player looks for nodes by their names, and taps them.
function findNode(name: string, below: Node = stage): Node | undefined {
  // Looks at the node itself, then at its children in order, and takes the first match. Visibility
  // plays no part, so a hidden back button is found too and its `visible` can be tested.
  return below.name === name ? below : below.children.map((it) => findNode(name, it)).find((it) => it);
}
const backButton = () => findNode('panelReturn')!;
const tap = (node: Node) => {
  // The event goes straight to the node, without a search for what lies under the finger.
  node.emit('tap', { target: node, stageX: 0, stageY: 0 });
  frame();
};
function tabs(): TabButton[] {
  const isTab = (it: Node): it is TabButton => 'redImg' in it;
  // Parents come before children and siblings keep their order, so an index into tabs() is a place
  // in the row.
  const below = (node: Node): Node[] => [node, ...node.children.flatMap(below)];
  return below(stage)
    .filter(isTab)
    .filter((it) => it.visible);
}
/**
 * The city comes last in the list. The battle and the idle adventure are not in it, so an empty
 * list can mean that one of them is showing.
 */
const shown = () =>
  Object.entries({ ...features, city: mainView('MainCityControl') }).flatMap(([name, it]) =>
    it.isShown ? [name] : [],
  );

/** The player has opened the hero window, whose tabs come from two areas. */
function openHero() {
  // Training is offered later but has the lower place, so its tab comes before that of equipment.
  offerTabs('hero', { control: names.equipment, btn: 'equipment', place: 2 }, { control: names.skins, btn: 'skins' });
  offerTabs('hero', { control: names.training, btn: 'training', place: 1 });
  const views = beginGame();
  views.addPanel(names.training, 'first');
  frame();
  return views;
}
/**
 * A name ending in _1 is the open tab, one ending in _0 a closed tab.
 */
const pictures = () => tabs().map(({ skin }) => skin);
afterEach(endGame);

test('a window hides the city; the way back leads there again', () => {
  const views = beginGame();
  views.addPanel(names.shop, 'weapons');
  frame();
  // No tabs were offered for the shop, so it opens without any.
  expect([shown(), opened, tabs()]).toEqual([['shop'], ['weapons'], []]);
  tap(backButton());
  expect([shown(), backButton().visible]).toEqual([['city'], false]);
});

test('another tab closes the view of the last; what is locked has no tab', () => {
  features.skins.isLocked = true;
  openHero();
  expect(pictures()).toEqual(['training_1.png', 'equipment_0.png']);
  // Taken before the tap, to see afterwards what became of this very view.
  const { view } = features.training;
  tap(tabs()[1]!);
  expect([shown(), pictures(), view?.destroyed]).toEqual([['equipment'], ['training_0.png', 'equipment_1.png'], true]);
});

test('a window is kept while another one covers it, and comes back as it was', () => {
  const views = openHero();
  const { view } = features.training;
  views.addPanel(names.shop);
  views.addPanel(names.bag);
  frame();
  // Unlike a change of tab, which destroys the old view, a window on top only hides the one below.
  expect([shown(), view?.destroyed]).toEqual([['bag'], false]);
  tap(backButton());
  expect(shown()).toEqual(['shop']);
  tap(backButton());
  // The way back takes one window at a time, and training returns with the same view and its first
  // argument.
  expect([shown(), features.training.view === view, opened.at(-1)]).toEqual([['training'], true, 'first']);
  expect(tabs()).toHaveLength(3);
  tap(backButton());
  expect(shown()).toEqual(['city']);
});

test('a window that is asked for again shows what it is asked for now', () => {
  const views = openHero();
  views.addPanel(names.training, 'second');
  frame();
  expect([shown(), opened]).toEqual([['training'], ['first', 'second']]);
});

test('nothing changes when a locked window is asked for, or none', () => {
  const views = openHero();
  features.shop.isLocked = true;
  views.addPanel(names.shop);
  // A missing name must neither throw nor close the window that is open.
  views.addPanel(undefined);
  expect(shown()).toEqual(['training']);
});

test('the city that is there already only loses its windows, a battle closes everything', () => {
  const views = openHero();
  const city = mainView('MainCityControl').view;
  // As the results show, 3 is the city, 2 the idle adventure and 1 the battle. Asking for the city
  // again keeps its view and closes only what lay over it.
  views.setMainView(3);
  frame();
  expect([shown(), mainView('MainCityControl').view === city]).toEqual([['city'], true]);
  views.addPanel(names.shop);
  views.setMainView(1, 'battle');
  frame();
  expect([shown(), city?.destroyed, opened.at(-1)]).toEqual([[], true, 'battle']);
  // A battle that is already on is opened again with the new argument.
  views.setMainView(1, 'next battle');
  frame();
  expect([mainView('FightControl').isShown, opened.at(-1)]).toEqual([true, 'next battle']);
});

test('the idle adventure opens once its pictures are there, if the player still waits for it', () => {
  const views = beginGame();
  const enter = () => {
    Object.assign(mainView('AdPanelControl'), { res: [] });
    // Set on each call, so that every entry has to wait. Meanwhile viewType is 0 and the city
    // stays, but an open window is closed at once.
    views.isFirstLoad = true;
    views.setMainView(2, 'stage 3');
    expect([views.viewType, shown()]).toEqual([0, ['city']]);
  };
  views.addPanel(names.shop);
  frame();
  enter();
  // The player turns back before the pictures are there, so their arrival must not open the
  // adventure.
  views.setMainView(3);
  passTime(100);
  expect([views.viewType, shown()]).toEqual([3, ['city']]);
  enter();
  passTime(100);
  expect([views.viewType, shown(), opened.at(-1)]).toEqual([2, [], 'stage 3']);
  views.setMainView(3);
  enter();
  // A window opened during the wait does not cancel it: the adventure becomes the main view but
  // stays hidden until the shop is left.
  views.addPanel(names.shop);
  passTime(100);
  expect([views.viewType, shown(), mainView('AdPanelControl').isShown]).toEqual([2, ['shop'], false]);
  tap(backButton());
  expect([shown(), mainView('AdPanelControl').isShown]).toEqual([[], true]);
});

test('tabs show their red dots, and follow them', () => {
  features.equipment.red.add(0);
  openHero();
  const dots = () => tabs().map(({ redImg }) => redImg.visible);
  // Equipment has the highest place and so stands last of the three.
  expect(dots()).toEqual([false, false, true]);
  features.equipment.red.clear();
  getInstance('PanelControl').refreshRed();
  frame();
  expect(dots()).toEqual([false, false, false]);
});

test('the tabs end at the right edge and the way back stands on the left', () => {
  openHero();
  const [first, , last] = tabs();
  const at = (node: Node) => node.localToGlobal({ x: 0, y: 0 });
  // The last tab starts at 600 and is 100 wide, so the row ends at 700.
  expect([at(last!).x + 100, at(first!).y, at(backButton()).y]).toEqual([700, 1175, 1180]);
  getInstance('PanelControl').setTabBtnVis(false, true);
  expect([tabs(), backButton().visible]).toEqual([[], false]);
  getInstance('PanelControl').setTabBtnVis(true);
  expect([tabs().length, backButton().visible]).toEqual([3, true]);
});

test('a window that is opened at a far tab shows that tab', () => {
  // Seven tabs of 100 need more than the 600 between x = 120 and x = 720, so they cannot all be in
  // sight.
  for (const control of Object.values(names)) offerTabs('all', { control, btn: control });
  const views = beginGame();
  // A tab counts only if its whole width lies within these bounds.
  const isInSight = (tab: Node) =>
    tab.localToGlobal({ x: 100, y: 0 }).x <= 720 && tab.localToGlobal({ x: 0, y: 0 }).x >= 120;
  const inSight = () => tabs().map(isInSight);
  views.addPanel(names.mounts);
  frame();
  expect([inSight().at(0), inSight().at(-1)]).toEqual([false, true]);
  tap(backButton());
  views.addPanel(names.training);
  frame();
  expect([inSight().at(0), inSight().at(-1)]).toEqual([true, false]);
});
