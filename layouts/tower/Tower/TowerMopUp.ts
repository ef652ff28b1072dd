import { awardStrip, box, button, group, hbox, inset, label, person, picture, popup, text } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';

const counter = (words: string, as: string) =>
  hbox('', [text(words, 'caption'), label(as, '10/10', 'good')], { gap: 6 });

export default popup({ title: '快速扫荡', foot: [costLine({ caption: '消耗' }), button('x_btn', 'yellow', '扫荡')] }, [
  group(
    [
      picture('Tower/sweepGround.jpg', { kind: 'view', sign: 'summit', x: 0, y: 0, w: 488, h: 240 }),
      picture('Hero/heroStand.png', { kind: 'heroStand', x: 144, y: 186, w: 200 }),
      box('x_guards', [], { x: 244, y: 208, w: 1, h: 1, sample: [person(3, { x: 0, y: 0, h: 200 })] }),
    ],
    { w: 488, h: 240 },
  ),
  label('x_floorLab', '通天塔 第120层的扫荡奖励', { style: 'heading', align: 'center' }),
  inset(awardStrip('x_list', { size: 84, pack: 'middle' }), { pad: 14 }),
  hbox('', [counter('免费次数', 'x_freeNum'), counter('可购买次数', 'x_paidNum')], { centerX: 0, gap: 48 }),
]);
