/*
 * Lays out the screen on which one method is trained: a backdrop with the nodes of a tier and the
 * lines between them, arrows to turn the tiers, a sheet with the facts, and the cost with the
 * buttons at the foot. Nodes, lines, ring and tips start hidden at one common point, because their
 * places depend on the tier. The backdrop reaches 48 pixels below the top of the sheet, which
 * comes later in the scene and covers that edge.
 */
import {
  box,
  button,
  darkPlate,
  group,
  hbox,
  image,
  inset,
  label,
  namePlate,
  numbered,
  on,
  type Part,
  pageArrow,
  panelGround,
  ribbon,
  sheet,
  text,
} from '../../kit/index.ts';
import { scene } from '../../kit/scenes.ts';
import { costLine } from '../../shared/cost.ts';

/** Code moves nodes and lines to their places. */
const SOMEWHERE = { x: 360, y: 480, hidden: true } as const;

/**
 * Anchored at the middle of its left end, so a bar can be put on one node and turned towards the
 * next.
 */
const line = (as: string, kind: 'goldBar' | 'blueBar', alpha: number): Part =>
  image(as, `LeadRealm/${kind}.png`, { kind, ...SOMEWHERE, w: 60, h: 10, anchor: [0, 0.5], alpha });

/**
 * Eleven nodes need ten lines between them. Each line exists twice, the pale blue way under the
 * gold one. The nodes come after the lines and cover their ends, and they have no picture until
 * code sets one. The tag for the current node is anchored at its top middle and so hangs below the
 * point where it is put.
 */
const nodes = box(
  'x_nodeBox',
  [
    ...numbered('x_way', 10, (as) => line(as, 'blueBar', 0.7)),
    ...numbered('x_line', 10, (as) => line(as, 'goldBar', 1)),
    image('x_tween', 'LeadRealm/ring.png', { kind: 'rays', ...SOMEWHERE, w: 118, anchor: 0.5 }),
    ...numbered('x_img', 11, (as) => image(as, '', { ...SOMEWHERE, w: 59, h: 59, anchor: 0.5, touch: true })),
    on(image('x_nowTips', 'LeadingRole/now.png', { kind: 'goldTag', ...SOMEWHERE, anchor: [0.5, 0] }), [
      text('当前', { size: 18, bold: true, color: '#7e4819', stroke: 0, align: 'center', top: 4 }),
    ]),
    on(darkPlate({ as: 'x_addtips', ...SOMEWHERE, w: 300, h: 40 }), [
      label('x_addtipsTxt', '攻击+128  主角攻击+64', { bold: true, tone: 'title', x: 16, y: 10 }),
    ]),
  ],
  { x: 0, centerY: -196, w: 720, h: 820, ground: 'scenery' },
);

/**
 * Arrows at both ends of a strip 320 wide: 0 to 50, 270 to 320, with the plate from 60 to 260
 * between them.
 */
const tiers = group(
  [
    pageArrow('x_left', { x: 0, y: 0, w: 50, mirrored: true }),
    on(namePlate({ x: 60, y: 2, w: 200, h: 46 }), [
      label('x_tier', '第十二层', { style: 'name', align: 'center', top: 10 }),
    ]),
    pageArrow('x_right', { x: 270, y: 0, w: 50 }),
  ],
  { centerX: 0, bottom: 384 },
);

/**
 * The width of 632 is what remains of 720 after 28 at each side and the padding of 16.
 */
const facts = inset(
  group(
    [
      text('心法战力', { style: 'caption', x: 8, y: 2 }),
      label('x_power', '128650', { style: 'strong', x: 120, y: 2 }),
      text('穴位加成', { style: 'caption', x: 8, y: 36 }),
      label('x_tips', '攻击+128  主角攻击+64', { style: 'good', x: 120, y: 36 }),
      label('x_title1', '十二层圆满', { style: 'caption', x: 8, y: 70 }),
      label('x_title2', '全体英雄攻击+1280，主角攻击+640', { style: 'strong', x: 120, y: 70 }),
      image('x_has', 'LeadingRole/activated.png', { kind: 'stamp', word: '已激活', right: 8, y: 14, hidden: true }),
    ],
    { w: 632, h: 94 },
  ),
  { pad: 16, left: 28, right: 28, bottom: 236 },
);

/**
 * Pinned at the right, so the row grows to the left when the cost gets longer. The return button
 * is hidden at first.
 */
const foot = hbox(
  '',
  [
    costLine({ caption: '消耗', words: '1286/128', names: { box: 'x_costBox' } }),
    button('x_btn', 'yellow', '修炼', { series: 'level', dot: 'x_red' }),
    button('x_return', 'blue', '返回当前', { hidden: true }),
  ],
  { right: 30, bottom: 118, gap: 16, ground: 'azure' },
);

export default scene('panel', [
  panelGround(),
  image('x_ViewBg', 'LeadingRole/tier1.png', {
    kind: 'prospect',
    x: 0,
    bottom: 360,
    w: 720,
    h: 1104,
    outside: 'only the tallest screens show all of its sky',
  }),
  ribbon({ as: 'x_name', text: '太上忘情诀' }, { centerX: 0, top: 102, w: 330 }),
  sheet({ left: 8, right: 8, bottom: 202, h: 206 }),
  nodes,
  tiers,
  facts,
  foot,
]);
