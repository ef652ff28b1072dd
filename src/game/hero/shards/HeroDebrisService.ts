import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { itemType } from '../../bag/items/itemType.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { countOf, OWN_SLOT, type StepRow, shardCosts } from '../record/stepCosts.ts';
import { TIP } from '../service/tips.ts';
import { HeroDebrisInfo } from './HeroDebrisInfo.ts';

/** Shards or props that the player has put into the slot of a requirement. */
export interface Material {
  arrId: number;
  id: number;
  type: typeof itemType.heroShard | typeof itemType.prop;
  num: number;
}

const sumOf = (materials: readonly Material[]): number => materials.reduce((sum, { num }) => sum + num, 0);
const textOf = (materials: readonly Material[]): string =>
  materials.flatMap(({ arrId, id, type, num }) => (num ? `${arrId}:${id}:${type}:${num}` : [])).join('#');

/** The player's hero shards, and those that he has chosen for a hero's next star or ascension step. */
export class HeroDebrisService {
  readonly COMPOUND = 30104;

  /** A stack stays when it is used up. */
  debrisArr: HeroDebrisInfo[] = [];
  /** In the order in which they were first chosen. */
  #chosen: Material[] = [];

  init({ idNum }: Replies[1000204]): void {
    this.clearChoice();
    this.debrisArr = idNum.map(({ id, num }) => new HeroDebrisInfo(id, num));
    Message.send(MsgCMD.RUSH_HERO_RED);
  }

  getByDebrisId(id: number): HeroDebrisInfo | undefined {
    return this.debrisArr.find((stack) => stack.hero_debris_id === id);
  }
  setDebrisNumById(id: number, by: number): void {
    const stack = this.getByDebrisId(id);
    if (stack) stack.hero_debris_num += by;
    else if (by > 0) this.debrisArr.push(new HeroDebrisInfo(id, by));
  }
  /** The stacks that can serve a requirement; race 0 is any. */
  getSatisfyNum(race: number, quality: number): HeroDebrisInfo[] {
    return this.debrisArr.filter((stack) => stack.serves(race, quality));
  }

  /** Makes a hero of his shards. True when the request went out. */
  debrisCompound(heroDebrisId: number): boolean {
    if (getInstance('HeroService').getHeroDataById1(heroDebrisId)) return false;
    if (!this.getByDebrisId(heroDebrisId)?.getIsCompose()) {
      TipsControl.showById(TIP.tooFewShards);
      return false;
    }
    SocketControl.send(this.COMPOUND, { heroDebrisId }, this.compoundCall, this);
    return true;
  }
  compoundCall({ cost, award }: Replies[30104]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.HERO_COMPOUND_SUB);
    MaterilDataManager.add(award, USEIngotMsg.HERO_COMPOUND_ADD);
    getInstance('HeroService').getHeroMsg();
    Message.send(MsgCMD.RUSH_HERO_RED);
    Message.send(MsgCMD.PACK_UPDATA);
  }

  // ---- the choice of materials

  /** Sets how many of a thing lie in a slot. */
  choose(material: Material): void {
    const { arrId, id, type } = material;
    const same = this.#chosen.find((it) => it.arrId === arrId && it.id === id && it.type === type);
    if (same) same.num = material.num;
    else this.#chosen.push({ ...material });
  }
  /** How many are chosen: `chosenNum({ arrId })` in a slot, `chosenNum({ id, type })` of a thing in all slots. */
  chosenNum({ arrId, id, type }: Partial<Omit<Material, 'num'>>): number {
    const fits = (it: Material) =>
      it.arrId === (arrId ?? it.arrId) && it.id === (id ?? it.id) && it.type === (type ?? it.type);
    return sumOf(this.#chosen.filter(fits));
  }
  clearChoice(): void {
    this.#chosen = [];
  }

  /** Fills up the slot of a hero's own shards with those that are free, and tells whether every slot is full then. */
  completeChoice({ heroId }: HeroInfo, row: StepRow): boolean {
    return shardCosts(row, heroId).every((cost) => {
      if (cost.type === 1) this.fillOwnSlot(heroId, cost.cost);
      return this.chosenNum({ arrId: cost.arrId }) >= countOf(cost);
    });
  }
  fillOwnSlot(heroId: number, needed: number): void {
    const shards = { id: heroId, type: itemType.heroShard };
    const inSlot = { ...shards, arrId: OWN_SLOT };
    const free = (this.getByDebrisId(heroId)?.hero_debris_num ?? 0) - this.chosenNum(shards);
    const added = Math.min(free, needed - this.chosenNum({ arrId: OWN_SLOT }));
    if (added > 0) this.choose({ ...inSlot, num: this.chosenNum(inSlot) + added });
  }

  /** slot:id:type:num elements of all slots but that of the hero's own shards: shards by slot, then props. */
  getStarCostStr(): string {
    const chosen = this.#chosen.filter(({ arrId }) => arrId !== OWN_SLOT);
    const shards = chosen.filter(({ type }) => type === itemType.heroShard).sort((a, b) => a.arrId - b.arrId);
    return textOf([...shards, ...chosen.filter(({ type }) => type === itemType.prop)]);
  }
  /** slot:id:type:num elements of the slot of the hero's own shards. */
  getOwnCostStr(): string {
    return textOf(this.#chosen.filter(({ arrId }) => arrId === OWN_SLOT));
  }
}
register('HeroDebrisService', HeroDebrisService);
