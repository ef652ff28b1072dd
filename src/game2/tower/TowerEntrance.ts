/*
 * Shows the gates of the towers and leads a tap on one into its tower, or to a tip that tells what
 * is missing. `ladderOf` supplies the floor and the obstacle, and an absent obstacle means that
 * the tower is open. `init` connects the taps and fills the view once; after that, the messages
 * named in `addViewHandler` bring it up to date through `recvMsg`, which goes over all towers
 * again.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance, register, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import {
  ALL_CLEARED,
  isCamp,
  MAIN_TOWER,
  TOWER_FEATURE,
  TOWER_TYPES,
  type TowerType,
} from '../../game/tower/towers.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { whilePressed } from '../../ui/tools/hold.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { sceneView } from '../../ui/views/scenes.ts';

interface GateNodes {
  /** The light behind the tower, which takes the taps. */
  area: Node;
  building: Image;
  floor: Label;
  dot: Node;
}

const LIGHT = { resting: 0.1, pressed: 1 } as const;

const towers = () => getInstance('TowerSubService');
const obstacleOf = (type: TowerType): string | undefined => towers().ladderOf(type).obstacle;

/** The six towers, each with the player's floor, or with what he needs to open it. */
export class TowerEntrance extends sceneView('Tower/TowerEntrance') {
  /**
   * The name is put together from the type, so the scene needs a node `tower…` for each entry of
   * `TOWER_TYPES`.
   */
  #gateOf(type: TowerType): GateNodes {
    return this[`tower${type}`];
  }

  override init(): void {
    getInstance('NavStuffBarControl').setStuffData('Tower/towerImg.png', []);
    for (const type of TOWER_TYPES) onTap(this.#gateOf(type).area, () => enter(type));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TOWER_CHELLENGE, MsgCMD.TOWER_MSG, MsgCMD.FIGHT_OVER);
    for (const type of TOWER_TYPES) {
      // The second callback passes no type, so letting go puts all towers back to rest.
      whilePressed(
        this.#gateOf(type).area,
        () => this.#light(type),
        () => this.#light(),
      );
    }
    this.#light();
  }
  /** Lights the tower under a finger, if it is open. */
  #light(pressed?: TowerType): void {
    // Sets every tower, not just the pressed one, so that no earlier light remains.
    for (const type of TOWER_TYPES) {
      this.#gateOf(type).area.alpha = type === pressed && !obstacleOf(type) ? LIGHT.pressed : LIGHT.resting;
    }
  }
  override recvMsg(): void {
    for (const type of TOWER_TYPES) {
      const { building, floor, dot } = this.#gateOf(type);
      const { next, cleared, obstacle } = towers().ladderOf(type);
      building.gray = obstacle !== undefined;
      // An obstacle takes the place of the floor. Once all floors are cleared, `next` is only a
      // marker and no floor to show, so the last cleared one stands in.
      floor.text = obstacle ?? `${next === ALL_CLEARED ? cleared : next}${T.CENG}`;
      dot.visible = hasRed(type);
    }
  }
}
registerView('TowerEntrance', TowerEntrance);

function enter(type: TowerType): void {
  // Asked anew at each tap, because a tower may have opened since the view was filled.
  const obstacle = obstacleOf(type);
  if (obstacle) TipsControl.show(obstacle);
  else towers().open(type);
}

function hasRed(type: TowerType): boolean {
  // Camps have to be sorted out first: `camps` has entries for them alone, and the last line takes
  // whatever isn't the main tower.
  if (isCamp(type)) return towers().camps[type].getOneRed();
  return type === MAIN_TOWER
    ? getInstance('TowerService').getRed(false)
    : getInstance('TowerNightMareService').redHandle();
}

export class TowerSubControl extends BaseControl<TowerEntrance> {
  constructor() {
    super('TowerEntrance', TOWER_FEATURE);
  }
}
register('TowerSubControl', TowerSubControl);
