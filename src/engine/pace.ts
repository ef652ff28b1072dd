/** Ms between two steps of the game. Faster screens leave frames out, since speeds are given for each step. */
const STEP = 1000 / 60;
/** Frames waver around their even times; one that comes so much too early, in ms, still counts. */
const EARLY = 2;

/** Says of each frame of the screen whether the game takes a step in it: sixty a second, on whatever screen can. */
export function makePace(): (now: number) => boolean {
  let due = 0;
  return (now) => {
    if (now < due) return false;
    // Steps that a slow frame has missed are not made up for.
    due = Math.max(now, Math.min(due + STEP, now + STEP - EARLY));
    return true;
  };
}
