/*
 * Draws the small parts of the invitation panel: the daily markers, the rows of the monthly and
 * level awards, and the rows of invited players. The award parts hand their words, claim state and
 * claim action to `showTier`. Claim states are read from the service whenever a part is filled, so
 * it must be filled again after a change.
 */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { InvitationFriendAwardListBaseItem, InvitationFriendListBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { FIRST_FASHION } from '../../lead/LeadFashionConfig.ts';
import { showTier } from '../tier.ts';
import type { InvitationFriendInfo } from './InvitationFriendInfo.ts';
import type { DayTier, LevelTier, MonthTier } from './InvitationFriendService.ts';

const FIRST_FRAME = 1;

const invitations = () => getInstance('InvitationFriendService');

/** A daily award on the bar of shares. */
export class InvitationFriendDayUi extends sceneNode('InvitationFriend/InvitationFriendDay') {
  /**
   * Called again on each redraw of the daily page, so the marker can be reused while its state
   * changes.
   */
  show(tier: DayTier): void {
    showTier(this.tier, {
      award: tier.award,
      words: fillIn(T.INVITATION_TIMES, [tier.num]),
      state: invitations().getDayDataType(tier),
      // For a claimed tier `dayInvition` sends nothing and shows what the award holds.
      claim: () => invitations().dayInvition(tier),
    });
  }
}

/**
 * A monthly award. It shares its scene item with the level awards, so both classes set the arrow,
 * the background and the level text, each in its own way.
 */
export class InvitationFriendMonthList extends InvitationFriendAwardListBaseItem<MonthTier> {
  override dataChange(tier: MonthTier): void {
    this.x_jtImg.visible = true;
    this.x_dayBgImg.visible = false;
    this.x_lvNum.text = '';
    showTier(this.tier, {
      award: tier.award,
      words: tier.num + T.DABIAORENSHU,
      state: invitations().monthTierState(tier),
      claim: () => invitations().monthAward(tier.id),
    });
  }
}

/**
 * An award for friends who reach a level. The words tell how many claims are left, and the claim
 * names the level rather than the row's id.
 */
export class InvitationFriendLvList extends InvitationFriendAwardListBaseItem<LevelTier> {
  override dataChange(tier: LevelTier): void {
    this.x_jtImg.visible = false;
    this.x_dayBgImg.visible = true;
    this.x_lvNum.text = fillIn(T.INVITATION_LEVEL, [tier.lv]);
    showTier(this.tier, {
      award: tier.award,
      words: fillIn(T.INVITATION_CLAIMS_LEFT, [invitations().getLvCount(tier)]),
      state: invitations().levelTierState(tier),
      claim: () => invitations().lvAward(tier.lv),
    });
  }
}

/** An invited player. */
export class InvitationFriendLvUpList extends InvitationFriendListBaseItem<InvitationFriendInfo> {
  override dataChange({ userId, name, sexId, serverId }: InvitationFriendInfo): void {
    this.x_headUi.initHead(getInstance('LeadActorService').getHeadImage(FIRST_FASHION, sexId), FIRST_FRAME);
    this.x_nameLab.text = `S${serverId}.${name}`;
    // Hidden by default; `InvitationFriendList` turns it on again for its own rows.
    this.x_dbImg.visible = false;
    onTap(this.x_btn, () => getInstance('FriendService').targetUser(userId));
  }
}

/** An invited friend, with a badge that says whether he is qualified. */
export class InvitationFriendList extends InvitationFriendLvUpList {
  override dataChange(friend: InvitationFriendInfo): void {
    // Must come first, because it hides the badge that the next lines show.
    super.dataChange(friend);
    this.x_dbImg.visible = true;
    // Picture 9 marks a qualified friend and picture 6 one who is still below the level.
    this.x_dbImg.skin = `InvitationFriend/InvitationFriendImg${invitations().isQualified(friend) ? 9 : 6}.png`;
  }
}
