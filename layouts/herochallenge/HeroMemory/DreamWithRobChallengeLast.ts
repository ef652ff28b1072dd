/*
 * Lays out the final chapter: a stage with the boss figure, ranks, story and blessing button, and
 * under it the total damage and one row of damage awards. The foot holds the tries left, the time
 * and the challenge button. Award cells are 212 wide, so three with two gaps of 6 take 648 of the
 * list's 664.
 */
import {
  box,
  button,
  darkPlate,
  digits,
  figurePanel,
  hbox,
  iconButton,
  label,
  list,
  on,
  panelGround,
  person,
} from '../../kit/index.ts';
import { dreamRanks } from '../../shared/dreamRanks.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * 39 full-width characters: at size 18 twelve fit in the width of 222, so the text fills four
 * lines, the number its label allows.
 */
const story = '频繁的战斗唤醒了藏在梦境深处的梦魇，击败这最后的敌人，才能打破这个虚幻的梦境！';

/**
 * The hero box has no children of its own and measures 1 by 1, so it serves as an anchor point for
 * the figure.
 */
const stage = [
  box('x_heroBox', [], { x: 360, bottom: 68, w: 1, h: 1, scale: 0.37, sample: person(9, { x: 0, y: 0, h: 800 }) }),
  ...dreamRanks(72),
  on(darkPlate({ left: 8, bottom: 10, w: 250, h: 138 }), [
    label('x_BgIntro', story, { size: 18, lines: 4, x: 14, y: 14, w: 222 }),
  ]),
  on(
    iconButton('x_wishBtn', 'HeroMemory/wish.png', {
      kind: 'roundButton',
      sign: 'lotus:pink',
      words: '祝福',
      right: 20,
      bottom: 40,
      w: 80,
    }),
    [digits('x_fnt', 'x_fntRunTime', '19', { font: 'DISCOUNT', x: 0, y: 24, w: 80, pack: 'middle' })],
  ),
];

/** The last chapter of the dream, which is fought for damage. */
export default figurePanel(
  {
    ground: panelGround('HeroMemory/nightmare_hero_star_bg4.jpg'),
    title: { as: 'x_title', text: '梦境终章' },
    foot: [
      hbox('', [label('x_cha1', '剩余奖励次数', 'caption'), label('x_cha2', '3', 'heading')], { gap: 8 }),
      timeLeft('x_time2'),
      button('x_challengeBtn', 'yellow', '挑战', { dot: 'x_challengeRed' }),
    ],
  },
  stage,
  [
    hbox('', [label('x_hurtTxt', '累计伤害', 'caption'), label('x_hurt', '1286500000', 'heading')], { gap: 8, x: 14 }),
    list('x_panel', { cell: 'HeroMemory/DreamWithRobChallengeLastItem', rows: 1, gap: 6, w: 664, h: 222 }),
  ],
);
