/*
 * Collects the lineup saved under each HeroDmblCMD value as one line of text.
 */
import { getInstance } from '../../src/core/registry.ts';
import { HeroDmblCMD } from '../../src/game/common/HeroDmblCMD.ts';
import { lineupString } from '../../src/game/lineup/record.ts';
import type { ClientBooks } from '../support/books.ts';

/**
 * The MAOXIAN lineup lives in a service of its own; the other keys share one.
 */
const recordOf = (key: number) =>
  key === HeroDmblCMD.MAOXIAN
    ? getInstance('HeroDmblService').getMsg()
    : getInstance('FightDmblService').getRecord(key);

export const books: ClientBooks = {
  lineups: () =>
    Object.fromEntries(
      Object.values(HeroDmblCMD).flatMap((key) => {
        const record = recordOf(key);
        // A key without a record is left out, not reported as an empty line.
        return record ? [[key, `${record.formationId} ${lineupString(record)} ${record.dressAppliance}`]] : [];
      }),
    ),
};
