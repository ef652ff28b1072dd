/*
 * Supplies the least data with which each arena view can be opened, keyed by the view's name. The
 * entries are functions, so tables and services are read when a sample is asked for and not on
 * import.
 */
import { makeView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { Samples } from '../../ui/views/samples.ts';
import { awardType } from './rank/boards.ts';
import { ArenaEmenyInfo1 } from './rival/ArenaEmenyInfo1.ts';

/**
 * The card fields that ArenaEmenyInfo1 reads without a fallback. With no `user`, its constructor
 * uses defaults such as id 0 and division 1.
 */
const empty = { formationMsg: '', hero: [], equip: [], heroAtt: [], saveTalisman: '', talisman: [] };

export const samples: Samples = {
  ArenaAwardPreview: () => '1:1:50',
  ArenaEmenyInfoUi: () =>
    new ArenaEmenyInfo1({ ...empty, heroSupportId: 0, title: 0, fashion: 0, frameId: 0, mountSkinId: 0 }),
  ArenaOneHeroUi: () => ({ hero: { heroId: 105, userId: 7, heroLv: 60, heroStar: 6 }, equip: [] }),
  OfficePostChallengeRecord: () => [],
  OfficePostGuard: () => ({ config: Table.getAll('postConfig')[0]!, heroList: [], fightNum: 0 }),
  OfficePostWarReport: () => ({
    attackers: [{ heroId: 105, allAtkNum: 900, allHitNum: -40.5, allAddHpNum: 0, atk: 1000, hit: 80, addHp: 0 }],
    defenders: [],
  }),
  OfficePostWin: () => makeView('OfficePostWin', false),
  RankAward: () => awardType.power,
  RankCheck: () => ({ awardid: 1 }),
  RankEvery: () => 105,
};
