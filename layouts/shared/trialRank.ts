/** Places of the purgatory trials, 636 wide and 114 high: the medal or the place, the player, and how far he came. */
import { headIcon, image, label, type Part } from '../kit/index.ts';

export const trialPlace: Part[] = [
  image('x_myImg', 'PublicImage/img_rank_1.png', { x: 20, y: 24 }),
  label('x_myRank', '128', { style: 'name', align: 'center', x: 10, y: 45, w: 96, hidden: true }),
  headIcon('x_myHead', { x: 118, y: 15, w: 84, touch: true }),
  label('x_myName', '云海听风孤客', { style: 'heading', x: 218, y: 46 }),
  label('x_myValue', '50层20波', { style: 'strong', align: 'right', x: 440, y: 47, w: 172 }),
];
