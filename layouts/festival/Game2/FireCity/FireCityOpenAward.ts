import { awardStrip, button, inset, label, popup } from '../../../kit/index.ts';

/** The chest of a city. */
export default popup({ title: '城池宝箱', foot: [button('x_btn', 'yellow', '开启', { dot: 'x_red' })] }, [
  label('x_note', '攻占玉门关后即可开启', { style: 'heading', align: 'center' }),
  inset(awardStrip('x_list', { pack: 'middle', h: 94 }), { pad: 20 }),
]);
