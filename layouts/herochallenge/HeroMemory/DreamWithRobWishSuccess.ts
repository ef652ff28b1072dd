import { hbox, inset, label, picture, popup } from '../../kit/index.ts';
import { attributeChanges } from '../../shared/attributeChange.ts';

/** The blessing has risen. */
export default popup({ title: '祝福提升' }, [
  hbox(
    '',
    [
      label('x_name1', '18级', { style: 'name' }),
      picture('PublicSource/changeArrow.png', { kind: 'arrow', h: 26 }),
      label('x_name2', '19级', { style: 'name', tone: 'good' }),
    ],
    { gap: 24, centerX: 0 },
  ),
  label('x_txt1', '全体英雄提升', { style: 'heading', align: 'center' }),
  inset(attributeChanges('x_list1', 2)),
  label('x_txt2', '灵珠童子额外提升', { style: 'heading', align: 'center' }),
  inset(attributeChanges('x_list2', 2)),
]);
