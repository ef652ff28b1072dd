import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { HeroConfig, type HeroRow } from '../../../game/hero/HeroConfig.ts';
import type { Replies } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';

/** Presents a new hero, whom hardly anybody owns yet. */
export class NewCardTastService extends ActivityService<Replies[1000425]> {
  constructor() {
    super(ActivityCMD.NEWCARDTAST, 'NewCardTastView');
    Message.add(MsgCMD.ACTIVITY_STATE, this);
  }
  /** The server tells the hero after the run has begun. The activity has no page before that. */
  recvMsg(_event: typeof MsgCMD.ACTIVITY_STATE, activityId: number): void {
    if (!this.runningIds().includes(activityId)) return;
    getInstance('PanelControl').refreshTabs();
    Message.send(MsgCMD.RUSH_MAOXIAN_BTNSHOW);
  }
  heroOf(activityId = this.activityId): HeroRow | undefined {
    return HeroConfig.getByHeroId(this.stateOf(activityId)?.heroId ?? 0) ?? undefined;
  }
  override setOpenFun(): boolean {
    return this.heroOf() !== undefined;
  }
}
register('NewCardTastService', NewCardTastService);
