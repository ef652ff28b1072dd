interface Fighter {
  userId: number;
  name: string;
  sexId: number;
  fashion: number;
  /** Left out, he is on foot. */
  mountId?: number;
  mountStage?: number;
}

/** The mount that a fighter rides, as records of fights name it. */
export const mountInFight = ({ mountId = 0, mountStage = 0 }: Pick<Fighter, 'mountId' | 'mountStage'>): string =>
  `${mountId}:${mountStage}:0`;

/** How the record of a fight names the attacker, the defender and the winner. */
export const fightNames = (attacker: Fighter, defender: Fighter, winUserId: number) => ({
  userId: attacker.userId,
  niceName: attacker.name,
  sexId: attacker.sexId,
  fashion: attacker.fashion,
  rideMount: mountInFight(attacker),
  beUserId: defender.userId,
  beNiceName: defender.name,
  beSexId: defender.sexId,
  beFashion: defender.fashion,
  beRideMount: mountInFight(defender),
  winUserId,
});
