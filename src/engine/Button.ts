import { Image } from './Image.ts';
import { Label } from './Label.ts';

const TWO_CHARACTERS = /^([\u4e00-\u9fff])([\u4e00-\u9fff])$/;

/** A picture with a caption of its own. */
export class Button extends Image {
  readonly caption = this.addChild(new Label());
  #label = '';

  constructor() {
    super();
    this.caption.mouseEnabled = false;
    this.caption.align = 'center';
    this.caption.valign = 'middle';
    this.caption.left = 0;
    this.caption.right = 0;
    this.caption.top = 0;
    this.caption.bottom = 0;
  }

  /** Any properties of the caption: its place in the button, its size, its outline. */
  set captionStyle(style: Partial<Label>) {
    Object.assign(this.caption, style);
  }

  get label(): string {
    return this.#label;
  }
  /** Two characters stand apart on the button, so that they fill it. */
  set label(text: string) {
    this.#label = text;
    this.caption.text = text.replace(TWO_CHARACTERS, '$1 $2');
  }
  get labelColor(): string {
    return this.caption.color;
  }
  set labelColor(color: string) {
    this.caption.color = color;
  }
}
