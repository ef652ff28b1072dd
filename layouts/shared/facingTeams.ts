/** Two line-ups on their grids, front row against front row. */
import {
  awaited,
  box,
  darkPlate,
  image,
  label,
  listGround,
  type Names,
  on,
  type Part,
  part,
  piece,
  type Spot,
  times,
} from '../kit/index.ts';
import { roundSign } from './arenaScreen.ts';
import { replay } from './replay.ts';

interface GridOptions extends Spot {
  /** Side of a head. */
  size?: number;
  gap?: number;
  side?: 'left' | 'right';
}

const sideOf = (size: number, gap: number): number => 3 * size + 2 * gap;

/** Nine places of a line-up: `this.x_team.show(heroes)`. */
export function teamGrid(as: string, { size = 74, gap = 3, side = 'left', ...spot }: GridOptions = {}): Part {
  const length = sideOf(size, gap);
  return part(
    'TeamGrid',
    as,
    { ...spot, sample: grid(size, gap, side) },
    {
      w: length,
      h: length,
      set: { cellSize: size, gap, side },
      hints: { 'ZhengBa/ZhengBaImg17.png': { kind: 'emptyCell' } },
    },
  );
}

/** A line-up for pictures of the scene: five heroes in a usual formation. */
function grid(size: number, gap: number, side: 'left' | 'right'): Part[] {
  const taken = side === 'left' ? [0, 2, 4, 6, 8] : [1, 3, 4, 5, 7];
  return Array.from({ length: 9 }, (_, i) =>
    image('', taken.includes(i) ? `image/HeroHead/hero${i + 3}_5_6.png` : 'ZhengBa/ZhengBaImg17.png', {
      ...(!taken.includes(i) && { kind: 'emptyCell' }),
      x: (i % 3) * (size + gap),
      y: Math.floor(i / 3) * (size + gap),
      w: size,
    }),
  );
}

type Role = `${'left' | 'right'}${'Grid' | 'Power' | 'Mark'}` | 'replay';

interface FacingOptions {
  /** Side of a head. */
  size?: number;
  /** The field that holds its nodes, where a scene has several. */
  field?: string;
  /** The fight is still to come: pictures of the scene show no result. */
  isAhead?: boolean;
  names?: Names<Role>;
}

const HEAD = 44;
const PAD = 8;

/** The height of `facingTeams`. */
export const facingHeight = (size = 74): number => HEAD + sideOf(size, 3) + 2 * PAD + 8;

/**
 * For a cell or a box of any width from 560 on: `showFacingTeams(this.teams, { left, right, winner, replay })`. What
 * lies below it, such as a `rowGround`, is the scene's.
 */
export function facingTeams({ size = 74, field = 'teams', isAhead = false, names }: FacingOptions = {}): Part[] {
  const node = piece<Role>(field, names);
  const length = sideOf(size, 3) + 2 * PAD;
  const result = { sample: !isAhead };
  const power = { size: 18, bold: true, tone: 'title', align: 'center', top: 8 } as const;
  return [
    on(darkPlate({ left: 8, right: 8, top: 4, h: 34 }), [
      node('leftPower', (as) => awaited(label(as, '战力:12亿8650万', { ...power, left: 44, w: 216 }))),
      node('rightPower', (as) => awaited(label(as, '战力:9亿9999万', { ...power, right: 44, w: 216 }))),
      node('leftMark', (as) =>
        image(as, 'Arena/img_arena_23.png', { left: 4, top: -3, w: 40, outside: 'a seal', ...result }),
      ),
      node('rightMark', (as) =>
        image(as, 'Arena/img_arena_22.png', { right: 4, top: -3, w: 40, outside: 'a seal', ...result }),
      ),
    ]),
    listGround({ left: 8, top: HEAD, w: length, h: length }),
    listGround({ right: 8, top: HEAD, w: length, h: length }),
    node('leftGrid', (as) => teamGrid(as, { size, left: 8 + PAD, top: HEAD + PAD })),
    node('rightGrid', (as) => teamGrid(as, { size, side: 'right', right: 8 + PAD, top: HEAD + PAD })),
    node('replay', (as) => replay(as, { centerX: 0, top: HEAD + length / 2 - 36, w: 72, ...result })),
  ];
}

/** Width of `swappableFights`. */
export const SWAPPABLE = 632;
const SMALL_HEAD = 56;

/** Fights below each other. The buttons between them, called `swap` and a number, swap the player's own teams. */
export const swappableFights = (count: number, field: string, swap: string): Part[] =>
  times(count, (i) => {
    const between = { centerX: 0, top: -42, w: 64, outside: 'it stands between two fights' } as const;
    const parts = facingTeams({ size: SMALL_HEAD, field: `${field}${i + 1}`, isAhead: true });
    if (i > 0) parts.push(roundSign(`${swap}${i}`, '换位', 'cycle:gold', between));
    return box('', parts, { w: SWAPPABLE, h: facingHeight(SMALL_HEAD) });
  });
