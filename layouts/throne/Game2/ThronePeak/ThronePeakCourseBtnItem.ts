import { flatCell, image, label } from '../../../kit/index.ts';

/** A stage of the bracket. */
export default flatCell(141, 56, [
  image('x_img', 'ThronePeak/CourseView/img_tp_8.png', {
    x: 70,
    y: 28,
    w: 141,
    h: 56,
    anchor: 0.5,
    touch: true,
    also: { 'ThronePeak/CourseView/img_tp_9.png': { kind: 'closedSubTab' } },
  }),
  label('x_btnLab', 'label', {
    size: 22,
    bold: true,
    color: '#ffffff',
    align: 'center',
    valign: 'middle',
    x: 0,
    y: 0,
    w: 141,
    h: 56,
    sample: '三十二强赛',
  }),
]);
