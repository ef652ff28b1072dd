/*
 * Compares the time to compute a skipped fight with the time to pass that fight's records through
 * JSON, using the same 300 seeded setups for both.
 */
import { course, fightOut } from '../../src/game/battle/core/course.ts';
import { Fight } from '../../src/game/battle/core/Fight.ts';
import { loadAreas } from '../../standin/server/load.ts';
import { plainRecord } from '../support/plainRecord.ts';
import { evenFight } from '../support/sampleFights.ts';
import type { Line } from './line.ts';

const FIGHTS = 300;
const ROUNDS = 11;

/** Skipped fights of five against five, against writing their records as JSON and reading them back; ms for one. */
export async function fight(): Promise<Line[]> {
  await loadAreas();
  const setups = Array.from({ length: FIGHTS }, (_, seed) => evenFight(seed));
  // Each fight is played once, untimed, and the records of its `play` steps are joined into one
  // list.
  const records = setups.map((setup) =>
    [...course(new Fight(setup))].flatMap((step) => (step.kind === 'play' ? step.records.map(plainRecord) : [])),
  );
  const [fought, loaded] = [[] as number[], [] as number[]];
  for (let round = 0; round < ROUNDS; round++) {
    fought.push(timeOfEach(setups, fightOut));
    loaded.push(timeOfEach(records, (ofFight) => JSON.parse(JSON.stringify(ofFight))));
  }
  // The fastest of the 11 rounds counts, since interruptions can only add time.
  const [ours, other] = [Math.min(...fought), Math.min(...loaded)];
  return [{ name: 'fight', ours, other, ratio: ours / other }];
}

/**
 * Returns the mean for one thing, so the list must not be empty.
 */
function timeOfEach<T>(things: readonly T[], work: (thing: T) => unknown): number {
  const start = performance.now();
  for (const thing of things) work(thing);
  return (performance.now() - start) / things.length;
}
