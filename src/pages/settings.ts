/** What the pages in front of the game find in the settings beside them. */
export interface PageSettings {
  /** Address of the service that counts arrivals. */
  reportService: string;
  appid: string;
  /** With this parameter and the value "true" in its address, a desktop counts as a phone. */
  phoneParameter: string;
  /** Tells the player which browser to use. */
  browserTip: string;
}

export async function readPageSettings(): Promise<PageSettings> {
  const reply = await fetch('/settings.json', { cache: 'no-cache' });
  return ((await reply.json()) as { pages: PageSettings }).pages;
}

/** The game's own page. */
export const GAME_PAGE = 'tavex.html';
