import { getInstance } from '../../../core/registry.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';
import { leadTo } from '../../city/places.ts';
import { sharePower } from '../../hero/power/shares.ts';
import { TaskDataMsg } from '../../task/conditions.ts';
import { readTaskState } from '../../task/feed.ts';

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
readTaskState(TaskDataMsg.ZUOQISHULIANG, () => mounts().mountArr.length);
sharePower('mounts', () => ({
  flat: mounts().mountArr.map((it) => it.attributesAfter()),
  talents: mounts().mountArr.flatMap((it) => it.talentIds),
}));
