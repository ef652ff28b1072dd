/** Teams of players, in the team arena and the team cup. */
export const TEAM_SIZE = 3;
/** The `duty` of a team's leader. */
export const CAPTAIN = 1;
