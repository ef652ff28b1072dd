import { Image } from '../../engine/Image.ts';

/** Goes on with a picture beyond its sides, for windows that are wider than it: it looks into a mirror there. */
export function mirrorBeside(picture: Image): void {
  for (const x of [0, 2 * picture.width]) {
    const side = picture.addChildAt(new Image(), 0);
    Object.assign(side, { skin: picture.skin, sizeGrid: picture.sizeGrid, mouseEnabled: false, x, scaleX: -1 });
    side.size(picture.width, picture.height);
  }
}
