/*
 * Builds the result of a draw from the shared `drawResult`, giving it the guide, the piece names
 * and the price pieces.
 */
import { drawResult } from '../../shared/drawResult.ts';

export default drawResult({
  guide: 'guide055',
  names: {
    effect: 'x_heroBox',
    list: 'x_list',
    extraBox: 'x_tsBox',
    extra: 'lsAward2',
    again: 'x_recruitbtn',
    ok: 'x_okBtn',
    skip: 'x_skipBtn',
  },
  price: { box: 'x_box', icon: 'x_propImg1', amount: 'x_oneLab' },
});
