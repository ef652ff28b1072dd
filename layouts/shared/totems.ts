/** What the screens of the totems have in common. */
import type { PictureHint } from '../../standin/art/index.ts';
import {
  awaited,
  box,
  dot,
  hbox,
  image,
  label,
  namePlate,
  on,
  type Part,
  type Place,
  picture,
  piece,
  roundButtons,
  type Scene,
  times,
  view,
} from '../kit/index.ts';

const everywhere = { left: 0, right: 0, top: 0, bottom: 0, w: 720, h: 1280 } as const;
const tabs = [
  { word: '图腾', sign: 'totem-head:wood' },
  { word: '召唤', sign: 'fire-ring:fire' },
  { word: '行囊', sign: 'knapsack:wood' },
  { word: '图鉴', sign: 'open-book:paper' },
] as const;
export const TOTEM_WINDOW = tabs.map(({ word }) => word);
const tabPictures = Object.fromEntries(
  tabs.flatMap((shows, i) => [0, 1].map((state) => [`Totem/totem_tab${i + 1}_${state}.png`, shows])),
);

/** A window in the valley of the totems. */
export const inValley = (parts: readonly Part[]): Scene => ({
  ...view([
    picture('Totem/valley.jpg', { kind: 'totemValley', ...everywhere, touch: true, also: tabPictures }),
    ...parts,
  ]),
  shown: 'panel',
  window: TOTEM_WINDOW,
});

/** A round button over the valley. */
export const valleySign = roundButtons('Totem', { w: 64 });

const QUALITIES = 5;
const FRAMES = 12;
/** The frames of the light, as code asks for them: "A" around totems of the atlas, "B" in the collection. */
const lights = (kind: 'A' | 'B'): Record<string, PictureHint> =>
  Object.fromEntries(
    times(QUALITIES, (i) => i + 1).flatMap((quality) =>
      times(FRAMES, (frame) => [
        `Totem/Effect/${kind}${quality}/${100 + frame}.png`,
        { kind: 'totemGlow', quality } as const,
      ]),
    ),
  );

interface TileOptions {
  /** The view's field. */
  field: string;
  light: 'A' | 'B';
  x: number;
  y: number;
  w: number;
  h: number;
  /** Side of the totem's picture. */
  size: number;
}

/** A totem on its stone, with stars and name: `showTile(this.left, …)`. */
export function totemTile({ field, light, x, y, w, h, size }: TileOptions): Part {
  const node = piece(field);
  const foot = h - 60;
  const first = `Totem/Effect/${light}5/100.png`;
  const glow = { kind: 'totemGlow', quality: 5, also: lights(light) } as const;
  return node('box', (as) =>
    box(
      as,
      [
        picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, y: foot - 26, w: size * 1.1 }),
        node('glow', (as) => image(as, first, { ...glow, centerX: 0, bottom: h - foot, w: size * 1.08 })),
        node('icon', (as) =>
          image(as, '', {
            sample: 'image/totem/totem3.png',
            centerX: 0,
            y: foot + 4 - (size * 280) / 240,
            w: size,
            h: (size * 280) / 240,
          }),
        ),
        node('stars', (as) => {
          const star = () => image('', 'Totem/Totem46.png', { kind: 'star', w: 22 });
          return hbox(as, [], { x: 10, y: foot + 2, w: w - 20, h: 22, pack: 'middle', sample: times(4, star) });
        }),
        on(namePlate({ centerX: 0, y: h - 34, w: w - 12, h: 34 }), [
          node('name', (as) =>
            awaited(label(as, '九尾天狐 100级', { bold: true, tone: 'title', align: 'center', y: 7, stroke: 3 })),
          ),
        ]),
        node('red', (as) => dot(as, { x: w / 2 + size / 2 - 34, y: foot - size * 1.06 })),
      ],
      { x, y, w, h, touch: true },
    ),
  );
}

/** A heading between two lines. */
export const section = (as: string, words: string, place: Place = {}): Part =>
  label(as, words, { style: 'heading', tone: 'caption', ...place });
