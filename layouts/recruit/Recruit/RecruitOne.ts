import { awardStrip, box, button, darkPlate, on, text, view } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { night } from '../../shared/night.ts';

const SCREEN = { x: 0, y: 0, w: 720, h: 1280 } as const;

const extras = on(darkPlate({ as: 'x_extraBox', x: 45, y: 972, w: 190, h: 122 }), [
  text('基础奖励', { style: 'name', size: 20, align: 'center', top: 10 }),
  awardStrip('x_extraList', { size: 72, pack: 'middle', x: 10, y: 38, w: 170, sample: 2 }),
]);

/** The result of a hero recruit. Code lays the cards out. */
export default view([
  night('x_bg'),
  box('x_heroBox', [], { x: 360, y: 600, w: 0, h: 0 }),
  box('x_cardBox', [], { x: 0, y: 36, w: 720, h: 1070 }),
  box(
    'x_btnBox',
    [
      extras,
      costLine({ words: '12580/1800', centerX: 150, y: 1116 }),
      button('x_okBtn', 'blue', '确定', { name: 'smallPanelBack', w: 200, centerX: -150, y: 1156 }),
      button('x_recruitbtn', 'yellow', '招募十次', { w: 200, centerX: 150, y: 1156 }),
    ],
    SCREEN,
  ),
  // While the cards turn, a tap anywhere turns the rest.
  box('x_skipBtn', [], { ...SCREEN, touch: true, hidden: true }),
]);
