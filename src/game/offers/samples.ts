/*
 * Maps view names to functions that build sample arguments, so that nested makeView calls run only
 * when a sample is asked for.
 */
import { makeView } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  HeroAndInvestActivityFinish: () => ({ kind: 'HeroGainOneService', activityId: 411 }),
  WarMakesBuy: () =>
    makeView('WarMakesBuy', {
      titleImg: 'WarMakes/WarMakes_dbTitle.png',
      txt: '解锁后，立即可得',
      price: 'activity_warmakes_day_topup',
      award: () => '1:1:680#1:19:150',
      award2: () => '31:5:20#32:5:5',
      fun: () => {},
      isBought: () => false,
    }),
};
