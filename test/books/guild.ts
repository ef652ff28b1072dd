/*
 * Reports the player's guild membership and the city war as positional arrays.
 */
import { getInstance } from '../../src/core/registry.ts';
import { numberSetting } from '../../src/core/settings.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  guild() {
    const { association } = getInstance('UserDataModel');
    const { duty, identification, MemberArr } = getInstance('GuildHallService');
    // Without a guild the answer is [0], whatever the hall service still holds.
    return association ? [association, duty, identification, MemberArr.length] : [0];
  },
  cityWar() {
    const { cityMap, awards, garrisons, orders } = getInstance('DefenseService');
    // The cities are sorted on a copy, so cityMap keeps its order. The last entry is a difference:
    // a setting of 5 and a free_count of 2 give 3.
    return [
      [...cityMap].sort((a, b) => a - b),
      awards.get_feats_award_msg,
      awards.userSetCity.length,
      awards.userGetCityMsg,
      garrisons.myGarrsionCityId,
      getInstance('DefenseSoulService').getNowLv(),
      numberSetting('free_orders') - orders.free_count,
    ];
  },
};
