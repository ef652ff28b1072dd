/*
 * Checks what parts become as nodes: the tests build parts with the kit's functions, mostly
 * compile them as a view or a cell, and compare places, colours or pictures in the resulting
 * `set`. The table at the end covers input that is refused while the parts are still being built,
 * before anything is compiled.
 */
import { expect, test } from 'vitest';
import type { NodeSpec } from '../../src/engine/scene.ts';
import { compile } from './compile.ts';
import {
  awaited,
  cell,
  column,
  darkPlate,
  flatCell,
  group,
  iconButton,
  image,
  label,
  list,
  on,
  type Part,
  popup,
  row,
  view,
} from './index.ts';

const nodes = (parts: Part[]): NodeSpec[] => compile(view(parts)).nodes;
/**
 * Keeps only position and size, so that other properties of a node can change without breaking the
 * tests on places.
 */
const placeOf = ({ set }: NodeSpec) =>
  Object.fromEntries(Object.entries(set).filter(([name]) => /^(x|y|left|right|top|bottom|width|height)$/.test(name)));
/**
 * The empty path spares the tests a kind, but `image` then insists on both sizes.
 */
const block = (as: string, w: number, h: number): Part => image(as, '', { w, h });

// The first block ends at 140 and the last begins 260 above the bottom. A gap of 12 next to each
// gives top 152 and bottom 272, which on a height of 1280 leaves 856.
test('a list takes the room that a column has left, also on taller screens', () => {
  const things = column([block('a', 100, 40), list('x_list', { cell: 'Pack/PackList' }), block('b', 100, 60)], {
    left: 20,
    right: 20,
    top: 100,
    bottom: 200,
  });
  expect(nodes([things]).map(placeOf)).toEqual([
    { width: 100, height: 40, x: 20, y: 100 },
    { width: 680, height: 856, x: 20, top: 152, bottom: 272 },
    { width: 100, height: 60, x: 20, bottom: 200 },
  ]);
});

// The row centres the smaller block, so its y is 200 + 7 + (50 - 30) / 2 = 217. The second block
// starts at 100 + 5 + 30 + 10 = 145.
test('parts in groups stand where the groups do', () => {
  const inner = row([block('a', 30, 30), block('b', 50, 50)], { gap: 10, x: 5, y: 7 });
  expect(nodes([group([inner], { x: 100, y: 200 })]).map(placeOf)).toEqual([
    { width: 30, height: 30, x: 105, y: 217 },
    { width: 50, height: 50, x: 145, y: 207 },
  ]);
});

// `reverse` puts the label first, so `sign` is the label and `words` the picture. A right distance
// of 10 in a width of 200 becomes x 190, with the anchor at the right edge.
test('the nodes of a flat cell have plain places, since no container holds them', () => {
  const [sign, words] = compile(
    flatCell(200, 100, [block('a', 40, 40), label('x_name', '云中君', { right: 10, top: 5 })].reverse()),
  ).nodes;
  expect(sign!.set).toMatchObject({ x: 190, y: 5, anchorX: 1 });
  expect(words!.set).toMatchObject({ x: 0, y: 0 });
});

// The polygon lists its corners as pairs of x and y. Its bottom is 86 + 20 = 106, where the words
// end.
test('the words below a button are part of its target, and a dot on its corner is not', () => {
  const button = iconButton('x_btn', 'Fight/FightX2.png', { x: 0, y: 0, w: 84, h: 84, dot: 'x_red' });
  const words = label('', '加速', { centerX: 0, y: 86, w: 40, h: 20 });
  const targetOf = (part: Part) => nodes([part])[0]!.set.hitPolygon;
  expect(targetOf(on(button, [words]))).toEqual([0, 0, 84, 0, 84, 106, 0, 106]);
  expect(targetOf(button)).toBeUndefined();
});

test('what code sets late has its size, but not its words', () => {
  const late = awaited(label('x_power', '1286万', { align: 'center', w: 120 }));
  expect(nodes([late])[0]?.set).toMatchObject({ text: '', width: 120 });
  expect(late.place.sample).toBe('1286万');
});

test('text takes its colour from what it stands on', () => {
  const words = label('x_name', '云中君', { tone: 'good' });
  const colorIn = (spec: NodeSpec | undefined) => spec?.set.color;
  expect(colorIn(compile(cell(100, 40, [words])).nodes[0])).toBe('#009b04');
  expect(colorIn(nodes([on(darkPlate(), [words])])[0]?.children?.[0])).toBe('#8ee88f');
  expect(nodes([words])[0]?.set).toMatchObject({ color: '#8ee88f', stroke: 4 });
});

test('a dark plate is azure on paper, and lets scenery shine through', () => {
  const skinOn = (parts: NodeSpec[]) => parts[0]?.set.skin;
  expect(skinOn(compile(cell(100, 40, [darkPlate()])).nodes)).toBe('PublicSource/azurePlate.png');
  expect(skinOn(nodes([darkPlate()]))).toBe('PublicSource/darkPlate.png');
  // The group leaves no node, so the first node is the plate here too; the ground comes from the
  // group and not from the cell.
  const together = group([darkPlate()], { w: 100, h: 40, ground: 'azure' });
  expect(skinOn(compile(cell(100, 40, [together])).nodes)).toBe('PublicSource/azurePlate.png');
});

test.each([
  ['a picture that says nothing', () => image('x_icon', 'Pack/img_7.png'), 'add a kind'],
  ['an empty picture without a size', () => image('x_icon', ''), 'say how large it is'],
  [
    'a pop-up without a height',
    () => popup({}, [list('x_list', { cell: 'Pack/PackList' })]),
    'Give the pop-up a height',
  ],
  [
    'two lists that both want the rest',
    () => column([list('a', { cell: '' }), list('b', { cell: '' })]),
    'Only one part',
  ],
])('%s is refused with advice', (_, make, advice) => {
  // `make` is handed over uncalled, so that `expect` can catch the error. The advice has to be
  // only a part of the message.
  expect(make).toThrow(advice);
});
