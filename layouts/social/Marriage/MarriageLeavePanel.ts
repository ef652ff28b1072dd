/*
 * Popup that confirms a divorce and lists its conditions. The first condition has two forms in the
 * same row, one with a price and one free of charge, so exactly one of them should be visible.
 */
import { button, group, hbox, inset, label, popup, text } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { couple } from '../../shared/couple.ts';

export default popup({ title: '和离', foot: [button('x_btn', 'red', '确认和离')] }, [
  couple('Marriage/parted.png', 'broken-heart:red'),
  inset([
    group(
      [
        hbox('x_payBox', [text('1.请支付'), costLine({ words: '520' }), text('才可以离婚')], { gap: 4, x: 0, y: -7 }),
        label('x_free', '1.本次和离无需支付费用', { x: 0, y: 0, hidden: true }),
      ],
      { w: 0, h: 20 },
    ),
    label('x_rule', '2.成婚12小时后，被求婚者提出和离需付费', { lines: 1 }),
    text('3.和离后需等待一段时间，才能再次结缘', { lines: 1 }),
  ]),
]);
