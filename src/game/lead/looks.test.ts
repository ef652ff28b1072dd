/*
 * Each test enters a fresh game through `enterGame`, with options for what the player holds and
 * wears, and then drives the fashions, the titles or a screen. Requests are answered only while a
 * test awaits `settle` or another step of the game, so values to compare against are read before
 * the change and the results after it. Most checks compare attack, power or a picture's source
 * with its earlier value or with the config table. Tests about time let the game's clock run with
 * `passTime`.
 */
import { expect, test } from 'vitest';
import { DAY, grant, MINUTE } from '../../../standin/area.ts';
import { wardrobe } from '../../../standin/areas/lead/looks.ts';
import { role } from '../../../standin/areas/player/role.ts';
import { coverWindow } from '../../../test/support/activities.ts';
import { enterGame } from '../../../test/support/enterGame.ts';
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { DB } from '../../ui/widgets/DB.ts';
import { MaterilDataManager } from '../bag/gains/MaterilDataManager.ts';
import { looksOf } from './LeadFashionConfig.ts';
import { UserUi } from './UserUi.ts';

/**
 * The helpers look the service up at each use, because no game has been entered yet when this
 * module loads.
 */
const lead = () => getInstance('LeadActorService');
const fashions = () => getInstance('FashionService');
const titles = () => getInstance('LeadingTitleService');
const fashion = (id: number) => Table.get('leadingActorFashionConfig', id)!;

test('the fashion that was asked for is unlocked and counts at once; wearing it changes only the looks', async () => {
  const game = await enterGame();
  const [{ atk }, head] = [lead(), getInstance('UserDataModel').getMyHead()];
  fashions().propCompose(fashion(4));
  // The selection moves on to 5 before the reply for 4 was awaited. The unlock must still go to 4,
  // so 5 stays locked.
  fashions().select(fashion(5));
  await game.settle();
  expect([fashions().isHave(4), fashions().isHave(5), lead().atk]).toEqual([true, false, atk + 300]);

  fashions().inFashion(4);
  await game.settle();
  // Still 300 more than at the start, not 600: the bonus came with the unlock, and wearing adds no
  // second one.
  expect(lead().atk).toBe(atk + 300);
  expect(getInstance('UserDataModel').getMyHead()).not.toBe(head);
  // A new login shows that the worn fashion was stored with the player and not just set on the
  // screen.
  await game.logInAgain();
  expect(lead().getFashionId()).toBe(4);
});

test('the figure on the idle map puts on the fashion that the player chooses', async () => {
  const game = await enterGame();
  await game.tap('adventureBtn');
  const { lane } = await game.view('AdPanelUi');
  fashions().propCompose(fashion(4));
  await game.settle();
  fashions().inFashion(4);
  await game.settle();
  const { action } = looksOf(fashion(4), getInstance('UserDataModel').sexId);
  expect(lane.lead.figure.user?.loadSource).toBe(action);
});

test('a fashion that has expired adds nothing', async () => {
  const game = await enterGame({
    prepare: (player) => Object.assign(wardrobe(player).fashions, { 2: player.now + DAY }),
  });
  const { atk } = lead();
  // Two minutes more than the day, so that the end has surely passed.
  await game.passTime(DAY + 2 * MINUTE);
  // The fashion still counted when `atk` was read, so its 160 must be gone now.
  expect([fashions().isHave(2), lead().atk]).toEqual([false, atk - 160]);
});

test('spare props of a fashion are taken apart after a question', async () => {
  // The player starts with two of 50:5 and none of 1:1. The 400 at the end thus come from the
  // taking apart alone, 200 for each spare prop.
  const game = await enterGame({ has: '50:5:2#1:1:0' });
  fashions().resolveProp(50, 2, Table.get('propsConfig', 50)!);
  await game.tap('确定');
  expect([game.holds('50:5'), game.holds('1:1')]).toEqual([0, 400]);
});

test('a timed title counts while it lasts, and once when it is unlocked again', async () => {
  const game = await enterGame({ has: '2211:5:2' });
  // First, the veteran's timed frame and skins run out: they count for his power, and mustn't end during the test.
  await game.passTime(8 * DAY);
  const hero = getInstance('HeroService').getBattleHeroInfo()[0]!;
  const { power } = hero;
  const unlock = async () => {
    const { atk } = lead();
    titles().titleInto(3);
    await game.settle();
    // The second call also expects exactly 180 more, which fails if the expired title still
    // counted or if its bonus were added twice.
    expect(lead().atk).toBe(atk + 180);
    expect(hero.power).toBeGreaterThan(power);
  };
  await unlock();
  // Title 1 stays on: unlocking another title doesn't replace the one that is worn.
  expect(titles().getTitleId()).toBe(1);
  await game.passTime(3 * DAY + 2 * MINUTE);
  expect([titles().getTitleData(3), hero.power]).toEqual([undefined, power]);
  await unlock();
});

test('the first title is worn at once; a closed feature shows no red dot', async () => {
  const game = await enterGame({ as: 'beginner', level: 10, has: '55:5:1#50:5:1' });
  // Fashion 2 has its own red dot, as its prop 50:5 is held, but the dots for the whole features
  // stay off while these are closed.
  expect([titles().allRed(), fashions().setRed(), fashions().redOne(2)]).toEqual([false, false, true]);
  titles().titleInto(1);
  await game.settle();
  expect(titles().getTitleId()).toBe(1);
});

test('a figure shows a player on his mount, or a hero, and never both', async () => {
  await enterGame();
  const figure = new UserUi();
  figure.setInfo(0, 2, 1, 1, 1);
  expect([figure.user?.loadSource, figure.isSeated]).toEqual([fashion(2).girlAction, false]);
  // The same figure is used again, so this call must also clear the mount that the first one set.
  figure.setInfo(0, 0, 0, 0, 0, 1, 101);
  expect([figure.user?.loadSource, figure.mountDb]).toEqual([Table.get('heroConfig', 101)?.action, undefined]);
  // The test made this figure itself, outside any screen, so it has to destroy it too.
  figure.destroy();
});

test('the screen of titles lists the active ones first, then those that can be unlocked', async () => {
  const game = await enterGame({ has: '2213:5:1' });
  await game.open('LeadingTitleService');
  expect(game.asked(33096)).toHaveLength(1);
  // Title 5 comes before 4 because the player holds its prop 2213.
  expect(
    titles()
      .getShow()
      .map(({ id }) => id),
  ).toEqual([1, 2, 3, 5, 4, 6]);
});

test('the screen of titles follows what the player holds', async () => {
  const game = await enterGame();
  await game.open('LeadingTitleService');
  titles().select(5);
  await game.sees('0/1');
  // The prop arrives while the screen is open, so only a redraw of the open screen can turn 0/1
  // into 1/1.
  MaterilDataManager.add(grant(game.player, '2213:5:1'), 0);
  await game.sees('1/1');
});

test("the lead's screen follows a title and a fashion that run out", async () => {
  const game = await enterGame({
    prepare(player) {
      const end = player.now + DAY;
      // Fashion 1 has 0 instead of an end and outlasts the day, so it is the one that the lead
      // falls back to when 2 runs out.
      Object.assign(wardrobe(player), { fashions: { 1: 0, 2: end }, titles: { 3: end }, wornTitle: 3 });
      role(player).dressFashion = 2;
    },
  });
  await game.open('LeadActorControl');
  const { x_titleImg, x_heroBox } = await game.view('LeadActorUi');
  const looks = () => [x_titleImg.skin, (x_heroBox.children[0] as DB).loadSource];
  const before = looks();
  // Without this check, the empty title at the end could also mean that none was ever shown.
  expect(before[0]).not.toBe('');
  await game.passTime(DAY + 2 * MINUTE);
  expect(looks()).toEqual(['', looksOf(fashion(1), getInstance('UserDataModel').sexId).largeAction]);
  expect(before[1]).not.toBe(looks()[1]);
});

test('who comes back to the fashions or the titles finds the one that he looked at', async () => {
  const game = await enterGame();
  await game.open('FashionControl');
  const { scrollBar } = (await game.view('FashionUi')).x_list;
  fashions().select(fashion(5));
  scrollBar.value = scrollBar.max;
  await coverWindow(game);
  // The check that `max` is above 0 matters: in a list too short to scroll, the value would equal
  // `max` without anything being remembered.
  expect([fashions().fashionId, scrollBar.max > 0, scrollBar.value]).toEqual([5, true, scrollBar.max]);
  await game.open('LeadingTitleService');
  titles().select(5);
  await coverWindow(game);
  expect(titles().title_id).toBe(5);
});
