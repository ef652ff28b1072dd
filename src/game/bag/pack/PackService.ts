import { getInstance, register } from '../../../core/registry.ts';
import type { HeroDebrisInfo } from '../../hero/shards/HeroDebrisInfo.ts';
import type { PropsModule } from '../../player/PropsModule.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';
import { propCategory as category } from '../items/propCategory.ts';
import { PropUse } from '../use/PropUse.ts';
import { callsNewHero, heroShardsInOrder, isUsableNow, propsInOrder } from './order.ts';
import { followWay } from './ways.ts';

/** Features whose shards the bag lists. */
const feature = { talismans: 9, mounts: 10, relics: 12 } as const;
/** VIP privileges: how many of a kind the bag holds. */
export const room = { equip: 1, relics: 2 } as const;

const isOpen = (id: number): boolean => getInstance('OpenService').isCanOpen(id, false);

/** Without a limit the bag is never full. */
function isFull(count: number, privilege: number): boolean {
  const limit = getInstance('VipService').getTypeAuthorityNum(privilege);
  return limit > 0 && count >= limit;
}

/** Props of these categories unlock something to wear. Their tip shows its look and its attributes. */
const wearables: ReadonlySet<number> = new Set([category.leadFashion, category.title, category.heroSkin]);

/** The bag: what it lists, the red dots of its tabs, and the way to each place that tables name. */
export class PackService extends PropUse {
  getPropShow(): (PropParsingTools | PropsModule)[] {
    return propsInOrder();
  }
  getHeroShow(): HeroDebrisInfo[] {
    return heroShardsInOrder();
  }
  getAddAttTip({ type = 0 }: PropsModule): boolean {
    return wearables.has(type);
  }

  /** Opens the bag at a tab with something to do, if there is one. */
  intoPackView(): void {
    const views = getInstance('ViewControl');
    if (!this.propRed() && this.heroRed()) views.addPanel('PackHeroControl');
    else if (!this.propRed() && this.cultivateRed()) views.addPanel('PackDebrisControl');
    else views.addPanel('PackControl');
  }
  /** Takes the player to the place that a table names, such as where a thing comes from. */
  jumpView(skipId: number, _taskType = 0, _isRecharge = false): void {
    getInstance('ViewControl').removeSmallPanel();
    followWay(skipId);
  }

  // ---- red dots, one for each tab

  propRed(): boolean {
    return getInstance('PropsConfig').getPropPack().some(isUsableNow);
  }
  heroRed(): boolean {
    return getInstance('HeroDebrisService').debrisArr.some(callsNewHero);
  }
  equipRed(): boolean {
    return isFull(getInstance('EquipService').count, room.equip);
  }
  artifactRed(): boolean {
    return isFull(getInstance('ArtifactService').infoArr.length, room.relics);
  }
  /** Materials are for the forge: the bag can do nothing with them. */
  materRed(): boolean {
    return false;
  }
  /** There are enough shards to make something. */
  cultivateRed(): boolean {
    return (
      (isOpen(feature.talismans) &&
        getInstance('TalismanService')
          .getPackShow()
          .some((stack) => stack.isCanCompound())) ||
      (isOpen(feature.relics) && getInstance('ArtifactDebrisService').debrisArr.some((stack) => stack.getRedPoint())) ||
      (isOpen(feature.mounts) && getInstance('MountService').getComRed()) ||
      getInstance('ZiNvService').debrisRedPoint() ||
      getInstance('PublicGame2Fun').getAllZiNvEquipDsRed()
    );
  }
  soulRed(): boolean {
    return getInstance('SoulService').isMaxPackage();
  }
  /** The children's things are put on and improved elsewhere. */
  ziNvEquipRed(): boolean {
    return false;
  }
  allRed(): boolean {
    return (
      this.propRed() ||
      this.heroRed() ||
      this.equipRed() ||
      this.materRed() ||
      this.cultivateRed() ||
      this.artifactRed() ||
      this.soulRed() ||
      this.ziNvEquipRed()
    );
  }
}
register('PackService', PackService);
