/** Clearing a checkpoint: a fight, a quiz or a chest. The client is trusted about who has won a fight. */
import { answer, book, grant, refuse, rowOf } from '../../area.ts';
import { role } from '../player/role.ts';
import { measure, TaskDataMsg } from '../task/deeds.ts';
import { FIGHT, QUIZ } from './checkpoints.ts';
import { ALL_CLEARED, adventure, bank, clearedCheckpoints } from './progress.ts';

const CHECKPOINT_CHALLENGE = 32000;

answer(CHECKPOINT_CHALLENGE, ({ type, answer: chosen, winUserId }, player) => {
  const state = adventure(player);
  const row = state.checkpoint === ALL_CLEARED ? undefined : rowOf('checkpointConfig', state.checkpoint);
  if (row?.type !== type) refuse(`关卡同步:${state.checkpoint}`);
  if (role(player).userLv < row.lv) refuse('等级不足');
  if (type === QUIZ && rowOf('checkpointQuestionConfig', Number(row.npc))?.correctAnswer !== chosen) refuse('回答错误');
  if (type === FIGHT && winUserId !== player.userId) return { award: '', pass: state.checkpoint };
  // First, so that the idle time until now brings the income of the old checkpoint.
  bank(player);
  state.checkpoint = row.nextId;
  return { award: grant(player, row.award), pass: state.checkpoint };
});

measure(TaskDataMsg.MAOXIAN_LEVEL, clearedCheckpoints);
book('checkpoint', (player) => adventure(player).checkpoint);
