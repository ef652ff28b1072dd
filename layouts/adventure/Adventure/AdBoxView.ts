/*
 * Lays out a popup in which a stranger speaks and the player picks one of three chests.
 */
import { group, iconButton, label, listGround, numbered, popup } from '../../kit/index.ts';
import { stranger } from '../../shared/stranger.ts';

/**
 * Shared by the three chests; the second picture gets the same quality, so a chest keeps its look
 * when the picture changes.
 */
const chest = { quality: 4, y: 30, w: 132, also: { 'Adventure/Box/ad_box1.png': { quality: 4 } } };

/**
 * The count starts at 1, so x is 42, 218 and 394, and the last chest ends at 526, again 42 from
 * the edge.
 */
export default popup({ title: '仙人赠宝', w: 640 }, [
  stranger(
    'x_lab',
    '少年，我看你骨骼惊奇，英气逼人，必能成就一番大事，我有几件至宝可助你一臂之力，看你能否获得这份缘分。',
  ),
  label('x_lab1', '请选择其中一个打开', { style: 'heading', align: 'center' }),
  group([
    listGround({ x: 0, y: 0, w: 568, h: 180 }),
    ...numbered('x_btn', 3, (as, i) =>
      iconButton(as, 'Adventure/Box/adBox1.png', { ...chest, x: 176 * i - 134, name: i === 1 ? 'guideChest' : '' }),
    ),
  ]),
]);
