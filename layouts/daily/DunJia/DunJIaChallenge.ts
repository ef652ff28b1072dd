import { button, flatList, group, hbox, headIcon, inset, label, popup, rowGround, text } from '../../kit/index.ts';

/** Who waits on a level, and what the fights before have left of his heroes. */
export default popup({ title: { as: 'x_lab0', text: '第15关' }, w: 640, foot: [button('x_okBtn', 'yellow', '挑战')] }, [
  group(
    [
      rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
      headIcon('x_headUi', { x: 20, y: 14, w: 88 }),
      label('x_nameLab', '云海听风孤客', { style: 'heading', x: 128, y: 28 }),
      hbox('', [text('战力：', 'caption'), label('x_powerLab', '1286万', 'good')], { x: 128, y: 64 }),
    ],
    { w: 568, h: 116 },
  ),
  text('敌方阵容', { style: 'heading', align: 'center' }),
  inset(
    group(
      [flatList('x_heroList', { cell: 'DunJia/DunJiaHeroList', rows: 1, gap: 2, centerX: 0, y: 0, w: 528, h: 140 })],
      { w: 548, h: 140 },
    ),
    { pad: 10 },
  ),
]);
