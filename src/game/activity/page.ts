/** What the pages of all announced activities show around their own content. */
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Label } from '../../engine/Label.ts';
import { countdown } from '../common/countdown.ts';

/** Keeps the time that is left of an activity's run on a label, and `ended` once it is over. */
export function showTimeLeft(label: Label, activityId: number | undefined, ended: string = T.huodongyijieshu): void {
  const run = getInstance('AllActivityService').getMsgByAcitvityId(activityId);
  countdown(label, () => run?.getCountdown() ?? 0, { ended });
}

/** For a page that spends other things than ingots and copper: the strip above it shows these beside its title. */
export function showCurrencies(activityId: number | undefined, items: readonly string[]): void {
  const title = getInstance('ActivityControl').allActivity.get(activityId ?? 0)?.TopStuffSkin;
  getInstance('NavStuffBarControl').setStuffData(title ?? '', items);
}
