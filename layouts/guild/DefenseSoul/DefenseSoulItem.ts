import { cell, label, richText, rowGround } from '../../kit/index.ts';

/** A level of the soul. */
export default cell(604, 88, [
  rowGround({ x: 0, y: 0, w: 604, h: 88 }),
  label('x_lab', '军魂祝福', { style: 'heading', x: 20, y: 14 }),
  label('x_lvLab', '等级128', { bold: true, x: 132, y: 15 }),
  richText('x_attLab', '攻击：128600', { size: 18, x: 20, y: 52, w: 180 }),
  richText('x_hpLab', '生命：128600', { size: 18, x: 212, y: 52, w: 180 }),
  richText('x_defLab', '防御：128600', { size: 18, x: 404, y: 52, w: 180 }),
]);
