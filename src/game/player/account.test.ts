import { expect, test, vi } from 'vitest';
import { DAY } from '../../../standin/area.ts';
import { role } from '../../../standin/areas/player/role.ts';
import { marriage } from '../../../standin/areas/social/marriage.ts';
import { enterGame, reloadPage } from '../../../test/support/enterGame.ts';
import { riseTo } from '../../../test/support/riseTo.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { nativeShell } from '../../engine/platform.ts';

const INGOTS = '1:1';

test('a gift code pays for a second name, a frame and a bubble, which outlast a login', async () => {
  const game = await enterGame({
    has: `${INGOTS}:34`,
    // With one renaming already counted, the name chosen below is the second, which costs ingots.
    prepare: (player) => Object.assign(role(player), { renameNum: 1 }),
  });
  getInstance('SetUserService').getCDK('VIP666');
  await game.closePopUp();

  await game.show(makeView('SetUserName'));
  (await game.view('SetUserName')).x_input.text = '青衫客';
  await game.tap('x_btn');
  await game.until(() => getInstance('UserDataModel').petName === '青衫客');

  const frames = () => getInstance('SelfAvaterBorderService');
  const bubbles = () => getInstance('ChatBubbleService');
  frames().selectId = 2;
  frames().getUnlock(2);
  await game.settle();
  frames().getDress(2);
  await game.settle();
  // `unlock` and `dress` take no id and act on the selected bubble, so it has to be touched first.
  // A second touch would close it and select the worn one again.
  bubbles().setTouch(2);
  bubbles().unlock();
  await game.settle();
  bubbles().dress();
  await game.settle();

  await game.logInAgain();
  expect([game.holds(INGOTS), frames().useId, bubbles().useId]).toEqual([0, 2, 2]);
});

test('the channel hears who enters the game, his new level and his new name', async () => {
  const game = await enterGame({ level: 20 });
  // The spy starts after the first entry, so the only `setRoleInfo` it records is that of the
  // second login, still at level 20.
  const told = vi.spyOn(nativeShell, 'call');
  await game.logInAgain();
  await riseTo(game, 21);
  await game.show(makeView('SetUserName'));
  (await game.view('SetUserName')).x_input.text = '青衫客';
  await game.tap('x_btn');
  await game.settle();
  expect(told.mock.calls.filter(([name]) => name !== 'login')).toEqual([
    ['setRoleInfo', expect.stringContaining('"roleLevel":20')],
    ['upDataLv', '21'],
    ['setName', '青衫客'],
  ]);
});

test('a worn frame that ended while the player was away gives way to the first one', async () => {
  const game = await enterGame();
  const worn = () => [getInstance('SelfAvaterBorderService').useId, getInstance('UserDataModel').dressHeadFrame];
  getInstance('SelfAvaterBorderService').getDress(13);
  await game.settle();
  // Moves the clock without running timers, so the check that runs once a second can't end the
  // frame before the page is loaded again.
  vi.setSystemTime(Date.now() + 3 * DAY);
  await reloadPage(game);
  // Both the service and the model must show frame 1, and so must the server's own record.
  expect([worn(), role(game.player).dressHeadFrame]).toEqual([[1, 1], 1]);
});

test.each([
  ['SetUserBack', () => makeView('SetUserBack'), ['x_kind1', 'x_btn']],
  ['MarriageInfoPanelUi', () => makeView('MarriageInfoPanelUi'), ['x_yesBtn']],
  ['ReviewHeroUi', () => makeView('ReviewHeroUi', 101), ['x_sendBtn']],
] as const)('what was typed into %s outlasts a lost connection, until it is sent', async (name, make, taps) => {
  const game = await enterGame({ prepare: (player) => Object.assign(marriage(player), { partnerId: 0 }) });
  // Runs `make` at each call, so the text is read from a panel opened anew and not from the one it
  // was typed into.
  const open = async () => {
    await game.show(make());
    return (await game.view(name)).x_input;
  };
  (await open()).text = '云海初晴';
  // The connection goes before anything was sent, so the text can only come back from a draft.
  game.player.world.misbehave('drop now');
  await game.passTime(2000);
  await game.logInAgain();
  expect((await open()).text).toBe('云海初晴');
  for (const tap of taps) await game.tap(tap);
  await game.passTime(2000);
  getInstance('ViewControl').removeSmallPanel();
  // Sending has used up the draft, so the panel opens empty.
  expect((await open()).text).toBe('');
});
