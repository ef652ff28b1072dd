import { darkPlate, group, popup } from '../../kit/index.ts';
import { winLines } from '../../shared/prizeRing.ts';

/** The second plate keeps the paper from shining through. */
export default popup({ title: '放灯记录', w: 640 }, [
  group([darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }), winLines('x_list', { x: 0, y: 0, w: 568, h: 560 })], {
    w: 568,
    h: 560,
  }),
]);
