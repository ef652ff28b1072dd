import { awardStrip, bar, button, group, image, inset, label, popup, row, text } from '../../../kit/index.ts';

/** One recipe: its story, its fragments, and what learning it brings. */
export default popup(
  {
    title: '食谱',
    foot: [button('x_studyBtn', 'yellow', '学习', { dot: 'x_studyBtnRed' })],
  },
  [
    row(
      [
        image('x_iconBg', 'FourFood/ActivityFF_ffbg4.png', { kind: 'qualityPlate', quality: 4, w: 125, h: 150 }),
        group(
          [
            label('x_name', '桂花糖藕羹', { style: 'name', tone: 'quality4', x: 0, y: 0 }),
            label('x_text', '藕节灌米，慢火煨透，浇一勺桂花蜜，甜糯清香。', { lines: 3, x: 0, y: 38, w: 336 }),
            bar('x_bar', 328, { label: 'x_num', words: '120/120', x: 0, y: 124, h: 24 }),
          ],
          { w: 340, h: 150 },
        ),
      ],
      { gap: 22 },
    ),
    inset([text('学会可得', 'caption'), awardStrip('x_awards', { size: 84, w: 440, sample: 3 })]),
  ],
);
