/** For tests: a game that has just begun, and features to fill it with. */
import game from '../../generated/scenes/game.json';
import start from '../../generated/scenes/start.json';
import { getInstance, instanceArr, register, registerView } from '../../src/core/registry.ts';
import { Table } from '../../src/core/Table.ts';
import { addScenes, type SceneSpec } from '../../src/engine/scene.ts';
import { timer } from '../../src/engine/timer.ts';
import type { ActivityMsg } from '../../src/ui/activity/ActivityMsg.ts';
import { BaseControl } from '../../src/ui/BaseControl.ts';
import { type ControlName, offers } from '../../src/ui/offers.ts';
import type { ViewControl } from '../../src/ui/ViewControl.ts';
import { BaseSmallPanel } from '../../src/ui/views/BaseSmallPanel.ts';
import { BaseView } from '../../src/ui/views/BaseView.ts';
import '../../src/ui/activity/ActivityControl.ts';
import '../../src/ui/panels/PanelControl.ts';
import '../../src/ui/ViewControl.ts';
// Whether a feature is open depends on the age of the server.
import '../../src/login/server/SelectServiceService.ts';

addScenes({ ...(start as Record<string, SceneSpec>), ...(game as unknown as Record<string, SceneSpec>) });
const full = { width: 720, height: 1280, nodes: [] };
addScenes({ 'Test/Window': full, 'Test/TipA': full, 'Test/TipB': full });

/** What windows were opened with, in order. */
export const opened: unknown[] = [];

class Window extends BaseView {
  constructor() {
    super('Test/Window');
  }
  override init(data: unknown): void {
    opened.push(data);
  }
}
registerView('TestWindow' as never, Window as never);

export class Feature extends BaseControl {
  isLocked = false;
  /** Activities with a red dot; 0 is the feature itself. */
  red = new Set<number>();
  constructor() {
    super('TestWindow' as never);
  }
  override isCanOpen(): boolean {
    return !this.isLocked;
  }
  override redHandler(activityId = 0): boolean {
    return this.red.has(activityId);
  }
  get isShown(): boolean {
    return this.view?.stage !== undefined && this.view.visible;
  }
}

/** The main views: battle, idle adventure and city. */
const mainViews = ['FightControl', 'AdPanelControl', 'MainCityControl'] as const;
export const mainView = (name: (typeof mainViews)[number]): Feature => instanceArr.get(name) as Feature;

/** Registers features that behave like any other; `features.shop` has the window of `names.shop`. */
export function makeFeatures<Name extends string>(...given: Name[]) {
  const names = {} as Record<Name, ControlName>;
  const features = {} as Record<Name, Feature>;
  for (const name of given) {
    const key = `${name}Control`;
    names[name] = key as ControlName;
    register(key as never, { [key]: class extends Feature {} }[key] as never);
    Object.defineProperty(features, name, { enumerable: true, get: () => getInstance(key as never) });
  }
  return { names, features };
}

/** The activities that the server has announced. */
export const announced = new Set<number>();
class Announcements {
  idInfo = {};
  getMsgByAcitvityId(activityId: number): ActivityMsg | null {
    return announced.has(activityId) ? ({ activityId } as ActivityMsg) : null;
  }
}

interface World {
  /** Activities by entrance. */
  entrances?: Record<number, number[]>;
  tables?: Parameters<typeof Table.setConfig>[0];
}
/** Begins a game in which the player stands in the city. */
export function beginGame({ entrances = {}, tables = {} }: World = {}): ViewControl {
  Table.setConfig(tables);
  for (const name of mainViews) instanceArr.set(name, new Feature());
  instanceArr.set('AllActivityService', Object.assign(new Announcements(), { idInfo: entrances }));
  const views = getInstance('ViewControl');
  views.start();
  getInstance('ActivityControl').initRed();
  views.setMainView(3);
  timer.flush();
  opened.length = 0;
  return views;
}
export function endGame(): void {
  getInstance('ViewControl').leave();
  timer.flush();
  for (const list of Object.values(offers)) list.length = 0;
  for (const name of ['ActivityControl', 'AllActivityService', ...mainViews]) instanceArr.delete(name);
  for (const it of instanceArr.values())
    if (it instanceof Feature) Object.assign(it, { isLocked: false, red: new Set() });
  announced.clear();
  opened.length = 0;
  Table.setConfig({});
}

export class TipA extends BaseSmallPanel {
  constructor(data?: unknown) {
    super('Test/TipA', data);
  }
}
export class TipB extends BaseSmallPanel {
  constructor(data?: unknown) {
    super('Test/TipB', data);
  }
}
