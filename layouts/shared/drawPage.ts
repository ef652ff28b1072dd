/** Pages of activities on which the player draws: a picture, the prizes below it, and two buttons at the foot. */
import type { PlaceInView } from '../../standin/art/index.ts';
import {
  awardStrip,
  type ButtonOptions,
  box,
  button,
  clippedBox,
  group,
  type Names,
  type Part,
  type PictureOptions,
  panelGround,
  picture,
  rowGround,
} from '../kit/index.ts';
import { FULL, type Scene, scene } from '../kit/scenes.ts';
import { band, title } from './awardRow.ts';
import { costLine } from './cost.ts';

const LEFT = 15;
const TOP = 168;
/** How much higher than the lowest screens the tallest are. */
const EXTRA = 280;

interface DrawPage {
  backdrop: string;
  /** What the backdrop shows; a landscape when left out. */
  kind?: PictureOptions['kind'];
  /** The place of the game that the backdrop shows from afar, if it does. */
  place?: PlaceInView;
  /** How high the picture is on the lowest screens. */
  h: number;
  /** On taller screens the picture shows more sky, and `onStage` goes down with its foot. */
  grows?: boolean;
  /** Coordinates in `onStage` and `inCorners` are those of the lowest screen, not of the picture. */
  onStage: readonly Part[];
  inCorners?: readonly Part[];
  window: readonly string[];
}

export function drawPage(page: DrawPage, below: readonly Part[]): Scene {
  const { backdrop, place, kind = place ? 'view' : 'banner', h, grows = false, onStage, inCorners = [], window } = page;
  const foot = FULL.h - TOP - h;
  const around = (rim: number) => ({
    left: LEFT - rim,
    right: LEFT - rim,
    top: TOP - rim,
    w: 0,
    ...(grows ? { bottom: foot - rim, h: 0 } : { h: h + 2 * rim }),
  });
  const sky = { x: 0, bottom: 0, w: 684, h: grows ? h + EXTRA : h, outside: 'low screens cut the sky off' };
  const view = clippedBox('', [picture(backdrop, { kind, ...(place && { sign: place }), ...sky })], around(-3));
  const stage = { x: 0, w: FULL.w, h: TOP + h, ground: 'scenery' } as const;
  const parts = [
    panelGround(),
    view,
    picture('PublicSource/stageFrame.png', { kind: 'selection', ...around(7) }),
    box('', onStage, { ...stage, ...(grows ? { bottom: foot } : { y: 0 }) }),
    group(inCorners, { ...stage, y: 0 }),
    ...below,
  ];
  return scene('activity', parts, { window, ground: 'azure' });
}

/** A row of prizes under a heading. */
export const prizeShelf = (caption: string, bottom: number, more: readonly Part[] = []): Part =>
  group(
    [
      rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
      band(),
      title(caption, '奖励预览'),
      ...more,
      awardStrip('x_list', { size: 80, gap: 8, pack: 'middle', left: 18, right: 18, top: 54, sample: 7 }),
    ],
    { x: LEFT, bottom, w: 690, h: 156, ground: 'silk' },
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
