/** One thing of a gallery, as it is now. */
export interface GalleryEntry {
  id: number;
  name: string;
  quality: number;
  icon: string;
  /** Path of its skeleton. */
  figure: string;
  /** `isUsed`: worn, ridden or deployed. */
  owned?: { lv: number; stars: number; power: number; isUsed: boolean } | undefined;
  fragments: { held: number; need: number };
  /** Where it comes from: rows of `skipConfig`. */
  ways: readonly number[];
  isRed: boolean;
}

/** Where the player is in a gallery. Its service keeps this, so that the screen opens as it was left. */
export interface GallerySelection {
  /** 0: none yet. */
  sel_id: number;
  /** 0: the cards of all things; 1: the pages of the selected one. */
  isView: number;
  /** How far the icons and the cards are scrolled. */
  selX: number;
  cardSelX: number;
}

export const newSelection = (): GallerySelection => ({ sel_id: 0, isView: 0, selX: 0, cardSelX: 0 });

export const canUnlock = ({ owned, fragments: { held, need } }: GalleryEntry): boolean =>
  !owned && need > 0 && held >= need;
