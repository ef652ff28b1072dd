import { ParseData } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { itemType } from './itemType.ts';

/** How a type of things is counted. */
export interface Holding {
  count(id: number): number;
  /** Changes the count. Missing for things with data of their own: the server sends each new one by itself. */
  change?(id: number, by: number): void;
  /** The activity that takes these things is over, and they have gone with it. */
  isOver?(): boolean;
}

const owned = (record: object | null | undefined): number => (record ? 1 : 0);
/** For things such as talismans, which are added one by one and never spent. */
function oneByOne(add: (id: number) => void): (id: number, by: number) => void {
  return (id, by) => {
    for (let i = 0; i < by; i++) add(id);
  };
}
const secondPackage = () => getInstance('PublicGame2Fun');

const holdings: Readonly<Record<number, Holding>> = {
  [itemType.currency]: {
    count: (id) => getInstance('UserDataModel').getCurrencyNum(id),
    change: (id, by) => getInstance('UserDataModel').getCurrencyById(id).change(by),
  },
  [itemType.exp]: {
    count: () => getInstance('UserDataModel').userExp,
    change: (_, by) => getInstance('UserDataModel').addExp(by),
  },
  [itemType.prop]: {
    count: (id) => getInstance('PropsConfig').getPropsConfigByProp_id(id)?.prop_num ?? 0,
    change: (id, by) => getInstance('PropsConfig').getPropsConfigByProp_id(id)?.change(by),
  },
  [itemType.equip]: {
    count: (id) => getInstance('EquipService').equipArr.filter(({ equipId }) => equipId === id).length,
  },
  [itemType.hero]: { count: (id) => owned(getInstance('HeroService').getHeroDataById1(id)) },
  [itemType.heroShard]: {
    count: (id) => getInstance('HeroDebrisService').getByDebrisId(id)?.hero_debris_num ?? 0,
    change: (id, by) => getInstance('HeroDebrisService').setDebrisNumById(id, by),
  },
  [itemType.talisman]: {
    count: (id) => owned(getInstance('TalismanService').getById(id)),
    change: oneByOne((id) => getInstance('TalismanService').addTalisman(id)),
  },
  [itemType.talismanShard]: {
    count: (id) => getInstance('TalismanService').getDebrisById(id)?.talisman_num ?? 0,
    change: (id, by) => getInstance('TalismanService').setDebrisByIdAndNum(id, by),
  },
  [itemType.mount]: {
    count: (id) => owned(getInstance('MountService').getById(id)),
    change: oneByOne((id) => getInstance('MountService').addMount(id)),
  },
  [itemType.mountShard]: {
    count: (id) => getInstance('MountService').getDebrisById(id)?.mount_debris_num ?? 0,
    change: (id, by) => getInstance('MountService').setDebrisByIdAndNum(id, by),
  },
  [itemType.relic]: {
    count: (id) =>
      getInstance('ArtifactService')
        .getArtifactArr()
        .filter((relic) => relic.getConfigId() === id).length,
  },
  [itemType.relicShard]: {
    count: (id) =>
      getInstance('ArtifactDebrisService').debrisArr.find((it) => it.artifact_id === id)?.artifact_num ?? 0,
    change: (id, by) => getInstance('ArtifactDebrisService').setDebrisByIdAndNum(id, by),
  },
  [itemType.child]: {
    count: (id) => owned(getInstance('ZiNvService').getZiNvById(id)),
    change: oneByOne((id) => getInstance('ZiNvService').addZiNv(id)),
  },
  [itemType.childShard]: {
    count: (id) => getInstance('ZiNvService').getDebrisById(id)?.debris_num ?? 0,
    change: (id, by) => getInstance('ZiNvService').setDebrisByIdAndNum(id, by),
  },
  [itemType.guildAffair]: {
    count: () => getInstance('GuildAffairService').affair_exp,
    change: (_, by) => {
      getInstance('GuildAffairService').affair_exp += by;
    },
  },
  [itemType.soul]: { count: (id) => getInstance('SoulService').getSoulNumById(id) },
  [itemType.childEquip]: { count: (id) => secondPackage().getZiNvEquipNumById(id) },
  [itemType.childEquipShard]: {
    count: (id) => secondPackage().getZiNvEquipDsNumById(id),
    change: (id, by) => secondPackage().setZiNvEquipDsByIdAndNum(id, by),
  },
  [itemType.machinePart]: {
    count: (id) => secondPackage().getAPEquipNumById(id),
    change: (id, by) => secondPackage().addApplianceEquipNum(id, by),
  },
  [itemType.starEquip]: { count: (id) => secondPackage().getXcEquipNumById(id) },
  [itemType.totem]: {
    count: (id) => secondPackage().getTotemNumById(id),
    change: oneByOne((id) => secondPackage().addTotem(id)),
  },
  [itemType.totemShard]: {
    count: (id) => secondPackage().getTotemDebrisNumById(id),
    change: (id, by) => secondPackage().setTotemDebris(id, by),
  },
  [itemType.totemPass]: {
    count: () => secondPackage().getExpByTTZL(),
    change: (_, by) => secondPackage().setExpByTTZL(by, 2),
  },
};

const entered = new Map<number, Holding>();
const single: { things(): string; holding: Holding }[] = [];
/** The things that `single` names, kept until other tables come, because every cost and every red dot asks. */
const named: { settings?: unknown; things: { id: number; type: number; holding: Holding }[] } = { things: [] };

/**
 * Enters a type of things that an area's own state counts, from its `start.ts`:
 *
 *     countItems(itemType.flopCard, { count: () => flop().cards, change: (_, by) => flop().addCards(by) });
 */
export function countItems(type: number, holding: Holding): void {
  if (entered.has(type)) throw new Error(`Things of type ${type} are counted already`);
  entered.set(type, holding);
}
/**
 * Like `countItems`, for single things that a setting or a table names: `things` gives their elements, "id:type:num".
 * Prices among them may be in ingots, which are still counted as the player's currency.
 */
export function countItem(things: () => string, holding: Holding): void {
  single.push({ things, holding });
  named.settings = undefined;
}
function singleThings() {
  const settings = Table.getAll('gameConfig');
  if (named.settings !== settings) {
    named.settings = settings;
    named.things = single.flatMap(({ things, holding }) =>
      ParseData(things()).flatMap(([id = 0, type = 0]) => (type === itemType.currency ? [] : { id, type, holding })),
    );
  }
  return named.things;
}

function holdingOf(id: number, type: number): Holding | undefined {
  const own = singleThings().find((it) => it.id === id && it.type === type);
  return own?.holding ?? entered.get(type) ?? holdings[type];
}
export const heldCount = (id: number, type: number): number => holdingOf(id, type)?.count(id) ?? 0;
export const isOver = (id: number, type: number): boolean => holdingOf(id, type)?.isOver?.() ?? false;
export const changeHeld = (id: number, type: number, by: number): void => holdingOf(id, type)?.change?.(id, by);
