import { button, figure, group, image, label, picture, popup } from '../../../kit/index.ts';

/** The player has become the guard of a city. */
export default popup({ title: '荣登守将', foot: [button('x_btn', 'yellow', '确定')] }, [
  group(
    [
      image('x_city', 'HuangChengZbs/city3.png', { centerX: 0, y: 0, w: 380 }),
      picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, y: 290, w: 260 }),
      figure('x_user', { x: 244, y: 320, scale: 1.25 }),
    ],
    { w: 488, h: 350 },
  ),
  label('x_lab', '恭喜你成为凌霄皇城守将', { style: 'heading', align: 'center' }),
]);
