/*
 * Builds a popup with a stage on top, three offerings side by side, and a line with the countdown
 * and the rules button. A sheet with two privileges is made apart from the popup's content and
 * added to its parts at the end. It starts hidden.
 */
import {
  awardStrip,
  box,
  button,
  group,
  hbox,
  iconButton,
  label,
  type Part,
  picture,
  popup,
  row,
  rowGround,
  sheet,
  space,
  text,
  times,
} from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * Three tiles and two gaps of 13 fill 3 * 202 + 26 = 632, the width of the stage; change the width
 * and the gap together.
 */
const TILE = { w: 202, h: 330 } as const;
/**
 * One for each tile, in order; a fourth tile would need a fourth name, as the lookup assumes there
 * is one.
 */
const names = ['清香', '檀香', '龙涎香'];

/**
 * The index counts from 0 but the field names from 1: names[0] goes with x_award1, price1 and
 * x_btn1.
 */
const offering = (i: number): Part => {
  // Centres a text between margins of 6, so it follows the width of the tile.
  const line = { align: 'center', left: 6, right: 6 } as const;
  return group(
    [
      rowGround({ x: 0, y: 0, ...TILE }),
      text(names[i]!, { style: 'heading', ...line, top: 16 }),
      awardStrip(`x_award${i + 1}`, { left: 8, right: 8, top: 52, pack: 'middle', sample: 1 }),
      label(`x_left${i + 1}`, '剩余 12 次', { style: 'strong', ...line, top: 158 }),
      label(`x_event${i + 1}`, '活动加赠 +2', { size: 18, bold: true, tone: 'good', ...line, top: 186, hidden: true }),
      costLine({ field: `price${i + 1}`, words: '1280', centerX: 0, y: 216 }),
      button(`x_btn${i + 1}`, 'yellow', '供奉', { small: true, centerX: 0, bottom: 20, dot: `x_red${i + 1}` }),
    ],
    TILE,
  );
};

/**
 * As wide as the row of tiles. The share of the bonus is a label of its own in an hbox, so the
 * words after it move along when its length changes.
 */
const stage = group(
  [
    picture('GoldOffering/stage.jpg', { kind: 'emptyPoster', x: 0, y: 0, w: 632, h: 170 }),
    picture('GoldOffering/title.png', { kind: 'lettering', word: '招财进宝', x: 24, y: 20, w: 260, h: 70 }),
    text('冒险推进越远，铜币收益越多', { style: 'strong', x: 30, y: 100 }),
    hbox('', [text('当前供奉享受', 'strong'), label('x_vipLab', '128%', 'good'), text('铜币的VIP加成', 'strong')], {
      gap: 4,
      x: 30,
      y: 130,
    }),
    iconButton('x_privilegeBtn', 'GoldOffering/privilege.png', {
      kind: 'sign',
      sign: 'crown:gold',
      x: 458,
      y: 40,
      w: 72,
      words: '特权',
    }),
    iconButton('x_welfare', 'QuanMinAward/HeavenWarToken_4.png', {
      x: 546,
      y: 40,
      w: 72,
      words: '全民奖励',
      dot: 'x_welfareRed',
    }),
  ],
  { w: 632, h: 170, ground: 'scenery' },
);

/**
 * Here the number counts from 1 and also sets the place: the first box starts at 60, the second at
 * 180, which leaves 12 between them. The second ends at 288, within the sheet's 330. The whole box
 * takes the tap, not just the underlined words.
 */
const privilege = (i: number, title: string, extra: string): Part =>
  box(
    `x_privilege${i}`,
    [
      rowGround({ x: 0, y: 0, w: 500, h: 108 }),
      label(`x_title${i}`, title, { style: 'heading', x: 22, y: 20 }),
      label(`x_note${i}`, '每次重置每个档位额外', { x: 22, y: 62 }),
      label(`x_extra${i}`, extra, { style: 'good', x: 232, y: 62 }),
      label(`x_state${i}`, '前往购买', { style: 'good', underline: true, align: 'right', right: 22, y: 42, w: 130 }),
    ],
    { x: 36, y: 60 + (i - 1) * 120, w: 500, h: 108, touch: true },
  );

/**
 * Margins of 74 on both sides centre it across 720. The boxes inside are 500 wide and start at 36,
 * which centres them in its 572.
 */
const privileges = box(
  'x_sheet',
  [sheet({ x: 0, y: 0, w: 572, h: 330 }), privilege(1, '招财特权', '+2次数'), privilege(2, '至尊招财特权', '+3次数')],
  { x: 74, y: 524, w: 572, h: 330, hidden: true, touch: true },
);

/**
 * Kept in a constant because the export still adds a part to it.
 */
const panel = popup(
  {
    title: '供奉',
    w: 704,
  },
  [
    stage,
    row(times(3, offering), { gap: 13, h: TILE.h }),
    row([timeLeft('x_time', { words: '重置倒计时' }), space, button('x_ruleBtn', 'green', '规则', { small: true })], {
      h: 46,
    }),
  ],
);

/**
 * Makes a new object with a new array, so panel stays as it was. The sheet comes after the popup's
 * own parts and stands beside them, outside the flow of the content, so opening it moves nothing.
 */
export default { ...panel, parts: [...panel.parts, privileges] };
