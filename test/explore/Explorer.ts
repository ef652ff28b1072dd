import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import type { Point } from '../../src/engine/Node.ts';
import type { Place } from '../../src/game/city/places.ts';
import type { Random } from '../../standin/server/random.ts';
import { Tourist } from '../browser/Tourist.ts';
import type { Visit } from '../browser/Visit.ts';
import type { Journal } from './Journal.ts';
import type { Pathfinder } from './Pathfinder.ts';
import { PATIENCE, Standstill } from './Standstill.ts';
import type { Sight, Target } from './sight.ts';

const BACK_IN = /^(重新连接|登录游戏|进入游戏)$/;
const BAD_TEXT = /undefined|NaN|Infinity|\bnull\b|\[object|\{\w*\}|%[sd]\b/;
const TYPED = ['青云客', '0', '-1', '99999999999', ' ', '<b>#:&', '很长'.repeat(40)];
const CUTS = ['drop now', { frame: 'drop' }, { frame: 'half' }] as const;
const DRAGS = [
  [0, -400],
  [0, -400],
  [0, 400],
  [-360, 0],
  [360, 0],
] as const;
/** How many taps a visit goes on for on another server, whose books can't be compared. */
const LONGEST_STAY_AWAY = 20;
const TAPS_BETWEEN_COMPARISONS = 50;
/** The taps that take a beginner to his next checkpoint, and so to new features; the best first. */
const ONWARD = [
  /Win: nextBtn$/,
  /AdChenge: x_btnSave$/,
  /AdAnswer: x_problem\d$/,
  /Adventure: x_challengeBtn$/,
  /FightBox: returnBtn$/,
  /: adventureBtn$/,
  /: (maskImg|x_back)$/,
];
const LOADING = 'Loading/Loading';
/** Of each hundred taps, a beginner spends so many on getting on. */
const ONWARD_SHARE = 35;

/** What all visits of a run share. */
export interface Expedition {
  journal: Journal;
  pathfinder: Pathfinder;
  random: Random;
  /** The folder for pictures. */
  out: string;
  /** When the run ends, by the machine's clock. Each picture puts it off by the time that it took. */
  deadline: number;
  cuts: boolean;
  isBeginner: boolean;
  /** A picture is taken of each new scene, not only of findings. */
  picturesScenes: boolean;
  /** The place to stay in. */
  from: Place | undefined;
}

/** Taps its way through the game, for one visit. */
export class Explorer {
  readonly #visit: Visit;
  readonly #run: Expedition;
  readonly #sockets: string[] = [];
  readonly #standstill = new Standstill();
  #nextCut = 0;
  #comparedAt = 0;

  constructor(visit: Visit, run: Expedition) {
    this.#visit = visit;
    this.#run = run;
    visit.page.on('websocket', (socket) => this.#sockets.push(socket.url()));
  }

  /** Goes on until the time is up, there is no way out, or some taps were made on another server. */
  async explore(): Promise<void> {
    const { journal, pathfinder, random } = this.#run;
    journal.figures['sign-ins']++;
    await this.#see();
    await new Tourist(this.#visit, undefined).signsIn();
    this.#nextCut = Date.now() + 15_000 * random.next();
    let sight = await this.#see();
    for (
      let away = 0;
      Date.now() < this.#run.deadline && away < LONGEST_STAY_AWAY;
      away = this.#isAway ? away + 1 : 0
    ) {
      if (await this.#isStuck(sight)) break;
      if (journal.figures.taps >= this.#comparedAt + TAPS_BETWEEN_COMPARISONS) await this.#compareBooks();
      this.#perhapsCut();
      const before = sight;
      const tapped = await this.#act(before);
      sight = await this.#see();
      if (tapped) pathfinder.learn(tapped, before, sight);
    }
    await this.#comeBack();
    await this.#compareBooks();
  }
  get #isAway(): boolean {
    return this.#sockets.at(-1) !== this.#sockets[0];
  }

  // ---- looking

  /** Waits until the screen stands still, and notes what is on it. */
  async #see(): Promise<Sight> {
    let sight: Sight = { scenes: [], targets: [], texts: [], motion: 'none yet', isInCity: false };
    for (
      let tries = 0, before = '';
      tries < 20 && (sight.motion !== before || sight.scenes.includes(LOADING));
      tries++
    ) {
      before = sight.motion;
      // A page that loads anew can't be looked at.
      const looking = this.#visit.page.evaluate(() => window.probe.look()).catch(() => sleep(200, sight));
      const next = await Promise.race([looking, sleep(PATIENCE)]);
      if (!next) throw new Error('The page is frozen');
      sight = next;
    }
    await this.#record(sight);
    return sight;
  }
  async #record({ scenes, texts }: Sight): Promise<void> {
    const { journal, picturesScenes } = this.#run;
    const names = picturesScenes ? scenes.filter((it) => !journal.reached.has(it)) : [];
    for (const name of scenes) journal.reached.add(name);
    for (const { text, scene } of texts.filter((it) => BAD_TEXT.test(it.text))) {
      if (journal.note('bad text', `${scene}: ${text.slice(0, 200)}`)) names.push(`text-${journal.count}`);
    }
    if (names.length) await this.#picture(names).catch(() => {});
  }
  async #picture(names: string[]): Promise<void> {
    const start = Date.now();
    const picture = await this.#visit.picture(5000);
    for (const name of names) writeFileSync(join(this.#run.out, `${name.replaceAll('/', '-')}.jpg`), picture);
    this.#run.deadline += Date.now() - start;
  }

  async #isStuck({ targets, scenes }: Sight): Promise<boolean> {
    const { journal, from } = this.#run;
    this.#standstill.see(targets);
    // An explorer that stays in one place doesn't tap the bars, so it sees the same things for long.
    if (from || !this.#standstill.isCertain) return false;
    if (journal.note('stuck', `no way out of ${scenes.join(', ')}`)) await this.#picture([`stuck-${journal.count}`]);
    return true;
  }

  /** Signs in again if the connection was cut. Only then can the books be compared. */
  async #comeBack(): Promise<void> {
    for (let tries = 0; tries < 20 && !(await this.#hasArrived()); tries++) {
      const backIn = backInOf(await this.#see());
      if (backIn) await this.#tap(backIn, backIn.text);
      await sleep(500);
    }
  }
  async #compareBooks(): Promise<void> {
    const { journal } = this.#run;
    if (this.#isAway || !(await this.#hasArrived())) return;
    const differences = await this.#visit.differences();
    // If the connection was cut meanwhile, the differences say nothing.
    if (!(await this.#hasArrived())) return;
    this.#comparedAt = journal.figures.taps;
    journal.figures.comparisons++;
    for (const { text } of differences) journal.note('error', text);
  }
  #hasArrived(): Promise<boolean> {
    return this.#visit.page.evaluate(() => window.probe.hasArrived()).catch(() => false);
  }

  // ---- acting

  /** Taps or drags something, or goes back to the place to stay in. Returns the tapped target, if there is one. */
  async #act(sight: Sight): Promise<Target | undefined> {
    const { random, from } = this.#run;
    const targets = sight.targets.filter((it) => !(from && it.isOfBars));
    const inLists = targets.filter((it) => it.inList);
    const backIn = backInOf(sight);
    if (backIn && random.next() < 0.6) await this.#tap(backIn, backIn.text);
    else if (from && sight.isInCity) await this.#visit.page.evaluate((it) => window.probe.goTo(it), from);
    else if (inLists.length && random.next() < 0.08) await this.#drag(random.pick(inLists));
    else if (targets.length) return this.#tapOneOf(targets);
    return undefined;
  }
  async #tapOneOf(targets: Target[]): Promise<Target> {
    const { random, pathfinder } = this.#run;
    const target =
      random.next() < 0.05
        ? random.pick(targets)
        : (this.#wayOnward(targets) ?? pathfinder.choose(targets, (it) => this.#costOf(it)));
    this.#standstill.try(target);
    await this.#tap(target, target.id);
    return target;
  }
  #costOf(target: Target): number {
    if (this.#standstill.isSuspected) return this.#standstill.isUntried(target.kind) ? 0 : 99;
    return this.#run.pathfinder.wear(target);
  }
  #wayOnward(targets: Target[]): Target | undefined {
    const { journal, random, isBeginner, from } = this.#run;
    const isTime = journal.figures.taps % 100 >= 100 - ONWARD_SHARE;
    if (!isBeginner || from || !isTime || this.#standstill.isSuspected) return undefined;
    const best = ONWARD.map((step) => targets.filter(({ kind }) => step.test(kind))).find((it) => it.length);
    return best && random.pick(best);
  }

  async #tap({ x, y }: Point, what: string): Promise<void> {
    const { journal, random } = this.#run;
    const { page } = this.#visit;
    journal.trail.push(`tap ${what} at ${x},${y}`);
    journal.figures.taps++;
    await page.mouse.click(x, y, { delay: 20 });
    if (!(await page.evaluate(() => document.activeElement?.matches('input, textarea')).catch(() => false))) return;
    const text = random.pick(TYPED);
    journal.trail.push(`type "${text}"`);
    await page.keyboard.insertText(text);
  }

  async #drag({ x, y, kind }: Target): Promise<void> {
    const { journal, random } = this.#run;
    const { mouse } = this.#visit.page;
    const [across, down] = random.pick(DRAGS);
    journal.trail.push(`drag ${kind} at ${x},${y} by ${across},${down}`);
    journal.figures.drags++;
    await mouse.move(x, y);
    await mouse.down();
    await mouse.move(x + across, y + down, { steps: 6 });
    await mouse.up();
  }

  #perhapsCut(): void {
    const { journal, random, cuts } = this.#run;
    if (!cuts || Date.now() < this.#nextCut) return;
    this.#nextCut = Date.now() + 4000 + 16_000 * random.next();
    const trouble = random.pick(CUTS);
    journal.trail.push(`cut ${JSON.stringify(trouble)}`);
    journal.figures.cuts++;
    this.#visit.standin.misbehave(trouble);
  }
}

const backInOf = ({ texts }: Sight) => texts.findLast(({ text }) => BACK_IN.test(text.replace(/\s/g, '')));
