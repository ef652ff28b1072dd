import { cell, dot, image, label } from '../../kit/index.ts';

/** Signs over an icon; code shows those that it needs. */
export default cell(94, 94, [
  image('x_starImg', '', { centerX: 0, top: 5, w: 76, h: 18 }),
  image('x_debrisImg', 'PublicImage/img_shard_mark.png', { kind: 'greenSeal', word: '碎', left: 1, top: 1, w: 34 }),
  image('x_lockImg', 'PublicImage/img_equip_locking.png', { left: 3, bottom: 3, w: 30, hidden: true }),
  {
    ...image('x_tag', 'PublicImage/img_icon_tag.png', {
      kind: 'goldTag',
      right: -8,
      top: -10,
      w: 56,
      h: 26,
      edges: '0,20,0,20',
      hidden: true,
      outside: 'it hangs over the corner like a label',
    }),
    parts: [label('x_tagLab', '活动', { size: 18, bold: true, color: '#7e4819', align: 'center', centerY: 0 })],
  },
  dot('x_redImg', { right: -8, top: -8 }),
]);
