import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import type { Node } from '../../../engine/Node.ts';

/** Plays a frame animation in a box, as large as the box, in place of the one before; an empty path plays nothing. */
export function playIn(box: Node, path: string): void {
  for (const old of [...box.children]) old.destroy();
  if (!path) return;
  const film = box.addChild(new FrameAnimation(path));
  film.mouseEnabled = false;
  const fill = () => {
    if (film.width) film.scale = box.width / film.width;
  };
  if (film.isLoaded) fill();
  else film.once('loaded', fill);
  film.play();
}
