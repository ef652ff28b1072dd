/** The stored teams of the camp towers and the nightmare tower. */
import type { DeployInfo } from '../../../schema/types.ts';
import { MAIN_TALISMANS } from '../../lineup/record.ts';

/** Stands for a team without talismans in requests and records. It doesn't take those of the main line-up. */
export const NO_TALISMANS = MAIN_TALISMANS;

const NO_TEAM: DeployInfo = {
  formationId: 0,
  formationMsg: '',
  heroRaceEffect: '',
  heroSupportId: 0,
  saveTalisman: '',
  dressAppliance: 0,
};

/** A record as the client keeps it: a missing record is an empty team, and no talismans are "". */
export const storedTeam = (record: DeployInfo = NO_TEAM): DeployInfo =>
  record.saveTalisman === NO_TALISMANS ? { ...record, saveTalisman: '' } : record;

/** All heroes in these teams, in the form in which `setDefendDmbl` keeps them from being converted into shards. */
export const heldHeroes = (teams: readonly DeployInfo[]): string =>
  teams
    .map(({ formationMsg }) => formationMsg)
    .filter(Boolean)
    .join('#');
