/*
 * Starts the game, once olderPhones has run before the other modules.
 */
import './engine/olderPhones.ts';
import { openGame } from './login/openGame.ts';

void openGame();
