/*
 * Supplies a made-up won challenge with which the result panel can be shown without a fight.
 */
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { Samples } from '../../../ui/views/samples.ts';
import type { ChallengeResult } from './LDLTFightService.ts';

export const samples: Samples = {
  LDLTWin() {
    // The id -1 makes the panel look up config row 1.
    const target = { userId: -1, niceName: '', sexId: 1, fashion: 1, frameId: 0 };
    const change = { before: 1420, change: 30 };
    const data = { target, own: change, other: { before: 1000, change: -30 } } as ChallengeResult;
    return { fightType: FightCMD.LIUDAOLEITAI, isWin: true, isQieChu: true, award: '12:1:40#2:1:20000', data };
  },
};
