import { inset, list, popup } from '../../kit/index.ts';

/** Awards for the guards that were defeated in this round. */
export default popup({ title: '仙宫宝物', w: 704, h: 900 }, [
  inset(list('x_list', { cell: 'AsgardIndiana/AsgardIndianaAwardItem', gap: 4 }), { pad: 8 }),
]);
