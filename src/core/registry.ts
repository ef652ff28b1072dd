/**
 * The one instance of each service, model and manager of the first package, by name. A class enters itself with
 * `register('PackService', PackService)`, from which `npm run generate` makes these tables; `npm start` does so, too.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by merging
export interface Instances {}
/** The same for the second package. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by merging
export interface Instances2 {}
/** Views that others open by name: the classes, not their instances. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by merging
export interface Views {}

type All = Instances & Instances2;
type Make = new (...args: never[]) => object;

const classes = new Map<string, Make>();
/** Instances by the name of their class. */
export const instanceArr = new Map<string, object>();
/** Classes whose constructors are running, to name the ring when they ask for each other. */
const beingMade: string[] = [];

function enter(name: string, type: Make): void {
  const known = classes.get(name);
  if (known && known !== type) throw new Error(`Two classes are called "${name}"`);
  classes.set(name, type);
}

export function register<K extends keyof All>(name: K, type: new () => All[K]): void {
  enter(name, type as Make);
}
export function registerView<K extends keyof Views>(name: K, type: Views[K]): void {
  enter(name, type as Make);
}

/**
 * The instance of a class, made when first asked for. Never keep it in a field or a constant: after a change of
 * server it belongs to the old player.
 */
export function getInstance<K extends keyof Instances>(name: K): Instances[K] {
  return instanceOf(name) as Instances[K];
}
/** For code of the second package, which knows both. */
export function getInstance2<K extends keyof All>(name: K): All[K] {
  return instanceOf(name) as All[K];
}

/** For code that may ask before the package with the class has loaded. */
export function getGameObj<K extends keyof All>(name: K): All[K] | undefined;
export function getGameObj(name: string): object | undefined;
export function getGameObj(name: string): object | undefined {
  return instanceArr.get(name) ?? (classes.has(name) ? instanceOf(name) : undefined);
}

/** The name under which the class of an instance is registered. */
export const nameOf = (instance: object): string | undefined => [...instanceArr].find(([, it]) => it === instance)?.[0];

/** Whether the package with a class has loaded. */
export const isRegistered = (name: string): boolean => classes.has(name);

/** A new view, with the arguments of its constructor. */
export function makeView<K extends keyof Views>(
  name: K,
  ...args: Views[K] extends new (...args: infer A) => object ? A : never
): Views[K] extends new (...args: never[]) => infer V ? V : never {
  return new (classOf(name))(...(args as unknown as never[])) as never;
}

export function classOf(name: string): Make {
  const type = classes.get(name);
  if (!type) throw new Error(`No class is registered as "${name}"`);
  return type;
}

function instanceOf(name: string): object {
  const there = instanceArr.get(name);
  if (there) return there;
  if (beingMade.includes(name)) throw new Error(`Constructors ask for each other: ${[...beingMade, name].join(' > ')}`);
  beingMade.push(name);
  try {
    const made = new (classOf(name))();
    instanceArr.set(name, made);
    return made;
  } finally {
    beingMade.pop();
  }
}
