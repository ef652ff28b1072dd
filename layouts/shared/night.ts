import { box, type Part, picture } from '../kit/index.ts';

const TALLEST = { x: 0, y: -140, w: 720, h: 1560, outside: 'it covers the tallest screen' } as const;

/** The night sky behind a pop-up that fills the screen. It takes all taps. */
export const night = (as: string): Part =>
  box(as, [picture('Recruit/nightSky.jpg', { kind: 'panelGround', edges: '1276,1,1,1', ...TALLEST, touch: true })], {
    x: 0,
    y: 0,
    w: 720,
    h: 1280,
  });
