/** What the screens of affinity have in common. */
import { box, column, digits, image, label, type Part, type Place, picture, row } from '../kit/index.ts';

/** A level in a heart. */
export const heart = (place: Place = {}): Part =>
  box(
    '',
    [
      picture('Favorability/heart.png', { kind: 'sign', sign: 'hearts:red', x: 0, y: 0, w: 84 }),
      digits('x_fnt', 'x_fntRunTime', '100', { font: 'DISCOUNT', size: 26, x: 0, y: 26, w: 84, pack: 'middle' }),
    ],
    place,
  );

/** A hero's head, with lines beside it. */
export const heroHead = (lines: readonly Part[]): Part =>
  row([image('x_heroIcon', 'image/HeroHead/hero12_5_6.png', { w: 94 }), column(lines)], { gap: 20 });

export const levelChange = (before: string, after: string): Part =>
  row(
    [
      label('x_before', before, { style: 'name', tone: 'caption', align: 'right', w: 190 }),
      picture('PublicSource/changeArrow.png', { kind: 'arrow', h: 30 }),
      label('x_after', after, { style: 'name', tone: 'good', w: 190 }),
    ],
    { centerX: 0, gap: 20 },
  );
