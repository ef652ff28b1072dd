/**
 * What the growth systems add to a hero. Each enters its share in its `start.ts`:
 *
 *     sharePower('titles', () => ({ flat: getInstance('LeadingTitleService').getActiveRows() }));
 */
import type { HeroInfo } from '../HeroInfo.ts';
import type { Bonus } from './attributes.ts';

/** The order of adding. It is fixed, since sums of fractions depend on it and the second package loads late. */
const order = [
  'talents',
  'ascension',
  'skins',
  'equipment',
  'relic',
  'exclusiveArtifact',
  'warSouls',
  'bonds',
  'lead',
  'realm',
  'cultivation',
  'fashions',
  'titles',
  'frames',
  'bubbles',
  'talismans',
  'mounts',
  'children',
  'codex',
  'affinity',
  'support',
  'guild',
  'guildBattle',
  'defenceSoul',
  'starTemple',
  'machines',
  'totems',
] as const;
export type PowerSource = (typeof order)[number];

/** Shares that follow from the hero and the line-up alone, so that they also count for heroes of other players. */
const ofAnyOwner: ReadonlySet<PowerSource> = new Set(['talents', 'ascension', 'bonds']);

export interface Share {
  /** Rows of which the sixteen attributes count. */
  flat?: readonly (Bonus | null | undefined)[];
  /** Rows of which `hpPercent`, `atkPercent`, `defPercent` and `spPercent` count. */
  percent?: readonly (Bonus | null | undefined)[];
  /** Rows of `talentConfig`. Those that apply to the hero bring attributes, percentages and skills. */
  talents?: readonly number[];
  /** Rows of `skillConfig` that he takes into fights. */
  skills?: readonly number[];
}

export interface LineUp {
  fightType: number;
  /** Set while the line-up is being edited; otherwise the type of fight decides the formation. */
  formationId?: number;
  /** Positions 1 to 9 are the grid, 10 is the support slot. */
  places: readonly { info: HeroInfo; position: number }[];
}

/** `position` is the hero's in that line-up; 0: he isn't in it. */
type ShareOf = (hero: HeroInfo, lineUp: LineUp, position: number) => Share | undefined;
const shares = new Map<PowerSource, ShareOf>();

export function sharePower(source: PowerSource, share: ShareOf): void {
  if (shares.has(source)) throw new Error(`Two shares of power are called "${source}"`);
  shares.set(source, share);
}

/** While many heroes are computed: the shares that are the same for all of them. */
let common: Map<ShareOf, Share | undefined> | undefined;

/** Within `count`, a share whose function has no parameters is worked out once, not for each hero. */
export function withCommonShares(count: () => void): void {
  common = new Map();
  try {
    count();
  } finally {
    common = undefined;
  }
}

export function sharesOf(hero: HeroInfo, lineUp: LineUp, position: number): Share[] {
  const ask = (share: ShareOf | undefined): Share | undefined => {
    if (!share || !common || share.length > 0) return share?.(hero, lineUp, position);
    if (!common.has(share)) common.set(share, share(hero, lineUp, position));
    return common.get(share);
  };
  return order
    .filter((source) => hero.isMy || ofAnyOwner.has(source))
    .map((source) => ask(shares.get(source)))
    .filter((share) => share !== undefined);
}
