/** What a class offers so that its objects can be used again. Its constructor takes no arguments. */
export interface Pooled {
  /** Name of the class while the object is in use, empty while it is free. */
  selfClassName?: string;
  /** Not 0 while the object is in use, and another number each time that it is handed out. */
  aobjCode?: number;
  objectInit(...args: never[]): void;
  objectRecovery(): void;
}

type PooledClass<T extends Pooled> = new () => T;

/** The free objects of one class. */
interface Stock {
  type: PooledClass<Pooled> | undefined;
  name: string;
  free: Pooled[];
}

const stocks = new Map<unknown, Stock>();
/** The stock that was used last, found without a lookup: objects of one class mostly come and go many in a row. */
let last: Stock = { type: undefined, name: '', free: [] };
let takes = 0;

function stockOf(type: PooledClass<Pooled>): Stock {
  if (last.type === type) return last;
  last = stocks.get(type) ?? { type, name: type.name, free: [] };
  stocks.set(type, last);
  return last;
}

/** Whether an object was taken from the pool and not given back yet. Only then has it a `selfClassName`. */
export const isLive = (it: object | undefined): it is Pooled => Boolean((it as Pooled | undefined)?.selfClassName);

/** Objects that are made and thrown away by the hundred are kept here and handed out again. */
export const ObjectPool = {
  pop<T extends Pooled>(type: PooledClass<T>, ...args: Parameters<T['objectInit']>): T {
    const stock = stockOf(type);
    const object = (stock.free.pop() as T | undefined) ?? new type();
    object.selfClassName = stock.name;
    object.aobjCode = ++takes;
    object.objectInit(...args);
    return object;
  },

  /** Gives an object back; nothing happens when it is free already or never came from here. */
  push(object: object | undefined): void {
    // `objectRecovery` may lead to code that gives the same object back as well.
    if (!isLive(object) || !object.aobjCode) return;
    object.aobjCode = 0;
    object.objectRecovery();
    object.selfClassName = '';
    stockOf(object.constructor as PooledClass<Pooled>).free.push(object);
  },

  pushArr(objects: readonly object[] | undefined): void {
    for (const object of objects ?? []) ObjectPool.push(object);
  },
};
