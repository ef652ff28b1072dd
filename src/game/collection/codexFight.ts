import { FightCMD } from '../battle/FightCMD.ts';
import { enterFightType } from '../battle/fightTypes.ts';

// Whoever looks at a hero in the codex may leave at any time.
enterFightType(FightCMD.ATLAS, { backdrop: () => 'map2.jpg', canSkip: () => true });
