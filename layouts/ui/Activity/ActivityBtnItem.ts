import { cell, dot, image, label } from '../../kit/index.ts';

/** One of the sub-tabs inside an activity's tab. */
export default cell(
  127,
  46,
  [
    image('x_btn', 'Activity/activity_subTab_0.png', {
      kind: 'closedSubTab',
      also: { 'Activity/activity_subTab_1.png': { kind: 'openSubTab' } },
      touch: true,
    }),
    label('x_name', '等级基金', { bold: true, color: '#dcecef', stroke: 4, align: 'center', centerY: -1 }),
    dot('x_red'),
  ],
  'scenery',
);
