import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { PastCombatReportInfo, Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { isClaimed, withClaim } from '../../activity/tallies.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { tellStories } from './HeroMemoryPlotUi.ts';
import { isChapterCleared, type PastChapter, type PastLevel, pastLevel } from './past.ts';

const CLAIM = 33539;
const GET_PAST_FIGHT = 33540;
const RECORDS = 33541;

const TIP_NO_STORY = 286;

const memory = () => getInstance('HeroMemoryService');
const fights = () => getInstance('FightControl');

/** The past half of hero memory: fights and their stories, records, and the awards of the chapters. */
export class PastFights {
  readonly #state = playerData(() => ({
    records: [] as readonly PastCombatReportInfo[],
    /** The id of the story that follows a first win, until it is told; 0 if none waits. */
    untold: 0,
    /** The chapter that the player has unfolded in the story review, 0 for none, and his progress then. */
    review: { chapterId: 0, cleared: -1 },
  }));

  // ---- fights

  /** Reports a fight. `team` is the player's line-up, as pairs of "heroId:position". */
  fightPast(passId: number, winner: number, team: string): void {
    const report = getInstance('OfficePostWarReportService').warReportData(FightCMD.HEROMEMORY_PAST);
    const fields = { activityNum: memory().memoryId, passId, winner, team, war: JSON.stringify(report) };
    SocketControl.send(GET_PAST_FIGHT, fields, this.fightPastCall, this, this.fightError);
  }
  fightPastCall(
    { award }: Replies[typeof GET_PAST_FIGHT],
    { activityNum, passId, winner }: Requests[typeof GET_PAST_FIGHT],
  ): void {
    const isWon = winner === getInstance('UserDataModel').user_id;
    const isFirst = isWon && !memory().isPassLevel(passId);
    if (isFirst) {
      this.#state.untold = pastLevel(passId)?.afterWarPlot ?? 0;
      memory().change(activityNum, { pastPass: passId });
    } else Message.send(MsgCMD.HEROMEMORY_GETMSG); // A new record may have to show in an open pop-up.
    MaterilDataManager.add(award, USEIngotMsg.HERO_MEMORY_ADD, SILENT);
    fights().openWin(FightCMD.HEROMEMORY_PAST, award);
    // After a fight in the background the player isn't led back to the chapters, so the story is told where he is.
    getInstance('ViewControl').addInTurn(() => this.#takeStory());
    if (isWon) getInstance('TaskDataManger').isSucceed(TaskDataMsg.WANGRIZHIYING, 1);
  }
  fightError(text: string): void {
    TipsControl.show(text, true);
    fights().openLose(FightCMD.HEROMEMORY_PAST);
  }

  /** Leads back from a fight: opens the chapters, and above them the story that follows a first win. */
  fightPastPlayPlot(): void {
    memory().open('PastWithShadowControl');
    const story = this.#takeStory();
    if (story) getInstance('ViewControl').addSmallPanel(story);
  }
  #takeStory() {
    const { untold: plotId } = this.#state;
    this.#state.untold = 0;
    return plotId > 0 ? makeView('HeroMemoryPlotUi', { plotId }) : undefined;
  }

  /** Tells the stories of a level again. */
  pastLookPlotBefor({ beforeWarPlot, afterWarPlot }: PastLevel): void {
    if (beforeWarPlot > 0 || afterWarPlot > 0) tellStories([beforeWarPlot, afterWarPlot]);
    else TipsControl.showById(TIP_NO_STORY);
  }

  /** The chapter that is unfolded in the story review; 0 if none is. After new progress, that of the latest level. */
  get pastWithShadowChalLookId(): number {
    const { pastPass } = memory().state;
    const { chapterId, cleared } = this.#state.review;
    return cleared === pastPass ? chapterId : (pastLevel(pastPass)?.chapterId ?? 1);
  }
  unfold(chapterId: number): void {
    this.#state.review = { chapterId, cleared: memory().state.pastPass };
  }

  // ---- records

  getRecords(): void {
    SocketControl.fetch(RECORDS, this.recordsCall, this, { activityNum: memory().memoryId });
  }
  recordsCall({ msg }: Replies[typeof RECORDS]): void {
    this.#state.records = [...msg].sort((one, other) => other.time - one.time);
    Message.send(MsgCMD.PASTWITHSHADOW_GET_RECORD);
  }
  /** The player's fights, the latest first. */
  get records(): readonly PastCombatReportInfo[] {
    return this.#state.records;
  }

  // ---- awards of the chapters

  isGetAward(chapter: PastChapter): ClaimState {
    const { pastPass, awardRecord } = memory().state;
    return claimState(isChapterCleared(chapter, pastPass), isClaimed(awardRecord, chapter.id));
  }
  getPastWithShadowInfoArrAwardSort(): PastChapter[] {
    return claimableFirst(Table.getAll('pastChapterConfig'), (chapter) => this.isGetAward(chapter));
  }
  getPastWithShadowAwardRed(): boolean {
    return Table.getAll('pastChapterConfig').some((chapter) => this.isGetAward(chapter) === 'claimable');
  }
  getPastWithShadowAward(chapter: PastChapter): void {
    if (memory().hasEnded() || this.isGetAward(chapter) !== 'claimable') return;
    const fields = { awardId: chapter.id, activityNum: memory().memoryId };
    SocketControl.send(CLAIM, fields, this.getPastWithShadowAwardCall, this);
  }
  getPastWithShadowAwardCall({ award }: Replies[typeof CLAIM], { awardId, activityNum }: Requests[typeof CLAIM]): void {
    MaterilDataManager.add(award, USEIngotMsg.HERO_MEMORY_ADD);
    const { awardRecord } = memory().stateOf(activityNum) ?? {};
    memory().change(activityNum, { awardRecord: withClaim(awardRecord, awardId) });
  }
}
