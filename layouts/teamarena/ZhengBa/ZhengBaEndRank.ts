import { label, popup } from '../../kit/index.ts';
import { topThree } from '../../shared/topThree.ts';

/** How the championship has ended, and when the next one is. */
export default popup({ title: '争霸三甲', w: 704 }, [
  ...topThree({ names: { figure: 'x_hero', name: 'x_nameLab', head: 'x_head', level: 'lvLabel' } }),
  label('x_txLab1', '下届开启：2026-12-30 21:00', { style: 'caption', align: 'center' }),
]);
