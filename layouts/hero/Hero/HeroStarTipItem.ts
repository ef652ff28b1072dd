/*
 * Describes one star step: the stage reached on the left, its materials in a nested list on the
 * right. The stars and the hidden icon are alternatives in nearly the same place.
 */
import { cell, image, label, list, rowGround } from '../../kit/index.ts';
import { starGroup } from '../../shared/heroStage.ts';

export default cell(600, 140, [
  rowGround(),
  label('x_lab1', '升到', { style: 'minor', x: 22, y: 22 }),
  label('x_lab2', '天品5星', { style: 'name', x: 22, y: 50 }),
  starGroup('x_stars', () => '', 22, { x: 18, y: 88 }),
  image('x_icon', 'HeroDengXian/img_dengxian_26.png', { x: 22, y: 82, w: 40, hidden: true }),
  label('x_lab3', '消耗碎片', { style: 'minor', x: 136, y: 58 }),
  list('x_list', { cell: 'Hero/HeroStarNeed', rows: 1, x: 218, y: 8, w: 370, h: 120 }),
]);
