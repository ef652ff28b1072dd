/** What stands on the poster of a pass whose rows are reached by points: `showPointsTrack(this, …)`. */
import { bar, button, iconButton, label, type Part, text } from '../kit/index.ts';
import { timeLeft } from './timeLeft.ts';

interface PointsOptions {
  slogan: string;
  /** Where the points come from. */
  source: string;
}

export const pointsOffer = ({ slogan, source }: PointsOptions): Part[] => [
  text(slogan, { style: 'name', x: 26, y: 27 }),
  iconButton('x_explain', 'PublicImage/img_tip_btn.png', { x: 340, y: 18, w: 40, area: [60, 60] }),
  label('x_lab1', '战令积分', { style: 'heading', x: 26, y: 77 }),
  bar('x_bar', 240, { color: 'gold', label: 'x_barLab', words: '12800/13000', x: 146, y: 78 }),
  timeLeft('x_lab2', { caption: 'x_timeLab', x: 26, y: 108 }),
  label('x_moreLab', source, { style: 'good', size: 22, underline: true, x: 26, y: 146, touch: true }),
  button('x_btn2', 'blue', '购买积分', { small: true, x: 267, y: 132 }),
];
