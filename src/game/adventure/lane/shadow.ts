import { Image } from '../../../engine/Image.ts';

/** The shadow at a figure's feet, which are at the origin of its parent. */
export const footShadow = (): Image =>
  Object.assign(new Image(), { skin: 'Fight/fightMask.png', anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
