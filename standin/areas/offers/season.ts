import { dayNumber, type Player, part } from '../../area.ts';
import { midnightAfter } from '../../server/clock.ts';
import type { PassMarks } from '../common/pass.ts';

export interface Season {
  marks: PassMarks;
  isBought: boolean;
  points: number;
}

/** State that begins anew every so many days, counted from the opening of the server, such as that of a pass. */
export function seasons<State extends object>(name: string, days: number, fresh: (player: Player) => State) {
  /** When the server opened. It is kept, because after a restart on another day it seems to have opened later. */
  const opening = part(`${name} opening`, ({ serverOpenTime: time }) => ({ time }));
  const from = (player: Player, offset = 0): number => {
    const { time } = opening(player);
    const number = Math.floor((dayNumber(time, player.now) - 1) / days) + offset;
    return midnightAfter(time, number * days);
  };
  return {
    of: (player: Player): State => player.part(`${name} from ${from(player)}`, fresh),
    timesOf: (player: Player) => ({ beginTime: from(player), endTime: from(player, 1) }),
  };
}
