import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { idsIn } from '../../core/parse.ts';
import { getInstance2, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import { MaterilDataManager } from '../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../game/bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../game/common/claimState.ts';
import type { Replies, Row } from '../../schema/types.ts';
import { type Place, placeOf } from './places.ts';

const CLAIM = 33855;

export type Chest = Readonly<Row<'hczbAwardConfig'>>;
/** Whether a chest lies in a place, which its `cityId` names. For other chests, that is a number of taken places. */
const isTreasure = ({ cityId }: Chest): boolean => placeOf(cityId) !== null;

const city = () => getInstance2('HuangChengZbService');

/** The honour hall of the imperial city: chests for the places that the player has taken. */
export class HuangChengZbDtService {
  /** The chests for a number of taken places, the smallest number first. */
  get honours(): Chest[] {
    return Table.getAll('hczbAwardConfig')
      .filter((it) => !isTreasure(it))
      .sort((a, b) => a.cityId - b.cityId);
  }
  /** Chests in places that the player has taken. */
  get treasures(): Chest[] {
    const { cityPlace } = city().standing;
    return Table.getAll('hczbAwardConfig').filter((it) => isTreasure(it) && cityPlace.includes(String(it.cityId)));
  }
  treasureOf({ suitId: cityId }: Place): Chest | undefined {
    return Table.findByObj('hczbAwardConfig', { cityId }) ?? undefined;
  }

  /** How many places the player has taken. */
  get taken(): number {
    return city().standing.occupyCity.length;
  }
  /** How many places the player has to take for the next chest of the hall. */
  getJinDu(): number {
    const next = this.honours.find((it) => this.stateOf(it) !== 'claimed') ?? this.honours.at(-1);
    return next?.cityId ?? 0;
  }
  stateOf(chest: Chest): ClaimState {
    const { id, cityId } = chest;
    const { gloryAward, treasureAward, cityPlace } = city().standing;
    return isTreasure(chest)
      ? claimState(cityPlace.includes(String(cityId)), idsIn(treasureAward).includes(id))
      : claimState(this.taken >= cityId, idsIn(gloryAward).includes(id));
  }
  getRed(): boolean {
    return [...this.honours, ...this.treasures].some((chest) => this.stateOf(chest) === 'claimable');
  }

  rydtAward(chest: Chest): void {
    const { id: awardId, type } = chest;
    SocketControl.send(CLAIM, { awardId, type }, (reply) => this.#claimed(reply, chest), this);
  }
  #claimed({ award }: Replies[typeof CLAIM], chest: Chest): void {
    MaterilDataManager.add(award, USEIngotMsg.HUANGCHENGZB_AWARD);
    const field = isTreasure(chest) ? 'treasureAward' : 'gloryAward';
    const claimed = new Set([...idsIn(city().standing[field]), chest.id]);
    city().change({ [field]: [...claimed].join('#') });
    Message.send(MsgCMD.HCZBDT_AWARD);
  }
}
register('HuangChengZbDtService', HuangChengZbDtService);
