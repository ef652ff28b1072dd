/*
 * Lays out the screen on which a hero gains stars or ascends. figurePanel makes the frame with the
 * hero's figure, and the export then adds the star page, three empty page boxes, the rank and
 * power, and the ascension cover. The star page compares the present stage with the next, lists
 * the gains and ends with the cost and the button.
 */
import {
  box,
  button,
  figurePanel,
  group,
  hbox,
  image,
  label,
  list,
  listGround,
  numbered,
  on,
  type Part,
  panelGround,
  picture,
  rowGround,
} from '../../kit/index.ts';
import {
  attributeSign,
  heroArrows,
  heroFigure,
  heroPower,
  heroRank,
  roundButton,
  starGroup,
  stepCosts,
} from '../../shared/heroStage.ts';

/**
 * The stars start hidden on a single point. The anchor of 0.5 makes that point the middle of a
 * star, so a position on the ring is the star's centre.
 */
const ringStar = (as: string): Part =>
  image(as, 'Hero/HeroMain/img_star_1.png', {
    x: 0,
    y: 0,
    w: 56,
    anchor: 0.5,
    hidden: true,
    outside: 'code puts it on the ring',
  });

/**
 * The boxes of 1 by 1 serve as points at x = 360, the middle of a width of 720.
 */
const around = [
  box('x_group', numbered('x_star', 15, ringStar, 0), { x: 360, bottom: 254, w: 1, h: 1 }),
  heroFigure('x_heroDb'),
  box('x_aniBox', [], { x: 360, bottom: 68, w: 1, h: 1 }),
  list('x_btnList', { cell: 'HeroDengXian/DengXianBtnItem', gap: 2, x: 8, y: 76, w: 88, h: 360 }),
  roundButton('x_attTipBtn', '属性', 'tied-scroll:paper', { right: 24, y: 86 }),
  ...heroArrows(24, 36),
];

/**
 * The suffix keeps the names of the two rows apart: number 3 becomes x_starNum3 in the first and
 * x_starNum1_3 in the second.
 */
const stage = (name: string, stars: string, suffix: string, x: number): Part =>
  hbox(
    '',
    [
      label(name, '天品', { style: 'heading', tone: 'caption' }),
      starGroup(stars, (number) => `x_starNum${suffix}${number}`, 32),
    ],
    { x, y: 12, w: 280, h: 32, gap: 8, pack: 'middle' },
  );

/**
 * Two columns, filled row by row. For i = 3 the cell is at x = 338 and y = 102, and its right edge
 * at 648 leaves the same margin of 16 as on the left.
 */
const gainRow = (i: number): Part =>
  rowGround({ x: 16 + 322 * (i % 2), y: 52 + 50 * Math.floor(i / 2), w: 310, h: 48 });
/**
 * Size and leading add up to 50, the step between rows in gainRow, so the second line of a text
 * falls into the second row.
 */
const twoLines = { size: 22, bold: true, leading: 28, y: 63 } as const;
/**
 * Fills the fourth cell, which the three plain rows leave free. Talent and skill both use it,
 * hence the names passed in.
 */
const extra = (as: string, words: [as: string, text: string], gain: string): Part =>
  on({ ...gainRow(3), as }, [
    picture('Hero/HeroStar/extra.png', { kind: 'sign', sign: 'sparkles:violet', x: 12, y: 6, w: 32 }),
    label(words[0], words[1], { style: 'heading', x: 52, y: 11 }),
    label(gain, '+1', { style: 'heading', tone: 'good', align: 'right', right: 16, y: 11, w: 90 }),
  ]);

/**
 * The skill's cell overlaps the talent's and starts hidden. Its place is replaced as a whole, so
 * the position from gainRow(3) has to be spread in again beside the hidden flag.
 */
const starPage = [
  listGround({ x: 0, y: 0, w: 664, h: 286 }),
  stage('x_stageNow', 'x_showSatrBox', '', 24),
  picture('PublicSource/changeArrow.png', { kind: 'arrow', centerX: 0, y: 12, h: 32 }),
  stage('x_stageNext', 'x_showSatrBox1', '1_', 360),
  ...[0, 1, 2].map(gainRow),
  attributeSign('', 'hp', { x: 28, y: 58 }),
  attributeSign('', 'atk', { x: 350, y: 58 }),
  attributeSign('', 'def', { x: 28, y: 108 }),
  label('x_leftAtt', '生命\n防御', { ...twoLines, x: 68 }),
  label('x_leftAdd', '+12000\n+600', { ...twoLines, tone: 'good', align: 'right', x: 190, w: 120 }),
  label('x_rigAtt', '攻击', { ...twoLines, x: 390 }),
  label('x_rigAdd', '+1800', { ...twoLines, tone: 'good', align: 'right', x: 512, w: 120 }),
  extra('x_talentBg', ['x_talentLab', '天赋等级  2'], 'x_talentLv'),
  { ...extra('x_skillBox', ['x_skillLab1', '技能等级'], 'x_skillLab2'), place: { ...gainRow(3).place, hidden: true } },
  ...stepCosts('x_costList', 'x_costLab', '已达最高星级', { y: 158 }),
  hbox(
    'x_costBox',
    [
      image('x_icon', 'image/smallIcon/smallIcon1_2.png', { w: 34 }),
      label('x_myNum', '3865万', 'good'),
      label('x_num', '/12万', 'strong'),
    ],
    { x: 16, y: 312, gap: 2 },
  ),
  button('x_starBtn', 'yellow', '升星', { right: 16, y: 302, w: 200, dot: 'x_starRed' }),
];

/**
 * A copy of the ground with a name added, so that code can find it.
 */
const ground = { ...panelGround('Hero/HeroStar/img_hero_star_bg.jpg'), as: 'x_bg1' };
const screen = figurePanel({ title: { as: 'x_name', text: '瑶光' }, window: ['英雄', '升星'], ground }, around, []);

/**
 * The three ascension boxes share this frame, so their pages take the same spot.
 */
const PAGE = { x: 0, bottom: 202, w: 720, h: 900 } as const;
/**
 * The zero edges give the extent here, which is why width and height are 0.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0, w: 0, h: 0 } as const;
/**
 * Ends 640 above the bottom, while the star page reaches up to 248 + 356 = 604, so the two don't
 * touch.
 */
const above = { left: 0, right: 0, top: 104, bottom: 640, ground: 'scenery' } as const;

/** Covers the screen while a hero ascends. */
const ceremony = box(
  'x_dengXianBg',
  [
    image('x_dengXianBg1', '', {
      ...WHOLE,
      touch: true,
      also: { 'HeroDengXian/img_dengxian_bg4.jpg': { kind: 'panelGround' } },
    }),
    box('x_dengXianHero', [], { x: 360, bottom: 708, w: 1, h: 1, scale: 0.54 }),
    box('x_dengXIanDbBox', [], { x: 360, bottom: 860, w: 1, h: 1 }),
  ],
  { ...WHOLE, hidden: true },
);

/**
 * The parts of the frame come first and the ceremony last, because it has to lie over the others.
 */
export default {
  ...screen,
  parts: [
    ...screen.parts,
    box('x_starBox', starPage, { x: 28, bottom: 248, w: 664, h: 356 }),
    ...['x_dengXianBox', 'x_dXSoarBox', 'x_dQWorldBox'].map((as) => box(as, [], PAGE)),
    group([...heroRank('x_starImg'), ...heroPower()], above),
    box('x_dxUpBox', [], { x: 360, bottom: 880, w: 1, h: 1 }),
    ceremony,
  ],
};
