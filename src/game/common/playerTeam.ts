/** Teams of players, in the team arena and the team cup. */
export const TEAM_SIZE = 3;
/** The duty of who leads one. */
export const CAPTAIN = 1;
