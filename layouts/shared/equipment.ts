/** What the scenes of equipment have in common. */
import {
  awardStrip,
  box,
  button,
  column,
  group,
  image,
  inset,
  itemIcon,
  label,
  list,
  numbered,
  type Part,
  type Place,
  popup,
  row,
  rowGround,
  type Scene,
  type Spot,
  text,
} from '../kit/index.ts';
import { line } from './itemHead.ts';

const SAMPLE_ICON = 'image/PropIcon/props46.png';
const SAMPLE = { 'Equip/samplePiece.png': { kind: 'thing', sign: 'winged-sword:gold' } } as const;

/** A piece's icon with its level and the badge of its suit. */
export const pieceIcon = (spot: Spot = {}): Part =>
  group(
    [
      itemIcon('x_propRT', { x: 0, y: 0, sample: { item: SAMPLE_ICON, count: '+12' } }),
      image('x_suitImg', '', { x: 2, y: 2, w: 34, h: 34 }),
    ],
    { w: 94, h: 94, ...spot },
  );

/** A piece in large: a picture, or a skeleton whose feet stand on the lower edge. */
export const piecePicture = (size: number, place: Place = {}): Part =>
  box(
    'x_pictureBox',
    [
      image('x_showImg', '', {
        centerX: 0,
        centerY: 0,
        w: size,
        h: size,
        sample: 'Equip/samplePiece.png',
        also: SAMPLE,
      }),
      box('x_mcBox', [], { x: size / 2, y: size - 1, w: 1, h: 1 }),
    ],
    { w: size, h: size, ...place },
  );

const LINE = { w: 200, h: 28 } as const;
/** Attributes, one below the other or in columns. */
export const attributeLines = (as: string, rows: number, columns = 1, spot: Spot = {}): Part =>
  list(as, { cell: 'Equip/EquipAttList', columns, w: LINE.w * columns, h: LINE.h * rows, ...spot });

/** A suit's name and its three steps. */
export const suitLines = (spot: Spot = {}): Part =>
  column(
    [
      label('x_suitName', '套装：破军', 'heading'),
      ...numbered('x_suitLab', 3, (as, i) =>
        row([image(`x_suitMark${i}`, 'Equip/Equip_d_2.png', { w: 24 }), label(as, '6件套：暴击伤害+15%')], { gap: 6 }),
      ),
    ],
    { gap: 10, ...spot },
  );

/** A piece in a row of 636 x 132, with room for a button on the right. */
export const pieceRow = (columns = 2): Part[] => [
  rowGround({ as: 'x_bg', touch: true }),
  pieceIcon({ x: 14, y: 18 }),
  label('x_name', '极·昆吾剑+15', { style: 'heading', x: 122, y: 12 }),
  attributeLines('x_attList', 3, columns, { x: 122, y: 40 }),
];
/** Says who wears the piece of a row. */
export const wearerLabel = (spot: Spot): Part =>
  label('x_wearer', '(装备于:降龙尊者)', { size: 18, tone: 'minor', align: 'right', w: 220, ...spot });

/** A pop-up about a kind of equipment: what its pieces can have. */
export const kindTip = (title: string): Scene =>
  popup({ title, w: 640, foot: [button('x_sourceBtn', 'blue', '来源')] }, [
    row(
      [
        itemIcon('x_propRT', { sample: { item: SAMPLE_ICON, count: '' } }),
        column([
          label('x_name', '极·昆吾剑', 'name'),
          line('部位', label('x_type', '武器', 'strong')),
          line('锻造需求:', label('x_need', '无', 'strong')),
        ]),
      ],
      { gap: 20, align: 'start' },
    ),
    inset(
      row(
        [
          column(
            [
              row([text('主要属性', 'heading'), text('（随机其中一条）', 'minor')], { gap: 0 }),
              label('x_mainLab', '攻击+240~300', { lines: 2, w: 350 }),
              text('追加属性', 'heading'),
              text('1-4条随机词条'),
              text('(品质越高词缀数量越多质量越好)', 'minor'),
            ],
            { w: 350 },
          ),
          column([text('神兵展示', { style: 'heading', centerX: 0 }), piecePicture(150, { centerX: 0 })], { w: 160 }),
        ],
        { align: 'start' },
      ),
    ),
    box('x_costBox', [
      text('消耗材料', { style: 'heading', x: 0, y: 30 }),
      awardStrip('x_costList', { x: 110, y: 0, w: 450, size: 84 }),
    ]),
  ]);

/** A piece with its attributes before and after a step. */
export const changesPopup = (title: string): Scene =>
  popup({ title, paper: 'x_paper' }, [
    row(
      [
        pieceIcon(),
        column(
          [label('x_name', '极·昆吾剑', 'name'), label('x_step', '+14 → +15', { style: 'heading', tone: 'good' })],
          { gap: 16 },
        ),
      ],
      { gap: 20 },
    ),
    inset(list('x_list', { cell: 'Equip/EquipClassAttList', w: 448, h: 216, centerX: 0 }), { as: 'x_ground' }),
  ]);
