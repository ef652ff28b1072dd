import { cell, image, label, rowGround } from '../../kit/index.ts';
import { qualityPlates } from '../../shared/missionQuality.ts';
import { tickBox } from '../../shared/tickBox.ts';

/** Whether quick accept takes the missions of one quality. */
export default cell(612, 74, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  image('x_img', 'Bounty/b_quality1.png', { ...qualityPlates, x: 14, y: 17, w: 130, h: 40 }),
  label('x_quality', '绿色', {
    style: 'strong',
    color: '#ffffff',
    stroke: 3,
    strokeColor: '#0f2336',
    align: 'center',
    x: 14,
    y: 27,
    w: 130,
  }),
  label('x_lab0', '刷新后自动接受任务', { style: 'strong', x: 168, y: 26 }),
  { ...tickBox({ as: 'x_kuaiSu', tick: 'x_gou', words: '自动接受' }), place: { x: 446, y: 17, touch: true } },
]);
