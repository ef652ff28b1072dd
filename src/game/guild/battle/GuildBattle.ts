/*
 * Shows the guild's rank, its results and the season's dates, and leads on to the battle when
 * there is one to join. Opening the view draws what the service holds already, then asks for fresh
 * figures; the messages that follow redraw it or open the next panel instead. A timer keeps the
 * countdown current between messages. The view stores nothing itself: each redraw reads the
 * services again.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime_day1, alltime0 } from '../../../core/timeFormats.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { goTo } from '../../city/places.ts';
import { untilTold } from '../../common/untilTold.ts';
import { showRules } from '../../lead/showLead.ts';
import { plainAttack } from './lineups.ts';

/**
 * Looked up at each use, so the service needn't be registered yet when this module loads.
 */
const battle = () => getInstance('GuildBattleService');
const views = () => getInstance('ViewControl');

/** The season of the guild battle, with buttons to all its other screens. */
export class GuildBattle extends sceneView('GuildBattle/GuildBattle') {
  override init(): void {
    untilTold(() => battle().told.isKnown, this.x_grade, this.x_figures, this.x_season);
    // Drops an attack that was planned but not begun. Otherwise saving a line-up from here, where
    // the player can open the line-up screen too, could still start that attack.
    getInstance('GuildBattleAttacks').delEmenyInfo();
    this.x_guildName.text = battle().getMyName();
    onTap(this.x_explain, () => showRules(T.GUILDBATTLE_RULES));
    onTap(this.x_rankBtn, () => views().addSmallPanel(makeView('GuildBattleRank')));
    onTap(this.x_fightAward, () => views().addSmallPanel(makeView('GuildBattleResult')));
    onTap(this.x_rankAward, () => views().addSmallPanel(makeView('GuildBattleRankAward')));
    onTap(this.x_lookBtn, () => views().addSmallPanel(makeView('GuildBattleEnemyRecord')));
    onTap(this.x_battleBtn, () => views().addPanel('HeroDmblControl', plainAttack));
    onTap(this.x_yanWuBtn, () => goTo('sectTournament'));
    onTap(this.x_challengeBtn, () => this.#challenge());
    this.rushOpenView();
    this.rushBtnRed();
    this.upDate();
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.GUILDBATTLE_GETMSG,
      MsgCMD.GUILDBATTLE_OVER,
      MsgCMD.GUILD_BATTLE_RED,
      MsgCMD.BATTLE_FIGHT_OVER,
      MsgCMD.KICK_SHOW_LIST,
    );
    // Calls `upDate` once a second, which keeps the remaining time running down.
    TimeUtil.addTimer(this);
    // Comes after the subscription above, so that the view is already listening when the answer is
    // announced.
    battle().getMsg();
  }
  /**
   * News of the season or of its end reaches the last branch, where the view is redrawn only if
   * the player isn't led on to another panel.
   */
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.KICK_SHOW_LIST) battle().showGuildList();
    else if (cmd === MsgCMD.GUILD_BATTLE_RED) this.rushBtnRed();
    // The season's figures count the battle that has just ended, so they are asked for again.
    else if (cmd === MsgCMD.BATTLE_FIGHT_OVER) battle().getMsg();
    else if (!this.#leadOn()) {
      this.rushOpenView();
      this.rushBtnRed();
      this.upDate();
    }
  }

  /** Opens the map or the preparation if the guild takes part, no pop-up is open and the player hasn't just left it. */
  #leadOn(): boolean {
    const { isReOpen, planViewCost } = battle();
    // Each phase has its own mark for having been left: `isReOpen` counts during the fight,
    // `planViewCost` before it. Without them, the next message would send the player straight back
    // to the panel that he has just closed.
    const staysHere = (battle().isFighting() ? isReOpen : planViewCost) || views().smallPanel.numChildren > 0;
    // `lastPanel` must be this view, so a message that arrives while another panel is in front
    // doesn't open one over it.
    if (!battle().getPlanInfo().isHaveTerm || staysHere || BaseControl.lastPanel !== this) return false;
    this.#challenge();
    return true;
  }
  #challenge(): void {
    // The button can be tapped by a guild that isn't taking part, so this is checked here as well
    // as in `#leadOn`.
    if (!battle().getPlanInfo().isHaveTerm) TipsControl.show(T.GUILDBATTLE_LEFT_OUT);
    else views().addPanel(battle().isFighting() ? 'GuildBattleFightControl' : 'GuildBattleOpenControl');
  }

  /**
   * Fills in everything that changes only with news from the server; what depends on the clock is
   * left to `upDate`.
   */
  rushOpenView(): void {
    const { exp, wid, isMax, name, image, icon, award } = battle().getLvData();
    this.x_guildName.text = battle().getMyName();
    this.x_speed.rushFntHBox(this.x_speedBox, exp, FntCMD.PROP_WHITE, FntCMD.MIDDLE, FntCMD.CENTER);
    this.x_prog.width = wid;
    this.x_lab3.text = isMax ? T.DANGQIANDUANWEIWEI : T.GUILDBATTLE6;
    this.x_rankLab.text = name;
    this.x_rankImg.skin = image;
    this.x_icon.skin = icon;
    this.x_awardList.show(award);
    const { winning, integral, continuity, mvp, rank } = battle().getPlanInfo();
    this.x_winning.text = winning;
    this.x_integral.text = integral;
    this.x_continuity.text = continuity;
    this.x_mvp.text = mvp;
    this.x_rankNum.text = rank;
  }
  upDate(): void {
    const { openTime, overTime } = battle().getPlanInfo();
    // A season counts as planned only if both times are set. With `openTime` 0 the texts say that
    // none is open, whatever `overTime` holds.
    const [isPlanned, left] = [openTime > 0 && overTime > 0, overTime - TimeUtil.now()];
    // Once the end has passed, `left` is zero or less and the countdown goes blank, while the line
    // below still shows the season's dates.
    this.x_overTime.text = isPlanned && left > 0 ? `(${T.GUILDBATTLE25}${alltime_day1(left)})` : '';
    this.x_timeLab.text = isPlanned ? `${alltime0(openTime)}-${alltime0(overTime)}` : T.ZANWEIKAIQI;
    this.x_speedLab.text = isPlanned ? T.GUILDBATTLE10 : T.ZANWUSAICHENG;
    // Read again on every tick, so this dot doesn't wait for a message.
    this.x_yanWuRed.visible = getInstance('PublicGame2Fun').yanWuRed();
  }
  rushBtnRed(): void {
    // Outside the fighting phase the dot stays hidden, whatever `getNumRedPoint` would say.
    this.x_challengeRed.visible = battle().isFighting() && battle().getNumRedPoint();
    // Lit while the player is among those who may open a chest and hasn't opened one. The chests
    // announce each change with `GUILD_BATTLE_RED`, which leads back here.
    this.x_fightAwardRed.visible = getInstance('GuildBattleBoxes').getBoxRedPoint();
  }
}
registerView('GuildBattle', GuildBattle);
