/** A new player on a server whose operator has guides of his own. He taps where the hand points, and nothing else. */
import { expect, test, vi } from 'vitest';
import { getInstance } from '../../src/core/registry.ts';
import { SocketControl } from '../../src/core/SocketControl.ts';
import { checkpointKind } from '../../src/game/adventure/checkpoints.ts';
import { OpenService } from '../../src/game/city/OpenService.ts';
import { starts, trigger } from '../../src/game/guide/GuideCMD.ts';
import { type Step, stepLists } from '../../src/game/guide/steps.ts';
import type { Requests } from '../../src/schema/types.ts';
import { BATTLE, CITY } from '../../src/ui/mainViews.ts';
import { DAY } from '../../standin/area.ts';
import { adventure } from '../../standin/areas/adventure/progress.ts';
import { arenaToday } from '../../standin/areas/arena/arena.ts';
import { story } from '../../standin/areas/guide/stories.ts';
import { recruits } from '../../standin/areas/recruit/heroes.ts';
import { realm } from '../../standin/areas/secretrealm/realm.ts';
import { held, itemKinds, pay } from '../../standin/server/items.ts';
import type { Player } from '../../standin/server/players.ts';
import { rowsOf, setting } from '../../standin/server/tables.ts';
import { type Beginning, enterGame, type Game, reloadPage } from '../support/enterGame.ts';
import { topPopUp } from '../support/finder.ts';
import { followGuide } from '../support/followGuide.ts';
import { haveGuides } from '../support/haveGuides.ts';
import { riseTo } from '../support/riseTo.ts';
import { winCheckpoint } from '../support/winCheckpoint.ts';

const numberOf = (guideId: number): number => (guideId > 9999 ? Math.floor(guideId / 10) : guideId) - 1000;
/** The numbers of the guides that have steps. */
export const guides = [...new Set(Object.keys(stepLists()).map((id) => numberOf(Number(id))))].sort((a, b) => a - b);
const stepsOf = (guide: number): Step[] =>
  Object.entries(stepLists()).flatMap(([id, steps]) => (numberOf(Number(id)) === guide ? steps : []));
/** Guides that belong to a fight. */
const OF_FIGHT = [17, 38];
/** Guides that lead to the next checkpoint. */
const TO_NEXT_FIGHT = [1, 2, 3, 8, 9];

type Place = 'level' | 'checkpoint' | 'story';
const mishaps = ['none', 'done already', 'no means', 'new page', 'quiz', 'chest'] as const;
export type Mishap = (typeof mishaps)[number] | { lost: keyof Requests };

const MOST_TAPS = 16;
const HALFWAY = 3;
const LONG = 600_000;
/** Commands that the client sends by itself: the guide's progress, the heartbeat, and the income of each minute. */
const BY_THEMSELVES: readonly number[] = [33080, 10035, 32001];

const guide = () => getInstance('PlotGuideService');

/** Takes away all that the player holds, and all that is free. */
function loseAll(player: Player): void {
  arenaToday(player).free = Number(setting('arena_free_challenge'));
  recruits(player).senior.freeTime = player.now + DAY;
  for (const income of [adventure(player), realm(player)]) income.since = player.now;
  for (const [type, { ids, take }] of itemKinds) {
    if (!take) continue;
    const all = typeof ids === 'function' ? ids() : typeof ids === 'string' ? rowsOf(ids).map(({ id }) => id) : ids;
    for (const id of all) {
      const num = held(player, id, type);
      if (num > 0) pay(player, `${id}:${type}:${num}`);
    }
  }
}

/** A guide, and what happens to a player whom it leads. */
export interface Lesson {
  number: number;
  /** The event at which the operator's table starts the guide. */
  place?: Place;
  mishap?: Mishap;
  /** How many ms away his server is. */
  lag?: number;
}

/** The player when the guide begins, with the next checkpoint that it is to find. */
export const newcomer = (lesson: Lesson): Beginning => ({ guided: true, prepare: (player) => prepare(player, lesson) });
function prepare(player: Player, { place, mishap }: Lesson): void {
  if (mishap === 'no means') loseAll(player);
  const kind = mishap === 'quiz' || mishap === 'chest' ? mishap : 'fight';
  const { fight: usual, [kind]: wanted } = checkpointKind;
  const rows = rowsOf('checkpointConfig');
  const next = rows.findIndex(({ id, type }, i) => id > 41 && type === wanted && rows[i - 1]?.type === usual) + 1;
  adventure(player).checkpoint = place === 'checkpoint' ? next - 1 : next;
}

/** Brings about the event that starts the guide. */
async function reach(game: Game, place: Place): Promise<void> {
  if (place === 'checkpoint') await winCheckpoint(game);
  else await riseTo(game, getInstance('UserDataModel').userLv + 1);
}

/** Lets the player follow the guide to its end, through a lost connection or a fight if need be. */
async function follow(game: Game): Promise<string[]> {
  const isOver = () => !guide().getGuidForce() || SocketControl.isClose;
  const tapped: string[] = [];
  do {
    if (SocketControl.isClose) await game.logInAgain();
    tapped.push(...(await followGuide(game, isOver, MOST_TAPS)));
    await game.passTime(2000);
    if (getInstance('ViewControl').viewType === BATTLE) await endFight(game);
  } while (!isOver() || SocketControl.isClose);
  return tapped;
}
async function endFight(game: Game): Promise<void> {
  const service = getInstance('FightControl').getFightService();
  service.jumpOver();
  await game.until(() => !service.isFighting, 'the end of his fight', LONG);
  await game.passTime(1000);
}

/** The guide is over and holds the player no longer: he goes to the city and looks into his bag. */
async function playsOn(game: Game): Promise<void> {
  const views = getInstance('ViewControl');
  const closeAll = async () => {
    while (topPopUp()) await game.closePopUp();
  };
  await closeAll();
  views.setMainView(CITY);
  await game.passTime(2000);
  await closeAll();
  expect(guide().getGuidForce(), 'another guide').toBe(false);
  await game.tap('x_packBtn');
  await game.tap('材料');
}

interface Led {
  /** What the player has tapped. */
  way: string[];
  /** Features without which a button on his way doesn't work, though the guide doesn't wait until they are unlocked. */
  forgotten: number[];
  /** The commands that the client has sent meanwhile. */
  asked: (keyof Requests)[];
}

/** Brings a player to the event that starts a guide, lets him follow the guide to its end, and play on. */
export async function beLed(game: Game, { number, place = 'level', mishap, lag = 0 }: Lesson): Promise<Led> {
  const event =
    place === 'checkpoint'
      ? { triggerType: trigger.checkpointCleared, triggerParam: getInstance('AdService').level }
      : { triggerType: trigger.levelUp, triggerParam: getInstance('UserDataModel').userLv + 1 };
  const afterStory = { triggerType: trigger.storyOver, triggerParam: story.helper };
  const start = place === 'story' ? afterStory : event;
  haveGuides({ ...start, type: starts.guide, typeId: number }, { ...event, type: starts.story, typeId: story.helper });
  game.network.lag = lag;

  await reach(game, place);
  if (OF_FIGHT.includes(number)) {
    await follow(game);
    await playsOn(game);
    getInstance('AdManager').challngeEvent();
  }
  const before = game.network.requests.length;
  const isCanOpen = vi.spyOn(OpenService.prototype, 'isCanOpen');
  if (typeof mishap === 'object') game.cutNext(mishap.lost);
  if (mishap === 'new page') {
    let looks = 0;
    await followGuide(game, () => !guide().getGuidForce() || ++looks > HALFWAY);
    await reloadPage(game);
  }
  const way = await follow(game);
  const needed = new Set(isCanOpen.mock.calls.flatMap(([id, isTip]) => (id && isTip ? [id] : [])));
  const forgotten = [...needed].filter((id) => {
    isCanOpen.mockImplementation((it) => it !== id);
    return stepsOf(number).every(({ isOpen }) => isOpen?.() ?? true);
  });
  isCanOpen.mockRestore();
  if (mishap === 'done already') {
    await playsOn(game);
    guide().setPlotRush(start.triggerType, start.triggerParam);
    way.push(...(await follow(game)));
  }
  const asked = new Set(game.network.requests.slice(before).map(({ command }) => command as keyof Requests));
  await playsOn(game);
  return { way, forgotten, asked: [...asked].filter((it) => !BY_THEMSELVES.includes(it)) };
}

/** The tests of `npm run guides`: every guide with every mishap. */
export function throughMishaps(place: Place): void {
  const cases = mishaps.flatMap((mishap) =>
    (mishap === 'quiz' || mishap === 'chest' ? TO_NEXT_FIGHT : guides).map((number) => [number, mishap] as const),
  );
  test.each(cases)(`guide %i at a ${place}, mishap: %s`, async (number, mishap) => {
    const lesson = { number, place, mishap };
    await beLed(await enterGame(newcomer(lesson)), lesson);
  });
}
