/*
 * Fills a pop-up with one player's head, name, power, heroes and talismans, all read from the
 * record that it is given. What the two buttons say depends on FriendService instead, so they are
 * painted once when the data arrives and again at the message that the view subscribes to. A tap
 * looks up the friend state anew, so it follows the service and not the label that was last
 * painted.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import type { ArenaEmenyInfo1 } from './ArenaEmenyInfo1.ts';
import { ArenaHeroItem, ArenaTalisItemUi } from './cells.ts';

/** Another player with his line-up, and buttons that befriend, write to and block him. */
export class ArenaEmenyInfoUi extends smallPanel('Arena/ArenaEmenyInfo')<ArenaEmenyInfo1> {
  override initData(player: ArenaEmenyInfo1): void {
    // A division without a name shows the same text as a player without an association.
    const division = getInstance('RankMatchService').getRankName(player.rankingDw) || T.ZANWU;
    this.x_head.initHead(getInstance('LeadActorService').getHeadImage(player.fashion, player.sex_id), player.frameId);
    this.x_name.text = player.pet_name;
    this.x_titleImg.skin = getInstance('LeadingTitleService').getTitleImg(player.title);
    this.x_info.text = [player.user_level, division, player.associationName].join('\n');
    this.x_vip.text = `VIP ${player.vip}`;
    this.x_fntRunTime.rushFntHBox(this.x_powerBox, digitalConversion(player.fight_num, true), FntCMD.POWER);
    EuiUtil.setListData(this.x_heroList, ArenaHeroItem, player.getHeroList());
    EuiUtil.setListData(this.x_talisList, ArenaTalisItemUi, player.getTalisList());
    this.#showButtons();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FRIEND_SHUAXIN);
  }
  override recvMsg(): void {
    // The head, power and lists stay as initData set them, as only the buttons depend on the
    // friend and block lists.
    this.#showButtons();
  }

  get #isFriend(): boolean {
    return getInstance('FriendService').getFriendById(this.data.user_id) !== undefined;
  }
  get #isBlocked(): boolean {
    return getInstance('FriendService').getBlackInfo(this.data.user_id) !== undefined;
  }
  #showButtons(): void {
    const isOther = this.data.user_id !== getInstance('UserDataModel').user_id;
    // Nobody befriends or blocks himself, so the player's own card shows neither button.
    this.x_addBtn.visible = this.x_delBtn.visible = isOther;
    // One button has two jobs: it opens a chat with a friend and sends a request to anyone else.
    // #approach must choose by the same test as this label.
    this.x_addBtn.label = this.#isFriend ? T.RIVAL_TALK : T.RIVAL_BEFRIEND;
    this.x_delBtn.label = this.#isBlocked ? T.RIVAL_UNBLOCK : T.RIVAL_BLOCK;
  }

  override touchTapHandler({ target }: Touch): void {
    const { user_id: userId, pet_name: name } = this.data;
    if (target === this.x_addBtn) this.#approach();
    else if (target === this.x_delBtn) getInstance('FriendService').toggleBlack({ userId, name });
  }
  #approach(): void {
    const friends = getInstance('FriendService');
    const { user_id: userId, pet_name: name, sex_id: sex, frameId, fashion } = this.data;
    if (this.#isFriend) {
      // The fields for the chat were read from `data` above, so the panel can close first.
      getInstance('ViewControl').removeSmallPanel();
      // If isCanOpen refuses, no request goes out and the panel stays.
      getInstance('ChatService').talkTo({ userId, name, sex, frameId, fashion });
    } else if (friends.isCanOpen(true)) friends.chatApply(String(userId));
  }
}
registerView('ArenaEmenyInfoUi', ArenaEmenyInfoUi);
