/*
 * Lays out the popup shown before a realm is entered: its view with the guild that rules it, the
 * advised level, a description and what the realm yields.
 */
import { awardStrip, button, group, hbox, image, inset, label, on, popup, row, space } from '../../kit/index.ts';
import { rulesButton } from '../../shared/leadScreen.ts';

const W = 488;

const view = image('x_img', 'Secret/realmView1.jpg', { kind: 'banner', x: 0, y: 0, w: W, h: 176 });
/**
 * A row rather than two placed labels, so that the second word moves along when the guild's name
 * is longer or shorter.
 */
const holder = hbox(
  'x_nameBox',
  [label('x_myName', 'S12.四海同心盟', { style: 'strong', tone: 'title' }), label('x_txLab3', '统治', 'strong')],
  { x: 16, y: 142, gap: 8 },
);

export default popup(
  {
    title: { as: 'x_title', text: '云梦大泽' },
    foot: [button('x_okBtn', 'yellow', '进入', { name: 'guide034', dot: 'x_secertRed' })],
  },
  [
    group([on(view, [{ ...holder, ground: 'scenery' }]), rulesButton('x_tipBtn', { x: 428, y: 12 })], { w: W, h: 176 }),
    row([label('x_lab0', '环境', 'heading'), space, label('x_needLab', '(推荐：20级-24级)', 'caption')], {
      w: W,
      h: 28,
    }),
    label('x_txLab', '山谷中藤萝遍地，妖物温驯，是初入秘境者的历练之所，偶尔也能寻到上好的铁矿。', { lines: 2, w: W }),
    inset(row([label('x_txLab2', '产出:', 'heading'), awardStrip('x_list1', { size: 80 })], { gap: 14 }), { pad: 14 }),
  ],
);
