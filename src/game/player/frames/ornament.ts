/** What avatar frames and chat bubbles have in common: the player collects them and wears one of each. */
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime } from '../../../core/timeFormats.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { countdown } from '../../common/countdown.ts';
import type { AttributeEntry } from './AttributeService.ts';

export const ownership = { owned: 1, affordable: 2, locked: 3 } as const;
type Ownership = (typeof ownership)[keyof typeof ownership];

/** The row of a frame or of a bubble. */
type OrnamentRow = Readonly<Row<'frameConfig'> | Row<'bubbleConfig'>>;

export interface Ornament {
  name: string;
  iconsource: string;
  /** What it costs to activate, as "id:type:num"; "0" for what only the server grants. */
  cost: string;
  /** The days for which it lasts; 0: for ever. */
  time: number;
  /** How the player comes to it. */
  text: string;
  quality: number;
  sequence: number;
  type: Ownership;
  /** The panel shows its details. At most one is open. */
  isTouch: boolean;
  isDress: boolean;
  /** How long it still lasts once it is owned, in ms; 0 if it lasts for ever. */
  readtime: number;
  /** When it runs out once it is owned, in ms. */
  endTime: number;
  timetxt: string;
  /** The words for how long it will last, shown before it is owned. */
  notimetxt: string;
  iconInfoArr: AttributeEntry[];
  isAllzero: boolean;
}

export function ornamentOf(row: OrnamentRow): Ornament {
  const { name, icon, cost, time, text, quality, sequence } = row;
  const [lasts = '', forEver = ''] = T.SelfAvaterBorder_2;
  const iconInfoArr = getInstance('AttributeService').getShowArrByConfig(row);
  return {
    name,
    iconsource: icon,
    cost,
    time,
    text,
    quality,
    sequence,
    type: isAffordable(cost) ? ownership.affordable : ownership.locked,
    isTouch: false,
    isDress: false,
    readtime: 0,
    endTime: 0,
    timetxt: time ? '' : T.YONGJIU,
    notimetxt: time ? lasts + time + T.TIAN : forEver,
    iconInfoArr,
    isAllzero: iconInfoArr.length === 0,
  };
}

/** Sets how long an owned frame or bubble still lasts. */
export function setTimeLeft(it: Ornament, ms: number): void {
  it.readtime = Math.max(0, ms);
  it.endTime = TimeUtil.now() + it.readtime;
  if (it.time) it.timetxt = activityTime(it.readtime);
}

/** Shows how long an owned frame or bubble still lasts, or how long another one will. */
export function showTime(label: Label, { type, time, endTime, timetxt, notimetxt }: Ornament): void {
  if (type === ownership.owned && time) countdown(label, endTime);
  else label.text = type === ownership.owned ? timetxt : notimetxt;
}

/** Whether the player holds all of a cost. */
export function isAffordable(cost: string): boolean {
  if (cost === '0') return false;
  return PropParsingTools.PropParsingNotGroup(cost).every(({ myNum, num }) => myNum > 0 && myNum >= num);
}
export const canActivate = ({ type, cost }: Ornament): boolean => type !== ownership.owned && isAffordable(cost);

/** Shows the player where to get what he lacks. */
export function showSource({ cost, text }: Ornament): void {
  if (cost === '0') {
    TipsControl.show(text);
    return;
  }
  new PropParsingTools(cost).addSource();
}
