/** Currencies and props. */
import { atLogin, type Counts, countedItems, idNums, inLogin, itemType, rowsOf, setting } from '../../area.ts';
import { propIds } from './rows.ts';

/** Amounts from one to billions show how the screens cope. */
const VETERAN_CURRENCIES: Counts = {
  1: 12_580,
  2: 3_865_000_000,
  3: 240,
  4: 96_500,
  6: 350,
  7: 4_600,
  9: 8_600,
  11: 88_888,
  13: 4_600,
  17: 1_500,
  18: 3_200,
};
const VETERAN_AMOUNTS = [
  12, 3, 1, 45, 8, 120, 2, 66, 999, 38, 14_500, 7, 250, 31, 2_680_000, 4, 520, 73, 1_234_567_890, 9,
];
/**
 * Amounts go by position in `propIds`, not by id, and start over after twenty: prop 28 stands at
 * index 20 and gets 12 again. A prop inserted in the middle shifts the amounts of those after it.
 */
const VETERAN_PROPS: Counts = Object.fromEntries(
  propIds.map((id, index) => [id, VETERAN_AMOUNTS[index % VETERAN_AMOUNTS.length]!]),
);

const BEGINNER_CURRENCIES: Counts = { 1: 100, 2: 5_000 };
/** A lucky bag, so that there is something to open. */
const BEGINNER_PROPS: Counts = { 9: 1 };

/**
 * `currencyConfig` also holds rows of other item types whose ids repeat those of currencies, so
 * without the filter id 1 would come up several times.
 */
const currencyIds = (): number[] =>
  rowsOf('currencyConfig')
    .filter(({ type }) => type === itemType.currency)
    .map(({ currencyId }) => currencyId);

const DISPATCH_TICKET = 9;

/**
 * Each call spreads the constants into a new object, so players don't share one. Only the currency
 * `DISPATCH_TICKET` has an upper limit, read from the settings.
 */
const currencies = countedItems(
  itemType.currency,
  currencyIds,
  (player) => ({ ...(player.isVeteran ? VETERAN_CURRENCIES : BEGINNER_CURRENCIES) }),
  (id) => (id === DISPATCH_TICKET ? Number(setting('bounty_num_max')) : Infinity),
);
const props = countedItems(itemType.prop, 'propsConfig', (player) => ({
  ...(player.isVeteran ? VETERAN_PROPS : BEGINNER_PROPS),
}));

inLogin((player) => ({ currency: idNums(currencies(player)) }));
atLogin(1000203, (player) => ({ idNum: idNums(props(player)) }));
