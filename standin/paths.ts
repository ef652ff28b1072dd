/** What a development server has to leave to the stand-in: requests whose path begins like this. */
export const standinPaths = [
  '/settings.json',
  '/shell.js',
  '/res/',
  '/login/',
  '/channel/',
  '/game/',
  '/tavex_log/',
  '/sdkh5activity/',
  '/receive/',
  '/test/',
];

/** Stands in every page's head before all other scripts, as a phone puts its shell in front of the game. */
export const shellTag = '<script src="/shell.js"></script>';
