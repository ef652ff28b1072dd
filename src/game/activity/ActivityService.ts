import { dayNumber } from '../../core/calendar.ts';
import { type Freshness, FreshnessOf } from '../../core/Freshness.ts';
import { getInstance, type Views } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Replies, Requests, Row, TableName } from '../../schema/types.ts';
import type { ActivityMsg } from '../../ui/activity/ActivityMsg.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { TipsControl } from '../../ui/TipsControl.ts';

/** The design tables that have rows for each run of an activity. */
export type VersionedTable = { [Name in TableName]: Row<Name> extends { version: number } ? Name : never }[TableName];

/** The commands that ask for the state of an activity. */
type AboutRun = {
  [Command in keyof Requests & keyof Replies]: Requests[Command] extends { activityNum: number } ? Command : never;
}[keyof Requests & keyof Replies];

/**
 * Base of the features that serve the announced activities of one type. `State` is what `AllActivityService` keeps for
 * each of them, mostly the record of its push. Methods that are called without an `activityId` mean the activity that
 * the player looks at. A reply handler passes the `activityNum` of its request, since the player may have moved on.
 */
export class ActivityService<State extends object> extends BaseControl {
  readonly activityType: number;
  /** The version of a run that is announced without one. */
  protected readonly usualVersion: number = 0;
  readonly #told = new FreshnessOf<ActivityMsg | undefined>();

  constructor(activityType: number, uiView: keyof Views, openId?: number) {
    super(uiView, openId);
    this.activityType = activityType;
  }

  /** The activities of this type that are open now. */
  openIds(): number[] {
    return getInstance('AllActivityService').getActivityIdArr(this.activityType);
  }
  /** Runs in which the player's deeds count, also of activities that he hasn't unlocked yet. */
  runningIds(): number[] {
    return getInstance('AllActivityService').getRunningIds(this.activityType);
  }
  protected countingRuns(): ActivityMsg[] {
    return this.runningIds().flatMap((id) => this.#countingRun(id) ?? []);
  }
  /** The run whose version and day hold. After its end it is still the last one, for pages that stay open. */
  #countingRun(activityId = 0): ActivityMsg | undefined {
    const all = getInstance('AllActivityService');
    return this.runOf(activityId) ?? all.getRunningMsg(activityId) ?? all.getLastMsg(activityId);
  }
  /** The run that is open for the player. */
  runOf(activityId = this.activityId): ActivityMsg | null {
    return getInstance('AllActivityService').getMsgByAcitvityId(activityId);
  }
  /** Whether the run is over. If so, the player is told, because pages stay open and he may still tap on them. */
  hasEnded(activityId = this.activityId): boolean {
    const isOpen = this.runOf(activityId) !== null;
    if (!isOpen) TipsControl.show(T.huodongyijieshu);
    return !isOpen;
  }
  stateOf(activityId = this.activityId): State | null {
    return getInstance('AllActivityService').getAcitvityMsg(activityId) as State | null;
  }
  /** Writes fields of the state and works the red dot out anew. */
  protected setState(activityId: number, fields: Partial<State>): void {
    getInstance('AllActivityService').setActivityMsg(activityId, fields);
    this.refreshRed(activityId);
  }
  /** For a state that the server tells only when it is asked. It has to be asked anew about the activity's next run. */
  protected toldOf(activityId = this.activityId ?? 0): Freshness {
    return this.#told.of(getInstance('AllActivityService').getLastMsg(activityId));
  }
  /** Runs that the player can open, and of which the server hasn't told yet. */
  protected untoldIds(): number[] {
    return this.isCanOpen() ? this.runningIds().filter((id) => !this.toldOf(id).isKnown) : [];
  }
  protected refreshRed(activityId = this.activityId): void {
    getInstance('ActivityControl').refreshRed(activityId);
  }

  /** Asks the server about each of these activities. */
  protected fetchEach<Command extends AboutRun>(
    command: Command,
    take: (reply: Replies[Command], request: { activityNum: number }) => void,
    activityIds = this.openIds(),
  ): void {
    for (const activityNum of activityIds) {
      const taken = (reply: object) => take.call(this, reply as Replies[Command], { activityNum });
      SocketControl.fetch<AboutRun>(command, taken, this, { activityNum });
    }
  }

  // Version, rows and day are known even for a run that the player hasn't unlocked, because what he does counts there.

  /** 0 for an activity that has never begun. */
  getVersion(activityId = this.activityId): number {
    const run = this.#countingRun(activityId);
    return run ? this.#versionOf(run) : 0;
  }
  #versionOf({ version }: ActivityMsg): number {
    return version || this.usualVersion;
  }
  /** The table's rows for the version of the run, in their order. */
  rowsOf<Name extends VersionedTable>(table: Name, activityId = this.activityId): readonly Readonly<Row<Name>>[] {
    const run = this.#countingRun(activityId);
    return run ? (Table.findArrByObj<VersionedTable>(table, { version: this.#versionOf(run) }) as Row<Name>[]) : [];
  }
  /** The day of the run, from 1. After its end, the last one. */
  getDay(activityId = this.activityId): number {
    const run = this.#countingRun(activityId);
    return run ? dayNumber(run.startTime, Math.min(TimeUtil.now(), run.overTime)) : 1;
  }
  /** When the run ends, in ms; 0 while the activity isn't open. */
  getOverTime(activityId = this.activityId): number {
    return this.runOf(activityId)?.overTime ?? 0;
  }
}
