/** Runs the check of `early.ts`. Several workers share all windows; for a chosen few there is one. */
import { createVitest, type Reporter } from 'vitest/node';
import { project } from '../../../vitest.config.ts';

declare module 'vitest' {
  interface ProvidedContext {
    early: {
      /** Parts of windows' names; all windows without any. */
      names: string[];
      /** Which of the `of` parts this worker plays. Each part is a test, so that its findings come soon. */
      parts: number[];
      of: number;
    };
  }
}

const WORKERS = 8;
const PARTS = 40;

export async function playEarly(names: string[], reporter: Reporter): Promise<void> {
  const [workers, of] = names.length ? [1, 1] : [WORKERS, PARTS];
  const shareOf = (worker: number) =>
    Array.from({ length: of }, (_, part) => part).filter((it) => it % workers === worker);
  const projects = Array.from({ length: workers }, (_, worker) => {
    const { plugins, test } = project(`early ${worker}`, ['test/seams/early/early.ts'], true);
    return {
      plugins,
      test: { ...test, testTimeout: 3_600_000, provide: { early: { names, parts: shareOf(worker), of } } },
    };
  });
  const vitest = await createVitest(
    'test',
    { config: false, watch: false, reporters: [reporter], silent: true },
    { test: { projects, globalSetup: ['test/generateFirst.ts'] } },
  );
  await vitest.start();
  await vitest.close();
}
