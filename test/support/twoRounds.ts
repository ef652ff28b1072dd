/** Plays the areas' tests twice: first to survey them, and then as a command has planned from that. */
import { createVitest, type Reporter, type TestCase, type TestModule, type Vitest } from 'vitest/node';

const words = process.argv.slice(2);
const isCommand = (word: string): boolean => /^\d+$/.test(word);
const commands = words.filter(isCommand).map(Number);

/** Whether the command line names no areas and no commands. */
export const isWhole = words.length === 0;
/** Whether the command line names this command, or none. */
export const isWanted = (command: number): boolean => commands.length === 0 || commands.includes(command);

export const seconds = (): number => Math.round(process.uptime());
export const testsOf = (files: readonly TestModule[]): TestCase[] =>
  files.flatMap((file) => [...file.children.allTests()]);

/** `plan` is called after the first round. It hands the tests their plan, and returns the ids of those in it. */
export async function playTwice(
  folder: string,
  reporter: Reporter,
  plan: (files: readonly TestModule[], vitest: Vitest) => ReadonlySet<string>,
): Promise<void> {
  const vitest = await createVitest('test', {
    config: `test/${folder}/vitest.config.ts`,
    watch: false,
    reporters: [reporter],
  });
  const { testModules } = await vitest.start(words.filter((word) => !isCommand(word)));
  const planned = plan(testModules, vitest);
  const files = testModules.filter((file) => testsOf([file]).some(({ id }) => planned.has(id)));
  await vitest.runTestSpecifications(files.map((file) => file.toTestSpecification()));
  await vitest.close();
}
