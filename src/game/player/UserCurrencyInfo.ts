import { getInstance } from '../../core/registry.ts';
import { itemType } from '../bag/items/itemType.ts';
import type { CurrencyRow } from './CurrencyConfig.ts';

/** Tickets for sending heroes out, of which only so many can be held. */
const DISPATCH_TICKET = 9;

/** How much the player holds of one currency. */
export class UserCurrencyInfo {
  readonly type = itemType.currency;
  readonly currencyId: number;
  currency_num: number;

  constructor(amount: number, currencyId: number) {
    this.currencyId = currencyId;
    this.currency_num = this.#possible(amount);
  }

  change(by: number): void {
    this.currency_num = this.#possible(this.currency_num + by);
  }
  getCurrConfig(): CurrencyRow | undefined {
    return getInstance('CurrencyConfig').getCurrencyByIdType(this.currencyId, this.type);
  }

  #possible(amount: number): number {
    const most = this.currencyId === DISPATCH_TICKET ? getInstance('BountyService').getBountyMax() : amount;
    return Math.max(0, Math.min(amount, most));
  }
}
