/** Parts of an activity's rows, 690 x 150: a band with the goal, its awards below, and the button on the right. */
import {
  type ButtonOptions,
  button,
  flatList,
  hbox,
  image,
  label,
  type Part,
  rowGround,
  type Spot,
} from '../kit/index.ts';

export const ground = (as = ''): Part => rowGround({ as, left: 0, right: 0, top: 0, bottom: 0 });
export const band = (as = ''): Part =>
  image(as, 'PublicSource/rowBand.png', { kind: 'openTab', left: 6, right: 6, top: 6, w: 0, h: 36 });

export const title = (as: string, words: string): Part =>
  label(as, words, { style: 'heading', tone: 'title', ground: 'azure', x: 24, y: 12 });
/** How far the player is, over the button. */
export const progress = (as: string, words: string): Part =>
  label(as, words, { size: 18, bold: true, tone: 'good', ground: 'azure', align: 'center', right: 14, y: 14, w: 156 });

/** How often the player may still buy the pack. */
export const limit = (caption: string, count: string, words: string): Part[] => [
  label(caption, '每日限购:', { size: 18, tone: 'minor', ground: 'azure', align: 'right', right: 74, y: 14, w: 100 }),
  label(count, words, { size: 18, bold: true, ground: 'azure', right: 10, y: 14, w: 60, sample: '10/10' }),
];

/** Up to five things. */
export const awards = (as: string, place: Spot = {}): Part =>
  flatList(as, { cell: 'PublicIcon/PublicIconList', rows: 1, gap: 6, x: 20, y: 46, w: 494, h: 94, ...place });

/** `claimed` and `soldOut` take this button's place, with the same middle. */
export const claimButton = (as: string, words: string, options: ButtonOptions = {}): Part =>
  button(as, 'yellow', words, { small: true, right: 29, y: 70, ...options });
const instead = { right: 42, y: 62, hidden: true } as const;
export const claimed = (as: string, place: Spot = {}): Part =>
  image(as, 'PublicImage/img_receiveed.png', { ...instead, ...place });
export const soldOut = (as: string, place: Spot = {}): Part =>
  image(as, 'PublicImage/img_sellout.png', { ...instead, ...place });

const amount = { bold: true, color: '#7e4819' } as const;
/** A pack's price in money or vouchers; `cost` is one in things. Both stand on the button, and code hides one. */
export const money: Part[] = [
  image('x_djqImg', 'DiJinQuan/djq_img1.png', { w: 28 }),
  label('x_payLab', '00', { ...amount, sample: '648' }),
];
export const cost = (icon: string, count: string, hidden = false): Part[] => [
  image(icon, 'image/smallIcon/smallIcon1_1.png', { w: 28, hidden }),
  label(count, '12800', { ...amount, hidden }),
];
export const price = (parts: readonly Part[]): Part => hbox('', parts, { gap: 4, centerX: 0, centerY: -3 });
