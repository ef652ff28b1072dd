/*
 * Builds the beast screen from a figure panel with a stage, a body and a foot, then adds the lists
 * that lie over it. The body holds the sheets for an unlocked and a locked beast at the same
 * origin; the locked one starts hidden, and showing both would print one over the other. The eight
 * attribute texts count from 1: odd ones hold a value, even ones the gain. Text 3 stands at
 * column(2) = 342 in the upper line, and text 5 returns to column(4) = 20 in the lower one.
 */
import {
  bar,
  box,
  button,
  darkPlate,
  digits,
  figurePanel,
  hbox,
  iconButton,
  image,
  label,
  list,
  listGround,
  namePlate,
  numbered,
  on,
  pageArrow,
  picture,
  roomGround,
  text,
  vbox,
} from '../../kit/index.ts';
import { pressedSkill } from '../../shared/pressedSkill.ts';

const beast = picture('look/mount/mount5.png', { kind: 'mount', anchor: [0.5, 0.93], x: 0, y: 0, h: 760 });
/**
 * Shared by both arrows, so they stay level; the touch area of 80 by 80 is larger than the picture
 * of 54.
 */
const arrow = { bottom: 210, w: 54, area: [80, 80] } as const;

/**
 * The beast's box measures 1 by 1 because it is just the point to stand on; its scale of 0.56
 * brings the sample from 760 to about 426 high. The power plate hangs 22 below the stage, nearly
 * half its height of 46.
 */
const stage = [
  box('x_bossBox', [], { x: 360, bottom: 68, w: 1, h: 1, scale: 0.56, sample: beast }),
  pageArrow('x_left', { x: 30, mirrored: true, ...arrow }),
  pageArrow('x_right', { right: 30, ...arrow }),
  iconButton('x_jiachi', 'GuildDogz/bonus.png', {
    kind: 'roundButton',
    sign: 'upgrade:gold',
    words: '加成',
    right: 22,
    top: 8,
    w: 62,
  }),
  on(
    namePlate({
      as: 'x_powerBg',
      centerX: 0,
      bottom: -22,
      w: 248,
      h: 46,
      outside: 'it stands on the edge of the sheet',
    }),
    [digits('x_power', 'x_fntRunTime1', 'z86.4w', { font: 'POWER', size: 32, x: 24, y: 7, w: 200, pack: 'middle' })],
  ),
];

/** Where the eight texts stand: each attribute has a value and what the next level adds. */
const column = (n: number) => 20 + (n % 2) * 210 + (n % 4 > 1 ? 322 : 0);

/** The sheet below an unlocked beast. */
const info = box(
  'x_infoBox',
  [
    label('x_lvView', '120级', { style: 'heading', x: 4, y: 4 }),
    { ...bar('x_scTop0', 400, { color: 'gold', label: 'x_scLab', words: '12800/36000', h: 26, x: 96, y: 2 }) },
    label('x_realm', '混元无极', { style: 'name', tone: 'quality4', align: 'right', right: 4, y: 2, w: 150 }),
    listGround({ x: 0, y: 38, w: 664, h: 84 }),
    ...numbered('x_infolab', 8, (as, n) =>
      label(as, n % 2 ? '攻击 1286500' : '+35000', {
        tone: n % 2 ? 'caption' : 'good',
        bold: n % 2 === 0,
        x: column(n - 1),
        y: n > 4 ? 86 : 52,
      }),
    ),
    on(darkPlate({ x: 0, y: 128, w: 664, h: 34 }), [
      list('x_breakList', { cell: 'GuildDogz/GuildDogzJingjieList', rows: 1, x: 12, y: 5, w: 640, h: 24 }),
    ]),
  ],
  { w: 664, h: 162, y: 0, x: 0 },
);

/** The sheet below a locked beast. */
const locked = box(
  'x_lockBox',
  [
    listGround({ x: 0, y: 0, w: 664, h: 100 }),
    vbox(
      '',
      [
        label('x_lab0', '解锁后由全体成员共同喂养，境界越高，人人所得加成越多'),
        hbox(
          'x_moneyBox',
          [
            label('x_lab2', '累计充值', 'caption'),
            label('x_lab3', '320/1000', 'bad'),
            label('x_lab4', '后可解锁', 'caption'),
          ],
          { gap: 6 },
        ),
      ],
      { gap: 14, align: 'middle', pack: 'middle', x: 0, y: 0, w: 664, h: 100 },
    ),
  ],
  { w: 664, h: 100, x: 0, y: 0, hidden: true },
);

/**
 * Two rows share the same spot: the cost of feeding, and an icon with the word for unlocking, both
 * of which start hidden. The second row has no name, so its two parts must be shown one by one,
 * and x_HBox must be hidden first or they overlap.
 */
const foot = [
  box(
    '',
    [
      hbox(
        'x_HBox',
        [
          text('消耗', 'caption'),
          image('x_icon', 'image/smallIcon/smallIcon1_1.png', { w: 34 }),
          label('x_lab1', '12800/36000', 'good'),
        ],
        { gap: 6, x: 0, y: 8 },
      ),
      hbox(
        '',
        [
          image('x_djqImg', 'DiJinQuan/djq_img1.png', { w: 34, hidden: true }),
          label('x_jsLab', '解锁', { style: 'caption', hidden: true }),
        ],
        {
          gap: 6,
          x: 0,
          y: 8,
        },
      ),
    ],
    { w: 360, h: 54 },
  ),
  button('x_receive', 'yellow', '喂养', { series: 'level', dot: 'x_red' }),
];

/**
 * The body keeps 290 in height though the taller sheet needs 162, so switching sheets doesn't move
 * anything else.
 */
const panel = figurePanel({ ground: roomGround('guardians'), title: { as: 'x_name', text: '九天麒麟' }, foot }, stage, [
  box('', [info, locked], { w: 664, h: 290 }),
]);

/**
 * The panel's own parts must be spread in again, since the new parts array replaces them. The
 * beast list fits three cells exactly: 3 * 182 + 2 * 10 = 566. The pressed skill sits 10 above the
 * skill list, which ends at 324 + 106 = 430.
 */
export default {
  ...panel,
  parts: [
    ...panel.parts,
    list('x_skillList', { cell: 'Hero/HeroTipsItem', rows: 1, gap: 30, centerX: 0, bottom: 324, w: 514, h: 106 }),
    pressedSkill({ bottom: 440 }),
    list('x_list1', { cell: 'GuildDogz/GuildDogzList', rows: 1, gap: 10, x: 112, bottom: 94, w: 566, h: 104 }),
    image('x_img0', 'PublicImage/img_arrow.png', { right: 6, bottom: 128, w: 32, hidden: true }),
  ],
};
