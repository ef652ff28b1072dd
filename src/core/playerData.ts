/** Makes each record's first contents. Weak, so that the record of a dropped service goes with it. */
const beginnings = new WeakMap<object, () => object>();
const records = new Set<WeakRef<object>>();

/**
 * What a service knows of the player. Services based on `BaseControl` outlive a change of server; this record is then
 * emptied and filled anew, so nothing of the old player stays:
 *
 *     readonly #state = playerData(() => ({ tries: 0, claimed: new Set<number>() }));
 */
export function playerData<Data extends object>(begin: () => Data): Data {
  const record = begin();
  if (Object.getPrototypeOf(record) !== Object.prototype) {
    throw new Error("A player's data is a plain record: playerData(() => ({ list: [] }))");
  }
  beginnings.set(record, begin);
  records.add(new WeakRef(record));
  return record;
}

export function renewPlayerData(): void {
  for (const reference of [...records]) {
    const record = reference.deref();
    if (record) renew(record);
    else records.delete(reference);
  }
}

function renew(record: object): void {
  for (const key of Object.keys(record)) Reflect.deleteProperty(record, key);
  Object.assign(record, beginnings.get(record)?.());
}
