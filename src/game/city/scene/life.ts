/**
 * Small things that live in the city. Each is a picture and a rule that says where it is at a moment, so that nothing
 * has to be started, ended or remembered.
 */
import { Image } from '../../../engine/Image.ts';
import type { Node } from '../../../engine/Node.ts';

/** Places a picture at the time `ms`. `share`, from 0 to 1, differs between things of the same kind. */
type Rule = (it: Image, ms: number, share: number) => void;

export interface Living {
  move(ms: number): void;
}

const picture = (name: string): Image =>
  Object.assign(new Image(), { skin: `MainCityNew/${name}.png`, mouseEnabled: false });

function many(
  into: Node,
  name: string,
  count: number,
  rule: Rule,
  prepare: (it: Image, share: number) => void,
): Living[] {
  return Array.from({ length: count }, (_, i) => {
    const it = into.addChild(picture(name));
    const share = i / count;
    prepare(it, share);
    return { move: (ms) => rule(it, ms, share) };
  });
}

const TURN = 2 * Math.PI;
/** How far a movement of `length` ms has come, from 0 to 1. It repeats without end. */
const course = (ms: number, length: number, share: number): number => (ms / length + share) % 1;
/** Turns evenly spread shares into random-looking ones, also from 0 to 1. */
const scattered = (share: number, by: number): number => (share * by) % 1;
/** The alpha of something that fades in at the beginning of its movement, and out at its end. */
const fade = (part: number): number => Math.min(1, part * 6, (1 - part) * 6);

export const clouds = (into: Node): Living[] =>
  Array.from({ length: 5 }, (_, i) => {
    const it = into.addChild(picture(`cloud${i % 3}`));
    it.y = 40 + ((i * 97) % 190);
    return {
      move(ms) {
        const part = course(ms, 260_000 + i * 40_000, i * 0.23);
        it.x = part * 1800 - 330;
        it.alpha = (0.9 - i * 0.08) * fade(part);
      },
    };
  });

/** Low clouds that rest over the meadows and breathe with the wind. */
const MISTS = [
  { x: -170, y: 590, size: 0.75 },
  { x: 612, y: 726, size: 0.8 },
  { x: -820, y: 572, size: 1 },
  { x: -560, y: 1010, size: 1 },
  { x: 1090, y: 560, size: 0.9 },
] as const;
export const mists = (into: Node): Living[] =>
  MISTS.map(({ x, y, size }, i) => {
    const it = into.addChild(picture(`cloud${i % 3}`));
    Object.assign(it, { y, alpha: 0.72, scale: size });
    return {
      move(ms) {
        it.x = x + Math.sin(ms / 7000 + i * 1.7) * 26;
      },
    };
  });

/** Light that runs down the stream. Points as in the picture of the ground. */
const STREAM = [
  [-360, 860],
  [-180, 850],
  [-20, 850],
  [150, 854],
  [290, 870],
  [404, 926],
  [486, 1006],
  [566, 1080],
  [700, 1116],
  [860, 1146],
  [1080, 1168],
] as const;
function alongStream(part: number): [x: number, y: number, slope: number] {
  const place = part * (STREAM.length - 1);
  const i = Math.min(Math.floor(place), STREAM.length - 2);
  const [[ax, ay], [bx, by]] = [STREAM[i]!, STREAM[i + 1]!];
  const rest = place - i;
  return [ax + (bx - ax) * rest, ay + (by - ay) * rest, (Math.atan2(by - ay, bx - ax) * 360) / TURN];
}
export const glints = (into: Node): Living[] =>
  many(
    into,
    'glint',
    26,
    (it, ms, share) => {
      const part = course(ms, 64_000, share);
      const [x, y, slope] = alongStream(part);
      it.pos(x, y + (scattered(share, 7.3) - 0.5) * 22);
      it.rotation = slope;
      it.alpha = 0.75 * Math.max(0, Math.sin(ms / 700 + share * 40));
    },
    (it, share) => {
      it.anchorX = 0.5;
      it.scale = 0.5 + scattered(share, 5.7) * 0.5;
    },
  );

export interface Spot {
  x: number;
  y: number;
  size: number;
}
export const smoke = (into: Node, { x, y, size }: Spot): Living[] =>
  many(
    into,
    'smoke',
    5,
    (it, ms, share) => {
      const part = course(ms, 5200, share);
      it.pos(x + Math.sin(part * 5 + share * 9) * 5 + part * part * 30, y - part * 88);
      it.scale = size * (0.25 + part * 0.75);
      it.alpha = 0.6 * fade(part) * (1 - part * 0.6);
    },
    (it) => Object.assign(it, { anchorX: 0.5, anchorY: 0.5 }),
  );

/** The light of a fire or a lantern. */
export const fire = (into: Node, { x, y, size }: Spot): Living[] =>
  many(
    into,
    'fireLight',
    1,
    (it, ms) => {
      const flicker = Math.sin(ms / 90 + x) * 0.5 + Math.sin(ms / 231 + y);
      it.alpha = 0.5 + flicker * 0.1;
      it.scale = size * (1 + flicker * 0.04);
    },
    (it) => {
      Object.assign(it, { anchorX: 0.5, anchorY: 0.5 });
      it.pos(x, y);
    },
  );

export const petals = (into: Node): Living[] =>
  many(
    into,
    'petal',
    16,
    (it, ms, share) => {
      const part = course(ms, 15_000 + scattered(share, 3.7) * 9000, scattered(share, 11.3));
      const x = scattered(share, 17.9) * 1100 - 300;
      it.pos(x + part * 340 + Math.sin(part * 16 + share * 50) * 26, 90 + scattered(share, 5.1) * 380 + part * 760);
      it.rotation = Math.sin(part * 22 + share * 31) * 80;
      it.scaleY = 0.5 + 0.5 * Math.abs(Math.cos(part * 18 + share * 20));
      it.alpha = fade(part);
    },
    (it) => Object.assign(it, { anchorX: 0.5, anchorY: 0.5 }),
  );

/** Three cranes cross the sky, and come back after a while. */
const FLIGHT = { every: 62_000, lasts: 40_000 } as const;
export const cranes = (into: Node): Living[] =>
  [0, 1, 2].map((i) => {
    const bird = into.addChild(picture('crane'));
    const wing = bird.addChild(picture('craneWing'));
    Object.assign(bird, { anchorX: 0.5, anchorY: 0.5, scale: 0.42 - i * 0.05 });
    Object.assign(wing, { pivotX: 26, pivotY: 57, x: 54, y: 30 });
    return {
      move(ms: number): void {
        const part = ((ms + 15_000) % FLIGHT.every) / FLIGHT.lasts - i * 0.021;
        bird.visible = part > 0 && part < 1;
        if (!bird.visible) return;
        bird.pos(-560 + part * 2600, 200 + i * 24 - Math.sin(part * 3) * 120 + Math.sin(ms / 900 + i) * 5);
        bird.rotation = -8 + part * 14;
        wing.scaleY = Math.sin(ms / 170 + i * 1.3) * 0.75 + 0.2;
      },
    };
  });
