import { isShown } from './isShown.ts';
import { Label } from './Label.ts';
import type { Node, Point } from './Node.ts';
import { cssFont } from './text/font.ts';
import { TypingField } from './text/TypingField.ts';
import type { TextStyle } from './text/typeset.ts';
import { timer } from './timer.ts';

/** The base line of the texts that the engine draws, as a share of the size. */
const BASE_LINE = 0.88;
/**
 * Takes from an input element all that browser, shell and page do to their elements. Some darken pages, so that the
 * letters would turn pale, or enlarge texts.
 */
const PLAIN = `position:fixed;left:0;top:0;transform-origin:0 0;box-sizing:border-box;margin:0;border:0;outline:0;\
background:none;resize:none;scrollbar-width:none;font-kerning:none;color-scheme:only light;text-size-adjust:100%;\
-webkit-text-size-adjust:100%;user-select:text;-webkit-user-select:text`;
let brush: CanvasRenderingContext2D | null = null;

declare module './Node.ts' {
  interface NodeEvents {
    /** The player has changed the text. */
    typed: Node;
    /** The player has ended typing. */
    blur: Node;
  }
}

/** Text that the player changes. Meanwhile an input element of the page lies exactly over the node. */
export class TextInput extends Label {
  /** The input in which the player types. */
  static #open: TextInput | undefined;
  maxChars: number | undefined;
  /** Takes digits only. */
  numeric = false;
  #text = '';
  #color = '#ffffff';
  #prompt = '';
  #promptColor = '#75664f';
  #multiline = false;
  #typing: { field: TypingField; canvas: HTMLCanvasElement; stage: Node } | undefined;

  constructor() {
    super();
    this.valign = 'middle';
    this.overflow = 'clip';
    this.on('tap', this.#begin, this);
    this.on('leave', this.#end);
  }

  /** Whether the player is typing in any input. */
  static get isTyping(): boolean {
    return TextInput.#open !== undefined;
  }

  override get text(): string {
    return this.#text;
  }
  override set text(value: string | number | undefined) {
    this.#text = value === undefined ? '' : String(value);
    this.#typing?.field.write(this.#text);
    this.#showTextOrPrompt();
  }
  /** There is no text, and no letters either that an input method holds and will put into the text. */
  get isEmpty(): boolean {
    return this.#typing ? this.#typing.field.empty : !this.#text;
  }
  override get color(): string {
    return this.#color;
  }
  override set color(color: string) {
    this.#color = color;
    this.#showTextOrPrompt();
  }
  /** Shows as long as there is no text. */
  get prompt(): string {
    return this.#prompt;
  }
  set prompt(prompt: string) {
    this.#prompt = prompt;
    this.#showTextOrPrompt();
  }
  get promptColor(): string {
    return this.#promptColor;
  }
  set promptColor(color: string) {
    this.#promptColor = color;
    this.#showTextOrPrompt();
  }
  /** Several lines begin at the top and wrap; one line stands in the middle of the height. */
  get multiline(): boolean {
    return this.#multiline;
  }
  set multiline(on: boolean) {
    this.#multiline = on;
    this.wordWrap = on;
    this.valign = on ? 'top' : 'middle';
  }

  protected override placedPieces(): ReturnType<Label['placedPieces']> {
    return this.#typing && !this.isEmpty ? [] : super.placedPieces();
  }

  #showTextOrPrompt(): void {
    super.text = this.#text || this.#prompt;
    super.color = this.#text ? this.#color : this.#promptColor;
  }

  #begin(): void {
    // Without a page, as in unit tests, nobody can type.
    const canvas = globalThis.document?.querySelector('canvas');
    const { stage, text, multiline, numeric } = this;
    if (!canvas || !stage || this.#typing) return;
    const field = new TypingField(canvas, { text, multiline, numeric, onEnd: this.#end });
    this.#typing = { field, canvas, stage };
    TextInput.#open = this;
    this.#follow();
    field.focus();
    stage.on('press', this.#end);
    timer.onStep(this.#follow);
  }

  /** The page, the stage and the node may all change while the player types. */
  readonly #follow = (): void => {
    if (!this.#typing) return;
    if (!isShown(this)) {
      this.#end();
      return;
    }
    const { field, canvas, stage } = this.#typing;
    const drop = letterDrop(this.style, this.#multiline ? this.leading : 0);
    field.style(this.#css + placeOver(this, canvas, stage, -drop));
    this.#take(field);
    this.redrawText();
  };

  readonly #end = (): void => {
    if (!this.#typing) return;
    const { field, stage } = this.#typing;
    this.#typing = undefined;
    TextInput.#open = undefined;
    stage.off('press', this.#end);
    timer.offStep(this.#follow);
    field.close();
    this.#take(field);
    this.redrawText();
    this.emit('blur', this);
  };

  #take(field: TypingField): void {
    const text = field.read(this);
    if (text === undefined || text === this.#text) return;
    this.#text = text;
    this.#showTextOrPrompt();
    this.emit('typed', this);
  }

  /** In the node's own units: the field is scaled as a whole, since phones zoom in on small letters. */
  get #css(): string {
    const { width, height, fontSize, leading, align, color, padding } = this;
    return `${PLAIN};width:${width}px;height:${height}px;padding:${padding.replaceAll(',', 'px')}px;\
font:${cssFont(this.style)};line-height:${fontSize + leading}px;text-align:${align};color:${color};`;
  }
}

/** How far the browser sets its letters below those that the engine draws. */
function letterDrop(style: TextStyle, leading: number): number {
  brush ??= document.createElement('canvas').getContext('2d');
  if (!brush) return 0;
  brush.font = cssFont(style);
  const { fontBoundingBoxAscent: above, fontBoundingBoxDescent: below } = brush.measureText('');
  return (style.size + leading + above - below) / 2 - style.size * BASE_LINE;
}

/** Lays an element of the node's size over it, wherever page and stage have put the canvas and the node. */
function placeOver(node: Node, canvas: HTMLCanvasElement, stage: Node, top: number): string {
  const page = canvas.getBoundingClientRect();
  const scale = (stage.scaleX * page.width) / canvas.width;
  const onPage = (x: number, y: number): Point => {
    const point = node.localToGlobal({ x, y });
    return { x: page.left + point.x * scale, y: page.top + point.y * scale };
  };
  const corner = onPage(0, top);
  const right = onPage(1, top);
  const down = onPage(0, top + 1);
  const parts = [right.x - corner.x, right.y - corner.y, down.x - corner.x, down.y - corner.y, corner.x, corner.y];
  return `transform:matrix(${parts.join()})`;
}
