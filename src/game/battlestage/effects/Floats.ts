import { clamp } from '../../../core/clamp.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { Image } from '../../../engine/Image.ts';
import { Label } from '../../../engine/Label.ts';
import { Node } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { FntCMD, glyphPath } from '../../../ui/widgets/FntCMD.ts';
import { Img } from '../../../ui/widgets/Img.ts';
import { paced, speedRate, stopTweens } from '../field/paced.ts';
import { FIELD, facingOf, HEIGHT } from '../field/places.ts';
import type { FightHero } from '../unit/FightHero.ts';

const FONTS = [FntCMD.FIGHT_ATK, FntCMD.FIGHT_GREEN, FntCMD.FIGHT_RED, FntCMD.FIGHT_CRIT];
const CRIT_MARK = glyphPath(FntCMD.FIGHT_CRIT, 'b');
const wordPath = (name: string): string => `Fight/fnt/${name}.png`;

/** All pictures that numbers and words are made of. */
export const FLOAT_PICTURES = [
  ...FONTS.flatMap((font) => [...'0123456789'].map((digit) => glyphPath(font, digit))),
  glyphPath(FntCMD.FIGHT_GREEN, '+'),
  CRIT_MARK,
  ...['sb', 'my', 'dk'].map(wordPath),
];

const COLOURS = { good: '#81ff3b', bad: '#ff9c8a', skill: '#ffe9a6' } as const;
/** Heights of digits; a digit is narrower than high by `SHAPE`, and overlaps its neighbour a little. */
const SIZE = { plain: 36, crit: 50, mark: 30, word: 26 } as const;
const SHAPE = { glyph: 0.8, step: 0.64 } as const;
/** Ours: numbers stand longer than half a second, and no faster than at this speed rate, or nobody could read them. */
const READABLE = 1.7;
/** How many numbers and words stand over one unit at most. */
const MOST = 4;
/** Pixels. Units whose heights differ by less than `down` stand side by side; their numbers stay `apart`. */
const NEIGHBOUR = { down: 40, apart: 6 } as const;
/** The smallest scale of numbers, however near to each other their units stand. */
const LEAST_SCALE = 0.4;
/** Pixels between the numbers and the edges of the screen. */
const MARGIN = 8;
/** Ms between numbers that come at once over one unit, at speed rate 1. */
const IN_TURN_MS = 110;

/**
 * The numbers and words that rise from units, below their names and bars. They come one after the other; a new one
 * pushes the older ones of its unit upwards.
 */
export class Floats {
  readonly #layer: Node;
  /** The numbers and words over each sprite, each in a holder of its own, oldest first. */
  readonly #labels = new Map<FightHero, Node[]>();
  /** When the next number may show over a sprite. */
  readonly #turns = new WeakMap<FightHero, number>();

  constructor(layer: Node) {
    this.#layer = layer;
  }

  showNum({ text, font }: { text: string; font: string }, sprite: FightHero): void {
    const isCrit = font === FntCMD.FIGHT_CRIT;
    const size = isCrit ? SIZE.crit : SIZE.plain;
    const width = text.length * size * SHAPE.step;
    const number = new Node();
    for (const [i, char] of [...text].entries()) {
      const x = (i + 0.5) * size * SHAPE.step - width / 2;
      number.addChild(picture(glyphPath(font, char), size * SHAPE.glyph, size)).pos(x, -size / 2);
    }
    if (isCrit) number.addChild(picture(CRIT_MARK, SIZE.mark * 2.2, SIZE.mark)).pos(0, -size - SIZE.mark / 2 + 4);
    const holder = this.#hold(number, sprite, width, isCrit ? size + SIZE.mark + 2 : size);
    number.scale = 0;
    paced(number, READABLE)
      .wait(this.#waitOf(sprite))
      .to({ scale: 1.4 }, 24)
      .to({ scale: 0.9 }, 72)
      .to({ scale: 1 }, 48)
      .to({ y: -10 }, 520)
      .to({ scale: 0.6, alpha: 0, y: -26 }, 110)
      .call(() => this.#removeFnt(holder, sprite));
  }

  /** "sb" dodged, "my" immune, "dk" resisted. */
  showImg(name: string, sprite: FightHero): void {
    const word = Object.assign(new Image(), { skin: wordPath(name), anchorX: 0.5, anchorY: 1 }).size(88, 44);
    const holder = this.#hold(word, sprite, word.width, 42);
    const back = -facingOf(sprite.info.side);
    Object.assign(word, { x: -60 * back, alpha: 0 });
    paced(word, READABLE)
      .wait(this.#waitOf(sprite))
      .to({ alpha: 1 })
      .to({ x: 14 * back }, 110)
      .to({ x: 0 }, 90)
      .wait(500)
      .to({ x: 60 * back, alpha: 0 }, 200)
      .call(() => this.#removeFnt(holder, sprite));
  }

  showLabel(text: string, sprite: FightHero, tone: keyof typeof COLOURS): void {
    const look = { text, fontSize: SIZE.word, bold: true, color: COLOURS[tone], stroke: 5, strokeColor: '#1f1f1f' };
    const label = Object.assign(new Label(), look, { anchorX: 0.5, anchorY: 1, alpha: 0 });
    const holder = this.#hold(label, sprite, text.length * SIZE.word, SIZE.word + 8);
    paced(label, READABLE)
      .wait(this.#waitOf(sprite))
      .to({ alpha: 1 })
      .to({ y: -14 }, 700)
      .to({ y: -34, alpha: 0 }, 200)
      .call(() => this.#removeFnt(holder, sprite));
  }

  /** Removes the numbers and words over one sprite, or over all. */
  clear(only?: FightHero): void {
    for (const [sprite, holders] of this.#labels) {
      if (!only || sprite === only) for (const holder of holders) this.#removeFnt(holder, sprite);
    }
  }

  #hold(item: Node, sprite: FightHero, width: number, height: number): Node {
    const older = this.#labels.get(sprite) ?? [];
    for (const holder of older) holder.y -= height;
    const holder = this.#layer.addChild(new Node().size(width, 0));
    holder.pos(insideScreen(sprite.x, width), sprite.y - HEIGHT.number * sprite.ratio);
    holder.addChild(item);
    this.#labels.set(sprite, [...older, holder]);
    if (older.length >= MOST) this.#removeFnt(older[0]!, sprite);
    this.#makeRoom(sprite);
    return holder;
  }

  /** Ms until the sprite's next number may show, in the time of its tween, which runs at the battle's speed. */
  #waitOf(sprite: FightHero): number {
    const rate = Math.min(speedRate(), READABLE);
    const turn = Math.max(this.#turns.get(sprite) ?? 0, timer.now);
    this.#turns.set(sprite, turn + IN_TURN_MS / rate);
    return (turn - timer.now) * rate;
  }

  /** Shrinks the numbers of neighbours, which would read as one if they touched. */
  #makeRoom(sprite: FightHero): void {
    const near = [...this.#labels].filter(([{ y }]) => Math.abs(y - sprite.y) < NEIGHBOUR.down);
    for (const [{ x }, holders] of near) {
      const distances = near.map(([other]) => Math.abs(other.x - x)).filter(Boolean);
      const room = Math.min(...distances) - NEIGHBOUR.apart;
      for (const holder of holders) {
        const scale = clamp(room / holder.width, LEAST_SCALE, 1);
        Object.assign(holder, { x: insideScreen(x, holder.width * scale), scale });
      }
    }
  }

  #removeFnt(holder: Node, sprite: FightHero): void {
    const left = this.#labels.get(sprite)?.filter((it) => it !== holder) ?? [];
    if (left.length) this.#labels.set(sprite, left);
    else this.#labels.delete(sprite);
    for (const item of holder.children) {
      stopTweens(item);
      ObjectPool.pushArr([...item.children]);
    }
    holder.destroy();
  }
}

const insideScreen = (x: number, width: number): number =>
  clamp(x, width / 2 + MARGIN, FIELD.width - width / 2 - MARGIN);

const picture = (path: string, width: number, height: number): Img =>
  Object.assign(ObjectPool.pop(Img, path), { anchorX: 0.5, anchorY: 0.5 }).size(width, height);
