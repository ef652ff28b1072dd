/** The flag of the player's own guild, or that of any other. */
export const flagOf = (isOwn: boolean): string => `Defense/qi${isOwn ? 1 : 2}.png`;

/** Cities have a picture for each of four levels. */
export const cityPicture = (lv: number): string => `Defense/cityMap/defense_city${Math.min(Math.max(lv, 1), 4)}.png`;
