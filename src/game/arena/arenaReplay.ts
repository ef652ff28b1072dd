/*
 * Enters arena replays as a fight type with only a backdrop.
 */
import { FightCMD } from '../battle/FightCMD.ts';
import { enterFightType } from '../battle/fightTypes.ts';

enterFightType(FightCMD.PLAY_BACK_ARENA, { backdrop: () => 'map3.jpg' });
