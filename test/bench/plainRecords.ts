/*
 * Turns a cost text into plain records with every field filled in, as a measure for records that
 * work differently. Each element is read, completed with its looks and the number held, and then
 * merged with an earlier one of the same item.
 */
import { getInstance } from '../../src/core/registry.ts';
import { numbers, readElement } from '../../src/game/bag/items/element.ts';
import { heldCount } from '../../src/game/bag/items/holdings.ts';

/** An item record as a plain object. */
function plainRecord(text: string, start: number) {
  // The result lands in the shared `numbers`, so it is taken out before anything else can read an
  // element.
  readElement(text, start);
  const [id, type, num, odds] = numbers;
  const look = getInstance('ItemLooks').of(id, type);
  return {
    id,
    type,
    num,
    odds,
    myNum: heldCount(id, type),
    name: look.name,
    quality: look.quality,
    icon: look.icon,
    smallIcon: look.smallIcon,
    debrisImg: look.debrisImg,
    info: look.info,
    info1: look.info1,
    source: look.source,
    source_text: '0',
    checkpoint_source: '0',
    index: 0,
    equipId: 0,
    equipLv: 0,
    equip_refine: 0,
    equipAtt: 0,
    affectionImg: '',
    price: 0,
    heroReborn: 0,
    numStyle: 0,
    chance: '',
    chance_id: 0,
    txColor: 0,
    star: 0,
    times: 1,
    isActivity: false,
    isGet: 0,
  };
}

/** Reads a cost as `PropParsing` does, but fills every field of each record at once. */
export function plainRecords(text: string) {
  const records: ReturnType<typeof plainRecord>[] = [];
  // The next record starts after the next `#`. In `a#b` that is index 2; after it `indexOf` gives
  // -1, the sum is 0, and `|| -1` ends the loop. An empty text still goes through once.
  for (let start = 0; start > -1; start = text.indexOf('#', start) + 1 || -1) {
    const record = plainRecord(text, start);
    // Records with the same id and type become one: amounts of 5 and 3 give 8, while the other
    // fields, `odds` too, stay those of the first.
    const same = records.find((it) => it.id === record.id && it.type === record.type);
    if (same) same.num += record.num;
    else records.push(record);
  }
  return records;
}
