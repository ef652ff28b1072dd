import { setImmediate as nextTurn } from 'node:timers/promises';
import { vi } from 'vitest';
import { classOf, getInstance, makeView, type Views } from '../../src/core/registry.ts';
import { SocketControl } from '../../src/core/SocketControl.ts';
import type { Node, Point } from '../../src/engine/Node.ts';
import { ScrollPanel } from '../../src/engine/ScrollPanel.ts';
import { timer } from '../../src/engine/timer.ts';
import { LoginAgain } from '../../src/login/LoginAgain.ts';
import type { Requests } from '../../src/schema/types.ts';
import type { ControlName } from '../../src/ui/offers.ts';
import { stage } from '../../src/ui/stage.ts';
import type { ViewControl } from '../../src/ui/ViewControl.ts';
import type { BaseSmallPanel } from '../../src/ui/views/BaseSmallPanel.ts';
import { BaseView } from '../../src/ui/views/BaseView.ts';
import { held } from '../../standin/server/items.ts';
import type { Player } from '../../standin/server/players.ts';
import { elementsOf } from '../../standin/server/things.ts';
import { groups, serverOf } from '../../standin/servers.ts';
import { readRequest } from '../../tools/schema/server.ts';
import { findAll, isTooSoonAt, type Sought, shownNodes, shownTexts, spotOf, topPopUp } from './finder.ts';
import type { Network } from './Network.ts';

/** All times are the game's, in ms; none is waited for. */
const FRAME = 33;
const PATIENCE = 5000;
/** A player looks at a window before he touches anything in it. */
const LOOK = 200;
/** The most frames in which a time passes: a long time has long frames. */
const MOST_FRAMES = 300;

/** Lets `npm run faults` and `npm run seams` break into a test between its frames. */
export const frames = { around: (frame: () => Promise<void>): Promise<void> => frame() };

/** For how many ms the page's clock has stood still, or the phone's was set ahead. */
export const phone = { stoodStill: 0 };

export interface Where {
  /** Which of several, from 0, in the order of the list or the scene. */
  nth?: number;
  /** Looks only below this node: a view, a cell. */
  within?: Node;
}

interface Twice extends Where {
  /** How long each frame between the taps takes, in ms. */
  frame?: number;
}

/** A player in front of the running game. While he waits for anything, the game's time goes on. */
export class Game {
  /** The player as the stand-in knows him, for the state of any area: `bag(game.player)`, `game.player.push(…)`. */
  readonly player: Player;
  readonly network: Network;

  constructor(player: Player, network: Network) {
    this.player = player;
    this.network = network;
  }

  // ---- looking

  /** Waits until words or a node of this name are shown. */
  sees(sought: Sought, { nth = 0, within }: Where = {}): Promise<Node> {
    return this.until(() => findAll(sought, within)[nth], `Nothing shows "${sought}"`);
  }
  async seesNo(sought: Sought, { within }: Where = {}): Promise<void> {
    await this.until(() => findAll(sought, within).length === 0, `"${sought}" is still shown`);
  }
  texts(within?: Node): string[] {
    return shownTexts(within);
  }
  /** Waits until a view of this class is shown and set up: before that, a player couldn't touch it either. */
  async view<Name extends keyof Views>(name: Name): Promise<InstanceType<Views[Name]>> {
    const isThere = (node: Node) => node instanceof classOf(name) && !(node instanceof BaseView && !node.isOpened);
    const find = () => shownNodes().findLast(isThere);
    return (await this.until(find, `No ${name} is shown`)) as InstanceType<Views[Name]>;
  }
  /** How many of a thing, "id:type", the player holds on the server. The test's end compares that with the client. */
  holds(thing: string): number {
    return elementsOf(thing).reduce((sum, { id, type }) => sum + held(this.player, id, type), 0);
  }
  /** The fields of each request of a command so far. */
  asked<Command extends keyof Requests>(command: Command): Requests[Command][] {
    return this.network.requests.filter((it) => it.command === command).map(({ body }) => readRequest(command, body));
  }

  // ---- acting; each method returns when the stand-in has answered all requests that it has caused

  /** Taps something as soon as a finger can reach it. */
  async tap(on: Sought | Node, where: Where = {}): Promise<void> {
    const { x, y } = await this.#spotFor(on, where);
    await this.tapAt(x, y);
  }
  #spotFor(on: Sought | Node, { nth = 0, within }: Where): Promise<Point> {
    const isSought = typeof on === 'string' || on instanceof RegExp;
    const reach = () => (isSought ? findAll(on, within) : [on]).flatMap((node) => spotOf(node) ?? [])[nth];
    const complaint = `${isSought ? `"${on}"` : 'The node'} is missing, covered or scrolled out of sight`;
    return this.until(() => {
      const spot = reach();
      return spot && !isTooSoonAt(spot) && spot;
    }, complaint);
  }
  /** Leafs through the lists on the screen until a finger can reach something. */
  async scrollTo(sought: Sought): Promise<void> {
    const isInReach = () => findAll(sought).some(spotOf);
    for (const list of shownNodes().filter((it) => it instanceof ScrollPanel)) {
      for (let y = 0; y < list.vScrollBar.max + list.height && !isInReach(); y += list.height / 2) {
        list.vScrollBar.value = y;
        await this.settle();
      }
    }
  }
  async tapAt(x: number, y: number): Promise<void> {
    await this.until(() => !isTooSoonAt({ x, y }), 'What lies there takes no tap');
    stage.fingerDown(x, y);
    stage.fingerUp(x, y);
    await this.settle();
  }
  /** Leaves a finger on something for so many ms, and lifts it somewhat further on. */
  async hold(
    on: Sought | Node,
    ms: number,
    { x: dx = 0, y: dy = 0, ...where }: Where & Partial<Point> = {},
  ): Promise<void> {
    const { x, y } = await this.#spotFor(on, where);
    stage.fingerDown(x, y);
    await this.passTime(ms);
    stage.fingerMove(x + dx, y + dy);
    stage.fingerUp(x + dx, y + dy);
    await this.settle();
  }
  /** Taps twice at one place, so many ms apart. */
  async tapTwice(on: Sought | Node, gap: number, { frame: length = FRAME, ...where }: Twice = {}): Promise<void> {
    await this.tapTwiceAt(await this.#spotFor(on, where), gap, length, () => {});
  }
  /**
   * Taps twice at one place, as on a slow machine with long frames: replies arrive, but nothing is drawn before the
   * second tap. Returns what `look` sees before that tap, and when everything that it has caused is done.
   */
  async tapTwiceAt<T>({ x, y }: Point, gap: number, length: number, look: () => T): Promise<[before: T, after: T]> {
    stage.fingerDown(x, y);
    stage.fingerUp(x, y);
    for (let left = gap; left >= length; left -= length) await frame(length);
    await nextTurn();
    const before = look();
    stage.fingerDown(x, y);
    stage.fingerUp(x, y);
    await this.settle();
    return [before, look()];
  }
  /** Opens the window of a feature, wherever its button is. */
  async open<Name extends ControlName>(
    ...[control, data]: Parameters<typeof ViewControl.prototype.addPanel<Name>>
  ): Promise<void> {
    getInstance('ViewControl').addPanel(control, data);
    await this.passTime(LOOK);
  }
  /** Opens a pop-up, wherever its button is: `game.show(makeView('HeroTips', 101))`. */
  async show(popUp: BaseSmallPanel): Promise<void> {
    getInstance('ViewControl').addSmallPanel(popUp);
    await this.passTime(LOOK);
  }
  /** Closes the topmost pop-up, such as the one that shows an award. */
  async closePopUp(): Promise<void> {
    (await this.until(topPopUp, 'No pop-up is open')).cost();
    await this.settle();
  }

  // ---- time

  /** Lets replies arrive and views redraw, after a test has called a service by itself. */
  settle(): Promise<void> {
    return this.passTime(3 * FRAME);
  }
  /** Lets time pass, seconds or days, on the clocks of both sides. */
  async passTime(ms: number): Promise<void> {
    const step = Math.max(FRAME, Math.ceil(ms / MOST_FRAMES));
    for (let left = ms; left > 0; left -= step) await frame(Math.min(step, left));
  }
  /** Passes the time in one frame. */
  passFrame(ms: number): Promise<void> {
    return frame(ms);
  }
  /**
   * The phone sleeps. On many phones, the page's clock stands still meanwhile. Answers that were on their way arrive
   * before the next frame.
   */
  async sleep(ms: number, { clockRuns = false } = {}): Promise<void> {
    vi.setSystemTime(Date.now() + ms);
    if (!clockRuns) phone.stoodStill += ms;
    vi.advanceTimersByTime(this.network.lag);
    await nextTurn();
  }
  /** The player sets the phone's clock. */
  setClock(ms: number): void {
    vi.setSystemTime(Date.now() + ms);
    phone.stoodStill += ms;
    this.player.world.clock.move(-ms);
  }
  /** Lets frames go by until there is an answer. */
  async until<T>(
    look: () => T | undefined | null | false,
    complaint = 'It never happens',
    patience = PATIENCE,
  ): Promise<T> {
    for (let waited = 0; waited <= patience; waited += FRAME) {
      const found = look();
      if (found !== undefined && found !== null && found !== false) return found;
      await frame(FRAME);
    }
    throw new Error(`${complaint}. The stage says: ${shownTexts().join(' | ')}`);
  }

  // ---- trouble with the next request of a command

  /** The server refuses the request, and changes nothing. */
  refuseNext(command: number, text = '操作失败'): void {
    this.player.world.misbehave({ command, refuse: text });
  }
  /** The request never arrives; the client gives up when ten seconds have passed. */
  loseNext(command: number): void {
    this.network.losing.add(command);
  }
  /** The server does what was asked, but the connection ends in place of its reply. */
  cutNext(command: number): void {
    this.player.world.misbehave({ command, frame: 'drop' });
  }

  // ---- logging in

  /** Ends the connection unless it has ended, and comes back: the client gets all of the stand-in's state anew. */
  async logInAgain(): Promise<void> {
    const { userData } = getInstance('UserService');
    this.network.isSilent = false;
    if (!SocketControl.isClose) this.player.world.misbehave('drop now');
    await this.tap('重新连接');
    await this.arrives(userData);
  }
  /** Goes to another server by the list in the settings. `player` stays the first one, so a test has to come back. */
  async goToServer(id: number): Promise<void> {
    const { userData } = getInstance('UserService');
    await this.show(makeView('SetUser'));
    (await this.view('SetUser')).setServie();
    await this.sees('最近登录');
    await this.passTime(500);
    await this.tap(groups.find(({ servers }) => servers.includes(serverOf(id)!))!.name);
    await this.tap(serverOf(id)!.server_name);
    await this.tap('进入');
    await this.arrives(userData);
  }
  /** Waits until a login other than `before` has ended. */
  async arrives(before?: object): Promise<void> {
    const isThere = () => {
      const { userData, isAddMainView } = getInstance('UserService');
      return userData !== before && isAddMainView && !LoginAgain.isAdd;
    };
    // Loading a module takes real time.
    for (let count = 0; count < MOST_FRAMES && !isThere(); count++) {
      await vi.dynamicImportSettled();
      await frame(FRAME);
    }
    await this.until(isThere, 'The player has not arrived');
    await this.settle();
  }
}

const frame = (ms: number): Promise<void> => frames.around(() => runFrame(ms));

/** A long frame is like a page that has slept: the date moves on, timers only by a second. */
async function runFrame(ms: number): Promise<void> {
  await nextTurn();
  const awake = Math.min(ms, 1000);
  if (ms > awake) vi.setSystemTime(Date.now() + ms - awake);
  vi.advanceTimersByTime(awake);
  timer.step(timer.now + ms);
  await nextTurn();
}
