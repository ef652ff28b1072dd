import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import type { Node } from '../../../engine/Node.ts';

/**
 * Plays a frame animation in a box, in place of the one before; an empty path plays nothing. It is as large as the box, or
 * has its own size in a box without one.
 */
export function playIn(box: Node, path: string): void {
  for (const old of [...box.children]) old.destroy();
  if (!path) return;
  const film = box.addChild(new FrameAnimation(path));
  film.mouseEnabled = false;
  const fill = () => {
    if (film.width && box.width) film.scale = box.width / film.width;
  };
  if (film.isLoaded) fill();
  else film.once('loaded', fill);
  film.play();
}
