/*
 * Builds the ten-day login popup: a poster of the next great award above the list of days. The
 * poster is a fixed 632 by 216, as wide as a TenDayLoginItem, so both line up. Its texts are 304
 * wide on a plate of 324, which leaves 10 pixels on each side.
 */
import { awaited, darkPlate, flatList, group, image, label, picture, popup } from '../../kit/index.ts';

/** The next great award, over those of all ten days. */
const poster = group(
  [
    picture('TenDayLogin/ground.jpg', { kind: 'view', sign: 'summit', x: 0, y: 0, w: 632, h: 216 }),
    awaited(image('x_image', 'halfimage102.png', { kind: 'halfFigure', x: 48, y: 8, h: 208 })),
    darkPlate({ x: 280, y: 28, w: 324, h: 160 }),
    awaited(
      label('x_text', '累计登录 10 天', { style: 'strong', ground: 'azure', align: 'center', x: 290, y: 52, w: 304 }),
    ),
    awaited(
      label('x_intro', '传说英雄·灵珠童子', {
        style: 'title',
        ground: 'azure',
        align: 'center',
        x: 290,
        y: 86,
        w: 304,
      }),
    ),
    awaited(
      label('x_days', '已登录 10 天', { style: 'good', ground: 'azure', align: 'center', x: 290, y: 142, w: 304 }),
    ),
  ],
  { w: 632, h: 216, ground: 'scenery' },
);

export default popup({ title: '十日登录', w: 704, h: 960 }, [
  poster,
  flatList('x_list', { cell: 'TenDayLogin/TenDayLoginItem', gap: 6 }),
]);
