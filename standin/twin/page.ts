/** What the second client finds in place of a browser: all of these take the place of the globals of their names. */

export const navigator = { userAgent: 'node' };
/** Whoever plays keeps his own choices. */
export const localStorage = { getItem: () => null, setItem: () => {}, removeItem: () => {} };
/** Nobody looks or listens. */
export const fetch = () => new Promise<never>(() => {});

const say = () => {};
/** Only errors are for us: all else the player's own client says, too. */
export const console = {
  error: (...words: unknown[]) => globalThis.console.error(...words),
  warn: say,
  info: say,
  log: say,
  debug: say,
};
