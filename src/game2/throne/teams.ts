/** The three teams with which the throne war and the throne peak are fought. */
import type { TeamFields } from '../../game/lineup/draft/team.ts';
import type { DeployInfo } from '../../schema/types.ts';

/** How many heroes each team holds at most. The server's names for the teams come from these numbers. */
export const TEAM_SIZES = [2, 3, 5] as const;

/** The three teams as fields of a request. */
export const writeThreeTeams = ([two, three, five]: readonly TeamFields[]) => ({
  twoFormationId: two?.formationId ?? 1,
  twoFormationMsg: two?.formationMsg ?? '',
  threeFormationId: three?.formationId ?? 1,
  threeFormationMsg: three?.formationMsg ?? '',
  fiveFormationId: five?.formationId ?? 1,
  fiveFormationMsg: five?.formationMsg ?? '',
});

type SavedTeams = Partial<Record<`deployModel${'Two' | 'Three' | 'Five'}`, DeployInfo | undefined>>;
export const readThreeTeams = ({ deployModelTwo, deployModelThree, deployModelFive }: SavedTeams) =>
  [deployModelTwo, deployModelThree, deployModelFive] as const;
