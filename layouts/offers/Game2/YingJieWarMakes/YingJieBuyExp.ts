/*
 * Hands the shared purchase dialog a row with a sign and, beside it, two lines on levels.
 */
import { label, picture, row, vbox } from '../../../kit/index.ts';
import { buyDialog } from '../../../shared/buyDialog.ts';

/**
 * Stacked by the vbox in this order, 12 apart.
 */
const lines = [label('x_now', '当前战令等级：100', 'name'), label('x_left', '还可购买 99 级', 'caption')];

export default buyDialog(
  row(
    [picture('YingJieWarMakes/level.png', { kind: 'sign', sign: 'laurels:gold', w: 94 }), vbox('', lines, { gap: 12 })],
    { gap: 20 },
  ),
);
