import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, isGiven } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { Told } from '../../common/Told.ts';

const GET_MSG = 31840;
const CLAIM = 31841;

export type LoginDay = Readonly<Row<'logInAwardConfig'>>;

/** Awards for the first ten days on which the player logs in. Once all are claimed, the icon disappears. */
export class TenDayLoginService extends BaseControl {
  readonly #state = playerData(() => ({ days: 0, claimed: [] as readonly number[], isFrist: true }));
  readonly told = new Told(() => this.getMsg());

  constructor() {
    super('TenDayLoginUi');
    // A player who stays past midnight has logged in on one more day.
    TimeUtil.pushZeroPointFunction(() => this.setOpenFun() && this.getMsg(), this);
  }

  init(claimed: string): void {
    this.#state.claimed = idsIn(claimed);
  }
  getMsg(): void {
    SocketControl.fetch(GET_MSG, this.getMsgCall, this);
  }
  getMsgCall({ loginMsg, awardMsg }: Replies[typeof GET_MSG]): void {
    this.told.renew();
    this.#state.days = loginMsg.length;
    this.#setClaimed(awardMsg);
  }
  #setClaimed(awardMsg: string): void {
    this.init(awardMsg);
    Message.send(MsgCMD.TEN_DAY_LOGIN);
    getInstance('ActivityControl').refreshRed(ActivityCMD.SHITIANDENGLU);
    if (!this.setOpenFun()) Message.send(MsgCMD.RUSH_MAOXIAN_BTNSHOW);
  }

  /** The number of days on which the player has logged in. */
  get days(): number {
    return this.#state.days;
  }
  stateOf({ id, day }: LoginDay): ClaimState {
    return claimState(this.days >= day, this.#state.claimed.includes(id));
  }
  getShowArr(): LoginDay[] {
    return claimableFirst(Table.getAll('logInAwardConfig'), (row) => this.stateOf(row));
  }
  /** The next award that has a picture; if all of those are claimed, the last one. */
  get greatAward(): LoginDay | undefined {
    const great = Table.getAll('logInAwardConfig').filter(({ image }) => isGiven(image));
    return great.find((row) => this.stateOf(row) !== 'claimed') ?? great.at(-1);
  }
  override setOpenFun(): boolean {
    return Table.getAll('logInAwardConfig').some((row) => this.stateOf(row) !== 'claimed');
  }
  override redHandler(): boolean {
    return Table.getAll('logInAwardConfig').some((row) => this.stateOf(row) === 'claimable');
  }

  receive(row: LoginDay): void {
    const state = this.stateOf(row);
    if (state === 'claimable') SocketControl.send(CLAIM, { awardId: row.id }, this.receiveCall, this);
    else if (state === 'unreached') TipsControl.show(fillIn(T.LOGIN_DAYS_SHORT, [row.day - this.days]));
  }
  receiveCall({ award, awardMsg }: Replies[typeof CLAIM]): void {
    MaterilDataManager.add(award, USEIngotMsg.DENGLUJIANGLI);
    this.#setClaimed(awardMsg);
  }

  /** True until the server has told the player's checkpoint after the login. */
  get isFrist(): boolean {
    return this.#state.isFrist;
  }
  set isFrist(isFrist: boolean) {
    this.#state.isFrist = isFrist;
  }
}
register('TenDayLoginService', TenDayLoginService);
