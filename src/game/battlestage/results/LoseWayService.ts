import { getInstance, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';

export type LoseWay = Readonly<Row<'closeWayConfig'>>;
const MOST = 4;

/** The ways to grow stronger that a defeat offers. */
export class LoseWayService {
  getInfo(): LoseWay[] {
    const isOpen = (openId: number) => !openId || getInstance('OpenService').isCanOpen(openId, false);
    return Table.getAll('closeWayConfig')
      .filter(({ systemOpenId, activityId }) => isOpen(systemOpenId) && this.isActivityShow(activityId))
      .slice(0, MOST);
  }

  /** The gift for the first payment is the only activity that can be a way. */
  isActivityShow(activityId: number): boolean {
    if (activityId !== ActivityCMD.SHOU_CHONG) return activityId === 0;
    const gift = getInstance('FirstChargeService');
    return !gift.getRed2() && gift.setOpenFun() && gift.isOpen();
  }
}
register('LoseWayService', LoseWayService);
