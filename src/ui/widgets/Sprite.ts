import type { Pooled } from '../../core/ObjectPool.ts';
import { Sprite as EngineSprite } from '../../engine/Image.ts';
import { freeNode, givenBackInstead, resetNode } from './pooled.ts';

/** A plain node out of the object pool, which may show one picture. */
export class Sprite extends EngineSprite implements Pooled {
  declare selfClassName: string;

  objectInit(): void {
    this.skin = '';
    resetNode(this);
  }
  objectRecovery(): void {
    freeNode(this);
    this.skin = '';
  }
  override destroy(withChildren = true): void {
    if (!givenBackInstead(this)) super.destroy(withChildren);
  }
}
