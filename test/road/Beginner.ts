import { vi } from 'vitest';
import { getInstance } from '../../src/core/registry.ts';
import { CITY } from '../../src/ui/mainViews.ts';
import { BaseSmallPanel } from '../../src/ui/views/BaseSmallPanel.ts';
import { Random } from '../../standin/server/random.ts';
import type { Game } from '../support/Game.ts';

/** Seconds of a fight: those at its beginning in which the skip button takes no tap, and the most that it may last. */
const FIGHT = { unskippable: 2, longest: 900 };
const FASTEST = 4;
const MOST_IN_A_ROW = 200;
/** The beginner tries again where he lost when his power has grown by this factor. */
const BOLDER = 1.03;

/** A new player, with the simple actions that all his habits are made of. */
export class Beginner {
  readonly game: Game;
  readonly fights = { won: 0, lost: 0 };
  /** The power that he had when he last lost, by fight type. */
  readonly #beatenAt = new Map<number, number>();
  readonly #chance = new Random(process.env.LUCK ?? 'beginner');
  /** What `Math.random` gives. It changes with each fight only, so walkers and sparks can't shift a fight's seed. */
  #luck = 0.5;

  constructor(game: Game) {
    this.game = game;
    vi.spyOn(Math, 'random').mockImplementation(() => this.#luck);
  }

  get level(): number {
    return getInstance('UserDataModel').userLv;
  }
  get power(): number {
    return getInstance('PowerUtil').getPlayerPower();
  }

  /** Makes the call of a button, waits for the reply, and taps away what it has shown. */
  async does(call: () => unknown): Promise<void> {
    await call();
    await this.game.passFrame(100);
    await this.game.passFrame(100);
    await this.#closePopUps();
  }
  /** Makes the call for each thing that `find` returns, until it finds nothing more. */
  async doesAll<T>(find: () => T | undefined | false, call: (found: T) => unknown): Promise<void> {
    for (let count = 0; count < MOST_IN_A_ROW; count++) {
      const found = find();
      if (!found) return;
      await this.does(() => call(found));
    }
    throw new Error(`The game keeps offering what it doesn't do: ${call}`);
  }
  async taps(...targets: string[]): Promise<void> {
    for (const target of targets) await this.game.tap(target);
  }
  async goesHome(): Promise<void> {
    await this.closesAll();
    await this.does(() => getInstance('ViewControl').setMainView(CITY));
  }
  async closesAll(): Promise<void> {
    await this.#closePopUps();
    getInstance('PanelControl').removeAll();
  }
  async #closePopUps(): Promise<void> {
    const { smallPanel } = getInstance('ViewControl');
    const top = () => smallPanel.children.findLast((it) => it instanceof BaseSmallPanel);
    for (let popUp = top(); popUp; popUp = top()) {
      popUp.cost();
      await this.game.passFrame(100);
    }
  }
  /** Lets seconds pass, in long frames, which are cheap. */
  async waits(seconds: number): Promise<void> {
    for (let i = 0; i < seconds; i++) await this.game.passFrame(1000);
  }
  /** Stays away while the page sleeps. What he sees afterwards, the client has worked out by itself. */
  async isAway(ms: number): Promise<void> {
    this.#beatenAt.clear();
    await this.game.passFrame(ms);
    await this.waits(3);
  }

  dares(fightType: number): boolean {
    return this.power >= BOLDER * (this.#beatenAt.get(fightType) ?? 0);
  }
  /** Begins a fight, and skips it as soon as he may. */
  async fight(fightType: number, begin: () => unknown): Promise<void> {
    const fight = getInstance('FightControl').getFightService(fightType);
    this.#luck = this.#chance.next();
    getInstance('FightControl').speed = FASTEST;
    await this.does(begin);
    for (let seconds = 0; fight.isFighting; seconds++) {
      if (seconds > FIGHT.longest) throw new Error(`The fight never ends: ${this.game.texts().join(' | ')}`);
      await this.waits(1);
      await this.#closePopUps();
      if (seconds >= FIGHT.unskippable && fight.isFighting && fight.isCanSkip())
        await this.does(() => fight.jumpOver());
    }
    await this.waits(1);
    this.fights[fight.isWin() ? 'won' : 'lost']++;
    if (!fight.isWin()) this.#beatenAt.set(fightType, this.power);
    await this.#closePopUps();
  }
}
