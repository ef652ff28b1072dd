import { ExtensionType, extensions, type GlTexture, Rectangle, Texture, TextureSource } from 'pixi.js';
import { Shelves, type Slot } from './Shelves.ts';

const WIDTH = 2048;
const HEIGHT = 1024;
const UPLOAD = 'text-page';

export interface TextPicture {
  /** What makes two pictures the same. */
  key: string;
  /** Pixels of the screen. */
  width: number;
  height: number;
  draw(context: CanvasRenderingContext2D): void;
}

interface Entry extends TextPicture {
  texture: Texture;
  page: Page;
  slot: Slot;
  users: number;
}

/**
 * Many texts share few large textures, and equal texts one picture.
 * A text is drawn on a small canvas and only that part of the texture is sent to the graphics card.
 */
class Page {
  readonly shelves = new Shelves(WIDTH, HEIGHT);
  readonly entries = new Set<Entry>();
  readonly waiting = new Set<Entry>();
  readonly source = new TextureSource({ width: WIDTH, height: HEIGHT, alphaMode: 'premultiply-alpha-on-upload' });

  constructor() {
    this.source.uploadMethodId = UPLOAD;
    this.source.autoGarbageCollect = false;
    pages.set(this.source, this);
  }
}

const pages = new Map<TextureSource, Page>();
/** Most texts fit on this. A canvas that changed its size for each of them would cost more than the letters. */
const SHEET = { width: 1024, height: 128 } as const;
let brush: CanvasRenderingContext2D | null = null;

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: UPLOAD },
  id: UPLOAD,
  upload(source: TextureSource, texture: GlTexture, gl: WebGL2RenderingContext) {
    const page = pages.get(source);
    if (!page) return;
    if (texture.width !== WIDTH) {
      // A new texture, also after the graphics card was reset: everything on it is drawn again.
      gl.texImage2D(texture.target, 0, texture.internalFormat, WIDTH, HEIGHT, 0, texture.format, texture.type, null);
      texture.width = WIDTH;
      texture.height = HEIGHT;
      for (const entry of page.entries) page.waiting.add(entry);
    }
    for (const entry of page.waiting) {
      const { x, y, width, height } = entry.slot;
      gl.texSubImage2D(texture.target, 0, x, y, width, height, texture.format, texture.type, paint(entry));
    }
    page.waiting.clear();
  },
});

/** The text stands in the upper left corner. */
function paint({ slot, draw }: Entry): HTMLCanvasElement {
  brush ??= document.createElement('canvas').getContext('2d', { willReadFrequently: true });
  if (!brush) throw new Error('no canvas to draw text on');
  const { canvas } = brush;
  const { width, height } = slot.width > SHEET.width || slot.height > SHEET.height ? slot : SHEET;
  brush.resetTransform();
  brush.clearRect(0, 0, canvas.width, canvas.height);
  if (canvas.width !== width || canvas.height !== height) Object.assign(canvas, { width, height });
  draw(brush);
  return canvas;
}

export class TextAtlas {
  #pages: Page[] = [];
  #entries = new Map<string, Entry>();

  take(picture: TextPicture): Texture {
    const entry = this.#entries.get(picture.key) ?? this.#add(picture);
    entry.users++;
    return entry.texture;
  }

  /** The picture stays until its place is needed. */
  giveBack(key: string): void {
    const entry = this.#entries.get(key);
    if (entry) entry.users--;
  }

  /** Sends what is new to the graphics card; once before each drawing. */
  flush(): void {
    for (const page of this.#pages) if (page.waiting.size) page.source.update();
  }

  #add(picture: TextPicture): Entry {
    const width = Math.min(picture.width, WIDTH);
    const height = Math.min(picture.height, HEIGHT);
    const [page, slot] = this.#findPlace(width, height);
    const frame = new Rectangle(slot.x, slot.y, width, height);
    const entry = { ...picture, page, slot, users: 0, texture: new Texture({ source: page.source, frame }) };
    this.#entries.set(picture.key, entry);
    page.entries.add(entry);
    page.waiting.add(entry);
    return entry;
  }

  #findPlace(width: number, height: number): [Page, Slot] {
    const place = this.#tryPages(width, height);
    if (place) return place;
    this.#dropUnused();
    const freed = this.#tryPages(width, height);
    if (freed) return freed;
    this.#pages.push(new Page());
    return this.#tryPages(width, height)!;
  }

  #tryPages(width: number, height: number): [Page, Slot] | undefined {
    for (const page of this.#pages) {
      const slot = page.shelves.take(width, height);
      if (slot) return [page, slot];
    }
    return undefined;
  }

  #dropUnused(): void {
    for (const entry of this.#entries.values()) {
      if (entry.users > 0) continue;
      this.#entries.delete(entry.key);
      entry.page.entries.delete(entry);
      entry.page.waiting.delete(entry);
      entry.page.shelves.giveBack(entry.slot);
      entry.texture.destroy();
    }
  }
}
