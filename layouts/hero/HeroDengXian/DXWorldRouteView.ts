/*
 * Configures the shared route page for the world map: ten points, a name plate and two buttons,
 * for the attributes and for a reset.
 */
import { button } from '../../kit/index.ts';
import { FOOT, routePage } from '../../shared/ascensionRoute.ts';

export default routePage({
  name: 'world',
  points: 10,
  firstLine: 1,
  ground: ['HeroDengXian/worldMap.jpg', { kind: 'panelGround' }],
  plate: ['x_worldSelect', 'x_worldName'],
  buttons: [
    button('x_worldAttBtn', 'blue', '属性总览', { x: 16, y: FOOT }),
    button('x_worldResBtn', 'red', '重置', { x: 186, y: FOOT }),
  ],
});
