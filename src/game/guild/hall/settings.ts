import type { Requests } from '../../../schema/types.ts';

/** The settings of a guild that its leader can change. */
export type GuildSettings = Partial<Requests[31717]>;

/** Ours: the numbers by which the request's `type` names the settings to change. */
export const settingKind = { name: 1, mark: 2, audit: 3, power: 4, welcome: 5, colour: 8 } as const;

/** The settings without words, which the player confirms together. */
export const PLAIN_SETTINGS = [settingKind.audit, settingKind.power, settingKind.welcome, settingKind.colour].join('#');
