/*
 * Draws the friends window from what FriendService holds and hands taps back to it. Four tabs
 * share one list: picking a tab or receiving FRIEND_SHUAXIN refills it, while FRIEND_AWARD renews
 * only the counts, the delete button's label and the red dots. The window keeps no friend data of
 * its own, so a change in the service shows once such a message arrives or the tab changes. The
 * question asked before a deletion is defined here too and is opened by the rows in cells.ts.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { TabRow } from '../../common/choice.ts';
import { Question } from '../../common/Question.ts';
import { FriendApplyList, FriendBlackList, FriendList } from './cells.ts';
import { showCounters } from './counters.ts';
import type { FriendInfoModel } from './friendRows.ts';

/** What each tab says when it is empty, the room that it leaves below its list, and how high its count stands. */
const pages = {
  friends: { empty: 'ZANSHIMEIYOUHAOYOU', foot: 116, count: 81 },
  foreign: { empty: 'ZANSHIMEIYOUHAOYOU', foot: 0, count: 0 },
  applying: { empty: 'FEIEND_TX4', foot: 116, count: 81 },
  blocked: { empty: 'FEIEND_TX5', foot: 44, count: 9 },
} as const;
/**
 * The captions in `initData` follow this order, and each name is also a key of `pages`.
 */
const TABS = ['friends', 'foreign', 'applying', 'blocked'] as const;

const friends = () => getInstance('FriendService');

/** Friends, friends on other servers, applications and the black list. */
export class FriendUi extends smallPanel('Friend/Friend') {
  readonly #tabs = new TabRow(family(this, 'x_tab'), TABS, { onChange: () => this.#showTab() });

  override initData(): void {
    this.#tabs.showWords([T.WODEHAOYOU, T.KUAFUHAOYOU, T.SHENQINGLIEBIAO, T.HEIMINGDAN]);
    this.x_addBtn.label = T.TIANJIAHAOYOU;
    this.x_giveBtn.label = T.YIJIANZENGLING;
    this.x_keyBtn1.label = T.YIJINAJUEJUE;
    this.x_keyBtn2.label = T.YIJIANTONGYI;
  }
  override addViewHandler(): void {
    // Listening starts before `getMsg` is called, so a message sent in the course of that call is
    // not missed.
    this.addMessage(MsgCMD.FRIEND_SHUAXIN, MsgCMD.FRIEND_AWARD, MsgCMD.CHAT_PRIVATE_ADD);
    friends().getMsg();
  }
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.FRIEND_SHUAXIN) this.#showTab();
    else if (cmd === MsgCMD.FRIEND_AWARD) this.#showCounters();
    else this.cost();
  }

  /**
   * For the two bulk buttons, `undefined` with `true` means all applicants; a row in cells.ts
   * passes its own applicant with `false`.
   */
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_addBtn) getInstance('ViewControl').addSmallPanel(makeView('FriendSearchUi'));
    else if (target === this.x_giveBtn) friends().love.giveAndGetLove();
    else if (target === this.x_keyBtn1) friends().delfriendApply(undefined, true);
    else if (target === this.x_keyBtn2) friends().friendApply(undefined, true);
    else if (target === this.x_deleteBtn) {
      // The friend rows read this flag as well: it turns their chat button into a delete button
      // and hides the two buttons for points.
      friends().isD = !friends().isD;
      this.#showCounters();
    }
  }

  #showTab(): void {
    const { x_list: list } = this;
    const tab = this.#tabs.chosen;
    const { empty, foot, count } = pages[tab];
    this.x_topBox.visible = tab === 'friends';
    this.x_applyBox.visible = tab === 'applying';
    this.x_listBox.bottom = foot;
    // The foreign tab hides this box, so its `count` of 0 in `pages` has no visible effect.
    Object.assign(this.x_friendNumBox, { visible: tab !== 'foreign', bottom: count });
    list.emptyText = T[empty];
    if (tab === 'applying') EuiUtil.setListData(list, FriendApplyList, friends().beApply);
    else if (tab === 'blocked') EuiUtil.setListData(list, FriendBlackList, friends().black);
    else
      EuiUtil.setListData(list, FriendList, tab === 'friends' ? friends().getFriendArr() : friends().getFriendArr1());
    // A change of tab needs this too, because the counts switch between friends and blocked
    // players.
    this.#showCounters();
  }
  #showCounters(): void {
    showCounters(this, this.#tabs.chosen === 'blocked');
    this.x_deleteBtn.label = friends().isD ? T.QVXIAOSHANCHU : T.SHANCHUHAOYOU;
    this.x_redImg3.visible = friends().love.giveRed();
    // Tabs other than these two yield false and so carry no dot.
    this.#tabs.showDots((tab) =>
      tab === 'friends' ? friends().love.giveRed() : tab === 'applying' && friends().applyRed(),
    );
  }
}
registerView('FriendUi', FriendUi);

export class FriendDeleteTip extends Question {
  constructor({ friend_user_id, friendName }: FriendInfoModel) {
    // Ticking the box sets `isTip` on the service. `FriendList` checks it before it opens this
    // question, and once it is set deletes at once.
    super('DayCopy/DayCopyTip', {
      text: fillIn(T.SHIFOUSHANCHUHAOYOU, [friendName]),
      yes: () => friends().delFriend(friend_user_id),
      dontAskAgain: { get: () => friends().isTip, set: (isTip) => Object.assign(friends(), { isTip }) },
    });
  }
}
registerView('FriendDeleteTip', FriendDeleteTip);
