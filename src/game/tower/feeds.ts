/** What the other features hear of the main tower. */
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import { giftKind } from '../shop/gifts/giftEntries.ts';
import { affairType } from '../task/assistant/affairs.ts';
import { targetType } from '../task/sevenDays/targets.ts';

const TOTEM_COUNTER = 1;

const feed = (condition: number): void => getInstance('TaskDataManger').isSucceed(condition, 1);

/**
 * Also runs when the server pushes the tower's state, so it can be called without any fight.
 */
export function tellProgress(): void {
  getInstance('HeavenWarTokenService').doGetMsg();
  getInstance('QuanMinAwardService1').getMsg();
}

/**
 * Callers run this before `tellChallenge`, which follows after a defeat too; what belongs to wins
 * alone goes here.
 */
export function tellWin(): void {
  feed(TaskDataMsg.RONGTIANTA_OK);
  getInstance('LimitShopBabelService').setSpeedNum(1);
}

/** A floor was fought, whether won or lost. */
export function tellChallenge(cleared: number): void {
  tellProgress();
  Message.send(MsgCMD.TOWER_CHELLENGE);
  Message.send(MsgCMD.RUSH_REALM_RED);
  getInstance('LeadingRoleService').refreshInfo();
  feed(TaskDataMsg.TOWEER_LV);
  feed(TaskDataMsg.TOWER_COUNT);
  getInstance('TargetSevenDayService').setTaskMsg(targetType.towerChallenge, 1);
  // The caller reads `cleared` after a win has moved the tower's floor; a defeat leaves that floor
  // where it was.
  getInstance('LimitGiftService').isReachConditions(giftKind.towerFloor, cleared);
  getInstance('LeadRealmService').addTaskOverTip(TaskDataMsg.TOWEER_LV);
  getInstance('PublicGame2Fun').refreshTotem(TOTEM_COUNTER, 1);
}

/**
 * A sweep feeds the same two conditions as a fought floor, then one of its own, but leaves out
 * `tellProgress` and the gift check.
 */
export function tellSweep(award: string): void {
  feed(TaskDataMsg.TOWEER_LV);
  feed(TaskDataMsg.TOWER_COUNT);
  feed(TaskDataMsg.TONGTIANTASAODANG);
  Message.send(MsgCMD.MAID_TRANS_JKOK, { award, type: affairType.towerSweep });
}
