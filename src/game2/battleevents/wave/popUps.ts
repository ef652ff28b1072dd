/** The pop-ups of the wave event: the daily award, and the backers. */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { showCost } from '../../../game/common/cost.ts';
import { powerWords } from '../../../game/common/powerWords.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { showPlayer } from '../../../game/social/friend/cells.ts';
import { asPlayer, type FriendInfoModel } from '../../../game/social/friend/friendRows.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { answerTo, helpFrom } from './Backers.ts';
import { waves } from './waves.ts';

/**
 * The service is looked up at each call, so loading this module asks the registry for nothing.
 */
const backers = () => waves().backers;

export class XianJieMiZongDayAward extends smallPanel('Game2/XianJieMiZong/XianJieMiZongDayAward') {
  override initData(): void {
    this.x_title.text = T.XJMZTXT17;
    this.x_lab1.text = T.XJMZTXT18;
    // Messages only announce later changes, so the first drawing has to be started by hand.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.XJMZ_REC_DAYAWARD);
    this.addMessage(MsgCMD.XJMZ_MSG);
  }
  /**
   * Both messages lead to the same full redraw from the service's state, so the message itself is
   * not looked at.
   */
  override recvMsg(): void {
    this.x_list.show(waves().dayAward);
    paintButton(this.x_okBtn, waves().dayAwardRed() ? 'yellow' : 'grey');
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_okBtn) waves().getDayAward();
  }
}
registerView('XianJieMiZongDayAward', XianJieMiZongDayAward);

/** A way to find backers other than asking one friend. */
interface Way {
  name: string;
  txt: string;
  icon: string;
  words: string;
  /**
   * Left out for a way that has no price; the cell then hides its price box.
   */
  cost?: string;
  /**
   * Its presence also tells a way from a friend in the list's cells, so a friend's record must not
   * have a member of this name.
   */
  act(): void;
}
/**
 * A function and not a constant, so that the texts and the price are read anew whenever the list
 * is filled.
 */
const ways = (): Way[] => [
  {
    name: T.XJMZTXT11,
    txt: T.XJMZTXT12,
    icon: 'XianJieMiZong/XianJieMiZong_14.png',
    words: T.XJMZ_CALL,
    act: () => backers().getFriend(helpFrom.world),
  },
  {
    name: T.XJMZTXT13,
    txt: T.XJMZTXT14,
    icon: 'XianJieMiZong/XianJieMiZong_7.png',
    words: T.XJMZ_CALL,
    act: () => backers().getFriend(helpFrom.guild),
  },
  {
    name: T.XJMZTXT15,
    txt: T.XJMZTXT16,
    icon: 'XianJieMiZong/XianJieMiZong_9.png',
    words: T.XJMZ_HIRE,
    cost: backers().buyXiTongRenCost,
    act: () => backers().buyZhuZhen(),
  },
];

/**
 * One cell serves both kinds of row in the list of helpers: the ways at its top and the friends
 * below them.
 */
class XianJieMiZongQiuZhuItem extends sceneItem('Game2/XianJieMiZong/XianJieMiZongQiuZhuItem')<Way | FriendInfoModel> {
  /**
   * The three visibilities are set for either kind of entry, so a cell that has shown a friend can
   * show a way next, and the other way round.
   */
  override dataChange(entry: Way | FriendInfoModel): void {
    const isWay = 'act' in entry;
    this.x_icon.visible = isWay;
    this.x_headUi.visible = !isWay;
    this.price.box.visible = isWay && entry.cost !== undefined;
    if (isWay) this.#showWay(entry);
    else this.#showFriend(entry);
  }
  #showWay({ name, txt, icon, words, cost, act }: Way): void {
    this.x_icon.skin = icon;
    this.x_name.text = name;
    this.x_txt.text = txt;
    showCost(this.price, cost);
    this.#offer(words, act);
  }
  /**
   * A friend who has been asked already gets a button without an action; for the others a tap
   * sends the request with the friend's id.
   */
  #showFriend(friend: FriendInfoModel): void {
    const { userId, petName: name, serverId, fashion, sexId, frameId, fightNum } = asPlayer(friend);
    const head = getInstance('LeadActorService').getHeadImage(fashion, sexId);
    this.x_headUi.initHead(head, frameId, true, this, () => getInstance('FriendService').targetUser(userId));
    this.x_name.text = nameWithServer({ serverId, name });
    this.x_txt.text = powerWords(fightNum);
    if (backers().isShenqingPlayer(userId)) this.#offer(T.XJMZ_ASKED);
    else this.#offer(T.XJMZ_ASK, () => backers().getFriend(helpFrom.friend, userId));
  }
  /**
   * The action decides the look as well: with one the button is green, without one it is grey, and
   * onTap is given undefined in place of a handler.
   */
  #offer(words: string, act?: () => void): void {
    this.x_btn.label = words;
    paintButton(this.x_btn, act ? 'green' : 'grey');
    onTap(this.x_btn, act);
  }
}

class XianJieMiZongShenQingItem extends sceneItem('Game2/XianJieMiZong/XianJieMiZongShenQingItem')<FriendInfoModel> {
  override dataChange(friend: FriendInfoModel): void {
    showPlayer(this, asPlayer(friend));
  }
  override touchTapHandler({ target }: Touch): void {
    // The id is turned into a string because setXJMZFriendCL is given ids in that form.
    const userId = String(this.data.friend_user_id);
    if (target === this.x_yesBtn) backers().setXJMZFriendCL(answerTo.accept, userId);
    else if (target === this.x_noBtn) backers().setXJMZFriendCL(answerTo.refuse, userId);
  }
}

/**
 * The values are the types that the tab row hands to #open. Object.values keeps the order written
 * here, so the row gets 1, 2, 3, and reordering the entries would change which button stands for
 * which page.
 */
const tab = { backers: 1, asking: 2, applications: 3 } as const;
const VACANT = 'PublicImage/img_wenHao.png';
const HIRED = 'XianJieMiZong/XianJieMiZong_9.png';

/** The player's backers, friends whom he can ask for help, and those who ask him. */
export class XianJieMiZongZhuZhen extends smallPanel('Game2/XianJieMiZong/XianJieMiZongZhuZhen') {
  readonly #tabs = new TabRow<number>(family(this, 'x_btn'), Object.values(tab), {
    onChange: (type) => this.#open(type),
  });

  override initData(): void {
    // The award for having all backers. Ours: the setting.
    this.x_award.show(textSetting('activity_xjmz_backer_award'));
    this.recvMsg();
  }
  override addViewHandler(): void {
    const { XJMZ_FIREND, XJMZ_FRIEND_SUCC, XJMZ_REC_ZHUZHEN, XJMZ_FRIEND_CHULI } = MsgCMD;
    this.addMessage(XJMZ_FIREND, XJMZ_FRIEND_SUCC, XJMZ_REC_ZHUZHEN, XJMZ_FRIEND_CHULI);
    this.addMessage(MsgCMD.BUY_XTZZ_XJMZ, MsgCMD.XJMZ_ZHUZHEN_REFRESH, MsgCMD.XJMZ_MSG);
  }
  /**
   * Runs for a tap on a tab and also for the button that leads to the friends, so it sets the
   * chosen tab itself. The two pages about friends ask for the applications first, and are then
   * drawn at once with what is known so far.
   */
  #open(type: number): void {
    this.#tabs.chosen = type;
    if (type !== tab.backers) backers().getFriendSQ();
    this.recvMsg();
  }

  /**
   * The parameters are optional and unused, so initData and #open can call this like a plain
   * redraw. One page is visible at a time, and only that one is filled.
   */
  override recvMsg(..._: Partial<Received>): void {
    const { chosen } = this.#tabs;
    this.x_zhuzhenBox.visible = chosen === tab.backers;
    this.x_panel.visible = this.x_oneClick.visible = chosen === tab.asking;
    this.x_applications.visible = chosen === tab.applications;
    if (chosen === tab.backers) this.#showBackers();
    else if (chosen === tab.asking) {
      const friends = getInstance('FriendService').getFriendArr();
      // The ways come first, so they stay in sight however many friends follow.
      EuiUtil.setListData(this.x_panel, XianJieMiZongQiuZhuItem, [...ways(), ...friends]);
    } else EuiUtil.setListData(this.x_applications, XianJieMiZongShenQingItem, backers().getShenQingArr());
    // The dots are worked out for all tabs at each redraw, not just for the open one. The tab for
    // asking friends gets none, as both comparisons fail for it.
    this.#tabs.showDots((type) =>
      type === tab.backers ? backers().zhuzhenAwardRed() : type === tab.applications && backers().hasApplications(),
    );
  }

  #showBackers(): void {
    for (const [i, name] of family(this, 'x_name').entries()) this.#showSeat(i, name);
    const buff = backers().getBuffModel();
    // Without a buff the icon and the text are emptied, so nothing is left of an earlier one.
    this.x_buffimg.skin = buff?.icon ?? '';
    this.x_buff.text = buff?.intro ?? '';
    this.x_txt1.text = T.XJMZTXT31;
    this.x_lab1.text = T.XJMZTXT32;
    this.x_weijihuo.text = backers().isComplete() ? T.XJMZTXT25 : T.XJMZTXT26;
    this.x_weijihuo.color = backers().isComplete() ? '#16702d' : '#c4262a';
    // One button has three states. Backers missing: it leads to the friends. Complete and
    // claimable: it claims, and the red dot shows. Complete but no longer claimable: it is grey
    // and says that the award has been taken.
    const isClaimable = backers().zhuzhenAwardRed();
    const isClaimed = backers().isComplete() && !isClaimable;
    this.x_btnLab.text = spaced(isClaimable ? T.LINGQU : isClaimed ? T.YILINGQU : T.QIANWANG);
    paintButton(this.x_qianwang, isClaimed ? 'grey' : 'yellow', this.x_btnLab);
    this.x_dayAwardRed.visible = isClaimable;
  }
  /**
   * A seat has three cases. With no entry at this index it is vacant; an entry whose userId is not
   * above 0 is a hired helper; any other is a player, with name, level and portrait. With two
   * backers, seats 0 and 1 are filled and seat 2 is vacant.
   */
  #showSeat(i: number, name: { text: string | number }): void {
    const backer = backers().all[i];
    const head = family(this, 'x_head')[i]!;
    const lv = family(this, 'x_lv')[i]!;
    const isPlayer = backer !== undefined && backer.userId > 0;
    name.text = isPlayer ? backer.name : backer ? T.XJMZ_HIRED : T.XUWEIYIDAI;
    lv.text = isPlayer ? backer.lv + T.JI : '';
    const picture = isPlayer ? getInstance('LeadActorService').getHeadImage(backer.fashionId, backer.sexId) : '';
    const ground = isPlayer ? '' : backer ? HIRED : VACANT;
    // The backer is read when the function is called, not here, so it can be made for a vacant
    // seat too, where there is no backer.
    const look = () => getInstance('FriendService').targetUser(backer!.userId);
    head.initHead(picture, backer?.frameId ?? 0, isPlayer, this, look, ground);
  }

  /**
   * Taps on anything but the two buttons end at the second branch. The last two branches follow
   * the states of the button's label: the award once the backers are complete, otherwise the page
   * for asking friends.
   */
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_oneClick) backers().getFriend(helpFrom.allFriends);
    else if (target !== this.x_qianwang) return;
    else if (backers().isComplete()) backers().getYaoQingAward();
    else this.#open(tab.asking);
  }
}
registerView('XianJieMiZongZhuZhen', XianJieMiZongZhuZhen);
