import { DAY } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Replies } from '../../../schema/types.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { canActivate, type Ornament, ornamentOf, ownership, setTimeLeft, showSource } from './ornament.ts';

export interface BubbleEntry extends Ornament {
  /** Place in the panel, from 1. */
  id: number;
  bubble_id: number;
  /** The picture behind what the player says. */
  bg: string;
}
interface OwnedBubble {
  bubble_id: number;
  /** ms; 0: never. */
  endTime: number;
}

const UNLOCK = 33064;
const DRESS = 33065;
/** The number that names the bubbles in `initPower`. */
const BUBBLES = 12;

/** The bubbles around what the player says: which there are, which he owns and which one he wears. */
export class ChatBubbleService {
  bubbleArr: BubbleEntry[] = [];
  bubbleMsg: OwnedBubble[] = [];
  useId = 0;
  /** The touched bubble, otherwise the worn one. */
  selectId = 0;

  constructor() {
    Message.add(MsgCMD.GOOD_NUM_REFRESH, this);
    TimeUtil.addTimer(this);
  }

  setUseId(id: number): void {
    this.useId = id;
    this.selectId = id;
    for (const bubble of this.bubbleArr) bubble.isDress = bubble.bubble_id === id;
  }
  /** Called when the panel opens: the worn bubble is selected at first. */
  initConfig(): void {
    this.#build();
    this.selectId = this.useId;
  }
  /** Lists the owned bubbles first, then those that can be activated at once. */
  #build(): void {
    const bubbles = Table.getAll('bubbleConfig').map((row) => ({ ...ornamentOf(row), bubble_id: row.id, bg: row.bg }));
    for (const bubble of bubbles) {
      const owned = this.#owned(bubble.bubble_id);
      if (owned) bubble.type = ownership.owned;
      if (owned) setTimeLeft(bubble, owned.endTime - TimeUtil.now());
      bubble.isDress = bubble.bubble_id === this.useId;
    }
    bubbles.sort((one, other) => one.type - other.type || one.sequence - other.sequence);
    this.bubbleArr = bubbles.map((it, index) => ({ ...it, id: index + 1 }));
  }
  getBubble(id = this.selectId): BubbleEntry | undefined {
    return this.bubbleArr.find((it) => it.bubble_id === id);
  }

  isActivation(id: number): boolean {
    return this.#owned(id) !== undefined;
  }
  isCanActivation(id: number): boolean {
    const bubble = this.getBubble(id);
    return bubble !== undefined && canActivate(bubble);
  }
  getCost(): string {
    return this.getBubble()?.cost ?? '';
  }
  getRed(): boolean {
    return this.bubbleArr.some(canActivate);
  }

  /** Opens the details of a bubble or closes them again. Without an id, closes all and keeps the selected bubble. */
  setTouch(id = 0): void {
    for (const bubble of this.bubbleArr) bubble.isTouch = bubble.bubble_id === id && !bubble.isTouch;
    if (id) this.selectId = this.getBubble(id)?.isTouch ? id : this.useId;
  }

  // ---- what the server knows

  getMsgCall({ bubbleMsg }: Replies[1000309]): void {
    this.bubbleMsg = bubbleMsg.map(({ id, num }) => ({ bubble_id: id, endTime: num }));
    getInstance('PowerUtil').initPower(BUBBLES);
    this.#changed();
  }

  unlock(): void {
    const bubble = this.getBubble();
    if (!bubble) return;
    if (canActivate(bubble)) SocketControl.send(UNLOCK, { bubbleId: bubble.bubble_id }, this.#unlocked, this);
    else showSource(bubble);
  }
  #unlocked({ cost }: Replies[typeof UNLOCK], { bubbleId }: { bubbleId: number }): void {
    const { time = 0 } = this.getBubble(bubbleId) ?? {};
    this.bubbleMsg.push({ bubble_id: bubbleId, endTime: time && TimeUtil.now() + time * DAY });
    MaterilDataManager.sub(cost, USEIngotMsg.SELFAVATERBORDER);
    getInstance('PowerUtil').refreshPower();
    this.#changed();
  }

  dress(): void {
    SocketControl.send(DRESS, { bubbleId: this.selectId }, this.#dressed, this);
  }
  #dressed(_reply: object, { bubbleId }: { bubbleId: number }): void {
    this.setUseId(bubbleId);
    Message.send(MsgCMD.CHATBUBBLE_GET_MSG);
  }

  /** Looks, once a second, whether bubbles have run out. */
  upDate(now: number): void {
    const left = this.bubbleMsg.filter(({ endTime }) => !endTime || endTime > now);
    if (left.length === this.bubbleMsg.length) return;
    this.bubbleMsg = left;
    getInstance('PowerUtil').refreshPower();
    this.#changed();
  }

  /** Called when the player holds more or less than before, so that he may be able to pay for other bubbles. */
  recvMsg(..._: Received): void {
    for (const bubble of this.bubbleArr) {
      if (canActivate(bubble)) bubble.type = ownership.affordable;
    }
    Message.send(MsgCMD.CHATBUBBLE_REFRESHADD);
  }

  #owned(id: number): OwnedBubble | undefined {
    return this.bubbleMsg.find(({ bubble_id }) => bubble_id === id);
  }
  #changed(): void {
    // If the worn bubble has run out, the player wears one that never will.
    if (!this.isActivation(this.useId)) this.setUseId(this.bubbleMsg.find(({ endTime }) => !endTime)?.bubble_id ?? 0);
    this.#build();
    Message.send(MsgCMD.CHATBUBBLE_GET_MSG);
    getInstance('PanelControl').refreshRed();
  }
}
register('ChatBubbleService', ChatBubbleService);
