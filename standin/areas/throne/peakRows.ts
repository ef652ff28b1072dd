/** Tasks, awards and pictures of the throne peak. */
import type { Pictures, Rows } from '../../area.ts';
import { TaskDataMsg } from '../task/deeds.ts';

const { WZDFS_CAI, WZDFS_CAISUCCESS, WZDFS_FIGHT, WZDFS_CHAT } = TaskDataMsg;

const TASKS = [
  ['参与巅峰竞猜 {0} 次', WZDFS_CAI, [1, 3, 5]],
  ['巅峰竞猜猜中 {0} 次', WZDFS_CAISUCCESS, [1, 3]],
  ['参加 {0} 场巅峰对决', WZDFS_FIGHT, [2, 5]],
  ['在巅峰竞猜中发言 {0} 次', WZDFS_CHAT, [1, 5]],
] as const;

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
    const worth = BANDS.length - i;
    return {
      id: i + 1,
      min,
      max,
      award: `1:1:${200 * worth}#2:1:${60_000 * worth}#3:5:${worth}${i < 4 ? '#32:5:2' : ''}`,
    };
  }),
  taskConfig: TASKS.flatMap(([name, taskCondition, needs], kind) =>
    needs.map((need, i) => ({
      id: 100_000 + 10 * kind + i + 1,
      type: 10,
      name: name.replace('{0}', String(need)),
      taskCondition,
      conditionNum: `0:${need}`,
      award: `1:1:${20 * (i + 1)}#2:1:${10_000 * (i + 1)}`,
      skip: 0,
      nextId: 0,
    })),
  ),
};

const tabs = [
  ['巅峰', 'throne-king:gold'],
  ['对决', 'crossed-swords:gold'],
  ['竞猜', 'two-coins:gold'],
  ['赛程', 'podium:gold'],
] as const;
export const pictures: Pictures = Object.fromEntries(
  tabs.flatMap(([word, sign], i) =>
    [0, 1].map((state) => [`ThronePeak/peak_tab${i + 1}_${state}.png`, { word, sign }]),
  ),
);
