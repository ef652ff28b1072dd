/*
 * Times the drawing of one busy scene twice: through the engine's own nodes, and with Pixi's
 * objects alone. Each builder sets up the same 600 images and 200 texts in the same places and
 * returns a `Side`, whose `draw` moves 20 images and renders. `compare` then times the two sides
 * by turns and takes middle values. The scene is built and its pictures are loaded before the
 * first timing, so only moving and rendering count.
 */
import { Container, ImageSource, Sprite, Text, Texture, WebGLRenderer } from 'pixi.js';
import { Image } from '../../../src/engine/Image.ts';
import { Label } from '../../../src/engine/Label.ts';
import { loader } from '../../../src/engine/Loader.ts';
import type { Node } from '../../../src/engine/Node.ts';
import { picturesPending } from '../../../src/engine/pictures.ts';
import { Screen } from '../../../src/engine/Screen.ts';
import { Stage } from '../../../src/engine/Stage.ts';
import { timer } from '../../../src/engine/timer.ts';
import type { Measured } from './main.ts';

const IMAGES = 600;
const LABELS = 200;
const MOVING = 20;
const KINDS = 12;
const PAIRS = 60;
const FRAMES = 25;

interface Side {
  draw(frame: number): void;
  gl: WebGLRenderingContext;
}

/**
 * Rows of 24 cells, each 30 wide and 40 high: number 25 is the second cell of the second row, at
 * [30, 40].
 */
const placeOf = (i: number): [number, number] => [(i % 24) * 30, Math.floor(i / 24) * 40];
const path = (i: number): string => `image/PropIcon/props${i % KINDS}.png`;

async function ours(): Promise<Side> {
  const stage = new Stage();
  const screen = await Screen.open(document.body, stage, { pixelRatio: 1 });
  stage.scale = 0.1;
  const nodes: Node[] = [];
  for (let i = 0; i < IMAGES; i++) {
    const image = stage.addChild(new Image());
    image.skin = path(i);
    nodes.push(image.pos(...placeOf(i)).size(28, 28));
  }
  for (let i = 0; i < LABELS; i++) {
    const label = Object.assign(new Label(), { fontSize: 20, text: `战力 ${i * 37}` });
    stage.addChild(label.pos(...placeOf(i * 3)));
  }
  // Pictures arrive while the timer steps and the thread is let go for 10 ms at a time; without
  // this wait, the first timings would include their loading.
  while (picturesPending()) {
    timer.step(performance.now());
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
  return {
    gl: screen.renderer.gl,
    draw(frame) {
      // Every seventh image moves, from 0 to 133. The remainder keeps x below 720, the width of a
      // row: image 7 (i = 1) is at 33 in frame 1. The other side must use the same formula to have
      // equal work.
      for (let i = 0; i < MOVING; i++) nodes[i * 7]!.x = (frame * 3 + i * 30) % 720;
      screen.render();
    },
  };
}

async function onPixiAlone(): Promise<Side> {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 72, height: 128, background: '#17334b' });
  document.body.append(renderer.canvas as HTMLCanvasElement);
  const textures = await Promise.all(
    Array.from({ length: KINDS }, async (_, i) => {
      const blob = await (await loader.fetch(path(i), {})).blob();
      const resource = await createImageBitmap(blob);
      return new Texture({ source: new ImageSource({ resource }) });
    }),
  );
  const root = new Container();
  // The same scale as the stage of the other side, so that both draw the scene at one size.
  root.scale.set(0.1);
  const sprites: Sprite[] = [];
  for (let i = 0; i < IMAGES; i++) {
    const sprite = root.addChild(new Sprite(textures[i % KINDS]));
    sprite.position.set(...placeOf(i));
    sprite.setSize(28, 28);
    sprites.push(sprite);
  }
  for (let i = 0; i < LABELS; i++) {
    const text = root.addChild(new Text({ text: `战力 ${i * 37}`, style: { fontSize: 20, fill: '#ffffff' } }));
    text.position.set(...placeOf(i * 3));
  }
  return {
    gl: renderer.gl,
    draw(frame) {
      for (let i = 0; i < MOVING; i++) sprites[i * 7]!.x = (frame * 3 + i * 30) % 720;
      renderer.render(root);
    },
  };
}

function time({ draw, gl }: Side, from: number): number {
  // Reading a pixel waits until the graphics card has done its earlier work, which isn't to be measured.
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  const start = performance.now();
  // `from` shifts the frame numbers, so a later call starts from other places than the one before.
  for (let i = 0; i < FRAMES; i++) draw(from + i);
  return (performance.now() - start) / FRAMES;
}

/**
 * Sorts the given array in place. Of an even number of values it takes the upper middle one: of
 * 50, the one at index 25.
 */
const middle = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1]!;

/** Measures both sides in turn, many times, so that the machine's other work disturbs both alike. */
function compare(name: string, mine: Side, theirs: Side): Measured {
  const pairs = Array.from({ length: PAIRS }, (_, i) => {
    // The side that goes first changes with each pair: theirs in odd ones, ours in even ones. 0
    // stands for not measured yet, so `first ||` times theirs after ours in the even pairs.
    const first = i % 2 ? time(theirs, i) : 0;
    const a = time(mine, i);
    return { a, b: first || time(theirs, i) };
  }).slice(PAIRS / 6);
  return {
    name,
    ours: middle(pairs.map(({ a }) => a)),
    other: middle(pairs.map(({ b }) => b)),
    ratio: middle(pairs.map(({ a, b }) => a / b)),
  };
}

export async function busyScenes(): Promise<Measured[]> {
  const [mine, theirs] = [await ours(), await onPixiAlone()];
  // The second comparison has the same side twice. How far its ratio is from 1 shows how much the
  // measuring itself wavers.
  return [compare('scene (ms a frame)', mine, theirs), compare('scene, other against itself', theirs, theirs)];
}
