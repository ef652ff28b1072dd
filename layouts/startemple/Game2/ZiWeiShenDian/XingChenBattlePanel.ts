/*
 * Popup that lists pieces to wear; 476 holds four 116 high rows and three gaps of 4.
 */
import { flatList, inset, popup } from '../../../kit/index.ts';

export default popup({ title: '星辰装备', w: 704 }, [
  inset(flatList('x_list', { cell: 'Game2/ZiWeiShenDian/XingChenBattleItem', gap: 4, h: 476 }), {
    pad: 14,
    left: -16,
    right: -16,
  }),
]);
