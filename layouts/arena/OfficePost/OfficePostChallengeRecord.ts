/*
 * Lists past challenges in a pop-up, with words for when there are none.
 */
import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: '挑战记录', w: 704, h: 860 }, [
  inset(list('x_list1', { cell: 'OfficePost/OfficePostChallengeRecordItem', gap: 4, empty: '暂无挑战记录' }), {
    pad: 8,
  }),
]);
