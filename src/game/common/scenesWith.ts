import type { Scenes } from '../../../generated/scenes/fields.ts';

/** The names of the scenes that have the nodes of a piece. */
export type SceneWith<Nodes> = { [K in keyof Scenes]: Scenes[K] extends Nodes ? K : never }[keyof Scenes];
