let isBackground = false;

/**
 * What is asked of the server meanwhile, and what follows from its answers, nobody waits for: it leaves while the player
 * asks for nothing, shows no spinner, and fails without a word. So it is with a login, a push and a red dot.
 */
export function inBackground(act: () => void): void {
  const before = isBackground;
  isBackground = true;
  try {
    act();
  } finally {
    isBackground = before;
  }
}
export const isInBackground = (): boolean => isBackground;
