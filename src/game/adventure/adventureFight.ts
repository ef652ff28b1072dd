/*
 * Registers what is particular to a fight at a checkpoint: its enemies come from the checkpoint's
 * table row, its result goes to `AdManager`, and leaving it leads back to the idle map.
 */
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { ADVENTURE } from '../../ui/mainViews.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { enterFightType } from '../battle/fightTypes.ts';

enterFightType(FightCMD.ADVENTURE, {
  enemies: (level) => Table.get('checkpointConfig', level)?.npc,
  hasGuide: true,
  // Asked at call time, since auto mode can be switched after registration.
  isContinuous: () => getInstance('AdService').isAuto,
  report: ({ randomSeed, fightMap, winUserId }, { fightType }) =>
    getInstance('AdManager').finishEvent1(randomSeed, fightMap, winUserId, fightType),
  wayBack: () => getInstance('ViewControl').setMainView(ADVENTURE),
});
