import { type Player, startOfDay } from '../../area.ts';
import { midnightAfter } from '../../server/clock.ts';
import type { PassMarks } from '../common/pass.ts';

export interface Season {
  marks: PassMarks;
  isBought: boolean;
  points: number;
}

/** State that begins anew every so many days, counted from the opening of the server, such as that of a pass. */
export function seasons<State extends object>(name: string, days: number, fresh: (player: Player) => State) {
  const from = (player: Player, offset = 0): number => {
    const number = Math.floor((player.serverDay - 1) / days) + offset;
    return midnightAfter(startOfDay(player.serverOpenTime), number * days);
  };
  return {
    of: (player: Player): State => player.part(`${name} from ${from(player)}`, fresh),
    timesOf: (player: Player) => ({ beginTime: from(player), endTime: from(player, 1) }),
  };
}
