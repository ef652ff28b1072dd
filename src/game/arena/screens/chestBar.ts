export const BAR_WIDTH = 653;
/** How far before a chest the fill stops when the chest is reached. */
const SHORT = 20;

/** The width of the filled part of the bar. The bar has one equal part for each chest, which stands at its end. */
export function fillWidth(fights: number, goals: readonly number[]): number {
  if (!goals.length) return 0;
  const step = BAR_WIDTH / goals.length;
  const reached = goals.filter((goal) => goal <= fights).length;
  const [last = 0, next] = [goals[reached - 1], goals[reached]];
  const onTheWay = next === undefined ? 0 : ((fights - last) * step) / (next - last);
  return (reached ? reached * step - SHORT : 0) + onTheWay;
}
