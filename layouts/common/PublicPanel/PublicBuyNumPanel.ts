import { label, picture, row, vbox } from '../../kit/index.ts';
import { buyDialog } from '../../shared/buyDialog.ts';

const lines = [
  label('x_now', '当前次数：12', 'name'),
  label('x_left', '还可购买 99 次', 'caption'),
  label('x_next', 'VIP12 可购买 10 次', 'minor'),
];

export default buyDialog(
  row(
    [
      picture('PublicSource/tries.png', { kind: 'sign', sign: 'crossed-swords:steel', w: 94 }),
      vbox('', lines, { gap: 12 }),
    ],
    {
      gap: 20,
    },
  ),
);
