import type { HeroInfo } from './HeroInfo.ts';

declare module '../../core/Message.ts' {
  interface EventData {
    HERO_UPLV_SUCCESS: number;
    HERO_SOAR_SUCCESS: HeroInfo;
    HERO_WORLD_SUCCESS: { classLv: number; info: HeroInfo };
    HERO_WORLD_RESSUCCESS: { classLv: number; info: HeroInfo };
    /** `type` is 1 for half-immortal, 2 for immortal. */
    PLAY_DENGXIAN_ANI: { heroId: number; info: HeroInfo; type: 1 | 2 };
    DENGXIAN_RUSH_BTN: number;
    HERO_BANXIAN_SUCCESS: { heroId: number; info: HeroInfo };
    HERO_DENGXIAN_TASK: { taskId: number; info: HeroInfo };
    HERO_DENGXIAN_SKILL_LOCK: { info: HeroInfo };
    HERO_DENGXIAN_SKILL: HeroInfo;
  }
}

export const events = [
  /** The list of the player's heroes has come, or has changed. */
  'HERO_GETMSG_SUCCESS',
  /** The red dots of heroes may have changed. */
  'RUSH_HERO_RED',
  /** A hero's attributes have been computed anew. */
  'RUSH_HERO_POWER',
  /** The heroes' places in the ranking of all servers have changed. */
  'HERO_RANKS',
  'RUSH_PLAYER_POWER',
  /** The power of the player and of all his heroes has been computed silently, as after a login. */
  'INIT_POWEROVER',
  /** A hero has gained levels or broken through: his id. */
  'HERO_UPLV_SUCCESS',
  'HERO_STAR_SUCCESS',
  'HERO_SOAR_SUCCESS',
  'HERO_WORLD_SUCCESS',
  /** A hero's world route is back at its start. */
  'HERO_WORLD_RESSUCCESS',
  /** A hero has become half-immortal or immortal. */
  'PLAY_DENGXIAN_ANI',
  /** The ceremony of an ascension is over. */
  'HERO_BANXIAN_SUCCESS',
  /** A hero has reached the last point of a route's map. */
  'PLAY_DUJIE_ANI',
  /** The star-up screen is to show another page. */
  'DENGXIAN_RUSH_BTN',
  /** The award of an ascension task is claimed. */
  'HERO_DENGXIAN_TASK',
  /** A hero's skill slot of ascension has opened. */
  'HERO_DENGXIAN_SKILL_LOCK',
  /** A skill was chosen for such a slot. */
  'HERO_DENGXIAN_SKILL',
  /** The player has chosen other materials for a hero's next star or ascension step. */
  'RUSH_STAR_COST_PANEL',
  'HERO_SKIN_SELECT',
  /** A skin was activated or put on, or its time is over. */
  'HERO_SKIN_ACTORWEAR',
];
