/** What the scenes of the guild battle have in common. */
import {
  awaited,
  group,
  headIcon,
  inset,
  label,
  list,
  type Names,
  on,
  ownRowGround,
  type Part,
  type Place,
  picture,
  piece,
  roundButtons,
  rowGround,
} from '../kit/index.ts';
import { heading, powerPlate } from './arenaScreen.ts';

export const battleSign = roundButtons('GuildBattle', { w: 72 });

/** Who defends a city, and with whom. */
export const cityTeam = (): Part[] => [
  group(
    [
      headIcon('x_head', { x: 0, y: 0, w: 92 }),
      label('x_name', 'S1.一剑霜寒十四州', { style: 'name', x: 108, y: 8, maxWidth: 460 }),
      label('x_cityLab', '第12城', { style: 'caption', x: 108, y: 56 }),
      powerPlate({ x: 318, y: 46 }),
    ],
    { w: 568, h: 92 },
  ),
  heading('防守阵容'),
  inset(list('x_heroList', { cell: 'HeroDmbl/HeroIconIteam', rows: 1, h: 104, empty: '无人驻守' }), { pad: 4 }),
];

/** The mark of a guild, on its disc. */
export const markDisc = (
  mark: (text: string, look: Parameters<typeof label>[2]) => Part,
  place: Place & { w: number },
) =>
  on(picture('GuildBattle/markGround.png', { kind: 'disc', ...place }), [
    mark('盟', {
      size: Math.round(place.w * 0.42),
      bold: true,
      face: 'title',
      tone: 'title',
      align: 'center',
      left: 0,
      right: 0,
      top: Math.round(place.w * 0.27),
      ground: 'azure',
    }),
  ]);

/**
 * The places in `pairing` are mirrored about the middle of this width. The left disc starts at 14
 * and the right one ends at 552 + 64 = 616, which is 14 short of 630, and the picture between them
 * has its centre at 288 + 27 = 315. Another width calls for new places on the right half.
 */
export const PAIRING = { w: 630, h: 97 } as const;

interface PairingOptions {
  /** In gold. */
  own?: boolean;
  /**
   * Six keys come out of this type, from ownMark to otherDetail, the same that `side` hands to
   * `node`.
   */
  names?: Names<`${'own' | 'other'}${'Mark' | 'Name' | 'Detail'}`>;
}

/** Two guilds that meet: `showPairing(this.pairing, { … })`. */
export function pairing({ own = false, names }: PairingOptions = {}): Part[] {
  const node = piece('pairing', names);
  const side = (field: 'own' | 'other'): Part[] => {
    const isLeft = field === 'own';
    // Both texts keep 10 from their disc: the left one starts at 88 after 14 + 64 = 78, the right
    // one ends at 352 + 190 = 542 before 552.
    const text = { x: isLeft ? 88 : 352, w: 190, align: isLeft ? 'left' : 'right' } as const;
    return [
      markDisc((words, look) => node(`${field}Mark`, (as) => label(as, words, look)), {
        x: isLeft ? 14 : 552,
        y: 16,
        w: 64,
      }),
      node(`${field}Name`, (as) => awaited(label(as, 'S12.四海同心盟', { style: 'strong', ...text, y: 22 }))),
      node(`${field}Detail`, (as) => awaited(label(as, '段位积分：12860', { style: 'minor', ...text, y: 54 }))),
    ];
  };
  // `own` changes the ground and nothing else; the side called own is the left one in either case.
  return [
    (own ? ownRowGround : rowGround)({ left: 0, right: 0, top: 0, bottom: 0 }),
    ...side('own'),
    picture('RankMatch/RankMatch_vs.png', { x: 288, y: 22, w: 54 }),
    ...side('other'),
  ];
}
