/** Leads into the built game without the tours' probe: the page finds its buttons on the stage alone. */
import type { Page } from 'playwright-core';
import type { Node } from '../../src/engine/Node.ts';

declare global {
  interface Window {
    /** The node with this name in its scene, while it shows. */
    nodeAt(field: string): Node | undefined;
    /** Taps the middle of that node. */
    tapOn(field: string): void;
    city(): Node | undefined;
  }
}

/** Ms from seeing something new to tapping it. The game takes no tap sooner, so measurements leave this time out. */
export const REACTION = 250;

/** Switches drawing off: without a graphics card, the processor would draw and have no time for the game. */
export const NO_DRAWING = `
  for (const name of ['clear', 'drawArrays', 'drawElements', 'drawElementsInstanced']) {
    WebGL2RenderingContext.prototype[name] = () => {};
  }
`;

/** Runs in the page: gives it functions that find and tap nodes. */
function addFinger(): void {
  const find = (field: string, views: readonly Node[], depth: number): Node | undefined => {
    const shown = views.filter((it) => it.visible);
    const node: Node | undefined = shown.map((view) => Reflect.get(view, field)).find((it) => it?.visible);
    return (
      node ??
      (depth
        ? find(
            field,
            shown.flatMap((it) => it.children),
            depth - 1,
          )
        : undefined)
    );
  };
  window.nodeAt = (field) => find(field, window.stage?.children ?? [], 1);
  window.city = () => window.nodeAt('x_tjpImg');
  window.tapOn = (field) => {
    const [node, stage] = [window.nodeAt(field), window.stage];
    if (!node || !stage) return;
    const { x, y } = stage.globalToLocal(node.localToGlobal({ x: node.width / 2, y: node.height / 2 }));
    const inPage = (at: number, from: number) => (from + at * stage.scale) / devicePixelRatio;
    const at = { clientX: inPage(x, stage.x), clientY: inPage(y, stage.y), pointerId: 1, isPrimary: true };
    const canvas = document.querySelector('canvas');
    for (const type of ['pointerdown', 'pointerup']) canvas?.dispatchEvent(new PointerEvent(type, at));
  };
}

/** Goes on to the choice of the server, waits for all its pictures, and ticks the agreements. */
export async function signIn(page: Page, address: string): Promise<void> {
  const until = (isDone: () => unknown) => page.waitForFunction(isDone, null, { timeout: 120_000, polling: 200 });
  // The bundler wraps functions in `__name`, which the page lacks.
  await page.addInitScript('globalThis.__name = (it) => it');
  await page.addInitScript(addFinger);
  await page.goto(`http://${address}/`);
  await until(() => !!window.nodeAt('loginBtn') || window.tapOn('btn'));
  await until(() => !!window.nodeAt('duiGouSp') || window.tapOn('duiGouBg'));
  await until(() => window.isSettled?.());
  // The next tap would otherwise count as the second half of a double tap on the button that stood here before.
  await page.waitForTimeout(1000);
}

/** Runs in the page: enters the chosen server. */
export const tapEnter = (): void => window.tapOn('loginBtn');
