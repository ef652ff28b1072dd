import { inset, list, popup, text } from '../../kit/index.ts';

/** Awards for everybody on the server, once somebody has so many stars. */
export default popup({ title: '全服奖励', w: 704, h: 900 }, [
  text('全服任意玩家率先达成，所有人均可领取一次', { style: 'minor', align: 'center' }),
  inset(list('x_list', { cell: 'ShuraBattlefield/ShuraBattlefieldBonusList', gap: 6 }), { pad: 8 }),
]);
