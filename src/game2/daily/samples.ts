/*
 * Sample data for three views, keyed by the view's name and built by functions, so that the skill
 * table is read only when its sample is wanted.
 */
import { Table } from '../../core/Table.ts';
import { ArenaEmenyInfo } from '../../game/arena/rival/ArenaEmenyInfo.ts';
import type { Samples } from '../../ui/views/samples.ts';

const card = { userId: 200_001, name: '听雨', sexId: 1, fashion: 1 };
const heroList = [{ heroId: 101, lv: 40, hp: 0, maxHp: 100 }];

export const samples: Samples = {
  DunJIaChallenge: () => ({ levelId: 1, card: new ArenaEmenyInfo(card), fightMsg: { fightNum: 240_000, heroList } }),
  DunJiaMysteriousShop: () => 4,
  ChallengeTrialSkill: () => Table.getAll('skillConfig')[0]!,
};
