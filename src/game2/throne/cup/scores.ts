/** Who has won the fights of a match. */
import type { MapStringInfo, TeamPeakFightInfo } from '../../../schema/types.ts';

type Fight = Pick<TeamPeakFightInfo, 'id' | 'userId1' | 'userId2'>;
interface Fought {
  list: readonly Fight[];
  /** Fight -> the user who has won it. */
  winnerMap: readonly MapStringInfo[];
}

/** The winner's id; 0 if the server names none, or somebody who wasn't in the fight. */
export function winnerOfFight({ winnerMap }: Pick<Fought, 'winnerMap'>, { id, userId1, userId2 }: Fight): number {
  const winner = Number(winnerMap.find(({ key }) => Number(key) === id)?.value ?? 0);
  return winner === userId1 || winner === userId2 ? winner : 0;
}

/** How many fights each side has won. */
export function scoreOf(match: Fought): [number, number] {
  const won = (side: 'userId1' | 'userId2') =>
    match.list.filter((fight) => fight[side] !== 0 && winnerOfFight(match, fight) === fight[side]).length;
  return [won('userId1'), won('userId2')];
}
