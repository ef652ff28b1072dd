import { digits, image, type Part, piece } from '../kit/index.ts';

type Role = 'icon' | 'levelBox' | 'level';
type HeroPiece = (role: Role, make: (as: string) => Part) => Part;

/** The portrait of a hero, 94 wide, and his level. */
export const heroWithLevel = (node: HeroPiece, { touch = false } = {}): Part[] => [
  node('icon', (as) =>
    image(as, 'PublicImage/img_quality_00.png', {
      x: 0,
      y: 0,
      w: 94,
      touch,
      sample: 'image/HeroHead/hero12_5_6.png',
    }),
  ),
  node('levelBox', (as) => {
    const number = digits(as, '', '168', { x: 4, y: 5, w: 84, pack: 'end' });
    return { ...number, parts: number.parts.map((it) => node('level', (name) => ({ ...it, as: name }))) };
  }),
];

/** A hero with his level, in a cell of 94: `showHero(this.hero, heroId)`. */
export const garrisonHero = (): Part[] => heroWithLevel(piece<Role>('hero', { icon: 'x_heroIcon' }), { touch: true });
