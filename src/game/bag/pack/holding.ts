/*
 * Turns the many classes of things that the bag lists into one plain shape, so that a cell need
 * not know them. `inBag` finds out the kind and passes the thing to the builder for it, which
 * copies what is shown and leaves the tip as a function, made only on a tap. The result is a
 * snapshot: after a change `inBag` has to be called again.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { ChildPiece } from '../../../login/second/facade/growth.ts';
import { fragmentsNeeded } from '../../../schema/columns.ts';
import type { TableName } from '../../../schema/types.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import type { EquipInfoModel } from '../../equip/EquipInfoModel.ts';
import type { SoulInfo } from '../../growth/soul/SoulInfo.ts';
import type { HeroDebrisInfo } from '../../hero/shards/HeroDebrisInfo.ts';
import { PropsModule } from '../../player/PropsModule.ts';
import type { ArtifactInfo } from '../../relic/ArtifactInfo.ts';
import { itemType } from '../items/itemType.ts';
import { PropParsingTools } from '../items/PropParsingTools.ts';
import { type FragmentStack, fragmentsOf } from '../tips/fragments.ts';
import { callsNewHero, isUsableNow } from './order.ts';

/** Whatever the bag lists. */
export type Holding =
  | PropsModule
  | PropParsingTools
  | HeroDebrisInfo
  | EquipInfoModel
  | ArtifactInfo
  | SoulInfo
  | ChildPiece
  | FragmentStack;

/** What the bag shows of a thing, and the tip that a tap opens. */
export interface InBag {
  /**
   * Together with `type` it finds the picture and the quality, so it is the id of the kind of
   * thing and not of the single piece.
   */
  id: number;
  /** One of `itemType`. */
  type: number;
  /**
   * Left out for things that are listed piece by piece, such as equipment.
   */
  count?: number;
  /** How many shards make the whole thing. */
  needed?: number;
  level?: number;
  isWorn?: boolean;
  /** Picture of its suit. */
  suit?: string;
  isRed?: boolean;
  /** Returns the tip to open; undefined if it has opened one by itself. */
  openTip(): BaseSmallPanel | undefined;
}

/**
 * Two classes are told by `instanceof`, the others by a member that they have. The order matters:
 * a child's piece has an `equipId` too, so `biaoshi` must be asked about first, or the piece would
 * be drawn as a hero's equipment. What matches nothing is taken for a stack of shards, so a new
 * kind of thing needs its own line before the last one.
 */
export function inBag(it: Holding): InBag {
  if (it instanceof PropsModule) return prop(it);
  if (it instanceof PropParsingTools) return currency(it);
  if ('hero_debris_id' in it) return heroShards(it);
  if ('biaoshi' in it) return it.biaoshi === 'ZiNvEquipInfoModel' ? childEquip(it) : shards(it);
  if ('equipId' in it) return equip(it);
  if ('getArtifactId' in it) return relic(it);
  if ('getSoulId' in it) return soul(it);
  return shards(it);
}

const prop = (it: PropsModule): InBag => ({
  id: it.prop_id,
  type: itemType.prop,
  count: it.prop_num,
  isRed: isUsableNow(it),
  // Chosen at the tap: things to wear get the tip with their look and attributes, other props the
  // usual one.
  openTip: () =>
    getInstance('PackService').getAddAttTip(it)
      ? makeView('PackTitleTipUi', { info: it, isPack: true })
      : makeView('PackPropTipUi', it),
});
const currency = (it: PropParsingTools): InBag => ({
  id: it.id,
  type: it.type,
  count: it.myNum,
  openTip: () => makeView('PackPropOrdinaryTip', { info: it, type: 1 }),
});
/**
 * `equipId` names the kind and gives the picture; `id` names this one piece and finds the hero who
 * wears it.
 */
const equip = (it: EquipInfoModel): InBag => ({
  id: it.equipId,
  type: itemType.equip,
  level: it.lv,
  suit: it.getAttImg(),
  isWorn: getInstance('HeroService').getEquipIdByHero(it.id) !== null,
  openTip: () => makeView('PackEquipTipUi', { equip: it, isEnemy: true }),
});
/**
 * The look goes by the config id, but the tip needs the id of this very relic, since two of a kind
 * can differ in level.
 */
const relic = (it: ArtifactInfo): InBag => ({
  id: it.getConfigId(),
  type: itemType.relic,
  level: it.getLv(),
  isWorn: it.getIsDress(),
  openTip: () =>
    makeView('ArtifactTips', {
      artifactId: it.getArtifactId(),
      isConfig: false,
      type: 1,
      isGet: 0,
      isS: 0,
      isPack: true,
    }),
});
const soul = (it: SoulInfo): InBag => ({
  id: it.getConfigId(),
  type: itemType.soul,
  level: it.getSoulLv(),
  isWorn: it.getDressNum() > 0,
  openTip: () => makeView('TipSoul', { soulId: it.getSoulId(), isConfig: false, id: it.getConfigId(), isGet: 0 }),
});
const childEquip = (it: ChildPiece): InBag => ({
  id: it.equipId,
  type: itemType.childEquip,
  level: it.starLv,
  isWorn: it.dressHero > 0,
  // `void` drops whatever the call returns: the tip is opened in there, and a returned value would
  // make the cell add a panel.
  openTip: () => void getInstance('PublicGame2Fun').getZiNvEquipIntro(it),
});

const heroShards = (it: HeroDebrisInfo): InBag => ({
  id: it.hero_debris_id,
  type: itemType.heroShard,
  count: it.hero_debris_num,
  needed: neededFor('heroDebrisConfig', it.hero_debris_id),
  isRed: callsNewHero(it),
  openTip: () => makeView('PackHeroTipUi', it),
});
/**
 * Serves several classes of stacks, which `fragmentsOf` brings to one id, type and count. Where a
 * stack has `getRedPoint`, that decides the red dot; otherwise being able to compound does.
 */
const shards = (it: FragmentStack): InBag => {
  const { id, type, count } = fragmentsOf(it);
  const table = shardTables[type];
  // A type without a table gets 0 as `needed`, and the cell then shows the bare count without a
  // bar.
  return {
    id,
    type,
    count,
    needed: table ? neededFor(table, id) : 0,
    isRed: 'getRedPoint' in it ? it.getRedPoint() : it.isCanCompound(),
    openTip: () => makeView('PackTalismanTipUi', it),
  };
};

/**
 * The table whose `compound` column tells the price of a whole thing, by type of shard. The cast
 * lets any number be looked up and makes the result possibly undefined, which `shards` checks.
 */
const shardTables = {
  [itemType.talismanShard]: 'talismanDebrisConfig',
  [itemType.relicShard]: 'artifactDebrisConfig',
  [itemType.mountShard]: 'mountDebrisConfig',
  [itemType.childShard]: 'childrenDebrisConfig',
  [itemType.childEquipShard]: 'childrenEquipDebrisConfig',
} as { readonly [Type in number]?: TableName };

/**
 * An id without a row is treated like a row with an empty `compound`.
 */
function neededFor(table: TableName, id: number): number {
  const row = Table.get(table, id) as { compound?: string } | null;
  return fragmentsNeeded(row?.compound ?? '');
}
