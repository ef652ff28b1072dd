/*
 * Finds out whether windows leave memory behind when they are closed. Each round builds a fresh
 * popup, steps the timer, renders once and destroys it. A first reading follows 100 rounds, a
 * second one 500 more, and garbage is collected before both.
 */
import { Button } from '../../../src/engine/Button.ts';
import { Image } from '../../../src/engine/Image.ts';
import { Label } from '../../../src/engine/Label.ts';
import { Node } from '../../../src/engine/Node.ts';
import { Screen } from '../../../src/engine/Screen.ts';
import { Stage } from '../../../src/engine/Stage.ts';
import { timer } from '../../../src/engine/timer.ts';
import type { Measured } from './main.ts';

function popup(): Node {
  const panel = new Node().size(560, 600);
  for (let i = 0; i < 20; i++) {
    const image = panel.addChild(new Image());
    // The 20 images share six pictures, so number 7 shows `props1.png` again.
    Object.assign(image, { skin: `image/PropIcon/props${i % 6}.png`, x: i * 20 });
    panel.addChild(Object.assign(new Label(), { text: `道具 ${i}`, x: i * 20, y: 40 }));
    panel.addChild(Object.assign(new Button(), { label: '领 取', width: 127, height: 46, y: 100 }));
  }
  return panel;
}

/** The memory in use after a window was opened and closed 500 times, compared with before. */
export async function openings(): Promise<Measured[]> {
  const stage = new Stage();
  const screen = await Screen.open(document.body, stage, { pixelRatio: 1 });
  const openAndClose = async (times: number) => {
    for (let i = 0; i < times; i++) {
      const panel = stage.addChild(popup());
      timer.step(performance.now());
      screen.render();
      panel.destroy();
      // A pause after every 20th window, 25 in 500, lets waiting tasks run, which could otherwise
      // hold on to closed windows.
      if (i % 20 === 0) await new Promise((resolve) => setTimeout(resolve));
    }
  };
  const used = async (): Promise<number> => {
    for (let i = 0; i < 4; i++) {
      window.gc();
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
    return (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize / 1e6;
  };
  // These rounds fill caches and pools before the first reading, so that their one-time cost isn't
  // counted as growth.
  await openAndClose(100);
  const before = await used();
  await openAndClose(500);
  return [{ name: 'open (MB in use)', ours: await used(), other: before }];
}
