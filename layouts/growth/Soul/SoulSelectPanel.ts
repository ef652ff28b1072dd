/*
 * Lists souls for a slot, with a foot that pairs a filter for worn ones with a button.
 */
import { box, button, image, inset, label, list, popup } from '../../kit/index.ts';

/**
 * The whole box takes taps, words included. The tick matches the square's place and size, and
 * starts hidden.
 */
const hideWorn = box(
  'x_checkBg',
  [
    image('', 'SetUser/checkBox.png', { kind: 'checkBox', x: 0, y: 0, w: 40 }),
    image('x_check', 'SetUser/tick.png', { kind: 'tick', x: 0, y: 0, w: 40, hidden: true }),
    label('x_skipLab', '隐藏已穿戴', { style: 'strong', x: 50, y: 10 }),
  ],
  { touch: true },
);

export default popup({ title: '选择战魂', w: 704, foot: [hideWorn, button('x_okBtn', 'blue', '获取战魂')] }, [
  inset(list('x_list', { cell: 'Soul/SoulItem', gap: 4, w: 622, h: 580, empty: '没有适合这个槽位的战魂' }), { pad: 5 }),
]);
