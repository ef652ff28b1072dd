/** What the screens of the star temple have in common. */
import {
  button,
  darkPlate,
  hbox,
  image,
  label,
  on,
  type Part,
  type Place,
  picture,
  roundButtons,
  type Scene,
  text,
  view,
} from '../kit/index.ts';

const everywhere = { left: 0, right: 0, top: 0, bottom: 0, w: 720, h: 1280 } as const;

/** A window below the turning stars. */
export const belowStars = (parts: readonly Part[]): Scene => ({
  ...view([picture('ZiWeiShenDian/night.jpg', { kind: 'starTempleGround', ...everywhere, touch: true }), ...parts]),
  shown: 'panel',
});

/** What is left of the attempts, and what the privilege adds: `showAttempts(this, attempts)`. */
export const attemptsLine = (place: Place): Part =>
  on(darkPlate({ h: 84, touch: true, ...place }), [
    hbox(
      '',
      [
        text('挑战次数：'),
        label('x_attempts', '6+4', { style: 'heading', tone: 'good' }),
        image('x_propIcon', 'image/smallIcon/gold.png', { kind: 'currency', w: 34 }),
        label('x_items', '1280', 'heading'),
      ],
      { gap: 10, x: 20, y: 8 },
    ),
    hbox(
      '',
      [
        text('神殿特权：每日挑战次数', { style: 'caption', size: 18 }),
        label('x_more', '+2', { size: 18, bold: true, tone: 'good' }),
        label('x_privilege', '未激活', { size: 18, bold: true }),
      ],
      { gap: 8, x: 20, y: 50 },
    ),
    button('x_privilegeBtn', 'blue', '特权', { small: true, right: 16, centerY: 0 }),
  ]);

/** A round button in a column at the edge. */
export const roundSign = roundButtons('ZiWeiShenDian', { w: 68 });
