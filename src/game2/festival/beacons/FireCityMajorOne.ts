/*
 * Draws one city in one of three states: locked, open to attack, or taken. The node keeps only its
 * table row and asks FireCityService for the rest at each refresh, which the map calls after
 * messages. A tap stores the choice in the service and opens the challenge panel.
 */
import { clamp } from '../../../core/clamp.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import type { CityRow } from './defenders.ts';
import { materialIcon } from './materialIcon.ts';

const FULL_BAR = 122;
/** How many pictures of cities there are, from small to large. */
const SIZES = 3;
const sign = { attack: 'FireCity/attack.png', locked: 'FireCity/locked.png' } as const;

const cities = () => getInstance2('FireCityService');

/** A city on the map. A tap chooses it. */
export class FireCityMajorOne extends sceneNode('Game2/FireCity/FireCityMajorOne') {
  readonly city: CityRow;

  constructor(city: CityRow) {
    super();
    this.city = city;
    this.mouseThrough = true;
    this.x_name.text = city.name;
    this.x_yieldIcon.skin = materialIcon();
    this.x_yieldNum.text = fillIn(T.FIRECITY_PER_HOUR, [city.num]);
    onTap(this.x_touchImg, () => {
      // The choice must be stored before the panel opens, because the service's methods for
      // attacks, hit points and awards take the chosen city by default.
      cities().select(city.id);
      getInstance('ViewControl').addSmallPanel(makeView('FireCityChallenge', city));
    });
    this.refresh();
  }

  /**
   * Sets each part for all states, so a node can pass from one state to another without a reset.
   */
  refresh(): void {
    const { id, type } = this.city;
    const isTaken = cities().isHasFightOver(id);
    const isOpen = isTaken || cities().isCanFightById(id, false);
    // Types outside the range use the nearest picture: a taken city of type 5 gets
    // beaconCity3_1.png.
    this.x_city.skin = `FireCity/beaconCity${clamp(type, 1, SIZES)}_${isTaken ? 1 : 0}.png`;
    this.x_city.gray = !isOpen;
    this.x_state.visible = !isTaken;
    this.x_state.skin = isOpen ? sign.attack : sign.locked;
    this.x_chest.visible = isTaken && !cities().isOpened(id);
    this.x_yield.visible = isTaken;
    this.x_guards.visible = isOpen && !isTaken;
    // In percent, and 0 for a taken city. At 50 the bar is 122 * 50 / 100 = 61 wide.
    const hp = cities().getCityNpcHp(this.city);
    this.x_hpImg.width = (FULL_BAR * hp) / 100;
    this.x_hpNum.text = `${hp}%`;
  }
}
