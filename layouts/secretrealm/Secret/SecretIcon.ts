import { box, headIcon, label, view } from '../../kit/index.ts';

const words = { align: 'center', x: 0, w: 220, stroke: 3, strokeColor: '#0f2336' } as const;

/** A player or a monster on the field: his head, and below it who he is. Its middle is that of the head. */
export default view(
  [
    box('boxAll', [headIcon('x_head', { x: 0, y: 0, w: 180 })], {
      x: 110,
      y: 90,
      w: 180,
      h: 180,
      anchor: 0.5,
      scale: 0.73,
    }),
    label('lbCorp', '<工会名称未知哦>', { ...words, size: 18, bold: true, y: 160, tone: 'title' }),
    label('lbName', '玩家名字七个字', { ...words, size: 20, bold: true, y: 184 }),
    label('lbPower', '战力:2500万', { ...words, size: 18, bold: true, y: 210 }),
    box('dbBox', [], { x: 110, y: 90, w: 1, h: 1 }),
  ],
  { w: 220, h: 230 },
);
