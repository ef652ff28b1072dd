import { awardStrip, button, group, inset, label, popup } from '../../kit/index.ts';
import { rulesButton } from '../../shared/leadScreen.ts';

/** What the guild's best city has brought the player. */
export default popup({ title: '城池收益', foot: [button('x_okBtn', 'yellow', '领取', { dot: 'x_red' })] }, [
  group(
    [
      label('x_lab1', '当前收益城池', { style: 'caption', x: 4, y: 8 }),
      label('x_cityName', '瀛州凤鸣主城', { style: 'heading', x: 140, y: 7 }),
      rulesButton('x_help', { x: 432, y: -6 }),
    ],
    { w: 488, h: 40 },
  ),
  inset(awardStrip('x_list', { pack: 'middle', h: 94 }), { pad: 20 }),
  label('x_timeLab', '已累积 01:59:59，最多累积 02:00:00', { align: 'center' }),
]);
