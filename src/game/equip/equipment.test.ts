/*
 * Plays the equipment screens against a simulated server and checks what the player sees, what the
 * server is asked and how the pieces and heroes stand afterwards. Each test enters a game of its
 * own, directly or through openPanel, and then taps on the screen or calls the services. Replies
 * come later, so a test waits with settle, or for a text, before it checks their effect. The
 * services are fetched from the registry at each use.
 */
import { expect, test, vi } from 'vitest';
import { grant } from '../../../standin/area.ts';
import { divineId, ordinaryId } from '../../../standin/areas/equip/kinds.ts';
import { piecesOf } from '../../../standin/areas/equip/pieces.ts';
import { coverWindow } from '../../../test/support/activities.ts';
import { enterGame, playServer } from '../../../test/support/enterGame.ts';
import { shownDots } from '../../../test/support/finder.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { MaterilDataManager, SILENT } from '../bag/gains/MaterilDataManager.ts';

/** Two heroes of the veteran's line-up: one wears a whole suit, the other nothing. */
const [DRESSED, BARE] = [102, 206];

const equipment = () => getInstance('EquipService');
const hero = (heroId: number) => getInstance('HeroService').getHeroDataById1(heroId)!;
const power = () => getInstance('PowerUtil').getPlayerPower();
const ofKind = (kind: number) => equipment().equipArr.filter(({ equipId }) => equipId === kind);
/**
 * Looked up anew at each call: after a change it is the weapon worn now, not the one from before.
 */
const wornWeapon = () => equipment().getById(hero(DRESSED).equip1)!;

async function openPanel(setUp?: Parameters<typeof enterGame>[0]) {
  const game = await enterGame(setUp);
  // The hero is selected before the panel opens, so that it starts with the one who wears a suit.
  getInstance('HeroService').setSelectHeroId(DRESSED);
  await game.open('EquipControl', undefined);
  return game;
}

test('one tap dresses a hero and raises the power; another takes everything off', async () => {
  const game = await enterGame();
  // oneKeyDress takes no hero as an argument and works on the selected one, so the bare hero has
  // to be selected first.
  getInstance('HeroService').setSelectHeroId(BARE);
  const before = power();
  expect(equipment().onekeyRed(hero(BARE))).toBe(true);
  equipment().oneKeyDress();
  await game.settle();
  const worn = equipment().getArrByHero(hero(BARE));
  expect(worn.map(({ is_dress }) => is_dress)).toEqual([1, 1, 1, 1, 1, 1]);
  expect(power()).toBeGreaterThan(before);
  expect(equipment().onekeyRed(hero(BARE))).toBe(false);

  equipment().oneKeyNoDress();
  await game.settle();
  // `worn` still holds the objects from before, so this shows that those very pieces were marked
  // as taken off.
  expect(worn.some(({ is_dress }) => is_dress)).toBe(false);
  expect(power()).toBe(before);
});

test('a suit adds to its wearer, and its last step goes with one piece', async () => {
  const game = await openPanel();
  // Copied as a number now, since the hero's own value drops once the weapon is off.
  const { critiDamage } = hero(DRESSED);
  const own = wornWeapon().critiDamage;
  await game.tap('属性');
  await game.tap('卸下');
  // The loss has two parts, the weapon's own value and 15 from the last step of the suit. If the
  // weapon gives 5, the hero must lose 20.
  expect(critiDamage - hero(DRESSED).critiDamage).toBe(15 + own);
});

test('the percentages of a piece raise the piece, not its wearer', async () => {
  await enterGame();
  const { atk } = hero(DRESSED);
  // Written straight into the worn piece, then the hero is recomputed. Were the 50 taken for a
  // percentage of the hero, his `atk` would rise here.
  wornWeapon().atkPercent = 50;
  getInstance('HeroService').refreshPower(hero(DRESSED));
  expect(hero(DRESSED).atk).toBe(atk);
});

test('the choice of a piece filters by suit and puts it on in place of the old one', async () => {
  const game = await openPanel();
  // Kept because wornWeapon() returns the new piece after the change, while the old one must be
  // seen to be off.
  const old = wornWeapon();
  await game.show(makeView('EquipChooseUI', 1));
  await game.tap('套装');
  await game.tap('玄武');
  await game.tap('套装');
  const ofSuit = equipment().equipArr.filter(({ type, suitId }) => type === 1 && suitId === 2);
  // Compared as sets, because the order of the rows does not matter here.
  expect(new Set((await game.view('EquipChooseUI')).x_list.array)).toEqual(new Set(ofSuit));
  await game.tap('神兵');
  await game.tap('穿戴', { nth: 0 });
  expect([old.is_dress, wornWeapon().isDivine]).toEqual([0, true]);
});

test.each([
  ['EquipChooseUI', () => makeView('EquipChooseUI', 1)],
  ['EquipClassPanel', () => makeView('EquipClassPanel', '1:2')],
  ['EquipComposeChooseUi', () => makeView('EquipComposeChooseUi', { role: 'material', classLv: 2 })],
] as const)('%s lists a piece that comes while it is open', async (name, make) => {
  const game = await enterGame();
  await game.show(make());
  const { x_list: list } = await game.view(name);
  const before = list.array.length;
  // A class 1 weapon fits all three windows: the choice for slot 1, the cost of two class 1
  // pieces, and the material for reaching class 2.
  grant(game.player, `${divineId(1, 1)}:6:1`);
  // The grant changes the player on the server's side; this push carries the new list to the game.
  game.player.push(1000207, { equip: piecesOf(game.player) });
  await game.settle();
  expect(list.array).toHaveLength(before + 1);
});

test('a level brings a new attribute; a double tap sends once, and a refusal frees the button', async () => {
  const game = await openPanel();
  const before = power();
  // The tap below is sent but refused, so the weapon stays at level 2 until the calls after it.
  game.refuseNext(20102);
  await game.tap('x_lvBtn');
  equipment().upLv(wornWeapon());
  equipment().upLv(wornWeapon());
  await game.settle();
  await game.sees('+2 → +3');
  // Two requests: the refused tap and the first upLv. The second upLv falls into the time when the
  // first is under way and sends nothing, so the level goes from 2 to 3 and not to 4.
  expect([game.asked(20102).length, wornWeapon().lv, wornWeapon().minorAttArr.length]).toEqual([2, 3, 3]);
  expect(power()).toBeGreaterThan(before);
});

test('without the last thing of its cost a level is not asked for', async () => {
  // The last number is the amount held, so the player starts with none of this item.
  const game = await openPanel({ has: '2:1:0' });
  await game.tap('x_lvBtn');
  await game.sees('强化材料不足');
  expect([game.asked(20102), equipment().equipLvRed(wornWeapon())]).toEqual([[], false]);
});

test('a wash changes nothing until it is taken over', async () => {
  const game = await openPanel();
  const before = power();
  await game.tap('洗炼');
  await game.tap('x_washBtn');
  // Two different buttons tapped in quick succession must not bring up the notice about tapping
  // too fast.
  expect(game.texts()).not.toContain('点击过快');
  const rolled = wornWeapon().washMinorAttArr;
  expect([rolled.length, power()]).toEqual([2, before]);
  await game.tap('替换');
  // The rolled attributes have become the piece's own, and the pending result is cleared.
  expect([wornWeapon().minorAttArr, wornWeapon().washMainAttArr]).toEqual([rolled, undefined]);
});

test('the panel asks for missing material, and raises the class with it', async () => {
  const game = await openPanel();
  await game.tap('升阶');
  // With no material picked this tap opens the choice; the same button raises the class further
  // down, once two pieces are in.
  await game.tap('x_classBtn');
  await game.tap('一键放入');
  await game.sees('已选择: 2/2');
  await game.tap('确定');
  await game.tap('x_classBtn');
  await game.sees('升阶成功');
  // The player starts with three weapons of this kind: one is raised and two are used up, which
  // leaves none.
  expect([wornWeapon().equipId, ofKind(divineId(1, 1))]).toEqual([divineId(2, 1), []]);
});

test('a worn weapon that is used up leaves its slot, and its power goes with it', async () => {
  const game = await enterGame();
  await game.open('EquipComposeControl');
  const before = power();
  await game.tap('二阶');
  const [worn, raised, spare] = ofKind(divineId(1, 1));
  equipment().chooseToRaise(raised!.id, [worn!.id, spare!.id]);
  await game.tap('x_okBtn');
  // The hero is 0 because nobody wears the raised weapon, even though one piece of the material
  // was worn.
  expect(game.asked(20109)).toMatchObject([{ heroId: 0, costEquipIds: `${worn!.id}#${spare!.id}` }]);
  expect(hero(DRESSED).equip1).toBe(0);
  expect(power()).toBeLessThan(before);
});

test('who comes back to the compose screen finds the weapon that he left, also where its slot has another', async () => {
  // The next line rewrites a table row, so this game needs tables that it does not share with
  // other tests.
  const game = await enterGame({ hasOwnTables: true });
  // Now two kinds of class 2 share slot 3. The search by slot would take the later of them, so the
  // chosen kind comes back only if its id is tried first.
  Object.assign(Table.get('equipConfig', divineId(2, 4))!, { type: 3 });
  await game.open('EquipComposeControl');
  await game.tap('二阶');
  equipment().selectKind(divineId(2, 3));
  await coverWindow(game);
  expect(equipment().sel_art).toBe(divineId(2, 3));
});

test('a composed weapon enters the bag once, and the server hears of it', async () => {
  const game = await enterGame();
  // The spy has to be in place before the weapon is made, or it would miss the message.
  const chat = vi.spyOn(getInstance('ChatService'), 'recvScoketMsg');
  await game.open('EquipComposeControl');
  await game.tap('x_okBtn');
  await game.sees('合成成功');
  // Three at the start and the new one; a weapon that entered twice would make five.
  expect(ofKind(divineId(1, 1))).toHaveLength(4);
  expect(chat).toHaveBeenCalledWith(
    expect.objectContaining({ text: expect.stringMatching(/昆吾剑.*::href=1$/), jumpType: 1003 }),
    4,
  );
});

test('a locked piece survives recycling; an unknown id in the reply stops nothing', async () => {
  playServer();
  const game = await enterGame();
  const [kept, other] = [ofKind(ordinaryId(1, 1, 1))[0]!, ofKind(ordinaryId(1, 2, 1))[0]!];
  await game.show(makeView('PackEquipTipUi', { equip: kept }));
  // The lock comes before canRecovery collects the ids, since recovery works from the string that
  // it returns.
  await game.tap('x_lock');
  await game.tap('确定');
  equipment().recovery(equipment().canRecovery([true]).idStr);
  await game.settle();
  expect(equipment().equipArr.filter(({ quality }) => quality === 1)).toEqual([kept]);

  // Builds a reply for two ids. The -1 belongs to no piece and stands first, so the handler must
  // get past it to reach the real one.
  const lock = (isLock: number) =>
    [-1, other.id].map((id) => ({ ...other, id, isLock, minorAttributeIds: '', washMinorAttributeIds: '' }));
  equipment().lockCall({ updataEquipList: lock(1) });
  expect(other.is_lock).toBe(1);
  equipment().lockCall({ updataEquipList: lock(0) });
});

test('a piece of the bag is levelled without a hero, after one question', async () => {
  const game = await enterGame();
  const piece = ofKind(ordinaryId(1, 3, 2))[0]!;
  await game.show(makeView('PackEquipTipUi', { equip: piece }));
  await game.tap('培养');
  await game.tap('x_lvBtn');
  await game.tap('确定');
  await game.closePopUp();
  await game.tap('x_lvBtn');
  // The question came with the first tap alone, and the second went through without it. The
  // request names hero 0, as nobody wears the piece.
  expect([piece.lv, game.asked(20102)[0]?.heroId]).toEqual([2, 0]);
});

test('the tip of a worn piece leads to the panel, which refuses a hero who wears nothing', async () => {
  const game = await enterGame();
  getInstance('HeroService').setSelectHeroId(DRESSED);
  const helm = equipment().getById(hero(DRESSED).equip2)!;
  await game.show(makeView('EquipDressUI', helm));
  await game.tap('培养');
  const heads = (await game.view('EquipUI')).x_heroList;
  await game.tap('x_icon', { within: heads.cellAt(heads.array.indexOf(hero(BARE)))! });
  await game.sees('这位英雄还没有穿戴装备');
  // Without an id getById gives the selected piece, which is still the helm because the other hero
  // was refused.
  expect(equipment().getById()).toBe(helm);
});

test('the tip of a worn piece tells what its levels have added, and lights the steps that its suit has reached', async () => {
  const game = await enterGame();
  const litSteps = async () => {
    await game.show(makeView('PackEquipTipUi', { equip: equipment().getById(hero(DRESSED).equip2)! }));
    const { markup } = (await game.view('PackEquipTipUi')).x_suitLab;
    // Each step of the suit shows up as one `bold` mark, "1" if it is reached and "0" if not.
    return [...markup.matchAll(/bold="(\d)"/g)].map(([, isLit]) => isLit);
  };
  expect(await litSteps()).toEqual(['1', '1', '1']);
  await game.sees(/^\D+\+\d+（\+\d+）$/);
  await game.closePopUp();
  equipment().noDressEquip(wornWeapon());
  await game.settle();
  expect(await litSteps()).toEqual(['1', '1', '0']);
});

test('who has looked at another hero comes back to the piece that he left', async () => {
  const game = await enterGame();
  const reserve = getInstance('HeroService')
    .getAllHeroData()
    .find((it) => !it.getIsBattle())!;
  getInstance('HeroService').setSelectHeroId(reserve.heroId);
  equipment().oneKeyDress();
  await game.settle();
  // The second piece is taken on purpose: a fallback to the first one would then be noticed.
  const [, piece] = equipment().getArrByHero(reserve);
  await game.show(makeView('PackEquipTipUi', { equip: piece! }));
  await game.tap('培养');
  // Another hero is selected while the window is covered, yet the same piece must be selected
  // after the return.
  await coverWindow(game, () => getInstance('HeroService').setSelectHeroId(BARE));
  expect(equipment().getById()).toBe(piece);
});

test('a beginner puts his first piece into an empty slot', async () => {
  const game = await enterGame({ as: 'beginner', level: 3 });
  await game.open('EquipControl', undefined);
  await game.tap('武器');
  await game.tap('穿戴');
  await game.sees('青铜长剑');
  expect([equipment().getEquipNum(10), equipment().getById()?.type]).toEqual([1, 1]);
});

test("the red dots of the heroes' heads follow what the player gains", async () => {
  const game = await openPanel({ has: '2:1:0' });
  const { x_heroList: heads } = await game.view('EquipUI');
  // A function, because the dots are counted twice: with none of the item, and after the gain
  // while the panel stays open.
  const hasDots = () => shownDots(heads).length > 0;
  const before = hasDots();
  MaterilDataManager.add(grant(game.player, '2:1:9000000'), 0, SILENT);
  expect([before, hasDots()]).toEqual([false, true]);
});
