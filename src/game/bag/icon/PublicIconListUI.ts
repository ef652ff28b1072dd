import { sceneItem } from '../../../ui/views/scenes.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';

/** An icon in a list of awards. */
export class PublicIconListUI extends sceneItem('PublicIcon/PublicIconList') {
  override dataChange(record: PropParsingTools | undefined): void {
    if (record) this.x_propRT.initProp(record);
  }
}

/** An icon in a list, with the name below it. */
export class PublicIconNameListUI extends sceneItem('PublicIcon/PublicIconNameList') {
  override dataChange(record: PropParsingTools | undefined): void {
    if (record) this.x_propRT.initProp(record, { isNamed: true });
  }
}
