import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { getStrLength } from '../../../core/words.ts';
import type { Node } from '../../../engine/Node.ts';
import { beginningOf } from '../../../engine/text/letters.ts';
import { ADVENTURE, CITY } from '../../../ui/mainViews.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { type DB, DBManager } from '../../../ui/widgets/DB.ts';
import type { TickerEntry } from '../../social/chat/ChatService.ts';
import { channel, channelOf } from '../../social/chat/channels.ts';
import { goTo, isPlaceOpen, isWaitingAt, type Place } from '../places.ts';
import { CultivateItem } from './CultivateItem.ts';
import { FirstPlaceBanner } from './FirstPlaceBanner.ts';
import type { Bars } from './layout.ts';
import { cultivation, redDots } from './redDots.ts';

/** The features of the trials. While none of them is open, the button of the trials is grey. */
const TRIALS = [6, 7, 29, 30, 40, 49, 11, 51, 48, 57] as const;

/** The main buttons, by their order in the bar. */
const main = { city: 0, heroes: 1, lead: 2, adventure: 3, cultivation: 4, trials: 5, guild: 6 } as const;
/** Windows that always belong to one main button, by the name of their tabs, or else of their control. */
const mainOfWindow: Readonly<Record<string, number>> = {
  HeroMainControl: main.heroes,
  hero: main.heroes,
  lead: main.lead,
  MountParkControl: main.cultivation,
  MountControl: main.cultivation,
  TalismanControl: main.cultivation,
  relics: main.cultivation,
  ZiNvControl: main.cultivation,
  SoulService: main.cultivation,
  machines: main.cultivation,
  totems: main.cultivation,
  codex: main.cultivation,
  GuildListControl: main.guild,
  GuildkControl: main.guild,
  GuildHallControl: main.guild,
  TrialControl: main.trials,
};

const STEP = 103.3;
const FIRST_X = 50;
const SLIDE_MS = 120;
const SIGN = { size: 48, y: 18, color: '#ffffff' } as const;
const SLOT = { width: 100, height: 88 } as const;
const CHOSEN_SIGN = { size: 56, y: 4, color: '#ffe9a6' } as const;

/** The outline in which a main button takes taps: its whole slot in the bar, and not only the icon. */
function slotAround(size: number, y: number): number[] {
  const [left, right] = [(size - SLOT.width) / 2, (size + SLOT.width) / 2];
  return [left, -y, right, -y, right, SLOT.height - y, left, SLOT.height - y];
}

/** The foot of the column of buttons at the left edge. The lowest one stands a step above it. */
const EDGE_FOOT = 85;
const EDGE_STEP = 75;
const LONGEST_LINE = 16;
const HALF_LINE = 12;
const FADE_MS = 250;

type BottomBars = Bars & { refreshHome(): void };

/** The bottom bar: where players go, and what waits for them there. */
export class NavatBottomUi {
  readonly ui: BottomBars;
  readonly firstPlace: FirstPlaceBanner;
  isCultivateOpen = false;
  btnEffect: DB | undefined;
  readonly #taps: ReadonlyMap<Node, () => void>;
  #hasChat = false;
  readonly #lineBottom: number;
  /** The main button whose tap is just being answered. A window that opens now belongs to it. */
  #tappedMain: number | undefined;

  constructor(ui: BottomBars) {
    this.ui = ui;
    this.firstPlace = new FirstPlaceBanner(ui);
    this.#lineBottom = ui.x_xiTongBox.bottom ?? 0;
    const places: readonly (readonly [Node, Place])[] = [
      [ui.heroBtn, 'heroes'],
      [ui.mainHero, 'lead'],
      [ui.adventureBtn, 'adventure'],
      [ui.factionBtn, 'guild'],
      [ui.chatBtn, 'chat'],
      [ui.mailBtn, 'mail'],
      [ui.x_packBtn, 'bag'],
      [ui.x_friendBtn, 'friends'],
      [ui.x_rank, 'ranks'],
      [ui.x_marriage, 'marriage'],
      [ui.x_favorability, 'affinity'],
      [ui.x_littleMaid, 'assistant'],
      [ui.x_retrieveBtn, 'retrieval'],
    ];
    this.#taps = new Map<Node, () => void>([
      ...places.map(([button, place]) => [button, () => goTo(place)] as const),
      [ui.mainCityBtn, () => getInstance('ViewControl').setMainView(CITY)],
      [ui.x_equipFgBtn, () => this.setVisCultivate(!this.isCultivateOpen)],
      [ui.secretBtn, () => this.getMjGray(true) && goTo('trials')],
      [ui.x_openRank, () => this.firstPlace.closeFirstPanel()],
      [ui.x_featureforetell, () => getInstance('FeatureforetellService').open()],
    ]);
  }
  /** The seven main buttons in their order. */
  get #mains(): readonly Node[] {
    const { ui } = this;
    return [ui.mainCityBtn, ui.heroBtn, ui.mainHero, ui.adventureBtn, ui.x_equipFgBtn, ui.secretBtn, ui.factionBtn];
  }

  init(): void {
    const { ui } = this;
    ui.selectImg.x = FIRST_X;
    ui.x_equipFgBtn.isToggle = true;
    this.setVisCultivate(false);
    this.initBtnShow();
    this.changeSex();
    this.firstPlace.initRankShow();
    this.refreshRedDots();
    this.btnEffect = DBManager.createDragonByName('NavigationBar/maoxiantubiao.sk');
    this.btnEffect.pos(54, 100);
    this.btnEffect.mouseEnabled = false;
    ui.adventureBtn.addChild(this.btnEffect);
    this.btnEffect.play('stand');
  }

  touchTapHandler({ target }: { target: Node }): void {
    const tapped = this.#mains.indexOf(target);
    if (tapped >= 0) this.#tappedMain = tapped;
    if (target !== this.ui.x_equipFgBtn) this.setVisCultivate(false);
    this.#taps.get(target)?.();
    if (tapped >= 0) this.#tappedMain = undefined;
  }

  // ---- the chosen button

  /** Marks the main button to which the new window belongs, or else the one that has opened it. */
  windowOpened(): void {
    this.setVisCultivate(false);
    const tab = getInstance('PanelControl').selectControl?.panelInfo;
    const chosen = (tab && mainOfWindow[tab.tabIndex ?? tab.control]) ?? this.#tappedMain;
    if (chosen !== undefined) this.#choose(chosen);
  }
  mainViewShown(): void {
    this.#choose(getInstance('ViewControl').viewType === ADVENTURE ? main.adventure : main.city);
  }
  #choose(chosen: number): void {
    const { selectImg } = this.ui;
    TweenManager.removeByTarget(selectImg);
    TweenManager.get(selectImg).to({ x: FIRST_X + STEP * chosen }, SLIDE_MS);
    for (const [i, button] of this.#mains.entries()) {
      const { size, y, color } = i === chosen ? CHOSEN_SIGN : SIGN;
      this.#captions[i]!.color = color;
      if (button === this.ui.adventureBtn) continue;
      button.size(size, size).pos(Math.round(FIRST_X + STEP * i) - size / 2, y);
      button.hitPolygon = slotAround(size, y);
    }
  }
  get #captions() {
    const { ui } = this;
    return [ui.x_mainLab0, ui.x_mainLab1, ui.x_mainLab2, ui.x_mainLab3, ui.x_mainLab4, ui.x_mainLab5, ui.x_mainLab6];
  }

  // ---- buttons that come with their features

  initBtnShow(): void {
    const { ui } = this;
    ui.x_favorability.visible = isPlaceOpen('affinity');
    ui.x_friendBtn.visible = isPlaceOpen('friends');
    ui.x_rank.visible = isPlaceOpen('ranks');
    ui.x_marriage.visible = isPlaceOpen('marriage');
    ui.x_retrieveBtn.visible = isPlaceOpen('retrieval') && getInstance('RetrieveService').isVisBtn();
    ui.x_littleMaid.visible = isPlaceOpen('assistant');
    ui.x_xsgl.visible = false;
    let y = EDGE_FOOT;
    for (const button of [ui.x_marriage, ui.x_friendBtn, ui.x_favorability]) {
      if (button.visible) y -= EDGE_STEP;
      button.y = y;
    }
    if (ui.x_favorability.visible) getInstance('PublicGame2Fun').openFavorability();
    this.getMjGray();
    this.featureforetell();
  }

  /** Shows the next feature that will open. */
  featureforetell(): void {
    const { x_featureforetell: entry, x_featureforetellYG: badge, x_featureforetellLab: words } = this.ui;
    const { icon, txt } = getInstance('FeatureforetellService').getNextOpenInfo();
    entry.skin = icon;
    entry.visible = icon !== '';
    badge.visible = icon !== '';
    words.visible = false;
    words.text = txt;
    words.x = words.width <= 128 ? entry.x + (entry.width - words.width) / 2 : entry.x - 10;
  }

  /** Greys the button of the trials while none is open. With `isTip`, the player reads what the first one needs. */
  getMjGray(isTip = false): boolean {
    if (isTip && !isPlaceOpen('trials', true)) return false;
    const isOpen = TRIALS.some((id) => getInstance('OpenService').isCanOpen(id));
    this.ui.secretBtn.gray = !isOpen;
    return isOpen;
  }
  /** The crown of a lady differs from that of a gentleman. */
  changeSex(): void {
    this.ui.mainHero.skin = `NavigationBar/mainHero${getInstance('UserDataModel').sexId === 1 ? '' : '0'}.png`;
  }

  // ---- red dots

  /** Called again and again, because the idle chest fills by the clock. */
  refreshAdventureDot(): void {
    this.ui.x_maoXianRed.visible = isWaitingAt('adventure');
  }
  refreshRedDots(): void {
    const { ui } = this;
    this.leadRedRush();
    this.cityRefresh();
    this.trialRefresh();
    this.refreshSocialDots();
    ui.x_heroRed.visible = redDots.heroes();
    this.refreshAdventureDot();
    ui.x_cultivateRed.visible = redDots.cultivation();
    this.guildRefresh();
    ui.x_packRed.visible = isWaitingAt('bag');
    ui.x_rankRed.visible = isWaitingAt('ranks');
    ui.x_favorabilityRed.visible = isWaitingAt('affinity');
  }
  refreshSocialDots(): void {
    const { ui } = this;
    ui.x_mailRed.visible = isWaitingAt('mail');
    ui.x_marriageRed.visible = isWaitingAt('marriage');
    ui.x_friendRed.visible = isWaitingAt('friends');
    this.refreshChatDot();
  }
  refreshChatDot(): void {
    this.ui.x_chatRed.visible = isWaitingAt('chat');
  }
  leadRedRush(): void {
    this.ui.x_leadRed.visible = redDots.lead();
    Message.send(MsgCMD.RUSH_REALM_RED_NAV);
  }
  cityRefresh(): void {
    this.ui.x_cityRed.visible = redDots.city();
  }
  trialRefresh(): void {
    this.ui.x_trialRed.visible = redDots.trials();
  }
  guildRefresh(): void {
    this.ui.x_guildRed.visible = isWaitingAt('guild');
  }
  /** Red dots that the clock alone can light, such as when something is forged or a boss comes back. */
  refreshClockDots(): void {
    this.ui.x_favorabilityRed.visible = isWaitingAt('affinity');
    this.cityRefresh();
    this.trialRefresh();
    this.guildRefresh();
  }

  // ---- the row above the bar

  /** Opens the cultivation menu in place of the chat, or closes it. */
  setVisCultivate(visible: boolean): void {
    const { ui } = this;
    this.isCultivateOpen = visible;
    for (const it of [ui.x_cultivateList, ui.x_cultivateBgImg, ui.x_cultivateArow]) it.visible = visible;
    this.#showLines();
    ui.refreshHome();
    if (!visible) return;
    // Brings the menu to the front: the tabs of a window have come into the bars later, and would cover it.
    ui.addChild(ui.x_cultivateSp);
    EuiUtil.setListData(ui.x_cultivateList, CultivateItem, cultivation, false);
  }
  #showLines(): void {
    const { ui } = this;
    const showsChat = !this.isCultivateOpen && ui.chatBtn.visible;
    ui.x_chatBox.visible = showsChat && this.#hasChat;
    ui.x_xiTongBox.visible = showsChat;
    // A single line stands in the middle.
    ui.x_xiTongBox.bottom = this.#lineBottom - (this.#hasChat ? 0 : HALF_LINE);
  }
  /** The row shows the last notice of the game, and below it what was said last in any channel. */
  showLine({ cmd, name, text }: TickerEntry): void {
    const { ui } = this;
    const isNotice = cmd === channel.system;
    const [line, label, words] = isNotice
      ? [ui.x_xiTongBox, ui.x_xiTongTag, ui.x_xiTongLab]
      : [ui.x_chatBox, ui.x_chatTag, ui.x_chatLab];
    label.text = T[channelOf(cmd).name];
    words.text = this.getTexByLength(name ? `${name}：${text}` : text);
    const wasShown = line.visible;
    this.#hasChat ||= !isNotice;
    this.#showLines();
    if (wasShown || !line.visible) return;
    line.alpha = 0;
    TweenManager.get(line).to({ alpha: 1 }, FADE_MS);
  }
  getTexByLength(text: string): string {
    return getStrLength(text) > LONGEST_LINE ? `${beginningOf(text, LONGEST_LINE)}...` : text;
  }
}
