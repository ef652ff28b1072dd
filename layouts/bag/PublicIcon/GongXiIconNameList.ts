import { box, cell, image, itemIcon, on, text } from '../../kit/index.ts';

const grand = on(
  image('x_grand', 'PublicIcon/grandTag.png', { kind: 'goldTag', x: 17, y: 0, w: 60, h: 26, hidden: true }),
  [text('大奖', { size: 18, bold: true, color: '#7e4819', align: 'center', centerY: 0 })],
);

/** A thing that was gained; a grand prize says so. */
export default cell(120, 133, [
  box('x_thing', [itemIcon('x_propRT', { x: 0, y: 6, touch: true, sample: { named: '九转还魂丹' } }), grand], {
    x: 13,
    y: 0,
    w: 94,
    h: 133,
  }),
]);
