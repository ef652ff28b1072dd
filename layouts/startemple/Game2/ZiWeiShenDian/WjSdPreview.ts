import { flatList, inset, popup } from '../../../kit/index.ts';

/** What each level of a boss may bring. */
export default popup({ title: '奖励预览', w: 704, h: 900 }, [
  inset(flatList('x_list', { cell: 'Game2/ZiWeiShenDian/WjSdPreviewItem', gap: 6 }), {
    pad: 14,
    left: -16,
    right: -16,
  }),
]);
