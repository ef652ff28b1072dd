/*
 * One row for an award open to the whole server: who came first, what it brings, and the end where
 * it is claimed.
 */
import { awardStrip, cell, headIcon, label, rowGround } from '../../kit/index.ts';
import { claimEnd } from '../../shared/claimRow.ts';

/**
 * x_lab1 shares the room of the head and the name, so it begins hidden.
 */
export default cell(616, 150, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  label('x_lab0', '首位达到30星的玩家', { style: 'heading', x: 20, y: 14 }),
  headIcon('x_head0RunTime', { x: 20, y: 50, w: 80, touch: true }),
  label('x_name', '云海听风孤客', { bold: true, x: 112, y: 80, w: 150 }),
  label('x_lab1', '暂无玩家上榜', { tone: 'minor', x: 24, y: 84, hidden: true }),
  awardStrip('x_propRT', { size: 76, x: 270, y: 52, w: 190, sample: 2 }),
  ...claimEnd({ names: { button: 'x_receive', dot: 'x_Kred', stamp: 'x_reced' } }, 38),
]);
