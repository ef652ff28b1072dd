/*
 * Tests renaming, feedback, the experience bar and the stored screen fit against small tables. The
 * socket and the toasts are replaced by spies, so a test reads what would have been sent or said,
 * and plays the server by calling the recorded handlers itself. Those handlers are called with
 * their recorded owner, because they are methods that need their this.
 */
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { beginGame, endGame } from '../../../../test/support/FakeGame.ts';
import { deploy } from '../../../core/deploy.ts';
import { Http } from '../../../core/Http.ts';
import { renewPlayerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { HttpRequest } from '../../../engine/HttpRequest.ts';
import { loader } from '../../../engine/Loader.ts';
import { store } from '../../../engine/storage.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import '../../../login/LogInService.ts';
import '../../../login/channel/SDKBTMEROLKVET.ts';
import { restoreFit } from '../../../login/screenFit.ts';
import { getExpWidth } from './getExpWidth.ts';

// Static imports are evaluated before this line, so the package loads after the login modules
// above.
await import('../../../login/packages/game.ts');

const [WOMAN, MAN] = [0, 1];
const [FREE, PAID] = [0, 1];
const tips = [21, 142, 143, 144, 145, 157, 159, 160, 206].map((id) => ({ id, text: `tip ${id}` }));
/**
 * The exp of a row is the total at which the level starts: level 2 runs from 100 to 300 and takes
 * 200.
 */
const levels = [
  { id: 1, lv: 1, exp: 0 },
  { id: 2, lv: 2, exp: 100 },
  { id: 3, lv: 3, exp: 300 },
];
const tables = {
  tipsConfig: tips,
  expConfig: levels,
  gameConfig: [{ id: 1, name: 'alter_name', value: '1:1:500' }],
  currencyConfig: [{ id: 1, currencyId: 1, type: 1, name: 'ingots' }],
};

let send: MockInstance;
let toast: MockInstance;
const said = () => toast.mock.calls.map(([text]) => text);
/**
 * Looked up at the call, since beginGame runs only before each test and not when the module loads.
 */
const player = () => getInstance('UserDataModel');
const settings = () => getInstance('SetUserService');

beforeEach(() => {
  beginGame({ tables });
  Object.assign(player(), { petName: '云中君', sexId: MAN, userLv: 1, userExp: 0, renameNum: 0, currencyInfo: [] });
  player().initConfig();
  renewPlayerData();
  // The spies come after the setup, so calls made by the setup are not recorded.
  send = vi.spyOn(SocketControl, 'send').mockImplementation(() => {});
  toast = vi.spyOn(TipsControl, 'show').mockImplementation(() => {});
  // The text file is the list of banned words, here two of them; other paths load nothing.
  vi.spyOn(loader, 'get').mockImplementation((path) => (path.endsWith('.txt') ? '坏蛋,笨蛋' : undefined) as never);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
// The game ends while the spies are still in place, and only then do the real methods return.
afterEach(() => {
  endGame();
  vi.restoreAllMocks();
});

// The request is never answered, so it stays in Http.requestList, and the second getBack finds it
// there. The list is emptied by hand afterwards, or later feedback would be refused as well.
test('a second tap while feedback is on its way sends nothing', () => {
  const post = vi.spyOn(HttpRequest.prototype, 'send').mockImplementation(() => {});
  for (let taps = 0; taps < 2; taps++) settings().getBack(1, 'It stops', '');
  expect([Http.requestList.length, said()]).toEqual([1, ['点击过快']]);
  Http.requestList = [];
  post.mockRestore();
});

// In each case one tip is shown, nothing is sent, and isTaskTouch is true again. The paid case
// fails because the price is 500 and the player starts without any currency.
test.each([
  ['the same name and sex', '云中君', MAN, FREE, 'tip 160'],
  ['nothing', '', MAN, FREE, 'tip 142'],
  ['a sign', '云 中', MAN, FREE, 'tip 206'],
  ['three letters', 'abc', MAN, FREE, '请输入4-12位字符'],
  ['seven characters', '东海之滨钓鱼翁', MAN, FREE, '请输入4-12位字符'],
  ['a banned word', '大坏蛋', MAN, FREE, 'tip 143'],
  ['a price that the player lacks', '青萝', MAN, PAID, 'tip 21'],
])('a name is refused for %s, and the player may try again', (_, name, sex, type, tip) => {
  vi.spyOn(getInstance('ViewControl'), 'addSmallPanel').mockImplementation(() => {});
  settings().getName(name, type, sex);
  expect([said(), send.mock.calls, settings().isTaskTouch]).toEqual([[tip], [], true]);
});

// With no name typed, only the sex changes, and the current name is sent. The second call meets
// the change under way. The reply then takes 500 of the 600 ingots and leaves 100.
test('two quick taps change the name once; the reply says what it cost', () => {
  player().getCurrencyById(1).change(600);
  settings().getName('', PAID, WOMAN);
  settings().getName('', PAID, WOMAN);
  expect(said()).toEqual(['点击过快']);
  const [[command, fields, handler, owner]] = send.mock.calls as [[number, object, () => void, object]];
  expect([command, fields]).toEqual([32100, { petName: '云中君', type: PAID, sexId: WOMAN }]);
  handler.call(owner, ...([{ newName: '云中君', nameCost: '1:1:500' }, fields] as unknown as []));
  expect([player().sexId, player().renameNum, player().getCurrencyNum(1)]).toEqual([WOMAN, 1, 100]);
  expect(settings().isTaskTouch).toBe(true);
});

test('after a refusal by the server the player may try again', () => {
  settings().getName('青萝', FREE, MAN);
  // The fifth argument of send is the handler for a refusal.
  const [, , , owner, refused] = send.mock.lastCall!;
  refused.call(owner, '名字已被使用');
  expect([said(), settings().isTaskTouch, player().petName]).toEqual([['名字已被使用'], true, '云中君']);
});

// Http.send is replaced, so no request stays pending and only the daily count can stop the sixth
// try.
test('feedback needs a kind and words, and ends for the day after five', () => {
  const post = vi.spyOn(Http, 'send').mockImplementation(() => {});
  settings().getBack(0, '', '');
  settings().getBack(1, '', '');
  expect(said()).toEqual(['tip 144', 'tip 145']);
  for (let i = 0; i < 6; i++) {
    settings().getBack(1, 'It stops', '');
    const [, , done, owner] = post.mock.lastCall!;
    // The sixth try adds no call, so the length stays 5 where 6 is expected, and the fifth message
    // isn't completed twice.
    if (post.mock.calls.length === i + 1) done?.call(owner, {} as never, {} as never);
  }
  expect([post.mock.calls.length, said().at(-1)]).toEqual([5, 'tip 157']);
});

// At level 2 with 150 experience, 150 - 100 = 50 are gained of 300 - 100 = 200. Level 9 has no
// row, which getExpWidth tests before it compares with the last level.
test.each([
  ['within a level', 2, 150, { exp: 50, exp1: 200 }],
  ['in the last one', 3, 900, { exp: 1, exp1: 1 }],
  ['in one that the tables lack', 9, 900, undefined],
])('experience %s', (_, userLv, userExp, expected) => {
  Object.assign(player(), { userLv, userExp });
  expect(getExpWidth()).toEqual(expected);
});

// The scale starts at 1, so 1 is also the result when a stored text changes nothing. A stored "0"
// must be taken as a number, not as absent.
test.each([
  ['0.25', 0.25],
  ['0', 0],
  ['', 1],
  ['much', 1],
  ['7', 1],
])('the screen fit "%s" is taken up as %d', (stored, expected) => {
  store('screenFit', stored);
  deploy.scale = 1;
  restoreFit();
  expect(deploy.scale).toBe(expected);
  deploy.scale = 1;
  store('screenFit', '');
});
