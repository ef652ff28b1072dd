/**
 * Rooms and places: what is trained, forged or worn stands in the light of their middle, on a stone at 360, 570. The
 * lower half lies below a sheet; its last rows are plain, so that screens can stretch them.
 */
import { MOODS } from './land.ts';
import { both, C, flat, light, line, Pic, plate, rect, times } from './paint.ts';
import * as indoors from './rooms/indoors.ts';
import * as outdoors from './rooms/outdoors.ts';
import * as venues from './rooms/venues.ts';

const ROOMS = { ...indoors, ...outdoors, ...venues } as const;
export type Room = keyof typeof ROOMS;

/** What the tallest screens see above the usual 1280. */
export const ABOVE = 280;

const SKIES: Record<Room, string> = {
  smithy: '#33405c',
  workshop: '#2c5068',
  treasury: '#1d4a5c',
  wardrobe: '#6f6aa6',
  duelHall: '#24506a',
  court: '#1d4a63',
  cavern: '#1f3350',
  lanternNight: '#141c44',
  den: '#2b2038',
  spirits: '#1b1f4a',
  loversBridge: '#6a5f9c',
  rift: '#2b1d4a',
  signs: MOODS.night.sky[0],
  guardians: MOODS.dusk.sky[0],
  market: MOODS.dusk.sky[0],
  crest: MOODS.dusk.sky[0],
  courtyard: MOODS.dawn.sky[0],
  teahouse: MOODS.dawn.sky[0],
  stands: MOODS.day.sky[0],
  paddock: MOODS.spring.sky[0],
};

/** Lattice windows below the roof of a hall. */
function windows(pic: Pic, wall: string): string {
  const pane = pic.lin({ 0: light(wall, 0.5), 1: light(wall, 0.25) });
  const one = (i: number): string => {
    const x = 24 + i * 116;
    const bars = `M${x + 23},-128V44M${x + 46},-128V44M${x + 69},-128V44M${x},-84H${x + 92}M${x},-42H${x + 92}M${x},2H${x + 92}`;
    return (
      flat(plate(x - 5, -133, 102, 182, 8), '#5a3a34') + rect(x, -128, 92, 172, pane) + line(bars, '#5a3a34', 4, 0.7)
    );
  };
  return times(6, one) + rect(0, -168, 720, 20, pic.lit('#7a4a3c')) + line('M0,-146H720M0,62H720', C.gold2, 3, 0.7);
}
const chimney = (pic: Pic): string =>
  rect(236, -280, 248, 380, pic.lin({ 0: '#2b3350', 0.5: '#4a5670', 1: '#2b3350' }, 0, 0, 1, 0)) +
  both(line('M248,-280V96', C.gold3, 3, 0.5), 360);

const ROOFS: Partial<Record<Room, (pic: Pic, wall: string) => string>> = {
  smithy: chimney,
  workshop: windows,
  treasury: windows,
  wardrobe: windows,
  duelHall: windows,
};

/** With `above` it is as high as the tallest screen. */
export function roomGround(name: string, above = 0): string {
  const pic = new Pic();
  const room = name in ROOMS ? (name as Room) : 'signs';
  const sky = above ? rect(0, -above, 720, above + 1, SKIES[room]) : '';
  const body = ROOMS[room](pic);
  return pic.end(
    720,
    1280 + above,
    sky + body + (above ? (ROOFS[room]?.(pic, SKIES[room]) ?? '') : ''),
    `0 ${-above} 720 ${1280 + above}`,
  );
}
