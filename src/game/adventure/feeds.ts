/** What the other features are told of the adventure. */
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import { affairType } from '../task/assistant/affairs.ts';
import { targetType } from '../task/sevenDays/targets.ts';
import { QUICK_OFFERING } from './idle/income.ts';

/** The numbers under which those features count checkpoints and quick idles. */
const LIMITED_GIFT = { level: 1, checkpoint: 4 } as const;
const TOTEM_COUNTER = 21;

/** Once the login has told of the checkpoints, features that they unlock can see whether they are open. */
export function reportLogin(): void {
  // This check and the next one run again in `reportCleared`, because a checkpoint cleared during
  // play can unlock features too.
  getInstance('MainCityEventService').isInitOpenInfo();
  getInstance('QuanMinAwardService').freshBtnVisable();
  getInstance('TenDayLoginService').isFrist = false;
  Message.send(MsgCMD.RUSH_LEAD_RED);
  getInstance('OpenAwardService').addOpenMail();
  getInstance('PlotGuideService').handlingSpecial();
}

export function reportCleared(cleared: number): void {
  getInstance('LeadingRoleService').refreshInfo();
  getInstance('QuanMinAwardService').freshBtnVisable();
  getInstance('MainCityEventService').isInitOpenInfo();
  // Takes the checkpoint after the cleared one, whereas the calls below take the cleared one
  // itself: after 16 is cleared, this gets 17 and they get 16.
  getInstance('TaskDataManger').isSucceed(TaskDataMsg.MAOXIAN_LEVEL, cleared + 1);
  getInstance('LimitGiftService').isReachConditions(LIMITED_GIFT.level);
  getInstance('LimitGiftService').isReachConditions(LIMITED_GIFT.checkpoint, cleared);
  getInstance('TargetSevenDayService').setTaskMsg(targetType.checkpoint, cleared, true);
  getInstance('LeadRealmService').addTaskOverTip(TaskDataMsg.MAOXIAN_LEVEL);
  // Compares for equality, so features of earlier checkpoints don't match again. This relies on a
  // call for each checkpoint as it is cleared: a number that is passed over would leave its
  // features unmatched.
  getInstance('OpenService').reached(({ checkpointId }) => checkpointId === cleared);
}

/**
 * To be called once for one quick idle that went through: the counters are given the amount 1, not
 * the day's total.
 */
export function reportQuickIdle(award: string): void {
  getInstance('SacrificeNumService').setSpeed(QUICK_OFFERING, 1);
  getInstance('TaskDataManger').isSucceed(TaskDataMsg.SPEED_FIGHT, 1);
  getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.HANGUP_AWARD, 1);
  getInstance('TargetSevenDayService').setTaskMsg(targetType.quickIdle, 1);
  Message.send(MsgCMD.MAID_TRANS_JKOK, { award, type: affairType.quickIdle });
  getInstance('PublicGame2Fun').refreshTotem(TOTEM_COUNTER, 1);
}
