import { clamp } from '../../../core/clamp.ts';

/** The y of the slider's knob on its track: the higher up, the larger the figure. */
export const KNOB = { top: 8, middle: 191, bottom: 375, step: 10 } as const;

export const onTrack = (y: number): number => clamp(y, KNOB.top, KNOB.bottom);

/** From 1.5 down to 0.5, in whole percent. */
export function zoomAt(y: number): number {
  const reach = y < KNOB.middle ? KNOB.middle - KNOB.top : KNOB.bottom - KNOB.middle;
  return (100 + Math.trunc((50 * (KNOB.middle - y)) / reach)) / 100;
}
