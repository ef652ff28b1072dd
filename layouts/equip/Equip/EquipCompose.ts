/*
 * Lays out the page that turns a main weapon and materials into a result. The upper part holds the
 * row of weapon kinds, the large picture, the info button and the name plate; the sheet below
 * holds three slots joined by a plus and an arrow. Each slot derives its part names from one
 * prefix, so x_main gives x_mainBox, x_mainIcon, x_mainLab and x_mainRed. Five tabs pick the tier,
 * and the foot pairs the cost with the button that composes.
 */
import {
  box,
  button,
  dot,
  figurePanel,
  group,
  hbox,
  iconButton,
  inset,
  itemIcon,
  label,
  list,
  namePlate,
  on,
  type Part,
  picture,
  roomGround,
  tabs,
} from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { piecePicture } from '../../shared/equipment.ts';

/** A place for pieces: empty, it shows a plus. */
const slot = (name: string, words: string): Part =>
  box(
    `${name}Box`,
    [
      picture('Equip/emptySlot.png', { kind: 'plusCell', centerX: 0, y: 0 }),
      itemIcon(`${name}Icon`, { centerX: 0, y: 0, sample: { item: 'image/PropIcon/props46.png', count: '' } }),
      label(`${name}Lab`, words, { style: 'strong', align: 'center', y: 106 }),
      dot(`${name}Red`, { right: 20 }),
    ],
    { w: 150, h: 130, touch: true },
  );
/**
 * The height of 130 matches that of a slot, so the signs line up with the slots in the row. Three
 * slots of 150, two signs of 40 and four gaps of 8 make it 562 wide. The arrow passes an empty
 * name, while the plus is named x_plus.
 */
const sign = (as: string, path: string, kind: 'plusSign' | 'arrow'): Part =>
  box(as, [picture(path, { kind, x: 0, y: 28, w: 40 })], { w: 40, h: 130 });

/**
 * The name plate has a negative bottom because it straddles the edge of the sheet; its outside
 * note records that this overhang is intended.
 */
const around = [
  list('x_list', { cell: 'Equip/EquipComposeList', rows: 1, gap: 4, x: 20, y: 72, w: 680, h: 110 }),
  piecePicture(240, { centerX: 0, bottom: 70 }),
  iconButton('x_infoBtn', 'Equip/kindInfo.png', {
    kind: 'sign',
    sign: 'secret-book:blue',
    words: '详情',
    right: 40,
    bottom: 60,
  }),
  on(namePlate({ centerX: 0, bottom: -22, w: 280, h: 46, outside: 'it stands on the edge of the sheet' }), [
    label('x_name', '极·昆吾剑', { style: 'name', align: 'center', centerY: 0 }),
  ]),
];

/** Where divine weapons are made and raised. */
export default figurePanel(
  {
    ground: roomGround('smithy'),
    title: '神兵合成',
    window: ['锻造', '神兵'],
    tabs: tabs('x_tab', ['一阶', '二阶', '三阶', '四阶', '五阶']),
    foot: [
      costLine({ caption: '消耗', words: '12800/12800' }),
      button('x_okBtn', 'yellow', '合成', { dot: 'x_okRed' }),
    ],
  },
  around,
  [
    inset(
      group(
        [
          hbox(
            '',
            [
              slot('x_main', '主体'),
              sign('x_plus', 'Equip/plus.png', 'plusSign'),
              slot('x_material', '1阶神兵 0/2'),
              sign('', 'Equip/nextArrow.png', 'arrow'),
              slot('x_result', '极·昆吾剑'),
            ],
            { gap: 8, centerX: 0, y: 16 },
          ),
          label('x_hint', '主体的强化等级与属性会保留，材料将被消耗', { style: 'minor', align: 'center', bottom: 6 }),
        ],
        { w: 0, h: 0 },
      ),
    ),
  ],
);
