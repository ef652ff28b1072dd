/*
 * Builds the guild hall as a full panel with the guild's facts, headings and a list of members,
 * over which a box of buttons is laid. The table `fan` holds three sets of buttons, which are
 * turned into one flat list inside that box. The first set is visible and the other two start
 * hidden; as they share one place, showing one set means hiding the others.
 */
import {
  bar,
  box,
  button,
  darkPlate,
  digits,
  dot,
  flatList,
  fullPanel,
  group,
  hbox,
  iconButton,
  inset,
  label,
  type Part,
  type Scene,
} from '../../../kit/index.ts';
import { guildBadge } from '../../../shared/guildBadge.ts';

/** The fan of the leader, of a deputy and of everybody else: the left end of its ground, and its buttons. */
const fan: readonly (readonly [
  x: number,
  buttons: readonly (readonly [as: string, words: string, sign: string, dot?: string])[],
])[] = [
  [
    300,
    [
      ['x_btn1', '成员', 'three-friends:gold'],
      ['x_btn2', '申请', 'scroll-unfurled:paper', 'x_shenQingRed'],
      ['x_btn3', '设置', 'gears:steel'],
      ['x_btn4', '招募', 'tally:gold'],
      ['x_btn5', '退出', 'exit-door:wood'],
    ],
  ],
  [
    404,
    [
      ['x_btn1_1', '成员', 'three-friends:gold'],
      ['x_btn2_1', '申请', 'scroll-unfurled:paper', 'x_shenQingRed1'],
      ['x_btn5_1', '退出', 'exit-door:wood'],
    ],
  ],
  [496, [['x_btn5_2', '退出', 'exit-door:wood']]],
];
/**
 * Distance from one button to the next; with buttons 70 wide it leaves 10 between them.
 */
const STEP = 80;

/**
 * The index `of` tells the sets apart: those after the first start hidden, and the second uses a
 * wider step of 92. Its three buttons stand at 416, 508 and 600, while the five of the first run
 * from 312 to 632 and end at 702, inside the plate that ends at 714. The pattern cuts an ending
 * such as _1, so x_btn2 and x_btn2_1 keep separate names but share the picture Guild/x_btn2.png.
 * Spreading an undefined `red` adds no key, so those buttons get no dot.
 */
const fanButtons = fan.flatMap(([x, buttons], of) =>
  buttons.map(([as, words, sign, red], i) =>
    iconButton(as, `Guild/${as.replace(/_\d$/, '')}.png`, {
      kind: 'roundButton',
      sign,
      words,
      x: x + 12 + i * (of === 1 ? 92 : STEP),
      y: 8,
      w: 70,
      ...(red && { dot: red }),
      ...(of > 0 && { hidden: true }),
    }),
  ),
);

/**
 * Caption and value are both labels with their own names, so either can be reached by name; the
 * value follows the caption at a gap of 6.
 */
const fact = (caption: string, labelAs: string, as: string, words: string, x: number, y: number): Part =>
  hbox('', [label(labelAs, caption, 'caption'), label(as, words, 'strong')], { x, y, gap: 6 });

/**
 * Spread before the other keys, so that the first heading can replace the centred align with
 * 'left'.
 */
const head = { bold: true, tone: 'caption', align: 'center', y: 0 } as const;

/**
 * The digits x_expBox come after the bar because they lie on it: they share its width of 564 and
 * start 4 further right and 4 lower.
 */
const panel = fullPanel({ title: '公会大厅' }, [
  group(
    [
      guildBadge({ w: 104, x: 16, y: 0, names: { ground: 'x_badge', mark: 'x_mark' } }),
      label('x_name', '四海同心盟', { style: 'heading', size: 24, x: 140, y: 2 }),
      fact('战力:', 'x_powerLab', 'x_power', '12亿8650万', 140, 40),
      fact('等级:', 'x_lvLab', 'x_lv', '10', 360, 40),
      fact('人数:', 'x_numLab', 'x_num', '25/25', 140, 70),
      hbox(
        '',
        [
          label('x_realmLab', '统治秘境:', 'caption'),
          label('x_more', '查看更多', { style: 'good', underline: true, touch: true }),
        ],
        {
          x: 360,
          y: 70,
          gap: 6,
        },
      ),
      button('x_build', 'yellow', '建设', { small: true, x: 520, y: 2, dot: 'x_buildRed' }),
      hbox('', [label('x_buildLab', '建设值', 'caption')], { x: 16, y: 124 }),
      bar('x_prog1', 564, { x: 92, y: 120, h: 28, color: 'gold' }),
      digits('x_expBox', 'x_exp', '28000/100000', { x: 96, y: 124, w: 564, size: 18, pack: 'middle' }),
    ],
    { w: 664, h: 150 },
  ),
  group(
    [
      label('x_head1', '成员', { ...head, align: 'left', x: 100, w: 120 }),
      label('x_head2', '战力', { ...head, x: 268, w: 110 }),
      label('x_head3', '周贡献', { ...head, x: 392, w: 90 }),
      label('x_head4', '状态', { ...head, x: 504, w: 130 }),
    ],
    { w: 664, h: 20 },
  ),
  inset(flatList('x_list', { cell: 'Guild/GuildHall/GuildHallList', gap: 4 }), { pad: 5 }),
]);

/** The fan of buttons lies over the foot of the list. */
export default {
  ...panel,
  parts: [
    ...panel.parts,
    box(
      'x_box',
      [
        darkPlate({ as: 'x_cultivateBgImg', x: 300, y: 0, w: 414, h: 87 }),
        ...fanButtons,
        button('x_btn6', 'blue', '管理', { x: 532, y: 166, outside: 'it stands in the row below the sheet' }),
        dot('x_guanliRed', { x: 674, y: 158, outside: 'it belongs to the button' }),
      ],
      { x: 0, bottom: 247, w: 720, h: 87, ground: 'azure' },
    ),
  ],
} satisfies Scene;
