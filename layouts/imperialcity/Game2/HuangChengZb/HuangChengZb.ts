/*
 * Lays out the city contest from the top down: countdown, glory king between two columns of signs,
 * a scrolling strip of cities, three places of the chosen city, and the foot. Countdown, king and
 * signs are measured from the top, the rest from the bottom, so a taller screen widens the gap
 * between king and cities. At a height of 1280 the king ends at 482 and the strip begins at 498,
 * which leaves 16. The three places come from one function, and their part names end in 1, 2 or 3.
 */
import {
  bar,
  box,
  button,
  darkPlate,
  digits,
  figure,
  flatList,
  group,
  hbox,
  image,
  label,
  namePlate,
  on,
  type Part,
  pageArrow,
  panelGround,
  picture,
  plateName,
  type Scene,
  text,
  view,
} from '../../../kit/index.ts';
import { buyButton, roundSign } from '../../../shared/arenaScreen.ts';

/**
 * Ends at 112 + 40 = 152, ten above the king's group.
 */
const season = on(darkPlate({ centerX: 0, y: 112, w: 380, h: 40 }), [
  hbox('', [label('x_timeLab', '开启倒计时:', 'caption'), label('x_time', '3天23小时', 'good')], {
    centerX: 0,
    centerY: 0,
    gap: 6,
  }),
]);

/**
 * Distance from sign to sign: 172, 274, 376. The glory bar follows at 172 + 306 - 6 = 472, close
 * under the last sign at the right.
 */
const SIGN_STEP = 102;
/** Down both sides of the glory king. */
const signs: Part[] = [
  roundSign('x_rankBtn', '排行', 'podium:gold', { left: 16, y: 172 }),
  roundSign('x_reportBtn', '战报', 'tied-scroll:paper', { left: 16, y: 172 + SIGN_STEP }),
  roundSign('x_previewBtn', '奖励', 'present:red', { left: 16, y: 172 + 2 * SIGN_STEP }),
  roundSign('x_shopBtn', '商店', 'two-coins:gold', { right: 16, y: 172 }),
  roundSign('x_explainBtn', '规则', 'open-book:paper', { right: 16, y: 172 + SIGN_STEP }),
  roundSign('x_dtBtn', '荣耀', 'laurels-trophy:gold', { right: 16, y: 172 + 2 * SIGN_STEP, dot: 'x_dtRed' }),
  group(
    [
      bar('x_dtBar', 72, { color: 'gold' }),
      digits('x_dtBox', 'x_dtFnt', '10/15', { x: 0, y: 0, w: 80, pack: 'middle' }),
    ],
    {
      right: 12,
      y: 172 + 3 * SIGN_STEP - 6,
      w: 80,
      h: 20,
    },
  ),
];

/**
 * Size of the king's plate. The group adds the 228 above it, 320 in all, and the portrait is
 * centred on the width: 113 + 174 / 2 = 200.
 */
const KING = { w: 400, h: 92 } as const;
/** Who sits above all cities. */
const king = group(
  [
    image('x_king', 'HuangChengZbs/lihui1_1.png', { x: 113, y: 0, w: 174 }),
    on(darkPlate({ x: 0, y: 228, ...KING, touch: true }), [
      on(namePlate({ x: 60, y: -18, w: 280, h: 38, outside: 'it hangs over the edge' }), [
        plateName('x_kingName', '[S.12]云海听风孤客', { top: 8 }),
      ]),
      text('荣耀之王', { style: 'heading', tone: 'title', x: 20, y: 28 }),
      label('x_kingPower', '战力:12亿8650万', { style: 'strong', x: 20, y: 58 }),
      button('x_kingBtn', 'yellow', '挑战', { small: true, right: 20, y: 32 }),
    ]),
  ],
  { centerX: 0, y: 162, w: KING.w, h: 228 + KING.h, ground: 'scenery' },
);

/**
 * Size of the dark card under a guard; its width is also that of the whole place.
 */
const CARD = { w: 224, h: 222 } as const;
/**
 * Height at which the guard's figure stands within a place. The stand begins 22 above it and the
 * card 14 below, so all three move with this one value.
 */
const FEET = 212;
/**
 * The height comes to 212 + 14 + 222 = 448. The city strip sits on this sum, so a higher card
 * pushes the strip up towards the king.
 */
const PLACES = { bottom: 202, h: FEET + 14 + CARD.h } as const;

/** The room for the cities: two rows, which the player scrolls sideways. */
const STRIP = { w: 450, h: 120 } as const;
/**
 * The caller's place is spread last, so it can override the shared width and area.
 */
const arrow = (as: string, place: object): Part => pageArrow(as, { w: 36, area: [80, 100], ...place });
/**
 * The extra 120 of width leaves 60 at either side for an arrow, which takes 6 + 36 = 42 of it. The
 * lower edge lies at 202 + 448 + 12 = 662, and two rows with a gap of 12 leave 54 for a row.
 */
const cities = group(
  [
    flatList('x_cities', { cell: 'Game2/HuangChengZb/HuangChengZbItem', rows: 2, gap: 12, x: 60, y: 0, ...STRIP }),
    arrow('x_left', { x: 6, centerY: 0, mirrored: true }),
    arrow('x_right', { right: 6, centerY: 0 }),
  ],
  { centerX: 0, bottom: PLACES.bottom + PLACES.h + 12, w: STRIP.w + 120, h: STRIP.h },
);

/**
 * Three signs of 52 with two gaps of 16 take 188 of the card's 224.
 */
const small = { w: 52 } as const;
/** A place of the chosen city: who holds it, and what can be done about it. */
function place(n: number): Part {
  // A centred line of the card with a margin of 6 on both sides.
  const line = (as: string, words: string, y: number, tone: 'caption' | 'strong') =>
    label(as, words, { style: tone, size: 18, align: 'center', x: 6, y, w: CARD.w - 12 });
  // The name plate hangs 16 over the card's upper edge, so it begins at 210 in the place, 2 above
  // the feet. The tick on the chest sign starts hidden.
  const card = on(darkPlate({ x: 0, y: FEET + 14, ...CARD, touch: true }), [
    on(namePlate({ x: 4, y: -16, w: 216, h: 38, outside: 'it hangs over the edge' }), [
      label(`x_name${n}`, '云梦城·北门', {
        size: 18,
        bold: true,
        tone: 'title',
        align: 'center',
        left: 6,
        right: 6,
        top: 9,
      }),
    ]),
    line(`x_holder${n}`, 'S12.云海听风孤客', 30, 'strong'),
    line(`x_power${n}`, '战力:12亿8650万', 56, 'caption'),
    hbox(
      '',
      [
        roundSign(`x_guideBtn${n}`, '攻略', 'scroll-unfurled:gold', small),
        roundSign(`x_videoBtn${n}`, '录像', 'play-button:gold', small),
        on(roundSign(`x_boxBtn${n}`, '秘藏', 'chest:gold', { ...small, dot: `x_boxRed${n}` }), [
          image(`x_recived${n}`, 'PublicSource/received.png', { kind: 'tick', x: 8, y: 6, w: 36, hidden: true }),
        ]),
      ],
      { centerX: 0, y: 84, gap: 16 },
    ),
    button(`x_fightBtn${n}`, 'yellow', '挑战', { small: true, centerX: 0, y: 160 }),
  ]);
  // The places start at x 12, 248 and 484; the last ends at 708, which leaves 12 at the right of a
  // 720 screen. The card follows stand and figure in the list, and the loan seal, hidden at first,
  // comes last.
  return box(
    `x_place${n}`,
    [
      picture('Hero/heroStand.png', { kind: 'heroStand', x: 17, y: FEET - 22, w: 190 }),
      figure(`x_user${n}`, { x: CARD.w / 2, y: FEET }),
      card,
      image(`x_loan${n}`, 'HuangChengZbs/loan.png', {
        kind: 'seal',
        word: '借',
        right: 4,
        y: FEET - 34,
        w: 44,
        hidden: true,
      }),
    ],
    { x: 12 + (n - 1) * 236, ...PLACES, w: CARD.w, ground: 'scenery' },
  );
}

/**
 * Reaches from 118 to 172 above the lower edge, 30 below the places. The plate with the tries is
 * fixed to the left and the buttons to the right, so a change of width falls between them.
 */
const foot = group(
  [
    on(darkPlate({ x: 0, y: 4, w: 214, h: 46, touch: true }), [
      hbox('', [text('挑战次数:', 'caption'), label('x_num', '99', 'heading'), buyButton({})], {
        centerX: 0,
        centerY: 0,
        gap: 8,
      }),
    ]),
    button('x_friendBtn', 'blue', '支援', { right: 170, y: 0, dot: 'x_friendRed' }),
    button('x_dmblBtn', 'blue', '防守', { right: 0, y: 0 }),
  ],
  { left: 118, right: 30, bottom: 118, h: 54, ground: 'azure' },
);

/** The week's contest: the glory king, the sixteen cities, and the three places of the chosen one. */
export default {
  ...view([
    panelGround('HuangChengZbs/imperialGround.jpg'),
    season,
    king,
    ...signs,
    cities,
    ...[1, 2, 3].map(place),
    foot,
  ]),
  shown: 'panel',
} satisfies Scene;
