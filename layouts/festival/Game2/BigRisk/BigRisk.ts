/*
 * Lays out a board game page with a header on top and a ring of tiles below. The header shows the
 * tip, the time, the token progress and the next grand prize. Everything on the board, from the
 * dice and the tiles to the walking figure, the effects and the notice with its cover, sits in one
 * box of 720 by 1280 that is scaled to 0.95 as a whole. Tile places come from the game's own
 * tileCorner, so layout and game code share one geometry, and a part of the ring must be placed in
 * unscaled page coordinates.
 */
import { tileCorner } from '../../../../src/game2/festival/board/ring.ts';
import {
  bar,
  box,
  darkPlate,
  group,
  hbox,
  iconButton,
  image,
  itemIcon,
  label,
  panelGround,
  person,
  picture,
  text,
  times,
} from '../../../kit/index.ts';
import { scene } from '../../../kit/scenes.ts';

/**
 * Pins a part to all four edges of its parent, so a plate follows the size of its group.
 */
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/**
 * Ends at y 294, which leaves 12 above the ring's box at 306. The progress bar ends at 506, just
 * short of the prize column at 524, so a longer bar would run into it.
 */
const header = group(
  [
    darkPlate(whole),
    label('x_tips', '掷骰前行，沿途收集冒险徽印', { style: 'strong', tone: 'title', x: 20, y: 14 }),
    hbox('', [label('x_time1', '活动时间:'), label('x_time2', '6天23小时59分', 'good')], { gap: 8, x: 20, y: 46 }),
    image('x_costIcon', 'image/smallIcon/smallIcon36_1.png', { sign: 'wax-seal:red', x: 14, y: 92, w: 40 }),
    bar('x_countProgressT', 454, { color: 'gold', label: 'x_fntRunTime1', words: '1280/1500', x: 52, y: 99, h: 26 }),
    label('x_name1', '下轮大奖', { size: 18, bold: true, tone: 'title', align: 'center', x: 524, y: 12, w: 90 }),
    itemIcon('x_propRT1', { x: 530, y: 38, scale: 0.84, touch: true }),
    iconButton('x_target', 'BigRisk/awards.png', {
      kind: 'roundButton',
      sign: 'open-treasure-chest:gold',
      words: '奖励',
      x: 620,
      y: 40,
      w: 62,
      dot: 'x_targetRed',
    }),
  ],
  { x: 15, y: 158, w: 690, h: 136, ground: 'azure' },
);

/** A die with its count; the plus buys more. */
const die = (number: 1 | 2, words: string, face: number, x: number) =>
  group(
    [
      darkPlate(whole),
      text(words, { size: 20, bold: true, tone: 'title', align: 'center', top: 10 }),
      iconButton(`x_img${number}`, `BigRisk/bigRisk_touzi${face}.png`, {
        x: 28,
        y: 40,
        w: 90,
        area: [142, 110],
        dot: `x_img${number}Red`,
      }),
      label(`x_percent${number}`, 'x9999', { size: 24, bold: true, align: 'center', x: 8, y: 140, w: 84 }),
      iconButton(`x_namePlus${number}`, 'PublicSource/plusSign.png', {
        kind: 'plusSign',
        x: 98,
        y: 134,
        w: 36,
        area: [56, 52],
      }),
    ],
    { x, y: 804, w: 146, h: 178, ground: 'azure' },
  );

/**
 * Sample content for x_mapBox. The lookup names the tiles with a special ground, and the fallback
 * gives the rest the plain one. Place numbers are one higher than the index: index 3 gets
 * bigRisk_15 and stands at tileCorner(4), while index 4 gets the plain tile at tileCorner(5).
 * These parts have no names, so code can't look them up by name.
 */
const tiles = times(16, (i) => {
  const ground = picture(`BigRisk/${{ 3: 'bigRisk_15', 8: 'bigRisk_15', 11: 'bigRisk_5' }[i] ?? 'tile'}.png`);
  return box('', [ground, itemIcon('', { x: 41, y: 13, scale: 0.8 })], tileCorner(i + 1));
});

/**
 * Half of the ring's 720, used for the two effect boxes, which have no size and so mark a point.
 * Other parts are centred on it by plain numbers: the dice span 208 to 354 and 366 to 512, and the
 * notice runs from 130 to 590. Changing this constant alone would leave them behind.
 */
const MIDDLE = 360;
/** The board. Code works out the places of its tiles, so its coordinates are those of the whole page. */
const ring = box(
  'x_ring',
  [
    picture('BigRisk/board.png', { kind: 'diceBoard', x: 22, y: 381 }),
    picture('BigRisk/start.png', {
      kind: 'blueSeal',
      word: '起',
      x: 20,
      y: 461,
      w: 52,
      anchor: 0.5,
      outside: 'the ring stands further right',
    }),
    die(1, '普通骰子', 5, 208),
    die(2, '如意骰子', 6, 366),
    box('x_mapBox', [], { x: 0, y: 0, w: 720, h: 1280, sample: tiles }),
    box('x_person', [], { x: 20, y: 461, w: 0, h: 0, sample: [person(12, { x: 0, y: 0, h: 136 })] }),
    box('x_effect2', [], { x: MIDDLE, y: 645, w: 0, h: 0 }),
    image('x_ndjBg', 'PublicSource/cover.png', {
      kind: 'cover',
      x: 26,
      y: 385,
      w: 668,
      h: 744,
      touch: true,
      hidden: true,
    }),
    box('x_effect1', [], { x: MIDDLE, y: 680, w: 0, h: 0 }),
    box(
      'x_ndjBox',
      [
        darkPlate(whole),
        hbox(
          '',
          [
            label('x_labndanji1', '下次投掷的步数翻倍', { style: 'name' }),
            image('x_imgndanji1', '', { w: 40, h: 40 }),
            label('x_labndanji2', '冒险徽印', { style: 'name' }),
          ],
          { gap: 6, centerX: 0, centerY: 0 },
        ),
      ],
      { x: 130, y: 860, w: 460, h: 72, hidden: true, ground: 'azure' },
    ),
  ],
  { w: 720, h: 1280, centerX: 14, centerY: -115, scale: 0.95, outside: 'the ring fills the middle of this box' },
);

/** A figure walks round the board as far as dice say. */
export default scene(
  'activity',
  [panelGround(), header, box('', [ring], { left: 0, right: 0, top: 306, bottom: 206, w: 0, h: 0, ground: 'azure' })],
  { window: ['庆典', '大冒险', '烽火'], ground: 'azure' },
);
