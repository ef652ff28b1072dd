import { flatCell, headIcon, label, row, rowGround } from '../../../kit/index.ts';
import { replay } from '../../../shared/replay.ts';

/** Who holds a record of the temple, and with what. */
export default flatCell(636, 116, [
  rowGround(),
  headIcon('x_head', { x: 16, y: 12, w: 92 }),
  label('x_lab1', '云中君子安', { style: 'heading', x: 126, y: 14 }),
  row([label('x_lab2', '通关战力:', 'caption'), label('x_lab3', '12亿8650万', 'good')], { gap: 8, x: 126, y: 46 }),
  label('x_lab4', '最低战力通过【天府宫第一百二十层】难度玩家', { style: 'minor', x: 126, y: 78 }),
  replay('x_btn', { x: 552, y: 20 }),
]);
