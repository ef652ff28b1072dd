/*
 * Turns placed pieces of text into sprites. The pieces are cut into parts by height, a canvas
 * brush paints each part at the current scale, and the shared atlas hands out the picture under a
 * key made from the part's content. The scale belongs to the module: drawings that show something
 * are held in a set, and a new scale redraws them. Taken keys are given back on the next redraw,
 * so a drawing has to be cleared before it is dropped.
 */
import { Container, Sprite, type Texture } from 'pixi.js';
import { cssFont } from './font.ts';
import { TextAtlas } from './TextAtlas.ts';
import type { Piece } from './typeset.ts';

/** Long texts are drawn in parts of about this height, in design units. */
const PART = 240;
/** The letters' base line as a share of the size. */
export const BASE_LINE = 0.88;
/** Room around the letters for what reaches out of their box, as a share of the size. */
const OVERHANG = 0.25;

interface Part {
  pieces: Piece[];
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export const atlas = new TextAtlas();
const drawings = new Set<TextDrawing>();
let scale = 0;

/** Pixels of the screen for each design unit. Nothing is drawn before it is known. */
export function drawTextAt(pixels: number): void {
  if (pixels === scale) return;
  scale = pixels;
  for (const drawing of drawings) drawing.redraw();
}

/** Shows placed pieces of text. */
export class TextDrawing {
  readonly container = new Container();
  #pieces: readonly Piece[] = [];
  #keys: string[] = [];

  show(pieces: readonly Piece[]): void {
    this.#pieces = pieces;
    this.redraw();
  }

  redraw(): void {
    const old = this.#keys;
    // Without a scale or pieces there are no parts, and the steps below just remove the old
    // sprites and give back the old keys.
    const parts = scale && this.#pieces.length ? cutIntoParts(this.#pieces) : [];
    this.#keys = [];
    for (const [index, part] of parts.entries()) this.#showPart(index, part);
    // destroy() also takes the sprite out of the container, which lets the loop end. Without
    // options it leaves the texture alone.
    while (this.container.children.length > parts.length) this.container.children.at(-1)!.destroy();
    // After taking the new pictures, so that an unchanged one is never let go in between.
    for (const key of old) atlas.giveBack(key);
    if (parts.length) drawings.add(this);
    else drawings.delete(this);
  }

  clear(): void {
    this.show([]);
  }

  #showPart(index: number, part: Part): void {
    const key = keyOf(part);
    const texture = atlas.take({
      key,
      width: Math.ceil((part.right - part.left) * scale),
      height: Math.ceil((part.bottom - part.top) * scale),
      draw: brushFor(part, scale),
    });
    this.#keys.push(key);
    const sprite = this.#spriteAt(index, texture);
    sprite.position.set(part.left, part.top);
    // Brings pixels back to design units: at scale 2, a part 100 units wide is a picture of 200
    // pixels shown at 0.5.
    sprite.scale.set(1 / scale);
  }

  #spriteAt(index: number, texture: Texture): Sprite {
    const there = this.container.children[index];
    if (there instanceof Sprite) {
      there.texture = texture;
      return there;
    }
    return this.container.addChild(new Sprite({ texture, roundPixels: true }));
  }
}

function cutIntoParts(pieces: readonly Piece[]): Part[] {
  const parts: Part[] = [];
  for (const piece of pieces) {
    const { size, stroke, italic } = piece.style;
    const reach = Math.ceil(stroke / 2 + size * OVERHANG);
    const box = {
      left: piece.x - reach,
      top: piece.y - reach,
      right: piece.x + piece.width + reach + (italic ? size * OVERHANG : 0),
      bottom: piece.y + size + reach,
    };
    const last = parts.at(-1);
    // Compares with the last part alone, so pieces should come from top to bottom. With size 20
    // and no stroke the first top is -5: a piece at y 234 still joins, one at 235 starts a new
    // part.
    if (last && piece.y - last.top < PART) {
      last.pieces.push(piece);
      last.left = Math.min(last.left, box.left);
      last.top = Math.min(last.top, box.top);
      last.right = Math.max(last.right, box.right);
      last.bottom = Math.max(last.bottom, box.bottom);
    } else parts.push({ pieces: [piece], ...box });
  }
  return parts;
}

/**
 * Positions count from the part's corner, so the same text elsewhere gives the same key. A style
 * property that brushFor newly uses must be added here, or a picture with the old look is reused.
 */
const keyOf = ({ pieces, left, top }: Part): string =>
  `${scale}${pieces
    .map(({ text, x, y, style: s }) =>
      [text, x - left, y - top, s.size, s.face, s.bold, s.italic, s.color, s.stroke, s.strokeColor, s.underline].join(),
    )
    .join('\n')}`;

const brushFor =
  ({ pieces, left, top }: Part, at: number) =>
  (context: CanvasRenderingContext2D): void => {
    // Moves the part's corner to pixel 0: with left -5 and scale 2, x 0 lands on pixel 10.
    context.setTransform(at, 0, 0, at, -left * at, -top * at);
    context.fontKerning = 'none';
    context.lineJoin = 'round';
    for (const { text, x, y, width, style } of pieces) {
      const base = y + style.size * BASE_LINE;
      context.font = cssFont(style);
      // The outline goes first, so that the fill covers the half of it that reaches into the
      // letters.
      if (style.stroke) {
        context.lineWidth = style.stroke;
        context.strokeStyle = style.strokeColor;
        context.strokeText(text, x, base);
      }
      context.fillStyle = style.color;
      context.fillText(text, x, base);
      if (style.underline) context.fillRect(x, base + style.size * 0.1, width, Math.max(1, style.size / 16));
    }
  };
