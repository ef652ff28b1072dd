import { box, digits, flatCell, image } from '../../kit/index.ts';

/** What a draw has brought. */
export default flatCell(110, 110, [
  image('x_icon', 'image/PropIcon/props12.png', { x: 8, y: 8, w: 94, touch: true }),
  box('x_mcBox', [], { x: 8, y: 8, w: 94, h: 94 }),
  digits('x_numBox', 'x_fntRunTime', '1286w', { x: 98, y: 75, anchor: [1, 0], pack: 'end' }),
  image('x_selImg', 'RecruitMount/RecruitMount4.png', {
    kind: 'selection',
    edges: '20,20,20,20',
    x: 0,
    y: 0,
    w: 110,
    h: 110,
  }),
  box('Box6', [], { x: 75, y: 75, w: 0, h: 0 }),
]);
