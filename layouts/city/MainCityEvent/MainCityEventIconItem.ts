/*
 * Round portrait with a name plate and two marks in one corner, all inside `x_bgBox` so that they
 * move as one. The main city takes the parts of this view for its sample.
 */
import { box, darkPlate, image, label, view } from '../../kit/index.ts';

/**
 * Shared by plate and name so that they stay aligned: 8 beyond the 84 of the icon on either side.
 */
const wide = { x: -8, w: 100, touch: true, outside: 'names are wider than icons' };
/**
 * Both marks take the same spot, so only one should show at a time.
 */
const mark = { x: 72, y: 2, anchor: 0.5, w: 32, outside: 'marks stand half over a corner' };

/** Somebody in the city who has an event for the player. Code makes him bob. */
export default view(
  [
    box(
      'x_bgBox',
      [
        image('x_iconBg', 'MainCityEvent/img_5.png', { x: 5, y: 0, w: 74, touch: true }),
        image('x_icon', 'image/HeroHead/herocircle8.png', { x: 5, y: 0, w: 74, touch: true }),
        darkPlate({ as: 'x_nameBg', y: 66, h: 30, ...wide }),
        label('x_name', '落难书生', { size: 18, bold: true, color: '#ffffff', align: 'center', y: 72, ...wide }),
        image('x_tips_1', 'MainCityEvent/img_4.png', { ...mark, hidden: true }),
        image('x_tips_2', 'MainCityEvent/img_3.png', mark),
      ],
      { x: 0, y: 8, w: 84, h: 96 },
    ),
  ],
  { w: 84, h: 104 },
);
