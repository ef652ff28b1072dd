/** The page to which the channel's links lead: it reports the player's arrival and hands him on to the game. */
import { reportArrival } from './arrival.ts';
import { GAME_PAGE, readPageSettings } from './settings.ts';

/** Milliseconds that a player waits for the report at most. */
const PATIENCE = 2000;

const report = readPageSettings().then((settings) => reportArrival(location.href, settings));
await Promise.race([report, new Promise((resolve) => setTimeout(resolve, PATIENCE))]).catch(console.warn);
location.replace(GAME_PAGE + location.search);
