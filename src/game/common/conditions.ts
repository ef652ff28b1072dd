/**
 * What tasks count, and how a report of the task feed moves them.
 * Ours: all the numbers. The column `taskCondition` of the design tables has the same.
 */
import { ParseData1 } from '../../core/parse.ts';

/** Reported with how many of the counted things an action has produced. */
const amounts = {
  SPEED_FIGHT: 3,
  HANGUP_AWARD: 4,
  ARENA_COUNT: 5,
  ARENAALLNUM: 6,
  TOWER_COUNT: 7,
  RONGTIANTA_OK: 8,
  TONGTIANTASAODANG: 9,
  WEIPAI_COUNT: 10,
  MAKEEQUIP_COUNT: 12,
  FRIEND_SEND: 14,
  ADD_FRIEND: 15,
  WORDINFO: 16,
  /** Purchases in the shops whose goods the server deals. */
  SHOP_COUNT: 17,
  YUNYOU_COUNT: 18,
  YUNYOUSHOP_UPDATA: 19,
  DAILY_COPY: 20,
  MEIRIFUBEN: 21,
  DUNJIA_COUNT: 22,
  PENGLAIQIYV: 23,
  ADDGUILD: 24,
  GANGS_MAKE: 25,
  GANGSBOOS_COUNT: 26,
  MENGPAISHIWU: 27,
  GONGCHENGNUM: 28,
  KUAFU_BOSS: 29,
  KUAFUJINGJICHANG: 30,
  HERO_TUPO: 31,
  HERO_LVCOUNT: 32,
  HERO_REFINE: 33,
  SHIUIT_HEROREN: 34,
  HEROSL_COUNT: 35,
  WUJINGCHUANSHUO: 36,
  WANGRIZHIYING: 37,
  MENGJINGLIJIE: 38,
  XIULUOPASS: 39,
  CAPTIVE_COUNT: 40,
  WUXINGZHAOMU_COUNT: 41,
  ZHENGYINGZHAOMU: 42,
  XUNBAO_COUNT: 43,
  GAOJIXUNBAO: 44,
  CHONGZHI_NUM: 46,
  LEIJICHONGZHI: 47,
  COST_INGON: 48,
  ZHAOCAIJINBAO_COUNT: 49,
  RICHANGHUOYUE: 50,
  DAY_LOGIN: 51,
  QIRIMUBIAO: 52,
  EQUIPNUM: 53,
  EQUIP_ADD: 54,
  EQUIP_LV: 55,
  FABAOQIANGHUA: 56,
  ZSSQDJ: 57,
  ZHENGBASAI: 60,
  ZDZHENGBAJC: 61,
  ZDZHENGBACD: 62,
  ZDZHENGBALT: 63,
  WZDFS_CAI: 64,
  WZDFS_CAISUCCESS: 65,
  WZDFS_FIGHT: 66,
  WZDFS_CHAT: 67,
} as const;

/** Reported with the level that the player has reached. */
const levels = { MAOXIAN_LEVEL: 1, SECERT_CLASS: 70, YUJIEPASS: 71 } as const;

/** Reported once for each thing, with its quality. A task counts the things of exactly its own quality. */
const qualities = { WEIPAI_QCOUNT: 11, MAKEEQUIPQUALITY_NUM: 13 } as const;

/** Reported with 1 when a state may have changed, which is then read anew. They are never added up. */
const signals = {
  USER_LV: 2,
  JIHUOZHAOJIYUEKA: 45,
  WUSHENDIANNUM: 58,
  POWER_USER: 80,
  STATE_LV: 81,
  TOWEER_LV: 82,
  HERO_LV: 83,
  HERO_STAR: 84,
  HEROQUALITY_NUM: 85,
  HERO_NUMUP: 86,
  EQUIP_DRESS: 87,
  SHENBING_NUM: 88,
  SHENGWU_NUM: 89,
  TALISMAN: 90,
  ZUOQISHULIANG: 91,
  MAOXIANTOUZI: 92,
  ARENA_SCPRE: 93,
  CHUANGJUESHIJIAN: 94,
} as const;

/** The conditions of tasks, as `taskCondition` of `taskConfig` names them. */
export const TaskDataMsg = { ...amounts, ...levels, ...qualities, ...signals } as const;

export type Meaning = 'amount' | 'level' | 'quality' | 'signal';

const meaning = (group: object, it: Meaning) =>
  Object.values(group).map((condition: number) => [condition, it] as const);
const meanings = new Map([
  ...meaning(levels, 'level'),
  ...meaning(qualities, 'quality'),
  ...meaning(signals, 'signal'),
]);

/** What the number in a report of a condition is. */
export const meaningOf = (condition: number): Meaning => meanings.get(condition) ?? 'amount';

/** The parameter is a level, a quality or a number of stars, where the condition has one. */
export type Pair = [parameter: number, target: number];

/** Reads `conditionNum`. */
export function pairOf(conditionNum: string): Pair {
  const [parameter, target] = ParseData1(conditionNum, ':');
  return parameter === undefined || target === undefined ? [0, 0] : [parameter, target];
}

/** For the tasks of activities: one whose `conditionNum` names no target is never reached. */
export const isReached = ({ conditionNum }: { conditionNum: string }, progress: number): boolean =>
  progress >= (ParseData1(conditionNum, ':')[1] ?? Infinity);
