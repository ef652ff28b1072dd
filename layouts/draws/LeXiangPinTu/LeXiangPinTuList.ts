import { cell, darkPlate, hbox, image, label, on } from '../../kit/index.ts';

const path = 'LeXiangPinTu/lxptImg8.png';

/** A piece of the picture. Unlit, it hardly shows, and says what lighting it takes. */
export default cell(
  132,
  157,
  [
    darkPlate({ as: 'x_ground', x: 0, y: 0, w: 132, h: 157, touch: true }),
    image('x_img', path, { x: 1, y: 1, w: 130, h: 155 }),
    on(darkPlate({ as: 'x_costBox', centerX: 0, bottom: 12, w: 96, h: 36 }), [
      hbox(
        '',
        [
          image('x_smIcon', 'image/PropIcon/jigsawCoin.png', { sign: 'jigsaw-piece:gold', w: 28 }),
          label('x_costNum', '10', { bold: true, color: '#ffffff' }),
        ],
        { gap: 4, centerX: 0, centerY: 0 },
      ),
    ]),
  ],
  'azure',
);
