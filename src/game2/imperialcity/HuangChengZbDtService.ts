import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { ParseData1 } from '../../core/parse.ts';
import { getInstance2, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import { MaterilDataManager } from '../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../game/bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../game/common/claimState.ts';
import type { Replies, Requests, Row } from '../../schema/types.ts';
import type { Place } from './places.ts';

declare module '../../core/registry.ts' {
  interface Instances2 {
    HuangChengZbDtService: HuangChengZbDtService;
  }
}

const CLAIM = 33855;

export type Chest = Readonly<Row<'hczbAwardConfig'>>;
/** `type` of a chest: for the number of places taken, or in a place. */
const chestKind = { honour: 1, place: 2 } as const;

const city = () => getInstance2('HuangChengZbService');

/** The honour hall of the imperial city: chests for the places that the player has taken. */
export class HuangChengZbDtService {
  /** For so many places taken, the fewest first. */
  get honours(): Chest[] {
    return Table.findsByObj('hczbAwardConfig', { type: chestKind.honour }).toSorted((a, b) => a.cityId - b.cityId);
  }
  /** Chests in places that the player has taken. */
  get treasures(): Chest[] {
    const { cityPlace } = city().standing;
    return Table.findsByObj('hczbAwardConfig', { type: chestKind.place }).filter((it) =>
      cityPlace.includes(String(it.cityId)),
    );
  }
  treasureOf({ suitId: cityId }: Place): Chest | undefined {
    return Table.getAll('hczbAwardConfig').find((it) => it.type === chestKind.place && it.cityId === cityId);
  }

  /** How many places the player has taken. */
  get taken(): number {
    return city().standing.occupyCity.length;
  }
  /** How many the next chest of the hall takes. */
  getJinDu(): number {
    const next = this.honours.find((it) => this.stateOf(it) !== 'claimed') ?? this.honours.at(-1);
    return next?.cityId ?? 0;
  }
  stateOf({ id, type, cityId }: Chest): ClaimState {
    const { gloryAward, treasureAward, cityPlace } = city().standing;
    if (type === chestKind.honour) return claimState(this.taken >= cityId, ParseData1(gloryAward).includes(id));
    return claimState(cityPlace.includes(String(cityId)), ParseData1(treasureAward).includes(id));
  }
  getRed(): boolean {
    return [...this.honours, ...this.treasures].some((chest) => this.stateOf(chest) === 'claimable');
  }

  rydtAward({ id: awardId, type }: Chest): void {
    SocketControl.send(CLAIM, { awardId, type }, this.#claimed, this);
  }
  #claimed({ award }: Replies[typeof CLAIM], { awardId, type }: Requests[typeof CLAIM]): void {
    MaterilDataManager.add(award, USEIngotMsg.HUANGCHENGZB_AWARD);
    const field = type === chestKind.honour ? 'gloryAward' : 'treasureAward';
    const claimed = new Set([...ParseData1(city().standing[field]), awardId]);
    city().change({ [field]: [...claimed].join('#') });
    Message.send(MsgCMD.HCZBDT_AWARD);
  }
}
register('HuangChengZbDtService', HuangChengZbDtService);
