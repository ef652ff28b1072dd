/*
 * Builds a popup with a poster and countdown on top, then the list of packs, then a single row of
 * tier buttons.
 */
import { flatList, group, picture, popup, text } from '../../../kit/index.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

/**
 * The poster and the group that holds it share this width, 72 less than the popup's 704; change
 * both through here.
 */
const WIDTH = 632;

/** Packs for levels; each button below them is a tier. */
export default popup({ title: '终身礼包', w: 704, h: 934 }, [
  group(
    [
      picture('ActivityLifeLong/poster.jpg', { kind: 'poster', x: 0, y: 0, w: WIDTH, h: 160 }),
      text('等级越高，好礼越丰', { style: 'name', x: 26, y: 36 }),
      timeLeft('x_time', { x: 26, y: 106 }),
    ],
    { w: WIDTH, h: 160, ground: 'scenery' },
  ),
  flatList('x_list', { cell: 'Game2/ActivityLifeLong/ActivityLifeLongAwardItem', gap: 6, empty: '等级提升后开售' }),
  flatList('x_btnList', { cell: 'Game2/ActivityLifeLong/ActivityLifeLongBtnItem', rows: 1, gap: 12, h: 102 }),
]);
