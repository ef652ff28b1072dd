/**
 * The nodes x_light1, x_light2 … of a view in the order of their numbers: `family(this, 'x_light')`. A name that no
 * node has doesn't compile.
 */
export function family<N extends string, V extends { [K in `${N}1`]: unknown }>(view: V, name: N): V[`${N}1`][] {
  const numbered = new RegExp(`^${name}(\\d+)$`);
  return Object.entries(view)
    .flatMap(([field, node]) => ({ number: numbered.exec(field)?.[1], node }))
    .filter((it) => it.number !== undefined)
    .sort((a, b) => Number(a.number) - Number(b.number))
    .map((it) => it.node as V[`${N}1`]);
}
