/** Runs, in place of each test, a survey of its requests, or the sweeps that were planned from that. */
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
