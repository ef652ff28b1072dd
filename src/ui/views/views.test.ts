/*
 * Opens small view classes on the real stage and checks what opening, closing, resizing and
 * tapping do to them. `addScenes` supplies the scenes, and the classes write their hooks' calls
 * into the shared `log`, so the expected arrays also check the order. `open` puts a view on the
 * stage, and `passTime` then moves the clock as far as a test needs. The log and the stage's size
 * are reset before each test, and the stage is emptied after it.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { haveKeyboard } from '../../../test/support/typing.ts';
import { Message, type Received } from '../../core/Message.ts';
import { ObjectPool } from '../../core/ObjectPool.ts';
import type { Image } from '../../engine/Image.ts';
import { Node, type Touch } from '../../engine/Node.ts';
import { addScenes, type NodeSpec } from '../../engine/scene.ts';
import { TextInput } from '../../engine/TextInput.ts';
import { passTime, timer } from '../../engine/timer.ts';
import { stage } from '../stage.ts';
import { cutOut } from '../tools/cutOut.ts';
import { Img } from '../widgets/Img.ts';
import { BaseSmallPanel, type PanelOptions } from './BaseSmallPanel.ts';
import { BaseView } from './BaseView.ts';

/**
 * `set` is spread last, so a scene can override or add values: `centerY: 0` makes the frame of
 * `Test/CentredTip` a centred one.
 */
const frame = (y: number, height: number, set: object = {}): NodeSpec => ({
  is: 'Image',
  as: 'x_frame',
  set: { x: 80, y, width: 560, height, ...set },
});
const full = (nodes: NodeSpec[], width = 720, height = 1280) => ({ width, height, nodes });

addScenes({
  'Test/Window': full([frame(0, 1280), { is: 'Box', as: 'x_box', set: { width: 100, height: 100 } }]),
  'Test/Small': full([], 400, 300),
  'Test/Tip': full([frame(300, 600)]),
  'Test/HighTip': full([frame(100, 400)]),
  'Test/CentredTip': full([frame(0, 600, { centerY: 0 })]),
});

const log: string[] = [];
/**
 * `as const` keeps the type at the literal 2, and the log shows the same number as `message 2`.
 */
const { SELECT_SERVICE: CHOSEN } = { SELECT_SERVICE: 2 } as const;

class Window extends BaseView {
  /**
   * `declare` only gives the type. A real field could be initialised to undefined after `super`
   * returns, which would wipe out the node from the scene.
   */
  declare x_box: Image;
  constructor(scene = 'Test/Window') {
    super(scene);
  }
  override init(data: unknown): void {
    log.push(`init ${data}`);
  }
  /**
   * Starts a listener and a timer that `removeViewHandler` doesn't end, so the first test can tell
   * whether closing ends them by itself.
   */
  override addViewHandler(): void {
    this.addMessage(CHOSEN);
    timer.every(100, this, () => log.push('tick'));
  }
  override removeViewHandler(): void {
    log.push('removed');
  }
  override recvMsg(...[cmd]: Received): void {
    log.push(`message ${cmd}`);
  }
  override touchTapHandler({ target }: Touch): void {
    log.push(`tap ${target === this.x_box ? 'box' : 'other'}`);
  }
}

beforeEach(() => {
  // Empties the array in place, because the classes above write to this same one.
  log.length = 0;
  stage.size(720, 1280);
});
afterEach(() => stage.removeChildren());

/**
 * The data has to be there before the view is added, since `init` gets it. Without `data`, the
 * view keeps what its constructor was given, such as 'tip'.
 */
function open<T extends BaseView>(view: T, data?: unknown): T {
  view.data = data ?? view.data;
  stage.addChild(view);
  passTime(17);
  return view;
}

describe('a full view', () => {
  test('is set up once for each showing and ends what it started', () => {
    const view = open(new Window(), 7);
    // Opening is already done, so this second call must not log another `init 7`.
    view.openHandler();
    Message.send(CHOSEN, undefined as never);
    // With the 17 ms from `open`, at most 127 ms have passed: enough for one tick of the 100 ms
    // timer, but not for two.
    passTime(110);
    expect(log).toEqual(['init 7', 'message 2', 'tick']);
    const before = Message.count;
    view.cost();
    expect(Message.count).toBe(before - 1);
    // A timer still running would tick about three times here. `slice(3)` skips the entries
    // checked above, which leaves only `removed`.
    passTime(300);
    expect(log.slice(3)).toEqual(['removed']);
    open(view, 8);
    expect(log.at(-1)).toBe('init 8');
  });

  test('gives pooled widgets back when it closes, wherever they stand', () => {
    const view = open(new Window());
    // The icons are children of a box inside the view, so looking through the view's direct
    // children alone would miss them.
    const icons = [1, 2, 3].map(() => view.x_box.addChild(ObjectPool.pop(Img, 'a.png')));
    view.cost();
    // An empty `selfClassName` marks a widget that lies in the pool.
    expect(icons.map((it) => it.selfClassName)).toEqual(['', '', '']);
    expect(view.x_box.numChildren).toBe(0);
  });

  // The scale shrinks on a narrow stage but doesn't exceed 1 on a wide one, where the view is
  // centred instead: (1000 - 720) / 2 = 140. The height is divided by the scale, so that the
  // scaled view still fills the stage's 1280.
  test.each([
    ['as designed', 720, 1280, { scale: 1, x: 0, height: 1280 }],
    ['on a narrow stage', 700, 1280, { scale: 700 / 720, x: 0, height: 1280 / (700 / 720) }],
    ['on a tall stage', 720, 1400, { scale: 1, x: 0, height: 1400 }],
    ['on a wide stage', 1000, 1280, { scale: 1, x: 140, height: 1280 }],
  ])('is fitted %s, also when the stage changes', (_, width, height, fit) => {
    // Opened at 720 by 1280 and resized only afterwards, so the fit has to come from the stage's
    // change.
    const view = open(new Window());
    stage.size(width, height);
    expect({ scale: view.scale, x: view.x, height: view.height }).toEqual(fit);
  });

  test('a small one does not follow the stage', () => {
    const view = open(new Window('Test/Small'));
    stage.size(720, 1500);
    expect(view.height).toBe(300);
  });
});

describe('a pop-up', () => {
  class Tip extends BaseSmallPanel {
    constructor(scene = 'Test/Tip', options?: PanelOptions) {
      super(scene, 'tip', options);
    }
    override initData(data: unknown): void {
      log.push(`init ${data}`);
    }
  }

  // The first frame ends at 300 + 600 = 900, and the strip stands 30 below it. The second ends at
  // 100 + 400 = 500, above the middle at 640, so the strip goes to 1150.
  test.each([
    ['below its frame', 'Test/Tip', 930],
    ['far down when the frame ends in the upper half', 'Test/HighTip', 1150],
    ['far down when the frame is centred', 'Test/CentredTip', 1150],
  ])('has its strip %s', (_, scene, y) => {
    const tip = open(new Tip(scene));
    expect([tip.backImg?.y, tip.backImg?.name, tip.getChildIndex(tip.backImg!)]).toEqual([y, 'smallPanelBack', 1]);
    expect(log).toEqual(['init tip']);
  });

  test('that gets lower takes its strip along, and the dark behind it', () => {
    const tip = open(new Tip('Test/Tip', { isPlay: false }));
    // The child's place is relative to the mask, so the two are added. The strip itself rises by
    // 100, from 930 to 830.
    const dark = () => tip.maskImg!.y + (tip.maskImg!.getChildAt(0)?.y ?? 0);
    cutOut(tip, 900, 200);
    expect([tip.backImg!.y, dark()]).toEqual([830, 820]);
  });

  test('covers a stage that is taller than the design and stands in its middle', () => {
    stage.size(720, 1400);
    const tip = open(new Tip('Test/Tip', { isPlay: false }));
    // (1400 - 1280) / 2 = 60 puts the tip in the middle. The stage's top is then at -60 for the
    // tip, and the mask from -65 to 1345 reaches 5 beyond either end.
    expect([tip.y, tip.height]).toEqual([60, 1280]);
    expect([tip.maskImg?.y, tip.maskImg?.height]).toEqual([-65, 1410]);
  });

  test('grows in and then stands where it was', () => {
    const tip = open(new Tip());
    expect(tip.scale).toBeLessThan(0.5);
    passTime(400);
    // Pivot and position must be back at 0 too: a pivot left over from growing would shift the
    // window.
    expect([tip.scale, tip.x, tip.y, tip.pivotX, tip.alpha]).toEqual([1, 0, 0, 0, 1]);
  });

  test('closes with a tap beside it and is gone for good', () => {
    const tip = open(new Tip('Test/Tip', { isPlay: false }));
    // Taken before the tap, so that the check doesn't depend on what a closed tip still holds.
    const { maskImg } = tip;
    // Left of the frame, which begins at x = 80, and above its top at 300.
    stage.fingerDown(20, 100);
    stage.fingerUp(20, 100);
    expect([tip.destroyed, maskImg?.selfClassName, stage.numChildren]).toEqual([true, '', 0]);
  });
  test('stays when a tap beside it ends the typing, and for the second one of a double tap', () => {
    haveKeyboard();
    const tip = open(new Tip('Test/Tip', { isPlay: false }));
    tip.addChild(new TextInput()).pos(200, 400).size(200, 40);
    const staysAfterTap = (x: number, y: number) => {
      stage.fingerDown(x, y);
      stage.fingerUp(x, y);
      return !tip.destroyed;
    };
    // The first tap lands in the input and starts the typing; the second, beside the frame, only
    // ends it.
    expect([staysAfterTap(210, 410), staysAfterTap(20, 100)]).toEqual([true, true]);
    passTime(200);
    // Comes 200 ms after the tap that ended the typing, so it counts as the second of a double
    // tap. After another second, a tap beside the frame closes the tip.
    expect(staysAfterTap(60, 180)).toBe(true);
    passTime(1000);
    expect(staysAfterTap(20, 100)).toBe(false);
    vi.unstubAllGlobals();
  });
  test('closes at once for whoever has ended the typing on the window itself, such as by sending', () => {
    haveKeyboard();
    const tip = open(new Tip('Test/Tip', { isPlay: false }));
    tip.addChild(new TextInput()).pos(200, 400).size(200, 40);
    tip.addChild(new Node()).pos(200, 500).size(200, 40);
    // Into the input, onto another node of the window, then beside the frame. The second tap ends
    // the typing, so the third closes the tip without any wait.
    for (const [x, y] of [
      [210, 410],
      [210, 510],
      [20, 100],
    ] as const) {
      expect(tip.destroyed).toBe(false);
      stage.fingerDown(x, y);
      stage.fingerUp(x, y);
    }
    expect(tip.destroyed).toBe(true);
    vi.unstubAllGlobals();
  });
});
