/** The notable clears of a heroes-tried level. */
import type { HeroTrialsInfo } from '../../../schema/types.ts';
import type { ClearRecord } from '../../common/clearRecord.ts';

export interface PassRecord extends ClearRecord {
  /** The name by which the record's replay is requested. */
  sign: string;
}

/** The kinds of records, in the order of the list: the field of the reply, and the `type` for the words. */
const kinds = [
  ['fastPass', 3],
  ['fightLowPass', 2],
  ['latePass', 4],
] as const;
const FIELDS_AFTER_NAME = 9;

/** The records of a level. Kinds that have none yet are left out. */
export const recordInfo = (records: HeroTrialsInfo): PassRecord[] =>
  kinds.flatMap(([field, type]) => (records[field] ? [readRecord(records[field], type)] : []));

/** Reads "user:name:server:region:rounds:power:time:sign:sex:fashion:frame". A name may have a ":" of its own. */
function readRecord(text: string, type: number): PassRecord {
  const [userId, ...rest] = text.split(':');
  const name = rest.slice(0, -FIELDS_AFTER_NAME).join(':');
  const [, , , power, , sign = '', sexId, fashion, frameId] = rest.slice(-FIELDS_AFTER_NAME);
  return {
    type,
    userId: Number(userId),
    name,
    power: Number(power),
    sign,
    sexId: Number(sexId),
    fashion: Number(fashion),
    frameId: Number(frameId),
  };
}
