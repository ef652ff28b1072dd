/** Puts the survey, or the sweep that was planned from it, in the place of each test. */
import { beforeEach, inject, TestRunner } from 'vitest';
import { survey, sweep } from './sweep.ts';

beforeEach(async (context) => {
  const { task } = context;
  const body = TestRunner.getTestFn(task);
  const plan = inject('plan');
  if (!plan) task.meta.sightings = await survey(context, body);
  task.meta.outcomes = [];
  for (const command of plan?.[task.id] ?? []) task.meta.outcomes.push(...(await sweep(context, body, command)));
  context.skip();
});
