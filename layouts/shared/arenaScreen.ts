/*
 * Parts for arena screens: captions, a plate for power, round signs and a button to buy, each with
 * a fixed look and a place given by the caller where it varies.
 */
import {
  digits,
  iconButton,
  namePlate,
  on,
  type Part,
  type Place,
  picture,
  roundButtons,
  type Spot,
  text,
} from '../kit/index.ts';

export const ARENA_WINDOW = ['竞技', '排行', '每日奖励', '赛季奖励'];

export const heading = (words: string): Part =>
  on(picture('Arena/captionBand.png', { kind: 'captionBand', left: 0, right: 0, h: 38 }), [
    text(words, { style: 'heading', tone: 'title', ground: 'azure', align: 'center', top: 7 }),
  ]);

/**
 * `spot` is spread last, so a caller can also replace the size; the parts on the plate keep their
 * coordinates.
 */
export const powerPlate = (spot: Spot): Part =>
  on(namePlate({ w: 250, h: 46, ...spot }), [
    text('战力', { bold: true, tone: 'title', x: 30, y: 11 }),
    digits('x_powerBox', 'x_fntRunTime', '1286w', { font: 'POWER', size: 28, x: 82, y: 9, w: 148 }),
  ]);

export const roundSign = roundButtons('Arena', { w: 72 });

/**
 * The name is fixed, so a screen has room for one such button.
 */
export const buyButton = (place: Place): Part =>
  iconButton('x_addBtn', 'Arena/img_arena_10.png', { w: 32, area: [64, 64], ...place });
