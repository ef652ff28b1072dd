/** Rows of heroes whom friends lend to each other, 636 x 122. */
import { digits, hbox, image, label, on, type Part, rowGround } from '../kit/index.ts';

/** The hero from his portrait to his power, and `more` after that. */
export const lentHero = (...more: readonly Part[]): Part[] => [
  rowGround({ as: 'x_bg', x: 0, y: 0, w: 636, h: 122 }),
  on(
    image('x_icon', 'PublicImage/img_quality_00.png', {
      x: 78,
      y: 61,
      w: 94,
      anchor: 0.5,
      touch: true,
      sample: 'image/HeroHead/hero12_5_6.png',
    }),
    [
      digits('x_fntBox', 'x_fntRunTime', '168', { x: 4, y: 5, w: 84, pack: 'end' }),
      image('x_support', 'PublicImage/img_support1.png', { x: 2, y: 56, w: 34, hidden: true }),
    ],
  ),
  image('x_iconAtt', 'PublicImage/img_class_1.png', { x: 151, y: 20, w: 28 }),
  label('x_name', '太乙救苦天尊', { style: 'heading', x: 182, y: 27 }),
  hbox('x_powerBox', [label('x_power', '战力:', 'caption'), label('x_powerValue', '1286.5万', 'good')], {
    gap: 8,
    x: 152,
    y: 57,
  }),
  ...more,
];
