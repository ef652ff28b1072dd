/*
 * Shows the player's card and lets him change his settings from it. initData fills every part
 * once; after that, messages redraw only the parts they concern, and taps are looked up in a map
 * from node to action. The slider works on deploy.scale, which is shared with the rest of the
 * game: dragging changes the number, and letting go applies it to the screen.
 */
import { clamp } from '../../../core/clamp.ts';
import { deploy } from '../../../core/deploy.ts';
import { MsgCMD, MsgCMDCore } from '../../../core/events.ts';
import type { EventId, Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { store } from '../../../engine/storage.ts';
import { applyFit } from '../../../login/screenFit.ts';
import { Sound } from '../../../ui/Sound.ts';
import { stage } from '../../../ui/stage.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { getExpWidth } from './getExpWidth.ts';
import { SetMyHeroList } from './heroCells.ts';

/** The feature that opens the avatar frames. */
const FRAMES = 43;
/** Whether a frame or a chat bubble can be activated, and the player has unlocked their panel. */
export const isCardRed = (): boolean =>
  getInstance('OpenService').isCanOpen(FRAMES, false) &&
  (getInstance('SelfAvaterBorderService').getIconBtnRed() || getInstance('ChatBubbleService').getRed());
/** The slider that fits the game to the screen: where the middle of its knob can stand, and the length of its bar. */
const FIT = { from: 182, to: 596, bar: 459 } as const;
/**
 * The width of the bar when the level is full.
 */
const EXPERIENCE_BAR = 540;

/**
 * After these the name and the head are drawn again as well; after those in reds only the red mark
 * is.
 */
const heads: readonly EventId[] = [MsgCMD.SELFAVATERBORDER_DRESS, MsgCMD.SELFAVATERBORDER_REFRESHUPDATE];
const reds = [MsgCMD.SELFAVATERBORDER_UNLOCK, MsgCMD.SELFAVATERBORDER_GET_MSG, MsgCMD.CHATBUBBLE_GET_MSG];

/** The player's own card, with all that he can set. */
export class SetUser extends smallPanel('SetUser/SetUser') {
  /**
   * The nodes are read while the card is being built, so the base class must have made them by
   * then. A new button needs only an entry here.
   */
  readonly #taps = new Map<unknown, () => void>([
    [this.x_chatBg1, () => this.#toggleMusic()],
    [this.x_chatBg2, () => this.#toggleEffects()],
    [this.x_btn1, () => getInstance('ViewControl').addSmallPanel(makeView('SetUserName'))],
    [this.x_btn2, () => getInstance('ViewControl').addSmallPanel(makeView('SetUserChange'))],
    [this.x_btn3, () => getInstance('ViewControl').addSmallPanel(makeView('SetUserBack'))],
    [this.x_btn4, () => this.setServie()],
    [this.x_updateBiankuang, () => this.#openFrames()],
    [this.x_copyBtn, () => this.#copyId()],
  ]);

  /**
   * Can't run from the base class's constructor: the private methods it calls exist only once that
   * has returned.
   */
  override initData(): void {
    const player = getInstance('UserDataModel');
    this.x_uid.text = `UID: ${player.user_id}`;
    this.x_fntRunTime.rushFntHBox(this.x_vipBox, player.vip, FntCMD.VIP1);
    this.x_realm.text = getInstance('LeadRealmService').getConfig()?.realmName || T.ZANWU;
    // Without a guild, or while its name is still empty, the placeholder stands here.
    this.x_guild.text = (player.association && getInstance('GuildHallService').name) || T.ZANWU;
    this.#showWho();
    this.#showDivision();
    this.#showRed();
    this.#showExperience();
    this.#showLineUp();
    this.#showSwitches();
    // Turns the scale back into a place for the knob: 0.5 gives 182 + 0.5 * 414 = 389.
    this.#showFit(FIT.from + deploy.scale * (FIT.to - FIT.from));
  }
  override addViewHandler(): void {
    this.addMessage(...heads, ...reds, MsgCMD.USERNAME_CHANGE, MsgCMD.RANK_MATCH_GET_MSG, MsgCMD.GOOD_NUM_REFRESH);
    this.addMessage(MsgCMDCore.REMOVE_AGAIN_LOGIN);
    this.x_fitKnob.on('move', this.#drag, this).on('release', this.#letGo, this);
    // Asks for the division only if it isn't known yet. Until the answer comes, the card shows
    // division 1.
    if (!getInstance('RankMatchService').userRankingDw) getInstance('RankMatchService').getMsg();
  }

  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMDCore.REMOVE_AGAIN_LOGIN) this.cost();
    else if (cmd === MsgCMD.RANK_MATCH_GET_MSG) this.#showDivision();
    else if (cmd === MsgCMD.GOOD_NUM_REFRESH) this.#showExperience();
    else {
      // Only messages about the name, frames or bubbles are left here. All of them refresh the red
      // mark, but not all touch the head.
      if (cmd === MsgCMD.USERNAME_CHANGE || heads.includes(cmd)) this.#showWho();
      this.#showRed();
    }
  }
  override touchTapHandler({ target }: Touch): void {
    // A tap on anything that isn't in the map does nothing.
    this.#taps.get(target)?.();
  }

  // ---- what the card shows

  #showWho(): void {
    const player = getInstance('UserDataModel');
    this.x_name.text = player.petName;
    this.x_head.initHead(player.getMyHead(), player.dressHeadFrame);
  }
  #showRed(): void {
    this.x_bkRed.visible = isCardRed();
  }
  #showDivision(): void {
    const league = getInstance('RankMatchService');
    // A division of 0 or none is shown as the first one.
    this.x_division.text = league.getRankName(league.userRankingDw || 1) || T.ZANWU;
  }
  #showExperience(): void {
    // Without figures both numbers are 0, and the check below keeps the bar empty where it would
    // otherwise divide by zero. 50 of 200 fill 135 of the 540; more than enough fills no more than
    // the whole bar.
    const { exp, exp1 } = getExpWidth() ?? { exp: 0, exp1: 0 };
    const player = getInstance('UserDataModel');
    this.x_lv.text = player.userLv;
    this.x_expBar.width = EXPERIENCE_BAR * (exp1 ? Math.min(1, exp / exp1) : 0);
    const isLast = player.userLv >= player.getMaxLv();
    this.x_expLab.text = isLast ? T.MAX_LEVEL : `${Tools.digitalConversion(exp)}/${Tools.digitalConversion(exp1)}`;
  }
  #showLineUp(): void {
    const team = getInstance('SetUserService').handleMyTeam();
    this.x_noHero.visible = team.length === 0;
    EuiUtil.setListData(this.x_heroList, SetMyHeroList, team);
  }

  // ---- what the player sets

  #showSwitches(): void {
    this.x_chatGou1.visible = Sound.isBGM;
    this.x_chatGou2.visible = Sound.isEffect;
  }
  #toggleMusic(): void {
    // Takes the new state as text, "0" or "1". The ticks are drawn afterwards because they read
    // the state from Sound.
    Sound.setIsBGM(Sound.isBGM ? '0' : '1');
    this.#showSwitches();
  }
  #toggleEffects(): void {
    Sound.isEffect = !Sound.isEffect;
    // Setting the flag and storing it are two steps here, and both are needed for the choice to be
    // kept.
    store('isEffect', Sound.isEffect ? '1' : '0');
    this.#showSwitches();
  }

  /** Whether the player is moving the knob. */
  #isDragging = false;
  #drag({ stageX, stageY }: Touch): void {
    // The touch comes in stage coordinates, while FIT is measured inside the card.
    const { x } = this.globalToLocal({ x: stageX, y: stageY });
    const at = clamp(x, FIT.from, FIT.to);
    this.#isDragging = true;
    // Has to be set before #showFit, which takes the length of the bar from it. With the knob at
    // 389 the scale is 207 / 414 = 0.5, and the bar is 229.5 long.
    deploy.scale = (at - FIT.from) / (FIT.to - FIT.from);
    this.#showFit(at);
  }
  #letGo(): void {
    // The screen is fitted once, at the end of a drag and not at each move. A mere tap on the knob
    // changes nothing.
    if (this.#isDragging) applyFit();
    this.#isDragging = false;
  }
  #showFit(at: number): void {
    this.x_fitKnob.x = at;
    this.x_fitBar.width = FIT.bar * deploy.scale;
  }

  #openFrames(): void {
    if (getInstance('OpenService').isCanOpen(FRAMES, true))
      getInstance('ViewControl').addSmallPanel(makeView('SelfAvaterBorder'));
  }
  #copyId(): void {
    Tools.copyTxt(String(getInstance('UserDataModel').user_id));
    TipsControl.show(T.COPIED);
  }
  /** Back to the list of servers. */
  setServie(): void {
    // The list goes straight onto the stage and the card stays open; it closes when
    // REMOVE_AGAIN_LOGIN arrives.
    const choice = makeView('SelectServiceUi', false, false);
    choice.selectAgain();
    stage.addChild(choice);
  }
}
registerView('SetUser', SetUser);
