import { TimeUtil } from './TimeUtil.ts';

const MOST = 100;

/** What has happened last to the player's things and his power, for error reports and the debug panel. */
const lines: string[] = [];

export const journal = {
  note(text: string): void {
    lines.push(`${new Date(TimeUtil.now()).toISOString()} ${text}`);
    if (lines.length > MOST) lines.shift();
  },
  /** The newest first. */
  latest: (count = MOST): string[] => lines.slice(-count).reverse(),
};
