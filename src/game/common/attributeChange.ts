import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { List } from '../../engine/List.ts';
import type { Node } from '../../engine/Node.ts';
import { Tools } from '../../ui/Tools.ts';
import { paintEnough } from '../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../ui/views/scenes.ts';
import type { AttributeEntry } from '../player/frames/AttributeService.ts';

export interface Change {
  name: string;
  icon?: string;
  now: number;
  /** None at the highest step. */
  next?: number | undefined;
  /** What shows in place of `next` at the highest step. */
  topWords?: string;
  /** "%", or nothing. */
  unit?: string;
}

interface ChangeNodes {
  icon: Image;
  name: Label;
  now: Label;
  arrow: Node;
  next: Label;
}

type Entry = Pick<AttributeEntry, 'name' | 'icon' | 'val' | 'bfh'>;

const isSame = (one: Entry, other: Entry): boolean => one.name === other.name && one.bfh === other.bfh;

/** Pairs the attributes of two steps. An attribute that one of the steps lacks is 0 there. */
export function changesOf(now: readonly Entry[], next?: readonly Entry[]): Change[] {
  const valueIn = (entries: readonly Entry[], entry: Entry) => entries.find((it) => isSame(it, entry))?.val ?? 0;
  const added = (next ?? []).filter((entry) => !now.some((it) => isSame(it, entry)));
  return [...now, ...added].map((it) => ({
    name: it.name,
    icon: it.icon,
    unit: it.bfh,
    now: valueIn(now, it),
    next: next && valueIn(next, it),
  }));
}

/** Longer numbers don't fit; shorter ones are written out, so that a small gain shows. */
const LONGEST = 99_999_999;
const written = (value: number, unit: string): string =>
  (value > LONGEST ? Tools.digitalConversion(value, false, true) : Number(value.toFixed(2))) + unit;

export function showChange(nodes: ChangeNodes, { name, icon = '', now, next, topWords = '', unit = '' }: Change): void {
  nodes.icon.skin = icon;
  nodes.name.text = name;
  nodes.now.text = written(now, unit);
  nodes.arrow.visible = next !== undefined && next !== now;
  nodes.next.text = next === undefined ? topWords : written(next, unit);
  paintEnough(nodes.next, (next ?? now) >= now);
  // An attribute that the step doesn't change isn't coloured as a gain.
  if (next === now) nodes.next.color = nodes.now.color;
}

class AttributeChangeCell extends sceneItem('PublicPanel/AttributeChange')<Change> {
  override dataChange(change: Change): void {
    showChange(this.change, change);
  }
}

/**
 * Fills the list of `attributeChanges`.
 *
 *     showChanges(this.x_list, changesOf(now, next));
 */
export const showChanges = (list: List, changes: readonly Change[]): void =>
  EuiUtil.setListData(list, AttributeChangeCell, changes);
