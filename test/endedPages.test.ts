/** Pages stay open when their activity ends. From then on, nothing on them can be had, and the player reads why. */
import { expect, test, vi } from 'vitest';
import { getInstance } from '../src/core/registry.ts';
import { hitTest } from '../src/engine/hitTest.ts';
import type { Node, Point } from '../src/engine/Node.ts';
import type { Requests } from '../src/schema/types.ts';
import { stage } from '../src/ui/stage.ts';
import { TipsControl } from '../src/ui/TipsControl.ts';
import * as activities from '../standin/areas/activity/ids.ts';
import { endRun } from '../standin/areas/activity/runs.ts';
import { readRequest } from '../tools/schema/server.ts';
import { openActivity } from './support/activities.ts';
import { enterGame, type Game } from './support/enterGame.ts';
import { buttonsOn, shownTexts, topPopUp } from './support/finder.ts';
import { rich } from './support/quickTaps.ts';

/**
 * The pattern has to fit the whole label. A bare number counts from two digits on, as a price
 * does: "68" fits and "6" doesn't, but "6元" does.
 */
const OFFER = /^(领取|免费|激活.*|购买.*|抽.*|兑换|\d\d+|\d+元)$/;
/** The words of buttons that lead to another window. */
const LEADS_AWAY = /^(前往|充值|提升|进入|登台)/;

/**
 * These three are taken out, and what remains is tried as pages.
 */
const { SOUL_STORE, DISPATCH_COUNT, QUICK_IDLE_COUNT, ...withPages } = activities;

/**
 * Reads what lies on top at the spot, which is what a tap there would hit. White space is dropped,
 * so a label spread out with blanks still fits the patterns.
 */
const wordsAt = (spot: Point): string => shownTexts(hitTest(stage, spot)).join('').replace(/\s/g, '');
/**
 * Makes a filter for requests that carry this activity's number. Those without an activityNum
 * never count, so unrelated traffic during a tap does no harm.
 */
const names =
  (activityId: number) =>
  ({ command, body }: { command: number; body: Uint8Array }): boolean => {
    const request: object = readRequest(command as keyof Requests, body);
    return 'activityNum' in request && request.activityNum === activityId;
  };
const pageNow = () => topPopUp() ?? getInstance('PanelControl').selectControl?.view;

/** What the player reads in red, unless it is that the activity has ended. */
const failureIn = ([text, isError]: Parameters<typeof TipsControl.show>) =>
  isError && text !== '活动已结束' ? String(text) : [];
/** How long a pop-up takes to open, in ms. */
const OPENING = 400;

/** Taps each button of a view that offers something, and returns those that still do anything but tell of the end. */
async function offersIn(game: Game, activityId: number, view: Node): Promise<string[]> {
  const found: string[] = [];
  // The caller must have put a spy on TipsControl.show before. This array grows with each call, so
  // remembering its length before a tap is enough to find the tips that came after.
  const { calls } = vi.mocked(TipsControl.show).mock;
  for (const spot of buttonsOn(view)) {
    const words = wordsAt(spot);
    // A button that something else covers, or that the last tap has taken away, would pass the tap
    // on to another node. So the view has to contain what lies at the spot.
    if (!OFFER.test(words) || !view.contains(hitTest(stage, spot))) continue;
    // Old tips are dealt with before the texts are noted, so that they don't blur the comparison.
    // The loop runs over a copy, so that a callBack which takes its tip off the list can't make it
    // skip one.
    for (const tip of [...getInstance('TipsControl').tips]) tip.callBack();
    const [shown, told, asked] = [shownTexts().join(), calls.length, game.network.requests.length];
    await game.tapAt(spot.x, spot.y);
    await game.passTime(100);
    const failures = calls.slice(told).flatMap(failureIn);
    // Neither a tip nor a changed text: the player would tap and learn nothing. This counts as a
    // finding just like a wrong error or a request for the ended activity.
    const isSilent = calls.length === told && shownTexts().join() === shown;
    const requests = game.network.requests.slice(asked).filter(names(activityId));
    if (failures.length || isSilent || requests.length)
      found.push(`"${words}" in ${view.constructor.name} ${failures} ${requests.map(({ command }) => command)}`);
    // Closes what the tap has opened until the view is on top again. If the view is a pop-up
    // itself, the loop stops at it.
    while (topPopUp() && topPopUp() !== view) await game.closePopUp();
  }
  return found;
}

/** Does what `offersIn` does for a page, and also for its other tabs and its pop-ups. */
async function offersAround(game: Game, activityId: number, page: Node): Promise<string[]> {
  const found = await offersIn(game, activityId, page);
  const { calls } = vi.mocked(TipsControl.show).mock;
  // A look is known by its texts. A tab or pop-up that shows the same texts as an earlier one
  // isn't searched again, and the page itself counts as seen from the start.
  const looks = new Set([shownTexts(page).join()]);
  for (const spot of buttonsOn(page)) {
    const words = wordsAt(spot);
    // Offers were tapped by offersIn above, and buttons that lead away would leave the page whose
    // spots this loop still uses.
    if (OFFER.test(words) || LEADS_AWAY.test(words) || !page.contains(hitTest(stage, spot))) continue;
    const told = calls.length;
    await game.tapAt(spot.x, spot.y);
    await game.passTime(OPENING);
    for (const text of calls.slice(told).flatMap(failureIn))
      found.push(`"${words}" in ${page.constructor.name} ${text}`);
    const view = topPopUp() ?? page;
    const look = shownTexts(view).join();
    if (!looks.has(look)) found.push(...(await offersIn(game, activityId, view)));
    looks.add(look);
    while (topPopUp() && topPopUp() !== page) await game.closePopUp();
  }
  return found;
}

const pages = Object.values(withPages);
/** How many pages are tried in one game, because entering it takes time. */
const SHARED = 16;
/**
 * Cuts the pages into groups: 40 would give three, of 16, 16 and 8. Of the two pairs of brackets
 * flatMap takes off one and test.each the other, so that the test gets a whole group as its ids.
 */
const visits = pages.flatMap((_, i) => (i % SHARED ? [] : [[pages.slice(i, i + SHARED)]]));
test.each(visits)('open pages offer nothing once their activities have ended: %s', async (ids) => {
  const game = await enterGame(rich);
  vi.spyOn(TipsControl, 'show');
  const found: string[] = [];
  for (const id of ids) {
    await openActivity(game, id);
    await game.passTime(OPENING);
    const page = pageNow();
    // The page has to be open before its run ends, since the test is about pages that outlive
    // their activity.
    endRun(game.player, id);
    await game.settle();
    const offers = await offersAround(game, id, page!);
    found.push(...offers.map((it) => `${id}: ${it}`));
  }
  expect(found).toEqual([]);
});

test.each([
  ['a count picker', activities.DREAM_BOND_SHOP, '购买', '确定'],
  ['the question about vouchers', activities.SUPER_DISCOUNT, '6元', '是'],
  ['a pop-up with awards', activities.TRAVELS, '等级奖励', '领取'],
])('%s that is open when the activity ends brings nothing any more', async (_, id, opener, button) => {
  const game = await enterGame(rich);
  await openActivity(game, id);
  await game.tap(opener);
  const popUp = topPopUp()!;
  endRun(game.player, id);
  // Counted after the end, so what the page asked for while the activity ran doesn't matter. The
  // tap then has to bring one tip and no request for this activity.
  const asked = game.network.requests.length;
  const tell = vi.spyOn(TipsControl, 'show');
  await game.tap(button, { within: popUp });
  expect(tell.mock.calls.map(([words]) => words)).toEqual(['活动已结束']);
  expect(game.network.requests.slice(asked).filter(names(id))).toEqual([]);
});

test.each([
  [activities.TREASURE, '记录', 'ActivTreaRecord'],
  [activities.LUCKY_WHEEL, 'x_jilu', 'LuckyGuyRank'],
  [activities.CLAW_MACHINE, '记录', 'LuckBabyMachineRecord'],
  [activities.GOLD_TREE, '记录', 'GoldTreeRecordUi'],
  [activities.HERO_TRIAL, '通关记录', 'HeroTrialRecord', '挑战'],
  [activities.HERO_MEMORY, '战斗记录', 'DreamWithRobChallengeRecord', 'x_dreamRobBtn'],
  [activities.HERO_MEMORY, 'x_clickDetails', 'DreamWithRobRank', 'x_dreamRobBtn'],
  [activities.BOSS_CHALLENGE, '排行榜', 'ChallengeTrialRank'],
  [activities.STAR_BOSS, '排行', 'ZhaiXingQiTanRankUI'],
  [activities.OFFERING_COUNT, '排行', 'SacrificePanel'],
  [activities.DRAFT_RELAY, '排行榜', 'XianJieMiZongRank'],
  [activities.WAVES, '排行', 'XianJieMiZongRank'],
] as const)(
  'what %d tells of the past can still be read after its end: %s',
  async (id, button, popUp, way?: string) => {
    const game = await enterGame();
    await openActivity(game, id);
    // Some buttons stand behind another one, the optional fourth entry of a row. It is tapped
    // while the activity still runs.
    if (way) await game.tap(way);
    endRun(game.player, id);
    await game.settle();
    // The spy comes after the end has settled, so a message about the end itself isn't counted.
    // Reading the past must bring no tip at all.
    const tell = vi.spyOn(TipsControl, 'show');
    await game.tap(button);
    await game.view(popUp);
    await game.settle();
    expect(tell.mock.calls).toEqual([]);
  },
);
