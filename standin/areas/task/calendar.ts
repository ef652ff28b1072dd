/** The activities of this area, dated from the day on which the stand-in starts. */
import { ActivityCMD as A } from '../../../src/ui/activity/ActivityCMD.ts';
import * as run from '../activity/ids.ts';
import { announced, builtIn } from '../activity/listing.ts';
import { everyone } from '../activity/runs.ts';

builtIn([A.QIAN_DAO, A.YAOQINGHAOYOU]);

/**
 * These captions are spread into the entries below, which add the id, the type and the dates.
 */
const targets = { name: '七日目标', word: '七日', sign: 'flying-flag:red' };
const travels = { name: '异界游记', word: '游历', sign: 'treasure-map:paper' };
const growth = { name: '潜龙立营', word: '潜龙', sign: 'dragon-head:jade' };

/**
 * The ids tie these entries to the state that other files keep with `ofRun`. How far back the
 * seven-day targets begin also decides which of their days are open, since sevenDays.ts compares
 * each day with the start of the run.
 */
export const { rows, pictures } = announced(
  [
    { id: run.SEVEN_DAYS, type: A.QIRIMUBIAO, ...targets, daysAgo: 2, days: 10 },
    { id: run.TRAVELS, type: A.YIJIEYOUJI, ...travels, daysAgo: 2, days: 30 },
    { id: run.GROWTH_PATH, type: A.QIANLONGLIYING, ...growth, days: 30 },
  ],
  { isFor: everyone },
);
