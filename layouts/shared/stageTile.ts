import { darkPlate, dot, image, label, type Part, type Place, type TextOptions } from '../kit/index.ts';

interface TileOptions {
  w: number;
  h: number;
  icon: Place;
  name: TextOptions;
  pass: Place;
}

/** A stage that the player can choose, with who keeps it: `showStage(this, …)`. */
export const stageTile = ({ w, h, icon, name, pass }: TileOptions): Part[] => [
  darkPlate({ as: 'x_ground', x: 0, y: 0, w, h, touch: true }),
  image('x_icon', 'image/HeroHead/hero12_4.png', icon),
  // It dims the head; the name stays readable.
  darkPlate({ as: 'x_mask', x: 0, y: 0, w, h, alpha: 0.6, hidden: true }),
  label('x_name', '普通', { bold: true, ground: 'azure', ...name }),
  image('x_pass', 'HeroTrial/img_trial_15.png', { hidden: true, ...pass }),
  image('x_select', 'PublicSource/stageFrame.png', {
    kind: 'selection',
    x: 0,
    y: 0,
    w,
    h,
    hidden: true,
  }),
  dot('x_red', { top: 2, right: 2 }),
];
