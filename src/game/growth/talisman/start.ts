import { getInstance } from '../../../core/registry.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';
import { leadTo } from '../../city/places.ts';
import { sharePower } from '../../hero/power/shares.ts';
import { TaskDataMsg } from '../../task/conditions.ts';
import { readTaskState } from '../../task/feed.ts';

const talismans = () => getInstance('TalismanService');

takePush(1000253, 'TalismanService', 'msgCall');
takeLogin(() => talismans().getSpMsg());

leadTo(
  'talismans',
  () => getInstance('ViewControl').addPanel('TalismanControl'),
  () => talismans().allRed(),
);
readTaskState(TaskDataMsg.TALISMAN, (lv, count) => talismans().getTaskMsg(lv, count));
sharePower('talismans', () => ({
  flat: [talismans().getAllProperty()],
  talents: talismans().talismanArr.flatMap(({ talentArr }) => talentArr.map(({ id }) => id)),
}));
