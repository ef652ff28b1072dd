/** The guild's two shops. */
import type { Rows } from '../../area.ts';
import { limitKind, shopCounter, waresOf } from '../shop/counter.ts';

const { ever, day, week, none } = limitKind;

/** Goods for contribution. The later ones also need a realm of the lead character. */
const pavilion = waresOf(
  ['121:5:20', '18:1:50', day, 5],
  ['2801:5:10', '18:1:60', day, 5],
  ['2:5:10', '18:1:80', day, 5],
  ['124:5:1', '18:1:200', week, 10],
  ['125:5:1', '18:1:400', week, 5],
  ['3:5:2', '18:1:160', day, 3],
  ['31:5:1', '18:1:300', week, 5],
  ['104:5:2', '18:1:600', week, 3],
  ['32:5:1', '18:1:1200', week, 2],
  ['14:5:1', '18:1:3000', ever, 2],
);
const REALMS = [0, 0, 0, 0, 2, 2, 3, 4, 5, 6];

/** Sold for what the guild battle brings. */
const battleShop = waresOf(
  ['2:1:50000', '13:1:40', none],
  ['2721:5:5', '13:1:120', day, 2],
  ['122:5:5', '13:1:150', week, 10],
  ['31:5:1', '13:1:260', week, 5],
  ['105:5:1', '13:1:500', week, 2],
  ['32:5:2', '13:1:1800', week, 1],
);

export const rows: Rows = {
  associationStoreConfig: pavilion.map(({ num: limitationNum, ...row }, i) => ({
    ...row,
    limitationNum,
    realmLv: REALMS[i] ?? 0,
  })),
  factionStoreConfig: battleShop,
};

shopCounter({ type: 3, id: 1 }, pavilion);
shopCounter({ type: 3, id: 2 }, battleShop);
