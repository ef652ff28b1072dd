/** The way into the built game without a probe beside it: the page has only the stage to go by. */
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

/** Ms from seeing something new to tapping it. The game takes no tap sooner, and measurements leave them out. */
export const REACTION = 250;

/** Without a graphics card the processor would do its work, and leave no time for the game's. */
export const NO_DRAWING = `
  for (const name of ['clear', 'drawArrays', 'drawElements', 'drawElementsInstanced']) {
    WebGL2RenderingContext.prototype[name] = () => {};
  }
`;

/** Runs in the page. */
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

/** Up to the choice of the server, with all its pictures and the agreements ticked. */
export async function signIn(page: Page, address: string): Promise<void> {
  const until = (isDone: () => unknown) => page.waitForFunction(isDone, null, { timeout: 120_000, polling: 200 });
  // What names functions for the bundler is missing in the page.
  await page.addInitScript('globalThis.__name = (it) => it');
  await page.addInitScript(addFinger);
  await page.goto(`http://${address}/`);
  await until(() => !!window.nodeAt('loginBtn') || window.tapOn('btn'));
  await until(() => !!window.nodeAt('duiGouSp') || window.tapOn('duiGouBg'));
  await until(() => window.isSettled?.());
  // The next tap would otherwise count as the second half of a double tap on the button that stood here before.
  await page.waitForTimeout(1000);
}

/** Runs in the page. */
export const tapEnter = (): void => window.tapOn('loginBtn');
