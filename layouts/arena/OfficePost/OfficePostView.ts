/*
 * A post's seat, with stars and a line of words on a plate at its foot. The empty x_area spans the
 * whole cell, so touches count outside the seat and plate too.
 */
import { box, cell, darkPlate, group, label, on } from '../../kit/index.ts';
import { starRow } from '../../shared/gallery.ts';
import { POST_SEAT, postSeat } from '../../shared/postSeat.ts';

export default cell(POST_SEAT.w, 296, [
  box('x_area', [], { x: 0, y: 0, w: POST_SEAT.w, h: 296, touch: true }),
  group(postSeat('seat'), { x: 0, y: 0, ...POST_SEAT, ground: 'scenery' }),
  on(darkPlate({ x: 10, y: 238, w: 188, h: 56 }), [
    starRow('x_starBox', 26, { centerX: 0, y: 3 }),
    label('x_content', '占领长安获得官职', { size: 18, align: 'center', top: 31 }),
  ]),
]);
