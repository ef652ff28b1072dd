import { type Begun, isSameDay } from '../../../core/calendar.ts';
import { getStorage, setStorage } from '../../../core/edition.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Replies } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import type { ActivityMsg } from '../../../ui/activity/ActivityMsg.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { UNSAVED } from '../../lineup/record.ts';
import { DreamFights } from './DreamFights.ts';
import { type DreamChapter, dreamLockOf } from './dream.ts';
import { PastFights } from './PastFights.ts';
import { levelsOf, lockOf, type PastChapter, type PastProgress, progressOf } from './past.ts';
import { refilled } from './refilled.ts';

const PAST_STATE = 33538;
const FEATURE = 256;
/** The key under which the device keeps when the invitation last showed. */
const INVITED = 'heroMemory';

export type MemoryState = Required<Omit<Replies[33532], 'activityId'>>;
/** The state with which a run begins. */
export const newRun: MemoryState = {
  pastPass: 0,
  awardRecord: '',
  passRecord: 0,
  dreamChallengeNum: 0,
  wishLv: 0,
  deployModel: UNSAVED,
  harm: 0,
  record: '',
};

/** Hero memory: its state, and what follows from that. `past` and `dream` are its halves. */
export class HeroMemoryService extends ActivityService<MemoryState> {
  readonly past = new PastFights();
  readonly dream = new DreamFights();

  constructor() {
    super(ActivityCMD.HEROMEMORY, 'HeroMemoryOpen', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zeroInit, this);
    Message.add(MsgCMD.ACTIVITY_STATE, this);
  }

  // ---- its state

  /** The run on view, or else the one that is open. */
  getAcitvity(): ActivityMsg | null {
    return this.runOf() ?? getInstance('AllActivityService').getMsgByAcitvityType(this.activityType);
  }
  /** The `activityNum` for all requests, even after the run's end, when a page is still open or a fight ends. */
  get memoryId(): number {
    return this.getAcitvity()?.activityId ?? this.activityId ?? 0;
  }
  override hasEnded(activityId = this.memoryId): boolean {
    return super.hasEnded(activityId);
  }
  get state(): Readonly<MemoryState> {
    return this.stateOf(this.memoryId) ?? newRun;
  }
  change(activityId: number, fields: Partial<MemoryState>): void {
    this.setState(activityId, fields);
    Message.send(MsgCMD.HEROMEMORY_GETMSG);
  }
  /** The server has pushed the state of an activity. */
  recvMsg(...[, activityId]: Received): void {
    if (!this.runningIds().includes(Number(activityId))) return;
    getInstance('PublicGame2Fun').firstYJTask();
    Message.send(MsgCMD.HEROMEMORY_GETMSG);
    this.invite();
  }

  /** At midnight challenges come back, and a chapter may have opened. */
  zeroInit({ days }: Begun): void {
    const [daily, most] = [numberSetting('dream_war_num'), numberSetting('dream_war_num_max')];
    for (const activityNum of this.openIds()) {
      let { dreamChallengeNum } = this.stateOf(activityNum) ?? newRun;
      for (let day = 0; day < days; day++) dreamChallengeNum = refilled(dreamChallengeNum, daily, most);
      this.change(activityNum, { dreamChallengeNum });
    }
    this.fetchEach(PAST_STATE, ({ pastPass, awardRecord }, { activityNum }) => {
      const known = this.stateOf(activityNum)?.pastPass ?? 0;
      this.change(activityNum, { pastPass: Math.max(known, pastPass), awardRecord });
    });
  }

  // ---- the past chapters

  get pastProgress(): PastProgress {
    return progressOf(this.state.pastPass);
  }
  isPassLevel(levelId: number): boolean {
    return levelId <= this.state.pastPass;
  }
  /** Why a chapter is locked, in words; "" if it is open. */
  lockOfPast(chapter: PastChapter): string {
    return lockOf(chapter, this.pastProgress, this.getAcitvity()?.startTime ?? 0, TimeUtil.now());
  }

  // ---- the dream chapters

  lockOfDream(chapter: DreamChapter): string {
    return dreamLockOf(chapter, this.state.passRecord, this.state.pastPass);
  }

  // ---- red dots

  /** Whether the next level can be fought, or the award of a chapter can be claimed. */
  getPastWithShadowRed(): boolean {
    const { next, chapter } = this.pastProgress;
    const isWaiting = chapter !== null && levelsOf(chapter).some(({ id }) => id === next) && !this.lockOfPast(chapter);
    return isWaiting || this.past.getPastWithShadowAwardRed();
  }
  /** Whether the next chapter can be fought, or an award for damage can be claimed. */
  getDreamRed(): boolean {
    const { passRecord } = this.state;
    const next = Table.getAll('dreamChapterConfig').filter(({ id }) => !passRecord || id === passRecord + 1);
    return next.some((chapter) => !this.lockOfDream(chapter)) || this.dream.hasAward();
  }
  override redHandler(): boolean {
    return this.getAcitvity() !== null && (this.getPastWithShadowRed() || this.getDreamRed());
  }

  /** The highest cleared level and dream chapter, which the hero pass counts. */
  getHeroMemoryDoTaskId(): { pastWithShadowId: number; DreamWithRobId: number } {
    const { pastPass, passRecord } = this.state;
    return { pastWithShadowId: pastPass, DreamWithRobId: passRecord };
  }

  // ---- its screens

  /** Opens the hub of hero memory, and above it one of the two halves. */
  open(half?: 'PastWithShadowControl' | 'DreamWithRobControl'): void {
    const run = this.getAcitvity();
    if (!run) return;
    getInstance('ActivityControl').openByAcitvityId(run.activityId);
    if (half) getInstance('ViewControl').addPanel(half);
  }

  /** Shows the invitation to hero memory, once a day on each device. */
  invite(): void {
    getInstance('ViewControl').addInTurn(() => {
      const [now, last] = [TimeUtil.now(), Number(getStorage(INVITED))];
      if (isSameDay(last, now) || last > now || !this.getAcitvity()) return undefined;
      setStorage(INVITED, String(now));
      return makeView('HeroMemory');
    });
  }
}
register('HeroMemoryService', HeroMemoryService);
