/** Pages of activities on which the player draws: a picture, the prizes below it, and two buttons at the foot. */
import {
  awardStrip,
  type ButtonOptions,
  button,
  group,
  type Names,
  type Part,
  panelGround,
  picture,
  rowGround,
} from '../kit/index.ts';
import { type Scene, scene } from '../kit/scenes.ts';
import { band, title } from './awardRow.ts';
import { costLine } from './cost.ts';

const LEFT = 15;
const TOP = 168;

interface DrawPage {
  /** Lies behind `onStage`. */
  backdrop: string;
  /** How high that picture is. */
  h: number;
  /** In the places of the screen, not of the picture. */
  onStage: readonly Part[];
  window: readonly string[];
}

export const drawPage = ({ backdrop, h, onStage, window }: DrawPage, below: readonly Part[]): Scene =>
  scene(
    'activity',
    [
      panelGround(),
      picture(backdrop, { kind: 'banner', x: LEFT, y: TOP, w: 690, h }),
      group(onStage, { x: 0, y: 0, w: 720, h: TOP + h, ground: 'scenery' }),
      ...below,
    ],
    { window, ground: 'azure' },
  );

/** The prizes under a heading. On taller screens more rows of them show. */
export const prizeShelf = (caption: string, place: { top: number; bottom: number }, more: readonly Part[] = []): Part =>
  group(
    [
      rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
      band(),
      title(caption, '奖励预览'),
      ...more,
      awardStrip('x_list', {
        size: 86,
        gap: 8,
        rows: 2,
        pack: 'middle',
        left: 18,
        right: 18,
        top: 50,
        bottom: 12,
        h: 0,
        sample: 7,
      }),
    ],
    { left: LEFT, right: LEFT, ...place, w: 0, h: 0, ground: 'silk' },
  );

interface DrawButton extends ButtonOptions {
  words: string;
  price: Names<'icon' | 'amount'>;
}

/** x_oneBtn and x_tenBtn, with their prices above them in the fields `onePrice` and `tenPrice`. */
export const drawButtons = (one: DrawButton, ten: DrawButton): Part[] => [
  ...priced('one', 'blue', -150, one),
  ...priced('ten', 'yellow', 150, ten),
];

const priced = (kind: string, color: 'blue' | 'yellow', centerX: number, { words, price, ...options }: DrawButton) => [
  costLine({ field: `${kind}Price`, names: price, words: '9999/10', centerX, bottom: 276, ground: 'azure' }),
  button(`x_${kind}Btn`, color, words, { w: 200, centerX, bottom: 218, ...options }),
];
