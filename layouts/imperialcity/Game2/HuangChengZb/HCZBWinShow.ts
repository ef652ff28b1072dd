import { button, figure, group, image, label, picture, popup } from '../../../kit/index.ts';

/** The player has become the guard of a city. */
export default popup({ title: '荣登守将', foot: [button('x_btn', 'yellow', '确定')] }, [
  group(
    [
      image('x_city', 'HuangChengZbs/city3.png', { centerX: 0, y: 24, w: 360 }),
      picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, y: 298, w: 240 }),
      figure('x_user', { x: 244, y: 324 }),
    ],
    { w: 488, h: 354 },
  ),
  label('x_lab', '恭喜你成为凌霄皇城守将', { style: 'heading', align: 'center' }),
]);
