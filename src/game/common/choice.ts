import type { Image } from '../../engine/Image.ts';
import { Label } from '../../engine/Label.ts';
import { spaced } from '../../engine/text/spaced.ts';

/** Buttons of which one is chosen. Each stands for a value. */
export class Choice<Value> {
  readonly #buttons: readonly Image[];
  readonly #values: readonly Value[];
  readonly #paint: (button: Image, isChosen: boolean) => void;
  #chosen: Value;

  constructor(
    buttons: readonly Image[],
    values: readonly Value[],
    paint: (button: Image, isChosen: boolean) => void,
    changed: Changed<Value>,
  ) {
    this.#buttons = buttons;
    this.#values = values;
    this.#paint = paint;
    this.#chosen = values[0]!;
    this.chosen = this.#chosen;
    for (const [i, button] of buttons.entries()) button.on('tap', () => this.#tapped(values[i]!, changed));
  }

  get chosen(): Value {
    return this.#chosen;
  }
  /** Setting it doesn't call `onChange`. */
  set chosen(value: Value) {
    this.#chosen = value;
    this.each((button, it) => this.#paint(button, it === value));
  }

  protected each(visit: (button: Image, value: Value, index: number) => void): void {
    for (const [i, button] of this.#buttons.entries()) visit(button, this.#values[i]!, i);
  }

  #tapped(value: Value, { mayChoose, onChange }: Changed<Value>): void {
    if (value === this.#chosen || mayChoose?.(value) === false) return;
    this.chosen = value;
    onChange(value);
  }
}

interface Changed<Value> {
  /** The player has chosen another one. */
  onChange(value: Value): void;
  /** Returns false for a locked value, and may tell the player why. */
  mayChoose?(value: Value): boolean;
}

export function paintTab(picture: Image, words: Label | undefined, isOpen: boolean): void {
  picture.skin = `PublicImage/Img_public_tabBtn${isOpen ? 1 : 2}.png`;
  if (words) words.color = isOpen ? '#ffffff' : '#544339';
}

const wordsOn = (tab: Image): Label | undefined => tab.children.find((it) => it instanceof Label);

/** The kit's `tabs`: `new TabRow(family(this, 'x_tab'), [1, 2, 3], { onChange })`. The first is open at first. */
export class TabRow<Value> extends Choice<Value> {
  constructor(tabs: readonly Image[], values: readonly Value[], changed: Changed<Value>) {
    super(tabs, values, (tab, isOpen) => paintTab(tab, wordsOn(tab), isOpen), changed);
  }

  showWords(words: readonly string[]): void {
    this.each((tab, _, i) => Object.assign(wordsOn(tab) ?? {}, { text: spaced(words[i] ?? '') }));
  }
  showDots(isRed: (value: Value) => boolean): void {
    this.each((tab, value) => {
      const dot = tab.children.find((it) => !(it instanceof Label));
      if (dot) dot.visible = isRed(value);
    });
  }
}

/** The number in a sign's path is the class or race that it stands for. */
const numberOf = (sign: Image): number => Number(/(\d+)\.png$/.exec(sign.skin)?.[1]);

/** A `signFilter` of classes or races: `new SignFilter(family(this, 'x_class'), onChange)`. 0 is all of them. */
export class SignFilter extends Choice<number> {
  constructor(signs: readonly Image[], onChange: (value: number) => void) {
    super(signs, signs.map(numberOf), (sign, isChosen) => Object.assign(sign.getChildAt(0)!, { visible: isChosen }), {
      onChange,
    });
    this.chosen = 0;
  }

  /** Whether a hero of this class or race is shown. */
  lets(value: number): boolean {
    return this.chosen === 0 || this.chosen === value;
  }
}
