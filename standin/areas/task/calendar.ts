/** The activities of this area, dated from the day on which the stand-in starts. */
import { ActivityCMD as A } from '../../../src/ui/activity/ActivityCMD.ts';
import { listed } from '../activity/listing.ts';

export const SEVEN_DAYS = 181;
export const TRAVELS = 182;
export const GROWTH_PATH = 183;

export const { rows, pictures } = listed(
  [
    { id: 181, word: '七日', sign: 'flying-flag:red' },
    {
      id: SEVEN_DAYS,
      type: A.QIRIMUBIAO,
      name: '七日目标',
      word: '七日',
      sign: 'flying-flag:red',
      daysAgo: 2,
      days: 10,
    },
    {
      id: TRAVELS,
      type: A.YIJIEYOUJI,
      name: '异界游记',
      word: '游历',
      sign: 'treasure-map:paper',
      daysAgo: 2,
      days: 30,
    },
  ],
  [
    { id: 183, word: '潜龙', sign: 'dragon-head:jade', column: 2 },
    { id: GROWTH_PATH, type: A.QIANLONGLIYING, name: '潜龙立营', word: '潜龙', sign: 'dragon-head:jade', days: 30 },
  ],
);
