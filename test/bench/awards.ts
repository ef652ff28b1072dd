/*
 * Times how long the game's item records take to tell which of 100,000 cost strings can be paid,
 * against plain objects doing the same. The strings are built once on loading, while `awards`
 * loads the game's modules, fills small tables and sets what the player holds. Both ways then run
 * in turns over the same strings, and the medians make up the one line returned.
 */
import '../support/navigator.ts';
import type { Line } from './line.ts';

const STRINGS = 100_000;
const ROUNDS = 15;
const PROPS = 400;

/** Costs as red dots ask about them: one to three things, half of them held in sufficient number. */
const costs = Array.from({ length: STRINGS }, (_, i) =>
  Array.from({ length: 1 + (i % 3) }, (_, place) => {
    // Ids stay within 1 to 400, the ids of the props configured below. For i = 2 the string is
    // `15:5:3#46:5:3#2:1:2`.
    const id = ((i * 7 + place * 31) % PROPS) + 1;
    return place === 2 ? `2:1:${i}` : `${id}:5:${(i % 20) + 1}`;
  }).join('#'),
);

/** Reading costs and asking whether they can be paid: with item records, and with objects that hold all of their fields. */
export async function awards(): Promise<Line[]> {
  const { Table } = await import('../../src/core/Table.ts');
  const { getInstance } = await import('../../src/core/registry.ts');
  const { PropParsingTools } = await import('../../src/game/bag/items/PropParsingTools.ts');
  const { plainRecords } = await import('./plainRecords.ts');
  await import('../../src/game/bag/items/ItemLooks.ts');
  await import('../../src/game/player/UserDataModel.ts');
  await import('../../src/game/player/PropsConfig.ts');
  await import('../../src/game/player/CurrencyConfig.ts');
  Table.setConfig({
    propsConfig: Array.from({ length: PROPS }, (_, i) => ({
      id: i + 1,
      name: `prop ${i}`,
      type: 2,
      quality: 1 + (i % 6),
      intro: 'what it does',
      intro1: '',
      award: '1:1:5',
      cost: '0',
      icon: `image/PropIcon/props${i}.png`,
      source: '3#5',
    })),
    currencyConfig: [{ id: 1, currencyId: 2, type: 1, name: 'copper', quality: 2, intro: 'what it buys', source: '0' }],
  });
  // Prop costs ask for 1 to 20, so holding 10 of each covers half of them; half of STRINGS does
  // the same for the currency, whose costs grow with i.
  for (const prop of getInstance('PropsConfig').propsArr) prop.prop_num = 10;
  getInstance('UserDataModel').getCurrencyById(2).currency_num = STRINGS / 2;

  const records = (): number => {
    let payable = 0;
    for (const cost of costs) if (PropParsingTools.PropParsing(cost).every((record) => record.isCanAdd())) payable++;
    return payable;
  };
  const plain = (): number => {
    let payable = 0;
    for (const cost of costs) if (plainRecords(cost).every(({ myNum, num }) => myNum >= num)) payable++;
    return payable;
  };
  // Equal counts guard against comparing different work, and this first run of both also stays out
  // of the timings.
  if (records() !== plain()) throw new Error('Both have to find the same costs payable');
  const [ours, other] = [[] as number[], [] as number[]];
  for (let round = 0; round < ROUNDS; round++) {
    ours.push(time(records));
    other.push(time(plain));
  }
  return [{ name: 'awards', ours: middle(ours), other: middle(other), ratio: middle(ours) / middle(other) }];
}

function time(work: () => unknown): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

/**
 * Sorts the given array in place and takes the eighth of 15 values.
 */
const middle = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1]!;
