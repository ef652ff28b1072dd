/*
 * Lays out the popup about one hero: portrait, name and power, four attributes in two columns,
 * then skills and equipment. Skills use the same cell as the talismans of the arena, so their list
 * has that cell's height of 106.
 */
import { group, image, inset, label, list, type Part, popup, text } from '../../kit/index.ts';
import { heading, powerPlate } from '../../shared/arenaScreen.ts';

/**
 * Distance from one attribute line to the next, for both signs and words.
 */
const STEP = 40;

/**
 * Draws a column of signs, names and values. Lines of 22 with a leading of 40 - 22 = 18 come every
 * 40, level with the signs at 0 and 40. The names are one text with line breaks, so their order
 * and number must match signs, and so must the lines set in the label.
 */
const attributes = (as: string, names: string, signs: readonly string[], x: number): Part =>
  group(
    [
      ...signs.map((sign, i) => image('', `PublicImage/attIcon/img_icon_${sign}.png`, { x: 0, y: i * STEP, w: 30 })),
      text(names, { size: 22, tone: 'caption', leading: STEP - 22, x: 40, y: 4 }),
      label(as, '12865000\n128650', { style: 'heading', leading: STEP - 22, x: 104, y: 4 }),
    ],
    { x, y: 0 },
  );

/**
 * x_support lies over the lower left of the portrait and starts hidden, for heroes without that
 * mark.
 */
export default popup({ title: '英雄详情', w: 704 }, [
  group(
    [
      image('x_icon', 'image/HeroHead/hero12_5_6.png', { x: 12, y: 0, w: 106 }),
      image('x_support', 'PublicImage/img_support1.png', { x: 14, y: 64, w: 38, hidden: true }),
      label('x_name', '降龙尊者', { style: 'name', x: 140, y: 20 }),
      label('x_level', '等级 168  突破 +12', { style: 'caption', x: 140, y: 62 }),
      powerPlate({ x: 382, y: 30 }),
    ],
    { h: 110 },
  ),
  inset(
    group([
      attributes('x_att1', '生命:\n攻击:', ['hp', 'atk'], 30),
      attributes('x_att2', '防御:\n速度:', ['def', 'sp'], 330),
    ]),
    { pad: 16 },
  ),
  heading('技能'),
  inset(list('x_skillList', { cell: 'Arena/ArenaTalisItem', rows: 1, h: 106 }), { pad: 4 }),
  heading('装备'),
  inset(list('x_equipList', { cell: 'HeroDmbl/HeroIconIteam', rows: 1, h: 104, empty: '未穿戴装备' }), { pad: 4 }),
]);
