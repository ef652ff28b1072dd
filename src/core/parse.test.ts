/*
 * Pins down what the list and map parsers return for well-formed, partly empty and missing text.
 * Rows hold results already parsed, compared by `toEqual`, which counts NaN as equal to itself.
 */
import { expect, test } from 'vitest';
import { idsIn, ParseData, ParseData1, ParseData2, ParseData3, ParseData4, ParseData5, swichParm } from './parse.ts';

// An empty piece becomes 0 as a number but stays "" as a text. For `idsIn`, a hyphen right after a
// digit separates, so "12-7" gives 12 and 7, while in "12#-7" it is a sign.
test.each<[unknown, unknown]>([
  [
    ParseData('1:2:3#4:5:6'),
    [
      [1, 2, 3],
      [4, 5, 6],
    ],
  ],
  [
    ParseData('3:# 1.5 :-2'),
    [
      [3, 0],
      [1.5, -2],
    ],
  ],
  [ParseData('1:a'), [[1, Number.NaN]]],
  [ParseData('7#'), [[7], [0]]],
  [ParseData(''), []],
  [ParseData(12), []],
  [ParseData1('7'), [7]],
  [ParseData1('1:2', ':'), [1, 2]],
  [ParseData1('1:2', ''), []],
  [ParseData1(undefined), []],
  [ParseData1(7), 7],
  ...['12#7#0', '12:7:0', '12,7,0,', '[12, 7, 0]'].map((text): [unknown, unknown] => [idsIn(text), [12, 7, 0]]),
  [idsIn('12#-7'), [12, -7]],
  [idsIn('12-7'), [12, 7]],
  [idsIn(''), []],
  [idsIn(undefined), []],
  [ParseData2('ff0000:一#二#'), [['ff0000', '一'], ['二'], ['']]],
  [ParseData3('a#b'), ['a', 'b']],
  [ParseData3('恭喜{0}升级', '{0}'), ['恭喜', '升级']],
  [ParseData3('', ':'), []],
  [ParseData4('1,2', ','), [[1], [2]]],
  [ParseData4(''), null],
  [
    ParseData5('a:1&b:2', '&'),
    [
      ['a', '1'],
      ['b', '2'],
    ],
  ],
  [ParseData5(''), []],
])('list %#: %j', (parsed, expected) => {
  expect(parsed).toEqual(expected);
});

test('map entries become a record, whatever their keys', () => {
  const entries = [
    { key: '3', value: 'a' },
    { key: '__proto__', value: 'b' },
    { key: '3', value: 'c' },
  ];
  // `__proto__` has to end up as an ordinary key of the record; assigning it with brackets would
  // set the prototype instead and lose the entry.
  expect(Object.entries(swichParm(entries))).toEqual([
    ['3', 'c'],
    ['__proto__', 'b'],
  ]);
  expect(swichParm(undefined)).toEqual({});
});
