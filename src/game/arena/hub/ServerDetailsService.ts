/*
 * Fetches the details of cross-server play and turns them into ready rows for a list. `getMsg`
 * sends the request, `getMsgCall` builds the rows and announces them by an event, and
 * `getKfxqMsgArr` hands them out. Until the first reply the rows are empty.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime } from '../../../core/timeFormats.ts';
import type { Replies } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';

const GET_DETAILS = 31410;
const HEADING = '#ffe9a6';
const PLAIN = '#ffffff';

export interface DetailRow {
  /** Whether the row is a heading, which has a background. */
  showBg: boolean;
  lab1: string;
  labColor: string;
  lab2: string;
}

type Details = Replies[typeof GET_DETAILS];

const heading = (lab1: string): DetailRow => ({ showBg: true, lab1, labColor: HEADING, lab2: '' });
const line = (lab1: string, lab2: string): DetailRow => ({ showBg: false, lab1, labColor: PLAIN, lab2 });

/** A heading, and below it each server with its world level. */
const serverRows = (title: string, servers: Details['crossServer1']): DetailRow[] =>
  servers.length ? [heading(title), ...servers.map(({ id, num }) => line(`S${id}`, fillIn(T.WORLD_LEVEL, [num])))] : [];

/** `type` is the feature that the contest belongs to, as in `systemOpenConfig`. */
function contestRow({ type, nextTime }: Details['msg'][number]): DetailRow {
  // A start that is now or in the past counts as running; only a later one is shown as a date.
  const when = nextTime > TimeUtil.now() ? fillIn(T.CONTEST_OPENS, [alltime(nextTime, false, 4)]) : T.CONTEST_RUNS;
  // A type without a row in the table gets a blank name instead of failing.
  return line(Table.find('systemOpenConfig', 'type', type)?.name ?? '', when);
}

/** Which servers play together, and when their contests open. */
export class ServerDetailsService {
  #rows: DetailRow[] = [];

  getMsg(): void {
    SocketControl.fetch(GET_DETAILS, this.getMsgCall, this);
  }
  getMsgCall({ msg, crossServer1, crossServer2 }: Details): void {
    // Builds a new array each time, so rows of an earlier reply don't linger. A part without
    // entries loses its heading too: two contests and no servers give three rows.
    this.#rows = [
      ...(msg.length ? [heading(T.CROSS_CONTESTS), ...msg.map(contestRow)] : []),
      ...serverRows(T.CROSS_GROUP_SMALL, crossServer1),
      ...serverRows(T.CROSS_GROUP_LARGE, crossServer2),
    ];
    // Sent only after the rows are in place, because listeners read them at once.
    Message.send(MsgCMD.CHALLENGE_KFXQMSG);
  }
  /**
   * The array is replaced by the next reply, not changed, so read it anew after each event and
   * don't keep it.
   */
  getKfxqMsgArr(): readonly DetailRow[] {
    return this.#rows;
  }
}
register('ServerDetailsService', ServerDetailsService);
