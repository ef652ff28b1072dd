import { list, popup, text } from '../../../kit/index.ts';

/** The props that quick selection may use. */
export default popup({ title: '快速选择' }, [
  text('快速选择时可使用的材料', { style: 'note', align: 'center' }),
  list('x_list', { cell: 'Game2/Totem/TotemAmplifySelectItem', gap: 8, w: 488, h: 330 }),
]);
