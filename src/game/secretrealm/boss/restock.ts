/** Free restocks come back one after the other, up to a number that can be kept. */
export function freeRefreshes(
  { flushNum, recoverTime }: { flushNum: number; recoverTime: number },
  now: number,
  { most, every }: { most: number; every: number },
): { count: number; next: number } {
  const come = now >= recoverTime && every > 0 ? 1 + Math.floor((now - recoverTime) / every) : 0;
  return { count: Math.max(flushNum, Math.min(most, flushNum + come)), next: recoverTime + come * every };
}
