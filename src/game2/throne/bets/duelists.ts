import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ownLooks } from '../../../game/common/podium.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import type { ThroneInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';

/** For `showDuelists`. Of the player himself it shows the present name, level and looks, not those that were told. */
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
