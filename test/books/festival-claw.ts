/*
 * Gives four claw machine values in a fixed order. Without a state the first three are undefined
 * and idsIn is handed undefined.
 */
import { idsIn } from '../../src/core/parse.ts';
import { getInstance2 } from '../../src/core/registry.ts';
import { CLAW_MACHINE } from '../../standin/areas/activity/ids.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  clawMachine() {
    const { number, luckyValue, freeTime, awardRecord } =
      getInstance2('LuckBabyMachineService').stateOf(CLAW_MACHINE) ?? {};
    return [number, luckyValue, freeTime, idsIn(awardRecord)];
  },
};
