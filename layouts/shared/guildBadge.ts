import { box, group, image, label, type Names, numbered, type Part, piece, type Spot } from '../kit/index.ts';

interface BadgeOptions extends Spot {
  w: number;
  /** The view's field, where a scene has several. */
  field?: string;
  names?: Names<'ground' | 'mark'>;
}

/** A guild's colour with its mark of one character: `showBadge(this.badge, guild)`. */
export function guildBadge({ w, field = 'badge', names, ...spot }: BadgeOptions): Part {
  const node = piece(field, names);
  const mark = { size: Math.round(w * 0.42), bold: true, face: 'title', align: 'center' } as const;
  return group(
    [
      node('ground', (as) => image(as, 'Guild/frame1.png', { x: 0, y: 0, w })),
      node('mark', (as) =>
        label(as, '凌', {
          ...mark,
          color: '#fff6d6',
          stroke: Math.max(2, Math.round(w / 24)),
          strokeColor: '#0f2336',
          x: 0,
          y: Math.round(w * 0.28),
          w,
        }),
      ),
    ],
    { w, h: Math.round(w * 1.12), ...spot },
  );
}

const STEP = 80;

/** The four colours in the fields x_colour1 to x_colour4, with a ring round the chosen one: `BadgeChoice`. */
export const badgeChoice = (): Part =>
  group(
    [
      box(
        'x_colourBox',
        [
          ...numbered('x_colour', 4, (as, number) =>
            image(as, `Guild/frame${number}.png`, { centerX: (number - 2.5) * STEP, y: 4, w: 64, touch: true }),
          ),
          image('x_seclet', 'Guild/chosen.png', { kind: 'selection', centerX: -1.5 * STEP, y: 0, w: 76, h: 80 }),
        ],
        { centerX: 0, w: 340, h: 82 },
      ),
    ],
    { w: 488, h: 84 },
  );
