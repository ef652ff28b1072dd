/*
 * Draws the selected channel's lines, tabs, partners and writing row from state that ChatService
 * holds. A change of channel or partner starts again at the newest line, while other news leads to
 * a plain redraw through #showLines. The service's isMove tells whether the view follows new
 * lines, and upDateFrame sets it again from the scroll position. The unread count, jiShu, goes
 * back to 0 once the end is reached.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { timer } from '../../../engine/timer.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { goTo } from '../../city/places.ts';
import { ask } from '../../common/Question.ts';
import { refreshTabDots, showTabs } from '../../common/tabList.ts';
import { ChatEmoItem, ChatEmoTypeItem, ChatPrivateListUI } from './cells.ts';
import { channel, channelOf, channels } from './channels.ts';
import { LineList } from './LineList.ts';
import { type ChatLine, isOwn } from './lines.ts';

const EVENTS = [
  MsgCMD.CHAT_BTN_SELECT,
  MsgCMD.CHAT_ADD_DATA,
  MsgCMD.PRIVATE_CHAT_SELECT,
  MsgCMD.CHAT_PRIVATE_INFO,
  MsgCMD.REMOVE_CHAT_OBJ,
  MsgCMD.CHAT_EMOTYPE_SELECT,
  MsgCMD.LEVEL_RISEN,
  MsgCMD.GUILD_MSGALL,
];
/** The height of the emojis, which push everything else up. */
const EMOJI_ROOM = 290;
/** The add button stands behind the last partner, and no further right than this. */
const ADD_BUTTON = { step: 143, last: 533 } as const;

const chat = () => getInstance('ChatService');

/** The five channels: their lines, and the row in which the player writes. */
export class ChatUI extends sceneView('Chat/Chat') {
  readonly #open = new LineList(this.x_list);
  readonly #private = new LineList(this.x_siLiaolist);
  readonly #taps = new Map<Node, () => void>([
    [this.x_sendBtn, () => this.#send()],
    [this.x_emoBtn, () => this.#showEmojis(!this.x_emoBox.visible)],
    [this.x_clearBtn, () => ask({ text: T.CHAT_CLEAR, yes: () => chat().clearScreen(chat().select) })],
    [this.x_shareBtn, () => getInstance('ViewControl').addSmallPanel(makeView('ChatShare'))],
    [this.x_settingBtn, () => getInstance('ViewControl').addSmallPanel(makeView('ChatSetting'))],
    [this.x_addGroup, () => goTo('friends')],
    [this.x_weiDuBox, () => this.#showFromEnd()],
  ]);

  /**
   * Looked up at each use, so it follows the selected channel. The private channel has a list of
   * its own and the others share one.
   */
  get #lines(): LineList {
    return chat().select === channel.private ? this.#private : this.#open;
  }

  override init(): void {
    this.x_addLab.text = T.TIANJIA;
    this.x_input.maxChars = chat().chat_num_restrict;
    // Comes before #showChannel, which puts the draft into the input. The flag is cleared below so
    // that one jump suggests the words only once.
    if (chat().isTaskJump) chat().draft.suggest(`${T.CHAT_TASK0}！`);
    chat().isTaskJump = false;
    this.#showChannel();
    this.upDateFrame();
  }
  override addViewHandler(): void {
    this.addMessage(...EVENTS);
    // A new private talk opens the panel again while it is open, so this may be the second call.
    TimeUtil.removeUpDate(this);
    TimeUtil.addUpDate(this.upDateFrame, this);
  }

  override recvMsg(...[cmd, data]: Received): void {
    // Messages without a branch of their own, such as LEVEL_RISEN and GUILD_MSGALL, fall through
    // to the last one. The redraw asks whyMute again, so the writing row follows the new state.
    if (cmd === MsgCMD.CHAT_BTN_SELECT) this.#showChannel();
    else if (cmd === MsgCMD.CHAT_EMOTYPE_SELECT) this.#showEmojis(true);
    else if (cmd === MsgCMD.PRIVATE_CHAT_SELECT || cmd === MsgCMD.REMOVE_CHAT_OBJ) this.#showFromEnd();
    else if (cmd === MsgCMD.CHAT_ADD_DATA && typeof data === 'object') this.#hear(data);
    else timer.callLater(this, this.#showLines);
  }
  /**
   * Lines may come faster than frames, so they are drawn once a frame. While the player reads older lines, new ones
   * aren't drawn at all, because they would soon push out what he reads.
   */
  #hear(line: ChatLine): void {
    // A line for another channel only refreshes the dots. The player's own line takes him to the
    // end even if he was reading older ones.
    if (line.cmd !== chat().select) refreshTabDots(this.x_btnList);
    else if (isOwn(line)) this.#showFromEnd();
    else if (chat().isMove) timer.callLater(this, this.#showLines);
    else chat().markSeen();
  }
  override touchTapHandler({ target }: Touch): void {
    // A tap on anything but the button closes the menu, and so does a second tap on the button.
    // This happens before the tapped node's own action runs.
    this.#showMenu(target === this.x_otherBtn && !this.x_floor.visible);
    this.#taps.get(target)?.();
  }

  upDateFrame(): void {
    const limit = chat().chat_num_restrict;
    const wait = chat().isCanSend();
    this.x_inputNum.text = `${Math.min(this.x_input.text.length, limit)}/${limit}`;
    // Rounded up, so 2300 ms show as 3s and the label can't read 0s while there is still a wait.
    this.x_sendLab.text = wait > 0 ? `${Math.ceil(wait / 1000)}s` : spaced(T.SEND);
    // Draws the lines that have come while the player read older ones, now that he has reached the last of those.
    if (!chat().isMove && this.#lines.isAtEnd) this.#showLines();
    // Set after the check above, which needs the old value. During that redraw the flag is still
    // false, so #showLines doesn't call toEnd.
    chat().isMove = this.#lines.isAtEnd;
    if (chat().isMove) chat().jiShu = 0;
    this.x_weiDuBox.visible = chat().jiShu > 0;
    if (chat().jiShu > 0) this.x_weiDuLab.text = fillIn(T.CHAT_UNREAD, [chat().jiShu]);
  }

  #showChannel(): void {
    this.x_otherBtn.visible = chat().select !== channel.system;
    this.#showMenu(false);
    this.#showEmojis(false);
    this.#showTabs();
    this.#showFromEnd();
  }
  #showFromEnd(): void {
    // Must come before #showLines, which goes to the end only when isMove is true.
    Object.assign(chat(), { isMove: true, jiShu: 0 });
    this.#showLines();
  }
  #showLines(): void {
    const { select, shieldChat, isMove } = chat();
    chat().markSeen();
    chat().draft.showIn(this.x_input);
    this.#showPartners();
    refreshTabDots(this.x_btnList);
    const isMuted = shieldChat[select - 1];
    // A muted channel is drawn as an empty one, and the box for an empty list then says that it is
    // muted instead of that there are no messages.
    const lines = isMuted ? [] : chat().shownLines();
    for (const it of [this.#open, this.#private]) it.panel.visible = it === this.#lines;
    this.#lines.show(lines);
    if (isMove) this.#lines.toEnd();
    this.x_zanWuBox.visible = !lines.length;
    this.x_shieldLab.text = isMuted ? T.GAIPINDAOYIPINGBI : T.ZHANSHIMEIYOUXIAOXI;
    this.x_chatXianZhi.text = chat().whyMute(select);
    this.x_chatXianZhi.visible = this.x_chatXianZhi.text !== '';
    this.x_writing.visible = !this.x_chatXianZhi.visible;
    // The reason for a ban takes the place of the writing row, and the emojis close with it
    // because there is nothing to put them in.
    if (!this.x_writing.visible) this.#showEmojis(false);
  }
  #showTabs(): void {
    showTabs(this.x_btnList, channels, {
      open: channelOf(chat().select),
      words: ({ name }) => T[name],
      isRed: ({ id }) => chat().getRedShow(id),
      onChange: ({ id }) => chat().selectChannel(id),
    });
  }
  #showPartners(): void {
    const { select, privateArr } = chat();
    this.x_privateGroup.visible = select === channel.private;
    if (select !== channel.private) return;
    EuiUtil.setListData(this.x_privateList, ChatPrivateListUI, privateArr);
    // Three partners put the button at 3 * 143 = 429. Four would give 572, which is cut to 533.
    this.x_addGroup.x = Math.min(privateArr.length * ADD_BUTTON.step, ADD_BUTTON.last);
  }

  #showMenu(isOpen: boolean): void {
    this.x_floor.visible = isOpen;
    this.x_arrow2.visible = isOpen;
    this.x_arrow1.visible = !isOpen;
  }
  #showEmojis(isOpen: boolean): void {
    this.x_emoBox.visible = isOpen;
    this.x_upper.bottom = isOpen ? EMOJI_ROOM : 0;
    // The line above has just changed the room for the lines, so a view that follows them must be
    // put at the end again. A player who reads older lines isn't moved.
    if (chat().isMove) this.#lines.toEnd();
    if (!isOpen) return;
    const groups = chat().getEmoBtnArr();
    // -1 means that no group is chosen yet, and it stays so when there are no groups. This comes
    // before the lists are filled, since the emojis are filtered by the chosen group.
    if (chat().selectEmoType === -1) chat().selectEmoType = groups[0]?.type ?? -1;
    EuiUtil.setListData(this.x_emoTypeList, ChatEmoTypeItem, groups);
    EuiUtil.setListData(
      this.x_emoList,
      ChatEmoItem,
      Table.findArrByObj('emojiConfig', { group: chat().selectEmoType }),
    );
  }

  /** The filter may answer late, so channel and partner are those of the moment of the tap. */
  #send(): void {
    // Read here and not inside the callback, where chat() would give whatever is selected when the
    // filter answers. Without a partner the user id passed on is undefined.
    const { select, privateObject, draft } = chat();
    draft.send((words, ended) => chat().send(select, words, privateObject?.userId, 0, ended));
  }
}
registerView('ChatUI', ChatUI);

export class ChatControl extends BaseControl<ChatUI> {
  constructor() {
    super('ChatUI');
  }
}
register('ChatControl', ChatControl);
