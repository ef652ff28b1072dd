/*
 * Shows a row of mounts from a list that wraps round, and turns it one step at a time. show()
 * builds the figures and reports the centre form; move() shifts the index and slides the figures,
 * and the end of the slide calls show() again to rebuild the row around the new centre.
 */
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import type { Node } from '../../../engine/Node.ts';
import { type DB, DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import type { MountForm } from './RecruitMountService.ts';

const MOVE_MS = 200;

/** The showcase of the mount draw: one mount in the centre, and its neighbours behind it. */
export class Carousel {
  /** Left, centre, right. */
  readonly #places: readonly Node[];
  readonly #forms: readonly MountForm[];
  readonly #onShow: (form: MountForm | undefined) => void;
  #figures: DB[] = [];
  #index = 0;
  #isMoving = false;

  constructor(places: readonly Node[], forms: readonly MountForm[], onShow: (form: MountForm | undefined) => void) {
    this.#places = places;
    this.#forms = forms;
    this.#onShow = onShow;
  }

  get centre(): MountForm | undefined {
    return this.#formAt(0);
  }
  /**
   * The index is never wrapped. With 5 forms, index 0 and offset -1 give at(-1), the fifth. An
   * empty list gives at(NaN), which reads slot 0 and so returns undefined.
   */
  #formAt(offset: number): MountForm | undefined {
    return this.#forms.at((this.#index + offset) % this.#forms.length);
  }

  show(): void {
    this.clear();
    this.#figures = this.#places.flatMap((place, i) => {
      const form = this.#formAt(i - 1);
      return form ? place.addChild(DBManager.createDragonByName(form.image)) : [];
    });
    for (const figure of this.#figures) figure.play(DBCMD.STAND);
    this.#onShow(this.centre);
  }
  clear(): void {
    ObjectPool.pushArr(this.#figures);
    this.#figures = [];
    this.#isMoving = false;
  }

  /** Brings the mount on the right to the centre, or with -1 the one on the left. */
  move(step: 1 | -1): void {
    if (this.#isMoving || !this.#figures.length) return;
    this.#isMoving = true;
    this.#index += step;
    const moves = this.#figures.map((figure, i) => {
      const [from, to] = [this.#places[i]!, this.#places.at((i - step) % this.#places.length)!];
      // A figure is a child of its place, so the goal is in that place's scale. From scale 0.5 to
      // a place of scale 1 lying 200 to the right, x is 400 and scale is 2.
      const goal = { x: (to.x - from.x) / from.scale, y: (to.y - from.y) / from.scale, scale: to.scale / from.scale };
      return TweenManager.get<Node>(figure).to(goal, MOVE_MS);
    });
    moves.at(-1)?.call(() => this.show());
  }
}
