/** Draws scenes with their samples, as the game would show them. */
import { Label } from '../../src/engine/Label.ts';
import { Node } from '../../src/engine/Node.ts';
import { picturesPending } from '../../src/engine/pictures.ts';
import { Screen } from '../../src/engine/Screen.ts';
import { Stage } from '../../src/engine/Stage.ts';
import { addScenes, type SceneSpec, type SceneView } from '../../src/engine/scene.ts';
import { timer } from '../../src/engine/timer.ts';
import { addActivityStrip, addBars, addPaper, addPopup } from './around.ts';
import { beginAnew } from './doubles.ts';
import type { Fields } from './samples.ts';
import type { Layer, Shot } from './sheets.ts';
import { sampledView, samples } from './show.ts';

interface SceneData {
  specs: Record<string, SceneSpec>;
  samples: Record<string, Fields>;
}
declare global {
  interface Window {
    takeScenes: (data: SceneData) => void;
    look: (shots: Shot[]) => Promise<void>;
  }
}

/**
 * One stage serves every call of `look`, which empties it before it places the next shots.
 */
const stage = new Stage();
// Drawn twice as fine as it shows: small pictures on sheets stay smooth.
const screen = await Screen.open(document.body, stage, { pixelRatio: 2 });
stage.scale = 2;

// Goes before `look`, which finds samples by scene name. They are merged into the object that
// `show.ts` exports, so a later call replaces scenes of the same name and keeps the rest.
window.takeScenes = (data) => {
  addScenes(data.specs);
  Object.assign(samples, data.samples);
};

window.look = async (shots) => {
  // Goes over a copy, so that a view leaving the stage can't make the loop skip the next one.
  for (const view of [...stage.children]) view.destroy();
  screen.resize();
  for (const shot of shots) {
    beginAnew();
    for (const layer of shot.layers) place(layer, shot);
    if (shot.scale < 1) writeName(shot);
  }
  await settle();
};

function place({ name, toggled, shown, ground, window, subTabs }: Layer, { x, y, scale, width, height }: Shot): void {
  const frame = stage.addChild(new Node()).pos(x, y).size(width, height);
  frame.scale = scale;
  frame.clipped = scale < 1 && width >= 720;
  if (shown === 'cell' && ground === 'silk') addPaper(frame);
  const view = sampledView(name);
  // After the samples, because it flips what they set: a node that a sample hides is shown by a
  // toggle.
  toggle(view, toggled);
  if (shown === 'popup') addPopup(frame, view);
  else frame.addChild(view).size(width, height);
  if (shown === 'activity') addActivityStrip(frame, subTabs);
  if (shown === 'panel' || shown === 'activity') addBars(frame, window);
}

function toggle(view: SceneView, fields: readonly string[]): void {
  for (const field of fields) {
    // Takes the name as one property of the view, not as a dotted path like `showFields`. A name
    // without a node throws, so a misspelt toggle can't pass as a finished picture.
    const node = (view as unknown as Record<string, Node | undefined>)[field];
    if (!node) throw new Error(`"${view.scenePath}" has no node "${field}"`);
    node.visible = !node.visible;
  }
}

function writeName({ layers, x, y, scale, height }: Shot): void {
  const label = stage.addChild(new Label());
  Object.assign(label, { text: layers[0]!.name, fontSize: 13, color: '#9cc6d1' });
  label.pos(x, y + height * scale + 3);
}

/** Lets the game's clock run without drawing: only the last frame counts. */
async function settle(): Promise<void> {
  // Ends after five rounds in a row without pending pictures. One pending picture sets the count
  // back to 0, since a step of the clock may bring nodes that ask for more.
  for (let quiet = 0; quiet < 5; quiet = picturesPending() ? 0 : quiet + 1) {
    await new Promise((resolve) => setTimeout(resolve, 10));
    timer.step(performance.now());
  }
  screen.render();
}

// Stands last, after the awaited `Screen.open`: whoever sees this title can call `takeScenes` and
// `look`.
document.title = 'ready';
