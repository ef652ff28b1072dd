/*
 * Draws the field on which the army fights, as a panel that fills the view and scrolls, and over
 * it the controls that stay in place: the idle chest, the round buttons, and the incense with its
 * bonus and its time left. The field is made of three boxes of the same size: the ground with its
 * city, and two that start empty, for icons and for the army.
 */
import {
  awaited,
  bar,
  box,
  darkPlate,
  digits,
  group,
  iconButton,
  image,
  label,
  on,
  type Scene,
  scroll,
  view,
} from '../../kit/index.ts';

/**
 * Reaches 360 beyond a screen 720 wide on either side: -360 + 1440 = 1080. The three boxes of the
 * field share it, so a point has the same coordinates in all of them. Moving one box alone would
 * shift its contents against the ground.
 */
const FIELD = { x: -360, y: -360, w: 1440, h: 2000, outside: 'the field is larger than the screen' } as const;

/**
 * The ground comes first, so that the icons and the army lie over it.
 */
const field = [
  box(
    'boxBg',
    [
      image('imBg', 'image/Secret/secretBg1.jpg', { x: 0, y: 0, w: 1440, h: 2000, touch: true }),
      image('x_cityImg', 'image/Secret/secretCity1.png', { x: 687, y: 961, w: 320 }),
    ],
    FIELD,
  ),
  box('boxIcon', [], FIELD),
  box('boxArmy', [], FIELD),
];

/**
 * Here y counts from the bottom edge. The column of buttons steps by 100: 306, 206, and then 106
 * for the awards button, which is written out in the scene with a kind and a sign of its own.
 * Without a dot, the property is left out altogether.
 */
const round = (as: string, path: string, words: string, y: number, dot?: string) =>
  iconButton(as, path, { words, right: 14, bottom: y, w: 76, ...(dot && { dot }) });

/**
 * Ends at x 366 + 236 = 602, short of the incense button, which has the same top of 168 and starts
 * at 720 - 20 - 64 = 636.
 */
const bonus = on(darkPlate({ as: 'x_tipBox', x: 366, y: 168, w: 236, h: 92 }), [
  label('x_myTxLab', '寻踪香生效中', { bold: true, tone: 'title', align: 'center', top: 14 }),
  label('x_myTxLab1', '秘境收益', { size: 18, x: 24, y: 52 }),
  awaited(label('x_myTxLab2', '+50%', { bold: true, tone: 'good', x: 150, y: 50 })),
]);

/** The idle chest, which gathers what the army finds. Felled monsters drop their things into it. */
const chest = group(
  [
    box('x_gjBox', [], {
      x: 140,
      y: 88,
      w: 1,
      h: 1,
      sample: image('', 'Adventure/Box/adBox3.png', { x: -50, y: -50, w: 100 }),
    }),
    box('x_awardBox', [box('x_awardBtnGuid', [], { name: 'guide035', x: 0, y: 0, w: 140, h: 110 })], {
      x: 70,
      y: 30,
      w: 140,
      h: 110,
      touch: true,
    }),
    darkPlate({ x: 0, y: 140, w: 280, h: 74 }),
    bar('x_conductPro', 240, { color: 'gold', x: 16, y: 150 }),
    digits('x_fntBox', 'x_fntRunTime', '07m59m59', { x: 16, y: 180, w: 248, pack: 'middle' }),
    image('x_secertRed2', 'PublicImage/img_redDot.png', { x: 190, y: 34, w: 26, hidden: true }),
  ],
  { centerX: -10, bottom: 100, w: 280, h: 214 },
);

export default {
  ...view([
    scroll('x_panel', field, { left: 0, right: 0, top: 0, bottom: 0 }),
    // Below the strip's title, which would mix with what stands on the field.
    darkPlate({ x: 8, top: 108, w: 208, h: 50 }),
    chest,
    round('x_fightBtn', 'Secret/secretImg5.png', '地图', 306),
    round('x_mapBtn', 'Secret/secretImg17.png', '据点', 206, 'x_secertRed1'),
    iconButton('x_awardBtn', 'Secret/award.png', {
      kind: 'roundButton',
      sign: 'present:red',
      words: '奖励',
      right: 14,
      bottom: 106,
      w: 76,
    }),
    iconButton('x_addPropBtn', 'Secret/secretImg29.png', {
      kind: 'greySign',
      sign: 'incense:violet',
      also: { 'Secret/secretImg28.png': { kind: 'sign', sign: 'incense:violet' } },
      right: 20,
      top: 168,
      w: 64,
    }),
    digits('x_fntBox1', 'x_fntRunTime1', '00m59m59', {
      font: 'PROP_GREEN',
      size: 18,
      right: 6,
      top: 240,
      w: 100,
      pack: 'middle',
    }),
    bonus,
  ]),
  shown: 'panel',
} satisfies Scene;
