import { classOf, instanceArr } from '../../src/core/registry.ts';
import { Node } from '../../src/engine/Node.ts';
import { silence } from '../../src/login/reset.ts';
import { declared } from '../support/registered.ts';

/** The values of fields, by the names of service and field: "PackService.size". */
export type Fields = Map<string, string>;

/** Areas whose services hold nothing that could be out of date. */
const LEFT_OUT = /^(frame|battle|battlestage)$/;
const services = declared.filter(({ kind, area }) => kind === 'service' && !LEFT_OUT.test(area));

/** Numbers from here on are moments in ms, and mostly those at which something was asked for. They aren't compared. */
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

/** The names of an object's own fields and of all its getters. */
function keysOf(owner: object): string[] {
  const own = Object.keys(owner);
  for (let type = Object.getPrototypeOf(owner); type !== Object.prototype; type = Object.getPrototypeOf(type))
    for (const [key, { get }] of Object.entries(Object.getOwnPropertyDescriptors(type))) if (get) own.push(key);
  return own;
}

/** Reads a field; undefined if that throws, as some getters do while their window is closed. */
function read(owner: object, key: string): unknown {
  try {
    return Reflect.get(owner, key);
  } catch {
    return undefined;
  }
}
/** Booleans aren't compared: most say what was asked for or looked at, and the others change what windows show. */
const isPlain = (value: unknown): boolean =>
  typeof value === 'string' || (typeof value === 'number' && value < EARLIEST_MOMENT);

const beginnings = new Map<string, Fields>();

/** Whether a new service has this value in the field, so that this one may not have asked for the right one yet. */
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
