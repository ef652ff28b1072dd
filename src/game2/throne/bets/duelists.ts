import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ownLooks } from '../../../game/common/podium.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import type { ThroneInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';

/** For `showDuelists`. The player himself shows as he is now; his power is that of his teams when they were told. */
export function duelistOf(player: ThroneInfo | undefined) {
  if (!player) return undefined;
  const own = getInstance('UserDataModel');
  const isOwn = player.userId === own.user_id;
  const { serverId, name, userLv } = isOwn ? { ...player, name: own.petName, userLv: own.userLv } : player;
  return {
    ...player,
    mount: player.mountId,
    mountHxStage: player.mountStage,
    ...(isOwn && ownLooks()),
    name: nameWithServer({ serverId, name }),
    detail: fillIn(T.WZDFS_LEVEL, [userLv]),
    power: player.fightNum,
  };
}
