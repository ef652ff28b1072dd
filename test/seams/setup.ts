/** Runs, in place of each test, a survey of what it does, or the trials that were planned from that. */
import { beforeEach, inject, TestRunner } from 'vitest';
import { survey } from './survey.ts';
import { tryOut } from './trials.ts';

beforeEach(async (context) => {
  const { task } = context;
  const body = TestRunner.getTestFn(task);
  const plan = inject('trials');
  task.meta.seams = [];
  if (!plan) await survey(context, body);
  for (const trial of plan?.[task.id] ?? []) {
    const outcome = await tryOut(context, body, trial);
    if (outcome) task.meta.seams.push(outcome);
  }
  context.skip();
});
