/*
 * Lays out the arena's fight panel: a row of season chests over a progress bar, then a sheet with
 * the player's standing, the rivals and the means to fight on, and a row of round signs at the
 * foot. The chests have a fixed height, while the sheet is held by its edges and grows with the
 * screen. Inside the sheet a column puts the standing above the list and the controls below it.
 */
import {
  bar,
  box,
  button,
  column,
  darkPlate,
  dot,
  group,
  hbox,
  image,
  inset,
  itemIcon,
  label,
  list,
  numbered,
  on,
  type Part,
  panelGround,
  picture,
  row,
  type Scene,
  sheet,
  view,
} from '../../kit/index.ts';
import { buyButton, roundSign } from '../../shared/arenaScreen.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * With the steps used in slot an eighth chest would start at 73 + 93 * 7 = 724, past the 720 of
 * the block, so a higher count needs new spacing.
 */
const SLOTS = 7;

/**
 * Builds one chest; its inner names take the same index as the slot, which is how code finds the
 * parts of a given chest. The scale brings an icon of 94 down to 68, which leaves 6 around it in
 * the 80 wide slot. The tick lies on the cover x_draw, so the two show and hide as one. x_look is
 * an empty field over the number that takes taps there.
 */
const slot = (as: string, i: number): Part =>
  box(
    as,
    [
      itemIcon(`x_box${i}`, { x: 6, y: 6, scale: 68 / 94, touch: true }),
      on(
        image(`x_draw${i}`, 'PublicImage/img_placed_mask.png', {
          kind: 'cover',
          x: 9,
          y: 9,
          w: 62,
          h: 62,
          alpha: 0.8,
          hidden: true,
        }),
        [picture('PublicImage/img_select_icon.png', { x: 9, y: 9, w: 44 })],
      ),
      image(`x_select${i}`, 'PublicImage/img_select.png', { x: 0, y: 0, w: 80, h: 80, touch: true, hidden: true }),
      dot(`x_boxRed${i}`, { right: 0, top: 0 }),
      label(`x_boxNum${i}`, '50', { bold: true, align: 'center', x: 0, y: 82, w: 80 }),
      box(`x_look${i}`, [], { x: 0, y: 76, w: 80, h: 28, touch: true }),
    ],
    { x: 73 + 93 * i, y: 44, w: 80, h: 104 },
  );

/**
 * The bar comes before the slots so that the chests lie on top of it. It ends at 16 + 653 = 669,
 * near the middle of the last chest at 631 + 40 = 671, so a full bar reaches that chest.
 */
const chests = box(
  '',
  [
    darkPlate({ x: 4, y: 0, w: 712, h: 154 }),
    label('x_title', '赛季宝箱', { style: 'name', size: 22, x: 22, y: 12 }),
    label('x_fightNum', '本赛季已挑战 128 次', { x: 126, y: 14 }),
    timeLeft('x_time', { caption: 'x_timeLab', words: '赛季剩余', right: 22, y: 14 }),
    bar('x_speedImg', 653, { color: 'gold', x: 16, y: 74 }),
    ...numbered('x_slot', SLOTS, slot, 0),
  ],
  { x: 0, y: 116, w: 720, h: 154, ground: 'azure' },
);

/**
 * A caption with its value, not the kit's picture of a person. The hbox lets the value follow a
 * caption of any length.
 */
const figure = (caption: string, value: string, words: string, x: number): Part =>
  hbox('', [label(caption, words, 'caption'), label(value, '12860', { style: 'heading', tone: 'quality4' })], {
    x,
    y: 0,
    gap: 8,
  });

/**
 * Touch covers square and words together. The tick has the square's place and size and is hidden
 * until the choice is on.
 */
const skip = box(
  'x_checkBg',
  [
    picture('SetUser/checkBox.png', { kind: 'checkBox', x: 0, y: 0, w: 40 }),
    image('x_check', 'SetUser/tick.png', { kind: 'tick', x: 0, y: 0, w: 40, hidden: true }),
    label('x_skipLab', '跳过战斗', { style: 'strong', x: 48, y: 10 }),
  ],
  { touch: true, x: 322, y: 5 },
);

/**
 * The zeros for w and h leave the size to the four edges. The top of 278 is 8 below the chests,
 * which end at 116 + 154 = 270, and the bottom of 202 leaves room for the round signs.
 */
const rivals = group(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
    column(
      [
        group([figure('x_rankLab', 'x_rank', '我的排名', 16), figure('x_integralLab', 'x_integral', '我的积分', 230)], {
          h: 26,
          w: 0,
        }),
        inset(list('x_emenyList', { cell: 'Arena/ArenaFightBaseItem', gap: 3, empty: '暂无对手，请稍后刷新' }), {
          pad: 10,
        }),
        group(
          [
            hbox('', [label('x_freeLab', '免费次数', 'caption'), label('x_freeNum', '3', 'good')], {
              x: 20,
              y: 14,
              gap: 8,
            }),
            hbox(
              '',
              [
                image('x_icon', 'image/smallIcon/smallIcon1_1.png', { w: 36 }),
                label('x_myNum', '9999', 'strong'),
                buyButton({}),
              ],
              { x: 156, y: 7, gap: 6 },
            ),
            skip,
            button('x_rushBtn', 'blue', '刷新', { x: 478, y: 0 }),
          ],
          { h: 54, w: 0 },
        ),
      ],
      { left: 24, right: 24, top: 36, bottom: 40 },
    ),
  ],
  { left: 8, right: 8, top: 278, bottom: 202, w: 0, h: 0, ground: 'silk' },
);

/** The season's chests, the rivals, and the ways to the defence, the records and the shops. */
export default {
  ...view(
    [
      panelGround(),
      chests,
      rivals,
      row(
        [
          roundSign('x_limitShopBtn', '特惠', 'present:red', { dot: 'x_limitShopRed' }),
          roundSign('x_shopBtn', '商店', 'two-coins:gold'),
          roundSign('x_recordBtn', '记录', 'tied-scroll:paper', { dot: 'x_roceRed' }),
          roundSign('x_dmblBtn', '防守', 'checked-shield:blue'),
        ],
        { right: 30, bottom: 114, gap: 28 },
      ),
    ],
    { ground: 'azure' },
  ),
  shown: 'panel',
} satisfies Scene;
