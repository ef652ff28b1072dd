/**
 * Notices for which the device keeps when they showed last, and which would cover those that a test or a tour is about:
 * they have been seen for good. A test of such a notice forgets its own: `localStorage.removeItem('heroMemory')`.
 */
const EVER = '9999999999999';
export const seenNotices: Readonly<Record<string, string>> = {
  heroMemory: EVER,
  zhengbakaishi: EVER,
  zhengbajiesuan: EVER,
};
