import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { CommonModel, Replies, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { OrderType } from '../../common/orders.ts';
import { Pass } from '../../common/pass.ts';
import { privilegeType } from '../../shop/privileges/PrivilegedStoreService.ts';
import { type ServerAwardKind, serverAwardKinds, serverAwardTypes } from './kinds.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    HeavenWar_ALL_GET: number;
  }
}

const GET_AWARD = 21714;

export type ServerAwardRow = Readonly<Row<'warmakesBugConfig'>>;

const isActive = (privilege: number): boolean => getInstance('PrivilegedStoreService').isActivation(privilege);

/** Awards for what all players of a server have bought. A row's state follows what the player holds right now. */
export class QuanMinAwardService {
  /** The kinds whose entrance has been shown. */
  readonly btnVisble = new Set<ServerAwardKind>();
  readonly #counts = new Map<ServerAwardKind, number>();
  readonly #passes = { 1: this.#newPass(1), 2: this.#newPass(2), 3: this.#newPass(3) };

  #newPass(type: ServerAwardKind): Pass<ServerAwardRow> {
    return new Pass<ServerAwardRow>({
      rows: () => Table.findArrByObj('warmakesBugConfig', { type }),
      threshold: ({ num }) => num,
      progress: () => this.getBuyNum(type),
      isBought: () => this.getIsBuy(type),
      request: ([row]) => this.#claim(type, row!.id),
    });
  }
  passOf(type: ServerAwardKind): Pass<ServerAwardRow> {
    return this.#passes[type];
  }

  /** The purchases of the whole server. */
  getBuyNum(type: ServerAwardKind): number {
    return this.#counts.get(type) ?? 0;
  }
  getIsBuy(type: ServerAwardKind): boolean {
    if (type === 1) return getInstance('Pay').getGiftBuyNum(OrderType.towerPass) > 0;
    if (type === 2) return isActive(privilegeType.offering) || isActive(privilegeType.supremeOffering);
    return isActive(privilegeType.quickIdle);
  }
  getQuanMinRed(type: ServerAwardKind): boolean {
    return this.passOf(type).hasRed();
  }

  /** A count of 0 keeps the old one, and marks are only ever added. */
  refreQuanMinArr({ count, commonAward, advancedAward }: Partial<CommonModel>, type: ServerAwardKind): void {
    if (count) this.#counts.set(type, count);
    this.passOf(type).addMarks(idsIn(commonAward), idsIn(advancedAward));
  }
  /** A record has come, or the player has gained or lost what a kind counts. */
  refresh(): void {
    Message.send(MsgCMD.HeavenWar_ALL_GET_MSG);
    getInstance('ActivityControl').refreshRed(ActivityCMD.QUANMINAWARD);
  }
  /** A privilege has run out. */
  teQuanFresh(): void {
    this.refresh();
  }
  /** Announces the kinds whose feature has opened and whose entrance hasn't been shown. */
  freshBtnVisable(): void {
    for (const type of serverAwardTypes.filter((it) => !this.btnVisble.has(it))) {
      if (getInstance('OpenService').isCanOpen(serverAwardKinds[type].feature, false))
        Message.send(MsgCMD.REFRESH_QUANMIN);
    }
  }

  #claim(type: ServerAwardKind, awardId: number): void {
    const { claimType, soldAt } = serverAwardKinds[type];
    const take = (reply: Replies[typeof GET_AWARD]) => {
      this.refreQuanMinArr(reply, type);
      MaterilDataManager.add(reply.award, USEIngotMsg.HeavenWarToken);
      for (const activity of [soldAt, ActivityCMD.QUANMINAWARD]) getInstance('ActivityControl').refreshRed(activity);
      Message.send(MsgCMD.HeavenWar_ALL_GET, awardId);
    };
    SocketControl.send(GET_AWARD, { type: claimType, awardId }, take, this);
  }
}
register('QuanMinAwardService', QuanMinAwardService);
