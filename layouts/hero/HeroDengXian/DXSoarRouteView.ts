/*
 * Configures the shared route page for soaring: six points on a map, a stage plate and one button
 * for the attributes.
 */
import { button } from '../../kit/index.ts';
import { FOOT, routePage } from '../../shared/ascensionRoute.ts';

export default routePage({
  name: 'soar',
  points: 6,
  firstLine: 2,
  ground: ['HeroDengXian/soarMap.jpg', { kind: 'prospect' }],
  plate: ['x_soarStage', 'x_soarStageLab'],
  buttons: [button('x_soarAttBtn', 'blue', '属性总览', { x: 16, y: FOOT })],
});
