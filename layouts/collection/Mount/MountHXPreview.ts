/*
 * Lets the player page through the mount's forms. The painting with its name, state and lock
 * stands between two arrows, and the effect and the conditions of the form follow below.
 */
import { box, image, inset, label, list, listGround, pageArrow, popup, text } from '../../kit/index.ts';

/**
 * Spread into both arrows to keep them level; each adds its own side, and the left one is
 * mirrored.
 */
const ARROW = { y: 150, w: 54, area: [80, 80] } as const;

/**
 * Conditions stand in two columns of 270, and the 90 of height holds three rows, so six fit
 * without scrolling.
 */
export default popup({ title: '化形预览', w: 640 }, [
  box('', [
    listGround({ x: 0, y: 0, w: 568, h: 380 }),
    label('x_name', '2阶 · 赤焰追风驹', { style: 'name', x: 20, y: 16 }),
    label('x_state', '未解锁', { style: 'good', align: 'right', right: 20, y: 18, w: 100 }),
    image('x_painting', 'image/mount/mountpaint4.png', { centerX: 0, y: 46, w: 330 }),
    image('x_lock', 'PublicImage/img_unlock.png', { right: 30, y: 50, w: 44 }),
    pageArrow('x_leftBtn', { x: 16, ...ARROW, mirrored: true }),
    pageArrow('x_rightBtn', { right: 16, ...ARROW }),
  ]),
  text('化形效果', { style: 'heading', tone: 'caption' }),
  label('x_effect', '解锁坐骑骑乘姿态', { lines: 1 }),
  text('化形条件', { style: 'heading', tone: 'caption' }),
  inset(
    list('x_needs', { cell: 'Mount/MountUpBloodLimitItem', columns: 2, w: 540, h: 90, empty: '获得坐骑即可解锁' }),
    {
      pad: 14,
    },
  ),
]);
