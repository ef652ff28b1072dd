/*
 * Supplies what each view of the battle is opened with, so that tests can show it without playing
 * up to it. Most entries first call `finished`, which plays a fight of `TYPE` on the shared
 * service, and then build their arguments from it.
 */
import { getInstance, makeView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { Samples } from '../../ui/views/samples.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import type { FightService } from '../battle/FightService.ts';

const TYPE = FightCMD.TEST1;
/**
 * The last entry gives the 120 experience that `gainedExp` finds; the other two add nothing to the
 * bar.
 */
const AWARD = '1:1:50#2:1:2000#1:2:120';

/** A fight against the first boss that has run to its end. */
function finished(): FightService {
  const fights = getInstance('FightControl');
  const service = fights.getFightService(TYPE);
  const boss = Table.getAll('npcConfig').find(({ isBoss }) => isBoss);
  // Set before the fight begins, so that `startSkill` brings it to its end within this call.
  service.isJumpOver = true;
  service.demonstration(`${boss?.id}:2`, `${boss?.id}:5`, TYPE);
  service.startSkill();
  // Leaves the screen free for the view that the sample is for.
  getInstance('ViewControl').removeSmallPanel();
  return service;
}

/** What the views of the battle are opened with in tests. */
export const samples: Samples = {
  FightUi: finished,
  FightStateUi: () => [],
  BossInfoTipUi: () => {
    const service = finished();
    return { boss: service.heroManager.bossInfo!, service };
  },
  FightHitInfoUi: () => finished().fightType,
  WinUi: () => makeView('WinUi', AWARD, finished().fightType, false),
  ReplayEndUi: () => ({ fightType: finished().fightType, isQieChu: true, winnerId: 0 }),
  LoseUi: () => makeView('LoseUi', undefined, finished().fightType, true),
  ServerBossWinUi: () => ({
    fightType: finished().fightType,
    isWin: false,
    isQieChu: true,
    award: AWARD,
    data: { rank: 12, changeRank: 3, harm: 48_200, userBossHpHarm: 1_284_600 },
  }),
  LianYuCampWin: () =>
    makeView('LianYuCampWin', AWARD, { readLevelTxt: '第3层 第5关', rankNumber: 7, isShow: true }, TYPE, true),
};
