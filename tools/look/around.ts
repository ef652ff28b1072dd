/** What the game puts around a scene: bars, back button and tabs of a window, or what dims the screen behind a pop-up. */
import { Image } from '../../src/engine/Image.ts';
import { Label } from '../../src/engine/Label.ts';
import type { Node } from '../../src/engine/Node.ts';
import type { SceneView } from '../../src/engine/scene.ts';
import { sampledView } from './show.ts';

const put = (parent: Node, skin: string, more: object): Image =>
  parent.addChild(Object.assign(new Image(), { skin, ...more }));

/** Cells of lists lie on paper. */
export const addPaper = (frame: Node): void => {
  put(frame, 'PublicSource/listGround.png', { sizeGrid: '16,16,16,16' }).size(frame.width, frame.height);
};

/** Strip with title and currencies, and the tabs of activities that share a panel's tab. */
export function addActivityStrip(page: Node, subTabs: readonly string[]): void {
  page.addChild(sampledView('NavStuffBar/NavStuffBar'));
  for (const [i, text] of subTabs.entries()) {
    const skin = `Activity/activity_subTab_${i ? 0 : 1}.png`;
    const tab = sampledView('Activity/ActivityBtnItem', { x_name: { text }, x_btn: { text: skin } });
    page.addChild(tab).pos(361 - subTabs.length * 65 + i * 130, page.height - 254);
  }
}

/** The bars as they are over an open panel: without the icons and the chat of the city. */
export function addBars(panel: Node, window: readonly string[]): void {
  const bars = sampledView('NavigationBar/NavigationBar') as SceneView & Record<'activitySp' | 'x_home', Node>;
  bars.size(panel.width, panel.height);
  bars.activitySp.visible = false;
  bars.x_home.visible = false;
  panel.addChild(bars);
  const foot = panel.height;
  put(panel, 'PublicImage/btn_public_return.png', { x: 0, y: foot - 190 });
  for (const [i, name] of window.entries()) {
    const x = 720 - 12 - 108 * (window.length - i);
    put(panel, `look/${i ? 'closed' : 'open'}PanelTab/${name}.png`, { x, y: foot - 195 });
    if (i === 0) put(panel, 'look/selection/.png', { x: x - 7, y: foot - 202 });
  }
}

/** In the middle of a taller screen, over what dims it, with the strip that says how to close it. */
export function addPopup(screen: Node, popup: SceneView): void {
  const mask = put(screen, 'PublicImage/img_black_mask80.png', { sizeGrid: '5,5,5,5', x: -5, y: -5 });
  mask.size(screen.width + 10, screen.height + 10);
  screen.addChild(popup).y = (screen.height - popup.height) / 2;
  const frame = popup.getChildAt(0)!;
  const strip = put(popup, 'PublicImage/img_click_cost.png', {
    x: 146,
    y: Math.min(frame.y + frame.height + 30, 1150),
  });
  const words = { text: '点击空白处关闭', fontSize: 20, color: '#ffe9a6', align: 'center', valign: 'middle' };
  strip.addChild(Object.assign(new Label(), words)).size(427, 33);
}
