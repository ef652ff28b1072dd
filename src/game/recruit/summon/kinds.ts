/** The draws of the summon screen. */
import { getInstance } from '../../../core/registry.ts';
import type { Odds } from '../../common/odds.ts';
import type { Told } from '../../common/Told.ts';
import type { DrawName, Settings } from '../draw/prices.ts';
import type { FreeDraw } from './FreeDraw.ts';

/** As `index` of the mount service numbers them. */
export const summonKind = { mount: 1, talisman: 3, relic: 4, child: 5, warSoul: 6, appliance: 7 } as const;
export type SummonKind = (typeof summonKind)[keyof typeof summonKind];

/** How a summon is paid, in its request. The hero recruit has other numbers. */
export const costType = { ingots: 1, item: 2, free: 3 } as const;

/** What the services of all summons offer. */
export interface Summon {
  readonly told: Told;
  readonly free_time: number;
  readonly free: FreeDraw;
  /** Absent for draws that are always open. */
  readonly isNowOpen?: boolean;
  getMsg(): void;
  getRed(): boolean;
  /** Absent where the odds aren't published. */
  getShowArr?(): Odds[];
}

export const summons = {
  1: { name: 'mount', feature: 23, service: 'RecruitMountService' },
  3: { name: 'talisman', feature: 37, service: 'RecruitFaBaoService' },
  4: { name: 'relic', feature: 38, service: 'RecruitShengWuService' },
  5: { name: 'child', feature: 41, service: 'RecruitZiNvService' },
  6: { name: 'warSoul', feature: 58, service: 'AntiHeavenWarSoulService' },
  7: { name: 'appliance', feature: 76, service: 'ApplianceZhaoMuService' },
} as const satisfies Record<SummonKind, { name: DrawName; feature: number; service: string }>;

interface Collectible {
  /** Settings: the points that draws earn, those that a points draw takes, and the VIP level that it needs. */
  earned: Settings;
  points: string;
  vip: string;
  /** The draw's number among the assistant's affairs, and below, among the totems' counters. */
  affair: number;
  counter: number;
}

/** The four summons that earn points. */
export const collectibles = {
  1: {
    earned: ['recruit_mt_integral'],
    points: 'recruit_mt_integral_cost',
    vip: 'recruit_mt_vip',
    affair: 9,
    counter: 25,
  },
  3: { earned: ['talisman_jifen'], points: 'talisman_jifen_cost', vip: 'talisman_jifen_vip', affair: 10, counter: 19 },
  4: {
    earned: ['recruit_artifact_integral', 'recruit_artifact_ten_integral'],
    points: 'integral_recruit',
    vip: 'integral_recruit_vip',
    affair: 11,
    counter: 15,
  },
  5: {
    earned: ['zinv_recruit_jifen_1'],
    points: 'zinv_recruit_jifen_cost',
    vip: 'zinv_recruit_jifen_vip',
    affair: 12,
    counter: 16,
  },
} as const satisfies Record<number, Collectible>;
export type CollectibleKind = keyof typeof collectibles;
export const isCollectible = (kind: SummonKind): kind is CollectibleKind => kind in collectibles;

export const summonOf = (kind: SummonKind): Summon => getInstance(summons[kind].service);
export const isSummonOpen = (kind: SummonKind, isTip = false): boolean =>
  getInstance('OpenService').isCanOpen(summons[kind].feature, isTip);
export const openSummons = (): SummonKind[] => Object.values(summonKind).filter((kind) => isSummonOpen(kind));
