/** The pages of the shrine: what each one lists, and which service it calls. */
import { getInstance } from '../../../core/registry.ts';
import { Contents } from '../../../ui/Contents.ts';
import { itemType } from '../../bag/items/itemType.ts';
import type { EquipInfoModel } from '../../equip/EquipInfoModel.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import type { SoulInfo } from '../soul/SoulInfo.ts';

export const SHRINE_FEATURE = 27;

/**
 * The numbers are more than keys: they are part of the tab pictures' names, and ShrineUI finds the
 * frame of the open tab by them. None may be 0, because ShrineUI.init takes a falsy tab for none.
 */
export const shrineTab = { heroes: 1, equipment: 2, relics: 3, hall: 4, souls: 5, conversion: 6 } as const;
export type ShrineTab = (typeof shrineTab)[keyof typeof shrineTab];

/** The two kinds of pages. Rebirth takes one thing at a time, decomposing several. */
export const shrineAction = { rebirth: 1, decompose: 2 } as const;
export type ShrineAction = (typeof shrineAction)[keyof typeof shrineAction];

/** A hero or a thing, as the shrine shows it. */
export interface Offering {
  /** The id of the hero or thing in requests. */
  id: number;
  name: string;
  icon: string;
  quality: number;
  /** The level; 0 isn't shown. */
  lv: number;
  /** A hero's class, or the suit of a piece. */
  badge: string;
  /** As an element of an award, for its tip. */
  item: string;
}

/**
 * What one action does on one tab. ShrineService passes its choice to `returns` and `act`: at most
 * one id for rebirth, otherwise the ids in the order of the taps.
 */
export interface Page {
  title: 'SHRINE0' | 'SHRINE1' | 'SHRINE2' | 'SHRINE3' | 'SHRINE6' | 'SHRINE7' | 'SHRINE8';
  /** The setting that holds its price. */
  price?: string;
  list(): Offering[];
  returns(ids: number[]): string;
  act(ids: number[]): void;
}

const heroes = () => getInstance('HeroService');
const equipment = () => getInstance('EquipService');
const relics = () => getInstance('ArtifactService');
const souls = () => getInstance('SoulService');

/**
 * Heroes use the same id for requests and for the tip. The other kinds below send their own id,
 * but build `item` from the id of their kind, so two equal pieces differ in `id` and share `item`.
 */
export const heroOffering = (it: HeroInfo): Offering => ({
  id: it.heroId,
  name: it.getName(),
  icon: it.getIcon(false),
  quality: it.getQuality(),
  lv: it.getLv(false),
  badge: Contents.getHeroClasses(it.getClasses()),
  item: `${it.heroId}:${itemType.hero}:1`,
});
/**
 * The level is already part of the name, for example "+5" at level 5, and nothing is added at 0.
 * `lv` is 0 so that the cell doesn't show it a second time.
 */
const pieceOffering = (it: EquipInfoModel): Offering => ({
  id: it.id,
  name: it.name + (it.lv ? `+${it.lv}` : ''),
  icon: it.icon,
  quality: it.quality,
  lv: 0,
  badge: it.getAttImg(),
  item: `${it.equipId}:${itemType.equip}:1`,
});
/**
 * Derived from what the service returns, so it follows changes there.
 */
type Relic = ReturnType<ReturnType<typeof relics>['getArtifactArr']>[number];
const relicOffering = (it: Relic): Offering => ({
  id: it.getArtifactId(),
  name: it.getNameAndLv(false),
  icon: it.getIcon(),
  quality: it.getQuailty(),
  lv: it.getLv(),
  badge: '',
  item: `${it.getConfigId()}:${itemType.relic}:1`,
});
const soulOffering = (it: SoulInfo): Offering => ({
  id: it.id,
  name: it.getNameAndLv(false),
  icon: it.getIcon(),
  quality: it.getQuality(),
  lv: it.lv,
  badge: '',
  item: `${it.soulId}:${itemType.soul}:1`,
});

const { rebirth, decompose } = shrineAction;

/**
 * Each tab needs an entry, but may leave out actions; the hall has none. For a page that is left
 * out, ShrineService falls back to an empty title, list and price. The services are looked up
 * inside the functions, so building this table needs none of them to be registered yet.
 */
const pages: Record<ShrineTab, { [Action in ShrineAction]?: Page }> = {
  [shrineTab.heroes]: {
    [rebirth]: {
      title: 'SHRINE0',
      price: 'hero_reset_cost',
      list: () => heroes().getCanBeRebornArr().map(heroOffering),
      // Rebirth takes the first id of the choice; 0 stands for none, as in beRebornId.
      returns: ([id = 0]) => heroes().beRebornAward(id),
      act: ([id = 0]) => heroes().beReborn(id),
    },
  },
  [shrineTab.equipment]: {
    [decompose]: {
      title: 'SHRINE1',
      list: () => equipment().getCanDecomposeArr().map(pieceOffering),
      returns: (ids) => equipment().recoveryAward(ids),
      // This request takes the ids as one text, so [7, 9] becomes "7:9"; relics and souls pass the
      // array.
      act: (ids) => equipment().recovery(ids.join(':')),
    },
  },
  [shrineTab.relics]: {
    [rebirth]: {
      title: 'SHRINE2',
      price: 'artifact_recover',
      list: () => relics().getCanBeRebornArr().map(relicOffering),
      returns: ([id = 0]) => relics().beRebornAward(id),
      act: ([id = 0]) => relics().beReborn(id),
    },
    [decompose]: {
      title: 'SHRINE3',
      list: () => relics().getCanDecomposeArr().map(relicOffering),
      returns: (ids) => relics().recoveryAward(ids),
      act: (ids) => relics().recovery(ids),
    },
  },
  [shrineTab.hall]: {},
  [shrineTab.souls]: {
    [rebirth]: {
      title: 'SHRINE6',
      price: 'soul_reset_cost',
      list: () => souls().getRebornData().map(soulOffering),
      returns: ([id = 0]) => souls().beRebornAward(id),
      act: ([id = 0]) => souls().soulReborn(id),
    },
    [decompose]: {
      title: 'SHRINE7',
      list: () => souls().getRecoveryData().map(soulOffering),
      returns: (ids) => souls().recoveryAward(ids),
      act: (ids) => souls().recovery(ids),
    },
  },
  [shrineTab.conversion]: {
    [decompose]: {
      title: 'SHRINE8',
      // Listed under decompose because several heroes can be chosen at once. ShrineUI and
      // ShrineService tell it apart by its tab.
      list: () => heroes().getTransformArr().map(heroOffering),
      returns: (ids) => heroes().getTransformAward(ids),
      act: (ids) => heroes().heroTransform(ids),
    },
  },
};

export const pageOf = (tab: ShrineTab, action: ShrineAction): Page | undefined => pages[tab][action];
/**
 * The order matters: setType opens the first action. Relics give [1, 2] and open with rebirth,
 * equipment gives [2], and the hall gives an empty list, for which setType falls back to rebirth.
 */
export const actionsOf = (tab: ShrineTab): ShrineAction[] => [rebirth, decompose].filter((it) => pageOf(tab, it));
