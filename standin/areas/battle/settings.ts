/*
 * Two config rows about skipping battles: a checkpoint number and the tip shown to players.
 */
import type { Rows } from '../../area.ts';

export const rows: Rows = {
  gameConfig: [{ name: 'battle_to_skip_checkpoint', value: '10' }],
  tipsConfig: [{ id: 249, text: '通关{0}或完成首充后，即可跳过战斗' }],
};
