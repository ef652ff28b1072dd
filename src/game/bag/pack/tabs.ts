/*
 * Describes the tabs of the bag as data: what each lists, when it has a red dot, and which button
 * works on its things as a whole. The lists and dots are functions that ask the services at each
 * call, so nothing is stored here and the view gets the present state. Most tabs pass on a
 * service's list; the one for shards gathers five kinds into one.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fragmentsNeeded } from '../../../schema/columns.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import type { FragmentStack, ZiNvEquipDsModel } from '../tips/fragments.ts';
import { composeAll } from './composeAll.ts';
import type { Holding } from './holding.ts';
import { room } from './PackService.ts';

/**
 * A tab keeps its number when others are hidden, so the number is not its place on the screen:
 * with just the basic tabs, materials stands third but has index 5.
 */
export const tab = {
  props: 1,
  heroes: 2,
  equip: 3,
  relics: 4,
  materials: 5,
  shards: 6,
  souls: 7,
  childEquip: 8,
} as const;
export type TabIndex = (typeof tab)[keyof typeof tab];

/** What one button does with the things of a tab. */
interface Bulk {
  color: 'blue' | 'yellow';
  /**
   * A function, so the caption is looked up when the button is drawn and not when this module
   * loads.
   */
  words(): string;
  act(): void;
}
export interface Tab {
  index: TabIndex;
  list(): Holding[];
  isRed(): boolean;
  /** The tab always shows. Other tabs appear with the first thing of their kind. */
  isBasic?: true;
  /** The VIP privilege that says how many the bag holds. */
  room?: number;
  bulk?: Bulk;
}

const bag = () => getInstance('PackService');

/**
 * The panel is passed as a function, so that a new one is made at each press.
 */
const recycling = (open: () => BaseSmallPanel): Bulk => ({
  color: 'blue',
  words: () => T.HUISHOU,
  act: () => getInstance('ViewControl').addSmallPanel(open()),
});

/** In the order in which they stand beside each other. */
export const tabs: readonly Tab[] = [
  { index: tab.props, isBasic: true, list: () => bag().getPropShow(), isRed: () => bag().propRed() },
  { index: tab.heroes, isBasic: true, list: () => bag().getHeroShow(), isRed: () => bag().heroRed() },
  {
    index: tab.equip,
    room: room.equip,
    list: () => getInstance('EquipService').getPackShow(),
    isRed: () => bag().equipRed(),
    bulk: recycling(() => makeView('PackEquipRecoveryUi')),
  },
  {
    index: tab.relics,
    room: room.relics,
    list: () => getInstance('ArtifactService').getChangeData(),
    isRed: () => bag().artifactRed(),
    bulk: recycling(() => makeView('ArtifactRecover')),
  },
  {
    index: tab.materials,
    isBasic: true,
    list: () => getInstance('PropsConfig').getMaterialPack(),
    isRed: () => bag().materRed(),
  },
  {
    index: tab.shards,
    list: allShards,
    isRed: () => bag().cultivateRed(),
    bulk: { color: 'yellow', words: () => T.YIJIANHECHENG, act: composeAll },
  },
  {
    index: tab.souls,
    list: () => getInstance('SoulService').soulInfo,
    isRed: () => bag().soulRed(),
    bulk: recycling(() => makeView('SoulRecover')),
  },
  {
    index: tab.childEquip,
    list: () => getInstance('PublicGame2Fun').getZiNvEquipArr(0, true),
    isRed: () => bag().ziNvEquipRed(),
  },
];

/**
 * Has to stay a function declaration: the table above names it while the module loads, which a
 * const further down would not allow. Stacks with a count of 0 are left out, since the tab appears
 * with its first thing.
 */
function allShards(): FragmentStack[] {
  return [
    ...getInstance('TalismanService').getPackShow(),
    ...getInstance('ArtifactDebrisService').debrisArr.filter(({ artifact_num: count }) => count > 0),
    ...getInstance('MountService').mountDeArr.filter(({ mount_debris_num: count }) => count > 0),
    ...getInstance('ZiNvService').packDebrisArr(),
    ...childEquipShards(),
  ];
}
/** The second package tells the count of one kind at a time. */
const childEquipShards = (): ZiNvEquipDsModel[] =>
  Table.getAll('childrenEquipDebrisConfig').flatMap(({ id, compound }) => {
    // The count is read once and kept, so isCanCompound answers for the moment of listing. With 5
    // needed, 5 held can be made and 4 cannot; a row that needs 0 never can, though any count
    // would reach it.
    const num = getInstance('PublicGame2Fun').getZiNvEquipDsNumById(id);
    const isCanCompound = () => fragmentsNeeded(compound) > 0 && num >= fragmentsNeeded(compound);
    return num > 0 ? [{ biaoshi: 'ZiNvEquipDsModel', id, num, isCanCompound }] : [];
  });
