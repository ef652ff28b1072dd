/*
 * Lets the player pick one of two heads and type a name, with the price below. `sex` builds both
 * choices alike: the head is 106 wide and starts at 6, which leaves 6 of the 118 wide frame on
 * either side.
 */
import { button, group, hbox, image, label, popup, row, text } from '../../kit/index.ts';
import { typingField } from '../../shared/typing.ts';

/** `as` is the head to tap, `chosen` lies round the one that the player has chosen. */
const sex = (as: string, chosen: string, head: string, word: string, sample: boolean) =>
  group([
    image(chosen, 'PublicImage/img_select.png', { x: 0, y: 0, w: 118, h: 118, hidden: true, sample }),
    image(as, head, { x: 6, y: 6, w: 106, touch: true }),
    text(word, { bold: true, align: 'center', x: 0, y: 124, w: 118 }),
  ]);

/**
 * `x_free` and `x_costBox` share one place, and the cost is hidden at first, so showing it calls
 * for hiding the other. Its icon is 34 high and starts at -6, so it ends at 28, the bottom of the
 * group.
 */
export default popup({ title: '修改信息', foot: [button('x_btn', 'yellow', '确定')] }, [
  row(
    [
      sex('x_man', 'x_manSelect', 'image/HeroHead/man_herocircle7.png', '男', true),
      sex('x_girl', 'x_girlSelect', 'image/HeroHead/girl_herocircle1.png', '女', false),
    ],
    { gap: 60, centerX: 0 },
  ),
  typingField('x_input', '点击输入名称', { w: 488, h: 56, max: 12, sample: '云海听风客' }),
  group(
    [
      label('x_free', '首次修改免费', { style: 'good', centerX: 0 }),
      hbox(
        'x_costBox',
        [
          text('消耗', 'caption'),
          image('x_cost', '', { w: 34, h: 34, sample: 'image/smallIcon/smallIcon1_1.png' }),
          label('x_costNum', '500', { style: 'strong' }),
        ],
        { gap: 8, centerX: 0, y: -6, hidden: true },
      ),
    ],
    { w: 488, h: 28 },
  ),
]);
