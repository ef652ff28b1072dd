/*
 * Paints the map of a guild battle and keeps it current. On opening, init fills in the standing,
 * the cities of one side and the time left; later messages pass through recvMsg, which repaints
 * the figures, refills the list, shows who won or closes the view. The season, the side on view
 * and the scroll position are held by GuildBattleService, so they outlast this view and a reopened
 * map looks as it was left. The timer calls upDate, which renews the time left.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView, type Views } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showRules } from '../../lead/showLead.ts';
import { MapRow } from './MapRow.ts';
import { ATTACKS_A_DAY } from './schedule.ts';

const TIP_BYE = 191;
/** The pictures of the button that changes the side: it shows the side to which it leads. */
const SIDES = { enemy: 'GuildBattle/img_battle_26.png', own: 'GuildBattle/img_battle_32.png' } as const;
const ROW_HEIGHT = 250;
const WON = 'Arena/img_arena_23.png';
const LOST = 'Arena/img_arena_22.png';

const battle = () => getInstance('GuildBattleService');

/** The map of the battle: the cities of one side, and how both guilds stand. */
export class GuildBattleFight extends sceneView('GuildBattle/GuildBattleFight') {
  /**
   * True while addCityList refills the list and restores its position. The scroll bar's handler
   * ignores changes during that time; otherwise values caused by the refill would overwrite the
   * position remembered in the service.
   */
  #isFilling = false;

  override init(): void {
    this.x_name1.text = battle().getMyName();
    this.x_buffLab2.text = fillIn(T.GUILDBATTLE_BONUS, [numberSetting('faction_attack_max')]);
    this.x_buffBg.visible = false;
    this.x_ownResult.skin = this.x_enemyResult.skin = '';
    // The `satisfies` clause checks each name against Views at compile time, and `as const` keeps
    // it literal, so makeView below receives a known view name.
    const popUps = [
      [this.x_awardBtn, 'GuildBattleResult'],
      [this.x_recordBtn, 'GuildBattleRecord'],
      [this.x_fightAwardBtn, 'GuildBattleGradeAward'],
      [this.x_fightRankBtn, 'GuildBattleRanking'],
    ] as const satisfies readonly (readonly [object, keyof Views])[];
    for (const [button, name] of popUps) onTap(button, () => getInstance('ViewControl').addSmallPanel(makeView(name)));
    onTap(this.x_explain, () => showRules(T.GUILDBATTLE_RULES));
    onTap(this.x_emenyBtn, () => this.#changeSide());
    const { vScrollBar } = this.x_list;
    vScrollBar.on('change', () => {
      if (!this.#isFilling) battle().scrollVal = vScrollBar.value;
    });
    this.#showStanding();
    // With a bye there are no enemy cities, so the own side is shown even if showsEnemy is still
    // true. addCityList stores that choice back in the service.
    this.addCityList(battle().showsEnemy && !battle().getMyAssIsNull());
    this.upDate();
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.GUILDBATTLE_GETMSG,
      MsgCMD.GUILD_BATTLE_FIGHT,
      MsgCMD.GUILD_BATTLE_RED,
      MsgCMD.BATTLE_FIGHT_OVER,
      MsgCMD.BATTLE_RUSH_BUFF,
      MsgCMD.KICK_SHOW_LIST,
    );
    TimeUtil.addTimer(this);
    // While another window covered this one, another day may have begun.
    if (this.comesBack) battle().getMsg();
  }
  /**
   * The order of the cases matters. A season message that finds the day's battle neither open nor
   * over closes the map before the last branch could paint the next pairing on it. News of the
   * bonus or the red point falls through to the last branch and renews the figures.
   */
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.KICK_SHOW_LIST) battle().showGuildList();
    else if (cmd === MsgCMD.BATTLE_FIGHT_OVER) this.rushResult(data);
    // Another day has come: the season's screen leads on to the next battle.
    else if (cmd === MsgCMD.GUILDBATTLE_GETMSG && !battle().getActivityIsOpen() && !battle().getIsOver())
      this.costView();
    else {
      // The next battle is on view, and nobody has won it yet.
      if (cmd === MsgCMD.GUILDBATTLE_GETMSG) this.x_ownResult.skin = this.x_enemyResult.skin = '';
      this.#showStanding();
      // An attack or a new season can change stars and cities, so the rows are built again. For
      // the other messages the list stays untouched.
      if (cmd === MsgCMD.GUILD_BATTLE_FIGHT || cmd === MsgCMD.GUILDBATTLE_GETMSG) this.addCityList(battle().showsEnemy);
    }
  }
  override touchTapHandler({ target }: Touch): void {
    // A tap on the button toggles the bonus panel; a tap on another target closes it, because the
    // comparison is false then.
    this.x_buffBg.visible = target === this.x_buffBtn && !this.x_buffBg.visible;
  }

  #showStanding(): void {
    const { integral, enemyName } = battle().getPlanInfo();
    const attacks = battle().getChangeNum();
    const grade = battle().getLvConfig();
    // getBuffAdd gives a capped fraction, so 7 attacks on ruins make 0.07. In floating point 100 *
    // 0.07 is slightly more than 7, and rounding keeps the text at 7%.
    this.x_buffAdd.text = `${Math.round(100 * battle().getBuffAdd())}%`;
    this.x_integral.text = integral;
    this.x_name2.text = enemyName;
    // The stars lost by the enemy's cities are the own guild's score, hence true for the first
    // figure and false for the second.
    this.x_satrNum1.text = battle().getCityStarAll(true);
    this.x_satrNum2.text = battle().getCityStarAll(false);
    this.x_numLab2.text = `${attacks}/${ATTACKS_A_DAY}`;
    paintEnough(this.x_numLab2, attacks > 0);
    // Without a matching grade the pictures keep what they showed before.
    if (grade) {
      this.x_rankImg.skin = grade.image;
      this.x_rankIcon.skin = grade.icon;
    }
    this.x_awardBtnRed.visible = getInstance('GuildBattleBoxes').getBoxRedPoint();
  }
  addCityList(isEnemy: boolean): void {
    battle().showsEnemy = isEnemy;
    this.x_emenyBtn.skin = isEnemy ? SIDES.own : SIDES.enemy;
    this.x_ground.skin = `GuildBattle/warRoad${isEnemy ? 4 : 3}.jpg`;
    const slots = battle().getCityDataArr(isEnemy);
    // Adds rows without cities, so that the road goes on beneath the buttons at the foot, and on a tall screen.
    if (slots.at(-1)?.some(Boolean)) slots.push([]);
    // For a list 1100 high, four rows reach 1000 and fall short, so a fifth is added and they
    // reach 1250.
    while (slots.length * ROW_HEIGHT < this.x_list.height) slots.push([]);
    const rows = slots.map((it) => ({ slots: it, isEnemy }));
    this.#isFilling = true;
    EuiUtil.setListData(this.x_list, MapRow, rows);
    // The other side may have fewer rows. With 600 remembered and a maximum of 450 the bar goes to
    // 450, while scrollVal keeps 600 for the way back.
    this.x_list.vScrollBar.value = Math.min(battle().scrollVal, this.x_list.vScrollBar.max);
    this.#isFilling = false;
  }
  #changeSide(): void {
    // A bye bars the way to the enemy's side but not the way back to the own one.
    if (!battle().showsEnemy && battle().getMyAssIsNull()) TipsControl.showById(TIP_BYE);
    else this.addCityList(!battle().showsEnemy);
  }
  upDate(): void {
    // Zero or less covers both a battle that has ended and a day without one, and both get the
    // same words.
    const left = battle().getOverTime();
    this.x_overTime.text = left > 0 ? time(left) + T.GUILDBATTLE11 : T.GUILDBATTLE26;
  }
  rushResult(isWin: boolean): void {
    this.x_ownResult.skin = isWin ? WON : LOST;
    this.x_enemyResult.skin = isWin ? LOST : WON;
  }
}
registerView('GuildBattleFight', GuildBattleFight);
