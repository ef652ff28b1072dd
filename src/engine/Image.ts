import { type Container, Graphics, NineSliceSprite, Sprite as PixiSprite, Texture } from 'pixi.js';
import { Node } from './Node.ts';
import { followPicture, greyTexture, leavePicture, type Picture, textureFor } from './pictures.ts';

declare module './Node.ts' {
  interface NodeEvents {
    /** The picture has arrived and shows. */
    loaded: Node;
  }
}

/** Folder of the pictures that design tables name: heroes, things, places. All other pictures belong to controls. */
const OF_THINGS = 'image/';

/** Shows one picture, in its own size or stretched to the node's. */
export class Sprite extends Node {
  #skin = '';
  #picture: Picture | undefined;
  /**
   * What is drawn. A control, such as a button that lights up, keeps its picture until the next one is there, so that
   * nothing flickers; another hero's face would be wrong for so long.
   */
  #shown: Picture | undefined;
  #drawing: PixiSprite | NineSliceSprite | undefined;
  #insets: readonly number[] | undefined;
  #gray = false;
  #maskShape: Graphics | undefined;

  /** Path of the picture; an empty one shows nothing. */
  get skin(): string {
    return this.#skin;
  }
  set skin(path: string | undefined) {
    const skin = path ?? '';
    if (skin === this.#skin || this.destroyed) return;
    const isOfThings = [skin, this.#skin].some((it) => it.startsWith(OF_THINGS));
    this.#skin = skin;
    if (this.#picture && this.#picture !== this.#shown) leavePicture(this.#picture, this.#settled);
    this.#picture = skin ? followPicture(skin, this, this.#settled) : undefined;
    if (!this.#picture?.isOnItsWay) this.#show();
    else if (isOfThings) this.forgetBefore();
  }
  /** For a node that shows something else from now on: it shows nothing while its new picture is on its way. */
  forgetBefore(): void {
    if (!this.isPending || !this.#shown) return;
    if (this.#shown !== this.#picture) leavePicture(this.#shown, this.#settled);
    this.#shown = undefined;
    this.#show();
  }
  get isLoaded(): boolean {
    return this.#picture?.texture !== undefined;
  }
  /** The picture has neither arrived yet nor turned out to be missing. */
  get isPending(): boolean {
    return this.#picture?.isOnItsWay ?? false;
  }
  /** The picture's own size, whatever the node's is; 0 until it has arrived. */
  get pictureWidth(): number {
    return this.#picture?.texture?.width ?? 0;
  }
  get pictureHeight(): number {
    return this.#picture?.texture?.height ?? 0;
  }

  /** "top, right, bottom, left": these edges keep their size when the picture is stretched. */
  get sizeGrid(): string {
    return this.#insets?.join(',') ?? '';
  }
  set sizeGrid(grid: string | undefined) {
    const insets = grid ? grid.split(',').map(Number) : undefined;
    this.#insets = insets?.some((it) => it > 0) ? insets : undefined;
    this.#show();
  }

  get gray(): boolean {
    return this.#gray;
  }
  set gray(on: boolean) {
    if (on === this.#gray) return;
    this.#gray = on;
    this.#show();
  }

  override destroy(withChildren = true): void {
    if (this.destroyed) return;
    this.skin = '';
    super.destroy(withChildren);
  }

  protected override get naturalWidth(): number {
    return this.#shown?.texture?.width ?? 0;
  }
  protected override get naturalHeight(): number {
    return this.#shown?.texture?.height ?? 0;
  }
  protected override boxChanged(): void {
    super.boxChanged();
    this.#fit();
  }
  override endMask(): void {
    super.endMask();
    if (!this.#maskShape) return;
    this.undraw(this.#maskShape).destroy();
    this.#maskShape = undefined;
    this.#show();
  }
  /** As a mask the node counts with its box, not with what its picture shows. */
  protected override maskShape(): Container {
    this.#maskShape ??= this.draw(new Graphics().rect(0, 0, 1, 1).fill('#fff'));
    this.#show();
    return this.#maskShape;
  }

  readonly #settled = (): void => {
    // A picture that was missing may have come after all.
    if (this.#shown !== this.#picture || !this.#drawing?.visible) this.#show();
    if (this.isLoaded) this.emit('loaded', this);
  };

  #show(): void {
    if (this.destroyed) return;
    if (!this.#picture?.isOnItsWay && this.#shown !== this.#picture) {
      if (this.#shown) leavePicture(this.#shown, this.#settled);
      this.#shown = this.#picture;
    }
    const texture = (this.#gray && this.#shown ? greyTexture(this.#shown) : undefined) ?? this.#shown?.texture;
    if (texture && !this.#maskShape) this.#draw(texture);
    else if (this.#drawing) Object.assign(this.#drawing, { visible: false, texture: Texture.EMPTY });
    if (!this.hasWidth || !this.hasHeight) this.boxChanged();
    else this.#fit();
  }

  #draw(texture: Texture): void {
    if (this.#drawing && this.#drawing instanceof NineSliceSprite !== Boolean(this.#insets)) {
      this.undraw(this.#drawing).destroy();
      this.#drawing = undefined;
    }
    this.#drawing ??= this.draw(this.#insets ? new NineSliceSprite({ texture }) : new PixiSprite(), 0);
    this.#drawing.texture = texture;
    this.#drawing.visible = true;
    if (!(this.#drawing instanceof NineSliceSprite) || !this.#insets) return;
    const [top = 0, right = 0, bottom = 0, left = 0] = this.#insets;
    const across = Math.min(1, (texture.width - 1) / (left + right));
    const down = Math.min(1, (texture.height - 1) / (top + bottom));
    Object.assign(this.#drawing, {
      leftWidth: left * across,
      rightWidth: right * across,
      topHeight: top * down,
      bottomHeight: bottom * down,
    });
  }

  /** Gives all pictures in the node the textures for the size at which they are drawn now. */
  static fitAll(node: Node): void {
    if (node instanceof Sprite) node.#fit();
    for (const child of node.children) Sprite.fitAll(child);
  }
  #fit(): void {
    this.#maskShape?.scale.set(this.width, this.height);
    const drawing = this.#drawing;
    if (!drawing) return;
    if (drawing.visible && this.#shown && !this.#gray && !this.#insets) {
      drawing.texture = textureFor(this.#shown, this.width) ?? drawing.texture;
    }
    drawing.setSize(this.width, this.height);
  }
}

/** A cell has taken another row: nothing in it shows a picture of the row before. */
export function forgetRowBefore(node: Node): void {
  if (node instanceof Sprite) node.forgetBefore();
  for (const child of node.children) forgetRowBefore(child);
}

/** The picture that layouts are made of. */
export class Image extends Sprite {}
