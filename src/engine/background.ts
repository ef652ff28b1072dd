/** A report that the server has yet to count; that it has counted; of which it has yet to tell since the last login. */
export type Fate = 'due' | 'counted' | 'untold';

/** For whom the game acts just now. What it asks of the server meanwhile, and what follows from the answers, is his, too. */
export interface Context {
  /**
   * Nobody waits for it: it leaves while the player asks for nothing, shows no spinner, and fails without a word. So it
   * is with a login, a push and a red dot.
   */
  isBackground: boolean;
  /** Who acts in the player's place, in whatever window he is. */
  sender?: object | undefined;
  /** The fields of the request whose reply is being handled. */
  answered?: object;
  /** No reply has come in time to the request whose failure is being handled. The server may still do it, and answer. */
  isUnanswered?: boolean;
  /** How often what is known had been put in doubt when that request left. */
  doubts?: number;
  /** The end of a fight is reported: that must neither be lost with the connection nor count twice. */
  report?: {
    /** Without this nobody knows, and what has left once isn't sent again. */
    fate?: (() => Fate) | undefined;
    /** It only asks for the next fight: without an answer, its run has ended. */
    isQuestion?: boolean;
  };
}

let current: Context = { isBackground: false };

export const context = (): Readonly<Context> => current;
/** What isn't given stays as it is. Timers keep only `isBackground`: when they call, the reply has been handled. */
export function within(given: Partial<Context>, act: () => void): void {
  const before = current;
  current = { ...before, ...given };
  try {
    act();
  } finally {
    current = before;
  }
}

/** With `isBackground` false it is the player's, also where a clock sets it off. */
export const inBackground = (act: () => void, isBackground = true): void => within({ isBackground }, act);
export const isInBackground = (): boolean => current.isBackground;

/** What a series of fights asks for within this isn't lost with the connection: it is asked again after the next login. */
export const acrossLogins = (act: () => void): void => within({ report: { fate: () => 'due', isQuestion: true } }, act);
