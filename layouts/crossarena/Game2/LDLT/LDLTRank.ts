import { fullPanel } from '../../../kit/index.ts';
import { rankBoard } from '../../../shared/rank.ts';
import { SIX_RING_WINDOW, sixRingGround } from '../../../shared/sixRing.ts';

export default fullPanel({ title: '赛季排行', window: SIX_RING_WINDOW, ground: sixRingGround() }, [
  rankBoard({ score: '积分' }),
]);
