import type { AssociationLogInfo } from '../../../schema/types.ts';

/** A line of the build log. */
export interface BuildLine {
  /** 0: a player's first build of the day, which is free; 1: one that he has paid for. */
  text: 0 | 1;
  name: string;
  time: number;
}

/** The lines of the build log, the latest first. */
export function buildLines(log: readonly AssociationLogInfo[]): BuildLine[] {
  const seen = new Set<string>();
  const lines = log.map(({ name, time }): BuildLine => {
    const text = seen.has(name) ? 1 : 0;
    seen.add(name);
    return { text, name, time };
  });
  return lines.sort((a, b) => b.time - a.time);
}
