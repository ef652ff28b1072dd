/*
 * One stage of the couple's dungeon, with an enemy, its name and the two prizes for a first
 * victory. Hidden parts cover the other states: a ground for the current stage, a mask, a stamp
 * for a passed stage and words for one not yet open. The mask, stamp and words come last so that
 * they lie over the rest. The gold tag and its caption are separate siblings, so both have to be
 * hidden to remove it.
 */
import { box, flatCell, image, label, ownRowGround, person, rowGround } from '../../kit/index.ts';

/**
 * Spread into both prize icons, which start 84 apart; each amount begins 36 right of its icon.
 */
const prize = { w: 34, touch: true } as const;
const amount = { size: 18, bold: true } as const;

/** A stage with its first enemy and what the first victory brings. */
export default flatCell(194, 300, [
  rowGround({ x: 0, y: 0, w: 194, h: 300, touch: true }),
  ownRowGround({ as: 'x_now', x: 0, y: 0, w: 194, h: 300, hidden: true }),
  image('', 'MarriageEctype/stage.png', { kind: 'heroStand', x: 22, y: 164, w: 150 }),
  box('x_heroBox', [], { x: 97, y: 190, w: 1, h: 1, sample: person(24, { x: 0, y: 0, h: 150 }) }),
  label('x_name', '第128关', { style: 'heading', align: 'center', x: 0, y: 12, w: 194 }),
  image('x_first', 'MarriageEctype/first.png', { kind: 'goldTag', x: 52, y: 210, w: 90, h: 28 }),
  label('x_firstLab', '首通奖励', { size: 18, bold: true, color: '#7e4819', align: 'center', x: 52, y: 216, w: 90 }),
  image('x_icon1', 'image/smallIcon/smallIcon1_1.png', { ...prize, x: 14, y: 248 }),
  label('x_num1', '128', { ...amount, x: 50, y: 257 }),
  image('x_icon2', 'image/smallIcon/smallIcon1_2.png', { ...prize, x: 98, y: 248 }),
  label('x_num2', '128万', { ...amount, x: 134, y: 257 }),
  image('x_mask', 'PublicImage/img_mask_grey.png', { x: 6, y: 6, w: 182, h: 284, alpha: 0.6, hidden: true }),
  image('x_pass', 'DunJia/DunJiaImg17.png', { x: 47, y: 96, hidden: true }),
  label('x_notOpen', '未开启', {
    size: 24,
    bold: true,
    color: '#ffffff',
    align: 'center',
    x: 0,
    y: 132,
    w: 194,
    hidden: true,
  }),
]);
