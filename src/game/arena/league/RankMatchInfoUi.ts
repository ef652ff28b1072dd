/*
 * Shows the player beside his next opponent and lists the matches of a chosen day, with their
 * results, awards and replays. The state lives in `RankMatchService`: the view asks for it when
 * shown, and each reply's event leads to `recvMsg`, which redraws both contenders and the list.
 * The chosen day is kept in the service too, and the tabs and the list read it from there. Until
 * the group has come, a missing opponent means "not known yet"; afterwards it means a bye.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import type { RankingRankMsgInfo as Member } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { TabRow } from '../../common/choice.ts';
import { type Looks, ownLooks, showFigure } from '../../common/podium.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import { shownPowerWords } from '../../common/shownPower.ts';
import { untilTold } from '../../common/untilTold.ts';
import type { UserUi } from '../../lead/UserUi.ts';
import type { HeadUi } from '../../player/HeadUi.ts';
import { answerLeagueButtons } from './buttons.ts';
import { leagueLineup } from './lineups.ts';
import type { Match } from './RankMatchService.ts';
import { getLS, MATCH_DAYS, MATCH_HOURS, matchResult } from './schedule.ts';

const mark = { win: 'Arena/img_arena_23.png', loss: 'Arena/img_arena_22.png', draw: 'RankMatch/draw.png' };
/** The player's mark and his opponent's, by the player's result. */
const MARKS: Record<number, readonly [string, string]> = {
  [matchResult.win]: [mark.win, mark.loss],
  [matchResult.loss]: [mark.loss, mark.win],
  [matchResult.draw]: [mark.draw, mark.draw],
};

const league = () => getInstance('RankMatchService');
const getName = ({ serverId, petName }: Member): string => nameWithServer({ serverId, name: petName });
/** The player's entry in his group; undefined until the group has come. */
const ownMember = (): Member | undefined => league().getTeamUserInfo(getInstance('UserDataModel').user_id);

interface SideNodes {
  box: Node;
  head: HeadUi;
  name: Label;
  detail: Label;
  mark: Image;
}

/**
 * Without a member the whole side is hidden and its nodes keep their old content, which nobody
 * sees. Leaving out `markSkin` clears the mark of the cell's previous match.
 */
function showSide(side: SideNodes, member: Member | undefined, markSkin = ''): void {
  side.box.visible = member !== undefined;
  if (!member) return;
  side.head.initHead(getInstance('LeadActorService').getHeadImage(member.protagonistFashion, member.sexId), 0);
  side.name.text = getName(member);
  side.detail.text = `Lv.${member.lv}\n${shownPowerWords(member)}`;
  side.mark.skin = markSkin;
}

class RankMatchInfoItem extends sceneItem('RankMatch/RankMatchInfoItem')<Match> {
  override dataChange(match: Match): void {
    const ls = getLS(match);
    // If there is no pair of marks for the result, the empty array leaves both undefined, and
    // `showSide` then uses its default of no picture.
    const [ownMark, otherMark] = MARKS[league().resultOf(ls) ?? 0] ?? [];
    const hasAward = league().hasAward(match);
    showSide(this.own, ownMember(), ownMark);
    showSide(this.other, match.targetUser, otherMark);
    // A missing opponent counts as a bye only once the group is known; before that it may just not
    // have loaded.
    this.x_bye.visible = !match.targetUser && league().groupTold.isKnown;
    this.x_time.text = `${match.h}:00`;
    this.x_red.visible = hasAward;
    // The label tells whether the award was taken, while the button's colour and the red dot
    // follow `hasAward`. An award that can't be taken yet is therefore grey but not labelled as
    // claimed.
    this.btnClaim.label = league().isClaimed(ls) ? T.LEAGUE_CLAIMED : T.RankMatch5;
    paintButton(this.btnClaim, hasAward ? 'yellow' : 'grey');
    paintButton(this.btnAtkInfo, league().hasReplay(match) ? 'blue' : 'grey');
  }
  /**
   * Both buttons act only if `isKaiDa` holds for the match; otherwise a tap does nothing.
   */
  override touchTapHandler({ target }: Touch): void {
    const match = this.data;
    if (target === this.btnAtkInfo && league().isKaiDa(match)) league().goToFight(match);
    else if (target === this.btnClaim && league().isKaiDa(match)) league().getAward(getLS(match));
  }
}

interface ContenderNodes {
  figure: UserUi;
  vacant: Node;
  name: Label;
  facts: Label;
}

interface Contender {
  name: string;
  power: string;
  /** Wins, losses and draws, as in "2/0/1". */
  wfp: string;
  looks: Looks;
}

/** The player's side, which needs no group. */
function ownSide(): Contender {
  const { user_id: userId, serverId, petName: name } = getInstance('UserDataModel');
  const power = shownPowerWords({ userId, fightNum: 0 });
  return { name: nameWithServer({ serverId, name }), power, wfp: league().wfp, looks: ownLooks() };
}
function otherSide(member: Member): Contender {
  // The member's fields are renamed to those that `Looks` uses; the spread below brings the rest
  // of the looks.
  const { protagonistFashion: fashion, mountId: mount, mountStage: mountHxStage } = member;
  const wfp = [member.win, member.fail, member.dogfall].join('/');
  return {
    name: getName(member),
    power: shownPowerWords(member),
    wfp,
    looks: { ...member, fashion, mount, mountHxStage },
  };
}

/**
 * An empty side is named a bye if the group is known, and stays nameless while it is still
 * loading.
 */
function showContender(nodes: ContenderNodes, contender: Contender | undefined): void {
  nodes.vacant.visible = !contender;
  nodes.name.text = contender?.name ?? (league().groupTold.isKnown ? T.LUN_KONG : '');
  // Keeps three lines in either case, with "-" for what is missing. The rank name is the player's
  // own division, shown for the opponent as well.
  nodes.facts.text = [
    contender?.power ?? `${T.ZHANLIMAOHAO}-`,
    T.ARENA_LAB27 + (contender ? league().getRankName() : '-'),
    T.RANK_MATCH0 + (contender?.wfp ?? '-'),
  ].join('\n');
  // Without a contender the figure must be cleared, or the previous opponent would remain standing
  // there.
  if (contender) showFigure(nodes.figure, contender.looks);
  else nodes.figure.clear();
}

/** The player and his next opponent, over the three matches of a day. */
export class RankMatchInfoUi extends sceneView('RankMatch/RankMatchInfo') {
  /**
   * Runs as a field initializer, so the buttons `weekBtn…` must exist as soon as the base
   * constructor is done.
   */
  readonly #days = new TabRow<number>(
    MATCH_DAYS.map((day) => this[`weekBtn${day}`]),
    MATCH_DAYS,
    {
      // The day is stored first, because `#loadPKInfo` reads it back from the service.
      onChange: (day) => {
        league().selectWeek = day;
        this.#loadPKInfo();
      },
    },
  );

  override init(): void {
    answerLeagueButtons(this);
    // Mirrors the opponent so that the two face each other. Taking the absolute value first keeps
    // him mirrored if this runs again: 0.8 and -0.8 both become -0.8.
    this.other.figure.scaleX = -Math.abs(this.other.figure.scaleX);
    this.#days.chosen = league().selectWeek;
    untilTold(() => league().groupTold.isKnown, this.lbGroup, this.own.facts, this.other.facts);
    this.recvMsg();
  }
  override addViewHandler(): void {
    // The listeners are added before the two requests below, so that no reply goes unnoticed.
    this.addMessage(MsgCMD.RANK_MATCH_GET_MSG, MsgCMD.RANK_MATCH_GET_AWARD, MsgCMD.RANK_MATCH_GET_MY_MSG);
    this.addMessage(MsgCMD.RUSH_PLAYER_POWER);
    TimeUtil.addTimer(this);
    league().getMsg();
    league().getInfo();
  }
  /**
   * Called by the timer, so that the service can keep up with matches that begin or end while the
   * view is open.
   */
  upDate(): void {
    league().followMatches();
  }
  override recvMsg(): void {
    const next = league().getNextFightInfo();
    this.lbGroup.text = league().groupName;
    // With no next match, the first hour of the match day is shown.
    this.lbNextTime.text = `${next?.h ?? MATCH_HOURS[0]}:00`;
    showContender(this.own, ownSide());
    // Gives undefined both when there is no next match and when it has no opponent, and
    // `showContender` then draws the empty side.
    showContender(this.other, next?.targetUser && otherSide(next.targetUser));
    this.#loadPKInfo();
  }
  #loadPKInfo(): void {
    const hasAward = (match: Match) => league().hasAward(match);
    // The dots cover all days, so an award on a day that isn't chosen can still be noticed; the
    // list below shows the chosen day alone.
    this.#days.showDots((day) => league().getInfoList(day).some(hasAward));
    EuiUtil.setListData(this.x_list, RankMatchInfoItem, league().getInfoList(league().selectWeek));
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    // The line-up window gets `leagueLineup`, so it edits the line-up for the league.
    if (target === this.btnEmbattle) views.addPanel('HeroDmblControl', leagueLineup);
    else if (target === this.btnGrouInfo) views.addSmallPanel(makeView('RMGroupInfoUi'));
    else if (target === this.lookArmy) lookAtOpponent();
  }
}
registerView('RankMatchInfoUi', RankMatchInfoUi);

/**
 * The opponent is looked up at the moment of the tap, so it is the current one even if the match
 * has changed since the view was drawn. Without one, a tip is shown.
 */
function lookAtOpponent(): void {
  const opponent = league().getNextFightInfo()?.targetUser;
  if (opponent) getInstance('FriendService').targetUser(opponent.userId);
  else TipsControl.show(T.RankMatch4);
}
