/** With what the bag opens the equipment panel: a piece that nobody wears, or one of a hero outside the line-up. */
export const bagEntry = { unworn: 1, reserveHero: 2 } as const;
