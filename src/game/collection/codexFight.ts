import { FightCMD } from '../battle/FightCMD.ts';
import { enterFightType } from '../battle/fightTypes.ts';

// Whoever watches a hero of the codex or a recommended line-up may leave at any time.
for (const type of [FightCMD.ATLAS, FightCMD.RECOMMEND_BATTLE]) {
  enterFightType(type, { backdrop: () => 'map2.jpg', canSkip: () => true });
}
