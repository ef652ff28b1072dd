/** The challenges after midnight. With a daily 3 and at most 6, the counts from 0 to 6 become 3, 4, 5, 3, 6, 6 and 6. */
export function refilled(count: number, daily: number, most: number): number {
  if (count > daily && count < most) return most;
  return count < daily ? count + daily : count;
}
