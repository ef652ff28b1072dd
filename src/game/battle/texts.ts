/**
 * Holds the battle's fixed Chinese wording for rounds and missing targets.
 */
export const texts = {
  DI: '第',
  HUIHE: '回合',
  FIGHT0: '没有可以攻击的目标',
} as const;
