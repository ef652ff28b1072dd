import { Rectangle, Texture } from 'pixi.js';
import { loader } from './Loader.ts';
import type { Node } from './Node.ts';
import { followPicture, leavePicture, type Picture } from './pictures.ts';
import { guard } from './report.ts';
import { timer } from './timer.ts';

/**
 * Called with what there is: a missing file or picture is no reason to wait for ever. What was lost on its way may come
 * later; then it is called again.
 */
export type SheetReady<File> = (file: File | undefined, picture: Texture | undefined) => void;

/** Loads a file together with the picture of the same name, and keeps both until it is released. */
export class SheetHold<File extends object> {
  readonly #path: string;
  readonly #picture: Picture;
  #ready: SheetReady<File> | undefined;
  #isFileSettled = false;
  #told: { file: File | undefined; texture: Texture | undefined } | undefined;

  /** `node` is the one that shows the pieces. `ready` is never called before this returns. */
  constructor(path: string, ending: '.sk' | '.json', node: Node, ready: SheetReady<File>) {
    const name = path.replace(/\.(sk|json|png)$/, '');
    this.#path = name + ending;
    this.#ready = ready;
    this.#picture = followPicture(`${name}.png`, node, this.#tell);
    this.#picture.files.add(this.#path);
    this.#load();
  }

  release(): void {
    this.#ready = undefined;
    leavePicture(this.#picture, this.#tell);
  }

  readonly #load = (): void => {
    if (!this.#ready) return;
    const done = () => {
      this.#isFileSettled = true;
      if (loader.isLost(this.#path)) loader.askLater(this.#path, this.#load);
      timer.callLater(this, this.#tell);
    };
    loader.load(this.#path, { priority: this.#picture.urgency, done });
  };

  readonly #tell = (): void => {
    if (!this.#isFileSettled || this.#picture.isOnItsWay) return;
    const { texture } = this.#picture;
    const file = loader.get<File>(this.#path);
    if (this.#told && this.#told.file === file && this.#told.texture === texture) return;
    this.#told = { file, texture };
    guard(this.#path, () => this.#ready?.(file, texture));
  };
}

/** A piece of a picture, its place given in design units. */
export const cutOut = ({ source }: Texture, x: number, y: number, width: number, height: number): Texture =>
  new Texture({ source, frame: new Rectangle(x, y, width, height) });
