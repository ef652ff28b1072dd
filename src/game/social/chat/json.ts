/** JSON in the chat comes from other players or from storage, so nothing here trusts it. */

/** Whether a text looks like a JSON object or list. */
export const getJSONType = (text: unknown): text is string =>
  typeof text === 'string' && /^(\{.*\}|\[.*\])$/s.test(text.trim());

/** The object or list in a text; nothing for plain words and broken JSON. */
export function readJson(text: unknown): object | undefined {
  try {
    return getJSONType(text) ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}

/** Takes the fields of `defaults` out of a record, each as the type that it has there. Others are left behind. */
export function knownFields<Fields extends Record<string, string | number>>(record: object, defaults: Fields): Fields {
  const read = Object.entries(defaults).map(([field, otherwise]) => {
    const value: unknown = Reflect.get(record, field);
    if (typeof value !== 'string' && typeof value !== 'number') return [field, otherwise];
    if (typeof otherwise === 'string') return [field, String(value)];
    return [field, Number.isFinite(Number(value)) ? Math.trunc(Number(value)) : otherwise];
  });
  return Object.fromEntries(read);
}
