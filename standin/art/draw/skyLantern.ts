/** A paper lantern that rises by its own flame. Unlit, it stands there in plain paper. */
import { C, flat, ink, line, oval, Pic } from './paint.ts';

/**
 * Exported so that a caller can reserve the same space that the picture is closed with.
 */
export const SKY_LANTERN = { width: 124, height: 150 } as const;

/**
 * Both states share outline, folds and writing. Only colours, glow and flame differ, so a lantern
 * can be lit without a jump in its shape.
 */
export function skyLantern(isLit: boolean): string {
  const pic = new Pic();
  const paper = isLit
    ? pic.lin({ 0: '#e0523d', 0.55: '#f79a4b', 1: '#ffe79a' })
    : pic.lin({ 0: C.silk4, 0.5: C.silk3, 1: C.silk1 });
  // The glow spans x 0 to 124 and y 14 to 150, touching the picture's sides and bottom. It has
  // faded to opacity 0 there, so no cut is seen.
  const glow = isLit ? oval(62, 82, 62, 68, pic.rad({ 0: ['#ffe79a', 0.75], 1: ['#ffb34a', 0] })) : '';
  const folds = isLit ? '#b03030' : '#8a744e';
  const flame = isLit
    ? flat('M62,98C72,108 72,118 62,122C52,118 52,108 62,98Z', '#fffbe0') +
      flat('M62,106C66,112 66,117 62,119C58,117 58,112 62,106Z', C.gold2)
    : '';
  return pic.end(
    SKY_LANTERN.width,
    SKY_LANTERN.height,
    glow +
      ink('M62,16C92,16 104,34 102,58L92,118C84,126 40,126 32,118L22,58C20,34 32,16 62,16Z', paper, 3) +
      line('M45,19C34,44 38,90 46,122M79,19C90,44 86,90 78,122', folds, 1.8, 0.55) +
      flat('M34,34C40,24 50,21 57,21C46,28 40,40 39,58C33,52 31,42 34,34Z', '#fff', isLit ? 0.35 : 0.5) +
      line('M53,52H71M62,44V82M52,66H72M54,82H70', isLit ? '#8a2430' : '#8a744e', 3.4, 0.85) +
      flame +
      ink('M30,116C42,126 82,126 94,116L92,126C80,134 44,134 32,126Z', isLit ? C.gold2 : C.silk4, 2.6),
  );
}
