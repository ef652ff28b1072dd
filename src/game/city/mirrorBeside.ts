import { Image } from '../../engine/Image.ts';

/** Adds a mirrored copy of a picture on both its sides, for windows that are wider than the picture. */
export function mirrorBeside(picture: Image): void {
  for (const x of [0, 2 * picture.width]) {
    const side = picture.addChildAt(new Image(), 0);
    Object.assign(side, { skin: picture.skin, sizeGrid: picture.sizeGrid, mouseEnabled: false, x, scaleX: -1 });
    side.size(picture.width, picture.height);
  }
}
