/** The recruit and summon screens: scenery from edge to edge, and the buttons on a dark ground at its foot. */
import {
  bar,
  box,
  button,
  clippedBox,
  darkPlate,
  dot,
  hbox,
  image,
  label,
  on,
  type Part,
  type PictureOptions,
  pageArrow,
  picture,
  piece,
  ribbon,
  type richText,
  roundButtons,
  text,
} from '../kit/index.ts';
import { FULL } from '../kit/scenes.ts';
import { costLine } from './cost.ts';

/** Scenery is as high as the tallest screen; lower ones cut it off. */
const SCENERY = { w: 878, h: 1560, outside: 'the screen cuts it off' } as const;

export const sceneryPicture = (as: string, path: string, options: PictureOptions = {}): Part =>
  image(as, path, { x: (FULL.w - SCENERY.w) / 2, y: 0, ...SCENERY, touch: true, ...options });

/** `as` names the box that holds the pictures. */
export function scenery(as: string, pictures: readonly Part[]): Part {
  const holder = box(as, pictures, { ...SCENERY, w: FULL.w, x: 0, centerY: 0 });
  return clippedBox('', [holder], { left: 0, right: 0, top: 0, bottom: 0, w: 0, h: 0 });
}

/** Parts that stand in the scenery. Their coordinates are those of the lowest screen. */
export const inScenery = (as: string, parts: readonly Part[]): Part =>
  box(as, parts, { x: 0, centerY: 0, w: FULL.w, h: FULL.h });

export const altarTitle = (): Part => ribbon({ as: 'x_title', text: '高级招募' }, { centerX: 0, top: 166, w: 300 });

/** The ground of a bar begins so far above its line. */
const BAR_RIM = 16;

/** Reaches from this height down behind the bottom bar. */
export const footGround = (h: number): Part =>
  picture(`PublicSource/panelFoot_${h}.png`, { kind: 'bottomBar', x: 0, bottom: 0, w: FULL.w, h: h + BAR_RIM });

export const cornerButton = roundButtons('Recruit1', { w: 68 });

/** The chest in the upper left corner, with the way to the next points draw: `showPoints(this.points, …)`. */
export function pointsEntry(words: string, icon: string, options: PictureOptions = {}): Part {
  const node = piece('points');
  const progress = bar('points_bar', 112, { label: 'points_amount', words: '1280/1000', x: 0, y: 112, h: 26 });
  const [ground, fill, numbers] = progress.parts;
  const parts = [
    node('icon', (as) => image(as, icon, { x: 16, y: 4, w: 88, ...options })),
    node('glitter', (as) => box(as, [], { x: 13, y: 0, w: 94, h: 94 })),
    node('title', (as) => label(as, words, { bold: true, centerX: 0, y: 86 })),
    {
      ...progress,
      parts: [ground!, node('bar', (as) => ({ ...fill!, as })), node('amount', (as) => ({ ...numbers!, as }))],
    },
    node('red', (as) => dot(as, { top: 0, right: 4 })),
  ];
  return box('x_topBox', parts, { x: 16, y: 170, w: 120, h: 138, touch: true });
}

/** A line of text on a plate; with `richText` it has several colours. */
export const tipLine = (
  as: string,
  words: string,
  bottom: number,
  make: typeof label | typeof richText = label,
): Part =>
  on(darkPlate({ centerX: 0, bottom, w: 440, h: 40 }), [
    make(as, words, { style: 'name', size: 22, align: 'center', top: 9 }),
  ]);

interface DrawButtons {
  words: readonly [one: string, ten: string];
  /** The names by which the tutorial finds them. */
  guides: readonly [one: string, ten: string];
  bottom: number;
}

/** x_oneBtn and x_tenBtn under their prices, and below the first the time until it is free: `showPrices(this, …)`. */
export function altarButtons({ words, guides, bottom }: DrawButtons): Part[] {
  const price = { words: '12580/1800', bottom: bottom + 66, ground: 'azure' } as const;
  const size = { w: 220, h: 62, bottom, size: 26 };
  const wait = [label('x_timeLab', '23:59:59', { style: 'good', size: 18 }), text('后免费', 'minor')];
  return [
    costLine({ field: 'onePrice', centerX: -150, ...price }),
    costLine({ field: 'tenPrice', centerX: 150, ...price }),
    button('x_oneBtn', 'blue', words[0], { centerX: -150, name: guides[0], dot: 'x_redImg1', ...size }),
    button('x_tenBtn', 'yellow', words[1], { centerX: 150, name: guides[1], ...size }),
    hbox('x_timeBox', wait, { gap: 4, centerX: -150, bottom: bottom - 24, ground: 'azure' }),
  ];
}

export const arrowButton = (as: string, place: PictureOptions): Part =>
  pageArrow(as, { w: 48, area: [64, 96], ...place }, 'Recruit1/arrow.png');

/** Light that turns about a point. */
export const turningLight = (as: string, x: number, y: number, w: number, options: PictureOptions = {}): Part =>
  image(as, 'PublicSource/rays.png', { x, y, w, anchor: 0.5, ...options });

/** The disc that a figure stands on, by its middle. */
export const stand = (x: number, y: number, w: number): Part =>
  picture('Hero/heroStand.png', { kind: 'heroStand', x, y, w, anchor: 0.5 });
