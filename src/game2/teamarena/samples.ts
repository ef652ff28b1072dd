/*
 * Supplies made-up players for two championship views, with `until: Infinity` as a deadline that
 * never passes.
 */
import type { Samples } from '../../ui/views/samples.ts';

const player = {
  userId: 7,
  name: 'S1.青萝',
  sexId: 0,
  fashion: 1,
  frameId: 1,
  userLv: 60,
  fightNum: 12_000,
  mount: 0,
  mountHxStage: 0,
  mountSkinId: 0,
  title: 0,
  rank: 1,
};

export const samples: Samples = {
  ZhengBaStakeTipUi: () => ({ players: [player, player], until: Infinity }),
  ZhengBaTopEightUi: () => ({ players: [player], until: Infinity }),
};
