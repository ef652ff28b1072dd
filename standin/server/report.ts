let last: string | undefined;

/** Writes an error with its stack, and its repetitions in one line each: a hundred pictures may fail alike. */
export function report(where: string, error: unknown): void {
  const details = error instanceof Error ? error.stack : String(error);
  console.error(`${where}: ${details === last ? 'the same error' : details}`);
  last = details;
}
