/*
 * Tells the other features, one after another, that the player's level has gone up, however many
 * levels at once.
 */
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { occasion, tellChannel } from '../../login/channel/player.ts';
import { TaskDataMsg } from '../common/conditions.ts';

export function levelRisen(from: number, to: number): void {
  const celebration = getInstance('LeveAddTipUiService');
  celebration.addAward(from, to);
  celebration.isFightView(from);
  getInstance('TaskDataManger').isSucceed(TaskDataMsg.USER_LV, 1);
  getInstance('MainCityEventService').isInitOpenInfo();
  // The old level is left out and the new one included: from 3 to 6 matches 4, 5 and 6.
  getInstance('OpenService').reached(({ lv }) => from < lv && lv <= to);
  Message.send(MsgCMD.LEVEL_RISEN);
  tellChannel(occasion.levelUp);
  getInstance('PlotGuideService').levelRisen(from, to);
}
