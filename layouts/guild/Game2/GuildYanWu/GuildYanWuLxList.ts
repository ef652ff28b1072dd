/*
 * Lays out a 624 by 310 list cell in which two names stand above a pair of facing teams.
 */
import { cell, group, label, rowGround } from '../../../kit/index.ts';
import { facingHeight, facingTeams } from '../../../shared/facingTeams.ts';

/**
 * Goes to both facingTeams and facingHeight, so the height of the group follows the size of the
 * teams.
 */
const SIZE = 66;
/**
 * Two names of 250, each 20 from its edge, leave 84 of the 624 between them.
 */
const name = { bold: true, tone: 'caption', y: 10, w: 250 } as const;

/** One fight: both players with their teams, and who has won. */
export default cell(624, 310, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  label('x_name1', '一剑霜寒十四州', { ...name, left: 20 }),
  label('x_name2', '一剑霜寒十四州', { ...name, align: 'right', right: 20 }),
  group(
    facingTeams({
      size: SIZE,
      names: {
        replay: 'x_video',
        leftPower: 'x_power1',
        rightPower: 'x_power2',
        leftMark: 'x_winImg1',
        rightMark: 'x_winImg2',
      },
    }),
    { left: 6, right: 6, top: 32, h: facingHeight(SIZE), ground: 'silk' },
  ),
]);
