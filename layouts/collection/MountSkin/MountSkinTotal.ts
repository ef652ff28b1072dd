import { inset, list, popup, text } from '../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '全部属性加成' }, w: 640 }, [
  inset(list('x_list', { cell: 'Mount/MountBloodAllPropItem', columns: 2, w: 528, h: 200 })),
  text('已激活的皮肤为每只坐骑增加属性，无需幻化', { style: 'note', align: 'center' }),
]);
