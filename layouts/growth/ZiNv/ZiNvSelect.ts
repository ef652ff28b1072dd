/*
 * Lists the children to choose from, with words for none.
 */
import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: '选择子女', w: 704 }, [
  inset(list('x_list', { cell: 'ZiNv/ZiNvSelectList', gap: 4, w: 624, h: 600, empty: '还没有子女' }), { pad: 4 }),
]);
