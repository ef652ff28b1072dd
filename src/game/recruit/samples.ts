/*
 * Supplies example data for the recruit and summon views, keyed by view name. Each entry is a
 * function, so its data is built on the call.
 */
import type { Samples } from '../../ui/views/samples.ts';
import { ONE, TEN } from './draw/prices.ts';
import { recruitKind } from './hero/kinds.ts';
import { summonKind } from './summon/kinds.ts';

/**
 * Ten entries, enough to fill all ten card places.
 */
const ten = '105:7:1#204:8:10:204#104:7:1#301:8:5#402:7:1#305:7:1#404:8:10:404#1:5:20#501:7:1#303:7:1';

export const samples: Samples = {
  RecruitOneUI: () => ({ type: recruitKind.senior, award: '105:7:1' }),
  RecruitTenUI: () => ({ type: recruitKind.ordinary, award: ten }),
  // Names its batch itself, because this view's class doesn't add one.
  RaceRecruitGongxiUi: () => ({
    type: recruitKind.race,
    recruitType: ONE,
    race: 1,
    award: '102:7:1',
    extra: '2:1:500',
  }),
  RecruitGetHeroUI: () => [105, 303],
  RecruitTipUI: () => 2,
  RecruitBuy: () => ({ cost: '1:1:200', tickets: '32:5:1', yes() {}, dontAskAgain: { get: () => false, set() {} } }),
  RecruitMountOneUI: () => ({ kind: summonKind.warSoul, batch: TEN, award: ten }),
  RecruitMountTipUI: () => summonKind.relic,
  SummonGiftUi: () => summonKind.mount,
};
