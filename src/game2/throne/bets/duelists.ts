import { TxtContents as T } from '../../../core/texts.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import type { ThroneInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';

/** For `showDuelists`. */
export const duelistOf = (player: ThroneInfo | undefined) =>
  player && {
    ...player,
    name: nameWithServer(player),
    mount: player.mountId,
    mountHxStage: player.mountStage,
    detail: fillIn(T.WZDFS_LEVEL, [player.userLv]),
    power: player.fightNum,
  };
