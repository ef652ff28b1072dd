const told = new Set<string>();

/** A line for the developer, written once however often the same thing goes wrong. */
export function warnOnce(text: string): void {
  if (told.has(text)) return;
  told.add(text);
  console.warn(text);
}

/** Where errors of game code go; the client adds its log service. */
export const errorSink = {
  report(origin: string, error: unknown): void {
    console.error(`${origin}:`, error);
  },
};

/** Calls game code so that its error stops neither the caller nor its neighbours. */
export function guard(origin: string, run: () => void): void {
  try {
    run();
  } catch (error) {
    errorSink.report(origin, error);
  }
}
