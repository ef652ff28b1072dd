/*
 * Lays out the popup that raises a relic by several levels at once: a count picker, the items
 * needed, and a last row with the experience gained and the cost. The list's 450 hold three cells
 * of 150.
 */
import { box, button, hbox, inset, label, list, popup, row, space, text } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { countRow } from '../../shared/countPicker.ts';

export default popup({ title: '一键强化', foot: [button('x_okBtn', 'yellow', '确定')] }, [
  label('x_name', '九霄雷音鼓', { style: 'name', tone: 'quality4', align: 'center' }),
  label('x_levels', '等级 28 → 30', { style: 'heading', align: 'center' }),
  countRow({ centerX: 0 }),
  inset(
    box('', [list('x_list', { cell: 'Artifact/ArtifactAutoItem', rows: 1, centerX: 0, w: 450, h: 100 })], { h: 100 }),
    { pad: 16 },
  ),
  row(
    [
      hbox('', [text('获得经验:', 'caption'), label('x_exp', '128000', 'good')], { gap: 6 }),
      space,
      costLine({ caption: '消耗:', words: '3865万/12万' }),
    ],
    { h: 34 },
  ),
]);
