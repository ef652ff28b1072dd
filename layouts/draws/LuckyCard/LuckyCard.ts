/*
 * Builds the card board from a header with the grand prize and the round, the table of cards, and
 * a foot with the buttons to turn all cards and go on to the next round. Header and foot hold to
 * opposite ends of the screen, and the table is centred between them. Five cards of 108 with gaps
 * of 10 make 580, the width and height of the list, so the board shows 25 cards without scrolling.
 */
import {
  box,
  button,
  darkPlate,
  group,
  hbox,
  iconButton,
  image,
  itemIcon,
  label,
  list,
  panelGround,
  picture,
} from '../../kit/index.ts';
import { scene } from '../../kit/scenes.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/**
 * One place for three parts: the plus sign, the grand prize and the touch box over them. Sharing
 * it keeps them aligned when the slot moves.
 */
const SLOT = { x: 20, y: 16, w: 94, h: 94 } as const;

/**
 * The prize starts hidden, so the plus sign is what shows in the slot at first. The touch box
 * comes after both and has no picture, which lets the slot take touches in either state. The
 * header ends at 166 + 126 = 292, and the table's room starts at 300.
 */
const header = group(
  [
    darkPlate(whole),
    image('x_addImg', 'PublicImage/img_big_add.png', SLOT),
    itemIcon('x_grand', { ...SLOT, touch: true, hidden: true }),
    image('x_found', 'PublicImage/img_receiveed.png', { x: 22, y: 30, w: 90, hidden: true }),
    box('x_grandBtn', [], { ...SLOT, touch: true }),
    label('x_round', '第128轮', { style: 'name', x: 134, y: 14 }),
    timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:', x: 134, y: 52 }),
    hbox('', [label('x_moneyLab', '今日剩余元宝购买次数:', 'caption'), label('x_moneyNum', '10', 'good')], {
      gap: 8,
      x: 134,
      y: 84,
    }),
    iconButton('x_giftBtn', 'LuckyCard/img_card_14.png', {
      kind: 'roundButton',
      sign: 'present:red',
      words: '好礼',
      x: 534,
      y: 20,
      w: 80,
      dot: 'x_giftRed',
    }),
    iconButton('x_ruleBtn', 'PublicImage/img_tip_btn.png', { x: 632, y: 39, w: 42, area: [64, 64] }),
  ],
  { x: 15, y: 166, w: 690, h: 126, ground: 'azure' },
);

/** On taller screens, the table stays in the middle between the header and the foot. */
const table = box(
  '',
  [
    box(
      '',
      [
        picture('LuckyCard/table.jpg', { kind: 'starChart', x: 9, y: 9, w: 602, h: 602 }),
        picture('PublicSource/stageFrame.png', { kind: 'selection', x: 0, y: 0, w: 620, h: 620 }),
        list('x_list', { cell: 'LuckyCard/LuckyCardItem', columns: 5, gap: 10, x: 20, y: 20, w: 580, h: 580 }),
      ],
      { w: 620, h: 620, centerX: 0, centerY: 0 },
    ),
  ],
  { left: 0, right: 0, top: 300, bottom: 348, w: 0, h: 0 },
);

/**
 * Reaches up to 226 + 112 = 338 from the bottom, 10 short of the table's room. The buttons are 200
 * wide at 130 and 390, which leaves 130 at either side and 60 between them.
 */
const foot = group(
  [
    label('x_hint', '点击格子翻牌', { style: 'strong', align: 'center', left: 0, right: 0, top: 0 }),
    button('x_autoBtn', 'blue', '一键翻牌', { w: 200, x: 130, y: 44 }),
    button('x_nextBtn', 'yellow', '前往下一轮', { w: 200, x: 390, y: 44 }),
  ],
  { x: 0, bottom: 226, w: 720, h: 112, ground: 'azure' },
);

/** A board of cards with one grand prize. */
export default scene('activity', [panelGround(), header, table, foot], { window: ['宝库', '翻牌'], ground: 'azure' });
