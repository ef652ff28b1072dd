/** The stored teams of the camp towers and the nightmare tower. */
import type { DeployInfo } from '../../../schema/types.ts';
import { MAIN_TALISMANS } from '../../lineup/record.ts';

/** In a request or a record: the team has no talismans. It never takes those of the main line-up. */
export const NO_TALISMANS = MAIN_TALISMANS;

const NO_TEAM: DeployInfo = {
  formationId: 0,
  formationMsg: '',
  heroRaceEffect: '',
  heroSupportId: 0,
  saveTalisman: '',
  dressAppliance: 0,
};

/** A record as it is kept: a missing one is an empty team, and no talismans are an empty text. */
export const storedTeam = (record: DeployInfo = NO_TEAM): DeployInfo =>
  record.saveTalisman === NO_TALISMANS ? { ...record, saveTalisman: '' } : record;

/** Everybody in these teams, as the owned heroes take it to keep them from being converted into shards. */
export const heldHeroes = (teams: readonly DeployInfo[]): string =>
  teams
    .map(({ formationMsg }) => formationMsg)
    .filter(Boolean)
    .join('#');
