/*
 * Popup for publishing a marriage notice: a message, one of three bride-price tiers, and the
 * wedding gifts to look at. The tiers behave as one choice, each with its own tick and price
 * field. In the layout the tick is hidden where the index is above 1.
 */
import {
  awardStrip,
  button,
  group,
  image,
  inset,
  label,
  numbered,
  on,
  picture,
  popup,
  row,
  rowGround,
  text,
} from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { typingField } from '../../shared/typing.ts';

/** Code finds the tick as the second part. */
const tiers = numbered('x_tier', 3, (as, i) =>
  on(rowGround({ as, w: 180, h: 72, touch: true }), [
    picture('SetUser/checkBox.png', { kind: 'checkBox', x: 14, y: 16, w: 40 }),
    image('', 'SetUser/tick.png', { kind: 'tick', x: 14, y: 16, w: 40, hidden: i > 1 }),
    costLine({ field: `price${i}`, words: '5200', x: 62, y: 18 }),
  ]),
);

/**
 * Three tiers of 180 with two gaps of 14 fill the 568 width exactly. The counter's sample repeats
 * the field's max of 100.
 */
export default popup(
  { title: '发布信息', w: 640, foot: [button('x_noBtn', 'blue', '取消'), button('x_yesBtn', 'yellow', '确定')] },
  [
    group([
      typingField('x_input', '征婚选我，我最甜！', { max: 100, multiline: true, x: 0, y: 0, w: 568, h: 160 }),
      label('x_count', '100/100', { style: 'minor', align: 'right', x: 440, y: 166, w: 120 }),
    ]),
    text('选择彩礼（由求婚的一方支付）', 'heading'),
    row(tiers, { gap: 14 }),
    text('成婚贺礼', 'heading'),
    inset(awardStrip('x_list', { size: 84, pack: 'middle' }), { pad: 14 }),
  ],
);
