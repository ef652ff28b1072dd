/*
 * Connects the mounts to the rest of the game when it is imported: server pushes, the login, the
 * entrance in the city, the way to the summon, a task count and the player's power. The callbacks
 * look up their services only when they run, so importing it does not ask for an instance.
 */
import { getInstance } from '../../../core/registry.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { leadTo } from '../../city/places.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { sharePower } from '../../hero/power/shares.ts';
import { summonKind } from '../../recruit/summon/kinds.ts';
import { readTaskState } from '../../task/feed.ts';
import { TO_MOUNT_SUMMON } from './tables.ts';

const mounts = () => getInstance('MountService');

takePush(1000208, 'MountService');
takePush(1000291, 'MountSkinService');
takeLogin((user) => {
  getInstance('MountSkinService').setWorn(user.dressMountSkin);
  mounts().getMountSpMsg();
});

leadTo(
  'mounts',
  () => getInstance('ViewControl').addPanel('MountParkControl'),
  () => mounts().allRed(),
);
addWay(TO_MOUNT_SUMMON, () => getInstance('ViewControl').addPanel('RecruitMountControl', summonKind.mount));
readTaskState(TaskDataMsg.ZUOQISHULIANG, () => mounts().mountArr.length);
sharePower('mounts', () => ({
  flat: mounts().mountArr.map((it) => it.attributesAfter()),
  talents: mounts().mountArr.flatMap((it) => it.talentIds),
}));
