/*
 * Draws the bar of a boss with unitBar, as for ordinary units, but 160 wide and with pictures of
 * its own.
 */
import { image, view } from '../../kit/index.ts';
import { aboveTheHead, unitBar } from '../../shared/unitBar.ts';

const skins = {
  ground: 'Fight/Boss/Boss_Hp_DB.png',
  trail: 'Fight/Boss/Boss_white.png',
  fill: 'Fight/Boss/Boss_red.png',
};

/**
 * The sign is 36 wide and starts at -36, so it ends where the bar begins.
 */
export default view(
  [
    ...unitBar({ full: 160, h: 14, ...skins, name: '青竹林之主', writing: { bold: true, tone: 'title' } }),
    image('zhiYe', 'Fight/Boss/Boss_Licon.png', { sign: 'horned-skull:red', x: -36, y: -8, w: 36, ...aboveTheHead }),
  ],
  { w: 160, h: 26 },
);
