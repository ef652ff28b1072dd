/** Finds the pushes whose time has come: see `onTime`. */
import { timedPushes } from './areas.ts';
import { midnightAfter, startOfDay } from './clock.ts';
import type { Player } from './players.ts';

interface Due {
  command: number;
  time: number;
  /** Returns nothing if the push has nothing to tell, and so doesn't go out. */
  record(): object | undefined;
}

/** Pushes after `since` and up to `until`, in the order of their times. */
export function duePushes(player: Player, since: number, until: number): Due[] {
  const due: Due[] = [];
  for (let day = startOfDay(since); day <= until; day = midnightAfter(day, 1))
    for (const { command, timesOf, push } of timedPushes)
      for (const time of timesOf(day, player))
        if (time > since && time <= until)
          due.push({ command, time, record: () => player.at(time, () => push(player, time)) });
  return due.sort((one, other) => one.time - other.time);
}
