/*
 * Draws the arena's main page from the state in `ArenaService`; the view keeps no data of its own.
 * On opening it subscribes to its messages first and then sends the requests, and a message
 * redraws the page as a whole. Between messages, a timer redraws the season's line and polls the
 * service, which itself holds back requests that come too soon.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime0 } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { lookAtPlayer } from '../../common/lookAtPlayer.ts';
import { type SeatHolder, showPodium } from '../../common/podium.ts';
import { showRules } from '../../lead/showLead.ts';
import type { ArenaRankInfo } from '../rival/ArenaRankInfo.ts';
import { seasonLeft, showTickets } from './shared.ts';

const arena = () => getInstance('ArenaService');

/**
 * A spread copies the row's own fields but no methods of its class, so the name is worked out
 * here.
 */
const holderOf = (row: ArenaRankInfo): SeatHolder => ({
  ...row,
  name: row.getNameStr(),
  look: () => lookAtPlayer(row.userId),
  like: {
    count: row.beLike,
    isGiven: arena().getIsTouchPlayer(row.userId),
    give: () => arena().playerAdmire(row.userId),
  },
});

/** The season's best three, and where the player stands. */
export class ArenaUi extends sceneView('Arena/ArenaUi') {
  override init(): void {
    this.x_lab1.text = T.ARENA_LAB1;
    this.x_lab2.text = T.ARENA_LAB2;
    this.x_challengeBtn.label = T.ARENA_LAB4;
    this.x_propName.text = T.ARENA_LAB25;
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.ARENA_GET_MSG,
      MsgCMD.ARENA_RANK_MSG,
      MsgCMD.ARENA_BUY_PROP,
      MsgCMD.ARENA_ADMIRE,
      MsgCMD.RUSH_ARENA_RED,
      MsgCMD.ARENA_MY_BELIKE,
      MsgCMD.GOOD_NUM_REFRESH,
    );
    arena().getMsg();
    // Forced, so that the ranking is fresh on opening even if it was requested less than a minute
    // ago.
    arena().getRankMsg(1, true);
    arena().setLookEmenyArr();
    TimeUtil.addTimer(this);
  }
  override recvMsg(): void {
    this.#refresh();
  }
  upDate(): void {
    const { start, end } = arena().getSeasonTime();
    // Both times are 0 until the server has told the season. `seasonLeft()` is "" then, too, so
    // without the first two checks an unknown season would count as an ended one.
    if (start && end && !seasonLeft()) arena().setSeasonTime();
    this.#showSeason();
    // Unforced, so the service drops this call until more than a minute has passed since its last
    // request.
    arena().getRankMsg(1);
  }

  #refresh(): void {
    const { isRankTold } = arena();
    const { arenaIntegral, myRank } = arena().getMyRankData();
    const players = arena()
      .getRankData(true)
      .filter(({ userId }) => userId > 0);
    // `undefined` stands for a ranking not told yet, as opposed to one that is told and has no
    // players.
    showPodium(this, isRankTold ? players.map(holderOf) : undefined);
    showTickets(this.x_propIcon, this.x_propNum);
    this.x_worshipNum.text = `${arena().getWorshipNum()}\n${arena().getAdmireLeft()}`;
    this.x_integral.text = isRankTold ? `${arenaIntegral}\n${myRank}` : '';
    this.x_challengeRed.visible = arena().getRedPoint();
    this.#showSeason();
  }
  #showSeason(): void {
    const { start, end } = arena().getSeasonTime();
    const left = seasonLeft();
    this.x_timeLab.text = left ? `${alltime0(start)}-${alltime0(end)}` : T.SETTLEMENT;
    this.x_timeLeft.text = left && `(${T.SHENGYU}${left})`;
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_addBtn) arena().planBuyProp();
    else if (target === this.x_challengeBtn) views.addPanel('ArenaFightPanelControl');
    else if (target === this.x_storeBtn) views.addPanel('ArenaShopControl');
    else if (target === this.x_explain) showRules(T.ARENA_RULES);
  }
}
registerView('ArenaUi', ArenaUi);
