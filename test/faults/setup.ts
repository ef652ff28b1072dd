/** Puts the sweep in the place of each test of a file. In a file, a command is tried where it is sent first. */
import { beforeEach, TestRunner } from 'vitest';
import { commandsOf, commandsOfLogin, sweep } from './sweep.ts';

const only = process.env.COMMANDS?.split(',').filter(Boolean).map(Number) ?? [];
const tried = new Set<number>();

beforeEach(async (context) => {
  const { task } = context;
  const body = TestRunner.getTestFn(task);
  // What every login sends is tried in one file only.
  const ofLogin = task.file.name.endsWith('enterGame.test.ts') ? [] : await commandsOfLogin(context);
  const isNew = (command: number) =>
    !tried.has(command) && (only.length ? only.includes(command) : !ofLogin.includes(command));

  task.meta.outcomes = [];
  for (const command of (await commandsOf(context, body)).filter(isNew)) {
    const outcomes = await sweep(context, body, command);
    if (outcomes.length > 0) tried.add(command);
    task.meta.outcomes.push(...outcomes);
  }
  context.skip();
});
