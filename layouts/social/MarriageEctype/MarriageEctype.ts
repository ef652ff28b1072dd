/*
 * Lays out the couple's dungeon: a strip of stages with arrows, two teams in their order of
 * fighting, the sweep awards and the remaining tries. Both teams come from one function that puts
 * the place into the field names, so code can address them by number. Swapping the order concerns
 * what the teams hold, as the tags for first and second are fixed text.
 */
import {
  awardStrip,
  button,
  flatList,
  fullPanel,
  group,
  hbox,
  headIcon,
  iconButton,
  inset,
  label,
  on,
  pageArrow,
  picture,
  piece,
  row,
  rowGround,
  space,
  text,
} from '../../kit/index.ts';

const arrow = (as: string, x: number, mirrored: boolean) =>
  pageArrow(as, { x, y: 130, w: 22, area: [48, 120], mirrored }, 'Marriage/arrow.png');

/**
 * Three stages fit exactly: 3 × 194 + 2 × 18 is 618. The list runs from 23 to 641, between the
 * arrows of 22 at either end.
 */
const stages = group(
  [
    flatList('x_stageList', {
      cell: 'MarriageEctype/MarriageEctypeList',
      rows: 1,
      gap: 18,
      x: 23,
      y: 0,
      w: 618,
      h: 300,
    }),
    arrow('x_leftBtn', 0, true),
    arrow('x_rightBtn', 642, false),
  ],
  { w: 664, h: 300 },
);

function team(place: number, words: string) {
  // Every part that code fills gets its name through this helper, which keeps the names of the two
  // teams apart.
  const node = piece(`team${place}`);
  // Ends at 38, 4 above the head.
  const tag = picture('MarriageEctype/first.png', { kind: 'goldTag', x: 22, y: 10, w: 90, h: 28 });
  return group(
    [
      rowGround({ x: 0, y: 0, w: 644, h: 150 }),
      on(tag, [text(words, { size: 18, bold: true, color: '#7e4819', align: 'center', top: 5 })]),
      node('head', (as) => headIcon(as, { x: 18, y: 42, w: 98, touch: true })),
      node('name', (as) => label(as, '一剑霜寒十四州', { style: 'heading', x: 136, y: 13 })),
      hbox(
        '',
        [text('战力：', 'minor'), node('power', (as) => label(as, '1286万', { style: 'strong', tone: 'quality4' }))],
        { right: 20, y: 14 },
      ),
      node('heroes', (as) =>
        flatList(as, { cell: 'MarriageEctype/MarriageEctypeHead', rows: 1, gap: 5, x: 134, y: 44, w: 490, h: 94 }),
      ),
    ],
    { w: 644, h: 150 },
  );
}

/**
 * The add button is drawn 38 wide but takes touches over 60 by 60.
 */
const tries = hbox(
  '',
  [
    label('x_numLab', '今日剩余免费次数:', 'caption'),
    label('x_num', '10', 'good'),
    iconButton('x_addBtn', 'PublicImage/btn_count_add.png', { kind: 'plusSign', w: 38, area: [60, 60] }),
  ],
  { gap: 8 },
);

/**
 * The teams' 644 plus two pads of 10 makes 664, the width of the stage strip.
 */
export default fullPanel(
  {
    title: '情缘副本',
    foot: [
      button('x_shopBtn', 'green', '商店'),
      button('x_sweepBtn', 'blue', '扫荡'),
      button('x_fightBtn', 'yellow', '挑战'),
    ],
  },
  [
    stages,
    inset([team(1, '先出战'), team(2, '后出战')], { pad: 10 }),
    space,
    inset(row([text('扫荡奖励', 'heading'), awardStrip('x_awardList', { size: 80 })], { gap: 20 }), { pad: 14 }),
    row([tries, space, button('x_swapBtn', 'green', '交换顺序', { small: true })], { left: 24, right: 24, h: 46 }),
  ],
);
