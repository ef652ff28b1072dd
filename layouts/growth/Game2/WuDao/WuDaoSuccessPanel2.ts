/*
 * Announces a rise in grade: the old sign, an arrow and the new sign, with the attribute changes
 * below. The sign after the arrow is named grade, as in WuDaoSuccessPanel1, and the other one
 * before.
 */
import { group, inset, picture, popup } from '../../../kit/index.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';
import { gradeSign } from '../../../shared/enlightenment.ts';

export default popup({ title: '道境晋升', w: 640, paper: 'x_paper' }, [
  group(
    [
      gradeSign('before', { x: 50, y: 0 }),
      picture('PublicSource/changeArrow.png', { kind: 'arrow', centerX: 0, y: 44, h: 44 }),
      gradeSign('grade', { x: 348, y: 0 }),
    ],
    { w: 568 },
  ),
  inset(attributeChanges('x_list', 7)),
]);
