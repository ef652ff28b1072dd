/** Who holds a stage's recorded clears: other players, but the latest is the player's own once he has passed it. */
import { crowd, type Player, Random } from '../../area.ts';
import { faceOf } from '../common/faces.ts';
import { fightersOf } from '../hero/others.ts';
import { heroesIn, ownFighters } from '../hero/own.ts';
import { mainLineup } from '../lineup/lineups.ts';
import { personOf } from '../social/people.ts';

/** The kinds of recorded clears, with the numbers that the client's texts have for them. */
export const clearKind = { leastPower: 2, fastest: 3, latest: 4 } as const;
/** Each kind's holder is picked from these places of `crowd`, in which the strongest come first. */
const PLACES = { [clearKind.leastPower]: [30, 45], [clearKind.fastest]: [0, 8], [clearKind.latest]: [8, 30] } as const;

export function holderOf(player: Player, stage: number, type: number, isPassed: boolean) {
  if (type === clearKind.latest && isPassed) return faceOf(player, player.userId);
  const random = new Random(`${stage} ${type}`);
  const [from, to] = PLACES[type as keyof typeof PLACES];
  return faceOf(player, crowd[random.between(from, to)]!.userId);
}

/** The heroes with whom somebody has passed a stage. */
export const teamFor = (player: Player, userId: number) =>
  userId === player.userId ? ownFighters(player, heroesIn(player, mainLineup(player))) : fightersOf(personOf(userId));
