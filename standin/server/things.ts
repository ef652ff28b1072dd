/** Awards and costs: elements "id:type:num", joined by "#". Lucky ones have their odds as a fourth number. */
export interface Element {
  id: number;
  type: number;
  num: number;
  odds: number;
}

/** "" and "0" stand for nothing. */
export const elementsOf = (text: string): Element[] =>
  text
    .split('#')
    .filter((element) => element !== '' && element !== '0')
    .map((element) => element.split(':').map(Number))
    .map(([id = 0, type = 0, num = 0, odds = 0]) => ({ id, type, num, odds }));

/** Joins texts and elements into one text. Equal things become one element with their sum. */
export function joined(given: readonly (string | Element)[]): string {
  const sums = new Map<string, number>();
  for (const { id, type, num } of given.flatMap((one) => (typeof one === 'string' ? elementsOf(one) : one)))
    sums.set(`${id}:${type}`, (sums.get(`${id}:${type}`) ?? 0) + num);
  return [...sums].map(([thing, num]) => `${thing}:${num}`).join('#');
}

export const times = (text: string, count: number): string =>
  joined(elementsOf(text).map((element) => ({ ...element, num: element.num * count })));

/** A map in the form that it has in replies, with its values as texts. */
export const textEntries = (map: Readonly<Record<string, unknown>>): { key: string; value: string }[] =>
  Object.entries(map).map(([key, value]) => ({ key, value: String(value) }));
