import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Button } from '../../../engine/Button.ts';
import type { GainWay } from './PackSourceUI.ts';

/** Ids from here on are single activities, not types of them. */
const FIRST_ACTIVITY = 1000;

export const isLocked = ({ systemOpenId }: GainWay): boolean =>
  systemOpenId !== 0 && !getInstance('OpenService').isCanOpen(systemOpenId, false);

/** Whether the activity to which a way leads is over, or not there yet. */
export const isOver = ({ activityId }: GainWay): boolean =>
  activityId !== 0 &&
  activityId < FIRST_ACTIVITY &&
  !getInstance('AllActivityService').getMsgByAcitvityType(activityId);

export function showWayOut(button: Button, isOpen: boolean): void {
  button.skin = `PublicImage/btn_pubilc_sm${isOpen ? 'Blue' : 'Grey'}.png`;
  button.label = isOpen ? T.QIANWANG : T.WEIKAIQI;
  button.mouseEnabled = isOpen;
}
