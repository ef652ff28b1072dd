import { register } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { openActivity } from '../../../game/city/places.ts';
import { announce } from '../../../game/social/notice/announce.ts';
import type { Replies } from '../../../schema/types.ts';
import { ActivityCMD as A } from '../../../ui/activity/ActivityCMD.ts';

/** Way to the page with the funds. */
const TO_FUNDS = 50;

/** The funds by the server's numbers. */
const funds: Record<number, { name: string; activity: number } | undefined> = {
  2: { name: T.SEVEN_FUND, activity: A.SEVEN_FUND },
  3: { name: T.LEVEL_FUND, activity: A.LEVEL_FUND },
  4: { name: T.LEVEL_H_FUND, activity: A.LEVEL_FUND_HIGHT },
  6: { name: T.OTE_FUND, activity: A.OTE_FUND },
  7: { name: T.TTE_FUND, activity: A.TTE_FUND },
};

/** Tells everybody who has bought which fund. */
export class FundNews {
  /** The notice is "fund:player". The name comes last, because it may have ":" in it. */
  fundNotice({ notice }: Replies[31824]): void {
    const end = notice.indexOf(':');
    if (end < 0) return;
    const { name = '', activity = A.LEVEL_FUND } = funds[Number(notice.slice(0, end))] ?? {};
    const player = notice.slice(end + 1);
    announce([T.NOTICE_LAB1, { player }, T.TOUZI, { place: name }, T.GETAWARD], {
      words: T.GOBUY,
      jumpType: TO_FUNDS,
      open: () => openActivity(activity),
    });
  }
}
register('FundNews', FundNews);
