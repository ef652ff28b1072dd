/*
 * Announces a higher total level: old and new level first, then the attribute changes in an inset.
 */
import { inset, popup } from '../../../kit/index.ts';
import { levelChange } from '../../../shared/affinity.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';

export default popup({ title: '总好感提升' }, [
  levelChange('总好感19级', '总好感20级'),
  inset([attributeChanges('x_list', 3)], { pad: 14 }),
]);
