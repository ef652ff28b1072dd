/** Buildings 1 to 8 of the city, open and locked, and the light behind them. */
import { altar, arena, forge, merchant, portal, shop, shrine, tower } from './buildings/halls.ts';
import { bush, FOOT, shadow, X } from './buildings/parts.ts';
import { greyed, inTurn, oval, Pic } from './paint.ts';

interface Hall {
  draw: (pic: Pic, run: number) => string;
  width: number;
  /** How far the building stands out above the usual box. */
  above?: number;
}
const HALLS: readonly Hall[] = [
  { draw: altar, width: 206 },
  { draw: shop, width: 196 },
  { draw: arena, width: 204 },
  { draw: forge, width: 200 },
  { draw: tower, width: 150, above: 50 },
  { draw: shrine, width: 204 },
  { draw: portal, width: 200 },
  { draw: merchant, width: 190 },
];
const hallOf = (number: number): Hall => inTurn(HALLS, Math.max(0, number - 1));

/** 260 x 220; only the tower is higher. The feet stand 24 above the lower edge. */
export const buildingSize = (number: number): readonly [width: number, height: number] => [
  260,
  220 + (hallOf(number).above ?? 0),
];

/** The locked state is the same drawing without colour. */
export function building(number: number, locked: boolean): string {
  const { draw, width, above = 0 } = hallOf(number);
  const pic = new Pic();
  const bushes = bush(pic, X - width / 2 - 2, FOOT + 2, 0.9) + bush(pic, X + width / 2 + 4, FOOT + 4, 0.75, '#5aa67c');
  const body = shadow(pic, width) + draw(pic, Math.floor((number - 1) / HALLS.length)) + bushes;
  const svg = pic.end(260, 220 + above, body, `-10 ${-above} 260 ${220 + above}`);
  return locked ? greyed(svg) : svg;
}

/** Soft light behind a building that can be entered. */
export function buildingGlow(): string {
  const pic = new Pic();
  return pic.end(
    260,
    220,
    oval(130, 130, 128, 90, pic.rad({ 0: ['#fff2b0', 0.75], 0.6: ['#ffe08a', 0.3], 1: ['#ffe08a', 0] })),
  );
}
