/** Methods of arrays that the game uses, and that phones lack which stopped at iOS 15 or Chrome 109. */
const missing: Partial<Record<keyof unknown[], unknown>> = {
  toReversed(this: unknown[]) {
    return [...this].reverse();
  },
  toSorted(this: unknown[], compare?: (a: unknown, b: unknown) => number) {
    return [...this].sort(compare);
  },
  toSpliced(this: unknown[], ...change: [number, number, ...unknown[]]) {
    const copy = [...this];
    copy.splice(...change);
    return copy;
  },
  with(this: unknown[], index: number, value: unknown) {
    const copy = [...this];
    copy.splice(index, 1, value);
    return copy;
  },
};
for (const [name, value] of Object.entries(missing))
  if (!(name in Array.prototype)) Object.defineProperty(Array.prototype, name, { value, configurable: true });

export {};
