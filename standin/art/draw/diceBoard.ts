/** A lacquered game board with a garden in its middle, and the tiles that lie round it. */
import { blossom, curve, grove, lilies, pagoda } from './countryside.ts';
import { cloud } from './land.ts';
import {
  C,
  clipped,
  dark,
  dot,
  flat,
  ink,
  light,
  line,
  loop,
  mix,
  notched,
  oval,
  Pic,
  plate,
  rect,
  scatter,
  times,
} from './paint.ts';

export const BOARD = { width: 676, height: 764 } as const;
export const TILE = { width: 158, height: 120 } as const;
/** The garden: what the ring of tiles leaves free, a little larger, so that it goes on below them. */
const GARDEN = { x: 170, y: 132, w: 336, h: 500 } as const;
/** Where the die comes to rest. */
const TRAY = { x: 338, y: 264, r: 112 } as const;

function garden(pic: Pic): string {
  const { x, y, w, h } = GARDEN;
  // curve begins after its first point, so both brook paths below move to x,470 themselves. That
  // start must stay equal to the first entry here.
  const brook = curve([
    [x, 470],
    [250, 440],
    [330, 500],
    [430, 470],
    [x + w, 520],
  ]);
  // Brook, trees and cloud may run over the edge because the clip cuts them. Its corner radius of
  // 10 is the same as that of the gold line which diceBoard lays over the cut.
  return clipped(
    rect(x, y, w, h, pic.lin({ 0: '#bfe3d2', 0.55: '#8fcbab', 1: '#5fa98c' })) +
      flat(`M${x},${y}H${x + w}V210C440,170 400,230 338,196C280,170 230,224 ${x},190Z`, '#a5d6cf', 0.8) +
      `<path d="M${x},470${brook}" fill="none" stroke="#6cbccb" stroke-width="44" opacity="0.9"/>` +
      `<path d="M${x},470${brook}" fill="none" stroke="#c6ecec" stroke-width="5" opacity="0.6" transform="translate(0 -8)"/>` +
      lilies(400, 484, 0.7) +
      pagoda(pic, 210, 214, 0.5, C.red2) +
      scatter('466 226 0.6, 190 420 0.6, 484 420 0.7', (cx, cy, k) => grove(cx, cy, k, '#3f9277')) +
      scatter('450 600 0.8, 214 600 0.8', (cx, cy, k) => blossom(cx, cy, k)) +
      cloud(360, 150, 130, '#ffffff', 0.75),
    pic.clip(`<path d="${plate(x, y, w, h, 10)}"/>`),
  );
}

function tray(pic: Pic): string {
  const { x, y, r } = TRAY;
  // The layers shrink from shade to gold rim to jade bowl. With r at 112 the rim reaches 120 and
  // the bowl 106, so the studs at r + 1 = 113 sit in the middle of the visible gold.
  return (
    oval(x, y + 12, r + 12, r + 8, '#123a3c', 0.28) +
    `<circle cx="${x}" cy="${y}" r="${r + 8}" fill="${pic.lin({ 0: C.gold1, 0.5: C.gold2, 1: C.gold3 })}" stroke="#2a2238" stroke-width="4"/>` +
    `<circle cx="${x}" cy="${y}" r="${r - 6}" fill="${pic.rad({ 0: C.jade2, 0.8: C.jade3, 1: C.jade4 })}" stroke="#2a2238" stroke-width="3"/>` +
    loop(x, y, r - 24, C.gold1, 2, 0.45) +
    times(8, (i) => {
      // Eight studs stand 45 degrees apart, the first at the right.
      const angle = (i * Math.PI) / 4;
      return dot(x + Math.cos(angle) * (r + 1), y + Math.sin(angle) * (r + 1), 4, C.gold0);
    })
  );
}

export function diceBoard(): string {
  const pic = new Pic();
  const { width: w, height: h } = BOARD;
  // The darker plate below ends at 758 and the bright one at 748, so a strip of 10 shows as the
  // thickness of the board. The garden's gold line follows the garden to cover its edge, and the
  // tray comes last because it lies on the garden.
  return pic.end(
    w,
    h,
    oval(w / 2, h - 12, w / 2 - 8, 12, '#0b1726', 0.4) +
      ink(plate(4, 8, w - 8, h - 14, 30), C.red4, 4) +
      ink(plate(4, 4, w - 8, h - 20, 30), pic.lin({ 0: C.red2, 0.1: C.red3, 1: dark(C.red3, 0.35) }), 4) +
      line(notched(13, 13, w - 26, h - 38, 16), C.gold1, 2.4) +
      garden(pic) +
      line(plate(GARDEN.x, GARDEN.y, GARDEN.w, GARDEN.h, 10), C.gold2, 4) +
      tray(pic),
  );
}

/** The colour of a tile, by what lies on it: things, an event or a treasure. */
const TONES = { usual: C.silk2, event: '#9a6fd0', treasure: C.gold1 } as const;

export function boardTile(name: string): string {
  const pic = new Pic();
  const { width: w, height: h } = TILE;
  // The end of the name decides: one ending in 15 is an event, one ending in _5 a treasure, the
  // rest usual. The underscore matters, for a name ending in _25 also ends in 5 but stays usual.
  const tone = TONES[/15$/.test(name) ? 'event' : /_5$/.test(name) ? 'treasure' : 'usual'];
  // The face ends at 108 and the dark plate under it at 116; the 8 between them make the side of
  // the tile. It is kept in a constant because it is the shape that gets the bright gradient.
  const face = plate(5, 4, w - 10, h - 16, 16);
  return pic.end(
    w,
    h,
    ink(plate(5, 8, w - 10, h - 12, 16), dark(tone, 0.42), 3.4) +
      ink(face, pic.lin({ 0: light(tone, 0.65), 0.5: light(tone, 0.2), 1: mix(tone, dark(tone), 0.35) }), 3.4) +
      line(notched(12, 11, w - 24, h - 30, 10), light(tone, 0.8), 2, 0.8) +
      line(`M22,7.5H${w - 22}`, '#ffffff', 2.4, 0.8),
  );
}
