/** What several screens of the arena do alike. */

import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { alltime_day1 } from '../../../core/timeFormats.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { costItems } from '../../common/cost.ts';

/** The tickets that the player holds. */
export function showTickets(icon: Image, amount: Label): void {
  const [ticket] = costItems(getInstance('ArenaService').getChallengeProp());
  icon.skin = ticket?.smallIcon ?? '';
  amount.text = digitalConversion(ticket?.myNum);
}

/** What is left of the season; empty once it has ended. */
export function seasonLeft(): string {
  const left = getInstance('ArenaService').getSeasonTime().end - TimeUtil.now();
  return left > 0 ? alltime_day1(left) : '';
}
