import { popup } from '../../../kit/index.ts';
import { topThree } from '../../../shared/topThree.ts';

/** The best three of a season. */
export default popup({ title: '巅峰三甲', w: 704 }, [
  ...topThree({
    names: { figure: 'x_user', name: 'x_name', vacant: 'x_notHero', head: 'x_headIcon', level: 'x_lv' },
  }),
]);
