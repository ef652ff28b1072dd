/** The heroes whom friends lend each other for a trial. */
import { type Other, type Player, part, refuse, times } from '../../../area.ts';
import type { Fighter } from '../../battle/fights.ts';
import { fightersOf } from '../../hero/others.ts';
import { ownFighters } from '../../hero/own.ts';
import { findHero, heroOf } from '../../hero/roster.ts';
import { friends, LOVE } from '../../social/friends.ts';
import { everyNight, mailAward } from '../../social/mail.ts';
import { personOf } from '../../social/people.ts';

interface Support {
  /** The hero that the player has lent; 0: none. */
  lent: number;
  /** Whose hero he has borrowed; 0: nobody's. */
  friend: number;
}

/** Each friend lends the hero of his team whom his id points at. */
export function lentBy(other: Other): Fighter {
  const team = fightersOf(other);
  return team[other.userId % team.length]!;
}

const LEND = 1;
/** How many love points a friend who has used the player's hero gives him. */
const THANKS = 5;

/**
 * The lent heroes of one trial: `const support = supportDesk('infernalSupport', '炼狱试炼')`. Every friend uses the
 * player's hero once a day.
 */
export function supportDesk(name: string, trial: string) {
  const state = part(name, (): Support => ({ lent: 0, friend: 0 }));
  mailAward(`${trial}好友谢礼`, everyNight, (player) => {
    const grateful = state(player).lent ? friends(player).friend.length : 0;
    return grateful ? times(LOVE, THANKS * grateful) : undefined;
  });
  const borrowedOf = (player: Player): Fighter | undefined => {
    const { friend } = state(player);
    return friends(player).friend.includes(friend) ? lentBy(personOf(friend)) : undefined;
  };
  return {
    state,
    borrowedOf,
    lists(player: Player) {
      const lent = findHero(player, state(player).lent);
      const borrowed = borrowedOf(player);
      return {
        friendSupportHero: friends(player).friend.map((friendId) => ({
          friendId,
          friendHero: lentBy(personOf(friendId)),
        })),
        ...(lent && { userSupportHero: ownFighters(player, [{ ...lent, position: 1 }])[0]! }),
        ...(borrowed && { userBorrowHero: borrowed }),
      };
    },
    borrow(player: Player, userId: number, heroId: number): { hero: Fighter } {
      const hero = friends(player).friend.includes(userId) ? lentBy(personOf(userId)) : undefined;
      if (hero?.heroId !== heroId) refuse('好友没有派遣这名英雄');
      state(player).friend = userId;
      return { hero: hero! };
    },
    lend(player: Player, type: number, heroId: number): void {
      state(player).lent = type === LEND ? heroOf(player, heroId).heroId : 0;
    },
  };
}
