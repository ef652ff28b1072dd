import { clamp } from '../../../core/clamp.ts';
import { registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { Row } from '../../../schema/types.ts';
import { Tools } from '../../../ui/Tools.ts';
import { lowerPlate } from '../../../ui/tools/cutOut.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import { heldCount } from '../items/holdings.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';
import { showItem } from '../tips/showItem.ts';
import { PackSouceActivityList } from './PackSouceActivityList.ts';
import { PackSouceListUi } from './PackSouceListUi.ts';

export type GainWay = Readonly<Row<'gainWayConfig'>>;
/** A thing by its id and type, as in awards. */
export interface ItemReference {
  id: number;
  type: number;
}

const ROW = 112;
/** Places that show without scrolling, and how many of them are activities when there are others. */
const MOST = 5;
const MOST_ACTIVITIES = 2;

/** An activity is shown with what it gives; all other places with their picture. */
const isActivity = ({ showAward }: GainWay): boolean => showAward !== '' && showAward !== '0';

/** Where a thing comes from, with the way there. */
export class PackSourceUI extends smallPanel('Pack/PackSource') {
  readonly #record: PropParsingTools;
  readonly #activities: readonly GainWay[];
  readonly #places: readonly GainWay[];

  constructor({ id, type }: ItemReference) {
    super();
    this.#record = showItem(this, id, type);
    const ways = this.#record.getSource().flatMap((way) => Table.get('gainWayConfig', way) ?? []);
    ways.sort((one, other) => other.recommend - one.recommend);
    this.#activities = ways.filter(isActivity);
    this.#places = ways.filter((way) => !isActivity(way));
    this.#fit();
  }

  override initData(): void {
    const { id, type } = this.#record;
    followHoldings(this, () => {
      const held = Tools.digitalConversion(heldCount(id, type));
      Tools.setHtmlTextShow(this.x_html, `75664f:${T.YONGYOU}#009b04:${held}`, 20, '#75664f');
    });
    EuiUtil.setListData(this.x_activityList, PackSouceActivityList, this.#activities);
    EuiUtil.setListData(this.x_list, PackSouceListUi, this.#places);
    this.x_emptyLab.text = this.#activities.length + this.#places.length ? '' : T.ZANWUTUJING;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_detailLab && target !== this.x_detailImg) return;
    // The tip opens this pop-up again, so they would pile up if this one stayed.
    this.#record.addTip();
    this.cost();
  }

  /** Shares the room among both lists and leaves out what they don't need. */
  #fit(): void {
    const { x_activityList: upper, x_list: lower } = this;
    const rows = clamp(this.#activities.length + this.#places.length, 1, MOST);
    const above = Math.min(this.#activities.length, this.#places.length ? MOST_ACTIVITIES : MOST);
    upper.height = above * ROW;
    lower.y = upper.y + above * ROW;
    lower.height = (rows - above) * ROW;
    const spare = (MOST - rows) * ROW;
    lowerPlate(this, this.x_ground, spare);
  }
}
registerView('PackSourceUI', PackSourceUI);
