/*
 * Builds small trees of nodes, mostly without a renderer or a frame in between, and reads the
 * results straight after each change. The first group checks that sizes and places settle at once,
 * the second in which order nodes hear of the stage and what survives their end, the third which
 * node a finger finds. Touch tests share one tree from `touchable` and press it through the stage.
 */
import { describe, expect, test, vi } from 'vitest';
import { Box, HBox } from './Box.ts';
import { Image } from './Image.ts';
import { Label } from './Label.ts';
import { Node } from './Node.ts';
import { Stage } from './Stage.ts';

/**
 * The size comes first, so the setters in `set` work on a box that already has its measures.
 */
const box = (width: number, height: number, set: Partial<Node> = {}): Node =>
  Object.assign(new Node().size(width, height), set);

describe('size and place', () => {
  test('a node pinned to both edges follows its parent', () => {
    const parent = box(400, 300);
    const child = parent.addChild(box(10, 10, { left: 20, right: 30, bottom: 5 }));
    // The width is 400 - 20 - 30 = 350, and y is 300 - 5 - 10 = 285.
    expect([child.x, child.width, child.y]).toEqual([20, 350, 285]);
    parent.size(500, 400);
    expect([child.x, child.width, child.y]).toEqual([20, 450, 385]);
  });

  test('an anchored node stays centred whatever its size, pivot and scale are', () => {
    const parent = box(400, 300);
    const child = parent.addChild(box(100, 50, { anchorX: 0.5, anchorY: 0.5, scale: 2, centerX: 10 }));
    // At scale 2 the box is 200 wide in its parent, so its middle lies 100 beyond the edge: 400 /
    // 2 + 10 = 210.
    expect(child.edge('x') + 100).toBe(210);
    child.width = 60;
    expect(child.edge('x') + 60).toBe(210);
    // The pivot alone doesn't place the node again; setting `centerX` after it does, with the new
    // pivot counted in.
    child.pivotX = 7;
    child.centerX = 0;
    expect(child.edge('x') + 60).toBe(200);
  });

  test('a distance that is not set differs from 0', () => {
    const node = box(10, 10, { centerY: 0 });
    expect([node.centerY, node.centerX]).toEqual([0, undefined]);
    node.centerY = undefined;
    // If the cleared distance still counted as 0, the node would be centred at y = 45.
    box(100, 100).addChild(node);
    expect(node.y).toBe(0);
  });

  test('a row is as wide as its visible children, at once', () => {
    const row = new HBox();
    row.space = 4;
    const label = row.addChild(Object.assign(new Label(), { fontSize: 20, text: '元宝' }));
    const sign = row.addChild(box(30, 20));
    // Two signs of 20 and the space of 4 put the box at 44; its own 30 make 74. A hidden child
    // later takes neither room nor space.
    expect([sign.x, row.width]).toEqual([44, 74]);
    label.text = '元宝不足';
    expect([sign.x, row.width]).toEqual([84, 114]);
    row.setChildIndex(sign, 0);
    expect([sign.x, label.x]).toEqual([0, 34]);
    label.visible = false;
    expect([sign.x, row.width]).toEqual([0, 30]);
  });
});

describe('arriving on the stage and leaving it', () => {
  test('the whole tree hears of it, and only when it is so', () => {
    const heard: string[] = [];
    const named = (name: string) =>
      Object.assign(new Node(), { name })
        .on('arrive', () => heard.push(`${name} arrives`))
        .on('leave', () => heard.push(`${name} leaves`));
    const [stage, panel, child] = [new Stage(), named('panel'), named('child')];
    panel.addChild(child);
    expect(heard).toEqual([]);
    stage.addChild(panel);
    // With this sibling on top, adding the panel again really moves it. A move within the same
    // parent raises no events.
    stage.addChild(box(1, 1));
    stage.addChild(panel);
    expect(heard).toEqual(['panel arrives', 'child arrives']);
    panel.removeSelf();
    expect(heard.slice(2)).toEqual(['child leaves', 'panel leaves']);
  });

  test('a child that its parent hands away while leaving hears nothing twice', () => {
    const [stage, panel, child, other] = [new Stage(), new Node(), new Node(), new Node()];
    panel.addChild(child);
    stage.addChild(panel);
    const left = vi.fn();
    child.on('leave', left);
    // Children leave before their parent, so the child is already off the stage here, and a new
    // parent that is off it too changes nothing.
    panel.on('leave', () => other.addChild(child));
    panel.removeSelf();
    expect(left).toHaveBeenCalledOnce();
    expect(child.parent).toBe(other);
  });

  test('a node may end itself when it leaves, also when it leaves because it ends', () => {
    class Tip extends Node {
      protected override gone(): void {
        this.destroy();
      }
    }
    const [tip, other] = [new Stage().addChild(new Tip()), new Node()];
    other.destroy();
    // `destroy` takes the node off the stage, which calls `gone`, which calls `destroy` again. The
    // inner call does the whole work, and the outer one stops when it finds the node destroyed.
    tip.destroy();
    for (const node of [tip, other]) Object.assign(node, { x: 5, scale: 2, alpha: 0.5 });
    expect([tip.destroyed, other.x]).toEqual([true, 5]);
  });

  test('a node that fails while it leaves holds nobody back', () => {
    const told = vi.spyOn(console, 'error').mockImplementation(() => {});
    class Broken extends Node {
      protected override gone(): void {
        throw new Error('no');
      }
    }
    const [panel, left] = [new Stage().addChild(new Node()), vi.fn()];
    panel.addChild(new Broken());
    // The broken child leaves first. Its error is caught and reported once, so the panel still
    // hears of its own leaving.
    panel.on('leave', left).removeSelf();
    expect([left.mock.calls.length, told.mock.calls.length]).toEqual([1, 1]);
    told.mockRestore();
  });

  test('a mask that ends uncovers what it masked', () => {
    const [bar, mask] = [new Node(), new Image()];
    bar.mask = mask;
    mask.destroy();
    // `endMask` clears both sides of the link. The bar isn't clipped, so no other mask takes over.
    expect([bar.mask, bar.pixi.mask]).toEqual([undefined, undefined]);
  });

  test('a destroyed node takes late calls without harm', () => {
    const label = new Label();
    new Stage().addChild(label);
    label.destroy();
    label.text = 'late';
    label.x = 5;
    label.visible = false;
    label.addChild(new Node());
    expect([label.destroyed, label.numChildren]).toEqual([true, 0]);
  });
});

describe('touches', () => {
  function touchable() {
    const stage = new Stage();
    const panel = stage.addChild(box(200, 200, { name: 'panel' }));
    const button = panel.addChild(box(50, 50, { name: 'button', x: 100, y: 100 }));
    const taps: string[] = [];
    for (const node of [stage, panel, button]) {
      // Each entry names the node that heard the tap, then its target.
      node.on('tap', ({ target }) => taps.push(`${node.name || 'stage'} < ${target.name || 'stage'}`));
    }
    const tap = (x: number, y: number) => {
      stage.fingerDown(x, y);
      stage.fingerUp(x, y);
      // Hands out the taps and empties the record, so that the next tap starts afresh.
      return taps.splice(0);
    };
    return { stage, panel, button, tap, taps };
  }

  test('a tap reaches everything around its target, with the same target', () => {
    expect(touchable().tap(110, 110)).toEqual(['button < button', 'panel < button', 'stage < button']);
  });

  // The tap at 105, 105 is 5, 5 inside the button. Turned by 180 degrees about its corner, the
  // button covers 50 to 100 and misses it. The first triangle holds the point, since 5 + 5 is less
  // than 20; the second begins where x + y reaches 70.
  test.each<[string, Partial<Node>, string]>([
    ['switched off', { mouseEnabled: false }, 'panel'],
    ['hidden', { visible: false }, 'panel'],
    ['blank', { isBlank: true }, 'panel'],
    ['open to what lies below', { mouseThrough: true }, 'panel'],
    ['turned away from the point', { rotation: 180 }, 'panel'],
    ['in a shape of its own', { hitPolygon: [0, 0, 20, 0, 0, 20] }, 'button'],
    ['in a shape that leaves the point out', { hitPolygon: [50, 50, 20, 50, 50, 20] }, 'panel'],
  ])('a node that is %s', (_, set, target) => {
    const { button, tap } = touchable();
    Object.assign(button, set);
    expect(tap(105, 105)[0]).toContain(`< ${target}`);
  });

  test('a drag is heard wherever the finger goes, and is no tap', () => {
    const { stage, button, taps } = touchable();
    const at: number[] = [];
    button.on('move', ({ stageX }) => at.push(stageX));
    stage.fingerDown(110, 110);
    stage.fingerMove(400, 600);
    // The finger lifts where it was pressed, and still the way in between rules out a tap.
    stage.fingerUp(110, 110);
    expect(at).toEqual([400]);
    expect(taps).toEqual([]);
  });

  test('places are counted from the corner of the canvas, in units of the design', () => {
    const { stage, button } = touchable();
    Object.assign(stage, { scale: 2, x: 100, y: 50 });
    const at: unknown[] = [];
    button.on('press', ({ stageX, stageY }) => at.push(stageX, stageY, button.globalToLocal({ x: stageX, y: stageY })));
    stage.fingerDown(100 + 220, 50 + 220);
    // 320 / 2 = 160 and 270 / 2 = 135 still include the offset of the stage, 50 and 25 units.
    // Without it both are 110, which is 10 inside the button.
    expect(at).toEqual([160, 135, { x: 10, y: 10 }]);
  });

  test('an empty part of a box lets the tap through, its children do not', () => {
    const { stage, tap } = touchable();
    // Added last, the box lies above the panel and covers it whole.
    const over = stage.addChild(Object.assign(new Box().size(720, 1280), { name: 'over' }));
    over.addChild(box(20, 20, { name: 'sign' }));
    expect(tap(150, 30)[0]).toContain('< panel');
    expect(tap(10, 10)[0]).toContain('< sign');
  });
});
