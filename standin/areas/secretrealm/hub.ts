import type { Rows } from '../../area.ts';

/** What each mode shows on its door in the trial hub. Ours: the names of all but the last three. */
const shown = {
  secret_show: '101:5:1#102:5:1#121:5:1',
  daycopy_show: '2:5:1#2601:5:1#2701:5:1',
  dunjia_show: '122:5:1#19:1:1#1:1:1',
  heroes_tried_show: '1:5:1#2:5:1#1:1:1',
  yinyuan_show: '208:5:1#2:5:1#2:1:1',
  shura_show: '2603:5:1#1603:5:1#1:1:1',
  cross_boss_show: '10:1:1#1:1:1#2:1:1',
  xiangong_show: '104:5:1#2502:5:1#1:1:1',
  yujie_show: '123:5:1#2604:5:1#1:1:1',
  race_boss_show: '1601:5:1#1:1:1#2:1:1',
  zwsd_show_award: '3851:5:1#3854:5:1#1:5:1#1:1:1',
};

export const rows: Rows = {
  gameConfig: Object.entries(shown).map(([name, value]) => ({ name, value })),
};
