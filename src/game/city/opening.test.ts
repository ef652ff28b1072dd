/*
 * Checks that what a new level, a cleared checkpoint or a new day unlocks shows at once, in
 * windows that are already open as well as in icons, tabs and mails. A typical test enters a game
 * just below a threshold, looks, crosses it with riseTo or by passing time, and looks again. The
 * first look matters, since it proves that the feature wasn't there already. Some tests also count
 * requests, to catch those sent too early or twice.
 */
import { expect, test } from 'vitest';
import { LEVEL_SPRINT } from '../../../standin/areas/activity/ids.ts';
import { adventure } from '../../../standin/areas/adventure/progress.ts';
import { staleness } from '../../../test/seams/freshPage.ts';
import { openActivity } from '../../../test/support/activities.ts';
import { enterGame, playServer } from '../../../test/support/enterGame.ts';
import { addSight, changesBetween, type Sights } from '../../../test/support/everyWindow.ts';
import { shownNodes } from '../../../test/support/finder.ts';
import { riseTo } from '../../../test/support/riseTo.ts';
import { DAY } from '../../core/calendar.ts';
import { getInstance } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import { mailTab } from '../social/mail/MailInfo.ts';

const THRONE_WAR = 33501;

test('a new level opens doors in the hub of trials while the player looks at it', async () => {
  const game = await enterGame({ as: 'beginner', level: 43 });
  await game.open('TrialControl');
  const { button, lock } = (await game.view('TrialUi')).door6;
  expect([button.skin, lock.visible]).toEqual(['Secret/secret_trial3_0.png', true]);
  await riseTo(game, 44);
  expect([button.skin, lock.visible]).toEqual(['Secret/secret_trial3.png', false]);
});

test.each([
  ['trials', 5, 20],
  ['contests', 204, 15],
  ['summons', 1602, 28],
] as const)('a task leads to the %s no sooner than their own button', async (_, skip, level) => {
  const game = await enterGame({ level: level - 1 });
  // One level short, the jump just brings a message with the level needed, and selectControl stays
  // undefined; at the level itself the same jump selects a control.
  getInstance('PackService').jumpView(skip);
  await game.sees(`${T.NEEDPLAYERLV}${level}`);
  expect(getInstance('PanelControl').selectControl).toBeUndefined();
  await riseTo(game, level);
  getInstance('PackService').jumpView(skip);
  expect(getInstance('PanelControl').selectControl).toBeDefined();
});

test('a contest that opens is asked at once for what the hub shows of it', async () => {
  const game = await enterGame({ level: 49 });
  await game.open('ChallengeControl');
  expect(game.asked(THRONE_WAR)).toHaveLength(0);
  await riseTo(game, 50);
  expect(game.asked(THRONE_WAR)).toHaveLength(1);
  // The window was opened before the rise and isn't opened again, so the entry for id 8 must have
  // been refreshed in place.
  const { x_list } = await game.view('ChallengeUi');
  expect(x_list.array).toContainEqual(expect.objectContaining({ id: 8, openLab: '' }));
});

test.each([
  ['the daily pass', 31844, 15],
  ['the trial pass', 33701, 30],
  ['the vault of the treasure store', 33094, 22],
  ['the hero trial', 31819, 20],
] as const)('%s is asked about when it opens, and not before', async (_, command, level) => {
  const game = await enterGame({ level: level - 1 });
  expect(game.asked(command)).toHaveLength(0);
  await riseTo(game, level);
  // Exactly one request: reaching the level must neither miss it nor repeat it.
  expect(game.asked(command)).toHaveLength(1);
});

test('after many levels, the game knows what a page does that is loaded then', async () => {
  playServer();
  const game = await enterGame({ level: 10 });
  await riseTo(game, 80);
  expect(await staleness(game, async () => new Map())).toEqual([]);
});

test('a feature that a new level opens has its tab in the open window at once', async () => {
  const game = await enterGame({ as: 'beginner', level: 15 });
  await game.open('LeadActorControl');
  // A function, because the nodes have to be searched again after the rise.
  const hasTitles = () => shownNodes().some(({ name }) => name === 'tabLeadingTitleService');
  expect(hasTitles()).toBe(false);
  await riseTo(game, 16);
  expect(hasTitles()).toBe(true);
});

test('what a new level opens has its icon at once, and the icons make room for the button of dispatch', async () => {
  const game = await enterGame({ as: 'beginner', level: 8 });
  const icons = () => getInstance('NavigationBarUi').topUi.activityNode.btns;
  const before = icons().length;
  await riseTo(game, 20);
  await game.passTime(1000);
  expect(icons().length).toBeGreaterThan(before);
  await game.tap('adventureBtn');
  // The number is copied before the rise, as the first button may be moved or replaced by then.
  // The icons go 88 to the left when level 24 brings the button of dispatch.
  const { x } = icons()[0]!;
  await riseTo(game, 24);
  await game.passTime(1000);
  expect(icons()[0]!.x).toBe(x - 88);
});

test.each([
  ['the daily dungeons', 'DayCopyService', 23, 28],
  ['the chapters of legends', 'HeroesTriedChapterControl', 49, 50],
  ['the level sprint', 'GradeSprintService', 59, 60],
  ['a line-up', 'HeroDmblControl', 27, 28],
  ['dispatch', 'BountyService', 29, 30],
  ['the item store', 'PropShopControl', 19, 20],
] as const)('%s: a new level shows at once what it opens', async (_, name, from, to) => {
  const game = await enterGame({ level: from });
  // An activity and a line-up need more than a control's name to be opened: an activity id and the
  // kind of line-up.
  const open = async () => {
    if (name === 'GradeSprintService') await openActivity(game, LEVEL_SPRINT);
    else if (name === 'HeroDmblControl') getInstance('FightDmblService').openDmblView(HeroDmblCMD.JJCATTACK);
    else await game.open(name);
  };
  // The default map is made anew for each call, so the sights before and after the rise stay
  // separate and can be compared.
  const look = async (sights: Sights = new Map()) => {
    await addSight(sights, game, getInstance(name));
    return sights;
  };
  await open();
  const before = await look();
  await riseTo(game, to);
  const after = await look();
  getInstance('PanelControl').removeAll();
  await open();
  // The rise has to change the open window, and opening it afresh must then show nothing
  // different. So a window that updates just in part fails at the second check.
  expect(changesBetween(before, after)).toHaveLength(1);
  expect(changesBetween(after, await look())).toEqual([]);
});

test('the gift for a feature that a new level opens lies in the mailbox at once', async () => {
  const game = await enterGame({ as: 'beginner', level: 14 });
  const titles = () =>
    getInstance('MailService')
      .getMailData(mailTab.all)
      .map((mail) => mail.showTitle);
  expect(titles()).not.toContain('竞技场已开启');
  await riseTo(game, 15);
  expect(titles()).toContain('竞技场已开启');
});

test('a cleared checkpoint opens its door in the hub of trials at once', async () => {
  const game = await enterGame({ as: 'beginner', level: 20 });
  await game.open('TrialControl');
  const { lock } = (await game.view('TrialUi')).door1;
  expect(lock.visible).toBe(true);
  // The server's record and the client's service get the same checkpoint, 25, and refreshTask then
  // makes the hub look at it again.
  adventure(game.player).checkpoint = getInstance('AdService').level = 25;
  getInstance('AdService').refreshTask();
  expect(lock.visible).toBe(false);
});

test('the bars announce the next feature as soon as a checkpoint has opened the last', async () => {
  const game = await enterGame({ as: 'beginner', level: 30 });
  const announced = () => getInstance('NavigationBarUi').x_featureforetell.skin;
  // Both features are picked before the checkpoint is cleared, as the list of coming features may
  // move on afterwards.
  const [next, after] = getInstance('FeatureforetellService').getOpenArr();
  expect(announced()).toBe(next!.feature.openIcon);
  // One past the feature's checkpointId, so that this checkpoint itself counts as cleared.
  adventure(game.player).checkpoint = getInstance('AdService').level = next!.feature.checkpointId + 1;
  getInstance('AdService').refreshTask();
  expect(announced()).toBe(after!.feature.openIcon);
});

test('a new day of the server opens its door in the hub of trials, also while the page sleeps over one', async () => {
  const game = await enterGame({ as: 'beginner', level: 40 });
  await game.open('TrialControl');
  const { lock } = (await game.view('TrialUi')).door7;
  expect(lock.text).toBe('开服第3天解锁');
  // The time to the next midnight, a full day and one second pass in a single frame, so two day
  // changes fall together and the first day of the server becomes the third.
  await game.passFrame(TimeUtil.getTimeToZeroPoint() + DAY + 1000);
  expect(lock.visible).toBe(false);
});

test('the icon of an activity goes as soon as the last of its runs is over', async () => {
  const game = await enterGame();
  const { activityNode } = getInstance('NavigationBarUi').topUi;
  const icon = activityNode.btns[3]!.info![1];
  const activities = getInstance('AllActivityService');
  const runs = activities.activityArr.filter((run) => activities.activityIdIsInHome(run.activityId, icon));
  const ends = runs.map(({ overTime }) => overTime);
  // Each run now ends in 5 seconds: the icon must still be there after 4 and be gone after 7.
  for (const run of runs) run.overTime = TimeUtil.now() + 5000;
  const isThere = () => activityNode.btns.some(({ info }) => info?.[1] === icon);
  await game.passTime(4000);
  expect(isThere()).toBe(true);
  await game.passTime(3000);
  expect(isThere()).toBe(false);
  // The runs themselves were altered above, so their saved ends are put back by index.
  for (const [i, run] of runs.entries()) run.overTime = ends[i]!;
});
