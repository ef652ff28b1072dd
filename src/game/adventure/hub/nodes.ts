import type { Scenes } from '../../../../generated/scenes/fields.ts';

/** The nodes of the idle map. */
export type Hub = Scenes['Adventure/Adventure'];
