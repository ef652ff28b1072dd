/*
 * Lays out the panel where a piece of equipment is viewed and improved. Its four tabs stand for
 * four sections in the same place: attributes, level, class and washing. The first one starts
 * visible and the others hidden, so changing the tab means showing one and hiding another. The
 * hero list, the slots, the picture of the piece and its name stand outside the sections and serve
 * them all.
 */
import {
  box,
  button,
  column,
  darkPlate,
  digits,
  figurePanel,
  group,
  hbox,
  iconButton,
  image,
  inset,
  label,
  list,
  namePlate,
  on,
  type Part,
  pageArrow,
  placed,
  roomGround,
  row,
  rowGround,
  space,
  tabs,
  text,
  vbox,
} from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { attributeLines, piecePicture, suitLines } from '../../shared/equipment.ts';

/**
 * The sections lie on each other, so only one can be shown at a time. The height covers the cards
 * with 252, a gap of 12 and the foot with 54, and leaves 6.
 */
const SECTION = { x: 0, y: 0, w: 664, h: 324 } as const;
/**
 * Two cards of 320 with a gap of 8, or one of 648, fill the 664 of the inset less its padding of 8
 * on both sides. The height of 236 plus that padding makes 252.
 */
const card = (w: number, content: Part): Part =>
  on(rowGround({ w, h: 236, touch: true }), [placed({ left: 20, right: 20, top: 18 }, content)]);
/** A page of the sheet: its cards, then costs and buttons. */
const section = (as: string, cards: readonly Part[], foot: readonly Part[], hidden = true): Part =>
  box(
    as,
    [
      inset(row(cards, { gap: 8 }), { x: 0, y: 0, w: 664, h: 252, pad: 8 }),
      row(foot, { x: 16, y: 264, w: 632, h: 54 }),
    ],
    {
      ...SECTION,
      hidden,
    },
  );
/**
 * The field gets 1 or 2 at its end, so 'lvCost' makes lvCost1 and lvCost2. The negative gap draws
 * the two lines together, as the foot is only 54 high.
 */
const costs = (field: string): Part =>
  vbox(
    '',
    [1, 2].map((i) => costLine({ field: `${field}${i}`, words: '3865万/12万' })),
    { gap: -4 },
  );

/**
 * The false at the end makes this the section that is shown at the start.
 */
const information = section(
  'x_infoBox',
  [
    card(320, column([text('属性加成', 'heading'), attributeLines('x_attList', 6)], { gap: 10 })),
    card(320, suitLines()),
  ],
  [
    label('x_infoHint', '这件装备还没有英雄穿戴', 'minor'),
    space,
    button('x_removeBtn', 'blue', '卸下'),
    button('x_dressBtn', 'yellow', '更换'),
  ],
  false,
);

/**
 * The width has to leave room for the material box in the class section: 448 + 112 = 560 of the
 * 608 between the margins of a wide card.
 */
const changes = (as: string): Part => list(as, { cell: 'Equip/EquipClassAttList', w: 448, h: 180, centerX: 0 });

const levelHead = row([
  text('强化等级', 'heading'),
  label('x_lvLab', '+14 → +15', { style: 'heading', tone: 'good' }),
  space,
  label('x_lvHint', '强化至12级添加属性', { style: 'minor', align: 'right', w: 240 }),
]);
const levelUp = section(
  'x_lvBox',
  [card(648, column([levelHead, changes('x_lvList')], { gap: 6 }))],
  [costs('lvCost'), space, button('x_lvBtn', 'yellow', '强化', { series: 'level', dot: 'x_lvRed' })],
);

const material = box(
  'x_materialBox',
  [
    text('消耗', { style: 'heading', centerX: 0, y: 0 }),
    image('x_material', 'Equip/emptySlot.png', { kind: 'plusCell', centerX: 0, y: 40, touch: true }),
    label('x_materialNum', '0/2', { style: 'good', align: 'center', y: 144 }),
    label('x_materialName', '2阶神兵', { tone: 'caption', align: 'center', y: 172 }),
  ],
  { w: 112, h: 200 },
);
const classUp = section(
  'x_classBox',
  [
    card(
      648,
      row(
        [column([label('x_classLab', '2阶 → 3阶', 'heading'), changes('x_classList')], { gap: 6 }), space, material],
        { align: 'start' },
      ),
    ),
  ],
  [
    costLine({ field: 'classCost', words: '12800/12800' }),
    space,
    button('x_autoBtn', 'blue', '一键放入'),
    button('x_classBtn', 'yellow', '升阶'),
  ],
);

/**
 * The name is a stem: 'x_now' gives x_nowSuit and x_nowList, and 'x_washed' gives x_washedSuit and
 * x_washedList. Both cards have the same form, so old and new values can be compared side by side.
 */
const washed = (as: string, heading: string): Part =>
  card(
    320,
    column([text(heading, 'heading'), label(`${as}Suit`, '套装：破军', 'caption'), attributeLines(`${as}List`, 5)], {
      gap: 10,
    }),
  );
const wash = section(
  'x_washBox',
  [washed('x_now', '当前属性'), washed('x_washed', '洗炼后属性')],
  [costs('washCost'), space, button('x_replaceBtn', 'blue', '替换'), button('x_washBtn', 'yellow', '洗炼')],
);

/**
 * One picture serves both directions; the left arrow is mirrored.
 */
const arrow = (as: string, x: number, mirrored: boolean): Part =>
  pageArrow(as, { x, bottom: 170, mirrored, area: [72, 88] }, 'Equip/turnArrow.png');

/**
 * The power plate has a bottom of -22, so 22 of its 46 hang over the lower edge of this area.
 */
const around = [
  list('x_heroList', { cell: 'Equip/EquipHeroList', rows: 1, gap: 4, x: 20, y: 72, w: 680, h: 110 }),
  iconButton('x_tipBtn', 'PublicImage/img_tip_btn.png', { right: 28, y: 16, w: 42, area: [64, 64] }),
  // Code puts the hero's six slots here.
  box('x_slotBox', [], { x: 0, bottom: 30, w: 720, h: 386 }),
  piecePicture(220, { centerX: 0, bottom: 70 }),
  on(darkPlate({ as: 'x_nameBox', centerX: 0, bottom: 300, w: 340, h: 44 }), [
    hbox('', [text('当前装备', 'minor'), label('x_name', '极·昆吾剑+15', 'name')], { gap: 12, centerX: 0, centerY: 0 }),
  ]),
  arrow('x_tabBtn1', 150, true),
  arrow('x_tabBtn2', 522, false),
  on(
    namePlate({
      as: 'x_powerBg',
      centerX: 0,
      bottom: -22,
      w: 248,
      h: 46,
      outside: 'it stands on the edge of the sheet',
    }),
    [
      text('评分', { bold: true, tone: 'title', x: 32, y: 11 }),
      digits('x_power', 'x_fntRunTime', '86.4w', { font: 'POWER', size: 32, x: 82, y: 7, w: 146 }),
    ],
  ),
];

/** Where the pieces of a hero, or one piece of the bag, are improved. */
export default figurePanel(
  { ground: roomGround('smithy'), title: '装备培养', tabs: tabs('x_tab', ['属性', '强化', '升阶', '洗炼']) },
  around,
  [group([information, levelUp, classUp, wash])],
);
