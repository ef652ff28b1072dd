import startScenes from '../../generated/scenes/start.json';
import { setTimeZone } from '../core/calendar.ts';
import { readSettings, settings } from '../core/deploy.ts';
import { hooks } from '../core/hooks.ts';
import { SocketControl } from '../core/SocketControl.ts';
import { loader } from '../engine/Loader.ts';
import { picturesPending } from '../engine/pictures.ts';
import { Screen } from '../engine/Screen.ts';
import { addScenes, type SceneSpec } from '../engine/scene.ts';
import { storeNow } from '../engine/storage.ts';
import { stage } from '../ui/stage.ts';
import { fillIn } from '../ui/TipsControl.ts';
import { hookTaps } from '../ui/tapHook.ts';
import { reportErrors } from './channel/errorReports.ts';
import { gamePage } from './gamePage.ts';
import { LoginAgain } from './LoginAgain.ts';
import { Main } from './Main.ts';
import { restoreFit } from './screenFit.ts';
import { TxtLogin } from './texts.ts';
import './channel/SDKBTMEROLKVET.ts';
import './LogInService.ts';
import './UserService.ts';
import '../ui/LoadUtil.ts';

/** The landscape of the first screen. The page itself has shown it already, so it is loaded from there. */
const SCENERY = 'HtmlRes/logoImg_BTMEROL.jpg';

/** Opens the game in its page. */
export async function openGame(): Promise<void> {
  try {
    await start(document.getElementById('game')!);
  } catch (error) {
    console.error('The game does not start:', error);
    gamePage.fail(TxtLogin.NO_START, fillIn(TxtLogin.NO_START_NOTE, [error instanceof Error ? error.message : '']));
  }
}

async function start(parent: HTMLElement): Promise<void> {
  await readSettings();
  setTimeZone(settings.timeZone);
  restoreFit();
  loader.base = settings.resources;
  loader.ofPage.set(SCENERY, `/res/${SCENERY}`);
  // The largest picture of the first screen is on its way while the graphics card gets ready.
  loader.load(SCENERY, { priority: 0 });
  addEventListener('online', loader.askNow);
  document.addEventListener('visibilitychange', loader.askNow);
  // However a page ends, the browser sends one of these events before.
  document.addEventListener('visibilitychange', storeNow);
  addEventListener('pagehide', storeNow);
  SocketControl.socket.on('open', loader.askNow);
  addScenes(startScenes as Record<string, SceneSpec>);
  hooks.connectionLost = LoginAgain.show;
  reportErrors();
  const screen = await Screen.open(parent, stage).catch((error) => console.error('No WebGL:', error));
  if (!screen) return gamePage.fail(TxtLogin.NO_GRAPHICS, TxtLogin.NO_GRAPHICS_NOTE);
  screen.isCovered = gamePage.isCovering;
  screen.onGraphics = (areThere) =>
    areThere ? gamePage.show() : gamePage.fail(TxtLogin.GRAPHICS_LOST, TxtLogin.GRAPHICS_LOST_NOTE);
  hookTaps();
  new Main(screen).onConfigLoaded();
  screen.start();
  // For the tests that play the game in a browser.
  Object.assign(window, { stage, isSettled: () => !picturesPending() });
}
