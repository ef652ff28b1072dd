/** A red dot in the city or on the bars goes out when the player has done what it stands for, without a new login. */
import { expect, test } from 'vitest';
import { getInstance } from '../src/core/registry.ts';
import { Image } from '../src/engine/Image.ts';
import type { Node } from '../src/engine/Node.ts';
import { awardType } from '../src/game/arena/rank/boards.ts';
import { isUsableNow } from '../src/game/bag/pack/order.ts';
import { CultivateItem } from '../src/game/city/bars/CultivateItem.ts';
import { ActivityBtnItem } from '../src/ui/activity/ActivityBtnItem.ts';
import { buttonSkin } from '../src/ui/buttonLook.ts';
import { TabButton } from '../src/ui/panels/TabBar.ts';
import { DAY, itemType } from '../standin/area.ts';
import { SKIN_SALE } from '../standin/areas/activity/ids.ts';
import { adventure } from '../standin/areas/adventure/progress.ts';
import { heroesOf } from '../standin/areas/hero/roster.ts';
import { mainTower } from '../standin/areas/tower/main.ts';
import { Beginner } from './road/Beginner.ts';
import { claimAll } from './road/collecting.ts';
import { habits } from './road/sitting.ts';
import { type Beginning, enterGame } from './support/enterGame.ts';
import { findAll, shownNodes, spotOf } from './support/finder.ts';

type Deed = (he: Beginner) => Promise<void>;
/** The dot, the taps that lead from the city to its screen, and what the player does there. */
type Row = readonly [dot: string, taps: string, ...deeds: Deed[]];

const MENU = 'x_equipFgBtn';

const habit = (name: string): Deed => habits[name]!.does;
const taps =
  (...targets: string[]): Deed =>
  (he) =>
    he.taps(...targets);

const greyButtons = [buttonSkin('grey'), buttonSkin('grey', true)];
/** Whether a text stands on a grey button, which claims or buys nothing yet. */
const isLocked = (node: Node | undefined): boolean =>
  node !== undefined &&
  ((node instanceof Image && (node.gray || greyButtons.includes(node.skin))) || isLocked(node.parent));

/** Takes what is free in each tab and sub-tab of the open window. */
const takesWhatIsFree: Deed = async (he) => {
  const free = () => findAll(/^(免费|领\s*取|每日免费)$/).find((it) => !isLocked(it) && spotOf(it));
  const take = () => he.doesAll(free, (button) => he.game.tap(button));
  await take();
  for (const { name } of shownNodes().filter((it) => it instanceof TabButton)) {
    await he.taps(name).then(take);
    const subTabs = shownNodes().filter((it) => it instanceof ActivityBtnItem);
    for (const words of subTabs.map((it) => it.x_name.text)) await he.taps(words).then(take);
  }
};

const opensBoxes: Deed = (he) =>
  he.doesAll(
    () => getInstance('PropsConfig').getPropPack().find(isUsableNow),
    ({ prop_id }) => getInstance('PackService').useProp(prop_id, 1),
  );

const claimsTowerAwards: Deed = async (he) => {
  const [tower, ranks] = [getInstance('TowerService'), getInstance('RankService')];
  await claimAll(
    he,
    () => tower.getAwardArr(),
    (row) => tower.stateOf(row),
    (row) => tower.receiveAward(row),
  );
  await he.does(() => ranks.getAward(awardType.tower));
  await claimAll(
    he,
    () => ranks.getRankAwardArr(awardType.tower),
    ({ state }) => state,
    (row) => ranks.getGain(row),
  );
};

const climbsTowerPass: Deed = (he) => {
  const { pass } = getInstance('HeavenWarTokenService');
  return he.doesAll(
    () => pass.claimable()[0],
    (row) => pass.claim(row),
  );
};

const takesSkinAwards: Deed = async (he) => {
  const sale = getInstance('LimitSaleService');
  for (const { id } of sale.getDataArr(SKIN_SALE)) await he.does(() => sale.drawAward(id, SKIN_SALE));
};

const makesOfferings: Deed = (he) => {
  const offerings = getInstance('GoldOfferingService');
  return he.doesAll(
    () => offerings.getLeft(1) || undefined,
    () => offerings.receive(1),
  );
};

/** The beginner has the shards of one mount and one talisman. */
const [MOUNT, TALISMAN] = [3, 1];
const composesMount: Deed = (he) => he.does(() => getInstance('MountService').compound(String(MOUNT)));
const ridesMount: Deed = (he) => he.does(() => getInstance('MountService').ride(MOUNT));
const composesTalisman: Deed = (he) => he.does(() => getInstance('TalismanService').compound(String(TALISMAN)));

const wearsSouls: Deed = (he) =>
  he.does(() => getInstance('SoulService').autoDress(getInstance('HeroService').getBattleHeroInfo()[0]!));

interface Sitting {
  who: Beginning;
  /** How many days the player was away before, so that features are open which need an older server. */
  days?: number;
  /** Played in this order, because what a deed brings may light a later dot. */
  rows: readonly Row[];
}

const sittings: Record<string, Sitting> = {
  'the city and its offers': {
    who: {
      level: 30,
      prepare(player) {
        adventure(player).checkpoint = 11;
        mainTower(player).cleared = 5;
      },
    },
    rows: [
      ['x_towerRed', 'x_tttImg x_tongTian', claimsTowerAwards, climbsTowerPass],
      ['x_addGoldRed', 'x_addGold', makesOfferings],
      ['x_friendRed', 'x_friendBtn', taps('申请列表', '一键同意'), habit('friends')],
      ['x_recruitRed', 'x_fjtImg', habit('recruiting')],
      ['entrance12', 'entrance12'],
      ['entrance11', 'entrance11', taps('x_oneBtn')],
      ['entrance3', 'entrance3', habit('sign-in'), habit('seven days'), habit('travel level')],
      ['entrance24', 'entrance24', habit('growth path')],
      ['entrance4', 'entrance4', takesWhatIsFree, takesSkinAwards],
      ['entrance2', 'entrance2', takesWhatIsFree, taps('tab1027', '装备材料', '免费')],
      ...[1, 8, 9, 5].map((id): Row => [`entrance${id}`, `entrance${id}`, takesWhatIsFree]),
      ['x_packRed', 'x_packBtn', opensBoxes, composesMount, composesTalisman],
    ],
  },
  'heroes and the arena': {
    who: { level: 15 },
    rows: [
      ['x_heroRed', 'heroBtn', habit('codex'), habit('dressing'), habit('hero levels')],
      ['x_arenaRed', 'x_ltImg guideArena', habit('arena'), taps('特惠', '免费', '确定')],
    ],
  },
  growth: {
    who: {
      level: 52,
      has: `1:${itemType.childShard}:40#1:${itemType.relic}:1#1:${itemType.soul}:1`,
      prepare(player) {
        for (const hero of heroesOf(player)) hero.heroLv = 100;
      },
    },
    days: 15,
    rows: [
      ['mounts', `${MENU} 坐骑`, composesMount, ridesMount],
      ['talismans', `${MENU} 法宝`, composesTalisman],
      ['children', `${MENU} 子女`, (he) => he.does(() => getInstance('ZiNvService').oneKeyCompose())],
      ['relics', `${MENU} 圣物`, taps('x_addImg', '装备')],
      ['warSouls', `${MENU} 战魂`, wearsSouls],
      ['x_cultivateRed', `${MENU} 图鉴`, habit('codex')],
    ],
  },
};

/** Whether the dot of a building, a button, an icon or an entry of the cultivation menu is on the stage. */
async function isLit(he: Beginner, dot: string): Promise<boolean> {
  const bars = getInstance('NavigationBarUi');
  const isInMenu = !/^x_|^entrance/.test(dot);
  if (isInMenu) await he.taps(MENU);
  const shown = shownNodes();
  const dots: Record<string, Node | undefined> = Object.fromEntries([
    ...Object.entries(await he.game.view('MainCityUi')),
    ...Object.entries(bars),
    ...bars.topUi.activityNode.btns.map(({ name, redImg }) => [name, redImg]),
    ...shown.filter((it) => it instanceof CultivateItem).map(({ data, x_red }) => [data, x_red]),
  ]);
  if (isInMenu) await he.taps(MENU);
  return shown.some((it) => it === dots[dot]);
}

/** Closes all windows. He enters the city anew only if he has left it, because that would work out its dots anyway. */
async function comesBack(he: Beginner): Promise<void> {
  await he.closesAll();
  await he.game.settle();
  if (!findAll('x_fjtImg').length) await he.goesHome();
}

test.each(Object.entries(sittings))(
  'dots go with their deeds: %s',
  async (_name, { who, days, rows }) => {
    const he = new Beginner(await enterGame({ as: 'beginner', ...who }));
    if (days) await he.isAway(days * DAY).then(() => he.goesHome());
    for (const [dot, way, ...deeds] of rows) {
      expect.soft(await isLit(he, dot), `${dot} before`).toBe(true);
      await he.taps(...way.split(' '));
      for (const deed of deeds) await deed(he);
      await comesBack(he);
      expect.soft(await isLit(he, dot), `${dot} afterwards`).toBe(false);
    }
  },
  30_000,
);
