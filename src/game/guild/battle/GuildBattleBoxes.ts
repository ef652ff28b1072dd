import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { delBoxTime, openDay } from './schedule.ts';

const GET_BOXES = 21602;
const BOX_DRAW_AWARD = 21603;
const tip = { hasDrawn: 192, mayNotDraw: 193 } as const;

/** A chest that somebody has opened. */
export interface DrawnBox {
  id: number;
  user_id: number;
  name: string;
  award: string;
}

const ownId = (): number => getInstance('UserDataModel').user_id;

/** The chests that are opened after a guild battle, one by each member whom the server names. */
export class GuildBattleBoxes {
  #boxUserArr: readonly number[] = [];
  #boxDrawArr: readonly DrawnBox[] = [];

  constructor() {
    TimeUtil.addTimer(this);
  }

  /** Once a second: removes the chests of the last battle when the next one begins. */
  upDate(): void {
    if (!this.#boxUserArr.length && !this.#boxDrawArr.length) return;
    if (!openDay.includes(TimeUtil.getWeek()) || TimeUtil.getHour() !== delBoxTime) return;
    this.forget();
    Message.send(MsgCMD.REMOVE_GUILDBATTLEBOXPANEL);
    Message.send(MsgCMD.GUILD_BATTLE_RED);
  }

  forget(): void {
    this.#boxUserArr = [];
    this.#boxDrawArr = [];
  }

  getBoxMsg(): void {
    SocketControl.fetch(GET_BOXES, this.boxMsgCall, this);
  }
  boxMsgCall({ getUser, getMap }: Replies[typeof GET_BOXES]): void {
    this.#boxUserArr = getUser;
    this.#boxDrawArr = getMap.flatMap(({ key, value }) => drawnBox(`${key}#${value}`));
    Message.send(MsgCMD.GUILDBATTLE_BOXGETMSG);
    Message.send(MsgCMD.GUILD_BATTLE_RED);
  }
  /** The numbers of the chests: there is one for each member who may open one. */
  get boxIds(): number[] {
    return this.#boxUserArr.map((_, i) => i + 1);
  }
  getBoxIsDraw(boxId: number): DrawnBox | undefined {
    return this.#boxDrawArr.find(({ id }) => id === boxId);
  }
  getMyDrawBox(): boolean {
    return this.#boxDrawArr.some((box) => box.user_id === ownId());
  }
  /** Whether the player may still open a chest. */
  getBoxRedPoint(): boolean {
    return this.#boxUserArr.includes(ownId()) && !this.getMyDrawBox();
  }

  boxDraw(getId: number): void {
    if (this.getBoxIsDraw(getId)) {
      this.getBoxMsg();
      TipsControl.show(T.AGAINSELECT);
    } else if (this.getMyDrawBox()) TipsControl.showById(tip.hasDrawn);
    else if (!this.#boxUserArr.includes(ownId())) TipsControl.showById(tip.mayNotDraw);
    // Not while an earlier request is unanswered, because the player may open only one chest.
    else if (!SocketControl.isWaiting(BOX_DRAW_AWARD))
      SocketControl.send(BOX_DRAW_AWARD, { getId }, this.boxAwardCall, this, this.boxAwardCallErr);
  }
  boxAwardCall({ award }: Replies[typeof BOX_DRAW_AWARD], { getId: id }: Requests[typeof BOX_DRAW_AWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.BATTLE_DRAW_BOX);
    this.#drawn({ id, user_id: ownId(), name: getInstance('UserDataModel').petName, award });
  }
  /** The server has refused. Another member may have opened the chest, so the chests are asked for again. */
  boxAwardCallErr(text: string): void {
    TipsControl.show(text, true);
    this.getBoxMsg();
  }
  /** A member has opened a chest. */
  boxDrawCall({ text }: Replies[200501]): void {
    for (const box of drawnBox(text)) this.#drawn(box);
  }
  #drawn(box: DrawnBox): void {
    this.#boxDrawArr = [...this.#boxDrawArr.filter(({ id }) => id !== box.id), box];
    Message.send(MsgCMD.GUILDBATTLE_DRAWBOX);
    Message.send(MsgCMD.GUILD_BATTLE_RED);
  }
}
register('GuildBattleBoxes', GuildBattleBoxes);

/** Reads "box#userId#name#award". The name may hold a "#", and the award may tell odds. */
function drawnBox(text: string): DrawnBox[] {
  const [, id, userId, name = '', award = ''] = /^(\d+)#(\d+)#(.*?)#((?:#?\d+(?::\d+){2,})*)$/s.exec(text) ?? [];
  return id ? [{ id: Number(id), user_id: Number(userId), name, award }] : [];
}
