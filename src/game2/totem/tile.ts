/** Draws the totems of the collection, the atlas and the pop-ups. */
import { ObjectPool } from '../../core/ObjectPool.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { Img } from '../../ui/widgets/Img.ts';

const STAR = { skin: 'Totem/Totem46.png', size: 22 } as const;
const FIRST_FRAME = 100;
const FRAME_MS = 100;
/** Totems of a higher quality have the light of this one. From this one on, light A is larger. */
const BEST_LIGHT = 5;
const LARGE = 1.2;
/** The colours of a totem's name. */
const colours = { shining: '#ffe26e', dark: '#d6d6d6' } as const;

/** The lights around totems, with their last frames. */
const lights = { A: 111, B: 110 } as const;
type Light = keyof typeof lights;

/** Plays the frames of a light until the node leaves the screen or `hideLight` is called. */
function showLight(glow: Image, light: Light, quality: number): void {
  TweenManager.removeByTarget(glow);
  glow.visible = true;
  glow.scale = light === 'A' && quality >= BEST_LIGHT ? LARGE : 1;
  // Another picture may have another size: this centres it again.
  glow.centerX = 0;
  let frame = FIRST_FRAME;
  const step = (): void => {
    glow.skin = `Totem/Effect/${light}${Math.min(quality, BEST_LIGHT)}/${frame}.png`;
    frame = frame < lights[light] ? frame + 1 : FIRST_FRAME;
  };
  step();
  TweenManager.get(glow, { loop: true }).wait(FRAME_MS).call(step);
}
function hideLight(glow: Image): void {
  TweenManager.removeByTarget(glow);
  glow.visible = false;
}

/** One picture for each star. */
export function showTotemStars(row: Node, stars: number): void {
  ObjectPool.pushArr([...row.children]);
  for (let i = 0; i < stars; i++) {
    const star = ObjectPool.pop(Img, STAR.skin);
    star.mouseEnabled = false;
    row.addChild(star).size(STAR.size, STAR.size);
  }
}

/** The nodes of a `totemTile`. */
interface TileNodes {
  box: Node;
  glow: Image;
  icon: Image;
  stars: Node;
  name: Label;
  red: Node;
}
interface ShownTile {
  image: string;
  quality: number;
  name: string;
  stars: number;
  /** The light around the totem. Without one, it is shown as dark. */
  light?: Light | undefined;
  isRed?: boolean;
  tapped(): void;
}

/** Shows a totem. Without `shown`, the place stays empty. */
export function showTile(nodes: TileNodes, shown: ShownTile | undefined): void {
  nodes.box.visible = shown !== undefined;
  hideLight(nodes.glow);
  showTotemStars(nodes.stars, shown?.stars ?? 0);
  if (!shown) return;
  if (shown.light) showLight(nodes.glow, shown.light, shown.quality);
  nodes.icon.skin = shown.image;
  nodes.name.text = shown.name;
  nodes.name.color = shown.light ? colours.shining : colours.dark;
  nodes.red.visible = shown.isRed ?? false;
  onTap(nodes.box, shown.tapped);
}
