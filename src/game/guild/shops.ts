/** The guild's two shops: one for what members contribute, one for what the guild battle brings. */
import { getInstance, register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { CountedShop } from '../shop/hub/CountedShop.ts';
import { type Commodity, shopGroup } from '../shop/hub/shops.ts';

export const guildShops = { contribution: 1, battle: 2 } as const;

/** The shop for contributions, whose goods unlock with the realm of the lead character. */
export class GuildShopService extends CountedShop {
  constructor() {
    super(shopGroup.guild, guildShops.contribution);
  }
  goods(): Commodity[] {
    const realms = getInstance('LeadRealmService');
    const lockOf = (lv: number) =>
      realms.realmLv < lv
        ? { words: fillIn(T.GUILD_SHOP_LOCK, [realms.getConfigByLv(lv)?.realmName ?? lv]) }
        : undefined;
    return Table.getAll('associationStoreConfig').map(({ realmLv, limitationNum, ...row }) => ({
      ...row,
      num: limitationNum,
      lock: lockOf(realmLv),
    }));
  }
}
register('GuildShopService', GuildShopService);

export class FactionService extends CountedShop {
  constructor() {
    super(shopGroup.guild, guildShops.battle);
  }
  goods(): readonly Commodity[] {
    return Table.getAll('factionStoreConfig');
  }
}
register('FactionService', FactionService);
