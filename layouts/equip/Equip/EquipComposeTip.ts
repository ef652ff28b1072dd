import { column, inset, label, popup, row, text } from '../../kit/index.ts';
import { attributeLines, piecePicture, suitLines } from '../../shared/equipment.ts';

/** A divine weapon that was just made or raised. */
export default popup({ title: { as: 'x_title', text: '合成成功' }, paper: 'x_paper' }, [
  piecePicture(220, { centerX: 0 }),
  label('x_name', '极·昆吾剑', { style: 'name', align: 'center' }),
  inset(
    row([column([text('属性', 'heading'), attributeLines('x_attList', 5)], { gap: 6 }), suitLines()], {
      align: 'start',
      gap: 0,
    }),
    { pad: 16 },
  ),
]);
