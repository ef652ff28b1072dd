import { group, headIcon, label, type Part, popup } from '../../../kit/index.ts';
import { podium } from '../../../shared/podium.ts';

const STEP = 210;

/** Below the figures: the second, the first, the third. */
const face = (n: number, offset: number): Part =>
  group([
    headIcon(`x_headIcon${n}`, { x: 330 + offset - 76, y: 0, w: 72 }),
    label(`x_lv${n}`, '120级', { style: 'heading', x: 330 + offset + 6, y: 24 }),
  ]);

/** The best three of a season. */
export default popup({ title: '巅峰三甲', w: 704 }, [
  // For the title of who rides high.
  group([], { w: 660, h: 24 }),
  podium({ likes: false, step: STEP, names: { figure: 'x_user', name: 'x_name', vacant: 'x_notHero' } }),
  group([face(1, 0), face(2, -STEP), face(3, STEP)], { h: 76 }),
]);
