/*
 * A picture that is reused: it is reset when taken from the pool and emptied when given back, and
 * `destroy` on one in use returns it to the pool.
 */
import type { Pooled } from '../../core/ObjectPool.ts';
import { Image } from '../../engine/Image.ts';
import { freeNode, givenBackInstead, resetNode } from './pooled.ts';

/** A picture out of the object pool. */
export class Img extends Image implements Pooled {
  declare selfClassName: string;

  objectInit(path?: string): void {
    // Comes first, because it empties the skin.
    this.initData();
    this.skin = path;
  }
  objectRecovery(): void {
    freeNode(this);
    this.skin = '';
  }
  initData(): void {
    this.skin = '';
    this.sizeGrid = '';
    this.gray = false;
    this.name = '';
    resetNode(this);
  }
  override destroy(withChildren = true): void {
    if (!givenBackInstead(this)) super.destroy(withChildren);
  }
}
