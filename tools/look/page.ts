/** Draws scenes with their samples, as the game would show them. */
import type { Scene } from '../../layouts/kit/scenes.ts';
import type { Node } from '../../src/engine/Node.ts';
import { picturesPending } from '../../src/engine/pictures.ts';
import { Screen } from '../../src/engine/Screen.ts';
import { Stage } from '../../src/engine/Stage.ts';
import { addScenes, type SceneSpec } from '../../src/engine/scene.ts';
import { timer } from '../../src/engine/timer.ts';
import { addActivityStrip, addBars, addMask } from './around.ts';
import { beginAnew } from './doubles.ts';
import type { Fields } from './samples.ts';
import { sampledView, samples } from './show.ts';

export interface LookScene {
  name: string;
  x: number;
  y: number;
  scale: number;
  width: number;
  height: number;
  /** Named nodes that change between shown and hidden. */
  toggled: string[];
  shown: Scene['shown'];
  /** Names of the panels that share its window. */
  window: readonly string[];
  subTabs: readonly string[];
}
export interface LookData {
  specs: Record<string, SceneSpec>;
  samples: Record<string, Fields>;
  scenes: LookScene[];
}

declare global {
  interface Window {
    look: (data: LookData) => Promise<void>;
  }
}

const stage = new Stage();
const screen = await Screen.open(document.body, stage, { pixelRatio: 1 });

/** Lets the game's clock run without drawing: only the last frame counts. */
async function settle(): Promise<void> {
  for (let quiet = 0; quiet < 5; quiet = picturesPending() ? 0 : quiet + 1) {
    await new Promise((resolve) => setTimeout(resolve, 10));
    timer.step(performance.now());
  }
  screen.render();
}

window.look = async (data) => {
  addScenes(data.specs);
  Object.assign(samples, data.samples);
  for (const { name, x, y, scale, width, height, toggled, shown, window, subTabs } of data.scenes) {
    beginAnew();
    const view = stage.addChild(sampledView(name));
    view.pos(x, y);
    view.scale = scale;
    view.size(width, height);
    view.clipped = scale < 1 && width >= 720;
    for (const field of toggled) {
      const node = (view as unknown as Record<string, Node | undefined>)[field];
      if (!node) throw new Error(`"${name}" has no node "${field}"`);
      node.visible = !node.visible;
    }
    if (shown === 'activity') addActivityStrip(view, subTabs);
    if (shown === 'panel' || shown === 'activity') addBars(view, window);
    if (shown === 'popup') addMask(view);
  }
  await settle();
};
document.title = 'ready';
