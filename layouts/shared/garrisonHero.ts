import { digits, image, type Part, piece } from '../kit/index.ts';

/** A hero with his level, in a cell of 94: `showHero(this.hero, heroId)`. */
export function garrisonHero(): Part[] {
  const node = piece('hero');
  return [
    node('icon', () =>
      image('x_heroIcon', 'PublicImage/img_quality_00.png', {
        x: 0,
        y: 0,
        w: 94,
        touch: true,
        sample: 'image/HeroHead/hero12_5_6.png',
      }),
    ),
    node('levelBox', (as) => {
      const number = digits(as, '', '168', { x: 4, y: 5, w: 84, pack: 'end' });
      return { ...number, parts: number.parts.map((it) => node('level', (name) => ({ ...it, as: name }))) };
    }),
  ];
}
