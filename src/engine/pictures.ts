import { ImageSource, Texture, TextureSource } from 'pixi.js';
import { layersAbove, UNSEEN } from './isShown.ts';
import { loader } from './Loader.ts';
import type { Node } from './Node.ts';
import { timer } from './timer.ts';

/** Pixels that may reach the graphics card in one frame; at least one picture always does. */
const PIXELS_EACH_FRAME = 600_000;
/** Pixels of pictures that nobody shows any more and that are still kept. */
const PIXELS_KEPT = 24_000_000;

/** Pixels. Larger pictures are never halved: landscapes have no thin lines that could break up. */
const LARGEST_HALVED = 256;

/** After so many ms, a picture that was missing is asked for again when somebody wants it. */
const RETRY = 10_000;

export interface Picture {
  readonly path: string;
  texture: Texture | undefined;
  grey: Texture | undefined;
  half: Texture | undefined;
  /** The picture has neither arrived yet nor turned out to be missing. */
  isOnItsWay: boolean;
  /** When a missing picture may be asked for again. */
  nextTry: number;
  /** The nodes that show it, by the callback that tells each of them that it has arrived. */
  users: Map<() => void, Node>;
  /** The priority of loading: pictures of the uppermost window come first, and those that nobody sees last. */
  readonly urgency: () => number;
  /** Files that are only of use with the picture, and are released with it. */
  readonly files: Set<string>;
  /** Tries again to get a picture that was lost on its way. */
  readonly again: () => void;
}

const pictures = new Map<string, Picture>();
const arrivals: Picture[] = [];

loader.decode.picture = async (response) => {
  const bitmap = await createImageBitmap(await response.blob(), { premultiplyAlpha: 'premultiply' });
  // A picture may hold several pixels for each design unit and says so.
  const resolution = Number(response.headers.get('Content-DPR')) || 1;
  return new Texture({ source: new ImageSource({ resource: bitmap, resolution, alphaMode: 'premultiplied-alpha' }) });
};

/** Pictures that were there, or missing, before they were asked for, and the callbacks that hear so a moment later. */
const early: [picture: Picture, settled: () => void][] = [];

function newPicture(path: string): Picture {
  const users: Picture['users'] = new Map();
  const picture: Picture = {
    path,
    texture: loader.get<Texture>(path),
    grey: undefined,
    half: undefined,
    isOnItsWay: false,
    nextTry: 0,
    users,
    urgency: () => 1 + Math.min(...[...users.values()].map(layersAbove), UNSEEN),
    files: new Set(),
    again: () => {
      picture.nextTry = 0;
      if (users.size) loadIfMissing(picture);
    },
  };
  return picture;
}

/**
 * Follows a picture for a node until `leavePicture`. `settled` is called when it has come or is known to be missing,
 * never before this returns.
 */
export function followPicture(path: string, node: Node, settled: () => void): Picture {
  const picture = pictures.get(path) ?? newPicture(path);
  // Used again: moves behind those that nobody has wanted for longer.
  pictures.delete(path);
  pictures.set(path, picture);
  loadIfMissing(picture);
  picture.users.set(settled, node);
  if (!picture.isOnItsWay) {
    if (!early.length) timer.callLater(early, tellEarly);
    early.push([picture, settled]);
  }
  return picture;
}

export function leavePicture(picture: Picture, settled: () => void): void {
  picture.users.delete(settled);
}

/** The picture without colour, made once: a filter for each node would cost every frame. */
export function greyTexture(picture: Picture): Texture | undefined {
  if (picture.texture) picture.grey ??= withoutColour(picture.texture);
  return picture.grey;
}

/** Physical pixels for each design unit. */
let scale = 1;
/** Returns true if the scale has changed, so that every picture may need another texture. */
export function drawPicturesAt(pixels: number): boolean {
  const isOther = pixels !== scale;
  scale = pixels;
  return isOther;
}

/**
 * The picture as it is drawn `width` units wide. The graphics card looks at four pixels for each that it draws, so
 * lines would break up in a picture that is shown at less than half its size: a copy of half the size takes its place.
 */
export function textureFor(picture: Picture, width: number): Texture | undefined {
  const { texture } = picture;
  if (!texture || !width) return texture;
  const { pixelWidth, pixelHeight } = texture.source;
  if (pixelWidth < 2 * width * scale || Math.max(pixelWidth, pixelHeight) > LARGEST_HALVED) return texture;
  picture.half ??= halved(texture);
  return picture.half ?? texture;
}

function loadIfMissing(picture: Picture): void {
  if (picture.texture || picture.isOnItsWay || timer.now < picture.nextTry) return;
  picture.isOnItsWay = true;
  const done = () => {
    if (!arrivals.length) timer.onStep(handOver);
    arrivals.push(picture);
  };
  loader.load(picture.path, { kind: 'picture', priority: picture.urgency, done });
}

function tellEarly(): void {
  for (const [picture, settled] of early.splice(0)) if (picture.users.has(settled)) settled();
}

const pixelsOf = ({ texture }: Picture): number =>
  texture ? texture.source.pixelWidth * texture.source.pixelHeight : 0;

function handOver(): void {
  let pixels = 0;
  while (arrivals[0]) {
    const picture = arrivals[0];
    picture.texture = loader.get<Texture>(picture.path);
    if (pixels && pixels + pixelsOf(picture) > PIXELS_EACH_FRAME) return;
    pixels += pixelsOf(picture);
    arrivals.shift();
    picture.isOnItsWay = false;
    picture.nextTry = timer.now + RETRY;
    if (loader.isLost(picture.path)) loader.askLater(picture.path, picture.again);
    for (const settled of [...picture.users.keys()]) if (picture.users.has(settled)) settled();
  }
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
    for (const path of [picture.path, ...picture.files]) loader.release(path);
    const bitmap: ImageBitmap | undefined = picture.texture?.source.resource;
    picture.texture?.destroy(true);
    // Otherwise the pixels stay in memory until the browser looks for what nobody needs, which may take minutes.
    bitmap?.close();
    picture.grey?.destroy(true);
    picture.half?.destroy(true);
  }
}

/**
 * The pixels of the picture, or of a smaller copy. They don't stay on the canvas, since the browser empties canvases
 * when the graphics process dies.
 */
function pixelsIn({ source }: Texture, size = 1): ImageData | undefined {
  const canvas = document.createElement('canvas');
  canvas.width = Math.ceil(source.pixelWidth * size);
  canvas.height = Math.ceil(source.pixelHeight * size);
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) return undefined;
  context.imageSmoothingQuality = 'high';
  context.drawImage(source.resource as ImageBitmap, 0, 0, canvas.width, canvas.height);
  return context.getImageData(0, 0, canvas.width, canvas.height);
}

function textureOf(resource: ImageData, resolution: number): Texture {
  const source = new TextureSource({ resource, resolution, autoGarbageCollect: true });
  source.uploadMethodId = 'image';
  return new Texture({ source });
}

/** A copy as large as the picture, with half as many pixels for each unit. */
function halved(texture: Texture): Texture | undefined {
  const image = pixelsIn(texture, 0.5);
  return image && textureOf(image, texture.source.resolution / 2);
}

function withoutColour(texture: Texture): Texture | undefined {
  const image = pixelsIn(texture);
  if (!image) return undefined;
  const { data } = image;
  for (let i = 0; i < data.length; i += 4) {
    data.fill(0.3 * data[i]! + 0.59 * data[i + 1]! + 0.11 * data[i + 2]!, i, i + 3);
  }
  return textureOf(image, texture.source.resolution);
}

/** Pictures still on their way, also those that wait for their frame. */
export const picturesPending = (): boolean => arrivals.length > 0 || !loader.idle;
