import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { typedWords } from '../../../core/words.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { TabRow } from '../../common/choice.ts';
import { TeamArenaHallList1, TeamArenaHallList2 } from './rows.ts';
import {
  friendList,
  type HallEntry,
  type HallPlayer,
  type HallTab,
  type HallTeam,
  hallTab,
  isTeam,
  operation,
} from './TeamArenaHallService.ts';

const BELOW_SEARCH = 80;

const hall = () => getInstance('TeamArenaHallService');

/** For each tab, the names of its two lists (the whole hall's and the friends') and the search field's words. */
const names = {
  [hallTab.players]: { hall: () => T.TEAMARENA_49, friends: () => T.TEAMARENA_46, prompt: () => T.TEAMARENA_47 },
  [hallTab.teams]: { hall: () => T.TEAMARENA_50, friends: () => T.TEAMARENA_48, prompt: () => T.TEAMARENA_44 },
  [hallTab.applications]: { hall: () => T.TEAMARENA_51, friends: () => '', prompt: () => '' },
} as const;

/** Where players find each other to form a team. */
export class TeamArenaHall extends smallPanel('TeamArena/TeamArenaHall') {
  readonly #tabs = new TabRow<HallTab>(family(this, 'x_btn'), Object.values(hallTab), {
    mayChoose: () => this.#mayAsk(),
    onChange: () => this.refresh(),
  });
  #showsFriends = false;
  /** The player has asked for a new list, so a toast tells him when it has come. */
  #isRefreshed = false;

  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.TEAMARENA_HALLMSG,
      MsgCMD.TEAMARENA_FIGHTHALLMSG,
      MsgCMD.TEAMARENA_HALL1MSG,
      MsgCMD.TEAMARENA_FIGHTTEAMMSG,
      MsgCMD.TEAMARENA_HALL2MSG,
      MsgCMD.TEAMARENA_ASKING,
    );
    this.#showRed();
    this.refresh();
  }
  #showRed(): void {
    this.x_btnRed3.visible = hall().redHandler();
  }
  #mayAsk(): boolean {
    if (!hall().flag) TipsControl.show(T.TEAMARENA22);
    return hall().flag;
  }

  /** Asks for the list of the open tab. */
  refresh(): void {
    const tab = this.#tabs.chosen;
    const isSearchable = tab !== hallTab.applications;
    this.#showsFriends = false;
    this.x_hbox1.visible = isSearchable;
    this.x_list.visible = isSearchable;
    this.x_panel.visible = !isSearchable;
    this.x_listBox.top = isSearchable ? BELOW_SEARCH : 0;
    this.x_haoyouzhandui.visible = isSearchable;
    this.x_shuaxin.visible = isSearchable;
    this.x_jujue.visible = false;
    this.x_hide2.visible = false;
    this.x_input.text = '';
    this.x_input.prompt = names[tab].prompt();
    this.x_haoyouzhandui.label = names[tab].friends();
    this.#clear();
    hall().getHallMsg(tab);
  }

  override recvMsg(...[cmd, data]: Received): void {
    this.#showRed();
    const tab = this.#tabs.chosen;
    const shown = {
      [MsgCMD.TEAMARENA_HALLMSG]: [hallTab.players, false],
      [MsgCMD.TEAMARENA_FIGHTHALLMSG]: [hallTab.players, true],
      [MsgCMD.TEAMARENA_HALL1MSG]: [hallTab.teams, false],
      [MsgCMD.TEAMARENA_FIGHTTEAMMSG]: [hallTab.teams, true],
      [MsgCMD.TEAMARENA_HALL2MSG]: [hallTab.applications, false],
    }[cmd as number];
    // The list may belong to a tab that the player has left by now.
    if (!shown || shown[0] !== tab) return;
    this.#showsFriends = Boolean(shown[1]);
    this.#show(data as readonly HallEntry[]);
    if (this.#isRefreshed) TipsControl.show(T.TEAMARENA_45);
    this.#isRefreshed = false;
  }
  #show(entries: readonly HallEntry[]): void {
    const { hall: ofHall, friends } = names[this.#tabs.chosen];
    const [here, there] = this.#showsFriends ? [friends, ofHall] : [ofHall, friends];
    this.x_haoyouzhandui.label = there();
    this.x_hide2.text = T.ZANWU + here();
    this.x_hide2.visible = !entries.length;
    this.x_jujue.visible = this.#tabs.chosen === hallTab.applications && entries.length > 0;
    const { vScrollBar } = this.x_panel;
    const scrolled = vScrollBar.value;
    this.#clear();
    if (this.#tabs.chosen === hallTab.teams)
      EuiUtil.setListData(this.x_list, TeamArenaHallList2, entries as readonly HallTeam[]);
    else if (this.#tabs.chosen === hallTab.players)
      EuiUtil.setListData(this.x_list, TeamArenaHallList1, entries as readonly HallPlayer[]);
    else {
      this.#showApplications(entries);
      // Stays at the same place, because a player who has answered one entry goes on with the next.
      vScrollBar.value = Math.min(scrolled, vScrollBar.max);
    }
  }
  /** Shows teams and players in one column. Their rows differ in height, so no list can hold them. */
  #showApplications(entries: readonly HallEntry[]): void {
    for (const entry of entries) {
      const row = isTeam(entry) ? new TeamArenaHallList2() : new TeamArenaHallList1();
      this.x_panelBox.addChild(row);
      row.bindData(entry as HallTeam & HallPlayer);
    }
    this.x_panel.refresh();
  }
  #clear(): void {
    this.x_list.clear();
    for (const row of [...this.x_panelBox.children]) row.destroy();
    this.x_panel.refresh();
  }

  #search(): void {
    const found = hall().sousuo(typedWords(this.x_input.text), this.#tabs.chosen);
    if (!found) return;
    // The search looks through the whole hall, even while the list shows only friends.
    this.#showsFriends = false;
    this.#show(found);
  }
  #switchFriends(): void {
    if (this.#showsFriends) this.refresh();
    else hall().getHallByFriend(this.#tabs.chosen === hallTab.players ? friendList.players : friendList.teams);
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_sousuobtn) this.#search();
    else if (target === this.x_haoyouzhandui) this.#switchFriends();
    else if (target === this.x_jujue) hall().hallOperation(operation.refuseAll, 0);
    else if (target === this.x_shuaxin && this.#mayAsk()) {
      this.#isRefreshed = true;
      this.refresh();
    }
  }
}
registerView('TeamArenaHall', TeamArenaHall);
