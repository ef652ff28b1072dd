import { MsgCMD } from '../../core/events.ts';
import { FreshnessOf } from '../../core/Freshness.ts';
import { Message } from '../../core/Message.ts';
import { ParseData } from '../../core/parse.ts';
import { getInstance, register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import type { ActivityInfo, Replies } from '../../schema/types.ts';
import { defaultData, isAnnounced } from '../../ui/activity/ActivityCMD.ts';
import { ActivityMsg } from '../../ui/activity/ActivityMsg.ts';
import { askAboutRun, hasRed, runAskedAbout } from '../../ui/activity/standFor.ts';
import { ADVENTURE, CITY } from '../../ui/mainViews.ts';
import type { Offer } from '../../ui/offers.ts';
import { serverDay } from '../city/OpenService.ts';
import { activitiesOf, type EntranceRow, entranceRow } from './entrances.ts';
import { newsIn } from './states.ts';

declare module '../../core/Message.ts' {
  interface EventData {
    /** The activity whose state the server has pushed. */
    ACTIVITY_STATE: number;
  }
}

/** The kind of an entrance's condition that counts the days since the server opened. */
const SERVER_DAY = 1;

/** The runs of activities that the server has announced, the state of each activity, and the entrances to them. */
export class AllActivityService {
  /** All announced runs, in the order of arrival. An activity may have several, also ended ones. */
  get activityArr(): readonly ActivityMsg[] {
    return this.#runs;
  }
  set activityArr(runs: readonly ActivityMsg[]) {
    this.#runs = runs;
    this.#runsById.clear();
    for (const run of runs) this.#runsById.set(run.activityId, [...this.#runsOf(run.activityId), run]);
  }
  /** The player's state in each activity, by its id. */
  readonly activityMsg = new Map<number, object>();
  /** The activities of each entrance. */
  readonly idInfo: Record<number, number[]> = {};
  readonly data: EntranceRow[] = [];

  /** Which states were written since the last login. */
  readonly #told = new FreshnessOf<number>();

  #runs: readonly ActivityMsg[] = [];
  readonly #runsById = new Map<number, readonly ActivityMsg[]>();
  /** Runs that were announced before an earlier one was over. The state is the earlier run's until they begin. */
  readonly #next = new Set<ActivityMsg>();
  /** When `upDate` last looked for runs that have begun. */
  #lookedAt = TimeUtil.now();

  constructor() {
    for (const row of Table.getAll('activityShowConfig')) {
      const activities = activitiesOf(row);
      this.idInfo[row.id] = activities;
      this.data.push(entranceRow(row, activities));
    }
    TimeUtil.addTimer(this);
  }

  /** Notices runs that begin or end as time passes: features ask for their state, and icons come and go. */
  upDate(now: number): void {
    const before = this.#lookedAt;
    if (this.#begunSince(before).length) this.#tell();
    this.#lookedAt = now;
    if (this.activityArr.some(({ overTime }) => before <= overTime && overTime < now)) this.#ended();
  }
  #begunSince(time: number): ActivityMsg[] {
    const now = TimeUtil.now();
    return this.activityArr.filter((run) => time < run.realStartTime && run.realStartTime <= now);
  }
  #ended(): void {
    getInstance('ActivityControl').initRed();
    getInstance('PanelControl').refreshTabs();
    Message.send(MsgCMD.RUSH_MAOXIAN_BTNSHOW);
  }
  /** Tells that runs are new. Closes an open page of their type, because it would go on showing the old run. */
  #tell(added: readonly ActivityMsg[] = []): void {
    const begun = [...added.filter((run) => run.realStartTime <= TimeUtil.now()), ...this.#begunSince(this.#lookedAt)];
    this.#lookedAt = TimeUtil.now();
    this.#beginNext();
    getInstance('PanelControl').refreshTabs();
    Message.send(MsgCMD.ACTIVITY_RUNS);
    const types = begun.flatMap(({ activityId }) => typeOf(activityId) ?? []);
    if (!getInstance('PanelControl').rushAddActivity(types)) return;
    getInstance('ViewControl').removeSmallPanel();
    getInstance('PanelControl').removeAll();
    getInstance('ViewControl').setMainView(CITY);
  }

  // ---- what the server says

  getMsgCall({ userActivityList }: Replies[1000248]): void {
    const before = this.activityArr;
    this.activityArr = userActivityList.map((info) => new ActivityMsg(info));
    this.#next.clear();
    for (const run of this.activityArr) {
      if (this.#isNext(run)) this.#next.add(run);
      else if (!before.some((it) => isSameRun(it, run))) this.#forgetEarlier(run);
    }
    this.#tell();
  }

  /** New runs begin with their default state. */
  addNewActivity({ newActivityList }: Replies[1000324]): void {
    this.#tell(newActivityList.flatMap((info) => this.#addRun(info) ?? []));
  }
  /** Returns the run if it is new. */
  #addRun(info: ActivityInfo): ActivityMsg | undefined {
    const known = this.#runsOf(info.activityId).find((run) => isSameRun(run, info));
    if (known) {
      // The run was announced again, perhaps with another end. The player keeps his state in it.
      Object.assign(known, info);
      return undefined;
    }
    const run = new ActivityMsg(info);
    this.activityArr = [...this.activityArr, run];
    if (this.#isNext(run)) this.#next.add(run);
    else this.#renewState(run);
    return run;
  }
  #isNext({ activityId, realStartTime }: ActivityMsg): boolean {
    const now = TimeUtil.now();
    const isBefore = (run: ActivityMsg): boolean => run.realStartTime < realStartTime && now <= run.overTime;
    return realStartTime > now && this.#runsOf(activityId).some(isBefore);
  }
  #beginNext(): void {
    for (const run of this.#next) {
      if (run.realStartTime > TimeUtil.now()) continue;
      this.#next.delete(run);
      // The run may have been called off before it began.
      if (run.isOpen()) this.#renewState(run);
    }
  }
  /** Drops the state of an earlier run when a new one began while the player was away, unless this login told it. */
  #forgetEarlier(run: ActivityMsg): void {
    if (this.activityMsg.has(run.activityId) && !this.#told.of(run.activityId).isKnown) this.#renewState(run);
  }
  #renewState({ activityId }: ActivityMsg): void {
    this.setActivityMsg(activityId, defaultsOf(activityId));
  }

  /** A run is over, maybe before its time. */
  initActivityRed({ activityId, signId }: Replies[1000399]): void {
    for (const run of this.#runsOf(activityId)) {
      if (run.signId === signId) run.overTime = Math.min(run.overTime, TimeUtil.now() - 1);
    }
    this.#ended();
  }

  /** Takes the push of any activity's state. */
  stateCall(push: { activityId: number }): void {
    const { activityId } = push;
    // The push may come a moment before `upDate` notices that the run has begun.
    this.#beginNext();
    const isFirst = !this.#told.of(activityId).isKnown;
    this.setActivityMsg(activityId, isFirst ? push : newsIn(push, typeOf(activityId)));
    Message.send(MsgCMD.ACTIVITY_STATE, activityId);
    getInstance('ActivityControl').refreshRed(activityId);
  }

  // ---- states

  /** Merges fields into the state of an activity. */
  setActivityMsg(activityId: number, fields: object | undefined): void {
    if (!fields) return;
    const state = Object.assign(this.activityMsg.get(activityId) ?? defaultsOf(activityId) ?? fields, fields);
    this.activityMsg.set(activityId, state);
    this.#told.of(activityId).renew();
    for (const run of this.#runsOf(activityId)) run.msg = state;
  }

  /** Whether the activity's state was written since the last login. Until then it is the default one. */
  isTold(activityId: number): boolean {
    return this.#told.of(activityId).isKnown;
  }
  /** An activity without a default state answers null at first, and from then on an empty state. */
  getAcitvityMsg(activityId: number | undefined): object | null {
    if (!activityId) return null;
    const known = this.activityMsg.get(activityId);
    if (known) return known;
    const defaults = defaultsOf(activityId);
    this.activityMsg.set(activityId, defaults ?? {});
    return defaults ?? null;
  }

  // ---- what is open

  /** The run that is open for the player now. A run of this server alone goes before one that servers share. */
  getMsgByAcitvityId(activityId: number | undefined): ActivityMsg | null {
    if (!activityId) return null;
    const askedAbout = runAskedAbout(activityId);
    if (askedAbout) return askedAbout;
    let latest: ActivityMsg | null = null;
    for (const run of this.#runsOf(activityId)) {
      const offer = run.isOpen() ? getInstance('ActivityControl').getModelByActiviId(activityId) : undefined;
      if (!offer || !this.#isUnlocked(offer, run)) continue;
      if (run.isServer === 1) return run;
      latest = run;
    }
    return latest;
  }
  /** The run in which the player's deeds count, also when he hasn't unlocked the activity yet. */
  getRunningMsg(activityId: number): ActivityMsg | undefined {
    return this.#runsOf(activityId).findLast((run) => run.isOpen());
  }
  /** The run that began last, also when it is over. */
  getLastMsg(activityId: number): ActivityMsg | undefined {
    return this.#runsOf(activityId).findLast((run) => run.realStartTime <= TimeUtil.now());
  }
  #runsOf(activityId: number): readonly ActivityMsg[] {
    return this.#runsById.get(activityId) ?? [];
  }
  #isUnlocked(offer: Offer, run: ActivityMsg): boolean {
    return askAboutRun(offer, run.activityId, run, (control) => control.setOpenFun() && control.isCanOpen());
  }

  getMsgByAcitvityType(activityType: number): ActivityMsg | null {
    return this.#openRunsOf(activityType)[0] ?? null;
  }
  /** The open activities of a type: what a player does counts in all of them. */
  getActivityIdArr(activityType: number): number[] {
    return this.#openRunsOf(activityType).map((run) => run.activityId);
  }
  /** The running activities of a type, also those that the player hasn't unlocked yet. */
  getRunningIds(activityType: number): number[] {
    const ids = new Set(Table.findArrByObj('activityConfig', { activityType }).map(({ id }) => id));
    const running = this.activityArr.filter((run) => ids.has(run.activityId) && run.isOpen());
    return [...new Set(running.map((run) => run.activityId))];
  }
  #openRunsOf(activityType: number): ActivityMsg[] {
    return Table.findArrByObj('activityConfig', { activityType }).flatMap(
      ({ id }) => this.getMsgByAcitvityId(id) ?? [],
    );
  }

  getPosterByActivityId(activityId: number | undefined, fallback: string): string {
    const poster = activityId && isAnnounced(activityId) ? Table.get('activityConfig', activityId)?.poster : undefined;
    return poster && poster !== '0' ? poster : fallback;
  }

  // ---- entrances

  /** The entrances that a main view shows. */
  getInfos(mainView: number): EntranceRow[] {
    return this.data.filter(
      ([, entrance, checkpointId, , , , condition]) =>
        (mainView !== ADVENTURE || checkpointId !== 0) &&
        this.activityConditionIsShow(condition) &&
        getInstance('ActivityControl').activitysIsCanOpen(this.#behind(entrance)),
    );
  }
  activityConditionIsShow(condition: string): boolean {
    return ParseData(condition).every(([kind, value = 0]) => kind !== SERVER_DAY || value <= serverDay());
  }
  /** Where a tap on an entrance leads: to the first of its activities that may open. */
  firstOpenOf(entrance: number): number | undefined {
    return this.#behind(entrance).find((id) => getInstance('ActivityControl').activitysIsCanOpen([id]));
  }
  activityIdIsInHome(activityId: number, entrance: number): boolean {
    return this.#behind(entrance).includes(activityId);
  }
  /** Whether an entrance shows a red dot. */
  red(entrance: number): boolean {
    return this.#behind(entrance).some((id) => {
      const offer = getInstance('ActivityControl').getModelByActiviId(id);
      return offer !== undefined && hasRed(offer, id);
    });
  }
  #behind(entrance: number): readonly number[] {
    return this.idInfo[entrance] ?? [];
  }
}
register('AllActivityService', AllActivityService);

const isSameRun = (one: ActivityInfo, other: ActivityInfo): boolean =>
  one.signId === other.signId && one.version === other.version && one.startTime === other.startTime;

const typeOf = (activityId: number): number | undefined =>
  isAnnounced(activityId) ? Table.get('activityConfig', activityId)?.activityType : undefined;

/** The state with which a run begins: a deep copy, so that activities don't share its lists. */
function defaultsOf(activityId: number): object | undefined {
  const type = typeOf(activityId);
  const defaults = type === undefined ? undefined : defaultData[type];
  return defaults && { ...structuredClone(defaults), activityId };
}
