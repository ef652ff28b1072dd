/*
 * Shows the three highest posts on a podium, with post 1 in the middle and set higher than 2 and
 * 3.
 */
import { button, group, headIcon, label, type Part, picture, popup } from '../../kit/index.ts';
import { POST_SEAT, postSeat } from '../../shared/postSeat.ts';

/**
 * Places the icon and level from the seat's corner, so they move with it: post 1 at 212, 24 has
 * its icon at 244, 266.
 */
const place = (post: number, x: number, y: number): Part[] => [
  group(postSeat(`seat${post}`), { x, y, ...POST_SEAT }),
  headIcon(`x_headIcon${post}`, { x: x + 32, y: y + 242, w: 72, touch: true }),
  label(`x_lv${post}`, 'Lv.120', { bold: true, x: x + 110, y: y + 268 }),
];

export default popup({ title: '三界重臣', w: 704, foot: [button('x_goTo', 'yellow', '前往')] }, [
  group(
    [
      picture('OfficePost/podiumGround.jpg', { kind: 'view', sign: 'court', x: 4, y: 4, w: 624, h: 412 }),
      picture('PublicSource/stageFrame.png', { kind: 'selection', x: -5, y: -5, w: 642, h: 430 }),
      ...place(2, 2, 88),
      ...place(3, 422, 88),
      ...place(1, 212, 24),
    ],
    { w: 632, h: 420, ground: 'scenery' },
  ),
]);
