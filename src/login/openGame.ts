import startScenes from '../../generated/scenes/start.json';
import { readSettings, settings } from '../core/deploy.ts';
import { hooks } from '../core/hooks.ts';
import { loader } from '../engine/Loader.ts';
import { picturesPending } from '../engine/pictures.ts';
import { Screen } from '../engine/Screen.ts';
import { addScenes, type SceneSpec } from '../engine/scene.ts';
import { stage } from '../ui/stage.ts';
import { hookTaps } from '../ui/tapHook.ts';
import { gamePage } from './gamePage.ts';
import { LoginAgain } from './LoginAgain.ts';
import { Main } from './Main.ts';
import { restoreFit } from './screenFit.ts';
import { TxtLogin } from './texts.ts';
import './channel/SDKBTMEROLKVET.ts';
import './LogInService.ts';
import './UserService.ts';

const SCENERY = 'HtmlRes/logoImg_BTMEROL.jpg';

/** Opens the game in its page. */
export async function openGame(): Promise<void> {
  try {
    await readSettings();
  } catch (error) {
    console.error('No settings:', error);
    gamePage.say(TxtLogin.NO_START);
    return;
  }
  restoreFit();
  loader.base = settings.resources;
  // The largest picture of the first screen is on its way while the graphics card gets ready.
  loader.load(SCENERY, { priority: 0 });
  addScenes(startScenes as Record<string, SceneSpec>);
  hooks.connectionLost = LoginAgain.show;
  const screen = await Screen.open(document.getElementById('game')!, stage);
  hookTaps();
  new Main(screen).onConfigLoaded();
  screen.start();
  Object.assign(window, { stage, isSettled: () => !picturesPending() });
}
