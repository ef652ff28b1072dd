/**
 * The device keeps when the player has last seen these notices. In tests and tours he has seen them for good, because
 * they would cover other things. The test of such a notice removes its key: `localStorage.removeItem('heroMemory')`.
 */
const EVER = '9999999999999';
export const seenNotices: Readonly<Record<string, string>> = {
  heroMemory: EVER,
  zhengbakaishi: EVER,
  zhengbajiesuan: EVER,
};
