/** Runs in the page, beside the built game. Through it, tours and the explorer learn all that they know of the game. */
import { getGameObj, getInstance, makeView } from '../../src/core/registry.ts';
import { SocketControl } from '../../src/core/SocketControl.ts';
import { Sprite } from '../../src/engine/Image.ts';
import { loader } from '../../src/engine/Loader.ts';
import type { Point } from '../../src/engine/Node.ts';
import { SoundPlayer } from '../../src/engine/SoundPlayer.ts';
import { storeNow } from '../../src/engine/storage.ts';
import { timer } from '../../src/engine/timer.ts';
import type { Place } from '../../src/game/city/places.ts';
import { SelectServiceInfo, type ServerRecord } from '../../src/login/server/SelectServiceInfo.ts';
import { LoadUtil } from '../../src/ui/LoadUtil.ts';
import type { ControlName } from '../../src/ui/offers.ts';
import { stage } from '../../src/ui/stage.ts';
import { BaseSmallPanel } from '../../src/ui/views/BaseSmallPanel.ts';
import { DB } from '../../src/ui/widgets/DB.ts';
import type { Books } from '../../standin/server/books.ts';
import { look, scenesShown } from '../explore/sight.ts';
import { findAll, isTooSoonAt, type Sought, shownNodes, shownTexts, spotOf, topPopUp } from '../support/finder.ts';
import { seenNotices } from '../support/seenNotices.ts';

declare global {
  interface Window {
    probe: typeof probe;
  }
}

const inPage = ({ x, y }: Point): Point => ({ x: x / devicePixelRatio, y: y / devicePixelRatio });

const onStage = ({ x, y }: Point): Point => ({
  x: stage.x + x * stage.scaleX,
  y: stage.y + (y < 0 ? stage.height + y : y) * stage.scaleY,
});

let last: { frame: number; spot: Point | undefined } | undefined;

/** A spot to tap, once it takes taps and was the same in two frames: lists slide, and cards fly. */
function whenStill(spot: Point | undefined): Point | undefined {
  if (timer.frame === last?.frame) return undefined;
  const before = last?.spot;
  last = { frame: timer.frame, spot };
  const isStill = spot && before && Math.hypot(spot.x - before.x, spot.y - before.y) < 4;
  return isStill && !isTooSoonAt(spot) ? inPage(spot) : undefined;
}

const seen = new Set<string>();

const seeNotices = (): void => {
  for (const [key, text] of Object.entries(seenNotices)) localStorage.setItem(key, text);
};
seeNotices();

const probe = {
  look,
  texts: () => shownTexts(),
  /** The paths of the pictures and figures on the screen. Those that haven't loaded are marked. */
  pictures(): string[] {
    const told = shownNodes().flatMap((node) => {
      if (node instanceof Sprite && node.skin) return node.isLoaded ? node.skin : `${node.skin} (missing)`;
      if (node instanceof DB && node.loadSource)
        return node.mc?.actionName(0) ? node.loadSource : `${node.loadSource} (missing)`;
      return [];
    });
    return [...new Set(told)].sort();
  },
  isShown(sought: Sought, nth = 0): boolean {
    return findAll(sought).length > nth;
  },
  /** Whether the bottom bar marks a main button. */
  isMarked(button: string): boolean {
    const [mark, marked] = ['selectImg', button].map((it) => findAll(it).flatMap((node) => spotOf(node) ?? [])[0]);
    return mark !== undefined && marked !== undefined && Math.abs(mark.x - marked.x) < 4;
  },
  /** Where a finger reaches the `nth` match, in pixels of the page. */
  spot: (sought: Sought, nth = 0) => whenStill(findAll(sought).flatMap((node) => spotOf(node) ?? [])[nth]),
  /** Where a point of the design lies in the page; below 0, y counts from the lower edge. */
  point: (place: Point) => inPage(onStage(place)),
  /** Where a point of the design lies in the page, once a tap there counts. */
  pointToTap: (place: Point) => (isTooSoonAt(onStage(place)) ? undefined : inPage(onStage(place))),
  /** What the player has asked for is there, and no pop-up is still growing in, or will open in the next frame. */
  isCalm(): boolean {
    const popUps = getGameObj('ViewControl')?.smallPanel.children ?? [];
    const isOpen = popUps.every((it) => !(it instanceof BaseSmallPanel) || it.isOpened);
    return !LoadUtil.isWaiting && isOpen && (topPopUp()?.mouseEnabled ?? true);
  },
  hasPopUp: () => Boolean(topPopUp()),
  /** Another player comes in, as after a change of server. */
  logIn(server: ServerRecord): void {
    storeNow();
    localStorage.clear();
    seeNotices();
    seen.clear();
    getInstance('SelectServiceService').nowService = new SelectServiceInfo(server);
    getInstance('UserService').isAddMainView = false;
    const logins = getInstance('LogInService');
    Object.assign(logins, { isSelectServiceAgain: true, isSend: false });
    logins.login();
  },
  hasArrived: () => !SocketControl.isClose && getGameObj('UserService')?.isAddMainView === true,
  /** The scenes that have been on the screen so far. */
  scenes: () => [...seen],

  // What belongs to the game's package is loaded only after the game has asked for it.
  differences: async (books: Books) => (await import('../support/books.ts')).differences(books),
  /** Starts a demonstration between two teams of npcId:position pairs. */
  fight: (fightType: number, ours: string, theirs: string) =>
    getGameObj('FightControl')?.demonstration(ours, theirs, fightType),
  goTo: async (place: Place) => (await import('../../src/game/city/places.ts')).goTo(place),
  /** Opens the window of a control, or a pop-up that needs no data. */
  open(name: ControlName | 'ZwSdConvert'): void {
    const views = getInstance('ViewControl');
    if (name === 'ZwSdConvert') views.addSmallPanel(makeView(name));
    else views.addPanel(name);
  },
};
window.probe = probe;

if (window.isBlind) {
  const { fetch } = loader;
  loader.fetch = (url, options) =>
    /\.(png|jpg|mp3)$/.test(url) ? Promise.resolve(new Response(null, { status: 410 })) : fetch(url, options);
  SoundPlayer.prototype.touched = () => {};
}

timer.onStep(() => {
  if (timer.frame % 4 === 0) for (const scene of scenesShown()) seen.add(scene);
});
