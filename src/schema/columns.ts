/** How many fragments the whole thing takes, by the column `compound` of several tables; 0 if they make nothing. */
export function fragmentsNeeded(compound: string): number {
  return Number(compound.split(':')[3]) || 0;
}
