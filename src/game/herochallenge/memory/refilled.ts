/** The challenges after midnight. With 3 a day and at most 6, the counts from 0 to 6 become 3, 4, 5, 3, 6, 6 and 6. */
export function refilled(count: number, daily: number, most: number): number {
  if (count > daily && count < most) return most;
  return count < daily ? count + daily : count;
}
