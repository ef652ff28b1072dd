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
/** Side of a head's picture. */
const PICTURE = 94;
const FRAME = (HEAD * 120) / PICTURE;

/** A player's head, in the frame that he wears. */
export class HeadUi extends Node {
  readonly #ground = this.#add(new Image());
  readonly #head = this.#add(new Image());
  readonly #frame = this.#add(new Image());
  readonly #film = this.#add(new Node());
  /** Where a moving frame lies, seen from the head's corner. */
  #filmAt = { x: 0, y: 0 };
  #tapped: (() => void) | undefined;

  constructor() {
    super();
    this.on('tap', () => this.#tapped?.());
  }

  /**
   * Shows a head. Players who never chose a frame have the first one. A `ground` marks a place that nobody has taken,
   * which has no frame. Without `isTouch`, taps do what the scene says.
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
    if (!isImg) this.#filmAt = getInstance('SelfAvaterBorderService').getSelfAvaterBorderPosById(frame);
    this.#placeFilm();
    this.#tapped = isTouch ? onTap?.bind(owner as T) : undefined;
    if (isTouch !== undefined) this.mouseEnabled = isTouch;
  }

  protected override boxChanged(): void {
    super.boxChanged();
    for (const it of [this.#ground, this.#head, this.#frame]) {
      const share = it === this.#frame ? FRAME : HEAD;
      const [width, height] = [this.width * share, this.height * share];
      it.size(width, height).pos((this.width - width) / 2, (this.height - height) / 2);
    }
    this.#placeFilm();
  }
  /** Places a moving frame. It may reach out further than a picture, so it has its own size. */
  #placeFilm(): void {
    const scale = this.#head.width / PICTURE;
    this.#film.scale = scale;
    this.#film.pos(this.#head.x + this.#filmAt.x * scale, this.#head.y + this.#filmAt.y * scale);
  }

  #add<N extends Node>(part: N): N {
    part.mouseEnabled = false;
    return this.addChild(part);
  }
}
registerWidget('HeadUi', HeadUi);
