import { PublicIconListBaseItem } from '../../../ui/cells.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';

/** An icon in a flat list of awards. */
export class PublicIconListUI1 extends PublicIconListBaseItem {
  override dataChange(record: PropParsingTools): void {
    this.x_propRT.initProp(record);
  }
}
