import { register } from '../../../core/registry.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { HeroConfig, type HeroRow } from '../../../game/hero/HeroConfig.ts';
import type { Replies } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';

/** Presents a new hero, whom hardly anybody owns yet. */
export class NewCardTastService extends ActivityService<Replies[1000425]> {
  constructor() {
    super(ActivityCMD.NEWCARDTAST, 'NewCardTastView');
  }
  heroOf(activityId = this.activityId): HeroRow | undefined {
    return HeroConfig.getByHeroId(this.stateOf(activityId)?.heroId ?? 0) ?? undefined;
  }
  override setOpenFun(): boolean {
    return this.heroOf() !== undefined;
  }
}
register('NewCardTastService', NewCardTastService);
