let isBackground = false;

/**
 * What is asked of the server meanwhile, and what follows from its answers, nobody waits for: it leaves while the player
 * asks for nothing, shows no spinner, and fails without a word. So it is with a login, a push and a red dot. With `isSo`
 * false it is the player's, also where a clock sets it off.
 */
export function inBackground(act: () => void, isSo = true): void {
  const before = isBackground;
  isBackground = isSo;
  try {
    act();
  } finally {
    isBackground = before;
  }
}
export const isInBackground = (): boolean => isBackground;
