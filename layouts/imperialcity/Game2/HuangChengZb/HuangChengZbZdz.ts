import { box, darkPlate, on, text, view } from '../../../kit/index.ts';

/** Covers the screen while the fights for a place are skipped. */
export default {
  ...view([
    box('x_box', [], { x: 360, y: 640, w: 0, h: 0 }),
    on(darkPlate({ centerX: 0, y: 780, w: 300, h: 52 }), [
      text('激战进行中……', { style: 'heading', align: 'center', top: 14 }),
    ]),
  ]),
  shown: 'popup' as const,
};
