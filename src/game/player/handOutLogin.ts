/*
 * Passes pieces of the login reply and of the player's record on to the services that keep them,
 * by plain assignment or through their init methods.
 */
import { getInstance } from '../../core/registry.ts';
import type { Replies, UserModel } from '../../schema/types.ts';

/** The login brings more than the player's record: here each feature gets its share. */
export function handOutLogin(record: UserModel, login: Replies[10002]): void {
  getInstance('PropsConfig').clear();
  getInstance('ChatBubbleService').setUseId(record.dressBubble);
  const affairs = getInstance('GuildAffairService');
  affairs.affair_exp = record.associationAffairExp;
  affairs.affair_lv = record.associationAffairLv;
  getInstance('MonthSignService').init(login.monthSignMsg);
  getInstance('OnlineRewardsService').init(login.totalOnlineAwardMsg, login.totalOnlineTime);
  getInstance('TenDayLoginService').init(login.tenDaysLoginAward);
  // A title that is missing becomes 0, and so do the feedback count and the soul level below. The
  // other values go on as they came.
  getInstance('LeadActorService').title_id = record.dressTitle || 0;
  getInstance('SetUserService').fkCount = login.feedBackNum || 0;
  getInstance('TeamArenaChatService').init();
  getInstance('DefenseSoulService').initData(record.soulMilitaryLv || 0);
}
