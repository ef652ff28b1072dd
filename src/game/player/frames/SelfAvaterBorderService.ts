import { DAY } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { IdNumInfo, Replies, Row } from '../../../schema/types.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { AttributeEntry } from './AttributeService.ts';
import {
  canActivate,
  isAffordable,
  type Ornament,
  ornamentOf,
  ownership,
  setTimeLeft,
  showSource,
} from './ornament.ts';
import { sortByParms } from './sortByParms.ts';

export type FrameEntry = Ornament & Readonly<Omit<Row<'frameConfig'>, keyof Ornament>>;
interface Tab {
  id: number;
  data: string;
}

const SORT_UP = 1;
/** The number that names the frames in `initPower`. */
const FRAMES = 10;

/** The frames around the player's head: which there are, which he owns and which one he wears. */
export class SelfAvaterBorderService {
  readonly GET_MSG = 33060;
  readonly GET_UNLOCK = 33061;
  readonly GET_DRESS = 33062;

  borderArr: FrameEntry[] = [];
  /** The panel's tabs: frames and chat bubbles. */
  btnArr: Tab[] = [];
  btnIndex = 1;
  isUnlockArr: number[] = [];
  /** The touched frame, otherwise the worn one. */
  selectId: number;
  useId: number;
  /** When owned frames run out, by frame, in ms. */
  returnMsg = new Map<number, number>();
  readonly #default: number;

  constructor() {
    this.#default = getInstance('GameConfigControl').getValToNum('default_frame');
    this.selectId = this.#default;
    this.useId = this.#default;
    this.initConfig();
    Message.add(MsgCMD.GOOD_NUM_REFRESH, this);
    TimeUtil.addTimer(this);
  }

  initConfig(): void {
    this.btnArr = T.SelfAvaterBorder_1.map((data, index) => ({ id: index + 1, data }));
    this.borderArr = Table.getAll('frameConfig').map((row) => ({ ...row, ...ornamentOf(row) }));
    const first = this.getBorderArrById(this.#default);
    if (!first) return;
    Object.assign(first, { type: ownership.owned, cost: '' });
    this.#own(first.id);
  }

  // ---- lookups

  getBorderArrById(id = this.selectId): FrameEntry | undefined {
    return this.borderArr.find((it) => it.id === id);
  }
  /** The frame's place in the panel, from 1. */
  getIndexById(id: number): number {
    return this.borderArr.findIndex((it) => it.id === id) + 1;
  }
  /** Where the corner of a moving frame lies, seen from that of the head in it. */
  getSelfAvaterBorderPosById(id: number): { x: number; y: number } {
    const [x = 0, y = 0] = ParseData1(Table.get('frameConfig', id > 0 ? id : 1)?.measure, ':') as number[];
    return { x, y };
  }
  getBtnId(): number {
    return this.btnIndex;
  }
  obj(): Pick<SelfAvaterBorderService, 'btnArr' | 'useId' | 'borderArr'> & { readAtt: AttributeEntry[] } {
    const { btnArr, useId, borderArr } = this;
    return { btnArr, useId, borderArr, readAtt: this.getAttData() };
  }
  /** Owned frames first, then those that can be activated at once. */
  getBorderArrBySort(): FrameEntry[] {
    const groups = Object.values(ownership).map((type) => this.borderArr.filter((it) => it.type === type));
    for (const group of groups) if (group.length) this.sortByParms(group, 'sequence', SORT_UP);
    this.borderArr = groups.flat();
    return this.borderArr;
  }
  sortByParms<R extends object>(list?: R[], field?: string, order?: number): R[] | undefined {
    return sortByParms(list, field, order);
  }
  /** What all owned frames and bubbles bring together. */
  getAttData(): AttributeEntry[] {
    const attributes = getInstance('AttributeService');
    const frames = this.borderArr.filter((it) => it.type === ownership.owned);
    const bubbles = getInstance('ChatBubbleService').bubbleMsg.flatMap(
      ({ bubble_id }) => Table.get('bubbleConfig', bubble_id) ?? [],
    );
    const both = [...attributes.getAllAtt(frames).showArr, ...attributes.getAllAtt(bubbles).showArr];
    return attributes.getAllAtt(both, true).showArr;
  }

  // ---- red dots

  /** The red dot of the panel's button. */
  getBtnRed(): boolean {
    const frame = this.getBorderArrById() ?? this.getBorderArrById(this.useId);
    return frame !== undefined && canActivate(frame);
  }
  /** Whether some frame can be activated. */
  getIconBtnRed(): boolean {
    return this.borderArr.some(canActivate);
  }

  // ---- what the server knows

  getMsg(): void {
    SocketControl.fetch(this.GET_MSG, (reply) => this.getMsgCall(reply, {}), this);
  }
  /** Takes the owned frames: a reply comes with its request, the push of a login without. */
  getMsgCall(message?: Pick<Replies[1000310], 'frameMsg'>, request?: object): void {
    if (message) this.returnMsg = timesOf(message.frameMsg);
    else console.log('No owned frames came; those known stay.');
    for (const [id, end] of this.returnMsg) {
      const frame = this.getBorderArrById(id);
      if (frame) this.#takeEnd(frame, end);
    }
    for (const frame of this.borderArr) {
      if (frame.type === ownership.owned) this.#own(frame.id);
      if (frame.id === this.#default) frame.type = ownership.owned;
      else if (canActivate(frame)) frame.type = ownership.affordable;
    }
    if (!request) this.#arrive();
    this.#takeOffEnded();
    this.setTouch(-1);
    this.setSelectId(this.#default);
    Message.send(MsgCMD.SELFAVATERBORDER_GET_MSG);
    getInstance('PanelControl').refreshRed();
  }

  #takeEnd(frame: FrameEntry, end: number): void {
    setTimeLeft(frame, end - TimeUtil.now());
    const isOver = frame.time > 0 && !frame.readtime;
    frame.type = isOver ? ownership.locked : ownership.owned;
    if (isOver) this.#lose(frame.id);
  }
  /** The player has just logged in. */
  #arrive(): void {
    this.#wear(getInstance('UserDataModel').dressHeadFrame || this.#default);
    getInstance('PowerUtil').initPower(FRAMES);
  }

  getUnlock(id: number): void {
    const frame = this.getBorderArrById();
    if (!frame) return;
    if (isAffordable(frame.cost)) SocketControl.send(this.GET_UNLOCK, { headId: id }, this.getUnlockCall, this);
    else showSource(frame);
  }
  getUnlockCall({ award }: { award?: string }, { headId }: { headId: number }): void {
    if (!headId) {
      console.log('A frame was activated, but nobody knows which.');
      return;
    }
    this.#own(headId);
    const frame = this.getBorderArrById(headId);
    if (frame) {
      frame.type = ownership.owned;
      if (frame.time) this.returnMsg.set(headId, TimeUtil.now() + frame.time * DAY);
      setTimeLeft(frame, frame.time * DAY);
      MaterilDataManager.sub(frame.cost, USEIngotMsg.SELFAVATERBORDER);
      MaterilDataManager.add(award, USEIngotMsg.SELFAVATERBORDER);
    }
    getInstance('PowerUtil').refreshPower();
    Message.send(MsgCMD.SELFAVATERBORDER_UNLOCK);
  }

  getDress(id: number): void {
    SocketControl.send(this.GET_DRESS, { headId: id }, this.getDressCall, this);
  }
  getDressCall(_reply: object, { headId }: { headId: number }): void {
    if (!headId) {
      console.warn('A frame was put on, but nobody knows which.');
      return;
    }
    this.#wear(headId);
    getInstance('UserDataModel').dressHeadFrame = headId;
    getInstance('PowerUtil').refreshPower();
    Message.send(MsgCMD.SELFAVATERBORDER_DRESS);
    getInstance('PanelControl').refreshRed();
  }

  // ---- time passes, and things come and go

  upDate(now: number): void {
    for (const [id, end] of this.returnMsg) {
      const frame = this.getBorderArrById(id);
      if (!frame?.time || frame.type !== ownership.owned) continue;
      setTimeLeft(frame, end - now);
      if (!frame.readtime) this.setUpdate(id);
    }
  }
  /** An owned frame has run out. */
  setUpdate(id: number): void {
    const frame = this.getBorderArrById(id);
    if (!frame) return;
    this.#lose(id);
    frame.type = ownership.locked;
    setTimeLeft(frame, frame.readtime);
    this.setTouch(id, 2);
    this.setType(id);
    this.setSelectId(id, 2);
    getInstance('PowerUtil').refreshPower();
    Message.send(MsgCMD.SELFAVATERBORDER_REFRESHUPDATE);
  }
  recvMsg(..._: Received): void {
    for (const { id } of this.borderArr) this.setType(id);
    Message.send(MsgCMD.SELFAVATERBORDER_REFRESHADD);
  }

  // ---- what the panel shows

  /** Opens the details of a frame or closes them again. Mode 2 closes those of all frames. */
  setTouch(id: number, mode = 1): void {
    for (const frame of this.borderArr) frame.isTouch = mode === 1 && frame.id === id && !frame.isTouch;
  }
  /** Selects a frame. In mode 1, the worn one is selected instead if the details of the given one are closed. */
  setSelectId(id = -1, mode = 1): void {
    if (id === -1) {
      console.log('No frame to select');
      return;
    }
    const frame = this.getBorderArrById(id);
    if (mode === 1) {
      this.selectId = frame && !frame.isTouch ? this.useId : id;
      return;
    }
    if (!frame) return;
    this.#takeOffEnded();
    this.selectId = id;
  }
  /** Notes that a frame can be activated now, if the player can pay for it. */
  setType(id = -1): void {
    const frame = this.getBorderArrById(id);
    if (!frame || !isAffordable(frame.cost)) return;
    if (frame.type !== ownership.owned) frame.type = ownership.affordable;
    if (this.isUnlockArr.includes(id)) frame.type = ownership.owned;
  }

  #own(id: number): void {
    if (!this.isUnlockArr.includes(id)) this.isUnlockArr.push(id);
  }
  #lose(id: number): void {
    this.isUnlockArr = this.isUnlockArr.filter((it) => it !== id);
  }
  /**
   * Puts the default frame on if the worn one has run out, maybe while the player was away. `tell` looks at that again
   * when the request leaves, because the player may just be putting on another frame.
   */
  #takeOffEnded(): void {
    const hasEnded = () => this.useId !== this.#default && !this.isUnlockArr.includes(this.useId);
    const fields = () => (hasEnded() ? { headId: this.#default } : undefined);
    SocketControl.tell(this.GET_DRESS, fields, this, this.getDressCall);
  }
  #wear(id: number): void {
    this.useId = id;
    for (const frame of this.borderArr) frame.isDress = frame.id === id;
  }
}
register('SelfAvaterBorderService', SelfAvaterBorderService);

const timesOf = (list: readonly IdNumInfo[]): Map<number, number> => new Map(list.map(({ id, num }) => [id, num]));
