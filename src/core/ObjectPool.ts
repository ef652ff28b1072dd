/** What a class offers so that its objects can be used again. Its constructor takes no arguments. */
export interface Pooled {
  /** Name of the class while the object is in use, empty while it is free. */
  selfClassName?: string;
  /** Not 0 while the object is in use. */
  aobjCode?: number;
  objectInit(...args: never[]): void;
  objectRecovery(): void;
}

type PooledClass<T extends Pooled> = new () => T;

const free = new Map<PooledClass<Pooled>, Pooled[]>();
let takes = 0;

export const isPooled = (it: object | undefined): it is Pooled =>
  it !== undefined && 'objectInit' in it && 'objectRecovery' in it;
/** Taken from the pool and not given back yet. */
export const isLive = (it: object | undefined): it is Pooled => isPooled(it) && Boolean(it.selfClassName);

/** Objects that are made and thrown away by the hundred are kept here and handed out again. */
export const ObjectPool = {
  pop<T extends Pooled>(type: PooledClass<T>, ...args: Parameters<T['objectInit']>): T {
    const object = (free.get(type)?.pop() as T | undefined) ?? new type();
    object.selfClassName = type.name;
    object.aobjCode = ++takes;
    object.objectInit(...args);
    return object;
  },

  /** Gives an object back; nothing happens when it is free already or never came from here. */
  push(object: object | undefined): void {
    if (!isLive(object)) return;
    const type = object.constructor as PooledClass<Pooled>;
    object.objectRecovery();
    object.selfClassName = '';
    object.aobjCode = 0;
    const objects = free.get(type);
    if (objects) objects.push(object);
    else free.set(type, [object]);
  },

  pushArr(objects: readonly object[] | undefined): void {
    for (const object of objects ?? []) ObjectPool.push(object);
  },
};
