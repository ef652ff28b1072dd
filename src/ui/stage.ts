import { Stage } from '../engine/Stage.ts';

/** The one stage of the game. */
export const stage = new Stage();
