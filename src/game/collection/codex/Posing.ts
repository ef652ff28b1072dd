import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { clamp } from '../../../core/clamp.ts';
import type { Node, Point, Touch } from '../../../engine/Node.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { KNOB, onTrack, zoomAt } from './zoom.ts';

/** How the player has set up a figure. */
export interface Pose {
  /** The y of the slider's knob. */
  scale: number;
  /** How far the player has dragged the figure from its first place. */
  heroX: number;
  heroY: number;
}

type StoryScene = Node & Scenes['Atlas/AtlasStory'];

const within = (value: number, most: number): number => clamp(value, 0, most);

/** Lets the player zoom the figure of the story's scene with the slider, and drag it about. */
export class Posing {
  readonly #view: StoryScene;
  /** Moves the knob or the figure with the finger; undefined while neither is dragged. */
  #follow: ((touch: Touch) => void) | undefined;

  constructor(view: StoryScene) {
    this.#view = view;
    onTap(view.x_atlasScaleAdd, () => this.heroScale(this.pose.scale - KNOB.step));
    onTap(view.x_atlasScaleSub, () => this.heroScale(this.pose.scale + KNOB.step));
    view.on('press', this.#press, this);
    view.on('move', (touch) => this.#follow?.(touch));
    view.on('release', () => {
      this.#follow = undefined;
    });
  }

  get pose(): Pose {
    const { x_atlasScaleHua: knob, x_heroBox: box } = this.#view;
    return { scale: knob.y, heroX: box.x, heroY: box.y };
  }
  set pose({ scale, heroX, heroY }: Pose) {
    this.heroScale(scale);
    this.#view.x_heroBox.pos(heroX, heroY);
  }

  heroScale(knobY: number): void {
    this.#view.x_atlasScaleHua.y = onTrack(knobY);
    this.#view.x_heroBox.scale = zoomAt(onTrack(knobY));
  }

  #press(touch: Touch): void {
    const { x_atlasScaleHua: knob, x_atlasScaleLine: track, x_bg: ground } = this.#view;
    if (touch.target === knob) this.#follow = (it) => this.heroScale(track.globalToLocal(placeOf(it)).y);
    else this.#follow = touch.target === ground ? this.#dragFrom(touch) : undefined;
  }
  #dragFrom(start: Touch): (touch: Touch) => void {
    const from = this.#onScreen(start);
    const { heroX, heroY } = this.pose;
    return (touch) => {
      const { x, y } = this.#onScreen(touch);
      this.#view.x_heroBox.pos(heroX + x - from.x, heroY + y - from.y);
    };
  }
  #onScreen(touch: Touch): Point {
    const { x, y } = this.#view.globalToLocal(placeOf(touch));
    return { x: within(x, this.#view.width), y: within(y, this.#view.height) };
  }
}

const placeOf = ({ stageX, stageY }: Touch): Point => ({ x: stageX, y: stageY });
