import { Rectangle, Texture } from 'pixi.js';
import { loader } from './Loader.ts';
import { followPicture, leavePicture, type Picture } from './pictures.ts';
import { timer } from './timer.ts';

/** Called with what there is: a missing file or picture is no reason to wait for ever. */
export type SheetReady<File> = (file: File | undefined, picture: Texture | undefined) => void;

/** Loads a file together with the picture of the same name, and keeps the picture until it is released. */
export class SheetHold<File extends object> {
  readonly #filePath: string;
  readonly #picturePath: string;
  readonly #picture: Picture;
  #ready: SheetReady<File> | undefined;
  #filesDone = false;
  #pictureDone: boolean;

  /** `ready` is called once, and never before this returns. */
  constructor(path: string, ending: '.sk' | '.json', ready: SheetReady<File>) {
    const name = path.replace(/\.(sk|json|png)$/, '');
    this.#filePath = name + ending;
    this.#picturePath = `${name}.png`;
    this.#ready = ready;
    this.#picture = followPicture(this.#picturePath, this.#pictureArrived);
    this.#pictureDone = this.#picture.texture !== undefined;
    loader.load([this.#filePath, this.#picturePath], { done: this.#filesArrived });
  }

  release(): void {
    this.#ready = undefined;
    leavePicture(this.#picture, this.#pictureArrived);
  }

  readonly #pictureArrived = (): void => {
    this.#pictureDone = true;
    this.#tell();
  };
  readonly #filesArrived = (): void => {
    this.#filesDone = true;
    this.#pictureDone ||= !loader.isLoaded(this.#picturePath);
    timer.callLater(this, this.#tell);
  };
  #tell(): void {
    if (!this.#filesDone || !this.#pictureDone) return;
    const ready = this.#ready;
    this.#ready = undefined;
    ready?.(loader.get<File>(this.#filePath), this.#picture.texture);
  }
}

/** A piece of a picture, its place given in design units. */
export const cutOut = ({ source }: Texture, x: number, y: number, width: number, height: number): Texture =>
  new Texture({ source, frame: new Rectangle(x, y, width, height) });
