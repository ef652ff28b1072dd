/**
 * What a thing is: the second number of its element "id:type:num" in awards and costs.
 * Ours: 9 to 12, 14, 15, 18, 24, 43, 49 and 50.
 */
export const itemType = {
  currency: 1,
  exp: 2,
  prop: 5,
  equip: 6,
  hero: 7,
  heroShard: 8,
  talisman: 9,
  talismanShard: 10,
  mount: 11,
  mountShard: 12,
  relic: 13,
  relicShard: 14,
  child: 15,
  activeness: 16,
  guildAffair: 17,
  childShard: 18,
  dailyPass: 19,
  die: 22,
  /** Spent in the claw machine. */
  clawBadge: 24,
  soul: 30,
  boardToken: 36,
  trialPass: 37,
  heroPass: 38,
  childEquipShard: 39,
  childEquip: 40,
  machine: 42,
  machinePart: 43,
  starEquip: 44,
  totem: 46,
  totemShard: 47,
  totemPass: 49,
  /** Fragments and whatever else only the recipe event counts. */
  recipeThing: 50,
  /** Never shown. */
  hidden: 100,
} as const;
