import { getInstance } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Node } from '../../../engine/Node.ts';

const PICTURE = 'Marriage/marriage_img4.png';
const TOP = 200;
const GROUND = 920;
const FALL_MS = 6000;
const SWING = 40;
const SWING_MS = 1000;

/** Red packets of a wedding. They float down over the city and go on swinging where they land. */
export class RedPackets {
  readonly #images: readonly Image[];

  constructor(images: readonly Image[]) {
    this.#images = images;
  }

  showAll(): void {
    for (const index of this.#images.keys()) this.show(index);
  }
  /** Shows or hides one of the packets, as the service says. */
  show(index: number): void {
    const image = this.#images[index];
    if (!image) return;
    image.visible = false;
    TweenManager.removeByTarget(image);
    if (!getInstance('MarriageService').showRedArr[index]) return;
    image.skin ||= PICTURE;
    image.visible = true;
    this.fall(image);
  }
  fall(image: Image): void {
    TweenManager.removeByTarget(image);
    image.pos(120 + Math.random() * 480, TOP);
    image.rotation = SWING;
    TweenManager.get(image, { loop: true }).to({ rotation: -SWING }, SWING_MS).to({ rotation: SWING }, SWING_MS);
    TweenManager.get(image).to({ y: GROUND }, FALL_MS);
  }

  /** Opens the packet that was tapped, or says that it is gone. */
  claim(target: Node): void {
    const index = this.#images.indexOf(target as Image);
    if (index >= 0) getInstance('MarriageService').refrehShowRed(index, true);
  }
  end(): void {
    for (const [index, image] of this.#images.entries()) {
      TweenManager.removeByTarget(image);
      getInstance('MarriageService').refrehShowRed(index, false, false);
    }
  }
}
