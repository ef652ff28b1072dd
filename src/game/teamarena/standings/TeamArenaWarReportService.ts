import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, TeamArenaReportInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { whileHere } from '../../common/whileHere.ts';
import { adjustments } from '../match/TeamMatch.ts';

const REPORTS = 33625;
const FIGHTS = 33626;
const REPLAY = 33627;

/** The past matches of the player's team. */
export class TeamArenaWarReportService {
  /** The matches, the latest first. */
  reports: readonly TeamArenaReportInfo[] = [];
  /** The time of the report that is open, by which the server finds its match. */
  #time = 0;

  getWarReport(): void {
    SocketControl.send(REPORTS, {}, this.#reported, this);
  }
  #reported({ list }: Replies[typeof REPORTS]): void {
    this.reports = list.toSorted((a, b) => b.time - a.time);
    Message.send(MsgCMD.TEAMARENA_WARMSG);
  }
  getWarReportByTime(): TeamArenaReportInfo | undefined {
    return this.reports.find(({ time }) => time === this.#time);
  }

  /** Shows the fights of a match. */
  open({ time }: TeamArenaReportInfo): void {
    SocketControl.sendChoice(FIGHTS, { time }, whileHere(this.#opened), this);
  }
  #opened({ msg }: Replies[typeof FIGHTS], { time }: Requests[typeof FIGHTS]): void {
    this.#time = time;
    // `isNeedSkip`, because this pop-up has the same scene as the list of matches below it, and would be refused.
    getInstance('ViewControl').addSmallPanel(makeView('TeamArenaWarReport2', adjustments(msg)), -1, false, true);
  }

  /** Whether somebody has fought for the player's team in a fight (from 1) of the open report. */
  isOwn(fight: number, userId: number): boolean {
    return this.getWarReportByTime()?.list1[fight - 1]?.userId === userId;
  }
  /** Replays a fight (from 1) of the open report. */
  replay(type: number): void {
    SocketControl.send(REPLAY, { time: this.#time, type }, this.#replayed, this);
  }
  #replayed({ playbackUser, playbackCombat, playbackParam }: Replies[typeof REPLAY]): void {
    if (!playbackUser || !playbackCombat || !playbackParam) TipsControl.show(T.TEAMARENA_NO_REPLAY);
    else {
      const record = { ...playbackUser, ...playbackCombat, ...playbackParam };
      getInstance('FightControl').playback(record, FightCMD.TEAMARENA_RECORD);
    }
  }
}
register('TeamArenaWarReportService', TeamArenaWarReportService);
