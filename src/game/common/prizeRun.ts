/** A board of prizes: the frame that runs over them and stops on the one that was won, and who has won what lately. */
import { TweenManager } from '../../core/TweenManager.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { List } from '../../engine/List.ts';
import type { Node } from '../../engine/Node.ts';
import { Contents } from '../../ui/Contents.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../ui/views/scenes.ts';
import { costItems } from './cost.ts';

const IDLE_STEP = 500;

interface Run {
  /** The place where the frame stops, from 0 on. */
  to: number;
  /** How many steps the frame takes at least, before it goes on to that place. */
  least?: number;
  /** Milliseconds before a step. Steps are counted from 1 on. */
  pace?: (step: number, place: number) => number;
  ended: () => void;
}

/** The places that the frame comes by, the last of which is where it stops. */
export function placesOnTheWay(next: number, to: number, count: number, least: number): number[] {
  const first = next + least - 1;
  const more = (((to - first) % count) + count) % count;
  return Array.from({ length: least + more }, (_, i) => (next + i) % count);
}

/**
 * Runs a frame over prizes that lie in the same box. When the view closes or is covered, the run ends and never calls
 * `ended`.
 *
 *     readonly #run = new PrizeRun(this.x_select, family(this, 'x_award'));
 *     this.#run.run({ to, least, pace, ended }); // in the reply's event; `to` counts from 0
 */
export class PrizeRun {
  readonly #frame: Node;
  readonly #prizes: readonly Node[];
  #next = 0;
  #isRunning = false;

  constructor(frame: Node, prizes: readonly Node[]) {
    this.#frame = frame;
    this.#prizes = prizes;
    this.#show(0);
    frame.on('leave', () => {
      this.#isRunning = false;
    });
  }

  get isRunning(): boolean {
    return this.#isRunning;
  }

  /** The place, from 0 on, to which the frame's next step leads. */
  get next(): number {
    return this.#next;
  }

  /** Moves the frame slowly from place to place until the next run. Does nothing while a run goes on. */
  idle(): void {
    if (this.#isRunning) return;
    TweenManager.removeByTarget(this.#frame);
    TweenManager.get(this.#frame, { loop: true })
      .wait(IDLE_STEP)
      .call(() => {
        this.#show(this.#next);
        this.#next = (this.#next + 1) % this.#prizes.length;
      });
  }

  /** Puts the frame on a place, from which the next run begins. */
  startAt(place: number): void {
    this.#show(place);
    this.#next = (place + 1) % this.#prizes.length;
  }

  run({ to, least = 17, pace = () => 30, ended }: Run): void {
    TweenManager.removeByTarget(this.#frame);
    this.#isRunning = true;
    const tween = TweenManager.get(this.#frame);
    for (const [i, place] of placesOnTheWay(this.#next, to, this.#prizes.length, least).entries()) {
      tween.wait(pace(i + 1, place)).call(() => this.#show(place));
      this.#next = place;
    }
    tween.call(() => {
      this.#isRunning = false;
      ended();
    });
  }

  #show(place: number): void {
    const prize = this.#prizes[place];
    if (!prize) return;
    this.#frame.pos(prize.x + (prize.width - this.#frame.width) / 2, prize.y + (prize.height - this.#frame.height) / 2);
  }
}

export interface Won {
  name: string;
  /** Left out if the tables don't have the prize any more. */
  award?: string | undefined;
  /** The line also says how many. */
  isCounted?: boolean;
  /** What he did, in place of "has won". */
  words?: string;
}

class XunBaoList extends sceneItem('XunBao/XunBaoList')<Won> {
  override dataChange({ name, award = '', isCounted = false, words = T.TREASURE_LAB15 }: Won): void {
    this.x_lab0.text = name;
    this.x_lab1.text = words;
    const [prize] = costItems(award);
    this.x_lab2.text = prize?.name ?? '';
    this.x_lab2.color = Contents.nameColour(prize?.quality ?? 0, 1);
    this.x_lab3.text = prize && isCounted ? `x${prize.num}` : '';
  }
}

/**
 * Fills `winLines` and shows the last of them. Without new wins the list stays where the player has scrolled it.
 *
 *     showWins(this.x_list, [{ name, award, isCounted }]);
 */
export function showWins(list: List, wins: readonly Won[]): void {
  if (wins.length && JSON.stringify(wins) === JSON.stringify(list.array)) return;
  EuiUtil.setListData(list, XunBaoList, wins);
  list.scrollTo(Math.max(wins.length - 1, 0));
}
