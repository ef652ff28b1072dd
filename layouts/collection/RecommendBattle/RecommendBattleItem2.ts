import { cell, label, scroll, text } from '../../kit/index.ts';
import { RECOMMENDED_WIDTH, recommendedHead } from '../../shared/recommended.ts';

const line = (words: string, y: number) => text(words, { size: 18, bold: true, tone: 'caption', x: 22, y });
const value = { size: 18, x: 78, w: 496 } as const;

/** A recommended line-up, unfolded. */
export default cell(RECOMMENDED_WIDTH, 296, [
  ...recommendedHead('RecommendBattle/btn_2_1.png'),
  line('特点：', 186),
  label('x_trait', '先手爆发，三回合内结束战斗', { ...value, y: 186 }),
  line('核心：', 212),
  label('x_core', '后羿、涂山月', { ...value, y: 212 }),
  line('简介：', 238),
  scroll('', [label('x_synopsis', '望舒先手提速。', { ...value, wraps: true, leading: 6, x: 0, y: 0 })], {
    x: 78,
    y: 238,
    w: 498,
    h: 46,
  }),
]);
