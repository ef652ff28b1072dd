/** The shop of the contests between servers, and its currency. */
import type { Rows } from '../../area.ts';
import { limitKind, shopCounter, waresOf } from '../shop/counter.ts';

/**
 * The fourth value is the number that may be bought per week or month; wares without a limit have
 * none.
 */
const { none, week, month } = limitKind;

/**
 * Prices are in id 12 of type 1, the currency described by `currencyConfig` below.
 */
const wares = waresOf(
  ['32:5:1', '12:1:400', week, 5],
  ['14:5:1', '12:1:2000', month, 2],
  ['102:8:10', '12:1:1500', month, 3],
  ['242:5:1', '12:1:200', week, 5],
  ['3:5:3', '12:1:180', week, 10],
  ['122:5:10', '12:1:260', none],
  ['2:5:20', '12:1:90', none],
);

/**
 * This table calls the cost `price`, while the counter below gets the wares with `cost` unchanged.
 */
export const rows: Rows = {
  storeDueltallConfig: wares.map(({ cost: price, ...row }) => ({ ...row, price })),
  currencyConfig: [
    {
      currencyId: 12,
      type: 1,
      name: '跨服勋章',
      quality: 4,
      intro: '与各服高手交锋得来的荣誉，可在跨服商店中使用。',
      source: '4001',
      icon: 'image/PropIcon/currency12.png',
      showMsg: 1,
    },
  ],
};

shopCounter({ type: 1, id: 2 }, wares);
