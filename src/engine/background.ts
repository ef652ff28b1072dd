/** Whether the server has yet to count a report, has counted it, or hasn't told yet since the last login. */
export type Fate = 'due' | 'counted' | 'untold';

/** On whose behalf the game acts. Requests that it makes meanwhile keep this, and so does what follows from them. */
export interface Context {
  /**
   * Nobody waits for the reply: the request leaves while the player asks for nothing, shows no spinner, and fails
   * without a word. So it is with what follows from a login, a push or a red dot.
   */
  isBackground: boolean;
  /** What acts in the player's place, such as the daily assistant, whatever window is open. */
  sender?: object | undefined;
  /** The fields of the request whose reply is being handled. */
  answered?: object;
  /** The request whose failure is being handled got no reply in time. The server may still do it, and answer. */
  isUnanswered?: boolean;
  /** What `doubtCount` was when the request left whose reply is being handled. */
  doubts?: number;
  /** The requests report the end of a fight: they must neither be lost with the connection nor count twice. */
  report?: {
    /** Whether the server has counted the report. If nothing can tell, a report that has left isn't sent again. */
    fate?: (() => Fate) | undefined;
    /** The request only asks for the next fight of a run, which is over if no answer comes. */
    isQuestion?: boolean;
  };
}

let current: Context = { isBackground: false };

export const context = (): Readonly<Context> => current;
/** Runs `act` in a changed context. Timers keep only `isBackground`: when they call, the reply has been handled. */
export function within(given: Partial<Context>, act: () => void): void {
  const before = current;
  current = { ...before, ...given };
  try {
    act();
  } finally {
    current = before;
  }
}

/** With `isBackground` false, `act` counts as the player's, also if a clock sets it off. */
export const inBackground = (act: () => void, isBackground = true): void => within({ isBackground }, act);
export const isInBackground = (): boolean => current.isBackground;

/** Requests for the next fight of a series outlast the connection: they are made again after the next login. */
export const acrossLogins = (act: () => void): void => within({ report: { fate: () => 'due', isQuestion: true } }, act);
