/*
 * Shows the amount spent in one row, with the list of awards after it.
 */
import { flatList, hbox, image, label, popup } from '../../kit/index.ts';

/**
 * The parts share one row, so none has an x that must follow the length of the number.
 */
const spent = hbox(
  '',
  [
    label('x_lab', '当前消耗:', 'caption'),
    image('x_icon', 'image/smallIcon/smallIcon1_1.png', { w: 34 }),
    label('x_num', '12800', 'good'),
  ],
  { gap: 6, h: 34 },
);

/** Awards for what was spent in the treasure store. */
export default popup({ title: { as: 'x_title', text: '宝库奖励' }, w: 704, h: 860 }, [
  spent,
  flatList('x_list', { cell: 'TreasureStore/TreasureStoreBuildItem', gap: 4 }),
]);
