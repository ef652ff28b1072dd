/*
 * Draws the arena's main screen from the state in `TeamArenaService` and turns taps into calls of
 * that service or into further pop-ups. It keeps no copy of the team: opening it requests the
 * state, and the messages that follow each change make it redraw the parts concerned. A timer
 * keeps the countdown and the day of the season current. The control at the end decides whether
 * the screen may be opened at all.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { EarlyTap } from '../../common/EarlyTap.ts';
import { ask } from '../../common/Question.ts';
import { untilTold } from '../../common/untilTold.ts';
import { openCrossShop } from '../../crossarena/DroiyanShopService.ts';
import { showRules } from '../../lead/showLead.ts';
import { Bullets } from '../chat/Bullets.ts';
import { teamLineup } from '../lineups.ts';
import { type Period, period } from '../season.ts';
import { danProgress } from './dans.ts';
import { TeamArenaTeamList } from './TeamArenaTeamList.ts';

/**
 * The width of the full progress bar; a share of 0.5 gives 103.
 */
const BAR = 206;
/** Shows in place of a rank's picture while the player has no team. */
const NO_DAN = 'TeamArena/TeamArena_11.png';

const team = () => getInstance('TeamArenaService');
const views = () => getInstance('ViewControl');

/** The team arena's main screen, with the player's team and the day of the season. */
export class TeamArenaUi extends sceneView('TeamArena/TeamArena') {
  readonly #bullets = new Bullets(this);
  /**
   * Fighting and buying both depend on the match state that `getMsg` brings, so their taps go
   * through here. A running series counts as known, too.
   */
  readonly #tap = new EarlyTap(this, () => ({
    isKnown: team().match.told.isKnown || team().match.series.isRunning,
    ask: () => team().getMsg(),
  }));

  override init(): void {
    this.x_lab4.text = T.TEAMARENA_1;
    this.x_lab5.text = T.TEAMARENA_2;
    this.x_lab1.text = T.TEAMARENA_0;
    this.x_hbox1_lab1.text = T.TEAMARENA_4;
    // The counts depend on the server's reply: `usableCount` starts at 0 and the login push
    // doesn't fill it.
    untilTold(() => team().match.told.isKnown, this.x_hbox1_lab2, this.x_hbox1_lab3, this.x_hbox1_lab4);
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.TEAMARENA_MSG,
      MsgCMD.RUSH_PLAYER_POWER,
      MsgCMD.TEAMARENA_CREATETEAM,
      MsgCMD.TEAMARENA_DISTEAM,
      MsgCMD.TEAMARENA_EXITTEAM,
      MsgCMD.TEAMARENA_FIGHT,
      MsgCMD.TEAMARENA_RSH,
      MsgCMD.TEAMARENA_NAME,
      MsgCMD.TEAMARENA_PLAYERFIGHT,
      MsgCMD.TEAMARENA_AWARD,
      MsgCMD.TEAMARENA_CHAT,
      MsgCMD.TEAMARENA_BUYFIGHTCOUNT,
      MsgCMD.TEAMARENA_SWITCHPLACE,
      MsgCMD.TEAMARENA_ASKING,
    );
    TimeUtil.addTimer(this);
    // Asked for after the messages are registered, so that the reply's `TEAMARENA_MSG` reaches
    // this screen and redraws it.
    team().getMsg();
  }
  /**
   * Chat lines and award or count changes touch only their own part. A message added to the list
   * above without a branch here causes a full refresh.
   */
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.TEAMARENA_CHAT) this.#bullets.add(data.text, data.name);
    else if (cmd === MsgCMD.TEAMARENA_AWARD) this.#refreshAward();
    else if (cmd === MsgCMD.TEAMARENA_BUYFIGHTCOUNT || cmd === MsgCMD.TEAMARENA_SWITCHPLACE) this.refreshCount();
    else this.refresh();
  }
  upDate(): void {
    // When a new period has begun, this requests the state again; the line below redraws the
    // countdown in any case.
    team().followPeriod();
    this.refreshPeriod();
  }

  refresh(): void {
    const { hasTeam, teammateCanFight, myTeam } = team();
    this.x_check1_1.visible = teammateCanFight;
    this.x_name.text = myTeam.teamName;
    for (const it of [this.x_namePlate, this.x_teamBox, this.x_leave, this.x_check1]) it.visible = hasTeam;
    this.x_lonelyBox.visible = !hasTeam;
    // The grey is only paint: a tap without a team still reaches `match.enter`.
    paintButton(this.x_fight, hasTeam ? 'yellow' : 'grey');
    this.#refreshDan();
    this.refreshPeriod();
    this.refreshCount();
    this.#refreshAward();
    this.x_hallRed.visible = getInstance('TeamArenaHallService').redHandler();
  }
  #refreshDan(): void {
    const { hasTeam, myTeam, setUpPoints } = team();
    const points = myTeam.integral;
    const [dan, next, losing] = [team().getDuanWeiByJiFen(points), team().getNextInfo(points), team().getLosePoints()];
    // Without both ranks nothing here is drawn, and the texts from `init` or an earlier refresh
    // stay.
    if (!dan || !next) return;
    const { have, need, share } = danProgress(points, dan, next, setUpPoints);
    this.x_duanwei.skin = hasTeam ? dan.icon : NO_DAN;
    this.x_lab3.text = dan.name;
    this.x_jifenLab.text = `${T.JIFEN}:${points}`;
    this.x_luckyProgressT.width = BAR * share;
    // In the top rank, `next` is the same object as `dan`, so there are no points left to count
    // towards.
    this.x_progress.text = next === dan ? T.TEAMARENA_TOP_DAN : `${have}/${need}`;
    // Replaces the text from `init` with the first rank in which a defeat costs points. If the
    // table has no such rank, that text stays.
    if (losing) this.x_lab4.text = losing.name + T.TEAMARENA_60;
  }
  /** Shows the members, and the challenges that are left. */
  refreshCount(): void {
    EuiUtil.setListData(this.x_list, TeamArenaTeamList, team().myTeam.teamMember);
    // With 3 free challenges and 2 bought, `usableCount` is 5 and the labels read 3, /3 and +2.
    // After four matches it is 1, which counts as a bought one: 0, /3 and +1.
    this.x_hbox1_lab2.text = team().getSyFreeCount();
    this.x_hbox1_lab4.text = `/${team().fightFree}`;
    this.x_hbox1_lab3.text = `+${team().getBuyCanFightCount()}`;
  }
  #refreshAward(): void {
    this.x_awardRed.visible = getInstance('TeamArenaAwardAndRankService').awardRedAll();
  }

  refreshPeriod(): void {
    const now = team().getPeriodByTime();
    const isFirstWeek = team().getWeek() === 1;
    // The `Record` type forces an entry for each period, so a new one can't be forgotten here. All
    // rows are built on each call, though only the current one is shown.
    const shown: Record<Period, [heading: string, words: string, time: string]> = {
      [period.none]: [T.TEAMARENA_OFF, T.TEAMARENA_NEXT, ''],
      [period.forming]: [T.TEAMARENA_61, T.TEAMARENA_62, team().openCompetition()],
      [period.match]: [isFirstWeek ? T.TEAMARENA_63 : T.TEAMARENA_64, T.TEAMARENA_65, team().competitionTime()],
      [period.rest]: [isFirstWeek ? T.TEAMARENA_66 : T.TEAMARENA_67, T.TEAMARENA_REST, ''],
      [period.off]: [T.TEAMARENA_OFF, T.TEAMARENA_NEXT, ''],
    };
    const [heading, words, time] = shown[now];
    this.x_period.text = heading;
    this.x_periodWords.text = words;
    this.x_periodTime.text = time;
    // Matches can be started only on match days, so the button is hidden at other times, whether
    // or not there is a team.
    this.x_fight.visible = now === period.match;
  }

  /** The captain dissolves the team, everybody else leaves it. */
  #leave(): void {
    // Read once, so that the answer does what the question said even if the player's duty changes
    // while it's open.
    const isCaptain = team().isCaptain();
    const yes = () => (isCaptain ? team().dissolveTeam() : team().exitTeam());
    ask({ text: isCaptain ? T.TEAMARENA_ASK_DISSOLVE : T.TEAMARENA_ASK_LEAVE, yes });
  }
  /** Whether the player is in a team. If not, a toast shows `refusal`. */
  #mayWithTeam(refusal: string = T.TEAMARENA_9): boolean {
    // The toast is a side effect of asking, so call this only in response to a tap.
    if (!team().hasTeam) TipsControl.show(refusal);
    return team().hasTeam;
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_award) views().addSmallPanel(makeView('TeamArenaAward'));
    else if (target === this.x_zuduidating) views().addSmallPanel(makeView('TeamArenaHall'));
    else if (target === this.x_paihang) views().addPanel('TeamArenaRankControl');
    else if (target === this.x_shop) openCrossShop();
    else if (target === this.x_explain) showRules(T.TEAMARENA_RULES);
    else if (target === this.x_create) views().addSmallPanel(makeView('TeamArenaCreateteam'));
    else if (target === this.x_fight) this.#tap.take(() => team().match.enter());
    else if (target === this.x_check1) team().teamPlayerFight();
    else if (target === this.x_addBtn) this.#tap.take(() => team().numView());
    else if (target === this.x_leave) this.#leave();
    else if (target === this.x_xiugai) {
      // Only the captain gets as far as the pop-up. The pause between two renames is checked
      // there, when the name is submitted.
      if (team().isCaptain()) views().addSmallPanel(makeView('TeamArenaCreateteam'));
      else TipsControl.show(T.TEAMARENA_12);
    } else if (target === this.x_liaotian) {
      if (this.#mayWithTeam(T.TEAMARENA_68)) views().addSmallPanel(makeView('TeamArenaChat'));
    } else if (target === this.x_buzhen) {
      if (this.#mayWithTeam()) views().addPanel('HeroDmblControl', teamLineup);
    } else if (target === this.x_zhanbao) {
      if (this.#mayWithTeam()) views().addSmallPanel(makeView('TeamArenaWarReport'));
    }
  }
}
registerView('TeamArenaUi', TeamArenaUi);

export class TeamArenaControl extends BaseControl {
  constructor() {
    // Must match the name under which the view is registered above.
    super('TeamArenaUi');
  }
  /** A setting names the level that unlocks the arena. Other screens have a feature for that. */
  override isCanOpen(isTip = false): boolean {
    // The lock's text doubles as the toast. With a required level of 30, a player at 29 gets a
    // text ending in 30, and one at 30 gets "" and may enter. Without `isTip` the question stays
    // silent.
    const lock = team().getLock();
    if (lock && isTip) TipsControl.show(lock);
    return !lock;
  }
}
register('TeamArenaControl', TeamArenaControl);
