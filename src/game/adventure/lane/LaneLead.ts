import { getInstance } from '../../../core/registry.ts';
import { DBCMD } from '../../../ui/widgets/DB.ts';
import type { UserUi } from '../../lead/UserUi.ts';
import { FIRST_LANE, LEAD_X, laneY } from './geometry.ts';
import { footShadow } from './shadow.ts';

/** Ms in which the lead makes most of the way to another lane. */
const SIDE_STEP = 90;

/** Shows the player as he is dressed and mounted now. */
export function dressAsPlayer(figure: UserUi): void {
  const { sexId } = getInstance('UserDataModel');
  const { mountId = 0, mountHxStage = 0 } = getInstance('MountService').getMountRideId() ?? {};
  const fashion = getInstance('LeadActorService').getFashionId();
  const title = getInstance('LeadingTitleService').getTitleId();
  figure.setInfo(sexId, fashion, mountId, mountHxStage, title, 1, 0, '', getInstance('MountSkinService').getNowWear());
}

/** The player's figure on the idle lane. */
export class LaneLead {
  readonly figure: UserUi;
  /** The lane on which he runs, or to which he changes. */
  plPos = FIRST_LANE;
  readonly #shadow = footShadow();

  constructor(figure: UserUi) {
    this.figure = figure;
    figure.addChildAt(this.#shadow, 0);
  }

  dress(): void {
    dressAsPlayer(this.figure);
    this.#shadow.scale = this.figure.mountDb ? 1.8 : 1;
    this.moveAction();
  }

  toStart(): void {
    this.plPos = FIRST_LANE;
    Object.assign(this.figure, { x: LEAD_X, y: laneY(FIRST_LANE), alpha: 1, scale: 1 });
  }

  changeLane(ms: number): void {
    const { figure } = this;
    figure.y += (laneY(this.plPos) - figure.y) * (1 - Math.exp(-ms / SIDE_STEP));
    figure.zOrder = Math.round(figure.y);
  }

  moveAction(): void {
    const { mountDb, user, isSeated } = this.figure;
    mountDb?.play(DBCMD.MOVE, true, false);
    user?.play(isSeated ? DBCMD.ZUOQI_MOVE : DBCMD.MOVE, true, false);
  }

  attack(): void {
    this.figure.user?.play(this.figure.isSeated ? DBCMD.ZUOQI_ATK : DBCMD.ATK, false);
  }
}
