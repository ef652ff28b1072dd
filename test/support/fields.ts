/** Looks into objects, private fields included. */
import { type Runtime, Session } from 'node:inspector';

const session = new Session();
session.connect();

/** Asks the inspector, which answers at once if it looks at its own thread. */
function ask<Result>(method: string, params: object): Result {
  let answer: object | undefined;
  session.post(method, params, (error, result) => {
    if (error) throw error;
    answer = result;
  });
  return answer as Result;
}

/** Values pass between the test and the inspector through this object. */
const hatch: { value?: unknown } = {};
Object.assign(globalThis, { inspectorHatch: hatch });

function privateFields(owner: object): [string, unknown][] {
  hatch.value = owner;
  const { objectId } = ask<Runtime.EvaluateReturnType>('Runtime.evaluate', {
    expression: 'inspectorHatch.value',
  }).result;
  const { privateProperties = [] } = ask<{ privateProperties?: { name: string; value?: Runtime.RemoteObject }[] }>(
    'Runtime.getProperties',
    { objectId, ownProperties: true },
  );
  return privateProperties.map(({ name, value }) => {
    if (!value?.objectId) return [name, value?.unserializableValue ?? value?.value];
    const functionDeclaration = 'function () { inspectorHatch.value = this; }';
    ask('Runtime.callFunctionOn', { objectId: value.objectId, functionDeclaration });
    return [name, hatch.value];
  });
}

function partsOf(value: object): [unknown, unknown][] {
  if (value instanceof Map || value instanceof Set || Array.isArray(value)) return [...value.entries()];
  const isPlain = Object.getPrototypeOf(value) === Object.prototype;
  return [...Object.entries(value), ...(isPlain ? [] : privateFields(value))];
}

/** Each field of an object with all that it holds, as a text. `isOpaque` objects count only by their class. */
export function describeFields(owner: object, isOpaque: (value: object) => boolean): Map<string, string> {
  const describe = (value: unknown, above: readonly object[]): string => {
    if (typeof value === 'function') return 'function';
    if (typeof value !== 'object' || value === null) return String(value);
    if (above.includes(value) || isOpaque(value)) return value.constructor.name;
    return `{${partsOf(value).map(([key, part]) => `${key}: ${describe(part, [...above, value])}`)}}`;
  };
  return new Map(partsOf(owner).map(([field, value]) => [String(field), describe(value, [owner])]));
}
