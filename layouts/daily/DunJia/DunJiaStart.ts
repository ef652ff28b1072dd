/*
 * Offers the difficulties of the trial, one block under the other, each with its poster, advised
 * power, awards and a button to enter. One function builds all blocks from their index, and the
 * foot shows the challenges left today.
 */
import {
  awardStrip,
  button,
  fullPanel,
  group,
  hbox,
  iconButton,
  image,
  label,
  type Part,
  rowGround,
  text,
  times,
} from '../../kit/index.ts';

/**
 * Its length also sets how many blocks are built, so a further word needs a poster picture with
 * the next number.
 */
const WORDS = ['初阶', '进阶', '绝境'];

/** A difficulty: how strong its rivals are, and what it brings. */
function difficulty(index: number): Part {
  // Part names count from 1, but the power labels take even numbers: index 1 gives x_btn2, x_list2
  // and x_powerLab4.
  const number = index + 1;
  // Gives the guide name to the first enter button alone.
  const isFirst = index === 0;
  return group(
    [
      rowGround({ x: 0, y: 0, w: 664, h: 266 }),
      image(`x_btn${number}`, `DunJia/difficulty${number}.png`, {
        kind: 'poster',
        word: WORDS[index]!,
        x: 12,
        y: 12,
        w: 640,
        h: 142,
      }),
      hbox('', [text('推荐战力：', 'caption'), label(`x_powerLab${2 * number}`, '1286万', 'good')], { x: 24, y: 166 }),
      awardStrip(`x_list${number}`, { size: 60, x: 22, y: 194, w: 450, sample: 6 }),
      button(`x_initBtn${number}`, 'yellow', '进入', { x: 486, y: 186, ...(isFirst && { name: 'guide051' }) }),
    ],
    { w: 664, h: 266 },
  );
}

export default fullPanel(
  {
    title: '遁甲试炼',
    foot: [
      hbox('', [label('x_txLab1', '今日剩余挑战次数：', 'caption'), label('x_txLab2', '1', 'good')]),
      iconButton('x_tipBtn', 'DunJia/rules.png', {
        kind: 'roundButton',
        sign: 'scroll-unfurled:paper',
        words: '规则',
        w: 62,
      }),
    ],
  },
  times(WORDS.length, difficulty),
);
