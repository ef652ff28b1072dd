const isObject = (value: unknown): value is { id?: unknown; type?: unknown; name?: unknown } =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const idOf = (value: unknown): string[] =>
  isObject(value) && value.id !== undefined ? [`${value.type}:${value.id}`] : [];

/** What tells a row from the others when it is made anew: its id, those of the records in it, or its name. */
function keyOf(row: unknown): unknown {
  if (!isObject(row)) return row;
  const parts = Object.values(row).filter(isObject);
  const [id = parts.flatMap(idOf).join()] = idOf(row);
  return id || (row.name ?? parts[0] ?? row);
}

/** Whether most of the rows that a list has shown are still there, so that the player goes on where he was. */
export function isRefill(before: readonly unknown[], after: readonly unknown[]): boolean {
  const known = new Set(after.flatMap((row) => [row, keyOf(row)]));
  const left = before.filter((row) => known.has(row) || known.has(keyOf(row)));
  return before.length > 0 && left.length * 2 >= before.length;
}
