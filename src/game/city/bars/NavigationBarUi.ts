import { MsgCMD, MsgCMDCore } from '../../../core/events.ts';
import type { EventId, Received } from '../../../core/Message.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { viewEvents } from '../../../ui/views/viewEvents.ts';
import { watchClock } from '../../common/watchClock.ts';
import type { FundPrompt } from '../../recharge/funds/StageFund.ts';
import { channel } from '../../social/chat/channels.ts';
import { mirrorBeside } from '../mirrorBeside.ts';
import { NavatBottomUi } from './NavatBottomUi.ts';
import { NavatTopUi } from './NavatTopUi.ts';

/** Both bars, which lie over every screen but the battle. */
export class NavigationBarUi extends sceneView('NavigationBar/NavigationBar') {
  readonly topUi = new NavatTopUi(this);
  readonly bottomUi = new NavatBottomUi(this);
  readonly #answers: { readonly [event: number]: () => void } = {
    [MsgCMD.ACTIVITY_SHOUZHAN]: () => {
      this.topUi.isDownActy = false;
    },
    [MsgCMD.RUSH_REALM_RED_NAV]: () => this.topUi.rushRealmRed(),
    [MsgCMD.GOOD_NUM_REFRESH]: () => this.#holdingsChanged(),
    [MsgCMD.TOP_UP_OK]: () => this.topUi.rushViewShow(),
    [MsgCMD.USERNAME_CHANGE]: () => this.#refreshAll(),
    [MsgCMD.RUSH_PLAYER_POWER]: () => this.topUi.refreshPower(),
    [MsgCMD.INIT_POWEROVER]: () => this.topUi.refreshPower(),
    [MsgCMD.RUSH_LEAD_RED]: () => this.bottomUi.leadRedRush(),
    [MsgCMD.RUSH_HERO_RED]: () => this.bottomUi.refreshRedDots(),
    [MsgCMD.FAVORABILITY_RED]: () => this.bottomUi.refreshRedDots(),
    [MsgCMD.RUSH_MAIL_RED]: () => this.bottomUi.refreshSocialDots(),
    [MsgCMD.FRIEND_SHUAXIN]: () => this.bottomUi.refreshSocialDots(),
    [MsgCMD.FRIEND_AWARD]: () => this.bottomUi.refreshSocialDots(),
    [MsgCMD.MARRIAGE_INIT]: () => this.bottomUi.refreshSocialDots(),
    [MsgCMD.CHAT_ADD_DATA]: () => this.bottomUi.refreshChatDot(),
    [MsgCMD.RETRIEVE_REFRESH]: () => this.bottomUi.initBtnShow(),
    [MsgCMD.FEATURE_OPENED]: () => this.bottomUi.initBtnShow(),
    [MsgCMD.AD_TIME_REFRESH]: () => this.bottomUi.refreshAdventureDot(),
    [MsgCMD.MYSTERYSTORE_MSG]: () => this.bottomUi.refreshRedDots(),
    [MsgCMD.PACK_RED]: () => this.bottomUi.refreshRedDots(),
    [MsgCMD.SERVERBOSS_MSG]: () => this.bottomUi.trialRefresh(),
    [MsgCMD.GUILD_BATTLE_RED]: () => this.bottomUi.guildRefresh(),
    [MsgCMD.GOLDOFFERING_REFRESH]: () => this.topUi.refreshRedDots(),
    [MsgCMD.PRIVILESTORE_RSH]: () => this.topUi.refreshRedDots(),
    [MsgCMD.HeavenWar_ALL_GET]: () => this.topUi.refreshRedDots(),
    [MsgCMD.GET_ALLACTIVITY_MSG]: () => {
      if (!this.#isCovered) this.bottomUi.mainViewShown();
    },
    [MsgCMDCore.OPEN_PANEL]: () => this.#windowOpened(),
    [MsgCMDCore.COST_PANEL]: () => this.#windowsClosed(),
  };

  /** Whether a window lies over the main view. */
  #isCovered = false;
  /** The player's level when the buttons of features were last worked out. */
  #level = 0;
  #fundPrompt: BaseSmallPanel | undefined;

  constructor() {
    super();
    mirrorBeside(this.x_topBg);
    mirrorBeside(this.x_bottomBg);
  }

  override init(): void {
    this.topUi.init();
    this.bottomUi.init();
    const { server_name = '' } = getInstance('SelectServiceService').nowService ?? {};
    this.bottomUi.showLine({ cmd: channel.system, text: T.CITY_WELCOME.replace('{0}', server_name) });
    for (const entry of getInstance('ChatService').getInfoLab()) this.bottomUi.showLine(entry);
  }
  override addViewHandler(): void {
    this.topUi.activityNode.start();
    this.topUi.activityNode.refreshHome();
    for (const event of Object.keys(this.#answers)) this.addMessage(Number(event) as EventId);
    this.addMessage(MsgCMD.CHAT_TICKER);
    this.addMessage(MsgCMD.SHOW_LEVEL_FUND_PANEL);
    viewEvents.on('popupClosed', this.#somethingClosed, this);
    TimeUtil.addTimer(this);
    watchClock(this, this.#lookAround);
    // A player who taps right after his arrival may have opened a window before the bars hear of such events.
    if (getInstance('PanelControl').selectControl) this.#windowOpened();
  }
  override removeViewHandler(): void {
    this.topUi.activityNode.end();
    viewEvents.offOwner(this);
  }

  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.CHAT_TICKER) this.bottomUi.showLine(data);
    else if (cmd === MsgCMD.SHOW_LEVEL_FUND_PANEL) this.#promptFund(data);
    else this.#answers[cmd]?.();
  }
  /** The prompt is about the checkpoint that was just cleared, so it comes even before a new level. */
  #promptFund(prompt: FundPrompt): void {
    getInstance('ViewControl').addInTurn(() => {
      this.#fundPrompt = makeView('LevelFundPanel', prompt);
      return this.#fundPrompt;
    }, true);
  }
  #windowOpened(): void {
    this.#isCovered = true;
    this.bottomUi.windowOpened();
  }
  #windowsClosed(): void {
    this.#isCovered = false;
    this.refreshHome();
    this.bottomUi.mainViewShown();
    this.#somethingClosed();
  }
  /** Players do most things in windows, so all red dots are worked out anew when one has closed. */
  #somethingClosed(): void {
    timer.callLater(this, this.#refreshAll);
  }
  /** Something was gained or spent. A new level may open features, so then everything redraws. */
  #holdingsChanged(): void {
    if (getInstance('UserDataModel').userLv === this.#level) this.topUi.rushViewShow();
    else this.#refreshAll();
  }
  #refreshAll(): void {
    this.#level = getInstance('UserDataModel').userLv;
    this.topUi.rushViewShow();
    this.bottomUi.changeSex();
    this.bottomUi.initBtnShow();
    this.bottomUi.refreshRedDots();
  }

  #lookAround(): void {
    this.bottomUi.refreshClockDots();
    getInstance('PanelControl').refreshRed();
  }

  upDate(): void {
    this.bottomUi.firstPlace.upDate();
  }
  override touchTapHandler(touch: Touch): void {
    this.bottomUi.touchTapHandler(touch);
    this.topUi.touchTapHandler(touch);
  }

  // ---- shown and hidden

  setTopVis(visible: boolean): void {
    this.x_top.visible = visible;
    this.refreshHome();
  }
  setBottomVis(visible: boolean): void {
    this.x_bottom.visible = visible;
    this.x_cultivateSp.visible = visible;
    this.refreshHome();
  }
  /** The icons of activities, the row above the bottom bar and the buttons at the edges make room for windows. */
  refreshHome(): void {
    this.activitySp.visible = this.x_top.visible && !this.#isCovered;
    this.x_home.visible = this.getBottomVis() && !this.#isCovered && !this.bottomUi.isCultivateOpen;
  }
  getBottomVis(): boolean {
    return this.x_bottom.visible;
  }
  /** Hiding the bars closes the level fund's pop-up. Showing them again doesn't open it. */
  setLevelFudnVis(visible: boolean): void {
    if (!visible && this.#fundPrompt?.parent) this.#fundPrompt.cost();
  }
  /** Shows or hides the buttons of chat, mail and bag. */
  setChatVis(visible: boolean, _mainView: number): void {
    for (const it of [this.chatBtn, this.mailBtn, this.x_packBox]) it.visible = visible;
    this.bottomUi.setVisCultivate(false);
  }
}
register('NavigationBarUi', NavigationBarUi);
