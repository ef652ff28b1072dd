/*
 * Shows the meditating figure and the grade sign side by side, with the attribute changes in an
 * inset below them.
 */
import { group, inset, popup } from '../../../kit/index.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';
import { gradeSign, meditating } from '../../../shared/enlightenment.ts';

export default popup({ title: '悟道属性' }, [
  group([meditating('x_figure', { x: 40, y: 0, h: 240 }), gradeSign('grade', { x: 260, y: 44 })], { w: 488, h: 240 }),
  inset(attributeChanges('x_list', 7)),
]);
