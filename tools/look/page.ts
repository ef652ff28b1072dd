/** Draws scenes with their samples, as the game would show them. */
import { allParts } from '../../layouts/kit/part.ts';
import type { Sample } from '../../layouts/kit/sample.ts';
import type { Scene } from '../../layouts/kit/scenes.ts';
import { List } from '../../src/engine/List.ts';
import type { Node } from '../../src/engine/Node.ts';
import { picturesPending } from '../../src/engine/pictures.ts';
import { Screen } from '../../src/engine/Screen.ts';
import { Stage } from '../../src/engine/Stage.ts';
import { addScenes, type SceneSpec, SceneView } from '../../src/engine/scene.ts';

export interface LookScene {
  name: string;
  x: number;
  y: number;
  scale: number;
  width?: number;
  height?: number;
}

const packages = import.meta.glob<Record<string, SceneSpec>>('../../generated/scenes/{start,game,game2}.json', {
  eager: true,
  import: 'default',
});
for (const scenes of Object.values(packages)) addScenes(scenes);

const layouts = import.meta.glob<{ default: Scene; sample?: Sample }>(
  ['../../layouts/**/*.ts', '!**/kit/**', '!**/*.test.ts'],
  {
    eager: true,
  },
);
const layoutOf = (name: string) => layouts[`../../layouts/${name}.ts`];

/** The scene's view with what its layout file puts into it for pictures. */
function sampled(name: string, sample: Sample = layoutOf(name)?.sample ?? {}): SceneView {
  const view = new SceneView(name);
  const fields = view as unknown as Record<string, Node | undefined>;
  for (const { as, cell } of allParts(layoutOf(name)?.default.parts ?? [])) {
    const list = fields[as];
    if (cell && list instanceof List) showRows(list, cell, sample[as]);
  }
  for (const [field, change] of Object.entries(sample)) {
    const node = fields[field];
    if (!node || Array.isArray(change)) continue;
    if (typeof change === 'function') change(node as never);
    else Object.assign(node, change);
  }
  return view;
}

function showRows(list: List, cell: string, given: Sample[string] | undefined): void {
  const rows = Array.isArray(given) ? given : Array.from({ length: 6 }, () => layoutOf(cell)?.sample ?? {});
  let next = 0;
  list.show(
    rows,
    () => sampled(cell, rows[next++]),
    () => {},
  );
}

const stage = new Stage();
const screen = await Screen.open(document.body, stage, { pixelRatio: 1 });
screen.start();

declare global {
  interface Window {
    look: (scenes: LookScene[]) => Promise<void>;
  }
}

window.look = async (scenes) => {
  for (const view of [...stage.children]) view.destroy();
  for (const { name, x, y, scale, width, height } of scenes) {
    const view = stage.addChild(sampled(name));
    view.pos(x, y);
    view.scale = scale;
    if (height) view.size(width ?? view.width, height);
  }
  const settled = () => new Promise((resolve) => setTimeout(resolve, 120));
  await settled();
  while (picturesPending()) await settled();
  await settled();
};
document.title = 'ready';
