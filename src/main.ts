import { openGame } from './login/openGame.ts';

void openGame();
