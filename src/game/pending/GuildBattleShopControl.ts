/*
 * Registers a shop control that refuses each request to open and can tell the player so.
 */
import { register } from '../../core/registry.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { sayClosed } from '../city/places.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    GuildBattleShopControl: GuildBattleShopControl;
  }
}

/** The guild's treasure shop. */
export class GuildBattleShopControl extends BaseControl {
  override isCanOpen(isTip = false): boolean {
    // Without `isTip` the check stays silent, so asking alone shows no message.
    if (isTip) sayClosed();
    return false;
  }
}
register('GuildBattleShopControl', GuildBattleShopControl);
