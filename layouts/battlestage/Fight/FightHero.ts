/*
 * Describes the bar, the name and the sign over an ordinary unit; Fight.ts takes the parts of this
 * view and repeats them over each of its sample units.
 */
import { image, view } from '../../kit/index.ts';
import { aboveTheHead, unitBar } from '../../shared/unitBar.ts';

export default view(
  [
    ...unitBar({
      full: 66,
      h: 9,
      ground: 'Fight/fightBarBg.png',
      trail: 'Fight/fightBar2.png',
      fill: 'Fight/fightBar3.png',
      name: '太乙真人',
      writing: { size: 18, color: '#ffffff', stroke: 4 },
    }),
    image('zhiYe', 'Fight/Fight_Licon1.png', { x: -16, y: -4, w: 22, ...aboveTheHead }),
  ],
  { w: 66, h: 20 },
);
