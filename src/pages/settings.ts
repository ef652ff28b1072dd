/** The settings of the pages in front of the game, as they are where `settings.json` leaves them out. */
const defaults = {
  /** Address of the service that counts arrivals. Without one nobody counts them. */
  reportService: '',
  appid: '',
  /** With this parameter and the value "true" in its address, a desktop counts as a phone. */
  phoneParameter: '',
  /** A page that tells the player which browser to use. */
  browserTip: '',
};
export type PageSettings = typeof defaults;

export async function readPageSettings(): Promise<PageSettings> {
  const reply = await fetch('/settings.json', { cache: 'no-cache' });
  const { pages } = (await reply.json()) as { pages?: Partial<PageSettings> };
  return { ...defaults, ...pages };
}

/** The game's own page. */
export const GAME_PAGE = 'tavex.html';
