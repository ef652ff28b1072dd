/** The page of a treasure hunt: prizes round a compass, awards for points above it, luck and the latest wins below. */
import {
  bar,
  box,
  button,
  darkPlate,
  group,
  hbox,
  iconButton,
  image,
  label,
  numbered,
  type Part,
  picture,
  type Scene,
  text,
} from '../kit/index.ts';
import { costLine } from './cost.ts';
import { drawPage } from './drawPage.ts';
import { prizeRing, winLines } from './prizeRing.ts';

const BACKDROP = 720;
/**
 * The circle on which the prizes stand. Both prizeRing and the stamps take their places from these
 * numbers, so a change here moves them together.
 */
const RING = { radius: 238, y: 297 } as const;
/**
 * Height of the compass's centre on the stage: 297 + 7 + 47 + 238 = 589. The topmost point of the
 * circle is thus at 351, 54 below the top of the ring. That 54 must match how prizeRing sets out
 * its prizes, or the stamps drift off them.
 */
const MIDDLE = RING.y + 7 + 47 + RING.radius;

interface HuntPage {
  /** "High" for the high hunt, whose pictures have names that end so. */
  suffix: '' | 'High';
  /** The longest words of the button for many hunts. */
  many: string;
  window: readonly string[];
  /** What can't be tapped while the frame runs round the prizes: the whole page, or only the two buttons. */
  blocks: 'page' | 'buttons';
}

/**
 * Caption and points share a column from 6 to 66, and the bar starts at 70. x_pointBox is empty
 * here and comes after the bar, so that what is put into it lies over the bar.
 */
const points = group(
  [
    darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
    text('积分', { style: 'strong', align: 'center', x: 6, y: 30, w: 60 }),
    label('x_integral', '1280', { style: 'name', align: 'center', x: 6, y: 58, w: 60 }),
    bar('x_prog', 558, { x: 70, y: 79 }),
    box('x_pointBox', [], { x: 74, y: 0, w: 578, h: 126 }),
  ],
  { x: 18, y: 171, w: 684, h: 129, ground: 'azure' },
);

/** Each prize has a stamp for when it has been taken. */
const stamps = numbered('x_awardGet', 8, (as) => {
  // Names count from 1 and the circle from 0: x_awardGet1 gives 0. A name without digits at its
  // end would give NaN.
  const place = Number(/\d+$/.exec(as)?.[0]) - 1;
  // Eighths of a circle, clockwise from the top. Place 0 has right 0 and up 1, which puts the
  // stamp at 312, 319; place 2 has right 1 and up 0, which gives 550, 557. `up` is subtracted
  // below because y grows downwards.
  const [right, up] = [Math.sin((place * Math.PI) / 4), Math.cos((place * Math.PI) / 4)];
  return image(as, 'PublicImage/img_receiveed.png', {
    x: Math.round(360 + RING.radius * right - 48),
    y: Math.round(MIDDLE - RING.radius * up - 32),
    w: 96,
    hidden: true,
    sample: place === 3,
  });
});

/** In the corner below the compass. */
const refresh = [
  hbox('x_timeBox', [label('x_lab5', '07:59:59', { style: 'good', size: 18 }), text('后免费', { size: 18 })], {
    x: 28,
    y: 808,
  }),
  label('x_lab3', '本次免费', { style: 'good', x: 28, y: 806, w: 127, align: 'center', hidden: true }),
  button('x_refreshBtn', 'blue', '刷新', { small: true, x: 28, y: 834 }),
  costLine({ field: 'refreshPrice', names: { box: 'x_freeBox' }, words: '1', x: 162, y: 840 }),
];

/**
 * Has no position of its own: treasureHunt copies it and adds `right` and `bottom`. The copy must
 * spread `luck.place` too, or what group put there is lost.
 */
const luck = group(
  [
    darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
    text('幸运值', { style: 'strong', tone: 'title', x: 14, y: 8 }),
    label('x_lucky', '128/200', { style: 'strong', right: 58, y: 8 }),
    bar('x_moveProg', 269, { color: 'gold', x: 12, y: 40 }),
    iconButton('x_luckBtn', 'PublicImage/img_tip_btn.png', { right: 10, centerY: 0, w: 38, area: [60, 66] }),
  ],
  { w: 340, h: 70, ground: 'azure' },
);

/**
 * The same centerX as the button it belongs to, and 58 higher: 276 against 218.
 */
const price = (field: string, centerX: number): Part =>
  costLine({ field, words: '9999/15', centerX, bottom: 276, ground: 'azure' });

/**
 * An empty suffix takes huntPeaks1.jpg and compass.png, "High" takes huntPeaks2.jpg and
 * compassHigh.png. Order matters on the stage: the stamps follow the prizes to lie on them. The
 * blocker is last so that it covers the buttons, and at alpha 0.01 it can hardly be seen even when
 * shown.
 */
export function treasureHunt({ suffix, many, window, blocks }: HuntPage): Scene {
  // For the page, 104 + 974 + 202 = 1280, the full height with a strip left free at the top and at
  // the bottom. For the buttons, the cover reaches from 202 to 322 above the lower edge, and so
  // takes in their start at 218.
  const blocked = blocks === 'page' ? { top: 104, h: 974, bottom: 202 } : { h: 120, bottom: 202 };
  return drawPage(
    {
      backdrop: `XunBao/huntPeaks${suffix ? 2 : 1}.jpg`,
      kind: 'prospect',
      h: BACKDROP,
      grows: true,
      onStage: [
        picture(`XunBao/compass${suffix}.png`, { kind: 'huntCompass', centerX: 0, y: MIDDLE - 292, w: 584 }),
        prizeRing({ radius: RING.radius, names: { prize: 'x_award', frame: 'x_select' }, centerX: 0, y: RING.y }),
        ...stamps,
        ...refresh,
        iconButton('x_shopBtn', 'XunBao/shopBtn.png', {
          kind: 'roundButton',
          sign: 'two-coins:gold',
          words: '商店',
          x: 628,
          y: 808,
        }),
      ],
      inCorners: [
        points,
        iconButton('x_ruleBtn', 'PublicImage/img_tip_btn.png', { x: 640, y: 312, w: 42, area: [64, 64] }),
      ],
      window,
    },
    [
      winLines('x_list', { x: 15, bottom: 311, w: 342, h: 70 }),
      { ...luck, place: { ...luck.place, right: 15, bottom: 311 } },
      price('onePrice', -150),
      button('x_btn1', 'blue', '寻宝1次', { w: 200, centerX: -150, bottom: 218 }),
      price('manyPrice', 150),
      button('x_btn15', 'yellow', many, { w: 200, centerX: 150, bottom: 218 }),
      image('x_blocker', 'XunBao/blocker.png', {
        kind: 'cover',
        left: 0,
        right: 0,
        w: 720,
        ...blocked,
        touch: true,
        alpha: 0.01,
        hidden: true,
        outside: 'it lies over all that can be tapped',
      }),
    ],
  );
}
