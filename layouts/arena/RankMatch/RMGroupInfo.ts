/*
 * Shows the standing of one group in the ranked league, with notes on how the final order moves
 * players up or down.
 */
import { group, inset, label, list, popup } from '../../kit/index.ts';

/**
 * The first three heads stand 6 to the right of their columns in RMGroupInfoItem, matching the
 * list's padding: 16 here against 10 there.
 */
const head = (as: string, words: string, x: number, w: number) =>
  label(as, words, { bold: true, tone: 'caption', align: 'center', x, y: 0, w });
const note = { style: 'minor', align: 'center' } as const;

export default popup({ title: { as: 'lbTitle', text: '白银第12组' }, w: 704 }, [
  group(
    [
      head('x_tip0', '排名', 16, 80),
      head('x_tip1', '玩家名称', 106, 240),
      head('x_tip2', '赛季积分', 356, 110),
      head('x_tip3', '段位状况', 486, 120),
    ],
    { h: 20 },
  ),
  inset(list('lsInfo', { cell: 'RankMatch/RMGroupInfoItem', gap: 4, h: 536, empty: '尚未分组' }), { pad: 6 }),
  label('x_tip4', '赛季结束，将按照最终排名进行晋级、保级、降级。', note),
  label('x_tip5', '小组人数不足时，将不会进行晋级与降级处理', note),
]);
