import { ImageSource, Texture } from 'pixi.js';
import { loader } from './Loader.ts';
import { timer } from './timer.ts';

/** Pixels that may reach the graphics card in one frame; at least one picture always does. */
const PIXELS_EACH_FRAME = 600_000;
/** Pixels of pictures that nobody shows any more and that are still kept. */
const PIXELS_KEPT = 24_000_000;

export interface Picture {
  readonly path: string;
  texture: Texture | undefined;
  users: Set<() => void>;
  grey: Texture | undefined;
}

const pictures = new Map<string, Picture>();
const arrivals: Picture[] = [];

loader.decode.picture = async (response) => {
  const bitmap = await createImageBitmap(await response.blob(), { premultiplyAlpha: 'premultiply' });
  // A picture may hold several pixels for each design unit and says so.
  const resolution = Number(response.headers.get('Content-DPR')) || 1;
  return new Texture({ source: new ImageSource({ resource: bitmap, resolution, alphaMode: 'premultiplied-alpha' }) });
};

/** Follows a picture until `leavePicture`; `changed` is called when it has arrived, never before this returns. */
export function followPicture(path: string, changed: () => void): Picture {
  let picture = pictures.get(path);
  if (!picture) {
    picture = { path, texture: undefined, users: new Set(), grey: undefined };
    pictures.set(path, picture);
    load(picture);
  }
  // Used again: moves behind those that nobody has wanted for longer.
  pictures.delete(path);
  pictures.set(path, picture);
  picture.users.add(changed);
  return picture;
}

export function leavePicture(picture: Picture, changed: () => void): void {
  picture.users.delete(changed);
}

/** The picture without colour, made once: a filter for each node would cost every frame. */
export function greyTexture(picture: Picture): Texture | undefined {
  if (picture.texture) picture.grey ??= withoutColour(picture.texture);
  return picture.grey;
}

function load(picture: Picture): void {
  const done = () => {
    picture.texture = loader.get<Texture>(picture.path);
    if (!picture.texture) return;
    if (!arrivals.length) timer.onStep(handOver);
    arrivals.push(picture);
  };
  loader.load(picture.path, { kind: 'picture', done });
}

const pixelsOf = ({ texture }: Picture): number =>
  texture ? texture.source.pixelWidth * texture.source.pixelHeight : 0;

function handOver(): void {
  let pixels = 0;
  while (arrivals[0] && (pixels === 0 || pixels + pixelsOf(arrivals[0]) < PIXELS_EACH_FRAME)) {
    const picture = arrivals.shift()!;
    pixels += pixelsOf(picture);
    for (const changed of [...picture.users]) changed();
  }
  if (arrivals.length) return;
  timer.offStep(handOver);
  dropUnused();
}

function dropUnused(): void {
  const unused = [...pictures.values()].filter((it) => !it.users.size && it.texture).reverse();
  let kept = 0;
  for (const picture of unused) {
    kept += pixelsOf(picture);
    if (kept < PIXELS_KEPT) continue;
    pictures.delete(picture.path);
    loader.release(picture.path);
    picture.texture?.destroy(true);
    picture.grey?.destroy(true);
  }
}

function withoutColour(texture: Texture): Texture | undefined {
  const { source } = texture;
  const context = document.createElement('canvas').getContext('2d');
  if (!context) return undefined;
  context.canvas.width = source.pixelWidth;
  context.canvas.height = source.pixelHeight;
  context.drawImage(source.resource as ImageBitmap, 0, 0);
  const image = context.getImageData(0, 0, source.pixelWidth, source.pixelHeight);
  const { data } = image;
  for (let i = 0; i < data.length; i += 4) {
    data.fill(0.3 * data[i]! + 0.59 * data[i + 1]! + 0.11 * data[i + 2]!, i, i + 3);
  }
  context.putImageData(image, 0, 0);
  return new Texture({ source: new ImageSource({ resource: context.canvas, resolution: source.resolution }) });
}

/** Pictures still on their way, also those that wait for their frame. */
export const picturesPending = (): boolean => arrivals.length > 0 || !loader.idle;
