import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { Replies } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import type { BaseView } from '../../../ui/views/BaseView.ts';
import { MaterilDataManager } from '../gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../gains/USEIngotMsg.ts';

/** One of the things among which a box lets the player choose. */
export interface Choice {
  id: number;
  type: number;
  /** How many the player has picked. */
  num: number;
}

/** The layer of `PackService` that uses props, and knows what the player picks in boxes that offer a choice. */
export class PropUse<View extends BaseView = BaseView> extends BaseControl<View> {
  readonly USE_PROP = 20802;

  /** The open box, from whose cells the player picks. */
  readonly #box = playerData(() => ({ choices: [] as Choice[], picksLeft: 0 }));

  /** What the open box offers, in its order. */
  get chooseArr(): Choice[] {
    return this.#box.choices;
  }
  set chooseArr(choices: Choice[]) {
    this.#box.choices = choices;
  }
  get selNum(): number {
    return this.#box.picksLeft;
  }
  set selNum(picks: number) {
    this.#box.picksLeft = picks;
  }

  /** Uses props, or makes them out of what their `cost` names. `picks` is the answer of `getChoose`. */
  useProp(propId: number, propNum: number, picks = ''): void {
    SocketControl.send(this.USE_PROP, { propId, propNum, optionalAward: picks }, this.propComposeCall, this);
  }
  propComposeCall({ cost, award }: Replies[20802]): void {
    if (cost) MaterilDataManager.sub(cost, USEIngotMsg.PACK_SY);
    MaterilDataManager.add(award, USEIngotMsg.PACK_SY);
    Message.send(MsgCMD.PACK_RED);
    getInstance('PanelControl').refreshRed();
  }

  getChooseNum(id: number, type: number): number {
    return this.#find(id, type)?.num ?? 0;
  }
  setChoose(id: number, type: number, by: number): void {
    for (const it of this.chooseArr) if (it.id === id && it.type === type) it.num = Math.max(0, it.num + by);
  }
  setChoose1(id: number, type: number, count: number): void {
    const choice = this.#find(id, type);
    if (choice) choice.num = count;
  }
  /** What was picked, as the server wants it: "place:count", the first place being 1. */
  getChoose(): string {
    const picked = this.chooseArr.map(({ num }, i) => (num > 0 ? `${i + 1}:${num}` : ''));
    return picked.filter(Boolean).join('#');
  }

  #find(id: number, type: number): Choice | undefined {
    return this.chooseArr.find((it) => it.id === id && it.type === type);
  }
}
