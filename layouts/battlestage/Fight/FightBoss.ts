import { image, label, view } from '../../kit/index.ts';
import { aboveTheHead, unitBar } from '../../shared/unitBar.ts';

const skins = {
  ground: 'Fight/Boss/Boss_Hp_DB.png',
  trail: 'Fight/Boss/Boss_white.png',
  fill: 'Fight/Boss/Boss_red.png',
};

export default view(
  [
    ...unitBar({ full: 160, h: 14, ...skins }),
    image('zhiYe', 'Fight/Boss/Boss_Licon.png', { sign: 'horned-skull:red', x: -36, y: -8, w: 36, ...aboveTheHead }),
    label('nameLabel', '青竹林之主', {
      bold: true,
      tone: 'title',
      align: 'center',
      x: 0,
      y: -54,
      w: 160,
      ...aboveTheHead,
    }),
  ],
  { w: 160, h: 26 },
);
