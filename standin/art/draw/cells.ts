/** Places that wait for something: cells of a grid and places of a line-up. */
import { C, INK, ink, line, mix, notched, Pic, plate } from './paint.ts';

const MARKS = {
  none: '',
  plus: line('M47,32V62M32,47H62', INK, 14) + line('M47,32V62M32,47H62', C.gold1, 7.5),
  question:
    line('M36,38C36,24 58,24 58,38C58,47 47,46 47,56M47,67V67.5', INK, 14) +
    line('M36,38C36,24 58,24 58,38C58,47 47,46 47,56M47,67V67.5', C.silk0, 7.5),
} as const;

/** Empty cell of a grid, 94 x 94. */
export function emptyCell(mark: keyof typeof MARKS): string {
  const pic = new Pic();
  const ground = pic.lin({ 0: '#c5b08a', 0.12: '#d3c09b', 1: '#dfcfae' });
  const body =
    ink(plate(2, 2, 90, 90, 13), ground, 2.4, mix(C.silk4, INK, 0.2)) +
    line(notched(10, 10, 74, 74, 8), '#fff8e4', 2, 0.55) +
    MARKS[mark];
  return pic.end(94, 94, body);
}

/** Place on the line-up grid, 110 x 60: free, shut, or lit while a hero is held over it. */
export function place(state: 'free' | 'shut' | 'lit'): string {
  const pic = new Pic();
  const tone = { free: '#8fe6d0', shut: '#8794a3', lit: '#ffe08a' }[state];
  const ground = pic.lin({ 0: [tone, 0.25], 1: [tone, state === 'lit' ? 0.85 : 0.55] });
  const cross = state === 'shut' ? line('M46,20l18,16M64,20l-18,16', '#e6e9ee', 4, 0.8) : '';
  return pic.end(110, 60, ink('M16,4H94L107,50Q55,58 3,50Z', ground, 2.4, mix(tone, '#ffffff', 0.4)) + cross);
}
