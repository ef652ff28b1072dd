import { awardStrip, group, inset, label, popup, tabs } from '../../../kit/index.ts';
import { rankAwards } from '../../../shared/rank.ts';

/** What the places of each group are worth at the season's end. */
export default popup({ title: '排名奖励', w: 704, h: 940, tabs: tabs('x_tab', ['王者组', '星耀组']) }, [
  rankAwards('x_list'),
  inset(
    group([
      label('x_rank', '当前排名：128', { style: 'heading', left: 8, centerY: 0 }),
      awardStrip('x_award', { size: 70, left: 210, right: 0, centerY: 0 }),
    ]),
    { w: 0, h: 100, pad: 12 },
  ),
]);
