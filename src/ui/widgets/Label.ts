import type { Pooled } from '../../core/ObjectPool.ts';
import { Label as EngineLabel } from '../../engine/Label.ts';
import { freeNode, givenBackInstead, resetNode } from './pooled.ts';

/** Text out of the object pool. It keeps its last user's text, colour, font size, name and wrapping: set them all. */
export class Label extends EngineLabel implements Pooled {
  declare selfClassName: string;

  objectInit(): void {
    resetNode(this);
    Object.assign(this, { stroke: 0, bold: false, italic: false, align: 'left', valign: 'top', leading: 0 });
    Object.assign(this, { maxWidth: Infinity, padding: '0, 0, 0, 0', borderColor: '', bgColor: '' });
  }
  objectRecovery(): void {
    freeNode(this);
  }
  override destroy(withChildren = true): void {
    if (!givenBackInstead(this)) super.destroy(withChildren);
  }
}
