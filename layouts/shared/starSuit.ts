import { hbox, image, label, numbered, type Part } from '../kit/index.ts';

const COLUMNS = [34, 228, 430] as const;
const ROWS = [44, 78] as const;
const SIGNS = ['hp', 'atk', 'def'] as const;
const NAMES = ['生命', '攻击', '防御', '生命百分比', '攻击百分比', '防御百分比'];

/** One attribute with its sign, name and value. */
function attribute(as: string, number: number): Part {
  const [column, row] = [(number - 1) % 3, Math.floor((number - 1) / 3)];
  const parts = [
    image(`x_sxImg${number}`, `image/attIcon/${SIGNS[column]}.png`, { w: 22 }),
    label(`x_sxName${number}`, NAMES[number - 1]!, { size: 18, tone: 'caption' }),
    label(`x_sxValue${number}`, row ? '+12.5%' : '+128000', { size: 18, bold: true }),
  ];
  return hbox(as, parts, { gap: 4, x: COLUMNS[column]!, y: ROWS[row]! });
}

/** What a suit of the star map adds. Code shows the gold ground while the player has the suit. */
export const starSuit = (words: string, sign: readonly Part[] = []): Part[] => [
  image('x_img', 'ZiWeiShenDian/suitGround.png', {
    kind: 'rowGround',
    x: 0,
    y: 0,
    w: 636,
    h: 116,
    also: { 'ZiWeiShenDian/suitGroundOwn.png': { kind: 'ownRowGround' } },
  }),
  image('Image2', 'PublicSource/listTitle.png', { kind: 'goldTag', x: 14, y: 6, w: 300, h: 30 }),
  ...sign,
  label('x_lab', words, { bold: true, x: 50, y: 11 }),
  ...numbered('x_box', 6, attribute),
];
