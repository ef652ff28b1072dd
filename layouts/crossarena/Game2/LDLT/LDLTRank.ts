import { fullPanel } from '../../../kit/index.ts';
import { rulesButton } from '../../../shared/leadScreen.ts';
import { rankBoard } from '../../../shared/rank.ts';
import { SIX_RING_WINDOW, sixRingGround } from '../../../shared/sixRing.ts';

const panel = fullPanel({ title: '赛季排行', window: SIX_RING_WINDOW, ground: sixRingGround() }, [
  rankBoard({ score: '积分' }),
]);

export default { ...panel, parts: [...panel.parts, rulesButton('x_explain', { right: 24, y: 112 })] };
