/** The names of the places to which tables of several areas lead. */
import { TO_HEROES } from '../../../src/game/hero/limits.ts';
import type { Rows } from '../../area.ts';

export const rows: Rows = {
  skipConfig: [
    { id: 1, intro: '离线历练' },
    { id: 3, intro: '奇货坊' },
    { id: 4, intro: '通天塔' },
    { id: 5, intro: '秘境探险' },
    { id: 6, intro: '主角升级' },
    { id: 15, intro: '元宝商城' },
    { id: 22, intro: '供奉' },
    { id: 50, intro: '基金' },
    { id: TO_HEROES, intro: '英雄' },
  ],
};
