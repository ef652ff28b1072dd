import { ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { leadTo } from '../../city/places.ts';
import { sharePower } from '../../hero/power/shares.ts';
import { summonKind } from '../../recruit/summon/kinds.ts';
import { TO_CHILD_SUMMON } from './tables.ts';

const children = () => getInstance('ZiNvService');

takePush(1000239, 'ZiNvService');
takePush(31107, 'ZiNvService', 'debrisPackCallBack');
// One of the first requests after a login, because the combat power depends on the children's line-up.
takeLogin(() => children().lineup.ask());

leadTo(
  'children',
  () => getInstance('ViewControl').addPanel('ZiNvControl'),
  () => children().allRed(),
);
addWay(TO_CHILD_SUMMON, () => getInstance('ViewControl').addPanel('RecruitMountControl', summonKind.child));

// The attributes of all children count for every hero, the talents of a child for the hero at its position.
sharePower('children', (_hero, { fightType, formationId }, position) => {
  const seats = children().getBattleArr(formationId ?? getInstance('FightDmblService').getFormationId(fightType));
  const companion = children().getZiNvById(seats.get(position) ?? 0);
  const talents = companion?.talentData() ?? [];
  const bonuses = [children().getAllProperty(), ...talents];
  const skills = talents.flatMap(({ skillId }) => ParseData1(skillId).filter(Boolean));
  return { flat: bonuses, percent: bonuses, skills };
});
