/** The rows of friends, applicants, blocked and recommended players. */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime_space } from '../../../core/timeFormats.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { FriendBlackInfo, FriendCommonInfo } from '../../../schema/types.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { HeadUi } from '../../player/HeadUi.ts';
import { blackList } from './FriendService.ts';
import { asPlayer, type FriendInfoModel, type ListedPlayer } from './friendRows.ts';

/**
 * The nodes that `showPlayer` fills. All four row classes below pass themselves, so both scenes
 * must have nodes with these names.
 */
type RowNodes = { x_headUi: HeadUi } & Record<'x_friendNum1' | 'x_friendNum2' | 'x_powerLab' | 'x_onlineLab', Label>;

const friends = () => getInstance('FriendService');

/** Fills a `friendRow`. */
export function showPlayer(row: RowNodes, player: ListedPlayer): void {
  const { userId, lastActiveTime } = player;
  const head = getInstance('LeadActorService').getHeadImage(player.fashion, player.sexId);
  // Tapping the head opens the player through `targetUser`, in every list alike.
  row.x_headUi.initHead(head, player.frameId, true, row, () => friends().targetUser(userId));
  row.x_friendNum1.text = player.petName;
  row.x_friendNum2.text = `[s${player.serverId}]`;
  row.x_powerLab.text = digitalConversion(player.fightNum);
  // A `lastActiveTime` of 0 means that the player is online now. Any other value is the moment he
  // was last active, shown as the time gone by since then; the colour below follows the same test.
  row.x_onlineLab.text = lastActiveTime ? alltime_space(TimeUtil.now() - lastActiveTime) : T.FRIEND_ONLINE;
  row.x_onlineLab.color = lastActiveTime ? '#75664f' : '#16702d';
}

/**
 * A friend's row. The player's details are drawn when the data changes, while the buttons are
 * redrawn on every SHUOXINBTN_UPDATA too, since gifts and offers alter them without new row data.
 */
export class FriendList extends sceneItem('Friend/FriendList')<FriendInfoModel> {
  override dataChange(friend: FriendInfoModel): void {
    showPlayer(this, asPlayer(friend));
    // Called directly, without a message, to give the buttons their first state.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SHUOXINBTN_UPDATA);
  }
  /**
   * Needs `this.data`, so the row must have its friend before a message arrives. The message
   * itself is not looked at, as the row subscribes to one kind only.
   */
  override recvMsg(): void {
    const { isD, love } = friends();
    const { friendGiveLoveSet: given, friendGetLoveSet: taken, friendBeGiveLoveSet: offered } = love;
    const id = this.data.friend_user_id;
    // A friend who has been given points keeps the button, but grey and closed to taps; this is
    // what prevents a second gift on the same day.
    Object.assign(this.x_giveBtn, { visible: !isD, gray: given.has(id), mouseEnabled: !given.has(id) });
    // The button for taking appears only if this friend has offered points. After the taking it
    // stays visible in grey, because the id remains in `offered`.
    Object.assign(this.x_giveBtn1, {
      visible: !isD && offered.has(id),
      gray: taken.has(id),
      mouseEnabled: !taken.has(id),
    });
    this.x_btn.label = isD ? T.FRIEND_DELETE : T.SILIAO;
    paintButton(this.x_btn, isD ? 'red' : 'blue');
  }

  /**
   * After the two buttons for points, any target but `x_btn` returns early, so the last three
   * branches all concern `x_btn`: chat outside delete mode, deletion at once if `isTip` is set,
   * and otherwise the question.
   */
  override touchTapHandler({ target }: Touch): void {
    const { userId, petName: name, fashion, sexId: sex, frameId } = asPlayer(this.data);
    if (target === this.x_giveBtn) friends().love.giveLove(userId);
    else if (target === this.x_giveBtn1) friends().love.getLove(userId);
    else if (target !== this.x_btn) return;
    else if (!friends().isD) getInstance('ChatService').talkTo({ userId, name, fashion, sex, frameId });
    else if (friends().isTip) friends().delFriend(userId);
    else getInstance('ViewControl').addSmallPanel(makeView('FriendDeleteTip', this.data));
  }
}

export class FriendApplyList extends sceneItem('Friend/FriendOtherList')<FriendCommonInfo> {
  override dataChange(applicant: FriendCommonInfo): void {
    showPlayer(this, applicant);
  }
  override touchTapHandler({ target }: Touch): void {
    // With `false` as the second argument only this applicant is answered; the window's bulk
    // buttons pass `true`.
    if (target === this.x_yesBtn) friends().friendApply(this.data, false);
    else if (target === this.x_noBtn) friends().delfriendApply(this.data, false);
  }
}

/**
 * Shares its scene with the applicants' row, so the button for refusing is hidden and the one for
 * accepting is turned into unblocking.
 */
export class FriendBlackList extends sceneItem('Friend/FriendOtherList')<FriendBlackInfo> {
  override dataChange(blocked: FriendBlackInfo): void {
    showPlayer(this, blocked);
    this.x_noBtn.visible = false;
    this.x_yesBtn.label = T.FRIEND_UNBLOCK;
    paintButton(this.x_yesBtn, 'blue');
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_yesBtn) friends().addBlack(this.data.userId, blackList.remove);
  }
}

export class FriendSearchList extends sceneItem('Friend/FriendOtherList')<FriendCommonInfo> {
  override dataChange(player: FriendCommonInfo): void {
    // Friendship is tested first in the label below: a player who applied and has since become a
    // friend reads as a friend, not as applied to.
    const isFriend = friends().getFriendById(player.userId) !== undefined;
    const hasApplied = friends().apply.has(player.userId);
    showPlayer(this, player);
    this.x_noBtn.visible = false;
    this.x_yesBtn.label = isFriend ? T.FRIEND_ALREADY : hasApplied ? T.FRIEND_APPLIED : T.FRIEND_APPLY;
    paintButton(this.x_yesBtn, isFriend || hasApplied ? 'grey' : 'green');
  }
  override touchTapHandler({ target }: Touch): void {
    // `onekeyApply` takes ids as text, hence the conversion of this single one.
    if (target === this.x_yesBtn) friends().onekeyApply(String(this.data.userId));
  }
}
