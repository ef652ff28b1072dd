import { writeFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import type { Point } from '../../src/engine/Node.ts';
import type { Place } from '../../src/game/city/places.ts';
import { rowsOf } from '../../standin/area.ts';
import type { Standin } from '../../standin/main.ts';
import type { SetUp } from '../../standin/server/setUp.ts';
import { serverOf, serverRecord } from '../../standin/servers.ts';
import type { Sought } from '../support/finder.ts';
import type { Visit } from './Visit.ts';

/** Ms to wait for anything. On a machine that others use, a second's work may take many. */
const PATIENCE = 45_000;
const HURRY = 8;

interface Which {
  /** Which of several matches, from 0, in the order of the list or the scene. */
  nth?: number;
}

/** Plays the built game as a person would: looks for words or names of nodes, and taps where they stand. */
export class Tourist {
  readonly page: Page;
  readonly standin: Standin;
  readonly #visit: Visit;
  /** The beginning of the paths of the tourist's pictures. Without it, he takes none. */
  readonly #album: string | undefined;
  #pictures = 0;

  constructor(visit: Visit, album: string | undefined) {
    this.#visit = visit;
    this.page = visit.page;
    this.standin = visit.standin;
    this.#album = album;
  }

  // ---- looking

  async sees(sought: Sought, { nth = 0 }: Which = {}): Promise<void> {
    await this.#until(([it, n]) => window.probe?.isShown(it, n), [sought, nth] as const, `Nothing shows "${sought}"`);
  }
  async seesNo(sought: Sought): Promise<void> {
    await this.#until((it) => !window.probe.isShown(it), sought, `"${sought}" is still shown`);
  }
  /** Waits until the bottom bar marks a main button. */
  async seesMarked(button: string): Promise<void> {
    await this.#until((it) => window.probe.isMarked(it), button, `The bottom bar doesn't mark "${button}"`);
  }
  /** Whether something shows at this moment. */
  isShown(sought: Sought): Promise<boolean> {
    return this.page.evaluate((it) => window.probe.isShown(it), sought);
  }
  /** The paths of the pictures and figures on the screen. Those that haven't loaded are marked. */
  pictures(): Promise<string[]> {
    return this.page.evaluate(() => window.probe.pictures());
  }
  /** Waits until these pictures and figures are on the screen. */
  async seesPictures(paths: readonly string[]): Promise<void> {
    const areShown = (all: readonly string[]) => {
      const shown = window.probe.pictures();
      return all.every((path) => shown.includes(path));
    };
    await this.#until(areShown, paths, 'Pictures are missing').catch(async (error: Error) => {
      const shown = await this.pictures();
      error.message = `These pictures are missing: ${paths.filter((it) => !shown.includes(it)).join(' ')}`;
      throw error;
    });
  }
  /** Waits until the screen is complete, and takes a picture if there is an album. */
  async picture(name: string): Promise<void> {
    await this.#calm();
    if (!this.#album) return;
    const number = String(++this.#pictures).padStart(2, '0');
    await writeFile(`${this.#album}${number}-${name}.jpg`, await this.#visit.picture());
  }

  // ---- acting

  /** Taps something as soon as a finger can reach it. */
  async tap(sought: Sought, which: Which = {}): Promise<void> {
    await this.#click(await this.#spot(sought, which));
  }
  /** Taps a prop of the bag, of which only the picture is to be seen. */
  async tapProp(name: string): Promise<void> {
    const { icon = name } = rowsOf('propsConfig').find((it) => it.name === name) ?? {};
    await this.tap(icon);
  }
  /** Taps a point of the design, 720 wide; below 0, y counts from the lower edge. */
  async tapAt(x: number, y: number): Promise<void> {
    await this.#calm();
    const complaint = `What lies at ${x}, ${y} takes no tap`;
    await this.#click(await this.#until((it) => window.probe.pointToTap(it), { x, y }, complaint));
  }
  /** Taps beside the topmost pop-up, as soon as there is one. */
  async closePopUp(): Promise<void> {
    await this.#until(() => window.probe.hasPopUp(), null, 'There is no pop-up to close');
    await this.tapAt(4, 116);
  }
  /** Waits for the pop-up of what he has gained, and closes it. */
  async takeAward(): Promise<void> {
    await this.sees('恭喜获得');
    await this.closePopUp();
  }
  /** Taps something that brings an award at once, and closes the pop-up that shows it. */
  async gain(sought: Sought, which: Which = {}): Promise<void> {
    await this.tap(sought, which);
    await this.takeAward();
  }
  /** Taps the back button of a window. */
  async back(): Promise<void> {
    await this.tap((await this.isShown('panelReturn')) ? 'panelReturn' : 'panelReturn1');
  }
  /** Drags a thing onto another, or from one point of the design to another. A list that `rests` doesn't run on. */
  async drag(from: Sought | Point, to: Sought | Point, { rests = false } = {}): Promise<void> {
    const place = (it: Sought | Point) => (typeof it === 'object' && 'x' in it ? this.#point(it) : this.#spot(it));
    const [start, end] = [await place(from), await place(to)];
    await this.page.mouse.move(start.x, start.y);
    await this.page.mouse.down();
    await this.page.mouse.move(end.x, end.y, { steps: 6 });
    if (rests) await this.waits(500);
    await this.page.mouse.up();
    await this.#frames();
  }
  /** Taps a field and writes into it. */
  async type(field: Sought, text: string): Promise<void> {
    await this.tap(field);
    await this.page.keyboard.insertText(text);
  }
  /** Goes to a place as a tap on its building or button would. */
  async goTo(place: Place): Promise<void> {
    await this.page.evaluate((it) => window.probe.goTo(it), place);
    await this.#frames();
  }
  /** Opens a window or a pop-up to which no button leads. */
  async opens(name: Parameters<typeof window.probe.open>[0]): Promise<void> {
    await this.page.evaluate((it) => window.probe.open(it), name);
    await this.#frames();
  }

  // ---- time

  /** Lets fights and long animations run as fast as the machine can, until something shows. */
  async hurriesUntil(sought: Sought): Promise<void> {
    await this.#setPace(HURRY);
    await this.sees(sought);
    await this.#setPace(1);
  }
  /** Lets so many ms of the game's frames go by. The date doesn't move with them. */
  waits(ms: number): Promise<void> {
    return this.#frames(ms / 40);
  }

  /** Goes from the first screen into the game. */
  async signsIn(): Promise<void> {
    await this.tap('登录游戏');
    await this.tap('duiGouBg');
    await this.tap('进入游戏');
    await this.arrives();
  }
  /** Takes the place of the player before him, in the same page. */
  async takesOver(who: SetUp): Promise<void> {
    this.standin.replacePlayer(who);
    const { server, world } = this.standin.player;
    await this.page.evaluate((it) => window.probe.logIn(it), serverRecord(serverOf(server)!, world));
    await this.arrives();
  }
  async arrives(): Promise<void> {
    await this.#until(() => window.probe.hasArrived(), null, 'The player does not arrive');
  }

  #spot(sought: Sought, { nth = 0 }: Which = {}): Promise<Point> {
    const complaint = `"${sought}" is missing, covered, moving or scrolled out of sight`;
    return this.#until(([it, n]) => window.probe?.spot(it, n), [sought, nth] as const, complaint);
  }
  #point(point: Point): Promise<Point> {
    return this.page.evaluate((it) => window.probe.point(it), point);
  }
  async #click({ x, y }: Point): Promise<void> {
    await this.page.mouse.click(x, y);
    await this.#frames();
  }
  async #calm(): Promise<void> {
    await this.#until(() => window.probe.isCalm(), null, 'A pop-up never ends growing, or a reply never comes');
  }
  #setPace(pace: number): Promise<void> {
    return this.page.evaluate((it) => void Object.assign(window, { pace: it }), pace);
  }
  /** Waits for some frames, unless the page is loading anew, which has none. */
  async #frames(count = 2): Promise<void> {
    const pass = async (left: number) => {
      for (let i = 0; i < left; i++) await new Promise(requestAnimationFrame);
    };
    await this.page.evaluate(pass, count).catch(() => {});
  }

  async #until<Given, T>(look: (given: Given) => T | false | undefined, given: Given, complaint: string): Promise<T> {
    const options = { timeout: Number(process.env.PATIENCE ?? PATIENCE), polling: 40 };
    // `waitForFunction` works out its types only for known arguments, and `Given` is any.
    const found = await this.page.waitForFunction(look as (given: unknown) => T, given, options).catch(() => undefined);
    if (found) return (await found.jsonValue()) as T;
    const texts = await this.page.evaluate(() => window.probe.texts()).catch(() => []);
    throw new Error(`${complaint}. The stage says: ${texts.join(' | ').slice(-1500)}`);
  }
}
