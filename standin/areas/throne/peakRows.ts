/** Tasks, awards and pictures of the throne peak. */
import type { Pictures, Rows } from '../../area.ts';
import { contestTasks, tabPictures } from '../common/contestRows.ts';
import { TaskDataMsg } from '../task/deeds.ts';

/**
 * Turns two small tables into config rows: a band of places becomes a rank award, and a task text
 * with its needs goes to `contestTasks` together with the counter that `TaskDataMsg` names for it.
 */
const { WZDFS_CAI, WZDFS_CAISUCCESS, WZDFS_FIGHT, WZDFS_CHAT } = TaskDataMsg;

const TASKS = [
  ['参与巅峰竞猜 {0} 次', WZDFS_CAI, [1, 3, 5]],
  ['巅峰竞猜猜中 {0} 次', WZDFS_CAISUCCESS, [1, 3]],
  ['参加 {0} 场巅峰对决', WZDFS_FIGHT, [2, 5]],
  ['在巅峰竞猜中发言 {0} 次', WZDFS_CHAT, [1, 5]],
] as const;

/**
 * The bands join without gaps from 1 to 128.
 */
const BANDS = [
  [1, 1],
  [2, 2],
  [3, 4],
  [5, 8],
  [9, 16],
  [17, 32],
  [33, 64],
  [65, 128],
] as const;

export const rows: Rows = {
  gameConfig: [{ name: 'thronepeak_show', value: '1:1:100#2:1:50000#3:5:2#32:5:1' }],
  tipsConfig: [
    { id: 296, text: '今日已经竞猜过了' },
    { id: 297, text: '当前不在竞猜时间内' },
    { id: 298, text: '竞猜和比赛期间不能调整阵容' },
  ],
  thronepeakRankConfig: BANDS.map(([min, max], i) => {
    // Worth falls from 8 to 1 by band. Places 3 and 4 (i = 2) have worth 6 and so get
    // `1:1:1200#2:1:360000#3:5:6#32:5:2`; from i = 4 on the last part is dropped.
    const worth = BANDS.length - i;
    return {
      id: i + 1,
      min,
      max,
      award: `1:1:${200 * worth}#2:1:${60_000 * worth}#3:5:${worth}${i < 4 ? '#32:5:2' : ''}`,
    };
  }),
  taskConfig: contestTasks({ firstId: 100_001, type: 10 }, TASKS),
};

const tabs = [
  ['巅峰', 'throne-king:gold'],
  ['对决', 'crossed-swords:gold'],
  ['竞猜', 'two-coins:gold'],
  ['赛程', 'podium:gold'],
] as const;
export const pictures: Pictures = tabPictures('ThronePeak/peak_tab', tabs);
