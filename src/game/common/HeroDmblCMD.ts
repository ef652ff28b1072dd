/** Attack keys count from here, in the order of the modes' names in `ZHUANHUALAB7`. */
export const ATTACK_KEYS_FROM = 1000;

/** The keys of the line-ups. The server knows them by the same numbers. */
export const HeroDmblCMD = {
  // The main line-up and the defences, in the order of their tabs.
  MAOXIAN: 1,
  ARENA: 2,
  KFARENA: 3,
  ZHENGBASAI: 4,
  GUANZHIZD: 5,
  WUBEIMIJING: 6,
  PAIWEILS: 7,
  WANGZUOZZ: 8,
  WANGZUODFS: 9,

  // Attack line-ups, which `FightDmblService` keeps.
  TTTATTACK: 1001,
  JJCATTACK: 1002,
  QXZLATTACK: 1003,
  KFJJCATTACK: 1004,
  WBMJATTACK: 1005,
  MRSLATTACK: 1006,
  GZZDATTACK: 1007,
  WJCSATTACK: 1008,
  MPGFZATTACK: 1009,
  /** The attack line-up of the guild battle, saved without a fight. */
  MPGFZATTACKSAVE: 1010,
  MPSLATTACK: 1011,

  // Line-ups that their modes keep. The keys name them to the machine pop-up and to the guard of hero conversion.
  // Ours: the numbers.
  ZIWEISHENDIANTTACK: 2001,
  MENGPAIYANWU: 2002,
  TONGTIANTAZITA: 2003,
  TONGTIANTAEMENG: 2004,
  XIANJIEMIZONG: 2005,
  HEROZDZBS: 2006,
  HEROFJJJC: 2007,
  HEROFJKFJJC: 2008,
  HEROFJZBS: 2009,
  HEROFJGZZD: 2010,
  HEROFJWBMJ: 2011,
  HEROFJPWLS: 2012,
  HEROFJWZDFS: 2013,
  HEROFJPLQY: 2014,
  HEROFJXLZC: 2015,
  HEROFJYJSL: 2016,
  HEROFJYJSLZY: 2017,
  HEROFJZYSL: 2018,
  HEROFJZYSLZY: 2019,
  HEROFJZDJJC: 2020,
  HEROFJMJLJ: 2021,
  HEROFJXGDB: 2022,
  HEROFJHCZB: 2023,
  HEROFJLDLT: 2024,
  JUEZHANDIANFENG: 2025,
} as const;

export type LineupKey = (typeof HeroDmblCMD)[keyof typeof HeroDmblCMD];

/** The machine request numbers the main line-up and the defences in a way of its own. */
const deployTypes = new Map<number, number>([
  [HeroDmblCMD.MAOXIAN, 0],
  [HeroDmblCMD.ARENA, 1],
  [HeroDmblCMD.WUBEIMIJING, 2],
  [HeroDmblCMD.PAIWEILS, 4],
  [HeroDmblCMD.ZHENGBASAI, 5],
  [HeroDmblCMD.KFARENA, 8],
  [HeroDmblCMD.GUANZHIZD, 11],
  [HeroDmblCMD.WANGZUOZZ, 13],
  [HeroDmblCMD.WANGZUODFS, 14],
]);
export const deployTypeOf = (key: number): number => deployTypes.get(key) ?? key;
