/*
 * Refining view of the star map, with the next bonus above and the cost beside the button. The
 * button keeps the field name x_upLvBtn from the map screen, though here it refines and stands at
 * the right.
 */
import { label } from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';
import { starButton, starScreen, starSign } from '../../../shared/starMap.ts';

export default starScreen({
  caption: '南斗之轮精炼',
  above: [
    label('x_next', '下一星位生命加成 12.5%', { style: 'strong', align: 'center', centerX: 0, top: 190, w: 400 }),
  ],
  around: [
    starSign('x_tzBtn', '套装', 'checked-shield:blue', { left: 16, bottom: 404 }),
    costLine({ caption: '消耗', words: '12800/12800', right: 210, bottom: 128 }),
    starButton('x_upLvBtn', '精炼', 'x_upLvLab', { right: 30, bottom: 118 }),
  ],
});
