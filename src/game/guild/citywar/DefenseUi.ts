/*
 * Shows the cities of the state in `DefenseService.stateId`, which must be set before the view is
 * built. `init` places the cities, and `addViewHandler` asks the server for their holders; the
 * reply comes back as DEFENSE_UPDATA, whereupon `#refresh` redraws frame and cities and opens a
 * city that was waiting in `jumpId`. Scroll position, visible width and the open flag also lie in
 * the service.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { DefenseCityItem } from './DefenseCityItem.ts';
import { leaveMaps, MapFrame, mapEvents } from './MapFrame.ts';
import { getPosArr } from './positions.ts';

const war = () => getInstance('DefenseService');
const levels = { min: 1, max: 3 } as const;

/** The map of a state, with its cities. */
export class DefenseUi extends sceneView('Defense/Defense') {
  readonly #frame = new MapFrame(this);
  #cities: readonly DefenseCityItem[] = [];

  override init(): void {
    this.#placeCities();
    this.#frame.refresh();
    const { hScrollBar: bar } = this.x_panel;
    // 0 is a real scroll position, the left end, so -1 stands for "none kept".
    if (war().scallValue >= 0) bar.value = war().scallValue;
    else if (!this.comesBack) bar.value = 0;
    // Used up here, so that the next opening doesn't scroll to an old place.
    war().scallValue = -1;
  }
  override addViewHandler(): void {
    this.addMessage(...mapEvents, MsgCMD.DEFENSE_ZHUSHOU);
    TimeUtil.addTimer(this);
    war().isInView = true;
    war().cityMsg();
  }
  override removeViewHandler(): void {
    war().isInView = false;
  }
  override refreshSize(): void {
    super.refreshSize();
    this.#frame.fit();
    // Read after `fit`, which sets the panel's size.
    war().panelWidth = this.#frame.panelWidth;
  }
  /**
   * News of another state is passed over unless `isAll` is set, as for a change that touches the
   * whole map.
   */
  override recvMsg(...[event, data]: Received): void {
    if (event === MsgCMD.KICK_SHOW_LIST) leaveMaps();
    else if (event === MsgCMD.DEFENSE_ZHUSHOU) for (const city of this.#cities) city.showGarrison();
    else if (event !== MsgCMD.DEFENSE_UPDATA) this.#frame.refresh();
    else if (data.isAll || data.state === war().stateId) this.#refresh();
  }

  #placeCities(): void {
    const state = Table.get('stateConfig', war().stateId);
    // The level picks both the background and the positions, so it is held within 1 to 3: level 5
    // uses map 3, a state without a row map 1.
    const lv = Math.min(Math.max(state?.lv ?? 1, levels.min), levels.max);
    this.x_mapImg.skin = `Defense/cityMap/city_map_bg${lv}.jpg`;
    for (const city of this.#cities) city.destroy();
    this.#cities = war()
      .getNowCityArr()
      .map((row) => {
        // A city whose `sequence` has no position lands in the top left corner.
        const [x, y] = getPosArr(lv)[row.sequence] ?? [0, 0];
        const city = this.x_panel.content.addChild(new DefenseCityItem(row));
        city.pos(x, y);
        return city;
      });
  }
  #refresh(): void {
    this.#frame.refresh();
    // Worked out once for all cities, as it goes through the guild's holdings.
    const reachable = war().getAttCity();
    for (const city of this.#cities) city.refresh(reachable.includes(city.city.id));
    this.#jump();
  }
  /** Opens the city that the player has chosen in the list of his guild's cities. */
  #jump(): void {
    const city = war().jumpId > 0 && Table.get('cityConfig', war().jumpId);
    if (!city) return;
    // Cleared before the panels open; otherwise the next update would open them again.
    war().jumpId = -1;
    const views = getInstance('ViewControl');
    views.addSmallPanel(makeView('DefenseFightPanel'));
    views.addSmallPanel(makeView('DefensePanel', city));
  }
  /** Called once a second. */
  upDate(): void {
    for (const city of this.#cities) city.upDate();
  }
}
registerView('DefenseUi', DefenseUi);
