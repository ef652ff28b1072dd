import { button, cell, image, type Part, rowGround } from '../kit/index.ts';

/** A place where things come from, with a button that leads there. */
export const placeRow = (parts: readonly Part[]) =>
  cell(582, 108, [
    rowGround({ w: 582, h: 108 }),
    ...parts,
    image('x_recommend', 'PublicImage/img_recommend.png', {
      kind: 'seal',
      word: '荐',
      left: 6,
      top: 6,
      w: 32,
      hidden: true,
    }),
    button('x_btn', 'blue', '前往', { small: true, right: 18, top: 38 }),
  ]);
