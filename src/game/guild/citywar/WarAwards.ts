import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { isOpenState } from './reach.ts';
import type { CityRow } from './records.ts';

const FEATS_AWARD = 33319;
const CITY_AWARD = 33325;

type FeatsRow = Readonly<Row<'exploitConfig'>>;

/** Awards for the player's feats in the war, and for the cities that he has helped to take. */
export class WarAwards {
  featsNum = 0;
  /** The tab on which the pop-up opens, because the player has left it there: 1 feats, 2 cities. */
  tab = 1;
  /** The cities whose award the player has earned, and those whose award he has claimed. */
  userSetCity: readonly number[] = [];
  userGetCityMsg: readonly number[] = [];
  /** Claimed awards for feats. */
  get_feats_award_msg: readonly number[] = [];

  take(featsNum: number, claimedFeats: string, earned: readonly number[], claimed: readonly number[]): void {
    this.featsNum = featsNum;
    this.get_feats_award_msg = idsIn(claimedFeats);
    this.userSetCity = earned;
    this.userGetCityMsg = claimed;
  }

  /** The player has taken a city. */
  earn(cityId: number): void {
    if (!this.userSetCity.includes(cityId)) this.userSetCity = [...this.userSetCity, cityId];
    Message.send(MsgCMD.DEFENSE_AWARD);
  }

  stateOfFeats = ({ id, num }: FeatsRow): ClaimState =>
    claimState(this.featsNum >= num, this.get_feats_award_msg.includes(id));
  stateOfCity = ({ id }: CityRow): ClaimState =>
    claimState(this.userSetCity.includes(id), this.userGetCityMsg.includes(id));

  getTotalSort(): FeatsRow[] {
    return claimableFirst(Table.getAll('exploitConfig'), this.stateOfFeats);
  }
  /** The cities with their awards, without those in closed states. */
  getCityAwardSort(): CityRow[] {
    const open = Table.getAll('cityConfig').filter((it) => isOpenState(Table.get('stateConfig', it.stateBelongs)));
    return claimableFirst(open, this.stateOfCity);
  }

  awardRed(): boolean {
    return Table.getAll('exploitConfig').some((row) => this.stateOfFeats(row) === 'claimable');
  }
  cityAwardRed(): boolean {
    return this.userSetCity.some((id) => !this.userGetCityMsg.includes(id));
  }

  claimFeats(row: FeatsRow): void {
    if (this.stateOfFeats(row) === 'claimable') SocketControl.send(FEATS_AWARD, { id: row.id }, this.#featsCall, this);
  }
  #featsCall({ award, awardMsg }: Replies[typeof FEATS_AWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.DEFENSE_ADD);
    if (awardMsg) this.get_feats_award_msg = idsIn(awardMsg);
    this.#claimed();
  }
  claimCity(row: CityRow): void {
    if (this.stateOfCity(row) !== 'claimable') return;
    SocketControl.send(CITY_AWARD, { cityId: row.id }, (reply) => this.#cityCall(reply, row.id), this);
  }
  #cityCall({ award }: Replies[typeof CITY_AWARD], cityId: number): void {
    if (!award) return;
    MaterilDataManager.add(award, USEIngotMsg.DEFENSE_ADD);
    this.userGetCityMsg = [...this.userGetCityMsg, cityId];
    this.#claimed();
  }
  #claimed(): void {
    Message.send(MsgCMD.DEFENSE_AWARD);
    getInstance('PanelControl').refreshRed();
  }
}
