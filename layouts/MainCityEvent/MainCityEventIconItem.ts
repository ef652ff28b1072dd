/*
 * An event's icon with its name on a plate below. The two tips share one spot and just the second
 * starts visible, so code that shows one has to hide the other.
 */
import { box, darkPlate, image, label, view } from '../kit/index.ts';

/**
 * Plate and name are 100 wide in a box of 84, so they start at -8 and spill 8 over on both sides.
 */
export default view(
  [
    box(
      'x_bgBox',
      [
        image('x_iconBg', 'MainCityEvent/img_5.png', { x: 5, y: 0, w: 74, touch: true }),
        image('x_icon', 'image/HeroHead/herocircle8.png', { x: 5, y: 0, w: 74, touch: true }),
        darkPlate({ as: 'x_nameBg', x: -8, y: 66, w: 100, h: 30, touch: true, outside: 'names are wider than icons' }),
        label('x_name', '落难书生', {
          size: 18,
          bold: true,
          color: '#ffffff',
          align: 'center',
          x: -8,
          y: 72,
          w: 100,
          touch: true,
          outside: 'names are wider than icons',
        }),
        image('x_tips_1', 'MainCityEvent/img_4.png', { x: 72, y: 2, anchor: 0.5, w: 32, hidden: true }),
        image('x_tips_2', 'MainCityEvent/img_3.png', { x: 72, y: 2, anchor: 0.5, w: 32 }),
      ],
      { x: 0, y: 8, w: 84, h: 96 },
    ),
  ],
  { w: 84, h: 104 },
);
