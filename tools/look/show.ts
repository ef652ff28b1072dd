/** Puts samples into the nodes of a scene. */
import type { HBox } from '../../src/engine/Box.ts';
import { Image } from '../../src/engine/Image.ts';
import { List } from '../../src/engine/List.ts';
import { Node } from '../../src/engine/Node.ts';
import { buildNode, SceneView } from '../../src/engine/scene.ts';
import { ABaseList, type CellClass } from '../../src/ui/list/ABaseList.ts';
import { BaseListChild } from '../../src/ui/list/BaseListChild.ts';
import '../../src/ui/list/EmptyNotice.ts';
import { FlatCell } from '../../src/ui/list/FlatCell.ts';
import { BitmapFontUi } from '../../src/ui/widgets/BitmapFontUi.ts';
import type { Fields, Shown } from './samples.ts';

/**
 * One object shared by all users: it is filled in place and must not be replaced. `doubles.ts`
 * reads it whenever an icon is made, so it has to be filled before views are built.
 */
export const samples: Record<string, Fields> = {};

/** A view of the scene, filled with the samples of its layout and then with `fields`. */
export function sampledView(scene: string, fields: Fields = {}): SceneView {
  const view = new SceneView(scene);
  showScene(view, scene, fields);
  return view;
}
/**
 * Own samples first, then the given fields, so a row or caller wins where both set the same field.
 * Cells come through here too, which is how lists within cells get filled.
 */
function showScene(view: object, scene: string, fields: Fields): void {
  showFields(view, samples[scene] ?? {});
  showFields(view, fields);
}

export function showFields(view: object, fields: Fields): void {
  for (const [field, shown] of Object.entries(fields)) {
    // Walks a dotted path: `box.icon` reads `box` from the view, then `icon` from that. A missing
    // step is replaced by an empty object, so the walk ends in undefined and the field is skipped
    // without an error.
    const node = field.split('.').reduce<unknown>((holder, name) => Reflect.get(holder ?? {}, name), view);
    if (node instanceof Node) show(node, shown, view);
  }
}

/**
 * The bitmap font is asked for before plain text, because its number has to be drawn through
 * `write`; assigning a property would bypass that.
 */
function show(node: Node, shown: Shown, owner: object): void {
  if ('cell' in shown) showCells(node, shown.cell, shown.rows, owner);
  else if ('nodes' in shown) for (const spec of shown.nodes) node.addChild(buildNode(spec));
  else if ('visible' in shown) node.visible = shown.visible;
  else if (node instanceof BitmapFontUi) write(node, 'text' in shown ? shown : (shown.set as { text: string }));
  else if ('text' in shown) Object.assign(node, { [textField(node)]: shown.text });
  else Object.assign(node, shown.set);
}

const textField = (node: Node): string => (node instanceof Image ? 'skin' : 'markup' in node ? 'markup' : 'text');

/** The last font of each node, so that a sample need only give another number. */
const fonts = new WeakMap<BitmapFontUi, { font: string }>();
function write(node: BitmapFontUi, given: { text: string }): void {
  // What is given now wins over what is remembered, and only the font is remembered. After `{
  // text: '12', font: 'a' }`, a sample `{ text: '5' }` draws 5 in font `a`.
  const { font = '', text } = { ...fonts.get(node), ...given } as { font?: string; text: string };
  fonts.set(node, { font });
  // The digits are laid out with the parent box, so a node without a parent draws nothing, though
  // its font is kept.
  if (node.parent) node.rushFntHBox(node.parent as HBox, text, font);
}

/**
 * A list inside a `BaseListChild` gets its rows through that owner, other lists of this kind
 * directly. Nodes of neither list type are left alone.
 */
function showCells(node: Node, cell: string, rows: Fields[], owner: object): void {
  if (node instanceof List) {
    const fill = (view: Node, row: unknown) => showScene(view, cell, row as Fields);
    node.show(rows, () => new SceneView(cell), fill);
  } else if (node instanceof ABaseList) {
    if (owner instanceof BaseListChild) owner.setBaseListData(node, rows, flatCell(cell));
    else node.setData(rows, flatCell(cell));
  }
}

/**
 * One class per scene, made on first use. A new class at each call would give the pool several
 * classes under one name, as the name comes from the scene.
 */
const classes = new Map<string, CellClass<Fields>>();
function flatCell(scene: string): CellClass<Fields> {
  const known = classes.get(scene);
  if (known) return known;
  const type = class extends FlatCell {
    constructor() {
      super(scene);
    }
    override dataChange(row: Fields): void {
      showScene(this, scene, row);
    }
  };
  // The pool tells classes apart by their names.
  Object.defineProperty(type, 'name', { value: `${scene}Look` });
  classes.set(scene, type);
  return type;
}
