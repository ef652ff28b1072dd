import { cell, image, label, numbered, on, rowGround } from '../../kit/index.ts';

/** Slot 1 is at the top right, as on the board. */
const spot = (slot: number) => ({ x: 99 - 36 * Math.floor((slot - 1) / 3), y: 52 + 36 * ((slot - 1) % 3) });

/** A formation, with the slots that it opens. */
export default cell(162, 194, [
  rowGround({ as: 'x_bg', x: 0, y: 0, w: 162, h: 194, touch: true }),
  image('x_icon', 'image/formation/formation1.png', { kind: 'sign', x: 12, y: 12, w: 32 }),
  label('x_name', '锋矢阵', { style: 'heading', x: 48, y: 17 }),
  ...numbered('x_closed', 9, (as, slot) => image(as, 'PublicImage/img_quality_00.png', { ...spot(slot), w: 34 })),
  ...numbered('x_open', 9, (as, slot) =>
    image(as, 'HeroDmbl/img_formation_slot.png', {
      kind: 'sign',
      sign: 'visored-helm:gold',
      ...spot(slot),
      w: 34,
      sample: slot % 2 === 1,
    }),
  ),
  label('x_enable', '使用中', { style: 'good', align: 'center', x: 0, y: 163, w: 162 }),
  on(
    image('x_mask', 'PublicImage/img_placed_mask.png', {
      kind: 'cover',
      x: 5,
      y: 5,
      w: 152,
      h: 184,
      hidden: true,
      ground: 'azure',
    }),
    [
      image('', 'PublicImage/img_unlock.png', { centerX: 0, y: 76 }),
      label('x_unlockLab', '100级解锁', { style: 'strong', align: 'center', y: 156 }),
    ],
  ),
  image('x_select', 'HeroDmbl/img_formation_select.png', { x: 0, y: 0, w: 162, h: 194, hidden: true }),
]);
