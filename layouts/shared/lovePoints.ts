/** Lines below the friend lists. */
import { hbox, image, label, type Part, type Place } from '../kit/index.ts';

/**
 * The count is a label of its own, between caption and limit, because its style differs from
 * theirs.
 */
export const friendCount = (place: Place): Part =>
  hbox(
    'x_friendNumBox',
    [
      label('x_friendNum1', '好友数：', 'caption'),
      label('x_friendNum2', '00', 'good'),
      label('x_friendNum3', '/00', 'strong'),
    ],
    place,
  );

/**
 * The picture keeps 34 x 34 in the row, whatever item it shows.
 */
export const lovePoints = (place: Place): Part =>
  hbox(
    '',
    [
      label('x_sqLab', '收取上限:20/20', 'caption'),
      image('x_propImg', '', { w: 34, h: 34 }),
      label('x_propNum', '99999', 'strong'),
    ],
    { gap: 8, ...place },
  );
