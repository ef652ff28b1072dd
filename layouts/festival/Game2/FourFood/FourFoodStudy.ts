import { awardStrip, button, group, inset, label, popup, row, text } from '../../../kit/index.ts';
import { CARD, cardCount, recipeCard } from '../../../shared/recipeCard.ts';

/** One recipe: its card, its story, and what learning it brings. */
export default popup({ title: '食谱', foot: [button('x_studyBtn', 'yellow', '学习', { dot: 'x_studyBtnRed' })] }, [
  row(
    [
      group([...recipeCard('桂花糖藕羹'), cardCount('x_num', '120/120')], CARD),
      group(
        [
          label('x_text', '藕节灌米，慢火煨透，浇一勺桂花蜜，甜糯清香。', { lines: 3, x: 0, y: 12, w: 336 }),
          label('x_hint', '碎片已集齐，可以学习了', { style: 'good', x: 0, y: 118 }),
        ],
        { w: 340, h: 150 },
      ),
    ],
    { gap: 22 },
  ),
  inset([text('学会可得', 'caption'), awardStrip('x_awards', { size: 84, w: 440, sample: 3 })]),
]);
