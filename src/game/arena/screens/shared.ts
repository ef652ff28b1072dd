/** What several screens of the arena do alike. */

import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { alltime_day1 } from '../../../core/timeFormats.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { readCost } from '../../common/cost.ts';
import { isNpcRival } from '../rival/npcRivals.ts';

const tip = { npc: 38, oneself: 58 } as const;

export function lookEmenyInfo(userId: number): void {
  if (userId === getInstance('UserDataModel').user_id) TipsControl.showById(tip.oneself);
  else if (isNpcRival(userId)) TipsControl.showById(tip.npc);
  else if (userId) getInstance('ArenaService').lookEmenyMsg(userId);
}

/** The tickets that the player holds. */
export function showTickets(icon: Image, amount: Label): void {
  readCost(getInstance('ArenaService').getChallengeProp(), 1, ([ticket]) => {
    icon.skin = ticket?.smallIcon ?? '';
    amount.text = digitalConversion(ticket?.myNum);
  });
}

/** What is left of the season; empty once it has ended. */
export function seasonLeft(): string {
  const left = getInstance('ArenaService').getSeasonTime().end - TimeUtil.now();
  return left > 0 ? alltime_day1(left) : '';
}
