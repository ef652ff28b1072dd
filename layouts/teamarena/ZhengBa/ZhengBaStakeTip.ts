import { button, group, popup, text } from '../../kit/index.ts';
import { candidates } from '../../shared/championship.ts';

/** Bets on the match of a stage are open. */
export default popup({ title: '争霸竞猜', w: 640, foot: [button('x_btn', 'yellow', '前往竞猜')] }, [
  text('本阶段竞猜已开启，支持你看好的选手！', { size: 22, tone: 'caption', align: 'center' }),
  group([], { h: 4 }),
  candidates(),
]);
