import { type Begun, begunBetween } from '../../core/calendar.ts';
import { MsgCMD } from '../../core/events.ts';
import { fromTables } from '../../core/fromTables.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Row } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { refreshGuide } from '../../ui/tools/guide.ts';

export type Feature = Readonly<Row<'systemOpenConfig'>>;

/** What keeps a feature closed. */
export interface Lock {
  kind: 'level' | 'checkpoint' | 'day';
  /** The condition as the player reads it; empty if the tables lack the words for it. */
  text: string;
}

const featureOf = fromTables((id: number): Feature | null => Table.find('systemOpenConfig', 'type', id));

/** How many days, weeks and months have begun since the game server opened. */
export function serverAge(): Begun {
  const now = TimeUtil.now();
  return begunBetween(getInstance('SelectServiceService').nowService?.open_time || now, now);
}
/** The day of the server, from 1. */
export const serverDay = (): number => serverAge().days + 1;

/** Whether a checkpoint isn't cleared yet. If the adventure has no next level, all are cleared. */
function isAhead(checkpointId: number): boolean {
  const { level } = getInstance('AdService');
  return level > 0 && checkpointId > level - 1;
}

/** The first condition that the player doesn't meet. */
export function lockOf({ lv, checkpointId, day }: Feature): Lock | undefined {
  if (lv > 0 && lv > getInstance('UserDataModel').userLv) return { kind: 'level', text: T.NEEDPLAYERLV + lv };
  if (checkpointId && isAhead(checkpointId)) {
    const checkpoint = Table.get('checkpointConfig', checkpointId);
    return { kind: 'checkpoint', text: checkpoint ? T.NEEDMXLV + checkpoint.name : '' };
  }
  if (day > 1 && day > serverDay()) return { kind: 'day', text: T.NEEDDAY.replace('{0}', String(day)) };
  return undefined;
}

/** Which features are open for the player. Worked out on every call, so that they open by themselves. */
export class OpenService {
  constructor() {
    TimeUtil.pushZeroPointFunction(this.#dayBegins, this);
  }
  #dayBegins({ days }: Begun): void {
    const before = serverDay() - days;
    this.reached(({ day }) => day > before);
  }

  /** `id` is the `type` of a row. Features without a row are open. With `showTip`, the player reads what is missing. */
  isCanOpen(id: number, showTip = false): boolean {
    const lock = this.#lock(id);
    if (lock?.text && showTip) TipsControl.show(lock.text);
    return !lock;
  }
  /** What the player still needs; empty for an open feature. */
  isCanOpenText(id: number): string {
    return this.#lock(id)?.text ?? '';
  }
  /** The player has met a condition. If that opens a feature for which `isMet` holds, dots, tabs and views redraw. */
  reached(isMet: (feature: Feature) => boolean): void {
    const hasOpened = Table.getAll('systemOpenConfig').some((it) => isMet(it) && !lockOf(it));
    if (!hasOpened) return;
    getInstance('ActivityControl').initRed();
    getInstance('PanelControl').refreshTabs();
    Message.send(MsgCMD.FEATURE_OPENED);
  }
  /** The guide has led the player to something that he can't do now, so it works out anew where it points. */
  guidErrorNum(): void {
    refreshGuide();
  }

  #lock(id: number): Lock | undefined {
    const feature = id ? featureOf(id) : null;
    return feature ? lockOf(feature) : undefined;
  }
}
register('OpenService', OpenService);
