/*
 * Lays out the popup that resets an artifact: the artifact on top, then what comes back, and last
 * what it costs.
 */
import { awardStrip, button, inset, popup, text } from '../../kit/index.ts';
import { artifactTile } from '../../shared/relics.ts';

export default popup({ title: '重置', foot: [button('x_btn', 'red', '重置')] }, [
  artifactTile('artifact', { centerX: 0 }),
  inset([text('重置返还', 'heading'), awardStrip('x_returns', { w: 448, size: 84, gap: 12, sample: 3 })]),
  inset([text('消耗', 'heading'), awardStrip('x_costs', { w: 448, size: 84, gap: 12, sample: 1 })]),
]);
