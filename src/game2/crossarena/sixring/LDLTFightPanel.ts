/*
 * Draws what the season and fight services hold and turns taps into calls on them. Opening asks
 * for the attack teams and the season, then draws at once from what is already known. Replies land
 * in the services, which announce them with messages, and `recvMsg` redraws the parts concerned.
 * Taps on targets and boxes go through an early-tap helper, since the season may still be on its
 * way.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, getInstance2, makeView, register, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { costItems } from '../../../game/common/cost.ts';
import { EarlyTap } from '../../../game/common/EarlyTap.ts';
import { showFigure } from '../../../game/common/podium.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { openCrossShop } from '../../../game/crossarena/DroiyanShopService.ts';
import type { RankArenaInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { BOXES } from './LDLTService.ts';
import { teamRowOf } from './npcs.ts';
import { barWidth } from './season.ts';
import { setType } from './teams.ts';

const season = () => getInstance2('LDLTService');
const fights = () => getInstance2('LDLTFightService');

/** The main screen of the six-ring arena: three targets, and the boxes for a day's challenges. */
export class LDLTFightPanel extends sceneView('Game2/LDLT/LDLTFightPanel') {
  #hasTargets = false;
  /**
   * `knowsTargets` is false before the season arrives and also during a target refresh. In the
   * second case the season may still be fresh, and then `ask` sends nothing.
   */
  readonly #tap = new EarlyTap(this, () => ({ isKnown: season().knowsTargets, ask: () => this.#askForSeason() }));

  override init(): void {
    for (const [i, button] of family(this, 'x_fightBtn').entries()) {
      // The target is looked up inside the action, so it is the one listed when the action runs. A
      // place without one yields undefined, for which `enterPrepare` uses 0.
      onTap(button, () => this.#tap.take(() => fights().enterPrepare(season().targetMsg[i]?.userId)));
    }
    for (const id of BOXES) onTap(family(this, 'x_box')[id - 1]!, () => this.#tap.take(() => season().getAwardBox(id)));
    for (const name of ['x_name', 'x_grade', 'x_userPowerNum'] as const) {
      for (const node of family(this, name)) node.text = '';
    }
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.LDLT_MSG,
      MsgCMD.LDLT_RESH_TAR,
      MsgCMD.LDLT_RECBOX,
      MsgCMD.LDLT_BUY_PROP,
      MsgCMD.RUSH_PLAYER_POWER,
    );
    TimeUtil.addTimer(this);
    fights().load(setType.attack);
    this.#askForSeason();
    // Has to come before `#showAll`, which reaches `#findTargets` through `refresh` and `upDate`;
    // a flag left from the last opening would suppress the request.
    this.#hasTargets = false;
    this.#showAll();
  }
  #askForSeason(): void {
    if (!season().told.isFresh) season().getMsg();
  }
  /** Asks for new targets once each time that the window opens, and once when the hours begin while it is open. */
  #findTargets(): void {
    // Cleared outside the hours so that the first call within them asks. Checking the hours and
    // the running fight here also keeps the season's `refreshTar` from showing its refusal tips
    // unasked.
    if (!season().isCanFightByTime()) this.#hasTargets = false;
    else if (!this.#hasTargets && !fights().getFighting()) {
      // Set before sending, so further calls don't ask again while the reply is out. A refusal
      // leaves it set too.
      this.#hasTargets = true;
      season().refreshTar();
    }
  }
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.LDLT_RESH_TAR) this.refreshTar();
    else if (event === MsgCMD.LDLT_RECBOX) this.refreshBox();
    else if (event === MsgCMD.LDLT_BUY_PROP) this.refreshProp();
    else if (event === MsgCMD.RUSH_PLAYER_POWER) this.refresh();
    else this.#showAll();
  }
  #showAll(): void {
    this.refresh();
    this.refreshBox();
    this.refreshTar();
  }

  refresh(): void {
    const { myRank, myJiFen } = season();
    this.x_rankNum.text = myRank > 0 ? myRank : T.NO_RANK;
    this.x_gradeNum.text = myJiFen;
    this.x_powerNum.text = digitalConversion(getInstance('PowerUtil').getPlayerPower());
    this.x_check.visible = fights().isFastFight;
    this.x_nextVersionNum.text = season().getNextTime();
    this.refreshProp();
    this.upDate();
  }
  /**
   * Also runs after a challenge, because the fight service sends `LDLT_BUY_PROP` when the reply
   * names a cost. Just the first item of the cost is shown; without one the icon is empty and the
   * price 0.
   */
  refreshProp(): void {
    const [ticket] = costItems(season().atkCost);
    const icon = ticket?.smallIcon ?? '';
    for (const node of [this.x_icon, ...family(this, 'x_costIcon')]) node.skin = icon;
    for (const node of family(this, 'x_costNum')) node.text = ticket?.num ?? 0;
    this.x_myNum.text = digitalConversion(ticket?.myNum);
  }
  upDate(): void {
    const { str, time } = season().getTimeStr();
    this.x_startLab.text = str;
    this.x_startNum.text = time;
    this.#findTargets();
  }

  /** Shows the targets. While new ones are on their way, the old ones stay. */
  refreshTar(): void {
    if (!season().knowsTargets) return;
    for (const [i, target] of season().targetMsg.slice(0, 3).entries()) this.#showTarget(i, target);
  }
  #showTarget(i: number, target: RankArenaInfo): void {
    const row = teamRowOf(target.userId);
    // A negative id stands for a team of the computer: row 7 has the id -7. If no row is found,
    // the place keeps what it showed.
    if (target.userId < 0 && !row) return;
    // Teams of the computer have no server, so the player's own is shown.
    const { serverId } = getInstance('UserDataModel');
    // Both kinds are brought to the same fields. A player's points are taken from `rankNum`, a
    // computer team's from `integral`.
    const shown = row
      ? { name: row.name, serverId, points: row.integral, power: row.fightnum, sexId: row.sexid, fashion: row.fashion }
      : { ...target, name: target.niceName, points: target.rankNum, power: target.fightNum };
    showFigure(family(this, 'x_user')[i]!, shown);
    family(this, 'x_name')[i]!.text = nameWithServer(shown);
    family(this, 'x_grade')[i]!.text = shown.points;
    family(this, 'x_userPowerNum')[i]!.text = digitalConversion(shown.power);
  }

  refreshBox(): void {
    const { fightCount, boxNumDay } = season();
    // The last box's goal is the full count. With goals 1, 3 and 5, two challenges show 2/5 and
    // seven show 5/5.
    const last = boxNumDay.at(-1) ?? 0;
    this.x_jindu.text = `${Math.min(fightCount, last)}/${last}`;
    this.x_speedImg.width = barWidth(fightCount, boxNumDay);
    this.x_speedImg.visible = this.x_speedImg.width > 0;
    for (const id of BOXES) {
      const state = season().boxState(id);
      family(this, 'x_boxNum')[id - 1]!.text = boxNumDay[id - 1] ?? '';
      family(this, 'x_box')[id - 1]!.skin = `Ldlt/ldltbox_${id}_${state === 'claimed' ? 1 : 0}.png`;
      family(this, 'x_select')[id - 1]!.visible = state === 'claimable';
      family(this, 'x_red')[id - 1]!.visible = state === 'claimable';
    }
  }

  /**
   * Fight buttons and boxes have handlers of their own from `init`. The refresh button bypasses
   * `#hasTargets`, so it can ask repeatedly.
   */
  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_rushBtn) season().refreshTar();
    else if (target === this.x_addBtn) season().planBuyProp();
    else if (target === this.x_checkBg) this.#switchFastFight();
    else if (target === this.x_dmblBtn) fights().enterDmbl(setType.defence);
    else if (target === this.x_recordBtn) views.addSmallPanel(makeView('LDLTRecord'));
    else if (target === this.x_shopBtn) openCrossShop();
    else if (target === this.x_explain) season().openTiShiTips();
  }
  #switchFastFight(): void {
    // With `true`, a player below the required level is told which one he needs.
    if (!season().isCheck(true)) return;
    fights().isFastFight = !fights().isFastFight;
    this.x_check.visible = fights().isFastFight;
  }
}
registerView('LDLTFightPanel', LDLTFightPanel);

export class LDLTFightPanelControl extends BaseControl<LDLTFightPanel> {
  constructor() {
    super('LDLTFightPanel');
  }
  /**
   * Counts claimable boxes alone; `redAllLDLT` of the season service adds the likes.
   */
  override redHandler(): boolean {
    return season().boxRed();
  }
}
register('LDLTFightPanelControl', LDLTFightPanelControl);
