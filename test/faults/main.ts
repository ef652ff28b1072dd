/** npm run faults -- [parts of test files' paths] [commands]: every request of the areas' tests meets every mishap. */
import { createVitest, type Reporter, type TestModule } from 'vitest/node';
import { LOGIN, PING } from '../../src/core/frame.ts';
import { answers } from '../../standin/server/areas.ts';
import { WITHOUT_REPLY } from '../../standin/server/connection.ts';
import { loadAreas } from '../../standin/server/load.ts';
import { planOf } from './plan.ts';
import type { Outcome } from './Trial.ts';

const words = process.argv.slice(2);
const isCommand = (word: string): boolean => /^\d+$/.test(word);
const outcomes: Outcome[] = [];

const seconds = () => Math.round(process.uptime());
const commandsIn = (some: readonly Outcome[]) => new Set(some.map(({ command }) => command));
const list = (commands: readonly number[]) => `(${commands.length}): ${commands.toSorted((a, b) => a - b).join(' ')}`;

const reporter: Reporter = {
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
    const own = [...file.children.allTests()].flatMap((test) => test.meta().outcomes ?? []);
    if (own.length > 0) console.log(`== ${file.relativeModuleId} ${list([...commandsIn(own)])}`);
    for (const { message } of file.errors()) {
      process.exitCode = 1;
      console.log(`${file.relativeModuleId} doesn't load: ${message}`);
    }
  },
};

const sightingsIn = (file: TestModule) =>
  [...file.children.allTests()].flatMap(
    (test) => test.meta().sightings?.map((it) => ({ ...it, testId: test.id })) ?? [],
  );

const only = words.filter(isCommand).map(Number);
const paths = words.filter((word) => !isCommand(word));
const vitest = await createVitest('test', {
  config: 'test/faults/vitest.config.ts',
  watch: false,
  reporters: [reporter],
});
const { testModules } = await vitest.start(paths);
const plan = planOf(testModules.flatMap(sightingsIn).filter(({ command }) => !only.length || only.includes(command)));
const planned = Object.values(plan).flat();
console.log(`${testModules.length} files surveyed after ${seconds()} s; ${planned.length} requests to trouble.`);

vitest.provide('plan', plan);
const files = testModules.filter((file) => [...file.children.allTests()].some(({ id }) => id in plan));
await vitest.runTestSpecifications(files.map((file) => file.toTestSpecification()));
await vitest.close();

const tried = commandsIn(outcomes);
const repeated = commandsIn(outcomes.filter(({ isRepeated }) => isRepeated));
const faulty = outcomes.filter(({ faults }) => faults.length > 0);
console.log(
  `\n${outcomes.length} mishaps befell ${tried.size} commands in ${seconds()} s; ${faulty.length} showed a fault.`,
);
console.log(`Left to chance, and not met again ${list([...new Set(planned)].filter((it) => !tried.has(it)))}`);
console.log(`Not seen to leave again ${list([...tried].filter((it) => !repeated.has(it)))}`);
if (words.length === 0) {
  await loadAreas();
  const answered = [...answers.keys()].filter((it) => !WITHOUT_REPLY.has(it) && it !== LOGIN && it !== PING);
  console.log(
    `Of ${answered.length} commands, sent by no test ${list(answered.filter((it) => !planned.includes(it)))}`,
  );
}
