/*
 * A popup for learning a method, with its description, its talents, a middle part that serves two
 * purposes, and the cost with the button. In the middle part the list of bonuses and the hidden
 * list of requirements fill the same 536 by 104, so code shows one of them and can change the
 * named heading to suit. At the foot the hidden line for learning in progress runs across the
 * whole width, over cost, time and button, which have to give way to it.
 */
import { button, group, image, inset, label, list, popup, text } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { bonusList } from '../../shared/leadScreen.ts';

export default popup({ title: '领悟心法', w: 640 }, [
  group([
    image('x_icon', 'LeadingRole/method1.png', { kind: 'skill', sign: 'meditation:gold', x: 4, y: 0, w: 106 }),
    label('x_title', '太上忘情诀', { style: 'name', x: 128, y: 8 }),
    text('（未领悟）', { style: 'minor', x: 260, y: 12 }),
    label('x_content', '太上忘情，非是无情。修至深处，万法不能动其心。', { lines: 2, x: 128, y: 48, w: 430 }),
  ]),
  text('心法天赋', 'heading'),
  inset(list('x_roleList', { cell: 'LeadingRole/LeadingRoleSmallATItem', gap: 4, h: 104 }), { pad: 16 }),
  label('x_b_title', '领悟加成', 'heading'),
  inset(
    group(
      [
        bonusList('x_b_list', { columns: 2, x: 0, y: 0, w: 536, h: 104, empty: '无' }),
        list('x_needList', {
          cell: 'LeadingRole/LeadingRoleSmallAB1Item',
          gap: 4,
          x: 0,
          y: 0,
          w: 536,
          h: 104,
          hidden: true,
        }),
      ],
      { w: 536, h: 104 },
    ),
    { pad: 16 },
  ),
  group(
    [
      costLine({ caption: '消耗', words: '1286/128', names: { box: 'x_costBox' }, x: 12, y: 0 }),
      label('x_time', '领悟耗时 00:10:00', { style: 'minor', x: 12, y: 42 }),
      button('x_btn', 'yellow', '领悟', { right: 8, y: 4, dot: 'x_red' }),
      label('x_reading', '领悟中 00:10:00', { style: 'heading', align: 'center', x: 0, y: 20, w: 568, hidden: true }),
    ],
    { w: 568, h: 72 },
  ),
]);
