/*
 * Draws one month card as a poster above a row ground, with what it gives at once and what it
 * gives daily.
 */
import { awardStrip, bar, digits, flatCell, group, hbox, image, label, rowGround, text } from '../../kit/index.ts';
import { claimEnd } from '../../shared/claimRow.ts';

/**
 * The poster is 190 high and the row ground starts at 170, so they overlap by 20. The ground has
 * to come first in the cell for the poster to lie over its edge. The two award rows below keep the
 * same step of 112, for the labels (242, 354) and for the strips (206, 318).
 */
const offer = [
  image('x_poster', 'MonthCard/cardPoster1.png', { w: 690, h: 190 }),
  image('x_title', 'MonthCard/cardTitle1.png', {
    kind: 'lettering',
    word: '超值月卡',
    x: 20,
    y: 12,
    w: 164,
    h: 50,
    also: { 'MonthCard/cardTitle2.png': { kind: 'lettering', word: '至尊月卡' } },
  }),
  hbox('', [text('30天共得', 'strong'), digits('x_fntNum', 'x_fntRunTime', '12800g', { font: 'VIP2', size: 30 })], {
    gap: 8,
    x: 26,
    y: 66,
  }),
  label('x_amount', '累计充值198元激活', { style: 'strong', x: 26, y: 110 }),
  bar('x_scTop', 300, { color: 'gold', label: 'x_paid', words: '198/198', x: 26, y: 142, h: 24 }),
];

/** One month card. */
export default flatCell(690, 436, [
  rowGround({ x: 0, y: 170, w: 690, h: 266 }),
  group(offer, { x: 0, y: 0, ground: 'scenery' }),
  label('x_onceLab', '立即获得', { style: 'heading', x: 26, y: 242 }),
  awardStrip('x_listS', { x: 130, y: 206, w: 380, sample: 3 }),
  text('每日领取', { style: 'heading', x: 26, y: 354 }),
  awardStrip('x_list', { x: 130, y: 318, w: 380, sample: 3 }),
  label('x_syTime', '剩余: 30天', { style: 'strong', align: 'center', right: 14, y: 306, w: 156 }),
  ...claimEnd({}, 46),
]);
