/** npm run faults -- [parts of test files' paths] [commands]: every request of the areas' tests meets every mishap. */
import type { Reporter } from 'vitest/node';
import { LOGIN, PING } from '../../src/core/frame.ts';
import { answers } from '../../standin/server/areas.ts';
import { WITHOUT_REPLY } from '../../standin/server/connection.ts';
import { loadAreas } from '../../standin/server/load.ts';
import { isWanted, isWhole, playTwice, seconds, testsOf } from '../support/twoRounds.ts';
import { planOf } from './plan.ts';
import type { Outcome } from './Trial.ts';

const outcomes: Outcome[] = [];

const commandsIn = (some: readonly Outcome[]) => new Set(some.map(({ command }) => command));
/**
 * Sorts by number and leaves the argument as it was: [30, 4] gives "(2): 4 30".
 */
const list = (commands: readonly number[]) => `(${commands.length}): ${commands.toSorted((a, b) => a - b).join(' ')}`;

const reporter: Reporter = {
  // Sets the exit code instead of exiting, so the remaining tests still run and report. A test
  // with neither faults nor errors prints nothing.
  onTestCaseResult(test) {
    const own = test.meta().outcomes ?? [];
    outcomes.push(...own);
    const lines = [
      ...own.flatMap(({ command, mishap, faults }) => faults.map((fault) => `${command} ${mishap}: ${fault}`)),
      ...(test.result().errors ?? []).map(({ message }) => `the sweep failed: ${message}`),
    ];
    if (lines.length === 0) return;
    process.exitCode = 1;
    console.log(`${test.module.relativeModuleId} > ${test.name}\n  ${lines.join('\n  ')}`);
  },
  onTestRunEnd(_files, errors) {
    for (const { stack, message } of errors) console.log(`Nobody has caught: ${stack ?? message}`);
  },
  onTestModuleEnd(file) {
    // In the survey the tests leave empty outcomes, so this summary appears only for modules whose
    // tests have met mishaps.
    const own = testsOf([file]).flatMap((test) => test.meta().outcomes ?? []);
    if (own.length > 0) console.log(`== ${file.relativeModuleId} ${list([...commandsIn(own)])}`);
    // Errors of the module itself belong to no test, so onTestCaseResult wouldn't show them.
    for (const { message } of file.errors()) {
      process.exitCode = 1;
      console.log(`${file.relativeModuleId} doesn't load: ${message}`);
    }
  },
};

let planned: number[] = [];
// The callback turns the survey's sightings into a plan and returns the ids of the tests that have
// something to try.
await playTwice('faults', reporter, (files, vitest) => {
  const sightings = testsOf(files).flatMap(
    (test) => test.meta().sightings?.map((it) => ({ ...it, testId: test.id })) ?? [],
  );
  const plan = planOf(sightings.filter(({ command }) => isWanted(command)));
  // A command stands here once for each sender that was planned, so it may occur twice. That is
  // why the report below puts the list through a Set.
  planned = Object.values(plan).flat();
  console.log(`${files.length} files surveyed after ${seconds()} s; ${planned.length} requests to trouble.`);
  // The setup file looks for this value: without it a test is surveyed, with it the test's planned
  // commands are swept. So it has to be provided before the callback returns.
  vitest.provide('plan', plan);
  return new Set(Object.keys(plan));
});

/**
 * The reporter fills the outcomes during the runs, so these sums have to come after playTwice has
 * been awaited.
 */
const tried = commandsIn(outcomes);
const repeated = commandsIn(outcomes.filter(({ isRepeated }) => isRepeated));
const faulty = outcomes.filter(({ faults }) => faults.length > 0);
console.log(
  `\n${outcomes.length} mishaps befell ${tried.size} commands in ${seconds()} s; ${faulty.length} showed a fault.`,
);
// A sweep ends a round without outcomes if the command doesn't come about again. Such commands
// were planned but never tried.
console.log(`Left to chance, and not met again ${list([...new Set(planned)].filter((it) => !tried.has(it)))}`);
console.log(`Not seen to leave again ${list([...tried].filter((it) => !repeated.has(it)))}`);
// After a partial run, nearly all commands would seem to be sent by no test, so this is told only
// of a whole one.
if (isWhole) {
  await loadAreas();
  const answered = [...answers.keys()].filter((it) => !WITHOUT_REPLY.has(it) && it !== LOGIN && it !== PING);
  console.log(
    `Of ${answered.length} commands, sent by no test ${list(answered.filter((it) => !planned.includes(it)))}`,
  );
}
