/** What the screens of the team cup have in common. */
import {
  awaited,
  button,
  group,
  image,
  inset,
  label,
  type Part,
  panelGround,
  picture,
  piece,
  type Spot,
  sheet,
  times,
} from '../kit/index.ts';
import { roundSign } from './arenaScreen.ts';
import { supportBar } from './support.ts';
import { memberLine } from './teamMember.ts';

export const CUP_WINDOW = ['荣耀', '对阵', '竞猜', '赛程', '排行'];

export const cupGround = (): Part => panelGround('TeamZhengBaiSai/cupGround.jpg');

type Role = `${'left' | 'right'}${'Dan' | 'Name' | 'Grade' | 'Mark' | 'Bet'}`;

const MEMBER = { w: 265, h: 91 } as const;
const STEP = 95;
const ROWS = { x: 28, y: 112, w: 648, h: 3 * STEP + 16 } as const;

interface CupTeamsOptions extends Spot {
  /** Below are the bets, with a button for each team; otherwise members can change places. */
  bets?: boolean;
}

/**
 * Both teams of a match on a sheet of 704, in the order in which their members meet: `showCupTeams(this, teams)`. The
 * members are in the fields `left1` to `right3`.
 */
export function cupTeams({ bets = false, ...spot }: CupTeamsOptions = {}): Part {
  const node = piece<Role>('teams');
  const head = (at: 'left' | 'right'): Part[] => [
    node(`${at}Dan`, (as) =>
      image(as, 'TeamArena/dan3.png', { kind: 'sign', sign: 'laurel-crown:gold', [at]: 36, y: 36, w: 64 }),
    ),
    node(`${at}Name`, (as) =>
      awaited(label(as, '凌云三侠', { style: 'heading', align: at, [at]: 110, y: 42, w: 168 })),
    ),
    node(`${at}Grade`, (as) =>
      awaited(label(as, '黄金 12860分', { style: 'caption', align: at, [at]: 110, y: 74, w: 168 })),
    ),
    node(`${at}Mark`, (as) =>
      image(as, `Arena/img_arena_${at === 'left' ? 23 : 22}.png`, { [at]: 276, y: 40, w: 52, sample: !bets }),
    ),
  ];
  const members = (at: 'left' | 'right'): Part[] =>
    times(3, (i) => group(memberLine({ side: at, field: `${at}${i + 1}` }), { ...MEMBER, [at]: 8, y: 8 + i * STEP }));
  const swap = (n: number): Part =>
    roundSign(`x_swap${n}`, '换位', 'cycle:gold', { centerX: 0, y: STEP * n - 34, w: 60 });
  const foot = bets
    ? [
        supportBar({ centerX: 0, y: ROWS.y + ROWS.h + 12 }),
        node('leftBet', (as) => button(as, 'yellow', '支持', { x: 102, y: ROWS.y + ROWS.h + 68, dot: 'x_betRed1' })),
        node('rightBet', (as) => button(as, 'yellow', '支持', { x: 444, y: ROWS.y + ROWS.h + 68, dot: 'x_betRed2' })),
      ]
    : [];
  return group(
    [
      sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
      ...head('left'),
      picture('PublicSource/versus.png', { kind: 'sign', sign: 'crossed-swords:steel', centerX: 0, y: 46, w: 40 }),
      ...head('right'),
      inset(group([...members('left'), ...members('right'), ...(bets ? [] : [swap(1), swap(2)])]), { ...ROWS, pad: 0 }),
      ...foot,
    ],
    { w: 704, h: ROWS.y + ROWS.h + (bets ? 150 : 28), ground: 'silk', ...spot },
  );
}
