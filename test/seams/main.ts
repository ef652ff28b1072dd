/**
 * npm run seams -- [parts of test files' paths] [commands]: after a lost connection, a night or a late reply, the open
 * game has to show the same as a page that is loaded at that moment.
 *
 * npm run seams -- early [parts of windows' names]: a window that opens right after the login has to show in the end what
 * it shows later, and no window takes back what it has said.
 */
import type { Reporter, TestCase } from 'vitest/node';
import { isWanted, isWhole, playTwice, seconds, testsOf } from '../support/twoRounds.ts';
import { playEarly } from './early/playEarly.ts';
import { type Outcome, planOf, type Trial } from './plan.ts';

const outcomes: Outcome[] = [];
const areaOf = (test: TestCase): string => /^src\/game2?\/(\w+)/.exec(test.module.relativeModuleId)?.[1] ?? '';

/** Findings that were told already, so that one which many tests run into is told once. */
const told = new Set<string>();
function tell(finding: string, test?: TestCase): void {
  const gist = finding.replace(/\d+/g, '');
  const where = test ? ` (${test.module.relativeModuleId} > ${test.name})` : '';
  if (!told.has(gist)) console.log(`${finding}${where}`);
  told.add(gist);
}

const reporter: Reporter = {
  onTestCaseResult(test) {
    const own = test.meta().seams ?? [];
    outcomes.push(...own);
    for (const { check, command = '', findings } of own)
      for (const finding of findings)
        tell(`${`${check} ${command}`.trim()}: ${finding}`, check === 'early' ? undefined : test);
    for (const { message } of test.result().errors ?? []) {
      process.exitCode = 1;
      console.log(`${test.module.relativeModuleId} > ${test.name}: the check failed: ${message}`);
    }
  },
  onTestRunEnd(_files, errors) {
    for (const { stack, message } of errors) console.log(`Nobody has caught: ${stack ?? message}`);
  },
  onTestModuleEnd(file) {
    for (const { message } of file.errors()) {
      process.exitCode = 1;
      console.log(`${file.relativeModuleId} doesn't load: ${message}`);
    }
  },
};

const playTests = (): Promise<void> =>
  playTwice('seams', reporter, (files, vitest) => {
    const surveys = testsOf(files).flatMap((test) => {
      const survey = test.meta().survey;
      return survey ? { ...survey, testId: test.id, area: areaOf(test) } : [];
    });
    const plan = planOf(surveys, isWanted);
    const trials = Object.values(plan).flat();
    const count = (wanted: Trial['check']) => trials.filter(({ check }) => check === wanted).length;
    console.log(
      `${surveys.length} tests surveyed after ${seconds()} s; to come: ${count('cut')} cuts, ${count('late')} late replies, ${count('night')} areas at night.`,
    );
    vitest.provide('trials', plan);
    return new Set(Object.keys(plan));
  });

const [first, ...names] = process.argv.slice(2);
if (first !== 'early') await playTests();
if (first === 'early' || isWhole) await playEarly(names, reporter);

const count = (...checks: Outcome['check'][]) => outcomes.filter(({ check }) => checks.includes(check)).length;
if (told.size > 0) process.exitCode = 1;
console.log(
  `\n${count('fresh page')} tests, ${count('cut')} cuts, ${count('late')} late replies, ${count('night')} areas at night and ${count('early')} early windows in ${seconds()} s: ${told.size} findings.`,
);
