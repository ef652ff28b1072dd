/*
 * Draws the cells of the trial's lists: the player's heroes, the rival's heroes, and the goods of
 * a chest. Both kinds of hero go through `showWoundedHero` with a pair of hit points left and full
 * hit points, but the player's come from the team's record and the rival's from the server's data.
 */
import { Table } from '../../../core/Table.ts';
import { showGoods } from '../../../game/common/goods.ts';
import { showWoundedHero } from '../../../game/common/woundedHero.ts';
import { HeroConfig } from '../../../game/hero/HeroConfig.ts';
import type { HeroInfo } from '../../../game/hero/HeroInfo.ts';
import type { QimenTargetHeroInfo } from '../../../schema/types.ts';
import { DunJiaHeroListBaseItem } from '../../../ui/cells.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { type Offer, stagedTrial } from './DunJiaService.ts';

/** A hero of the trial's team. */
export class DunJiaTeamList extends DunJiaHeroListBaseItem<HeroInfo> {
  override dataChange(hero: HeroInfo): void {
    const hp = [stagedTrial().team.getHp(hero), hero.hp] as const;
    showWoundedHero(this.hero, { icon: hero.getIcon(false), lv: hero.getLv(), hp });
  }
}

/** One of the rival's heroes. A fallen one has no mark, only an empty health bar. */
export class DunJiaHeroEnemyList extends DunJiaHeroListBaseItem<QimenTargetHeroInfo> {
  override dataChange({ heroId, lv, hp, maxHp }: QimenTargetHeroInfo): void {
    showWoundedHero(this.hero, { icon: HeroConfig.getIcon(heroId), lv, hp: [hp, maxHp] });
    this.hero.fallen.visible = false;
  }
}

export class DunJiaMysteriousList extends sceneItem('DunJia/DunJiaMysteriousList')<Offer> {
  override dataChange(offer: Offer): void {
    const row = Table.get('qimenAwardStoreConfig', offer.configId);
    // Set both ways, so that a cell that was hidden for an unknown offer shows again when it gets
    // a known one.
    this.visible = row !== null;
    if (!row) return;
    const { award, cost: price, discount } = row;
    // Each offer sells once: `isBought` turns into 0 of 1 or 1 of 1.
    const limit = { bought: Number(offer.isBought), most: 1 };
    showGoods(this.goods, { award, price, discount, limit, buy: () => stagedTrial().buy(offer) });
  }
}
