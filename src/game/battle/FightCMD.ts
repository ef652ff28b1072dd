const types = {
  /** Checkpoints of the idle adventure. This number is sent to the server. */
  ADVENTURE: 1,
  TOWER: 2,
  /** The four camp towers. */
  TOWER2: 3,
  TOWER3: 4,
  TOWER4: 5,
  TOWER5: 6,
  /** Nightmare tower. */
  TOWER6: 7,
  ARENA: 8,
  PLAY_BACK_ARENA: 9,
  /** Replay of the ranked league. */
  PAI_WEI_LIAN_SAI: 10,
  /** Contest for official posts. */
  OFFICEPOST: 11,
  /** Cross-server arena, and its replay. */
  KUAFUJINGJI: 12,
  KUAFUJJ_FIGHT1: 13,
  /** Six-ring arena. */
  LIUDAOLEITAI: 14,
  LIUDAOLEITAI_RECORD: 15,
  /** Peak contest, and its replay. */
  DAINFENGJINGJI: 16,
  JUEZHANDIANFENGHUIFANG: 17,
  /** Points of the secret realm. */
  SECRET: 18,
  SERVER_BOSS: 19,
  SHURA_FIGHT: 20,
  /** Star-picking boss. */
  ZHAIXINGQITAN: 21,
  /** Daily dungeons. */
  DAYCOPY: 22,
  /** Staged trial. */
  QIMENDUNJIA: 23,
  /** Boss challenge of an activity. */
  CHALLENG_TRIAL: 24,
  /** Layered treasure dungeon. */
  XIANGONG_FIGHT: 25,
  HEROMEMORY_PAST: 26,
  HEROMEMORY_DREAMWITHROB: 27,
  HEROMEMORY_DREAMWITHROB_RECORD: 28,
  HERO_TRIAL: 29,
  HERO_TRIAL_RECORD: 30,
  HEROES_TRIED: 31,
  HEROES_TRIED_RECORD: 32,
  /** Purgatory trial, and the camp trial. */
  LIANYUTRIAL: 33,
  LIANYUTRIAL_CAMP: 34,
  TEAMARENA: 35,
  TEAMARENA_RECORD: 36,
  /** Replays of the cross-server knockout. */
  ZHENGBASAI_FIGHT: 37,
  ZHENGBASAI_FIGHT1: 38,
  GUILD_BOSS: 39,
  GUILD_BATTLE: 40,
  /** Replay of the sect tournament. */
  GUILDYANWURECORD: 41,
  /** City war: the city, and its beast. */
  DEFENSE_FIGHT: 42,
  DEFENSE_DOGZ_FIGHT: 43,
  /** Couple dungeon. */
  ME_FIGHT: 44,
  /** Random events in the city. */
  MAIN_EVENT: 45,
  /** Imperial city contest, and its replay. */
  HUANGCHENGZHENGBA: 46,
  HUANGCHENGZHENGBAHUIFANG: 47,
  /** Throne war. */
  WANGZUOZHENGBA: 48,
  THRONEPEAKRECORD: 49,
  /** Replay of the team cup. */
  TEAMZBSRECORD: 50,
  /** Floors of the star temple, and their replays. */
  ZIWEISEHNDIAN: 51,
  ZIWEISHENDIANHUIFANG: 52,
  ZIWEISHENDIANHUIFANG1: 53,
  /** Endless boss of the star temple, and its replays. */
  WUJINEHNDIAN: 54,
  WJSDHUIFANG: 55,
  WJSDHUIFANG1: 56,
  /** Beacon cities. */
  FIRE_CITY: 57,
  /** Draft relay. */
  TXBWFIGHT: 58,
  /** Wave event. */
  XIANJIEMIZONG: 59,
  /** Demonstrations: of a hero in the codex, of a recommended line-up. */
  ATLAS: 60,
  RECOMMEND_BATTLE: 61,
  /** A fight rebuilt from a debugging dump. */
  TEST1: 62,
} as const;

const RECORD_TYPES: readonly number[] = [
  types.PLAY_BACK_ARENA,
  types.JUEZHANDIANFENGHUIFANG,
  types.PAI_WEI_LIAN_SAI,
  types.HERO_TRIAL_RECORD,
  types.HEROMEMORY_DREAMWITHROB_RECORD,
  types.HEROES_TRIED_RECORD,
  types.ZHENGBASAI_FIGHT,
  types.ZHENGBASAI_FIGHT1,
  types.KUAFUJJ_FIGHT1,
  types.TEAMARENA_RECORD,
  types.THRONEPEAKRECORD,
  types.GUILDYANWURECORD,
  types.TEAMZBSRECORD,
  types.HUANGCHENGZHENGBAHUIFANG,
  types.ZIWEISHENDIANHUIFANG,
  types.ZIWEISHENDIANHUIFANG1,
  types.WJSDHUIFANG,
  types.WJSDHUIFANG1,
  types.LIUDAOLEITAI_RECORD,
];

/** The kinds of fight, and in `RECORD_TYPES` those that replay a record. `enterFightType` says what each does. */
export const FightCMD = { ...types, RECORD_TYPES };
