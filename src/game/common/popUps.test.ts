/*
 * Drives pop-ups as a player does, in a game that is entered anew for each test: a view is shown,
 * something on it is tapped, and then callbacks, texts or the number of open pop-ups are compared.
 * `has` and the costs are written as `id:type:count`, joined by `#`. Tests that type put a
 * keyboard in place of the page's own and must take the stubbed globals back at the end.
 */
import { expect, test, vi } from 'vitest';
import { grant } from '../../../standin/area.ts';
import { closeAnyView, openAnyView } from '../../../test/support/anyView.ts';
import { enterGame, playServer } from '../../../test/support/enterGame.ts';
import { shownTexts } from '../../../test/support/finder.ts';
import { haveKeyboard, page } from '../../../test/support/typing.ts';
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { ScrollPanel } from '../../engine/ScrollPanel.ts';
import { LoadUtil } from '../../ui/LoadUtil.ts';
import { MaterilDataManager, SILENT } from '../bag/gains/MaterilDataManager.ts';
import { previewAward } from './AwardPreview.ts';
import { AwardStrip } from './AwardStrip.ts';
import { canPay, checkCost, costWords, timesPayable } from './cost.ts';
import { powerWords } from './powerWords.ts';
import { ask } from './Question.ts';

const BOSS_RANK = 31305;
/** Ms after which the effect of a draw is over, and its result shows. */
const EFFECT = 5000;
const popUps = () => getInstance('ViewControl').smallPanel.numChildren;

test.each([
  ['确定', ['yes', 'closed']],
  ['取消', ['closed']],
  ['beside it', ['closed']],
])('a question answered with %s runs %j', async (answer, expected) => {
  const game = await enterGame();
  const calls: string[] = [];
  // Makes a callback that logs its own name, so the order of the calls is checked along with their
  // number.
  const note = (call: string) => () => void calls.push(call);
  await game.show(makeView('BountyTipUI', note('yes'), {}, '是否 <全部> 分解？', true, note('closed')));
  // The angle brackets must reach the screen as text and not be swallowed as markup.
  await game.sees(/<全部>/);
  await game.passTime(1000);
  await (answer === 'beside it' ? game.tapAt(360, 200) : game.tap(answer));
  expect([calls, popUps()]).toEqual([expected, 0]);
});

test('a yes gets its owner and arguments, and may ask the next question on the same scene', async () => {
  const game = await enterGame();
  const thisObj = {};
  // Opens the same kind of view while the first is still being answered. If closing the first took
  // the new one along, the second question would never be seen.
  const callBack = vi.fn(() => game.show(makeView('XianJieMiZongTips', { title: '提示', msg: '再问一次' })));
  await game.show(
    makeView('XianJieMiZongTips', { title: '提示', msg: '是否替换？', callBack, thisObj, param: [7, 'a'] }),
  );
  await game.tap('确定');
  await game.sees('再问一次');
  // `param` is spread into separate arguments, not handed over as one array.
  expect(callBack.mock.calls).toEqual([[7, 'a']]);
  expect(callBack.mock.contexts[0]).toBe(thisObj);
});

test('a tick counts although the answer is no, and then nothing is asked', async () => {
  const game = await enterGame();
  let isOff = false;
  const asking = {
    text: '是否购买？',
    yes: vi.fn(),
    dontAskAgain: { get: () => isOff, set: (on: boolean) => (isOff = on) },
  };
  ask(asking);
  await game.tap('本次登录不再提示');
  await game.tap('取消');
  expect(asking.yes).not.toHaveBeenCalled();
  ask(asking);
  // The tick was stored with the no, so the second `ask` counts as a yes at once: one call, and no
  // pop-up left open.
  expect([asking.yes.mock.calls.length, popUps()]).toEqual([1, 0]);
});

test('a long question makes its pop-up higher', async () => {
  const game = await enterGame();
  await game.show(makeView('BountyTipUI', undefined, undefined, '很长的一句话。'.repeat(20)));
  const { words, room, yes } = (await game.view('BountyTipUI')).question;
  expect(room.height).toBeGreaterThanOrEqual(words.height);
  // The room grows with the words, and the buttons have to move down with it, or the text would
  // run beneath them.
  expect(yes.parent!.edge('y')).toBeGreaterThan(room.y + room.height);
});

test('a cost counts every thing, and the same thing together', async () => {
  const game = await enterGame({ has: '1:1:100#2:1:30' });
  // Held are 100 of 1:1 and 30 of 2:1. A cost of 0 can be paid without end. 60 and 60 add up to
  // 120, too much, although each alone is covered. The last cost would go ten times by the first
  // thing but only twice by the second, so 2 is the answer.
  const costs = ['0', '1:1:100', '1:1:60#1:1:60', '1:1:10#2:1:31', '1:1:10#2:1:15'];
  expect(costs.map((cost) => canPay(cost))).toEqual([true, true, false, false, true]);
  expect(costs.map(timesPayable)).toEqual([Infinity, 1, 0, 0, 2]);
  expect(costWords('1:1:25', 2)).toBe('50元宝');
  expect([checkCost('1:1:50', { times: 2 }), popUps()]).toEqual([true, 0]);
  // Three times the cost takes 3 of the 30 held and 150 of the 100 held, so the message has to
  // name the second thing, not the first.
  expect([checkCost('2:1:1#1:1:50', { times: 3 }), popUps()]).toEqual([false, 1]);
  await game.sees('元宝数量不足');
});

test.each([
  { held: 1000, limitNum: 3, isBuyOne: false, bought: [3] },
  { held: 120, limitNum: -1, isBuyOne: false, bought: [2] },
  { held: 1000, limitNum: -1, isBuyOne: true, bought: [1] },
  { held: 49, limitNum: 3, isBuyOne: false, bought: [] },
  { held: 1000, limitNum: 0, isBuyOne: false, bought: [] },
])('the most of goods at 50: %j', async ({ held, limitNum, isBuyOne, bought }) => {
  const game = await enterGame({ has: `1:1:${held}` });
  const fun = vi.fn();
  await game.show(
    makeView('ShopBuyPanel', { prop: '3:5:1', costProp: '1:1:50', limitNum, limitLab: '', fun, args: [7] }, isBuyOne),
  );
  await game.tap('最大');
  await game.tap('确定');
  // The count follows `args`, hence [7, count]. It is the smaller of the limit and what can be
  // paid: 120 at 50 each buys 2. A limit of -1 sets none, 0 allows nothing, and `isBuyOne` holds
  // it at 1. Where nothing is bought, `fun` must not be called at all.
  expect(fun.mock.calls).toEqual(bought.map((count) => [7, count]));
});

test('tries are priced by their count', async () => {
  const game = await enterGame({ has: '1:1:1000' });
  const fun = vi.fn();
  await game.show(makeView('PublicBuyNumPanel', { costProp: '1:1:70', title: '购买次数', fun, currNum: 0, canNum: 5 }));
  await game.tap('x_addBtn');
  // The tap brings the count to 2, and 2 times 70 is 140.
  await game.sees('140');
  await game.tap('确定');
  expect([fun.mock.calls, popUps()]).toEqual([[[2]], 0]);
});

test('a preview shows its things by name, and their tips', async () => {
  const game = await enterGame();
  previewAward({ award: '1:1:500#3:5:2' });
  await game.sees('元宝');
  await game.tap((await game.view('AwardPreview')).preview.awards.icons[0]!);
  await game.view('TipProp');
});

test.each(['DreamWithRobRank', 'ServerBossRankUI'] as const)(
  'below the ranking of %s stands the player with his power, and a tap on his head shows him',
  async (name) => {
    const game = await enterGame();
    const popUp = makeView(name);
    await game.show(popUp);
    const power = getInstance('PowerUtil').getPlayerPower();
    expect(popUp.own.detail.text).toContain(powerWords(power));
    await game.tap(popUp.own.head);
    await game.view('ArenaEmenyInfoUi');
  },
);

test('a ranking calls itself empty only when its page has come', async () => {
  playServer();
  const game = await enterGame();
  game.loseNext(BOSS_RANK);
  const popUp = makeView('ServerBossRankUI');
  await game.show(popUp);
  await game.passTime(500);
  const nobody = popUp.board.list.emptyText;
  await game.seesNo(nobody);
  // Nothing but this getter changes between the two checks. So the list was empty all along, and
  // only the waiting kept it from saying so.
  const idle = vi.spyOn(LoadUtil, 'isWaiting', 'get').mockReturnValue(false);
  await game.sees(nobody);
  idle.mockRestore();
});

test('an award that is shown again stays where the player has scrolled it', async () => {
  await enterGame();
  // Narrower than its four icons, so that there is something to scroll.
  const strip = new AwardStrip().size(200, 94);
  const scrolledAfter = (award: string) => {
    strip.show(award);
    return strip.children.find((it) => it instanceof ScrollPanel)!.hScrollBar;
  };
  scrolledAfter('1:1:5#2:1:5#3:1:5#4:1:5').value = 80;
  expect(scrolledAfter('1:1:9#2:1:9#3:1:9#4:1:9').value).toBe(80);
  // New counts of the same things keep the position; a different fourth thing makes it another
  // award, which begins at the left again.
  expect(scrolledAfter('1:1:9#2:1:9#3:1:9#5:1:9').value).toBe(0);
  // No view owns this strip, so the test has to clear it away itself.
  strip.destroy();
});

test('tabs that the player has scrolled to stay in sight when something comes into the bag', async () => {
  const game = await enterGame();
  await game.open('PackControl');
  const { hScrollBar } = (await game.view('PackUi')).x_tabList;
  hScrollBar.value = 150;
  // Sent by hand, without a real gain: the refresh that it sets off must leave the scroll position
  // alone.
  Message.send(MsgCMD.PACK_UPDATA);
  await game.settle();
  expect(hScrollBar.value).toBe(150);
});

test.each([
  ['OfficePostAward', '星星数量不足'],
  ['WZWAward', '尚未达到该段位'],
  ['TowerAwardUI', '尚未通关所需层数'],
] as const)('in %s the grey button of an award says %s', async (name, words) => {
  const game = await enterGame();
  await game.show(makeView(name));
  // A grey button must still take taps, or the player would never learn what is missing.
  await game.tap('未达成');
  await game.sees(words);
});

test.each([
  ['PublicBuyNumPanel', '1:1'],
  ['ShopBuyPanel', '1:1'],
  ['YingJieBuyExp', '1:1'],
  ['DefenseBuyPanel', '1:1'],
  ['ExclusiveArtifactTip', '1:1'],
  ['TokensPanel', '1698:5'],
  ['PackSourceUI', '3:5'],
  ['WishHeroAwardUi', '60:5'],
  ['RecruitMountOneUI', '1603:5'],
])('%s follows what the player gains while it is open', async (name, thing) => {
  const game = await enterGame({ has: `${thing}:3` });
  const open = async () => {
    const popUp = openAnyView(name);
    await game.passTime(EFFECT);
    return popUp;
  };
  const popUp = await open();
  const before = shownTexts(popUp);
  MaterilDataManager.add(grant(game.player, `${thing}:9000`), 0, SILENT);
  await game.settle();
  const followed = shownTexts(popUp);
  // The texts are read before this, and the pop-up is closed so that a fresh one can be opened for
  // comparison.
  closeAnyView(popUp);
  expect(followed).not.toEqual(before);
  // A change alone could be a partial refresh. The open pop-up has to read exactly like one that
  // is opened after the gain.
  expect(followed).toEqual(shownTexts(await open()));
});

test('who gains ingots while he chooses or types a count keeps it, and can buy more', async () => {
  const game = await enterGame({ has: '1:1:100' });
  const popUp = makeView('ShopBuyPanel', { prop: '3:5:1', costProp: '1:1:50', limitNum: 9, limitLab: '', fun() {} });
  await game.show(popUp);
  const { input } = popUp.picker;
  // Each gain pays for exactly one more piece at 50.
  const gain = async () => {
    MaterilDataManager.add(grant(game.player, '1:1:50'), 0, SILENT);
    await game.settle();
    return input.text;
  };
  await game.tap('最大');
  // 100 ingots pay for 2. The gain makes 3 possible, but the chosen count stays until the player
  // asks for the most again.
  expect(await gain()).toBe('2');
  await game.tap('最大');
  expect(input.text).toBe('3');
  haveKeyboard();
  await game.tap(input);
  page.element!.type('4');
  // 4 is typed while 150 ingots pay for only 3. The gain within this line makes 200, which covers
  // all 4.
  expect([await gain(), popUp.price.amount.text]).toEqual(['4', '200']);
  page.element!.blur();
  // Otherwise the tests that follow would still find this one's keyboard.
  vi.unstubAllGlobals();
});

test('a typed count is bought for the total that the player has seen', async () => {
  const game = await enterGame({ has: '1:1:1000' });
  const fun = vi.fn();
  const popUp = makeView('ShopBuyPanel', { prop: '3:5:1', costProp: '1:1:50', limitNum: 99, limitLab: '', fun });
  await game.show(popUp);
  const { input } = popUp.picker;
  haveKeyboard();
  await game.tap(input);
  const element = page.element!;
  const shown = () => [input.text, popUp.price.amount.text];
  // The field keeps what was typed, while the total goes by a count within bounds: nothing and 0
  // count as 1, and 9999 as 20, the most that 1000 ingots pay for, although the limit is 99.
  for (const [typed, total] of [
    ['3', '150'],
    ['', '50'],
    ['0', '50'],
    ['9999', '1000'],
  ]) {
    element.type(typed!);
    await game.settle();
    expect(shown()).toEqual([typed, total]);
  }
  // An input method is composing from here on. Its unfinished text has to count as well: 12 at 50
  // is 600.
  element.happens('compositionstart');
  element.type('12');
  await game.settle();
  expect(shown()).toEqual(['12', '600']);

  // The total changes only with the tap.
  element.type('15');
  await game.tap('确定');
  // The first tap buys nothing, because the player has only seen the 600 for 12; it brings the
  // total up to 750. The next tap, with that total in sight, buys the 15.
  expect([fun.mock.calls, shown()]).toEqual([[], ['15', '750']]);
  await game.passTime(100);
  await game.tap('确定');
  expect(fun.mock.calls).toEqual([[15]]);
  vi.unstubAllGlobals();
});
