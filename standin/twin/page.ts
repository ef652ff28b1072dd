/** What the second client finds in place of a browser: all of these take the place of the globals of their names. */

export const navigator = { userAgent: 'node' };
/** Whoever plays keeps his own choices. */
export const localStorage = { getItem: () => null, setItem: () => {}, removeItem: () => {} };
/** Nobody looks or listens. */
export const fetch = () => new Promise<never>(() => {});

const { error } = globalThis.console;
const say = () => {};
export const console = { error, warn: say, info: say, log: say, debug: say };
