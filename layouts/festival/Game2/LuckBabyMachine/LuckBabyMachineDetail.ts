import { inset, popup, text } from '../../../kit/index.ts';
import { oddsList } from '../../../shared/drawResult.ts';

/** The prizes with their chances. */
export default popup({ title: '奖品一览', w: 704, h: 600 }, [
  text('抓到每种奖品的概率', { style: 'caption', align: 'center' }),
  inset(oddsList('x_list'), { pad: 4 }),
]);
