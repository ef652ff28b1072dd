import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, register } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import type { FirstPassInfo, Replies } from '../../schema/types.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import { CampTower } from './ladder/CampTower.ts';
import type { Ladder } from './ladder/Ladder.ts';
import { heldHeroes } from './ladder/teams.ts';
import { type CampType, isCamp, MAIN_TOWER, rankAwardTypeOf, type TowerType } from './towers.ts';

/** The four camp towers, and which of all six the screens show. */
export class TowerSubService {
  /** The type of the selected tower. */
  type: TowerType = MAIN_TOWER;

  /** Whether a server-wide award waits in a camp tower. Unset once the awards themselves are told. */
  campTower1 = false;
  campTower2 = false;
  campTower3 = false;
  campTower4 = false;

  readonly camps: Readonly<Record<CampType, CampTower>> = {
    2: new CampTower(2),
    3: new CampTower(3),
    4: new CampTower(4),
    5: new CampTower(5),
  };

  constructor() {
    TimeUtil.pushZeroPointFunction(this.#newDay, this);
  }

  get #all(): CampTower[] {
    return Object.values(this.camps);
  }
  ladderOf(type: TowerType): Ladder {
    if (isCamp(type)) return this.camps[type];
    return type === MAIN_TOWER ? getInstance('TowerService') : getInstance('TowerNightMareService');
  }
  get selected(): Ladder {
    return this.ladderOf(this.type);
  }
  /** Undefined while the main tower or the nightmare tower is selected. */
  get selectedCamp(): CampTower | undefined {
    return isCamp(this.type) ? this.camps[this.type] : undefined;
  }

  /** Selects a tower and shows its screen. */
  open(type: TowerType): void {
    this.type = type;
    getInstance('ViewControl').addPanel('TowerControl');
  }
  getTitleSkin(): string {
    return `Tower/towerImg${this.type === MAIN_TOWER ? '' : this.type}.png`;
  }

  /** The floor of the main tower that opens the camp towers. */
  get sub_tower_openness(): number {
    return getInstance('GameConfigControl').getValToNum('sub_tower_openness');
  }
  get isReached(): boolean {
    return getInstance('TowerService').cleared >= this.sub_tower_openness;
  }
  getRed(): boolean {
    return this.#all.some((camp) => camp.getOneRed());
  }

  getMsgCall(push: Replies[1000330]): void {
    for (const camp of this.#all) camp.read(push);
    this.setDefendDmbl();
    Message.send(MsgCMD.TOWER_MSG);
  }
  /** A player is the first on the server to reach a goal. Only floors of the camp towers count here. */
  takeFirst(awardType: number, first: FirstPassInfo): void {
    this.#all.find(({ type }) => rankAwardTypeOf(type) === awardType)?.rankAwards.takeFirst(first);
  }
  setDefendDmbl(): void {
    const teams = this.#all.flatMap((camp) => camp.teams);
    getInstance('HeroService').setDefendDmbl(HeroDmblCMD.TONGTIANTAZITA, heldHeroes(teams));
  }

  upDate(): void {
    for (const camp of this.#all) camp.upDate();
  }
  #newDay(): void {
    for (const camp of this.#all) {
      camp.wonToday = 0;
      camp.isAuto &&= camp.isDayOpen();
    }
    Message.send(MsgCMD.TOWER_MSG);
  }
}
register('TowerSubService', TowerSubService);
