/*
 * Shows the shared rank board in a full panel, with points as the score and the arena's window.
 */
import { fullPanel } from '../../kit/index.ts';
import { ARENA_WINDOW } from '../../shared/arenaScreen.ts';
import { rankBoard } from '../../shared/rank.ts';

export default fullPanel({ title: '竞技排行', window: ARENA_WINDOW }, [rankBoard({ score: '积分' })]);
