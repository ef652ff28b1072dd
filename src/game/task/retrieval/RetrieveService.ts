import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { MapStringInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { countOf, withTextCount } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { checkCost, totalOf } from '../../common/cost.ts';
import { currentAwardOf, retrievalKind } from './kinds.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** The kind that was retrieved. */
    RETRIEVE_AWARD: number;
  }
}

const GETMSG = 33144;
const AWARD = 33145;

type Missed = Replies[typeof GETMSG];

const feature = { retrieval: 17, arena: 2 } as const;

/** The row's award and cost are those of one run. */
export interface Retrieval extends Readonly<Row<'getZiyuanConfig'>> {
  /** Runs that the player has missed. */
  count: number;
}

/** Sells the awards that the player missed yesterday. */
export class RetrieveService extends BaseControl {
  readonly #state = playerData(() => ({ retrieveArr: [] as Retrieval[], costArr: [] as MapStringInfo[] }));

  constructor() {
    super('RetrieveUi', feature.retrieval);
    TimeUtil.pushZeroPointFunction(this.#dayBegins, this);
  }

  /** Takes the push after a login, too. */
  getMsgCall(missed: Missed): void {
    Object.assign(this.#state, { retrieveArr: retrievalsIn(missed), costArr: missed.todayCostCount });
    Message.send(MsgCMD.RETRIEVE_MSG);
    Message.send(MsgCMD.RETRIEVE_REFRESH);
  }
  getMsg(): void {
    SocketControl.fetch(GETMSG, this.getMsgCall, this);
  }
  /** At midnight other awards are missed, and if there are none, the button goes. */
  #dayBegins(): void {
    if (this.isCanOpen()) SocketControl.fetch(GETMSG, this.getMsgCall, this);
  }

  getArr(): readonly Retrieval[] {
    return this.#state.retrieveArr;
  }
  getCanRe(kind: number): boolean {
    return countOf(this.#state.costArr, kind) === 0;
  }
  isVisBtn(): boolean {
    return this.getArr().some(({ type }) => this.getCanRe(type));
  }

  /** The award of `count` runs; "" if there is none. A `fixedAward` of "0" stands for the feature's current one. */
  getPropBytype(kind: number, count: number, fixedAward: string): string {
    if (kind === retrievalKind.arena && !getInstance('OpenService').isCanOpen(feature.arena)) return '';
    const award = fixedAward === '0' ? currentAwardOf(kind) : fixedAward;
    return totalOf(award, count);
  }

  award(type: number): void {
    const missed = this.getArr().find((it) => it.type === type);
    if (type === retrievalKind.guild && !getInstance('UserDataModel').association) TipsControl.show(T.BANGPAI0);
    else if (missed && checkCost(missed.cost, { times: missed.count })) {
      SocketControl.send(AWARD, { type }, this.awardCall, this);
    }
  }
  awardCall({ cost, award }: Replies[typeof AWARD], { type }: Requests[typeof AWARD]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.ZINV_LVSUB);
    MaterilDataManager.add(award, USEIngotMsg.ZINV_COM);
    this.#state.costArr = withTextCount(this.#state.costArr, type, 1);
    Message.send(MsgCMD.RETRIEVE_AWARD, type);
    Message.send(MsgCMD.RETRIEVE_REFRESH);
  }
}
register('RetrieveService', RetrieveService);

/** Each field of the reply counts the missed runs of one kind. That of the trials has a count for each trial. */
function retrievalsIn(told: Missed): Retrieval[] {
  return Object.values(retrievalKind).flatMap((type) => {
    const missed = told[`key${type}`];
    const count = typeof missed === 'string' ? Number(missed) : missed.reduce((sum, it) => sum + Number(it.value), 0);
    const row = count > 0 && Table.find('getZiyuanConfig', 'type', type);
    return row ? [{ ...row, count }] : [];
  });
}
