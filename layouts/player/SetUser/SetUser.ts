/*
 * Builds the player's page from blocks that are made first and then stacked in one column, from
 * the player's own data down to the settings and further buttons. Inside a block the places are
 * fixed; between blocks the column's gap of 20 decides. So a block that grows must also state its
 * new height, or it will run into the next.
 */
import {
  bar,
  button,
  column,
  digits,
  group,
  headIcon,
  iconButton,
  image,
  inset,
  label,
  list,
  popup,
  row,
  text,
} from '../../kit/index.ts';
import { tickBox } from '../../shared/tickBox.ts';

/** A caption with what code writes behind it. */
const fact = (caption: string, as: string, words: string, column: number, line: number) =>
  group([text(caption, 'caption'), label(as, words, { style: 'strong', x: 56, w: 172 })], {
    x: 238 * column,
    y: 36 * line,
  });

/**
 * The name ends at 156 + 178 = 334, short of the VIP plate at 342. The facts start at 156 as well,
 * and the second column at 156 + 238 = 394, where a value can reach 394 + 56 + 172 = 622 of the
 * 632.
 */
const who = group(
  [
    headIcon('x_head', { x: 4, y: 0, w: 128 }),
    button('x_updateBiankuang', 'green', '更换', { small: true, x: 4, y: 138, dot: 'x_bkRed' }),
    label('x_name', '云海听风客', { size: 24, bold: true, x: 156, y: 6, w: 178 }),
    image('x_vipBg', 'NavigationBar/vip.png', { kind: 'goldTag', x: 342, y: 4, w: 82, h: 28 }),
    text('VIP', { size: 18, bold: true, color: '#7e4819', x: 354, y: 9 }),
    digits('x_vipBox', 'x_fntRunTime', '16', { font: 'VIP1', x: 389, y: 8 }),
    button('x_btn1', 'blue', '改名', { small: true, right: 0, y: -6 }),
    label('x_uid', 'UID: 1000000012', { tone: 'caption', x: 156, y: 60 }),
    button('x_copyBtn', 'green', '复制 UID', { small: true, right: 0, y: 50 }),
    group(
      [
        fact('等级:', 'x_lv', '168', 0, 0),
        fact('境界:', 'x_realm', '渡劫期九重', 1, 0),
        fact('公会:', 'x_guild', '云海天宫阁', 0, 1),
        fact('段位:', 'x_division', '无双王者', 1, 1),
      ],
      { x: 156, y: 108 },
    ),
  ],
  { w: 632, h: 184 },
);

/**
 * Caption and bar stand in a row, and the bar carries its own label, so amount and bar move
 * together.
 */
const experience = row([
  text('经验值:', 'caption'),
  bar('x_expBar', 540, { color: 'blue', label: 'x_expLab', words: '1286.5万/3865.2万' }),
]);

/**
 * The inset is 632 by 116 with a pad of 3, which leaves just the 626 by 110 of the list. The gap
 * of -7 lets neighbouring heroes overlap. `x_noHero` lies across the same place and is hidden at
 * first, as it is meant for an empty list.
 */
const lineUp = group(
  [
    text('阵容展示', 'heading'),
    inset(list('x_heroList', { cell: 'Equip/EquipHeroList', rows: 1, gap: -7, w: 626, h: 110 }), {
      pad: 3,
      x: 0,
      y: 34,
      w: 632,
      h: 116,
    }),
    label('x_noHero', '还没有英雄上阵', { tone: 'minor', align: 'center', x: 0, y: 82, w: 632, hidden: true }),
  ],
  { w: 632, h: 150 },
);

/** On the screen the bar begins at 160 and is 459 long; the middle of the knob goes from 182 to 596. */
const slider = group(
  [
    text('全屏适配', { style: 'strong', y: 10 }),
    bar('x_fitBar', 459, { color: 'gold', x: 112, y: 10, share: 1 }),
    iconButton('x_fitKnob', 'SetUser/knob.png', { kind: 'orb', x: 552, y: 20, anchor: 0.5, w: 45, area: [80, 80] }),
  ],
  { w: 632, h: 40 },
);

/**
 * No height is given here, unlike in pop-ups with a scrolling list: the content is a fixed stack
 * of blocks.
 */
export default popup({ title: '玩家信息', w: 704 }, [
  column(
    [
      who,
      experience,
      lineUp,
      row(
        [
          tickBox({ as: 'x_chatBg1', tick: 'x_chatGou1', words: '背景音乐', side: 'left' }),
          tickBox({ as: 'x_chatBg2', tick: 'x_chatGou2', words: '游戏音效', side: 'left' }),
        ],
        { gap: 100 },
      ),
      slider,
      row(
        [
          button('x_btn2', 'blue', '兑换礼包'),
          button('x_btn3', 'blue', '意见反馈'),
          button('x_btn4', 'blue', '切换区服'),
        ],
        { gap: 40, centerX: 0 },
      ),
    ],
    { gap: 20 },
  ),
]);
