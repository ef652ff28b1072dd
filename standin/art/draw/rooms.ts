/**
 * Rooms and places: what is trained, forged or worn stands in the light of their middle, on a
 * stone at 360, 570. The lower half lies below a sheet; its last rows are plain, so that tall screens can stretch them.
 */
import { Pic } from './paint.ts';
import * as indoors from './rooms/indoors.ts';
import * as outdoors from './rooms/outdoors.ts';
import * as venues from './rooms/venues.ts';

const ROOMS = { ...indoors, ...outdoors, ...venues } as const;
export type Room = keyof typeof ROOMS;

export function roomGround(name: string): string {
  const pic = new Pic();
  return pic.end(720, 1280, (ROOMS[name as Room] ?? outdoors.signs)(pic));
}
