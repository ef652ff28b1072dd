import { getInstance } from '../../core/registry.ts';
import { Image } from '../../engine/Image.ts';
import { Node } from '../../engine/Node.ts';
import { registerWidget } from '../../engine/scene.ts';
import { playIn } from './frames/playIn.ts';

declare module '../../engine/scene.ts' {
  interface Widgets {
    HeadUi: HeadUi;
  }
}

/** Sizes as shares of the widget's. The ring of a frame lies on the rim of the head; its ornaments reach out a little. */
const HEAD = 0.84;
const FRAME = (HEAD * 120) / 94;

/** A player's head, in the frame that he wears. */
export class HeadUi extends Node {
  readonly #ground = this.#add(new Image());
  readonly #head = this.#add(new Image());
  readonly #frame = this.#add(new Image());
  readonly #film = this.#add(new Node());
  #tapped: (() => void) | undefined;

  constructor() {
    super();
    this.on('tap', () => this.#tapped?.());
  }

  /**
   * Players who never chose a frame have the first one. `ground` lies behind places that nobody has taken, and these
   * have none. Without `isTouch`, taps do what the scene says.
   */
  initHead<T extends object>(
    head: string,
    frame = 0,
    isTouch?: boolean,
    owner?: T,
    onTap?: (this: T) => void,
    ground = '',
  ): void {
    const isFramed = frame > 0 || (head !== '' && !ground);
    const { source, isImg } = isFramed
      ? getInstance('UserDataModel').getMyHeadBorderIcon(frame)
      : { source: '', isImg: true };
    this.#ground.skin = ground;
    this.#head.skin = head;
    this.#frame.skin = isImg ? source : '';
    playIn(this.#film, isImg ? '' : source);
    this.#tapped = isTouch ? onTap?.bind(owner as T) : undefined;
    if (isTouch !== undefined) this.mouseEnabled = isTouch;
  }

  protected override boxChanged(): void {
    super.boxChanged();
    for (const it of this.children) {
      const share = it === this.#frame || it === this.#film ? FRAME : HEAD;
      const [width, height] = [this.width * share, this.height * share];
      it.size(width, height).pos((this.width - width) / 2, (this.height - height) / 2);
    }
  }

  #add<N extends Node>(part: N): N {
    part.mouseEnabled = false;
    return this.addChild(part);
  }
}
registerWidget('HeadUi', HeadUi);
