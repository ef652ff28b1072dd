/** What is done with a prop: the column `type` of its row. */
export const propCategory = {
  /** Gives everything that it holds, as many at once as the player likes. */
  box: 2,
  /** Gives one of several things by chance. */
  luckyBox: 3,
  /** Gives what the player picks. */
  choiceBox: 4,
  /** Hidden: counts for a feature only. */
  counter: 6,
  material: 7,
  /** Opens with a key, which its `cost` names. */
  lockedBox: 8,
  treasureMap: 10,
  leadFashion: 11,
  /** Pays for what else costs money. */
  voucher: 12,
  badge: 13,
  title: 15,
  /** Pieces that make one whole thing once there are enough. */
  pieces: 16,
  /** Stands in the bag right after the props that can be used at once. */
  featured: 20,
  heroSkin: 21,
} as const;

export const notInPropTab: ReadonlySet<number> = new Set([
  propCategory.counter,
  propCategory.material,
  propCategory.badge,
]);

/** Gives things by chance, so the player can see how likely each of them is. */
export const hasOdds = (category: number): boolean =>
  category === propCategory.luckyBox || category === propCategory.treasureMap;
