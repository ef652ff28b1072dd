/*
 * Shows recommended or found players and lets the player search, ask for others or apply to them
 * all. FriendService holds the list and the pause between two requests; the view sends taps there
 * and redraws when a message comes back. The same list serves both cases, and the text above it
 * tells which one it is.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { typedWords } from '../../../core/words.ts';
import type { Touch } from '../../../engine/Node.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FriendSearchList } from './cells.ts';
import { showCounters } from './counters.ts';

const friends = () => getInstance('FriendService');

/** Finds a player by name or id, and recommends some. */
export class FriendSearchUi extends smallPanel('Friend/FriendSearch') {
  override initData(): void {
    friends().flush();
    showCounters(this);
    // During the pause flush sends nothing and no message will come, so the players already known
    // are shown right away.
    if (friends().recomArr.length) this.#showPlayers();
    this.upDate();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FRIEND_SEARCH, MsgCMD.FRIEND_FLUSH, MsgCMD.FRIEND_SHUAXIN);
    TimeUtil.addTimer(this);
  }
  override recvMsg(...[cmd, data]: Received): void {
    // Only this event tells found from recommended players. The others leave the heading as it is.
    if (cmd === MsgCMD.FRIEND_SEARCH) this.x_txLab.text = data ? T.FRIEND_FOUND : T.FRIEND_RECOMMENDED;
    this.#showPlayers();
  }
  #showPlayers(): void {
    EuiUtil.setListData(this.x_list, FriendSearchList, friends().recomArr);
    showCounters(this);
  }
  upDate(): void {
    // Rounded up, so 4200 ms shows as 5s and the last millisecond still as 1s. The label changes
    // back only when flush would really send again.
    const wait = Math.ceil(friends().flush_cd / 1000);
    this.x_giveBtn.label = wait ? `${wait}s` : T.FRIEND_REFRESH;
    paintButton(this.x_giveBtn, wait ? 'grey' : 'blue');
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_searchBtn) friends().search(typedWords(this.nameInput.text));
    else if (target === this.x_allBtn) friends().onekeyApply('', true);
    else if (target === this.x_giveBtn) friends().flush();
    // A tap may have started or ended the pause, so the button is brought up to date at once.
    this.upDate();
  }
}
registerView('FriendSearchUi', FriendSearchUi);
