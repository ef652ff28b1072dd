/** Which war souls may go into which slot of a hero. */

export interface Wearable {
  readonly id: number;
  readonly power: number;
  getQuality(): number;
  getType(): number;
  getWear(): number;
}

export interface Slot<Soul> {
  /** The slot's number, 1 to 8. */
  pos: number;
  /** The type of souls that the slot takes; 0: none. */
  type: number;
  isOpen: boolean;
  soul: Soul | undefined;
}

/** A slot of this type takes every soul. */
const ANY_TYPE = 3;

/** Sorts the best souls first. */
export const quailtySort = (a: Wearable, b: Wearable): number =>
  b.getQuality() - a.getQuality() || b.power - a.power || a.id - b.id;

const fits = (soul: Wearable, { type }: Slot<Wearable>): boolean =>
  type !== 0 && (type === ANY_TYPE || type === soul.getType());

/** Whether the hero wears a soul of the same group in another slot. */
export const clashes = (soul: Wearable, slot: Slot<Wearable>, slots: readonly Slot<Wearable>[]): boolean =>
  slots.some((it) => it.pos !== slot.pos && it.soul?.getWear() === soul.getWear());

/** The `souls` that could take the slot, the best first. */
export const candidatesFor = <Soul extends Wearable>(
  slot: Slot<Soul>,
  slots: readonly Slot<Soul>[],
  souls: readonly Soul[],
): Soul[] => (slot.isOpen ? souls.filter((it) => fits(it, slot) && !clashes(it, slot, slots)).sort(quailtySort) : []);

/** Whether a free soul could fill the slot, or is better than the one in it. */
export function canImprove<Soul extends Wearable>(
  slot: Slot<Soul>,
  slots: readonly Slot<Soul>[],
  free: readonly Soul[],
): boolean {
  const { soul: worn } = slot;
  const isBetter = (soul: Soul) => !worn || (soul.getQuality() - worn.getQuality() || soul.power - worn.power) > 0;
  return slot.isOpen && free.some((it) => fits(it, slot) && isBetter(it) && !clashes(it, slot, slots));
}

/** Gives each slot in turn the best soul that is left of the free ones and the hero's own. 0: the slot stays empty. */
export function bestOutfit<Soul extends Wearable>(slots: readonly Slot<Soul>[], free: readonly Soul[]): number[] {
  const souls = [...free, ...slots.flatMap(({ soul }) => soul ?? [])];
  const plan = slots.map((slot): Slot<Soul> => ({ ...slot, soul: undefined }));
  for (const slot of plan) slot.soul = candidatesFor(slot, plan, souls)[0];
  return plan.map(({ soul }) => soul?.id ?? 0);
}
