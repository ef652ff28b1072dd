import { inset, label, popup } from '../../kit/index.ts';
import { attributeChanges } from '../../shared/attributeChange.ts';

/** The blessing on the heroes in the dream, and what its next level brings. */
export default popup({ title: '仙灵祝福' }, [
  label('x_now', '仙灵祝福 19级', { style: 'name', align: 'center' }),
  label('x_txt1', '全体英雄提升', { style: 'heading', align: 'center' }),
  inset(attributeChanges('x_list1', 2)),
  label('x_txt2', '灵珠童子额外提升', { style: 'heading', align: 'center' }),
  inset(attributeChanges('x_list2', 2)),
  label('x_tips', '消耗挑战次数可提升祝福等级', { style: 'minor', align: 'center' }),
]);
