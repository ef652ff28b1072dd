/** The page that shows the game in a frame on a desktop, and sends phones to the game's own page. */
import { blockFor, frameStyle, isPhone, page } from './frame.ts';
import { GAME_PAGE, readPageSettings } from './settings.ts';

const WARNING = '你正在使用的浏览器有可能会出现乱码、黑屏、卡顿等异常，建议使用360极速、搜狗高速、谷歌、火狐等浏览器';
const TIP_STYLE =
  'border: 8px solid #fff;border-radius: 8px;margin: 10px auto 0;max-width: calc(100% - 16px);max-height: calc(100% - 62px);width:976px; height:600px;';

declare global {
  interface Window {
    isBlockGame: boolean;
  }
}

const frame = document.getElementById('game') as HTMLIFrameElement;
const browser = { userAgent: navigator.userAgent, platform: navigator.platform, hasWorkers: 'Worker' in window };
let phoneParameter = '';

function setGameStyle(): void {
  if (isPhone(browser, location.search, phoneParameter)) {
    location.replace(GAME_PAGE + location.search);
    return;
  }
  frame.src ||= GAME_PAGE + location.search;
  const { body, documentElement } = document;
  frame.style.cssText = frameStyle({
    width: innerWidth || body.clientWidth || documentElement.clientWidth || 320,
    height: innerHeight || body.clientHeight || documentElement.clientHeight || 568,
  });
}
function showTip(page: string): void {
  frame.style.cssText = TIP_STYLE;
  frame.src = page;
}

document.body.style.background = page.background;
const block = blockFor(browser, Boolean(page.playinIE11));
window.isBlockGame = block !== undefined;
if (block === 'warning') alert(WARNING);
if (block === 'tip') document.getElementById('bar')!.style.display = 'block';
else {
  setGameStyle();
  addEventListener('resize', setGameStyle);
}
document.getElementById('parentBox')?.remove();

// The game already loads without the settings. If they can't be read, its own page tells the player what is wrong.
const settings = await readPageSettings().catch(() => undefined);
phoneParameter = settings?.phoneParameter ?? '';
if (block !== 'tip') setGameStyle();
else if (settings?.browserTip) showTip(settings.browserTip);
