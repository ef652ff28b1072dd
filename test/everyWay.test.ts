/** The veteran finds everything by taps. The beginner's red dots tell the truth. */
import { expect, test } from 'vitest';
import { TxtCoreContents } from '../src/core/frameTexts.ts';
import { getInstance } from '../src/core/registry.ts';
import { SocketControl } from '../src/core/SocketControl.ts';
import { Table } from '../src/core/Table.ts';
import { TxtContents as T } from '../src/core/texts.ts';
import { itemType } from '../src/game/bag/items/itemType.ts';
import { PropParsingTools } from '../src/game/bag/items/PropParsingTools.ts';
import { followWay } from '../src/game/bag/pack/ways.ts';
import { ActivityBtnItem } from '../src/ui/activity/ActivityBtnItem.ts';
import { ActivityCMD } from '../src/ui/activity/ActivityCMD.ts';
import { CITY } from '../src/ui/mainViews.ts';
import { controlOf, offers } from '../src/ui/offers.ts';
import { TabButton } from '../src/ui/panels/TabBar.ts';
import { allTables } from '../standin/server/tables.ts';
import { doors } from './support/doors.ts';
import { allComes, comeIn, enterGame, type Game } from './support/enterGame.ts';
import { bringIntoSight, coveredBy, shownDots, shownNodes, shownTexts, topPopUp } from './support/finder.ts';

const CLOSED = 'closed';
/** Ms that an answer takes for a player who taps right after the login, and ms until all of the login's have come. */
const LAG = 200;
const LOGIN_TIME = 20_000;

/** Features without a tab or an icon that opens their view for the veteran, and why. */
const elsewhere = {
  SetUserService: "a button of the player's card",
  WuXianChouKaService: 'its icon claims at once',
  FirstChargeService: 'he has all its gifts',
  TenDayLoginService: 'he has all its awards',
  LuckyCardGiftService: 'a button of the card flop',
  LevelFundHightControl: 'it follows the first fund',
};

const SHOP_WAY = 5;
const TO_RECIPES = 4304;

const topWindow = () => topPopUp() ?? getInstance('PanelControl').selectControl?.view;

/** The name of the view in front of the player, or `CLOSED` if he reads that it is closed. */
function screen(): string {
  const { tips } = getInstance('TipsControl');
  if (tips.some((tip) => tip.says(T.PLACE_CLOSED) || tip.says(TxtCoreContents.HUODONGWEIKAIQI))) return CLOSED;
  return (topWindow() ?? getInstance('ViewControl').mainNode.children.at(-1))?.constructor.name ?? '';
}

async function goHome(game: Game): Promise<void> {
  getInstance('ViewControl').removeSmallPanel();
  getInstance('ViewControl').setMainView(CITY);
  getInstance('NavigationBarUi').bottomUi.setVisCultivate(false);
  for (const tip of [...getInstance('TipsControl').tips]) tip.callBack();
  await game.settle();
}

async function tapAll(game: Game, taps: string): Promise<void> {
  await goHome(game);
  for (const it of taps.split(' ')) {
    if (it.startsWith('contest')) await game.scrollTo(it);
    await game.tap(it);
  }
}

/** Taps the tabs and sub-tabs of the open window, and notes the features that show. The tabs may cover nothing of them. */
async function leafThrough(game: Game, seen: Set<object | undefined>): Promise<void> {
  const tabs = () => shownNodes().filter((it) => it instanceof TabButton);
  const note = () => {
    const window = topWindow();
    seen.add(window?.control);
    const covered = window && !topPopUp() ? coveredBy(tabs(), window) : [];
    expect
      .soft(
        covered.flatMap((it) => shownTexts(it)),
        `${screen()}, under its tabs`,
      )
      .toEqual([]);
  };
  note();
  if (topPopUp()) return;
  for (const { name } of tabs()) {
    for (const tab of tabs()) if (tab.name === name) bringIntoSight(tab);
    await game.tap(name);
    note();
    const subTabs = shownNodes().filter((it) => it instanceof ActivityBtnItem);
    for (const words of subTabs.map((it) => it.x_name.text)) await game.tap(words).then(note);
  }
}

/** The contents of all columns and settings whose names match. */
function cellsNamed(pattern: RegExp): string[] {
  return Object.entries<Record<string, unknown>[]>(allTables()).flatMap(([table, rows]) =>
    rows
      .flatMap((row) => (table === 'gameConfig' ? [[row.name, row.value]] : Object.entries(row)))
      .flatMap(([name, value]) => (pattern.test(String(name)) ? String(value) : [])),
  );
}

/** The props and currencies among awards or costs, as "id:type". */
function thingsIn(cells: readonly string[]): string[] {
  const thing = new RegExp(`^[1-9]\\d*:(${itemType.prop}|${itemType.currency})(?=:)`);
  return [...new Set(cells.flatMap((cell) => cell.split('#').flatMap((it) => thing.exec(it)?.[0] ?? [])))];
}

const sourcesOf = (thing: string): number[] => new PropParsingTools(`${thing}:1`).getSource();

test('every building, button, icon and tab leads to its screen', async () => {
  const game = await enterGame();
  const seen = new Set<object | undefined>();
  for (const [taps, expected] of doors) {
    await tapAll(game, taps);
    expect.soft(screen(), taps).toBe(expected);
    await leafThrough(game, seen);
  }
  await goHome(game);
  for (const icon of getInstance('NavigationBarUi').topUi.activityNode.btns.map(({ name }) => name)) {
    await tapAll(game, icon);
    expect.soft(topWindow(), icon).toBeDefined();
    await leafThrough(game, seen);
  }
  // This activity's icon claims an award before it leads to the page.
  getInstance('ActivityControl').openByAcitvityId(ActivityCMD.NITIANZHANHUN);
  await game.settle();
  await leafThrough(game, seen);
  const missed = Object.values(offers)
    .flat()
    .filter((offer) => !seen.has(controlOf(offer)) && !(offer.control in elsewhere));
  expect(missed.map(({ control }) => control)).toEqual([]);
});

test('every building, button and tab leads to its screen also before its data has come', async () => {
  const game = await enterGame();
  for (const [taps, expected] of doors) {
    // The login begins anew once all answers are there, because the window should open while some are still to come.
    if (SocketControl.isIdle) await comeIn(game, LAG);
    await tapAll(game, taps);
    await game.until(() => screen() === expected || SocketControl.isIdle, taps, LOGIN_TIME);
    expect.soft(screen(), taps).toBe(expected);
  }
  await allComes(game);
});

test('every way of the tables leads to a screen, and what is spent has a source', async () => {
  const game = await enterGame();
  const skipIds = new Set(cellsNamed(/^skip(Id)?$/).flatMap((cell) => cell.split('#').map(Number)));
  skipIds.delete(0);
  for (const skipId of skipIds) {
    await goHome(game);
    followWay(skipId);
    await game.until(() => screen() !== 'MainCityUi', `Skip id ${skipId} leads nowhere`);
    expect.soft(screen() === CLOSED, `skip id ${skipId} is closed`).toBe(false);
  }

  const sources = new Set(cellsNamed(/^source$/).flatMap((cell) => cell.split('#').map(Number)));
  sources.delete(0);
  const ways = new Set(Table.getAll('gainWayConfig').map(({ id }) => id));
  expect
    .soft(
      [...sources].filter((it) => !ways.has(it)),
      'sources without a row',
    )
    .toEqual([]);

  const isOpen = (way: number) => Boolean(Table.get('gainWayConfig', way)?.skipId);
  const spent = thingsIn(cellsNamed(/cost|consume|price/i));
  expect
    .soft(
      spent.filter((it) => !sourcesOf(it).some(isOpen)),
      'spent, but without a source',
    )
    .toEqual([]);

  const sold = thingsIn(Table.getAll('propStoreConfig').map(({ award }) => award));
  const things = [...new Set([...spent, ...sold, ...Table.getAll('propsConfig').map(({ id }) => `${id}:5`)])];
  const misleading = things.filter((it) => sold.includes(it) !== sourcesOf(it).includes(SHOP_WAY));
  expect(misleading, 'sold in the shop without saying so, or the other way round').toEqual([]);
});

test('a way to an activity that is not running says so', async () => {
  const game = await enterGame({ as: 'beginner' });
  followWay(TO_RECIPES);
  await game.sees(TxtCoreContents.HUODONGWEIKAIQI);
});

/** The names of the red dots that show, in the city, on the bars and on the icons of activities. */
async function litDots(game: Game): Promise<string[]> {
  const bars = getInstance('NavigationBarUi');
  const icons = bars.topUi.activityNode.btns.map(({ name, redImg }) => [name, redImg] as const);
  const shown = shownDots();
  const named = [...Object.entries(await game.view('MainCityUi')), ...Object.entries(bars), ...icons];
  return named.flatMap(([name, node]) => (shown.includes(node) ? name : [])).sort();
}

/** A beginner's dots, and the taps after which each has to be gone. */
const deeds = {
  x_mailRed: 'mailBtn 一键领取',
  x_vipRed: 'vipBg 免费',
  entrance2: 'entrance2 免费',
  entrance3: 'entrance3 tab1006 claimFrame',
  entrance10: 'entrance10 领取',
  entrance27: 'entrance27 领取',
};
const otherDots = ['x_addGoldRed', 'x_recruitRed', 'x_heroRed', 'x_packRed', 'entrance12', 'entrance5'];

test('a beginner has no red dot for what is locked, though he could pay for it, and dots go with their deeds', async () => {
  const materials = [30, 101, 102, 241, 2200, 2601, 2604, 2641, 2643, 2701, 2721].map((id) => `${id}:5:500`);
  const game = await enterGame({ as: 'beginner', has: ['2:1:9000000', ...materials].join('#') });
  expect(await litDots(game)).toEqual([...Object.keys(deeds), ...otherDots].sort());
  for (const [dot, taps] of Object.entries(deeds)) {
    await tapAll(game, taps);
    await goHome(game);
    expect.soft(await litDots(game), taps).not.toContain(dot);
  }
});
