/*
 * One title as a tile, with marks for its states laid over the picture.
 */
import { cell, darkPlate, dot, image } from '../../kit/index.ts';

/**
 * Shared by the plate that takes the tap and the dark mask. The mask comes after the title picture
 * and dims it, while the lock, the selection frame and the small signs come later still and stay
 * bright.
 */
const PLATE = { x: 7, y: 7, w: 190, h: 74 } as const;

export default cell(204, 88, [
  darkPlate({ ...PLATE, touch: true }),
  image('x_iconImg', 'LeadTitle/title1.png', { kind: 'lettering', word: '云阙散人', x: 14, y: 22, w: 176, h: 44 }),
  darkPlate({ as: 'x_mask', ...PLATE, alpha: 0.6, hidden: true }),
  image('x_maskIcon', 'PublicImage/img_unlock.png', { x: 166, y: 52, w: 28, hidden: true }),
  image('x_selImg', 'LeadingTitle/select.png', { kind: 'selection', x: 0, y: 0, w: 204, h: 88, hidden: true }),
  image('x_timeImg', 'LeadingTitle/timed.png', { kind: 'sign', sign: 'hourglass:wood', x: 8, y: 52, w: 28 }),
  image('x_dressImg', 'Lead/img_lead_worn.png', { kind: 'greenSeal', word: '佩', x: 0, y: 0, w: 36, hidden: true }),
  dot('x_redImg', { right: 0, top: 0 }),
]);
