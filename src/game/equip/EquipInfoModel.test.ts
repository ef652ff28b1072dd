/*
 * Checks single pieces and the rules that choose among them, for dressing, recycling and the
 * shrine. The tests share the table rows set up before them, and `piece` builds a model from a
 * full record in which a test names just the fields that differ. `PowerUtil` is imported for its
 * effect alone, since the model looks it up in the registry when it computes its totals.
 */
import '../../core/GameConfigControl.ts';
import { beforeAll, expect, test } from 'vitest';
import { Table } from '../../core/Table.ts';
import type { EquipInfo } from '../../schema/types.ts';
import '../hero/power/PowerUtil.ts';
import { EquipInfoModel } from './EquipInfoModel.ts';
import { ofQualities, refundOf, spareOnes } from './recycling.ts';
import { EquipLvConfig } from './tables.ts';
import { piecesToPutOn } from './wearing.ts';

const kind = { sword: 1, fineSword: 2, helm: 3, keepsake: 4, divine: 5 };
/**
 * `missing` has no row in the table below, for the cases with an unknown attribute.
 */
const attribute = { atk100: 1, atk150: 2, life10Percent: 3, crit2: 4, crit3: 5, life200: 6, crit23: 7, missing: 99 };

beforeAll(() => {
  const ordinary = { equipType: 1, type: 1, quality: 1, recover: '7:5:1' };
  Table.setConfig({
    equipConfig: [
      { ...ordinary, id: kind.sword },
      { ...ordinary, id: kind.fineSword, quality: 4 },
      { ...ordinary, id: kind.helm, type: 2 },
      { ...ordinary, id: kind.keepsake, recover: '0' },
      { ...ordinary, id: kind.divine, equipType: 2 },
    ],
    equipAttributeConfig: [
      { id: attribute.atk100, type: 2, value: 100, nextId: attribute.atk150 },
      { id: attribute.atk150, type: 2, value: 150, nextId: 0 },
      { id: attribute.life10Percent, type: 17, value: 10, nextId: 0 },
      { id: attribute.crit2, type: 5, value: 2.259, nextId: attribute.crit3 },
      { id: attribute.crit3, type: 5, value: 3, nextId: 0 },
      { id: attribute.life200, type: 1, value: 200, nextId: 0 },
      { id: attribute.crit23, type: 5, value: 2.3, nextId: 0 },
    ],
    equipLvConfig: [{ equipId: kind.sword, isAddition: '3#6#9', atk: 10, hp: 50 }],
    equipLvCostConfig: [{ type: 1, classLv: 1, quality: 1, lv: 2, recover: '8:5:9' }],
    gameConfig: [{ name: 'atk_coefficient', value: '2' }],
  });
});

let lastId = 0;
const record = (fields: Partial<EquipInfo> = {}): EquipInfo => ({
  id: ++lastId,
  equipId: kind.sword,
  lv: 0,
  classLv: 1,
  isLock: 0,
  suitId: 1,
  mainAttributeId: attribute.atk100,
  minorAttributeIds: '',
  washSuitId: 0,
  washMainAttributeId: 0,
  washMinorAttributeIds: '',
  ...fields,
});
const piece = (fields?: Partial<EquipInfo>) => new EquipInfoModel(record(fields));
const minors = (...ids: number[]) => ({ minorAttributeIds: ids.join('#') });

test.each([
  ['the main attribute grows with the level', { lv: 3 }, { atk: 130, power: 260 }],
  ['without a growth row it never grows', { lv: 3, equipId: kind.helm }, { atk: 100 }],
  [
    'minor ones do not grow, and an unknown one is skipped',
    { lv: 3, ...minors(attribute.missing, attribute.life200) },
    { hp: 200 },
  ],
  ['two decimals are kept as they are', minors(attribute.crit23), { crit: 2.3 }],
  ['totals are rounded down to two decimals', minors(attribute.crit2, attribute.crit2), { crit: 4.51 }],
  [
    'a main percentage raises the life that the levels bring',
    { lv: 4, mainAttributeId: attribute.life10Percent },
    { hp: 220, hpPercent: 10 },
  ],
  [
    'an unknown main attribute leaves the minor ones',
    { mainAttributeId: attribute.missing, ...minors(attribute.crit3) },
    { atk: 0, crit: 3 },
  ],
  ['what a wash has rolled does not count yet', { washMainAttributeId: attribute.atk150 }, { atk: 100 }],
])('%s', (_, fields, totals) => expect(piece(fields)).toMatchObject(totals));

test('the previews of a class-up and a wash include the growth; minor attributes of a type are summed', () => {
  const sword = piece({
    lv: 2,
    washMainAttributeId: attribute.atk150,
    ...minors(attribute.crit2, attribute.life200, attribute.crit2),
  });
  // Now 100 + 2 × 10, then 150 + 2 × 10. The life attribute has no successor, hence 0; two crits
  // of 2.259 become two of 3. The lines are sorted by type, not in the record's order.
  expect(sword.getClassMainAtt()).toMatchObject({ num1: 120, num2: 170 });
  expect(sword.getClassMinorArr()).toMatchObject([
    { type: 1, num1: 200, num2: 0 },
    { type: 5, num1: 4.51, num2: 6, bfh: '%' },
  ]);
  // Asked twice because the growth must go into a new pair: added to the stored one, the second
  // call would give 190.
  expect([sword.getMainAttArr1()?.num, sword.getMainAttArr1()?.num]).toEqual([170, 170]);
  expect(piece({ mainAttributeId: attribute.atk150 }).getClassMainAtt().num2).toBe(0);
});

test('a minor attribute that a level brings is new, also when the piece had one of its type', () => {
  const sword = piece({ lv: 3, ...minors(attribute.crit3) });
  // Taken before `init`, which replaces both.
  const { mainAttArr, minorAttArr } = sword;
  sword.init(record({ lv: 4, ...minors(attribute.crit3, attribute.crit2) }));
  // An old minor line pairs with one new line at most. The second crit finds none left, so it
  // starts at 0.
  expect(sword.getTipLvArr(mainAttArr, minorAttArr).map(({ num1, num2 }) => [num1, num2])).toEqual([
    [130, 140],
    [3, 3],
    [0, 2.25],
  ]);
});

test('the level of the next minor attribute', () => {
  // With '3#6#9' the levels after these, 4, 7 and 10, bring an attribute. Past the last the answer
  // is 0, while a kind without a row gives undefined.
  expect([0, 3, 4, 9, 10].map((lv) => EquipLvConfig.getNextNewAttLv(kind.sword, lv))).toEqual([4, 4, 7, 10, 0]);
  expect(EquipLvConfig.getNextNewAttLv(kind.helm, 0)).toBeUndefined();
});

test('one tap fills empty slots, prefers the worn suit among equals, and replaces only what is weaker', () => {
  const worn = piece({ suitId: 2 });
  const [helm, helmOfSuit] = [piece({ equipId: kind.helm }), piece({ equipId: kind.helm, suitId: 2 })];
  const stronger = piece({ mainAttributeId: attribute.atk150 });
  const idsFor = (...free: EquipInfoModel[]) => piecesToPutOn([worn], free).map(({ id }) => id);
  // The free sword is no stronger than the worn one, so it stays off; the empty helm slot takes
  // the helm of suit 2, which the worn sword belongs to.
  expect(idsFor(piece(), helm, helmOfSuit)).toEqual([helmOfSuit.id]);
  expect(idsFor(piece({ mainAttributeId: attribute.life200 }), stronger)).toEqual([stronger.id]);
});

test('recycling takes spare pieces of the ticked qualities, 99 at most, and promises only their refunds', () => {
  const levelled = piece({ lv: 2 });
  const kept = [
    { isLock: 1 },
    { equipId: kind.divine },
    { equipId: kind.fineSword },
    { equipId: kind.keepsake, lv: 2 },
  ];
  // The ticks cover qualities 1 to 3, so the fine sword of 4 stays. The keepsake stays for its
  // `recover` of '0', though its level matches a refund row. The levelled piece gives 7:5:1 and
  // 8:5:9, the plain one 7:5:1.
  const chosen = ofQualities([...kept.map(piece), levelled, piece()], [true, true, true]);
  expect(refundOf(chosen)).toBe('7:5:1#8:5:9#7:5:1');
  expect(
    ofQualities(
      Array.from({ length: 150 }, () => piece()),
      [true],
    ),
  ).toHaveLength(99);
});

test('the shrine offers untouched pieces first, the lowest quality first', () => {
  const [levelled, fine, plain] = [piece({ lv: 2 }), piece({ equipId: kind.fineSword }), piece()];
  // Being untouched counts before quality: the levelled sword of quality 1 comes after the fine
  // one of 4. The locked piece is left out.
  expect(spareOnes([levelled, fine, piece({ isLock: 1 }), plain]).map(({ id }) => id)).toEqual([
    plain.id,
    fine.id,
    levelled.id,
  ]);
});
