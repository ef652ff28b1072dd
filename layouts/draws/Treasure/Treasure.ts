/*
 * Lays out a panel of treasure chests: a pedestal with the selected chest above a grid of four
 * slots, and a foot with the count, the cost and the unlock button. The pedestal and the slots
 * each have their own chest picture and time. A single selection frame serves all four slots, and
 * a hidden chest lies over the grid for the flight to the pedestal.
 */
import {
  box,
  button,
  clippedBox,
  fullPanel,
  group,
  iconButton,
  image,
  label,
  on,
  picture,
  rowGround,
  times,
} from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';

/**
 * The grid steps, the selection frame and the height of the lower group are worked out from this
 * size. The group's width is written out as 660, which is 2 * 324 + 12, and has to be changed by
 * hand.
 */
const SLOT = { w: 324, h: 186 } as const;
/**
 * The full width of the gold fill. Its ground is 8 wider and the fill starts 4 in, which leaves a
 * rim of 4 at both ends.
 */
const BAR = 320;
const CHEST = 'Treasure/chest3.png';
const chest = { kind: 'treasureChest' } as const;

/**
 * Numbers count from 1, with two slots to a row and gaps of 12. Slot 4 is in column 1 of row 1, so
 * it stands at x 336 and y 198.
 */
const slot = (number: number) =>
  box(
    `x_box${number}`,
    [
      rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
      image(`x_chest${number}`, '', { centerX: 0, y: 12, w: 128, h: 117, sample: CHEST }),
      label(`x_name${number}`, '紫檀宝箱', { style: 'name', x: 18, y: 144 }),
      label(`x_time${number}`, '08:00:00', { style: 'minor', right: 18, y: 146 }),
    ],
    {
      x: (SLOT.w + 12) * ((number - 1) % 2),
      y: (SLOT.h + 12) * Math.floor((number - 1) / 2),
      ...SLOT,
      touch: true,
      ground: 'silk',
    },
  );

/** Taller screens show more of it. */
const vault = clippedBox(
  '',
  [picture('Treasure/vault.jpg', { kind: 'treasureVault', x: 0, bottom: 0, outside: 'low screens cut its top off' })],
  { left: 0, right: 0, top: 0, bottom: 0, w: 0, h: 0 },
);

/** The pedestal for the selected chest. */
const pedestal = group(
  [
    vault,
    group(
      [
        picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, y: 130, w: 300 }),
        box('x_box', [image('x_chosen', '', { x: 0, y: 0, w: 180, h: 165, sample: CHEST })], { centerX: 0, y: 14 }),
        box('x_mcBox', [], { x: 330, y: 130, hidden: true }),
        label('x_noneLab', '点击下方宝箱进行选择', { style: 'heading', centerX: 0, y: 90, hidden: true }),
        box(
          'x_proBox',
          [
            image('x_proBgImg', 'PublicSource/barGround.png', { kind: 'barGround', x: 0, y: 8, w: BAR + 8, h: 20 }),
            image('x_proImg', 'PublicSource/goldBar.png', { kind: 'goldBar', x: 4, y: 12, w: BAR, h: 12 }),
            label('x_left', '08:00:00', { style: 'heading', align: 'center', x: 0, y: 34, w: BAR + 8 }),
          ],
          { centerX: 0, y: 206 },
        ),
      ],
      { centerX: 0, bottom: 14, w: 660, h: 274 },
    ),
    iconButton('x_ruleBtn', 'PublicImage/img_tip_btn.png', { right: 16, top: 14, w: 42, area: [64, 64] }),
  ],
  { w: 664, h: 0, ground: 'scenery' },
);

/**
 * The selection frame and the flying chest are listed after the slots so that they lie over them.
 * The frame starts on slot 1.
 */
export default fullPanel(
  {
    title: '藏宝箱',
    foot: [
      box('x_countBox', [label('x_countLab', '今日还可提前解锁10次', 'minor')]),
      box('x_costBox', [costLine({ words: '12800' })]),
      button('x_unlockBtn', 'yellow', '提前解锁', { dot: 'x_redImg' }),
    ],
  },
  [
    pedestal,
    group(
      [
        ...times(4, (i) => slot(i + 1)),
        on(image('x_selImg', 'Treasure/selection.png', { kind: 'selection', x: 0, y: 0, ...SLOT }), [
          box('x_selLight', [], { x: SLOT.w / 2, y: 74, alpha: 0.45 }),
        ]),
        image('x_twBoxImg', CHEST, {
          ...chest,
          anchor: 0.5,
          x: 0,
          y: 0,
          hidden: true,
          outside: 'it flies to the pedestal',
        }),
      ],
      { w: 660, h: 2 * SLOT.h + 12 },
    ),
  ],
);
