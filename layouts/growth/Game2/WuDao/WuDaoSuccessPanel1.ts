/*
 * Announces a breakthrough with a single grade sign in the middle and the attribute changes below
 * it.
 */
import { inset, popup } from '../../../kit/index.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';
import { gradeSign } from '../../../shared/enlightenment.ts';

export default popup({ title: '突破成功', paper: 'x_paper' }, [
  gradeSign('grade', { centerX: 0 }),
  inset(attributeChanges('x_list', 4)),
]);
