/** Runs beside the built game, once the player has arrived. `fullGame.ts` measures how long its functions take. */
import { classOf, getInstance } from '../../../src/core/registry.ts';
import { SocketControl } from '../../../src/core/SocketControl.ts';
import { picturesPending } from '../../../src/engine/pictures.ts';
import { redDots } from '../../../src/game/city/bars/redDots.ts';
import { isWaitingAt, type Place, places } from '../../../src/game/city/places.ts';
import { hasAnyRedDot, heroRedDots } from '../../../src/game/hero/redDots.ts';
import { type BaseControl, hasRedDot } from '../../../src/ui/BaseControl.ts';
import { CITY } from '../../../src/ui/mainViews.ts';
import { BaseSmallPanel } from '../../../src/ui/views/BaseSmallPanel.ts';
import type { BaseView } from '../../../src/ui/views/BaseView.ts';
import { allControls, closeAnyView, openAnyView, sampleFor } from '../../support/anyView.ts';

declare global {
  interface Window {
    deeds: typeof deeds;
    /** Lets the game take one step and draw it. */
    nextFrame(): void;
  }
}

/** A window fills itself in the frame after it has arrived, and its lists in the one after that. */
const FRAMES_TO_SHOW = 3;

let controls: BaseControl[] = [];
let next: { name: string; control: BaseControl | undefined; sample: unknown };
let view: BaseView | undefined;

function frames(count: number): void {
  for (let i = 0; i < count; i++) window.nextFrame();
}
async function replies(): Promise<void> {
  while (!SocketControl.isIdle) await new Promise((resolve) => SocketControl.socket.once('message', resolve));
}

/** Works out every red dot, though the bars would stop at the first that is lit. */
function askEveryDot(): void {
  for (const ask of Object.values(redDots)) ask();
  for (const place of Object.keys(places)) isWaitingAt(place as Place);
  for (const control of controls) hasRedDot(control);
  getInstance('ActivityControl').initRed();
  for (const hero of getInstance('HeroService').heroInfo) {
    hasAnyRedDot(hero);
    if (!hero.getIsBattle()) continue;
    hero.getStarScreenRed();
    for (const ask of Object.values(heroRedDots)) ask(hero);
  }
}

/** Opens the chosen view. That of a feature comes with its tabs and their red dots, as after a tap. */
function openNext(): BaseView | undefined {
  const { name, control, sample } = next;
  const type = classOf(name);
  if (!control || type.prototype instanceof BaseSmallPanel || sample instanceof type) {
    return openAnyView(name, control, sample);
  }
  getInstance('ViewControl').addPanel<never>(control, sample as never);
  return control.view?.stage ? control.view : openAnyView(name, control, sample);
}

const deeds = {
  frames,
  begin(declared: readonly { name: string }[]): void {
    controls = allControls(declared);
  },
  dots(passes: number): void {
    for (let i = 0; i < passes; i++) askEveryDot();
  },
  choose(name: string): void {
    const control = controls.find(({ uiView }) => uiView === name);
    next = { name, control, sample: sampleFor(name, control) };
  },
  /** Opens the chosen view, until it is drawn with the server's answers. */
  async open(): Promise<void> {
    view = openNext();
    frames(1);
    await replies();
    frames(FRAMES_TO_SHOW - 1);
  },
  async loadPictures(): Promise<void> {
    do {
      frames(1);
      await new Promise((resolve) => setTimeout(resolve, 5));
    } while (picturesPending());
  },
  async backToCity(): Promise<void> {
    await replies();
    if (view) closeAnyView(view);
    getInstance('ViewControl').setMainView(CITY);
    frames(2);
    await replies();
  },
};
window.deeds = deeds;
