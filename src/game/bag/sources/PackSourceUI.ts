import { ObjectPool } from '../../../core/ObjectPool.ts';
import { registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { Row } from '../../../schema/types.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Tools } from '../../../ui/Tools.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { PropParsingTools } from '../items/PropParsingTools.ts';
import { PackSouceActivityList } from './PackSouceActivityList.ts';
import { PackSouceListUi } from './PackSouceListUi.ts';

declare module '../../../core/registry.ts' {
  interface Views {
    PackSourceUI: typeof PackSourceUI;
  }
}

export type GainWay = Readonly<Row<'gainWayConfig'>>;
/** A thing by its id and type, as in awards. */
export interface ItemReference {
  id: number;
  type: number;
}

const ROW = 112;
/** Rows of activities stay out of the way of the others. */
const MOST_ACTIVITIES = 2;

/** An activity is shown with what it gives; all other places with their picture. */
const isActivity = ({ showAward }: GainWay): boolean => showAward !== '' && showAward !== '0';

/** Where a thing comes from, with the way there. */
export class PackSourceUI extends smallPanel('Pack/PackSource') {
  #record: PropParsingTools | undefined;

  initData({ id, type }: ItemReference): void {
    const record = ObjectPool.pop(PropParsingTools, `${id}:${type}:0`);
    this.#record = record;
    record.numStyle = 2;
    this.x_propRT.initProp(record, true, 1, '', 0, false);
    this.x_name.text = record.name;
    this.x_name.color = Contents.nameColour(record.quality);
    const held = Tools.digitalConversion(record.myNum);
    Tools.setHtmlTextShow(this.x_html, `75664f:${T.YONGYOU}#009b04:${held}`, 20, '#75664f');
    this.#showWays(record.getSource().flatMap((way) => Table.get('gainWayConfig', way) ?? []));
  }
  touchTapHandler({ target }: Touch): void {
    if (target === this.x_detailLab || target === this.x_detailImg) this.#record?.addTip();
  }

  #showWays(ways: readonly GainWay[]): void {
    const ordered = [...ways].sort((one, other) => other.recommend - one.recommend);
    const activities = ordered.filter(isActivity);
    const places = ordered.filter((way) => !isActivity(way));
    const { x_activityList: upper, x_list: lower } = this;
    const foot = lower.y + lower.height;
    const most = places.length ? MOST_ACTIVITIES : activities.length;
    const height = Math.min(Math.min(activities.length, most) * ROW, foot - upper.y);
    upper.height = Math.max(0, height - upper.spaceY);
    lower.y = upper.y + height;
    lower.height = foot - lower.y;
    EuiUtil.setListData(upper, PackSouceActivityList, activities);
    EuiUtil.setListData(lower, PackSouceListUi, places);
    this.x_emptyLab.visible = ways.length === 0;
  }
}
registerView('PackSourceUI', PackSourceUI);
