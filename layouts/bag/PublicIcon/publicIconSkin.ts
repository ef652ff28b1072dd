import { box, cell, digits, image, label } from '../../kit/index.ts';

/** The icon of any item, award, price or cost. */
export default cell(94, 94, [
  image('x_icon', 'PublicImage/img_prop_default.png', { kind: 'emptyCell', touch: true }),
  box('x_mcBox', [], { w: 94, h: 94 }),
  digits('x_fntBox', 'x_lvRunTime', '', { right: 5, top: 4, w: 84, pack: 'end' }),
  digits('x_numBox1', 'x_fntRunTime1', '', { right: 4, bottom: 4, w: 84, pack: 'end', hidden: true }),
  digits('x_numBox', 'x_fntRunTime', '12', { right: 4, bottom: 4, w: 84, pack: 'end' }),
  image('x_haveImg', 'PublicImage/img_have.png', {
    kind: 'stamp',
    word: '已拥有',
    centerX: 0,
    top: 24,
    w: 80,
    hidden: true,
  }),
  label('x_name', '九转还魂丹', {
    size: 18,
    align: 'center',
    left: -10,
    right: -10,
    top: 100,
    hidden: true,
    outside: 'only lists that leave room for names show them',
  }),
]);
