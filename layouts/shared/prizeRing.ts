/** Boards of prizes with a frame that runs over them, and the lines of who has won what. */
import {
  box,
  darkPlate,
  group,
  image,
  itemIcon,
  list,
  type Names,
  type Part,
  type Place,
  piece,
  type Spot,
  times,
} from '../kit/index.ts';

interface RingOptions extends Spot {
  count?: number;
  /** Side of an icon, and how far its middle is from that of the ring. */
  size?: number;
  radius?: number;
  /** The number that the first prize has in its name. */
  from?: number;
  names?: Names<'prize' | 'frame'>;
}

/** How far the frame looks out from behind an icon. */
const RIM = 7;

/** Prizes clockwise from the top: `new PrizeRun(this.ring.frame, family(this.ring, 'prize'))`. */
export function prizeRing(options: RingOptions = {}): Part {
  const { count = 8, size = 94, radius = 200, from = 1, names = {}, ...spot } = options;
  const side = 2 * radius + size + 2 * RIM;
  const corner = (i: number) => {
    const angle = (i / count) * 2 * Math.PI;
    return { x: Math.round(radius * (1 + Math.sin(angle))) + RIM, y: Math.round(radius * (1 - Math.cos(angle))) + RIM };
  };
  const prizes = times(count, (i) =>
    piece<string>('ring', { [`prize${i + 1}`]: names.prize && names.prize + (i + from) })(`prize${i + 1}`, (as) =>
      itemIcon(as, { ...corner(i), w: size }),
    ),
  );
  const first = corner(0);
  const frame = piece<'frame'>('ring', names)('frame', (as) =>
    prizeFrame(as, { x: first.x - RIM, y: first.y - RIM, w: size + 2 * RIM }),
  );
  return box('', [...prizes, frame], { w: side, h: side, ...spot });
}

/** The frame itself, for a board of another shape. It stands beside the prizes, in the same box. */
export const prizeFrame = (as: string, place: Place & { w: number }): Part =>
  image(as, 'XunBao/prizeFrame.png', { kind: 'selection', ...place });

/** The latest wins: `showWins(this.x_list, wins)`. */
export const winLines = (as: string, spot: Spot = {}): Part =>
  group(
    [
      darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
      list(as, {
        cell: 'XunBao/XunBaoList',
        gap: 10,
        left: 12,
        right: 12,
        top: 10,
        bottom: 10,
        ground: 'azure',
        empty: '暂无记录',
      }),
    ],
    { w: 304, h: 112, ...spot },
  );
