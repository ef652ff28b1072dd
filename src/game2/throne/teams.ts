/** The three teams with which the throne war and the throne peak are fought. */
import type { TeamFields } from '../../game/lineup/draft/team.ts';
import type { DeployInfo } from '../../schema/types.ts';

/** The most heroes in each team. The server names its teams by them. */
export const TEAM_SIZES = [2, 3, 5] as const;

/** As requests carry them. */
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
