/*
 * Builds one seat's parts around two shared lines, the middle of its width and the height of the
 * feet, and takes the nodes from `piece(field)`, so the caller's field decides where they land.
 */
import {
  awaited,
  darkPlate,
  figure,
  iconButton,
  image,
  label,
  namePlate,
  on,
  type Part,
  piece,
  plateName,
} from '../kit/index.ts';

export const POST_SEAT = { w: 208, h: 236 } as const;
/**
 * Stand, figure and name plate all hang on this line. The plate ends at 190 + 10 + 36 = 236, just
 * the seat's height, so a change here needs one in `POST_SEAT.h` too.
 */
const FEET = 190;

/**
 * Has no position; whoever spreads it adds x and y.
 */
export const postTitle = { kind: 'lettering', word: '御史大夫', w: 170, h: 40 } as const;

/** An official post with its holder and his likes, in a `POST_SEAT`: `showPostSeat(this.seat, postId)`. */
export function postSeat(field: string): Part[] {
  const node = piece(field);
  const x = POST_SEAT.w / 2;
  const like = { kind: 'sign', sign: 'thumb-up:gold', x: 160, y: 92, w: 44, area: [60, 76] } as const;
  return [
    image('', 'Hero/heroStand.png', { kind: 'heroStand', x: x - 76, y: FEET - 17, w: 152 }),
    node('vacant', (as) => image(as, 'ArenaUi/Sheet/img_arena_11.png', { x: x - 51, y: FEET - 130, w: 102, h: 136 })),
    node('figure', (as) => figure(as, { x, y: FEET, scale: 0.62 })),
    node('title', (as) => image(as, 'OfficePost/postTitleSample.png', { ...postTitle, x: x - 85, y: 0 })),
    on(namePlate({ x: 0, y: FEET + 10, w: POST_SEAT.w, h: 36 }), [
      node('name', (as) => awaited(plateName(as, 'S1.一剑霜寒十四州', { size: 18, top: 8 }))),
    ]),
    on(darkPlate({ x: 154, y: 136, w: 54, h: 28 }), [
      node('likes', (as) => awaited(label(as, '9999', { size: 18, align: 'center', top: 5 }))),
    ]),
    node('like', (as) => iconButton(as, 'OfficePost/OfficePost_3.png', { ...like, name: 'postLike' })),
  ];
}
