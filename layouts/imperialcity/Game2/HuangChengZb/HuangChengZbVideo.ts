import { flatList, inset, popup } from '../../../kit/index.ts';

/** Notable victories at a place. */
export default popup({ title: '关隘录像', w: 704, h: 640 }, [
  inset(flatList('x_list', { cell: 'Game2/HuangChengZb/HuangChengZbVideoList', gap: 4, empty: '暂无挑战记录' }), {
    pad: 8,
    left: -10,
    right: -10,
  }),
]);
