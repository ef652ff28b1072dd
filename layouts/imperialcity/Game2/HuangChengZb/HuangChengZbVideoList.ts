import { flatCell, headIcon, image, label, rowGround } from '../../../kit/index.ts';
import { replay } from '../../../shared/replay.ts';

const seal = (word: string) => ({ kind: 'seal', word }) as const;

/** How somebody took a city: with the least power, in the shortest time, or as the last one. */
export default flatCell(636, 116, [
  rowGround(),
  headIcon('x_head', { x: 84, y: 14, w: 88 }),
  image('x_biaoShi', 'HuangChengZbs/biaoShi1.png', {
    ...seal('快'),
    x: 16,
    y: 30,
    w: 56,
    also: { 'HuangChengZbs/biaoShi2.png': seal('低'), 'HuangChengZbs/biaoShi3.png': seal('新') },
  }),
  label('x_lab1', '云中君子安', { style: 'heading', x: 190, y: 16 }),
  label('x_lab2', '战力: 12亿8650万', { style: 'strong', x: 190, y: 48 }),
  label('x_lab3', '最快通关', { style: 'minor', x: 190, y: 78 }),
  replay('x_video', { x: 544, y: 20 }),
]);
