import { getInstance } from '../../core/registry.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { enterFightType } from '../battle/fightTypes.ts';

enterFightType(FightCMD.ATLAS, {
  backdrop: () => 'map2.jpg',
  // Whoever looks at a hero in the codex may leave at any time.
  canSkip: () => true,
  report: () => getInstance('FightControl').openWin(FightCMD.ATLAS),
});
