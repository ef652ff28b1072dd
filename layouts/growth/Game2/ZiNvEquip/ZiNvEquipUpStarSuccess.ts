/*
 * Reports a gained star with the shared before-and-after view and the attribute changes in an
 * inset.
 */
import { inset, popup } from '../../../kit/index.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';
import { beforeAndAfter } from '../../../shared/childEquipment.ts';

export default popup({ title: '升星成功', paper: 'x_paper' }, [beforeAndAfter(), inset(attributeChanges('x_list', 2))]);
