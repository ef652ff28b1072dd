/*
 * One card of the wardrobe row, with mask, lock, selection frame and seal placed over its picture,
 * hidden at first.
 */
import { cell, darkPlate, dot, image, label, on } from '../../kit/index.ts';

/**
 * Shared by picture and mask, so that the mask covers the card exactly. It ends at 165 across and
 * 214 down, inside the selection frame.
 */
const CARD = { x: 6, y: 8, w: 159, h: 206 } as const;

export default cell(171, 222, [
  image('x_bg', 'image/HeroSkin/man7.png', { ...CARD, touch: true }),
  image('x_mask', 'PublicImage/img_mask_grey.png', { ...CARD, alpha: 0.5, hidden: true }),
  image('x_lock', 'PublicImage/img_unlock.png', { x: 64, y: 84, hidden: true }),
  on(darkPlate({ x: 18, y: 170, w: 135, h: 34 }), [
    label('x_name', '云锦华裳', { bold: true, tone: 'title', align: 'center', top: 7 }),
  ]),
  image('x_select', 'Fashion/select.png', { kind: 'selection', x: 0, y: 1, w: 171, h: 220, hidden: true }),
  image('x_wear', 'Fashion/wear.png', { kind: 'greenSeal', word: '穿', x: 12, y: 14, w: 44, hidden: true }),
  dot('x_red', { right: 0, top: 2 }),
]);
