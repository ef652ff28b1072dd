/** The map of the city war as the server tells it. */
import { ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { AllianceCityResponseInfo, OccupyStateInfo, Row } from '../../../schema/types.ts';
import { truceTime, warTime } from './settings.ts';

export type CityRow = Readonly<Row<'cityConfig'>>;
export type StateRow = Readonly<Row<'stateConfig'>>;

/** "瀛州凤鸣主城" */
export function fullName(cityId: number): string {
  const city = Table.get('cityConfig', cityId);
  return city ? (Table.get('stateConfig', city.stateBelongs)?.name ?? '') + city.name : '';
}

/** Stands for a time or a strength that the server doesn't tell. */
const NONE = -1;

/** A share in percent, with two decimals. It is rounded up, so that a little strength never shows as 0. */
function percentOf(left: number, full: number): number {
  if (full <= 0) return 0;
  return Math.min(100, Math.ceil((Math.max(0, left) * 10_000) / full) / 100);
}

const isAtWar = (start: number): boolean => start !== NONE && TimeUtil.now() <= start + warTime();

/** A city that a guild holds. */
export class DefenseCityModel {
  readonly cityId: number;
  alliance_id = 0;
  alliance_name = '';
  /** The mark of the guild. */
  identification = '';
  occupy_time = 0;
  warStarTime = NONE;
  /** The city's strength when the present war began, and what it has lost since. */
  starTroop = NONE;
  subTroop = NONE;

  constructor(info: AllianceCityResponseInfo) {
    this.cityId = info.cityId;
    this.refresh(info);
  }
  refresh(info: AllianceCityResponseInfo): void {
    this.alliance_id = Number(info.school);
    this.alliance_name = info.schoolName;
    this.identification = info.identification;
    this.occupy_time = info.occupyTime;
    this.warStarTime = info.warStarTime;
    this.starTroop = info.starTroop;
    this.subTroop = info.subTroop;
  }
  /** Takes the strength after an attack. With each attack, the time of war begins anew. */
  setHp(starTroop: number, subTroop: number): void {
    Object.assign(this, { starTroop, subTroop, warStarTime: TimeUtil.now() });
  }

  /** Whether the city was taken only a short while ago, so that nobody can attack it yet. */
  get isProtect(): boolean {
    return TimeUtil.now() <= this.occupy_time + truceTime();
  }
  get isFight(): boolean {
    return isAtWar(this.warStarTime);
  }
  getHp(): number {
    if (this.starTroop === NONE || this.subTroop === NONE || !this.isFight) return 100;
    return percentOf(this.starTroop - this.subTroop, this.starTroop);
  }
}

/** The guards of a city that the computer holds. */
export class DefenseNpcModel {
  readonly cityId: number;
  hp = 0;
  maxHp = 0;

  /** `npcMsg` lists the guards as "npcId:place:hit points left". */
  constructor({ cityId, npcMsg }: { cityId: number; npcMsg: string }) {
    this.cityId = cityId;
    for (const [id = 0, , left = 0] of ParseData(npcMsg)) {
      this.hp += left;
      this.maxHp += Table.get('qunxiongNpcConfig', id)?.hp ?? 0;
    }
  }
  setHp(hp: number, maxHp: number): void {
    this.hp = Math.max(0, hp);
    this.maxHp = maxHp;
  }
  getHp(): number {
    return percentOf(this.hp, this.maxHp);
  }
}

/** A state that a guild holds. */
export class DefenseZhouModel {
  readonly state_id: number;
  name = '';
  alliance_id = 0;
  identification = '';
  /** When the war for the state's main city began. */
  time = NONE;

  constructor(stateId: number, info: OccupyStateInfo) {
    this.state_id = stateId;
    this.refresh(info);
  }
  refresh({ name, school, time, identification }: OccupyStateInfo): void {
    Object.assign(this, { name, alliance_id: school, time, identification });
  }
  get isFight(): boolean {
    return isAtWar(this.time);
  }
}
