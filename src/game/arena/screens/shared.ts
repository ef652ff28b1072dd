/** What several screens of the arena show. */

import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { alltime_day1 } from '../../../core/timeFormats.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { costItems } from '../../common/cost.ts';

/** Shows how many tickets the player has. */
export function showTickets(icon: Image, amount: Label): void {
  const [ticket] = costItems(getInstance('ArenaService').getChallengeProp());
  icon.skin = ticket?.smallIcon ?? '';
  amount.text = digitalConversion(ticket?.myNum);
}

/** The time that is left of the season; "" once it has ended. */
export function seasonLeft(): string {
  const left = getInstance('ArenaService').getSeasonTime().end - TimeUtil.now();
  return left > 0 ? alltime_day1(left) : '';
}
