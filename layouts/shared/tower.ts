import { type Part, picture, type Scene, view } from '../kit/index.ts';

const everywhere = { left: 0, right: 0, top: 0, bottom: 0, w: 720, h: 1280 };

/** A window of the towers, in front of their high peaks. */
export const amongPeaks = (parts: readonly Part[]): Scene => ({
  ...view([picture('Tower/peaks.jpg', { kind: 'prospect', ...everywhere, touch: true }), ...parts]),
  shown: 'panel',
});
