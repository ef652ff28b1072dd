/*
 * Builds a popup with a single list of the awards for travel levels.
 */
import { flatList, group, inset, popup } from '../../kit/index.ts';

const levels = flatList('x_list', { cell: 'TravelsLv/TravelsLvAwardList', gap: 4 });

export default popup({ title: '等级奖励', w: 704, h: 900 }, [
  group([inset(levels, { pad: 14, left: -16, right: -16, top: 0, bottom: 0 })]),
]);
