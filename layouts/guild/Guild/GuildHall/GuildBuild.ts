/*
 * Puts the day's count, the awards and the cost of building above a list of those who have built
 * today.
 */
import { awardStrip, button, flatList, group, inset, label, popup, row, text } from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';

/**
 * The awards end at 400 and the cost's row starts at 632 - 158 = 474, so a wider strip has 74 to
 * spare.
 */
export default popup({ title: '公会建设', w: 704, h: 900 }, [
  group(
    [
      text('每次建设都能提升公会等级，建设次数每日 0:00 重置', { style: 'caption', x: 0, y: 0 }),
      label('x_count', '今日已建设 2/3 次', { style: 'heading', x: 0, y: 36 }),
      awardStrip('x_awardList', { size: 80, x: 0, y: 72, w: 400, h: 80 }),
      row([group([costLine({ centerX: 0, y: 0 })], { w: 158, h: 34 })], { right: 0, y: 44, w: 158 }),
      button('x_btn', 'yellow', '建设', { right: 0, y: 90, dot: 'x_red' }),
    ],
    { w: 632, h: 160 },
  ),
  text('今日建设', 'heading'),
  inset(flatList('x_list', { cell: 'Guild/GuildHall/GuildBuildList', empty: '今天还没有人建设公会' }), { pad: 6 }),
]);
