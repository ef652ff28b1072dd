import { Rectangle, Texture } from 'pixi.js';
import { loader } from './Loader.ts';
import type { Node } from './Node.ts';
import { followPicture, leavePicture, type Picture } from './pictures.ts';
import { guard } from './report.ts';
import { timer } from './timer.ts';

/** Called with what there is: a missing file or picture is no reason to wait for ever. */
export type SheetReady<File> = (file: File | undefined, picture: Texture | undefined) => void;

/** Loads a file together with the picture of the same name, and keeps both until it is released. */
export class SheetHold<File extends object> {
  readonly #path: string;
  readonly #picture: Picture;
  #ready: SheetReady<File> | undefined;
  #isFileSettled = false;

  /** For a node that shows it. `ready` is called once, and never before this returns. */
  constructor(path: string, ending: '.sk' | '.json', node: Node, ready: SheetReady<File>) {
    const name = path.replace(/\.(sk|json|png)$/, '');
    this.#path = name + ending;
    this.#ready = ready;
    this.#picture = followPicture(`${name}.png`, node, this.#tell);
    this.#picture.files.add(this.#path);
    const done = () => {
      this.#isFileSettled = true;
      timer.callLater(this, this.#tell);
    };
    loader.load(this.#path, { priority: this.#picture.urgency, done });
  }

  release(): void {
    this.#ready = undefined;
    leavePicture(this.#picture, this.#tell);
  }

  readonly #tell = (): void => {
    if (!this.#isFileSettled || this.#picture.isOnItsWay) return;
    const ready = this.#ready;
    this.#ready = undefined;
    guard(this.#path, () => ready?.(loader.get<File>(this.#path), this.#picture.texture));
  };
}

/** A piece of a picture, its place given in design units. */
export const cutOut = ({ source }: Texture, x: number, y: number, width: number, height: number): Texture =>
  new Texture({ source, frame: new Rectangle(x, y, width, height) });
