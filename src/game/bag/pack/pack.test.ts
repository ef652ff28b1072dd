/*
 * Checks the bag from the order of its contents to the view that the player taps. The tests load
 * small tables of their own, feed counts to PropsConfig and spy on single services, then look at
 * what PackService, composeAll, inBag and the open view make of that. Test and tested code reach
 * the services through the same registry, so what one test changes has to be undone before the
 * next. Where a view is opened, settle() comes before its cells are read.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { endBag, settle } from '../../../../test/support/FakeBag.ts';
import { beginGame } from '../../../../test/support/FakeGame.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MountDebrisInfoModel } from '../../collection/mount/MountDebrisInfoModel.ts';
import { HeroDebrisInfo } from '../../hero/shards/HeroDebrisInfo.ts';
import { PropsModule } from '../../player/PropsModule.ts';
import { PropParsingTools } from '../items/PropParsingTools.ts';
import { composeAll } from './composeAll.ts';
import { type Holding, inBag } from './holding.ts';
import type { PackListUi } from './PackListUi.ts';
import type { PackUi } from './PackUi.ts';

/**
 * These are prop ids, not types: CHEST is id 3 and gets its type 8 from the second argument of
 * prop().
 */
const [KEY, BOX, CHEST, MAP, SEAL, PEACH, JADE, ORE, PIECES, ROBE] = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
/** More than a screen shows. */
const FILLERS = Array.from({ length: 60 }, (_, i) => 100 + i);
const prop = (id: number, type: number, quality: number, cost = '0') => ({
  id,
  type,
  quality,
  cost,
  name: `prop ${id}`,
  source: '0',
  award: '0',
});
/**
 * A cost reads id:type:count. CHEST needs 3 of KEY and PIECES needs 10 of itself, so the counts
 * that a test holds decide whether these two can be used. The third currency has the highest
 * quality but showMsg 0, so it would stand out if it were listed.
 */
const tables = {
  currencyConfig: [
    { id: 1, currencyId: 1, type: 1, name: 'ingot', quality: 5, showMsg: 1 },
    { id: 2, currencyId: 2, type: 1, name: 'copper', quality: 3, showMsg: 1 },
    { id: 3, currencyId: 3, type: 1, name: 'hidden', quality: 9, showMsg: 0 },
  ],
  propsConfig: [
    prop(KEY, 1, 3),
    prop(BOX, 2, 1),
    prop(CHEST, 8, 4, `${KEY}:5:3`),
    prop(MAP, 10, 2),
    prop(SEAL, 20, 6),
    prop(PEACH, 1, 5),
    prop(JADE, 1, 1),
    prop(ORE, 7, 2),
    prop(PIECES, 16, 2, `${PIECES}:5:10`),
    prop(ROBE, 11, 4),
    ...FILLERS.map((id) => prop(id, 1, 1)),
  ],
  heroDebrisConfig: [1, 2, 3, 4].map((id) => ({ id, quality: id === 3 ? 5 : 3, compound: `${id}:7:1:40` })),
};

const bag = () => getInstance('PackService');
/**
 * Sets the counts that are named and leaves the others as they were; the second call in the first
 * test relies on that. A count of 0 takes the prop out of the bag.
 */
function hold(counts: Record<number, number>): void {
  getInstance('PropsConfig').getMsgCall({
    idNum: Object.entries(counts).map(([id, num]) => ({ id: Number(id), num })),
  } as never);
}
/**
 * Props give their id and currencies their name, since ingot and KEY share the id 1 and could not
 * be told apart by it.
 */
const nameOf = (it: PropsModule | PropParsingTools): number | string =>
  it instanceof PropsModule ? it.prop_id : it.name;
/**
 * The two methods are replaced on the instance, so 40 shards are enough here whatever the table
 * says.
 */
const shards = (id: number, count: number): HeroDebrisInfo =>
  Object.assign(new HeroDebrisInfo(id, count), { getConfig: () => null, getIsCompose: () => count >= 40 });

beforeEach(() => void beginGame({ tables: tables as never }));
afterEach(() => {
  vi.restoreAllMocks();
  endBag();
  // This list is assigned directly by the tests, which restoreAllMocks does not undo.
  getInstance('HeroDebrisService').debrisArr = [];
});

// With 2 keys CHEST misses its cost of 3 and falls among the rest by quality 4, while PIECES just
// covers its 10. JADE has a count of 0 and ORE belongs to the materials, so neither is listed.
// Ingot and PEACH both have quality 5; ingot comes first because the currencies are put into the
// list before the props and the sort is stable.
test('what can be used stands first, then what is featured, then all else by quality', () => {
  getInstance('UserDataModel').getCurrencyById(1).change(1);
  hold({ [KEY]: 2, [BOX]: 1, [CHEST]: 1, [MAP]: 1, [SEAL]: 1, [PEACH]: 1, [JADE]: 0, [ORE]: 5, [PIECES]: 10 });
  expect(bag().getPropShow().map(nameOf)).toEqual([BOX, MAP, PIECES, SEAL, 'ingot', PEACH, CHEST, KEY]);
  // One more key moves CHEST up among the usable props, and one piece fewer sends PIECES down to
  // its quality 2.
  hold({ [KEY]: 3, [PIECES]: 9 });
  expect(bag().getPropShow().map(nameOf)).toEqual([BOX, CHEST, MAP, SEAL, 'ingot', PEACH, KEY, PIECES]);
});

test('shards that call a new hero stand first, then the highest quality', () => {
  expect(bag().getHeroShow()).toEqual([]);
  // Sorted by quality and count this gives 3, 2, 1, and stack 4 is dropped for its count of 0.
  // Hero 3 is owned, so only stack 2 calls a new hero and moves to the front.
  getInstance('HeroDebrisService').debrisArr = [shards(1, 12), shards(2, 40), shards(3, 50), shards(4, 0)];
  const owned = { heroId: 3 };
  vi.spyOn(getInstance('HeroService'), 'getHeroDataById1').mockImplementation((id) =>
    id === 3 ? (owned as never) : null,
  );
  expect(
    bag()
      .getHeroShow()
      .map((it) => it.hero_debris_id),
  ).toEqual([2, 3, 1]);
});

test('the bag opens where something can be done; a full one has a red dot but is no reason', () => {
  const opened = vi.spyOn(getInstance('ViewControl'), 'addPanel').mockReturnValue();
  const open = () => {
    bag().intoPackView();
    return opened.mock.lastCall;
  };
  // Two pieces of equipment are counted. Room for 2 makes the bag full and red, room for 3 does
  // not.
  vi.spyOn(getInstance('EquipService'), 'count', 'get').mockReturnValue(2);
  expect([bag().allRed(), open()]).toEqual([false, ['PackControl']]);
  const room = vi.spyOn(getInstance('VipService'), 'getTypeAuthorityNum').mockReturnValue(2);
  expect([bag().equipRed(), bag().allRed(), open()]).toEqual([true, true, ['PackControl']]);
  room.mockReturnValue(3);
  expect(bag().equipRed()).toBe(false);
  // From here on the reasons add up and none is taken away, so each step shows that the newer one
  // outranks those before: child shards, then hero shards, then a usable prop.
  const children = vi.spyOn(getInstance('ZiNvService'), 'debrisRedPoint').mockReturnValue(true);
  expect(open()).toEqual(['PackDebrisControl']);
  getInstance('HeroDebrisService').debrisArr = [shards(1, 40)];
  expect(open()).toEqual(['PackHeroControl']);
  hold({ [BOX]: 1 });
  expect(open()).toEqual(['PackControl']);
  children.mockRestore();
});

test('one key makes all that can be made, or says that there is nothing', () => {
  const tip = vi.spyOn(TipsControl, 'showById').mockReturnValue();
  const mounts = getInstance('MountService');
  const compound = vi.spyOn(mounts, 'compound').mockReturnValue();
  const others = [
    vi.spyOn(getInstance('TalismanService'), 'compound'),
    vi.spyOn(getInstance('ZiNvService'), 'oneKeyCompose'),
  ];
  composeAll();
  expect(tip).toHaveBeenCalledWith(17);
  // Now the mounts alone have something to make. The tip count stays at 1, so the message from the
  // first call is not repeated.
  vi.spyOn(mounts, 'getComRed').mockReturnValue(true);
  composeAll();
  expect(compound.mock.calls).toEqual([['', true]]);
  for (const other of others) expect(other).not.toHaveBeenCalled();
  expect(tip).toHaveBeenCalledTimes(1);
});

/**
 * Plain objects rather than instances, so inBag can tell these kinds apart only by the members
 * they carry, such as getArtifactId, getSoulId or biaoshi.
 */
const piece = { id: 3, equipId: 1, lv: 0, getAttImg: () => '' };
const relic = { getArtifactId: () => 3, getConfigId: () => 1, getLv: () => 2, getIsDress: () => true };
const soul = { getSoulId: () => 3, getConfigId: () => 1, getSoulLv: () => 2, getDressNum: () => 0 };
const mountShards = new MountDebrisInfoModel(1, 2);
const childEquip = { biaoshi: 'ZiNvEquipInfoModel', id: 3, equipId: 1, starLv: 2, dressHero: 0 } as const;
const childShards = { biaoshi: 'ZiNvEquipDsModel', id: 1, num: 2, isCanCompound: () => false };

// The things are given as functions because this table is read before beforeEach has loaded the
// game tables.
test.each<[string, () => object]>([
  ['PackPropTipUi', () => new PropsModule(PEACH, 1)],
  ['PackTitleTipUi', () => new PropsModule(ROBE, 1)],
  ['PackPropOrdinaryTip', () => new PropParsingTools('1:1:0')],
  ['PackHeroTipUi', () => shards(1, 2)],
  ['PackEquipTipUi', () => piece],
  ['ArtifactTips', () => relic],
  ['TipSoul', () => soul],
  ['PackTalismanTipUi', () => mountShards],
  ['PackTalismanTipUi', () => childShards],
])('a tap opens %s for what it shows', (tip, make) => {
  expect(inBag(make() as Holding).openTip()?.constructor.name).toBe(tip);
});

// Here openTip hands the whole job to PublicGame2Fun and has no view to return, unlike the kinds
// above.
test("the second package opens the tip of a child's equipment itself", () => {
  const open = vi.spyOn(getInstance('PublicGame2Fun'), 'getZiNvEquipIntro');
  expect(inBag(childEquip).openTip()).toBeUndefined();
  expect(open).toHaveBeenCalledWith(childEquip);
});

/**
 * Works only while the bag picks PackControl, as it does with usable props or with nothing to do;
 * otherwise there would be no view to return.
 */
function openBag(): PackUi {
  bag().intoPackView();
  settle();
  return getInstance('PackControl').view!;
}
const cells = (view: PackUi) => view.x_list.btnArr as PackListUi[];

test('a tap on a thing opens its tip; beside it, and where there is room, nothing happens', () => {
  hold({ [BOX]: 3, [PEACH]: 1 });
  const view = openBag();
  const popups = getInstance('ViewControl').smallPanel;
  // The usable BOX fills the first cell and PEACH the second, so the third is free. The taps are
  // emitted on the list, with the touched part of the cell as target.
  const [box, , free] = cells(view);
  for (const target of [box!.x_red, free!.x_icon]) view.x_list.emit('tap', { target } as unknown as Touch);
  expect(popups.numChildren).toBe(0);
  view.x_list.emit('tap', { target: box!.x_icon } as unknown as Touch);
  expect(popups.children.map((it) => it.constructor.name)).toEqual(['PackPropTipUi']);
});

test('the open tab follows what the player has, and stays where it was scrolled to', () => {
  // All 70 props are held, enough to make the list scroll.
  hold(Object.fromEntries(tables.propsConfig.map(({ id }) => [id, 1])));
  const view = openBag();
  expect(view.x_tabList.btnArr).toHaveLength(3);
  expect(view.x_emptyBox.visible).toBe(false);
  view.x_list.vScrollBar.value = 60;
  // A changed count redraws the open tab. BOX must vanish without the list jumping back to the
  // top.
  hold({ [BOX]: 0 });
  settle();
  expect(view.x_list.vScrollBar.value).toBe(60);
  expect(cells(view).some(({ info }) => info instanceof PropsModule && info.prop_id === BOX)).toBe(false);
  // The second button is the hero tab, whose index is 2. No shards are held, so the empty notice
  // shows.
  const tab = view.x_tabList.btnArr[1]!.childArr[0]!;
  tab.emit('tap', { target: tab } as Touch);
  expect([view.index, view.x_emptyBox.visible]).toEqual([2, true]);
  const mounts = vi.spyOn(getInstance('MountService'), 'mountDeArr', 'get');
  mounts.mockReturnValue([mountShards]);
  vi.spyOn(getInstance('PublicGame2Fun'), 'getZiNvEquipArr').mockReturnValue([childEquip]);
  // The spies change what the services return without telling anyone, so the view has to be told
  // by hand. The three basic tabs are then joined by shards and child equipment.
  Message.send(MsgCMD.PACK_UPDATA);
  settle();
  expect(view.x_tabList.btnArr).toHaveLength(5);
});
