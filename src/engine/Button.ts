import { Image } from './Image.ts';
import { Label } from './Label.ts';
import { spaced } from './text/spaced.ts';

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
  set label(text: string) {
    this.#label = text;
    this.caption.text = spaced(text);
  }
}
