/** Where the slots of the two boards lie. The scenes draw their plates from the same numbers. */

export interface BoardLook {
  /** Where a hero's feet stand, within the field. */
  getCoordinate(slot: number): { x: number; y: number };
  figureScale: number;
  plateWidth: number;
}

/** The part of the screen in which the heroes stand, between the tools and the list. */
export const FIELD = { w: 720, h: 500 } as const;

const TOP_LANE = 150;
const LANE_STEP = 142;

/** The front row is on the right. Lanes are set off against each other, so that a name covers no face below it. */
const grid = (front: number, rowStep: number, laneShift: number) => (slot: number) => {
  const [row, lane] = [Math.floor((slot - 1) / 3), (slot - 1) % 3];
  return { x: front - row * rowStep - (lane - 1) * laneShift, y: TOP_LANE + lane * LANE_STEP };
};

export const wideLook: BoardLook = { getCoordinate: grid(550, 190, 62), figureScale: 0.8, plateWidth: 160 };
export const facingLook: BoardLook = { getCoordinate: grid(284, 108, 10), figureScale: 0.66, plateWidth: 104 };

export function getCoordinateNpc(slot: number): { x: number; y: number } {
  const { x, y } = facingLook.getCoordinate(slot);
  return { x: FIELD.w - x, y };
}

/** The slot over which feet are held. The areas of neighbours never overlap. */
export const slotAt = (look: BoardLook, feet: { x: number; y: number }, slots: readonly number[]): number | undefined =>
  slots.find((slot) => {
    const { x, y } = look.getCoordinate(slot);
    return Math.abs(feet.x - x) < look.plateWidth / 2 && Math.abs(feet.y - y) < LANE_STEP / 2;
  });
