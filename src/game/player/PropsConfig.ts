import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { Replies } from '../../schema/types.ts';
import { notInPropTab, propCategory } from '../bag/items/propCategory.ts';
import { PropsModule } from './PropsModule.ts';

/** The props that the player holds: one entry for every prop there is, also those held at 0. */
export class PropsConfig {
  /** In table order. */
  readonly propsArr: readonly PropsModule[];
  /** In the order of their ids. */
  readonly propsDict: ReadonlyMap<number, PropsModule>;

  constructor() {
    this.propsArr = Table.getAll('propsConfig').map(({ id }) => new PropsModule(id, 0));
    const inOrder = [...this.propsArr].sort((one, other) => one.prop_id - other.prop_id);
    this.propsDict = new Map(inOrder.map((prop) => [prop.prop_id, prop]));
  }

  /** Sets all counts to 0 before a login, which doesn't name the props that were spent meanwhile. */
  clear(): void {
    for (const prop of this.propsArr) prop.prop_num = 0;
  }
  /** The server names the props whose count is new. */
  getMsgCall({ idNum }: Replies[1000203]): void {
    for (const { id, num } of idNum) {
      const prop = this.getPropsConfigByProp_id(id);
      if (prop) prop.prop_num = num;
    }
    Message.send(MsgCMD.PACK_UPDATA);
  }

  getPropsConfigByProp_id(id: number): PropsModule | undefined {
    return this.propsDict.get(id);
  }
  /** What the bag's prop tab lists. */
  getPropPack(): PropsModule[] {
    return this.#held((prop) => !notInPropTab.has(prop.type ?? 0));
  }
  /** What the material tab lists. */
  getMaterialPack(): PropsModule[] {
    return this.#held((prop) => prop.type === propCategory.material).sort(this.proptQSort);
  }
  /** The first prop of a category. */
  getByTypeData(category: number): PropsModule | undefined {
    return [...this.propsDict.values()].find((prop) => prop.type === category);
  }
  /** Highest quality first. */
  proptQSort(this: void, one: PropsModule, other: PropsModule): number {
    return other.quality - one.quality;
  }

  #held(isWanted: (prop: PropsModule) => boolean): PropsModule[] {
    return [...this.propsDict.values()].filter((prop) => prop.prop_num > 0 && isWanted(prop));
  }
}
register('PropsConfig', PropsConfig);
