import { Image } from '../../../engine/Image.ts';

/** For the feet of a figure that stands at its parent's point. */
export const footShadow = (): Image =>
  Object.assign(new Image(), { skin: 'Fight/fightMask.png', anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
