/*
 * Shows the season with the best three and the player's standing, and declares the ranking panel
 * that opens from it. Both redraw entirely from the season service when its events arrive, so
 * neither keeps a copy of the data. On the page, the timer renews just the countdown; the panel
 * has no timer and loads its rows page by page.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { lookAtPlayer } from '../../../game/common/lookAtPlayer.ts';
import { showPodium } from '../../../game/common/podium.ts';
import { RankBoard } from '../../../game/common/RankBoard.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import type { ThroneInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { type GradeRank, GradeRankCell, gradeRanks, ownGradeRank } from '../gradeRanks.ts';

const season = () => getInstance2('ThronePeakService');

/** For `showPodium`. */
export const seatOf = (player: ThroneInfo) => ({
  ...player,
  name: nameWithServer(player),
  mount: player.mountId,
  mountHxStage: player.mountStage,
});

/** The season of the throne peak, the best three of the last one, and where the player stands. */
export class ThronePeakView extends sceneView('Game2/ThronePeak/ThronePeakView') {
  override init(): void {
    season().setOpenType('main');
    // While a season runs, opening this page also puts the bracket page back to the stage of the
    // day, whatever the player had selected there.
    season().setCourseGroup();
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WZDFS_GETMSG_SUCCESS);
    TimeUtil.addTimer(this);
    // The rank in the throne war decides who may enter the next season, and changes with every match there.
    if (!season().standing.isEntrant) getInstance2('WangZuoWarService').getRank();
  }
  override recvMsg(): void {
    this.refresh();
  }

  /**
   * Runs on every event the page listens to, including the one after a new rank in the throne war.
   */
  refresh(): void {
    const { best, rank, warRank, isEntrant } = season().standing;
    // Rank 0 means none: 5 shows as 5, 0 as the text for no rank.
    const words = (place: number) => (place > 0 ? place : T.NO_RANK);
    showPodium(
      this,
      season().topThree.map((it) => ({ ...seatOf(it), look: () => lookAtPlayer(it.userId) })),
    );
    this.x_round.text = season().round;
    this.x_rank.text = fillIn(T.WZDFS_RANK, [words(rank)]);
    this.x_bestRank.text = fillIn(T.WZDFS_BEST_RANK, [words(best)]);
    // An entrant sees that he takes part; others see their rank in the throne war between the two
    // halves of the condition.
    this.x_condition.text = isEntrant ? T.WZDFS_LAB12 : T.WZDFS_LAB1_1 + words(warRank) + T.WZDFS_LAB1_2;
    this.x_go.visible = !isEntrant;
    const award = season().getRankAward();
    this.x_award.show(award);
    // The award is empty both without a rank and for a rank outside all bands, so the note covers
    // both cases.
    this.x_noAward.visible = award === '';
    // Shows the countdown at once instead of at the next tick.
    this.upDate();
  }
  /**
   * Also called by the timer, so it touches only what changes with the clock: green while the
   * season runs, white before and after.
   */
  upDate(): void {
    const { timeLab, isOpen } = season().getSeasonTime();
    this.x_time.text = timeLab;
    this.x_time.color = isOpen ? '#00ff00' : '#ffffff';
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_rankBtn) getInstance('ViewControl').addSmallPanel(makeView('TPRankPanel'));
    else if (target === this.x_explain) showRules(T.WZDFS_RULES);
    // Only players with a high rank in the throne war may enter the next season.
    else if (target === this.x_go) getInstance2('WangZuoWarService').open();
  }
}
registerView('ThronePeakView', ThronePeakView);

/**
 * Each page travels the same way: the board or the opening asks the service, the reply is merged
 * into the service's list, and the event makes `recvMsg` show the whole list again.
 */
export class TPRankPanel extends smallPanel('Game2/ThronePeak/TPRankPanel') {
  readonly #board = new RankBoard<GradeRank>(this, {
    loadPage: (page) => season().getRankMsg(page),
    cell: GradeRankCell,
  });

  /**
   * Shows what the service holds from an earlier visit until the reply arrives; before the first
   * reply the player's rank and points are 0.
   */
  override initData(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WZDFS_RANK_SUCCESS);
    // Page 1 is requested at each opening, also when rows are already held, so that rank and
    // points are renewed.
    season().getRankMsg();
  }
  override recvMsg(): void {
    const { rank, points } = season().ownRank;
    const own = ownGradeRank(rank, points);
    const { rows, next } = season().rankList;
    // `next` comes from the service's list and goes to the board with the rows; further pages are
    // requested through `loadPage` above.
    this.#board.show(gradeRanks(rows), own, next);
    this.x_grade.skin = own.icon;
  }
}
registerView('TPRankPanel', TPRankPanel);
