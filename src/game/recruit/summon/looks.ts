/*
 * Holds the words and pictures of the summons, looked up by kind. The tables store keys of
 * `TxtContents`, not the words themselves, and the functions at the end turn a kind and a batch
 * into the words to show. Both tables are records over their kinds, so a new kind without an entry
 * doesn't compile.
 */
import { TxtContents as T } from '../../../core/texts.ts';
import { type Batch, TEN } from '../draw/prices.ts';
import type { CollectibleKind, SummonKind } from './kinds.ts';

/**
 * Each key whose text is a plain string maps to itself and each other key to `never`; indexing
 * with all keys then gives the union of the former. A misspelled key, or one that holds no string,
 * is thus a type error.
 */
type Words = { [K in keyof typeof T]: (typeof T)[K] extends string ? K : never }[keyof typeof T];

/**
 * The optional fields really are absent for some kinds: 6 has no `effect`, and 1 and 5 have no
 * `orbs`. Code that reads them must cope with `undefined`.
 */
interface Look {
  title: Words;
  icon: string;
  ground: string;
  /** The picture of the button that opens the summon's gift packs. */
  gifts: string;
  buttons: readonly [one: Words, ten: Words];
  /** The words of the same buttons below the result, if they differ. */
  again?: readonly [one: Words, ten: Words];
  /** The skeleton that plays before the result shows. */
  effect?: string;
  /** The pictures of the summon's four orbs, without their number. */
  orbs?: string;
}

/**
 * `as const` keeps the pair a tuple of exact keys. As a plain `string[]` it wouldn't fit
 * `buttons`.
 */
const SUMMON = ['ZHAOHUANYICI', 'ZHAOHUANSHICI'] as const;
/**
 * Serves twice: on the buttons of kind 6, and below the result of kind 7.
 */
const OPEN = ['NITIANZHANHUN1', 'NITIANZHANHUN2'] as const;

/** How the screens show each summon. */
export const looks: Readonly<Record<SummonKind, Look>> = {
  1: {
    title: 'RECRUIT_TX11',
    icon: 'RecruitMount/RecruitMount1.png',
    ground: 'RecruitMount/RecruitMount5.jpg',
    gifts: 'RecruitMount/zhaohuanlibao.png',
    buttons: SUMMON,
    effect: 'RecruitMount/zuoqizhaomu.sk',
  },
  3: {
    title: 'RECRUITFABAO0',
    icon: 'RecruitMount/RecruitFaBao2.png',
    ground: 'RecruitMount/RecruitShengWu0.jpg',
    gifts: 'RecruitMount/zhilianlibao.png',
    buttons: ['ZHILIANYICI', 'ZHILIANSHICI'],
    effect: 'RecruitMount/fabaolianzhi.sk',
    orbs: 'RecruitMount/qiu',
  },
  4: {
    title: 'SHENGWUZHAOHUAN',
    icon: 'RecruitMount/RecruitShengWu1.png',
    ground: 'RecruitMount/RecruitFaBao1.jpg',
    gifts: 'RecruitMount/zhaohuanlibao.png',
    buttons: SUMMON,
    effect: 'RecruitMount/shengwuzhaomu.sk',
    orbs: 'RecruitMount/swqiu',
  },
  5: {
    title: 'ZINVZHAOHUAN',
    icon: 'RecruitMount/RecruitZiNv2.png',
    ground: 'RecruitMount/RecruitZiNv0.jpg',
    gifts: 'RecruitMount/RecruitFaBao7.png',
    buttons: ['ZHAOMUYICI', 'ZHAOMUSHICI'],
    effect: 'RecruitMount/zinvzhaomu.sk',
  },
  6: {
    title: 'NITIANZHANHUN',
    icon: 'RecruitMount/RecruitNiTian2.png',
    ground: 'RecruitMount/RecruitNiTian1.jpg',
    gifts: 'ActivTreasure/img_trea_12.png',
    buttons: OPEN,
    orbs: 'AntiHeavenWarSoul/AntiHeavenWarSoul_q_',
  },
  7: {
    title: 'APPLIANCE_RESEARCH',
    icon: 'ApplianceRecruit/img4.png',
    ground: 'ApplianceRecruit/bg.jpg',
    gifts: 'ThronePeak/img_tp_2.png',
    buttons: ['RECRUIT5', 'RECRUIT6'],
    again: OPEN,
    effect: 'ApplianceMake/qixiezhaomu.sk',
    orbs: 'ApplianceRecruit/',
  },
};

/** The entry to the points draw, and the badge of the special award. */
export const pointsLooks: Readonly<Record<CollectibleKind, { icon: string; hint: Words; badge?: string }>> = {
  1: { icon: 'RecruitMount/RecruitMount7.png', hint: 'RECRUIT_TX1' },
  3: { icon: 'RecruitMount/RecruitFaBao9.png', hint: 'RECRUIT_TX14', badge: 'RecruitMount/RecruitFaBao6.png' },
  4: { icon: 'RecruitMount/RecruitShengWu7.png', hint: 'RECRUIT_TX15', badge: 'RecruitMount/RecruitShengWu2.png' },
  5: { icon: 'RecruitMount/RecruitZiNv6.png', hint: 'RECRUIT_TX18', badge: 'RecruitMount/RecruitZiNv5.png' },
};

export const titleOf = (kind: SummonKind): string => T[looks[kind].title];
/**
 * The pair is ordered one, ten; a batch other than `TEN` takes the words for one draw.
 */
export const buttonWords = (kind: SummonKind, batch: Batch): string => T[looks[kind].buttons[batch === TEN ? 1 : 0]];
/**
 * For ten draws of kind 7 this gives the text of NITIANZHANHUN2 from `again`. Kind 1 has no
 * `again`, so it repeats its button's ZHAOHUANSHICI.
 */
export const againWords = (kind: SummonKind, batch: Batch): string =>
  T[(looks[kind].again ?? looks[kind].buttons)[batch === TEN ? 1 : 0]];
