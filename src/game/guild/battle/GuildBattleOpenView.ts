/*
 * Shows the player's guild beside its next opponent, with the day of the battle and the time until
 * it starts. Opening the view and each message that leaves it open run through #show, which reads
 * the pairing from GuildBattleService and ends in upDate; the timer calls upDate on its own to
 * move the countdown. The view closes itself once the battle is open or the guild no longer takes
 * part.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { powerWords } from '../../common/powerWords.ts';
import { showRules } from '../../lead/showLead.ts';
import { battleHours, nextDay, phaseAt } from './schedule.ts';
import { type GuildBattleFightInfo, guildName } from './sides.ts';

const battle = () => getInstance('GuildBattleService');
const popUp = (name: 'GuildBattleResult' | 'GuildBattleBattleList') =>
  getInstance('ViewControl').addSmallPanel(makeView(name));

/** The preparation for the next battle: whom the guild meets, and when. */
export class GuildBattleOpenView extends sceneView('GuildBattle/GuildBattleOpenView') {
  override init(): void {
    onTap(this.x_explain, () => showRules(T.GUILDBATTLE_RULES));
    onTap(this.x_awardBtn, () => popUp('GuildBattleResult'));
    onTap(this.x_fightList, () => popUp('GuildBattleBattleList'));
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILDBATTLE_GETMSG, MsgCMD.GUILD_BATTLE_RED, MsgCMD.KICK_SHOW_LIST);
    TimeUtil.addTimer(this);
    // While another window covered this one, the battle may have begun.
    if (this.comesBack) battle().getMsg();
  }
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.KICK_SHOW_LIST) battle().showGuildList();
    // The battle has begun, or the guild takes no part any more. The season's screen comes back, and may open the map.
    else if (battle().isFighting() || !battle().getPlanInfo().isHaveTerm) this.costView();
    else this.#show();
  }

  #show(): void {
    // myList is undefined while the guild has no pairing. The empty object then makes both guilds
    // undefined, and #showGuild paints its substitutes.
    const { teamData1, teamData2 } = battle().getFightListArr().myList ?? {};
    this.#showGuild(this.own, teamData1);
    this.#showGuild(this.other, teamData2);
    this.x_awardBtnRed.visible = getInstance('GuildBattleBoxes').getBoxRedPoint();
    this.upDate();
  }
  /**
   * A missing guild, such as the opponent in a bye, gets fixed words for mark and name and an
   * empty line for its power.
   */
  #showGuild({ mark, name, detail }: typeof this.own, guild: GuildBattleFightInfo | undefined): void {
    mark.text = guild?.icon ?? T.WU;
    name.text = guild ? guildName(guild) : T.LUN_KONG;
    detail.text = guild ? powerWords(guild.fightNum) : '';
  }
  upDate(): void {
    const now = TimeUtil.now();
    const phase = phaseAt(now);
    const left = TimeUtil.getTimeToZeroPoint(now, battleHours.from);
    // Weekdays count from 1 for Monday and the list of their names from 0, so day 5, Friday, reads
    // entry 4.
    const next = fillIn(T.GUILDBATTLE_NEXT_DAY, [T.GUILDBATTLE_WEEKDAYS[nextDay(now) - 1]]);
    this.x_today.text = phase === 'none' ? next : T.GUILDBATTLE_TODAY;
    // The countdown to the opening hour makes sense only before the battle. The phases 'open' and
    // 'none' share the last text.
    if (phase === 'before') this.x_state.text = T.GUILDBATTLE_GET_READY + time(left);
    else this.x_state.text = phase === 'over' ? T.GUILDBATTLE26 : T.GUILDBATTLE_NEXT;
  }
}
registerView('GuildBattleOpenView', GuildBattleOpenView);
