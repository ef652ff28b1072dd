import type { HeroInfo } from './HeroInfo.ts';

declare module '../../core/Message.ts' {
  interface EventData {
    HERO_UPLV_SUCCESS: number;
    HERO_SOAR_SUCCESS: HeroInfo;
    HERO_WORLD_SUCCESS: { classLv: number; info: HeroInfo };
    HERO_WORLD_RESSUCCESS: { classLv: number; info: HeroInfo };
    /** `type` is 1 for half-immortal, 2 for immortal. */
    PLAY_DENGXIAN_ANI: { heroId: number; info: HeroInfo; type: 1 | 2 };
  }
}

export const events = [
  /** The list of the player's heroes is current. */
  'HERO_GETMSG_SUCCESS',
  /** The red dots of heroes may have changed. */
  'RUSH_HERO_RED',
  /** The attributes of a hero are new. */
  'RUSH_HERO_POWER',
  'RUSH_PLAYER_POWER',
  /** The player's power has been counted after a login. */
  'INIT_POWEROVER',
  /** A hero has gained levels or broken through: his id. */
  'HERO_UPLV_SUCCESS',
  'HERO_STAR_SUCCESS',
  'HERO_SOAR_SUCCESS',
  'HERO_WORLD_SUCCESS',
  /** A hero's world route is back at its start. */
  'HERO_WORLD_RESSUCCESS',
  /** A hero has ascended. */
  'PLAY_DENGXIAN_ANI',
];
