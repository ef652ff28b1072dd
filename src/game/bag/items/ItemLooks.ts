import { getInstance, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fragmentsNeeded } from '../../../schema/columns.ts';
import type { TableName } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import type { BonusRow } from '../../player/frames/AttributeService.ts';
import { itemType } from './itemType.ts';

/** What is shown of a thing, whatever it is. */
export interface ItemLook {
  readonly name: string;
  readonly quality: number;
  readonly icon: string;
  /** The small picture beside prices and other amounts. */
  readonly smallIcon: string;
  /** The mark on shards, whose picture is that of the whole thing. */
  readonly debrisImg: string;
  readonly info: string;
  readonly info1: string;
  /** Ids of `gainWayConfig`, joined by "#"; "0": none. */
  readonly source: string;
}

/** Each table has some of these columns. */
interface ItemRow extends BonusRow {
  name: string;
  quality: number;
  icon?: string;
  intro?: string;
  intro1?: string;
  text?: string;
  source?: string;
  /** What shards make, with how many of them. */
  compound?: string;
}

/** The tables in which the types of things have their rows. All other types stand among the currencies. */
const tables: { readonly [Type in number]?: TableName } = {
  [itemType.prop]: 'propsConfig',
  [itemType.equip]: 'equipConfig',
  [itemType.hero]: 'heroConfig',
  [itemType.heroShard]: 'heroDebrisConfig',
  [itemType.talisman]: 'talismanConfig',
  [itemType.talismanShard]: 'talismanDebrisConfig',
  [itemType.mount]: 'mountConfig',
  [itemType.mountShard]: 'mountDebrisConfig',
  [itemType.relic]: 'artifactConfig',
  [itemType.relicShard]: 'artifactDebrisConfig',
  [itemType.child]: 'childrenConfig',
  [itemType.childShard]: 'childrenDebrisConfig',
  [itemType.soul]: 'soulConfig',
  [itemType.childEquip]: 'childrenEquipConfig',
  [itemType.childEquipShard]: 'childrenEquipDebrisConfig',
  [itemType.machine]: 'applianceConfig',
  [itemType.machinePart]: 'applianceEquipConfig',
  [itemType.starEquip]: 'zwsdEquipConfig',
  [itemType.totem]: 'totemConfig',
  [itemType.totemShard]: 'totemDebrisConfig',
};

/** Pictures of things whose own row has none, or only the start of a name. */
const pictures: { readonly [Type in number]?: (id: number) => string | undefined } = {
  [itemType.hero]: (id) => HeroConfig.getIcon(id),
  [itemType.mount]: (id) => Table.findByObj('mountHxConfig', { mountId: id, hxId: 1 })?.icon,
  [itemType.childShard]: (id) => Table.get('childrenConfig', id)?.icon,
  [itemType.totemShard]: (id) => Table.get('totemConfig', id)?.icon,
};

/** Things whose rows name no sources are to be had where their shards are. These tables name the shards' sources. */
const shardsOf: { readonly [Type in number]?: TableName } = {
  [itemType.talisman]: 'talismanDebrisConfig',
  [itemType.mount]: 'mountDebrisConfig',
  [itemType.child]: 'childrenDebrisConfig',
  [itemType.totem]: 'totemDebrisConfig',
};
function sourceOf(row: Partial<ItemRow> | null | undefined, id: number, type: number): string {
  const table = shardsOf[type];
  const shards = table && row && !row.source ? (Table.get(table, id) as ItemRow | null) : undefined;
  return row?.source || shards?.source || '0';
}

const SHARD_MARK = 'PublicImage/img_shard_mark.png';
const shards: ReadonlySet<number> = new Set([
  itemType.heroShard,
  itemType.talismanShard,
  itemType.mountShard,
  itemType.relicShard,
  itemType.childShard,
  itemType.childEquipShard,
  itemType.totemShard,
]);

/** Without a text in its row, a thing is described by the attributes that it adds, or the shards that it takes. */
function introOf(row: Partial<ItemRow>): string {
  if (row.intro || row.text) return row.intro || row.text || '';
  if (row.compound) return fillIn(T.JIQISUIPIAN, [fragmentsNeeded(row.compound)]);
  const bonuses = getInstance('AttributeService').getShowArrByConfig(row);
  return bonuses.map(({ name, val, bfh }) => `${name} +${val}${bfh}`).join('\n');
}

/** All item types are lower than this, so an id and a type fit into one key. */
const TYPE_LIMIT = 1000;

/** What the tables say of each thing, put together when it is first asked for. */
export class ItemLooks {
  readonly #known = new Map<number, ItemLook>();

  of(id: number, type: number): ItemLook {
    const key = id * TYPE_LIMIT + type;
    let look = this.#known.get(key);
    if (!look) {
      look = lookOf(id, type);
      this.#known.set(key, look);
    }
    return look;
  }
}
register('ItemLooks', ItemLooks);

function lookOf(id: number, type: number): ItemLook {
  const table = tables[type];
  const row: Partial<ItemRow> | null | undefined = table
    ? (Table.get(table, id) as ItemRow | null)
    : getInstance('CurrencyConfig').getCurrencyByIdType(id, type);
  const icon = pictures[type]?.(id) ?? row?.icon ?? '';
  return {
    name: row?.name ?? '',
    quality: row?.quality ?? 0,
    icon,
    smallIcon: table || !row ? icon : `image/PropIcon/smallIcon${type}_${id}.png`,
    debrisImg: shards.has(type) ? SHARD_MARK : '',
    info: row ? introOf(row) : '',
    info1: row?.intro1 ?? '',
    source: sourceOf(row, id, type),
  };
}
