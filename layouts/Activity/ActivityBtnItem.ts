import { cell, image, label, OUTLINE, redDot } from '../kit/index.ts';

/** One of the sub-tabs inside an activity's tab. */
export default cell(127, 46, [
  image('x_btn', 'Activity/activity_subTab_0.png', {
    kind: 'closedSubTab',
    also: { 'Activity/activity_subTab_1.png': { kind: 'openSubTab' } },
    x: 0,
    y: 0,
    w: 127,
    h: 46,
    touch: true,
  }),
  label('x_name', '等级基金', {
    x: 0,
    y: 0,
    w: 127,
    h: 44,
    align: 'center',
    valign: 'middle',
    bold: true,
    color: '#dcecef',
    stroke: 4,
    strokeColor: OUTLINE,
  }),
  redDot('x_red', { x: 106, y: -6 }),
]);
