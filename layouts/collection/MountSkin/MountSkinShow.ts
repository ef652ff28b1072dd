import { box, figure, listGround, picture, popup } from '../../kit/index.ts';

export default popup({ title: '骑乘预览' }, [
  box('', [
    listGround({ x: 0, y: 0, w: 488, h: 560 }),
    picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, y: 450, w: 380 }),
    figure('x_user', { x: 244, y: 492, scale: 1.3 }),
  ]),
]);
