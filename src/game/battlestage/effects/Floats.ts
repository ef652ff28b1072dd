import { clamp } from '../../../core/clamp.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { Image } from '../../../engine/Image.ts';
import { Label } from '../../../engine/Label.ts';
import { Node } from '../../../engine/Node.ts';
import { FntCMD, glyphPath } from '../../../ui/widgets/FntCMD.ts';
import { Img } from '../../../ui/widgets/Img.ts';
import { paced, stopTweens } from '../field/paced.ts';
import { FIELD, facingOf } from '../field/places.ts';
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
/** Beyond this speed rate nobody could read them. */
const READABLE = 1.7;
/** So many stand over one unit at most. */
const MOST = 4;
/** Units side by side stand closer than `across`; while both have something over them, each gets `room` for it. */
const NEIGHBOUR = { across: 110, down: 40, room: 86 } as const;

/** The numbers and words that rise over units. A new one pushes the older ones of its unit upwards. */
export class Floats {
  readonly #layer: Node;
  /** The holders over each sprite, oldest first. */
  readonly #labels = new Map<FightHero, Node[]>();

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
    const holder = this.#hold(number, sprite, width, isCrit ? size + SIZE.mark - 8 : size - 4);
    number.scale = 0;
    paced(number, READABLE)
      .to({ scale: 1.9 }, 24)
      .to({ scale: 0.8 }, 72)
      .to({ scale: 1 }, 48)
      .to({ y: -10 }, 520)
      .to({ scale: 0.6, alpha: 0, y: -26 }, 110)
      .call(() => this.#removeFnt(holder, sprite));
  }

  /** "sb" dodged, "my" immune, "dk" resisted. */
  showImg(name: string, sprite: FightHero): void {
    const word = Object.assign(new Image(), { skin: wordPath(name), anchorX: 0.5, anchorY: 1 }).size(88, 44);
    const holder = this.#hold(word, sprite, word.width, 38);
    const back = -facingOf(sprite.info.side);
    word.x = -60 * back;
    paced(word, READABLE)
      .to({ x: 14 * back }, 110)
      .to({ x: 0 }, 90)
      .wait(500)
      .to({ x: 60 * back, alpha: 0 }, 200)
      .call(() => this.#removeFnt(holder, sprite));
  }

  showLabel(text: string, sprite: FightHero, tone: keyof typeof COLOURS): void {
    const look = { text, fontSize: SIZE.word, bold: true, color: COLOURS[tone], stroke: 5, strokeColor: '#1f1f1f' };
    const label = Object.assign(new Label(), look, { anchorX: 0.5, anchorY: 1 });
    const holder = this.#hold(label, sprite, text.length * SIZE.word, SIZE.word + 4);
    paced(label, READABLE)
      .to({ y: -14 }, 700)
      .to({ y: -34, alpha: 0 }, 200)
      .call(() => this.#removeFnt(holder, sprite));
  }

  /** Of one sprite, or of all. */
  clear(only?: FightHero): void {
    for (const [sprite, holders] of this.#labels) {
      if (!only || sprite === only) for (const holder of holders) this.#removeFnt(holder, sprite);
    }
  }

  #hold(item: Node, sprite: FightHero, width: number, height: number): Node {
    const older = this.#labels.get(sprite) ?? [];
    for (const holder of older) holder.y -= height;
    const x = clamp(sprite.x, width / 2 + 8, FIELD.width - width / 2 - 8);
    const holder = this.#layer.addChild(new Node().size(width, 0)).pos(x, sprite.top + 62);
    holder.addChild(item);
    this.#labels.set(sprite, [...older, holder]);
    if (older.length >= MOST) this.#removeFnt(older[0]!, sprite);
    this.#makeRoom(sprite);
    return holder;
  }

  /** The numbers of two neighbours would read as one. */
  #makeRoom(sprite: FightHero): void {
    const near = [...this.#labels].filter(
      ([{ x, y }]) => Math.abs(x - sprite.x) < NEIGHBOUR.across && Math.abs(y - sprite.y) < NEIGHBOUR.down,
    );
    if (near.length < 2) return;
    for (const [{ x }, holders] of near) {
      for (const holder of holders) Object.assign(holder, { x, scale: Math.min(NEIGHBOUR.room / holder.width, 1) });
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

const picture = (path: string, width: number, height: number): Img =>
  Object.assign(ObjectPool.pop(Img, path), { anchorX: 0.5, anchorY: 0.5 }).size(width, height);
