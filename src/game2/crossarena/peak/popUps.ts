/*
 * Shows the rankings and the fight reports of the peak arena in two pop-ups, each led by a row of
 * tabs. Choosing a tab clears what the last one showed and asks the service's `reports` for new
 * data. The answer comes later as a message and is taken only if its kind is that of the chosen
 * tab. The ranking by rank goes another way: it is read straight from the service, without a
 * request. Rankings by wins and streaks hold user ids, so the players' cards are looked up with
 * `cardOf`.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { showFightRecord } from '../../../game/common/fightRecord.ts';
import { RankBoard } from '../../../game/common/RankBoard.ts';
import { nameWithServer, ownEntryWithServer, type RankEntry, showRankAwards } from '../../../game/common/rankRow.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import type { DueltallEvenLogInfo, DueltallLogInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import type { KfSportsInfoModel } from '../ladder/rivals.ts';
import type { PeakLogs, PeakRanking } from './Reports.ts';

const peak = () => getInstance2('DroiyanService');
const ownId = () => getInstance('UserDataModel').user_id;

/** The column with each ranking's awards, which are paid at the end of the round. */
const AWARDS = { ranks: 'award1', wins: 'award2', streaks: 'award3' } as const;

/**
 * The score is the fighting power, which suits the ranking by rank. For wins and streaks, `#show`
 * puts the number from the answer over it.
 */
const entryOf = (card: KfSportsInfoModel): RankEntry => ({ ...card, score: card.fightingCapacity });

/** Three rankings: by rank, by the number of wins, and by the longest streak. */
export class DroiyanRankUi extends smallPanel('Game2/Droiyan/DroiyanRank') {
  /**
   * `onChange` reaches `#board`, which is set up only after this field, so it must not run before
   * the pop-up has been constructed.
   */
  readonly #tabs = new TabRow<keyof typeof AWARDS>(family(this, 'x_tab'), ['ranks', 'wins', 'streaks'], {
    onChange: () => this.#load(),
  });
  readonly #board = new RankBoard(this, { loadPage: () => this.#ask() });
  /**
   * The last answer for wins or streaks, or undefined while one is awaited. The tab `ranks` does
   * without it.
   */
  #told: PeakRanking | undefined;
  #showsAwards = false;

  /**
   * Listens before it loads, so that the answer to the first request finds the pop-up ready for
   * it.
   */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.JUEZHANDIANFENG_RED, MsgCMD.JUEZHANDIANFENG_RANK);
    untilTold(() => peak().players.isKnown, this.board.list);
    this.#load();
  }
  override recvMsg(...[event, ranking]: Received): void {
    // What midnight has asked for may come when the player has gone on to another tab.
    if (event === MsgCMD.JUEZHANDIANFENG_RANK && ranking.kind === this.#tabs.chosen) this.#told = ranking;
    // Redraws on either message, even if the answer was for another tab: the ranking by rank comes
    // from the service and may have changed without `#told` changing.
    this.#show();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_swapBtn) return;
    this.#showsAwards = !this.#showsAwards;
    this.#show();
  }

  /**
   * Drops the old answer before drawing. Otherwise the players ranked by wins would stand under
   * the heading for streaks until the new answer came.
   */
  #load(): void {
    this.#told = undefined;
    this.#board.toTop();
    this.#ask();
    this.#show();
  }
  /**
   * Also called by the board when it wants a page. For `ranks` there is nothing to ask, as `#show`
   * reads that ranking from the service.
   */
  #ask(): void {
    if (this.#tabs.chosen === 'wins') peak().reports.getWins();
    else if (this.#tabs.chosen === 'streaks') peak().reports.getStreaks();
  }
  #show(): void {
    const { chosen } = this.#tabs;
    this.x_rankBox.visible = !this.#showsAwards;
    this.x_awardBox.visible = this.#showsAwards;
    this.x_swapBtn.label = this.#showsAwards ? T.PEAK_RANKING : T.PEAK_AWARDS;
    // The three rankings share the same bands of places and differ only in the column that the
    // award is taken from.
    const bands = Table.getAll('dueltallTopConfig').map((row) => ({
      from: row.min,
      to: row.max,
      award: row[AWARDS[chosen]],
    }));
    showRankAwards(this.x_awardList, bands);
    this.board.scoreHead.text = { ranks: T.ZHANLI, wins: T.PEAK_WINS, streaks: T.PEAK_STREAKS }[chosen];
    const power = getInstance('PowerUtil').getPlayerPower();
    if (chosen === 'ranks') this.#board.show(peak().ranking.map(entryOf), ownEntryWithServer(peak().rank, power));
    else {
      // Until the answer is here, the board is drawn with no entries, and with 0 as the player's
      // own rank and score.
      const { rank = [], myRank = 0, score = 0 } = this.#told ?? {};
      // A player without a card is left out: if the second of three has none, two rows are shown.
      // The fields in `place` win over those of the card, and `num`, the wins or the streak, takes
      // the place of the fighting power.
      const entries = rank.flatMap(({ userId, num, ...place }) => {
        const card = peak().cardOf(userId);
        return card ? { ...entryOf({ ...card, ...place }), score: num } : [];
      });
      this.#board.show(entries, ownEntryWithServer(myRank, score));
    }
  }
}
registerView('DroiyanRankUi', DroiyanRankUi);

/** A fight in any of the lists of reports. `words`, if there are any, stand in place of the player's result. */
type Log = Pick<DueltallLogInfo, 'userId' | 'niceName' | 'serverId' | 'beUserId' | 'beNiceName' | 'beServerId'> &
  Pick<DueltallLogInfo, 'winUserId' | 'addTime'> & { rankChange?: number; sign?: string; words?: string };

/**
 * Brings a streak into the shape of the other reports. Type 1 tells of the streak of the player on
 * the left, with `evenWinNum`; any other type tells of the one that was ended, with
 * `beEvenWinNum`. In both cases `userId` counts as the winner.
 */
const streakLog = ({ type, evenWinNum, beEvenWinNum, ...log }: DueltallEvenLogInfo): Log => ({
  ...log,
  winUserId: log.userId,
  words: type === 1 ? fillIn(T.PEAK_STREAK, [evenWinNum]) : fillIn(T.PEAK_STREAK_ENDED, [beEvenWinNum]),
});

/**
 * One row in the list of reports. The result is told from the player's side if he was attacked,
 * else from the attacker's, which also covers fights between two others. If user 3 attacks the
 * player, 7, and `winUserId` is 7, then `isDefence` and `isWin` are both true.
 */
class DroiyanMyWarList extends sceneItem('Game2/Droiyan/DroiyanMyWarList')<Log> {
  override dataChange({ userId, beUserId, winUserId, addTime, rankChange = 0, sign, words, ...log }: Log): void {
    // In the list of streaks, the winner is always on the left, even if he has beaten the player.
    const isDefence = !words && beUserId === ownId();
    // Name and server come from the report itself, so they show even if the player has no card.
    // Only the looks then fall back to defaults.
    const sideOf = (id: number, name: string, serverId: number) => {
      const { fashion = 1, sexId = 1, frameId = 0 } = peak().cardOf(id) ?? {};
      const head = getInstance('LeadActorService').getHeadImage(fashion, sexId);
      return { name: nameWithServer({ name, serverId }), head, frameId };
    };
    showFightRecord(this.record, {
      attacker: sideOf(userId, log.niceName, log.serverId),
      defender: sideOf(beUserId, log.beNiceName, log.beServerId),
      isAttack: !isDefence,
      isWin: winUserId === (isDefence ? beUserId : userId),
      points: rankChange,
      time: addTime,
      replay: sign ? () => peak().reports.playRecord(sign) : undefined,
    });
    if (words) this.record.note.text = `${words}\n${alltime(addTime, false, 4)}`;
  }
}

/** Reports of the player's own fights, of streaks, and of all players' fights. */
export class DroiyanWarUi extends smallPanel('Game2/Droiyan/DroiyanWar') {
  readonly #tabs = new TabRow<PeakLogs['kind']>(family(this, 'x_tab'), ['own', 'streaks', 'all'], {
    onChange: () => this.#load(),
  });

  override addViewHandler(): void {
    this.addMessage(MsgCMD.JUEZHANDIANFENG_LOG);
    // Asks again without emptying the list, unlike a change of tab, which goes through `#load`.
    TimeUtil.pushZeroPointFunction(() => this.#ask(), this);
    this.#load();
  }
  #load(): void {
    EuiUtil.setListData(this.x_list, DroiyanMyWarList, []);
    this.#ask();
  }
  /** At midnight, the old reports stay until the answer comes, which may take a while. */
  #ask(): void {
    const { chosen } = this.#tabs;
    if (chosen === 'own') peak().reports.getOwnLogs();
    else if (chosen === 'streaks') peak().reports.getStreakLogs();
    else peak().reports.getMainLogs();
  }
  override recvMsg(...[event, logs]: Received): void {
    // An answer for a tab that the player has left is dropped, or it would fill the list of the
    // one he is looking at.
    if (event !== MsgCMD.JUEZHANDIANFENG_LOG || logs.kind !== this.#tabs.chosen) return;
    const rows: readonly Log[] = logs.kind === 'streaks' ? logs.rank.map(streakLog) : logs.rank;
    EuiUtil.setListData(this.x_list, DroiyanMyWarList, rows);
  }
}
registerView('DroiyanWarUi', DroiyanWarUi);
