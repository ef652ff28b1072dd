interface Fighter {
  userId: number;
  name: string;
  sexId: number;
  fashion: number;
}

/** How the record of a fight names the attacker, the defender and the winner. */
export const fightNames = (attacker: Fighter, defender: Fighter, winUserId: number) => ({
  userId: attacker.userId,
  niceName: attacker.name,
  sexId: attacker.sexId,
  fashion: attacker.fashion,
  beUserId: defender.userId,
  beNiceName: defender.name,
  beSexId: defender.sexId,
  beFashion: defender.fashion,
  winUserId,
});
