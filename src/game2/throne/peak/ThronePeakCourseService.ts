import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { Seats } from '../../../game/common/bracket.ts';
import type { MapMapInfo, Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { askedGroup, keysOf, nearestGroup, type Player, type Slots, STAGES, seatsOf } from './knockout.ts';
import type { ThronePeakCourseView } from './ThronePeakCourseView.ts';
import { PEAK } from './ThronePeakService.ts';

const COURSEMSG = 33823;

interface Stage {
  /** The brackets that the server has told, by their keys. */
  brackets: Record<string, Slots>;
  /** The groups that were fetched, by their numbers in requests. */
  fetched: number[];
}
interface Selection {
  course: number;
  /** The group within the stage `course`, from 0. */
  courseGroup: number;
}
type Results = { resultMap: readonly MapMapInfo[] };

const noStages = (): Stage[] => STAGES.map(() => ({ brackets: {}, fetched: [] }));
const slotsIn = ({ value }: MapMapInfo): Slots => Object.fromEntries(value.map((it) => [it.key, it.value]));

/** The knockout of the throne peak, of which the server tells one group at a time. */
export class ThronePeakCourseService extends BaseControl<ThronePeakCourseView> {
  readonly #state = playerData(() => ({ stages: noStages(), selection: { course: 1, courseGroup: 0 } as Selection }));

  constructor() {
    super('ThronePeakCourseView', PEAK);
  }

  getCourseData(): Selection {
    return this.#state.selection;
  }
  setCourseData(course: number, group: number): void {
    this.#state.selection = { course, courseGroup: nearestGroup(course, group) };
  }

  /** Forgets all brackets after a login, because the player may have missed results. */
  signedIn(): void {
    this.#state.stages = noStages();
  }
  get #asked(): Requests[typeof COURSEMSG] {
    const { course: type, courseGroup } = this.getCourseData();
    return { type, groupType: askedGroup(type, courseGroup) };
  }
  /** Whether the selected group was fetched. */
  get isTold(): boolean {
    const { type, groupType } = this.#asked;
    return this.#stage(type).fetched.includes(groupType);
  }
  /** Fetches the selected group unless that was done before. The view shows the group on the event. */
  getMsg(): void {
    if (this.isTold) Message.send(MsgCMD.WZDFS_COURSEGETMSG);
    else SocketControl.sendChoice(COURSEMSG, this.#asked, this.getMsgCall, this);
  }
  getMsgCall({ resultMap }: Replies[typeof COURSEMSG], { type, groupType }: Requests[typeof COURSEMSG]): void {
    const stage = this.#stage(type);
    for (const entry of resultMap) stage.brackets[entry.key] = slotsIn(entry);
    stage.fetched.push(groupType);
    Message.send(MsgCMD.WZDFS_COURSEGETMSG);
  }
  #stage(stage: number): Stage {
    return this.#state.stages[stage - 1]!;
  }

  // Pushes with results, one for each stage.
  stage1(results: Results): void {
    this.#merge(1, results);
  }
  stage2(results: Results): void {
    this.#merge(2, results);
  }
  stage3(results: Results): void {
    this.#merge(3, results);
  }
  stage4(results: Results): void {
    this.#merge(4, results);
  }
  /** Adds results to the known brackets. All others are fetched later, with their results, and so are later stages. */
  #merge(type: number, { resultMap }: Results): void {
    for (const later of this.#state.stages.slice(type)) later.fetched = [];
    const { brackets } = this.#stage(type);
    for (const entry of resultMap) {
      const held = brackets[entry.key];
      if (held && Object.keys(held).length) brackets[entry.key] = { ...held, ...slotsIn(entry) };
    }
    this.#renewPage();
  }
  /** An open page may show a stage that has to be fetched again. */
  #renewPage(): void {
    if (this.view?.isOpened) this.getMsg();
  }

  /** A new season has begun. */
  againKickOff(): void {
    this.#state.stages = noStages();
    Message.send(MsgCMD.WZDFS_COURSEGETMSG);
    this.#renewPage();
  }

  /** The brackets of the selected page, from top to bottom. */
  getPage(): Seats<Player>[] {
    const { course, courseGroup } = this.getCourseData();
    const { brackets } = this.#stage(course);
    return keysOf(course, courseGroup).map((key) => seatsOf(course, brackets[key]));
  }
}
register('ThronePeakCourseService', ThronePeakCourseService);
