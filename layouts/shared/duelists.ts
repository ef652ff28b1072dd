import {
  awaited,
  button,
  darkPlate,
  figure,
  group,
  image,
  label,
  type Names,
  namePlate,
  on,
  type Part,
  picture,
  piece,
  plateName,
  type Spot,
} from '../kit/index.ts';

type Role = `${'left' | 'right'}${'Figure' | 'Vacant' | 'Name' | 'Detail' | 'Power' | 'Mark' | 'Bet'}`;

interface DuelistsOptions extends Spot {
  /** Below each is a button with which the player bets on him. */
  bets?: boolean;
  names?: Names<Role>;
}

const W = 704;
const FEET = 262;
/** With bets, something stands above them: a title over a rider's head is 300 high at full size. */
const SCALE = { withBets: 0.87, alone: 1.15 } as const;

/** Two players face to face, 704 wide: `showDuelists(this.duelists, { left, right, winner })`. */
export function duelists({ bets = false, names, ...spot }: DuelistsOptions = {}): Part {
  const node = piece('duelists', names);
  const side = (which: 'left' | 'right', middle: number): Part[] => [
    picture('Hero/heroStand.png', { kind: 'heroStand', x: middle - 118, y: FEET - 26, w: 236 }),
    node(`${which}Vacant`, (as) =>
      image(as, 'ArenaUi/Sheet/img_arena_11.png', { x: middle, y: FEET + 8, anchor: [0.5, 1], w: 156, h: 208 }),
    ),
    node(`${which}Figure`, (as) =>
      figure(as, {
        x: middle,
        y: FEET,
        scale: bets ? SCALE.withBets : SCALE.alone,
        ...(which === 'right' && { mirrored: true }),
      }),
    ),
    on(namePlate({ x: middle - 128, y: FEET + 18, w: 256, h: 42 }), [
      node(`${which}Name`, (as) => awaited(plateName(as, 'S12.云海听风孤客', { left: 24, right: 24, top: 10 }))),
    ]),
    on(darkPlate({ x: middle - 118, y: FEET + 64, w: 236, h: 58 }), [
      node(`${which}Detail`, (as) =>
        awaited(label(as, '120级', { size: 18, tone: 'caption', align: 'center', left: 8, right: 8, top: 6 })),
      ),
      node(`${which}Power`, (as) =>
        awaited(label(as, '战力:12亿8650万', { size: 18, bold: true, align: 'center', left: 8, right: 8, top: 32 })),
      ),
    ]),
    node(`${which}Mark`, (as) =>
      image(as, `Arena/img_arena_${which === 'left' ? 23 : 22}.png`, {
        // On the outer end of the plate, where it covers nobody.
        x: middle + (which === 'left' ? -134 : 78),
        y: FEET + 65,
        w: 56,
        hidden: true,
        sample: !bets,
      }),
    ),
    ...(bets ? [node(`${which}Bet`, (as) => button(as, 'yellow', '支持', { x: middle - 79, y: FEET + 134 }))] : []),
  ];
  return group(
    [
      ...side('left', 168),
      ...side('right', W - 168),
      picture('ThronePeak/versus.png', { kind: 'sign', sign: 'crossed-swords:gold', x: W / 2 - 42, y: 150, w: 84 }),
    ],
    { w: W, h: FEET + (bets ? 194 : 126), ground: 'scenery', ...spot },
  );
}
