/** What the second client finds in place of a browser: all of these take the place of the globals of their names. */

export const navigator = { userAgent: 'node' };
/** Keeps nothing: the player's choices stay in his own browser. */
export const localStorage = { getItem: () => null, setItem: () => {}, removeItem: () => {} };
/** Never answers: the second client needs nothing from web services. */
export const fetch = () => new Promise<never>(() => {});

const say = () => {};
/** Writes only errors: the player's own client says all else, too. */
export const console = {
  error: (...words: unknown[]) => globalThis.console.error(...words),
  warn: say,
  info: say,
  log: say,
  debug: say,
};
