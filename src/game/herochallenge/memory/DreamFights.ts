/*
 * Carries the dream fights of hero memory between the server and the screens. A finished fight is
 * reported, its reply updates the state in HeroMemoryService, and only then does the result open.
 * Each request names its `activityNum`, and the replies change the state under that number, not
 * that of whichever memory is current when they arrive. What a fight leaves for later, a risen
 * wish level or the last chapter, waits in `#state` until the player is led back. Records are
 * fetched when asked for and aren't kept.
 */
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { isClaimed, withClaim } from '../../activity/tallies.ts';
import { readWarReport } from '../../arena/posts/warReport.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import type { BossResult } from '../../battlestage/results/ServerBossWinUi.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { isUnsettled } from '../../common/tries.ts';
import { whileHere } from '../../common/whileHere.ts';
import { chapterToFight, type DamageAwardRow, dreamChapter, isLastChapter } from './dream.ts';

/**
 * These ids also index the types Requests and Replies, so each handler's parameters follow from
 * the constant that its request was sent with.
 */
const GET_DREAM_FIGHT = 33534;
const RECORDS = 33535;
const REPLAY = 33536;
const SWEEP = 33537;
const REPORT = 33542;
const CLAIM = 33901;

const TIP_NO_CHALLENGE = 287;

const memory = () => getInstance('HeroMemoryService');
const fights = () => getInstance('FightControl');
const views = () => getInstance('ViewControl');

/** One of the player's fights in the dream. */
export interface DreamRecord {
  /** When the fight ended, in ms. Requests name the fight by this. */
  time: number;
  /** The chapter. */
  passId: number;
}
export interface WishRise {
  from: number;
  to: number;
}

/** The dream half of hero memory: reports, quick fights, records, and the awards for damage. */
export class DreamFights {
  readonly #state = playerData(() => ({
    /** A rise of the wish level, until the player is told of it. */
    rise: undefined as WishRise | undefined,
    /** Whether the last fight was in the last chapter. */
    isLastDreamChapter: false,
  }));

  hasChallenge(isTip = false): boolean {
    const has = memory().state.dreamChallengeNum > 0;
    if (!has && isTip) TipsControl.showById(TIP_NO_CHALLENGE);
    return has;
  }

  /** Whether the next chapter is open, and a challenge left. */
  mayFight(isTip = false): boolean {
    const next = dreamChapter(chapterToFight(memory().state.passRecord));
    // `lock` is the text of what stands in the way, and empty if nothing does. Without a next
    // chapter only the challenges decide. A lock is told first and hides the question of
    // challenges, so the player gets at most one tip.
    const lock = memory().getAcitvity() ? next && memory().lockOfDream(next) : T.huodongyijieshu;
    if (lock && isTip) TipsControl.show(lock);
    return !lock && this.hasChallenge(isTip);
  }

  // ---- fights

  fightDream(result: FightReport, passId: number): void {
    const type = FightCMD.HEROMEMORY_DREAMWITHROB;
    const units = fights().getFightService(type).heroManager.getHerosByCamp(0, false);
    // The fields after the spread win over fields of the same name in `result`. The damage is
    // summed first and rounded down once: 10.6 and 20.7 give 31, not 30.
    const report = {
      ...result,
      passId,
      activityNum: memory().memoryId,
      fightHarm: Math.floor(units.reduce((sum, { allAtkNum }) => sum + allAtkNum, 0)),
      war: JSON.stringify(getInstance('OfficePostWarReportService').warReportData(type)),
    };
    this.#state.isLastDreamChapter = isLastChapter(passId);
    SocketControl.send(GET_DREAM_FIGHT, report, this.fightDreamCall, this, this.fightError2);
  }
  fightDreamCall(
    reply: Replies[typeof GET_DREAM_FIGHT],
    { activityNum, winUserId }: Requests[typeof GET_DREAM_FIGHT],
  ): void {
    const { thisHarm, addHarm, rank, changeRank, award } = reply;
    // The state as it was before this fight. The reply brings only the added damage, so 1000 with
    // 200 added is stored as 1200. A wish level or pass record of 0 in the reply keeps the known
    // value. The rise must be noted from the old level before change() stores the new one.
    const before = memory().stateOf(activityNum);
    const wishLv = reply.wishLv || (before?.wishLv ?? 0);
    const harm = (before?.harm ?? 0) + addHarm;
    if (before && wishLv > before.wishLv) this.#state.rise = { from: before.wishLv, to: wishLv };
    memory().change(activityNum, {
      dreamChallengeNum: reply.dreamChallengeNum,
      wishLv,
      harm,
      passRecord: reply.passRecord || (before?.passRecord ?? 0),
    });
    // Silent, because the result screen opened below shows the same award.
    MaterilDataManager.add(award, USEIngotMsg.HERO_MEMORY_ADD, SILENT);
    const ranking = getInstance('HeroMemoryRankService');
    // Read from the ranking as it is known now, before getRank asks for a new one. The result
    // tells how much is missing to the next place: 5000 above and 4200 of one's own leave 800. It
    // is 0 if nobody is above or the old figure is already passed.
    const above = ranking.getRankMsgByRank(rank - 1);
    // The ranking may be open already if the fight was in the background.
    ranking.getRank();
    const result: BossResult = {
      rank,
      changeRank,
      harm: above ? Math.max(0, above.rankData - harm) : 0,
      userBossHpHarm: thisHarm,
    };
    fights().openWin(FightCMD.HEROMEMORY_DREAMWITHROB, award, result);
    // After a fight in the background the player isn't led back to the dream, so he hears of his blessing where he is.
    views().addInTurn(() => this.#takeRise());
    // The task counts only fights that the player has won himself.
    if (winUserId === getInstance('UserDataModel').user_id) {
      getInstance('TaskDataManger').isSucceed(TaskDataMsg.MENGJINGLIJIE, 1);
    }
  }
  /**
   * A refused report still closes the fight with the losing screen, so the player isn't left in
   * it.
   */
  fightError2(text: string): void {
    TipsControl.show(text, true);
    fights().openLose(FightCMD.HEROMEMORY_DREAMWITHROB);
  }

  /** Leads back from a fight. */
  dreamWithRobAddView(): void {
    memory().open('DreamWithRobControl');
    if (this.#state.isLastDreamChapter) views().addPanel('DreamWithRobChallengeLastControl');
    const news = this.#takeRise();
    if (news) views().addSmallPanel(news);
  }
  /**
   * Hands out the rise and forgets it in one go. The queue after a fight and the way back to the
   * dream both ask here, and whoever comes first shows it.
   */
  #takeRise() {
    const { rise } = this.#state;
    this.#state.rise = undefined;
    return rise && makeView('DreamWithRobWishSuccess', rise);
  }

  /** Takes the awards of a cleared chapter without a fight. */
  quickFight(passId: number): void {
    if (memory().hasEnded()) return;
    const { memoryId: activityNum, state } = memory();
    // Only chapters up to the pass record can be swept.
    if (passId > state.passRecord || !this.hasChallenge(true)) return;
    // The last challenge may already belong to a fight whose report is unsettled, so it isn't
    // spent here. With two or more left, the sweep goes ahead.
    if (state.dreamChallengeNum === 1 && isUnsettled(FightCMD.HEROMEMORY_DREAMWITHROB, GET_DREAM_FIGHT))
      TipsControl.show(T.TRY_KEPT);
    else {
      SocketControl.send(SWEEP, { passId, activityNum }, this.getDreamQuickFightMsgCall, this);
    }
  }
  getDreamQuickFightMsgCall(
    { award, wishLv, dreamChallengeNum }: Replies[typeof SWEEP],
    { activityNum }: Requests[typeof SWEEP],
  ): void {
    // Not silent, unlike after a fight: no result screen follows that would show the award.
    MaterilDataManager.add(award, USEIngotMsg.HERO_MEMORY_ADD);
    memory().change(activityNum, { wishLv, dreamChallengeNum });
  }

  // ---- records

  getDreamRecordMsg(): void {
    SocketControl.sendChoice(RECORDS, { activityNum: memory().memoryId }, whileHere(this.dreamRecordMsgCall), this);
  }
  dreamRecordMsgCall({ msg }: Replies[typeof RECORDS]): void {
    // The keys are the end times as text and become numbers for sorting, newest first. A missing
    // or zero chapter counts as chapter 1.
    const records = msg.map(({ key, value }): DreamRecord => ({ time: Number(key), passId: Number(value) || 1 }));
    records.sort((one, other) => other.time - one.time);
    views().addSmallPanel(makeView('DreamWithRobChallengeRecord', records));
  }
  getDreamRecordDataMsg(time: number): void {
    const about = { time, activityNum: memory().memoryId };
    SocketControl.sendChoice(REPORT, about, whileHere(this.dreamRecordDataMsgCall), this);
  }
  dreamRecordDataMsgCall({ dreamCombatData }: Replies[typeof REPORT]): void {
    showReport(dreamCombatData);
  }
  playDreamFightData(time: number): void {
    const about = { time, activityNum: memory().memoryId };
    SocketControl.sendChoice(REPLAY, about, whileHere(this.dreamFightDataCall), this);
  }
  dreamFightDataCall({ msg }: Replies[typeof REPLAY]): void {
    // A record without a stored fight gives a tip instead of an empty battle.
    if (msg) fights().playback(msg, FightCMD.HEROMEMORY_DREAMWITHROB_RECORD);
    else TipsControl.show(T.MEMORY_NO_REPORT);
  }

  // ---- awards for damage

  awardState({ id, damage }: DamageAwardRow): ClaimState {
    const { harm, record } = memory().state;
    return claimState(harm >= damage, isClaimed(record, id));
  }
  hasAward(): boolean {
    return Table.getAll('dreamFinalAwardConfig').some((row) => this.awardState(row) === 'claimable');
  }
  claim(row: DamageAwardRow): void {
    // Asked again at the moment of the tap, since the row on view may have been claimed or the
    // memory may have ended since it was drawn.
    if (memory().hasEnded() || this.awardState(row) !== 'claimable') return;
    SocketControl.send(CLAIM, { awardId: row.id, activityNum: memory().memoryId }, this.getDreamLastAwardCall, this);
  }
  getDreamLastAwardCall({ award }: Replies[typeof CLAIM], { awardId, activityNum }: Requests[typeof CLAIM]): void {
    MaterilDataManager.add(award, USEIngotMsg.DREAM_SOURCE_SHOP_ADD);
    // The claims are read when the reply comes, not when the request was sent, so two claims under
    // way at once don't erase each other.
    memory().change(activityNum, { record: withClaim(memory().stateOf(activityNum)?.record, awardId) });
  }
}

/** Shows the statistics that a record keeps of its fight. */
export function showReport(text: string): void {
  // A text that yields no report ends in the same tip as a fight that can't be replayed.
  const report = readWarReport(text);
  if (report) views().addSmallPanel(makeView('OfficePostWarReport', report));
  else TipsControl.show(T.MEMORY_NO_REPORT);
}
