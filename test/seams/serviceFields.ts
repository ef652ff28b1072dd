import { classOf, instanceArr } from '../../src/core/registry.ts';
import { Node } from '../../src/engine/Node.ts';
import { silence } from '../../src/login/reset.ts';
import { declared } from '../support/registered.ts';

/** Values by the service and their names: "PackService.size". */
export type Fields = Map<string, string>;

/** The frame knows nothing of the player, and battles nothing of the time after them. */
const LEFT_OUT = /^(frame|battle|battlestage)$/;
const services = declared.filter(({ kind, area }) => kind === 'service' && !LEFT_OUT.test(area));

/** Moments, in ms, are mostly those at which something was asked for. */
const EARLIEST_MOMENT = Date.UTC(2020);

/** The numbers and texts that the services of the areas offer to others. */
export function serviceFields(): Fields {
  return new Map(services.flatMap(({ name }) => [...fieldsOf(name, instanceArr.get(name))]));
}

function fieldsOf(name: string, service: object | undefined): Fields {
  if (!service || service instanceof Node) return new Map();
  return new Map(
    keysOf(service).flatMap((key) => {
      const value = read(service, key);
      return isPlain(value) ? [[`${name}.${key}`, String(value)]] : [];
    }),
  );
}

/** Its own fields, and what it works out on request. */
function keysOf(owner: object): string[] {
  const own = Object.keys(owner);
  for (let type = Object.getPrototypeOf(owner); type !== Object.prototype; type = Object.getPrototypeOf(type))
    for (const [key, { get }] of Object.entries(Object.getOwnPropertyDescriptors(type))) if (get) own.push(key);
  return own;
}

/** Some answer only while their window is open. */
function read(owner: object, key: string): unknown {
  try {
    return Reflect.get(owner, key);
  } catch {
    return undefined;
  }
}
/** Truth values mostly tell what was asked for or looked at; what they change can be seen. */
const isPlain = (value: unknown): boolean =>
  typeof value === 'string' || (typeof value === 'number' && value < EARLIEST_MOMENT);

const beginnings = new Map<string, Fields>();

/** Whether a service begins with this value: it hasn't asked for another yet. */
export function isUntold(field: string, value: string): boolean {
  const name = field.slice(0, field.indexOf('.'));
  let beginning = beginnings.get(name);
  if (!beginning) {
    const service = new (classOf(name))();
    beginning = fieldsOf(name, service);
    silence(service);
    beginnings.set(name, beginning);
  }
  return beginning.get(field) === value;
}
