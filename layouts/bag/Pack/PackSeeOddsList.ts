import { cell, label } from '../../kit/index.ts';

export default cell(
  200,
  18,
  [
    label('x_name', '九转还魂丹x10万:', { size: 16, x: 0, y: 0 }),
    label('x_value', '12.34%', { size: 16, align: 'right', right: 0, top: 0, w: 60 }),
  ],
  'azure',
);
