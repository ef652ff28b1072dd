import { box, digits, dot, flatCell, group, image, label, numbered, type Part, rowGround } from '../../kit/index.ts';

const WIDTH = 316;

const at = (side: number, ...parts: Part[]): Part =>
  group(parts, { x: (side - 1) * (WIDTH + 8), y: 0, w: WIDTH, h: 146 });
/** Two goods side by side; every layer holds the nodes of both. */
const both = (name: string, make: (as: string, side: number) => Part): Part[] =>
  numbered(name, 2, (as, side) => at(side, make(as, side)));

const icon = { x: 16, y: 18 } as const;
/** Green or red on a blue plate. */
const cost = { size: 22, bold: true, tone: 'good', stroke: 4, strokeColor: '#ffffff', y: 94 } as const;
const texts = (side: number): Part =>
  at(
    side,
    label(`x_disLab${side}`, '8\n折', {
      size: 18,
      bold: true,
      color: '#ffffff',
      leading: 2,
      align: 'center',
      x: 8,
      y: 8,
      w: 36,
    }),
    label(`x_name${side}`, '九转还魂丹', {
      size: 22,
      bold: true,
      tone: side === 1 ? 'quality3' : 'quality2',
      x: 124,
      y: 18,
    }),
    label(`x_costNum${side}`, '12800', { ...cost, align: 'center', x: 168, w: 116 }),
    label(`x_freeLab${side}`, '免费', { ...cost, x: 190, hidden: true }),
    label(`x_limitLab${side}`, '每日限购: 10/10', { style: 'minor', x: 124, y: 52 }),
  );

export default flatCell(640, 146, [
  image('Image1', '', { x: 0, y: 0, w: 640, h: 146 }),
  ...both('x_bg', (as) => rowGround({ as, touch: true })),
  ...both('x_icon', (as, side) => image(as, `image/PropIcon/props${side + 18}.png`, { ...icon, touch: true })),
  ...both('x_discount', (as) => image(as, 'Shop/discount.png', { kind: 'discountFlag', x: 8, y: 4, w: 44, h: 46 })),
  ...both('x_mask', (as) => image(as, 'PublicImage/img_mask_grey.png', { x: 0, y: 0, w: WIDTH, h: 146, hidden: true })),
  ...both('x_red', (as) => dot(as)),
  ...both('x_buyBg', (as) => image(as, 'PublicImage/btn_pubilc_smBlue.png', { x: 124, y: 84, w: 170 })),
  ...both('x_soldOut', (as) => image(as, 'PublicImage/img_sellout.png', { x: 158, y: 76, hidden: true })),
  ...both('x_costIcon', (as) => image(as, 'image/smallIcon/smallIcon1_1.png', { x: 134, y: 87, w: 34 })),
  ...both('x_iconTip', (as) => image(as, '', { ...icon, w: 94, h: 94, touch: true })),
  ...[1, 2].map((side) =>
    at(
      side,
      digits(`x_numBox${side}`, `x_fntRunTime${side}`, '10', { x: 16, y: 88, w: 90, pack: 'end' }),
      box(`x_mcBox${side}`, [], { ...icon, w: 94, h: 94 }),
    ),
  ),
  texts(1),
  texts(2),
  ...both('x_buyCondition', (as, side) =>
    box(
      as,
      [
        label(`x_buyLab${side}`, '竞技场战斗100次', { size: 18, bold: true }),
        label(`x_buyNum${side}`, '(30/100次)', { size: 18, y: 24 }),
      ],
      { x: 124, y: 84, hidden: true },
    ),
  ),
]);
