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

/** What the tables say of either. */
type OrnamentRow = Readonly<Row<'frameConfig'> | Row<'bubbleConfig'>>;

export interface Ornament {
  name: string;
  iconsource: string;
  /** An award string; "0" for what only the server grants. */
  cost: string;
  /** Days; 0: for ever. */
  time: number;
  /** How the player comes to it. */
  text: string;
  quality: number;
  sequence: number;
  type: Ownership;
  /** Opened in the panel: at most one is. */
  isTouch: boolean;
  isDress: boolean;
  /** How long an owned one lasts, in ms; 0 when it lasts for ever. */
  readtime: number;
  /** When an owned one runs out, in ms. */
  endTime: number;
  timetxt: string;
  /** How long it will last, before it is owned. */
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

/** Sets how long an owned one still lasts. */
export function setTimeLeft(it: Ornament, ms: number): void {
  it.readtime = Math.max(0, ms);
  it.endTime = TimeUtil.now() + it.readtime;
  if (it.time) it.timetxt = activityTime(it.readtime);
}

/** How long an owned one still lasts, and any other one will. */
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

/** Leads the player to what he lacks. */
export function showSource({ cost, text }: Ornament): void {
  if (cost === '0') {
    TipsControl.show(text);
    return;
  }
  new PropParsingTools(cost).addSource();
}
