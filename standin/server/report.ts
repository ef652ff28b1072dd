let last: string | undefined;

/** Writes an error with its stack, and an equal one after it in one line: a screen asks for a hundred pictures. */
export function report(where: string, error: unknown): void {
  const details = error instanceof Error ? error.stack : String(error);
  console.error(`${where}: ${details === last ? 'the same error' : details}`);
  last = details;
}
