/*
 * Connects the talisman service to pushes, panels, task progress and hero power, simply by being
 * loaded. Most of the hooks are functions, so the service is looked up when one runs, not at
 * registration.
 */
import { getInstance } from '../../../core/registry.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { leadTo } from '../../city/places.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { sharePower } from '../../hero/power/shares.ts';
import { summonKind } from '../../recruit/summon/kinds.ts';
import { readTaskState } from '../../task/feed.ts';
import { TO_TALISMAN_SUMMON } from './tables.ts';

const talismans = () => getInstance('TalismanService');

takePush(1000253, 'TalismanService', 'msgCall');
takePush(30206, 'TalismanService', 'getSpMsgCall');

leadTo(
  'talismans',
  () => getInstance('ViewControl').addPanel('TalismanControl'),
  () => talismans().allRed(),
);
addWay(TO_TALISMAN_SUMMON, () => getInstance('ViewControl').addPanel('RecruitMountControl', summonKind.talisman));
readTaskState(TaskDataMsg.TALISMAN, (lv, count) => talismans().getTaskMsg(lv, count));
// One flat entry holds the properties of all talismans together, while talent ids that occur twice
// stay twice, since `flatMap` removes no duplicates.
sharePower('talismans', () => ({
  flat: [talismans().getAllProperty()],
  talents: talismans().talismanArr.flatMap(({ talentArr }) => talentArr.map(({ id }) => id)),
}));
