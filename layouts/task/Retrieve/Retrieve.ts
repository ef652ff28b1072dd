/*
 * Builds a popup with a picture over the list of yesterday's rewards that can be recovered.
 */
import { flatList, inset, picture, popup } from '../../kit/index.ts';

export default popup({ title: '资源找回', w: 704, h: 780 }, [
  picture('Retrieve/retrieve_img1.jpg', { w: 632, h: 174, word: '找回昨日收益' }),
  inset(flatList('x_list', { cell: 'Retrieve/RetrieveList', gap: 4, empty: '昨日的奖励都已领取' }), { pad: 12 }),
]);
