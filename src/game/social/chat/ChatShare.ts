/*
 * Lists the things of the chosen tab and lets the player mark one to share. Each entry in
 * shareables is a function, called anew whenever the list is drawn. The choice is kept in
 * ChatService, not in the panel: a tapped cell hands its data to pickShare, and the cells compare
 * themselves with shareInfo when CHAT_SHARE_SELECT arrives.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { getStrLength } from '../../../core/words.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { TabRow } from '../../common/choice.ts';
import { type Shareable, shareables } from './shareables.ts';

const LONGEST_NAME = 5;

const getTexByLength = (name: string): string =>
  getStrLength(name) > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name;

class ChatShareListUI extends sceneItem('Chat/ChatShareItem')<Shareable> {
  override dataChange({ icon, mark = '', level, propName, quality }: Shareable): void {
    this.x_icon.skin = icon;
    this.x_mark.skin = mark;
    this.x_lv.text = level;
    this.x_name.text = getTexByLength(propName);
    this.x_name.color = Contents.nameColour(quality);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.CHAT_SHARE_SELECT);
  }
  /**
   * Also called from dataChange, so a cell given new data gets the right mark without waiting for
   * a message.
   */
  override recvMsg(): void {
    this.x_selectImg.visible = getInstance('ChatService').shareInfo?.propStr === this.data.propStr;
  }
  override touchTapHandler(): void {
    getInstance('ChatService').pickShare(this.data);
  }
}

/** Picks a hero, an item, a piece of equipment or a relic to show in the selected channel. */
export class ChatShare extends smallPanel('Chat/ChatShare') {
  readonly #tabs = new TabRow(family(this, 'x_btn'), shareables, { onChange: () => this.#showThings() });

  override initData(): void {
    const chat = getInstance('ChatService');
    const isPicked = ({ propStr }: Shareable) => propStr === chat.shareInfo?.propStr;
    // What was picked last time may have grown since, or be gone.
    const tab = chat.shareInfo && shareables.find((things) => things().some(isPicked));
    this.#tabs.chosen = tab ?? shareables[0];
    // The search still compares with the old shareInfo, since the assignment comes last. It swaps
    // that object for the current one with the same propStr, or clears the choice when no tab has
    // it. This precedes the drawing because the cells read shareInfo.
    chat.shareInfo = tab?.().find(isPicked);
    this.#showThings();
  }
  #showThings(): void {
    EuiUtil.setListData(this.x_list, ChatShareListUI, this.#tabs.chosen());
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_shareBtn && getInstance('ChatService').share()) this.cost();
  }
}
registerView('ChatShare', ChatShare);
