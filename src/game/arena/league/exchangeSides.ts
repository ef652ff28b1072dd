import type { ArenaFightMsgInfo, BackFightHeroInfo } from '../../../schema/types.ts';
import { type Camp, LEAD_IDS } from '../../battle/core/vocabulary.ts';

/** A lead is known by the id of his camp: under the other one he would stand on the field as a hero. */
const movedTo = (camp: Camp, team: readonly BackFightHeroInfo[]): BackFightHeroInfo[] =>
  team.map((it) => (it.id === LEAD_IDS[camp ? 0 : 1] ? { ...it, id: LEAD_IDS[camp] } : it));

/** A recorded fight with the defender as the attacker. */
export const exchangeSides = (it: ArenaFightMsgInfo): ArenaFightMsgInfo => ({
  ...it,
  userId: it.beUserId,
  niceName: it.beNiceName,
  sexId: it.beSexId,
  fashion: it.beFashion,
  beUserId: it.userId,
  beNiceName: it.niceName,
  beSexId: it.sexId,
  beFashion: it.fashion,
  teamList: movedTo(0, it.beTeamList),
  rideMount: it.beRideMount,
  beTeamList: movedTo(1, it.teamList),
  beRideMount: it.rideMount,
});
