import { group, inset, list, popup, tabs } from '../../../kit/index.ts';
import { RECORD_ROW } from '../../../shared/fightRecord.ts';

const rows = { cell: 'Game2/Droiyan/DroiyanMyWarList', gap: 4, empty: '暂无战报' } as const;

/** Reports from the peak arena: the player's own fights, winning streaks, and all players' fights. */
export default popup({ title: '巅峰战报', w: 704, h: 960, tabs: tabs('x_tab', ['我的', '连胜', '风云']) }, [
  inset(group([list('x_list', { ...rows, w: RECORD_ROW.w, centerX: 0, top: 4, bottom: 4 })], { w: 0, h: 0 }), {
    pad: 8,
  }),
]);
