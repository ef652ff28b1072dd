/** The park, in which the player's mounts wander about. */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { Contents } from '../../../ui/Contents.ts';
import { sceneNode, sceneView } from '../../../ui/views/scenes.ts';
import { type DB, DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { followWay } from '../../bag/pack/ways.ts';
import type { MountInfoModel } from './MountInfoModel.ts';
import { FIRST_STAGE, MOUNT_FEATURE, TO_MOUNT_SUMMON } from './tables.ts';
import { EDGES, Walker } from './Walker.ts';

/** The part of a mount's skeleton on which the rider belongs. */
const SADDLE = 'an';
/** A mount in its first stage is enlarged, because its skeleton is small. Nobody sits on it. */
const PLAIN_SCALE = 1.5;
/** How far ahead of a mount in its first stage the lead character walks. */
const LEAD_AHEAD = 130;
const FIGURE_HEIGHT = 190;

const mounts = () => getInstance('MountService');

/** One mount, and the lead character if he rides it. */
class MountShowUi extends sceneNode('Mount/MountShow') {
  /**
   * Holds the true position and direction. The figure only copies them in follow, so moving the
   * figure directly would be undone on the next frame.
   */
  readonly walker: Walker;
  readonly #db: DB;
  readonly #dbUser: DB | undefined;
  readonly #isPlain: boolean;

  constructor(info: MountInfoModel, x: number, y: number) {
    super();
    const look = info.getHxShow(true);
    this.walker = new Walker(x, y, Math.random);
    // Must be set before the scale, #addLead and follow, which all read it. A first-stage mount
    // that wears a skin is not plain, because the skin brings its own skeleton.
    this.#isPlain = info.mountHxStage === FIRST_STAGE && !look.isSkin;
    this.lbLv.text = `${info.mountLv}${T.JI}`;
    this.lbName.text = look.name;
    this.lbName.color = Contents.nameColour(look.quality, 1);

    this.#db = this.boxMount.addChild(DBManager.createDragonByName(look.action));
    this.#db.scale = this.#isPlain ? PLAIN_SCALE : 1;
    this.#db.play(DBCMD.MOVE);
    // Comes after the mount's skeleton has been added, since #addLead places the lead relative to
    // it by child index.
    this.#dbUser = info.isRidden ? this.#addLead() : undefined;
    this.follow();
  }

  #addLead(): DB {
    const lead = DBManager.createDragonByName(getInstance('UserDataModel').getMyAction());
    // Index 0 draws the lead behind the plain mount beside which he walks. Index 1 puts him above
    // the child at 0, so that he appears to sit on it.
    this.boxMount.addChildAt(lead, this.#isPlain ? 0 : 1);
    lead.play(this.#isPlain ? DBCMD.MOVE : DBCMD.ZUOQI_MOVE);
    if (this.#isPlain) {
      lead.x = LEAD_AHEAD;
      // Mount and lead now walk as a pair, so the walker has to reckon with twice the width.
      this.walker.bodyWidth *= 2;
    }
    return lead;
  }

  follow(): void {
    const { x, y, dir } = this.walker;
    this.pos(x, y);
    // The horizontal direction serves as the scale: -1 mirrors the whole box, so a lead walking
    // ahead stays ahead after a turn.
    this.boxMount.scaleX = dir[0];
    // The saddle moves with the animation, so the rider is put back on it at every call. A lead on
    // foot keeps his fixed place.
    if (this.#dbUser && !this.#isPlain) this.#db.setPositionBySlotName(this.#dbUser, SADDLE);
  }
}

export class MountParkUi extends sceneView('Mount/MountPark') {
  #figures: MountShowUi[] = [];

  override init(): void {
    this.recvMsg();
    TimeUtil.addUpDate(this.#step, this);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MOUNT_INFO, MsgCMD.MOUNT_LVUP, MsgCMD.MOUNT_MSG_RIDE, MsgCMD.MOUNTSKIN_ACTION);
  }
  /**
   * Destroys all figures and builds new ones, so after a message every mount starts again from its
   * initial spot.
   */
  override recvMsg(): void {
    const owned = mounts().mountArr;
    for (const figure of this.#figures) figure.destroy();
    this.#figures = owned.map((info, i) => {
      // Odd and even mounts start near opposite edges. Their heights are spread from 0.9 to 0.05
      // of the lowest position: three mounts get 0.9, 0.475 and 0.05. The Math.max keeps a single
      // mount from dividing 0 by 0.
      const x = EDGES.left + (EDGES.right - EDGES.left) * (i % 2 ? 0.1 : 0.9);
      const y = this.#lowest * (0.9 - (0.85 * i) / Math.max(1, owned.length - 1));
      return this.boxMount.addChild(new MountShowUi(info, x, y));
    });
    this.boxRecruit.visible = owned.length === 0;
    this.imRed.visible = mounts().allRed();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.btnUp) getInstance('ViewControl').addPanel('MountControl');
    else if (target === this.lbRecruit) followWay(TO_MOUNT_SUMMON);
  }

  /**
   * The greatest y a figure may have. The figure's height is taken off so that it still ends
   * inside the box.
   */
  get #lowest(): number {
    return this.boxMount.height - FIGURE_HEIGHT;
  }
  /**
   * Walkers move one after another, so a later one already sees the new places of the earlier
   * ones. Each figure follows at once, because the sorting below reads the figures' own y.
   */
  #step(): void {
    const walkers = this.#figures.map((it) => it.walker);
    for (const figure of this.#figures) {
      figure.walker.step(walkers, this.#lowest);
      figure.follow();
    }
    const farToNear = this.#figures.toSorted((a, b) => a.y - b.y);
    for (const [i, figure] of farToNear.entries()) {
      // A smaller y is farther away and is drawn first. Going upwards from 0 leaves the places
      // below i settled, and a figure already in its place is not touched.
      if (this.boxMount.getChildAt(i) !== figure) this.boxMount.setChildIndex(figure, i);
    }
  }
}
registerView('MountParkUi', MountParkUi);

export class MountParkControl extends BaseControl<MountParkUi> {
  constructor() {
    super('MountParkUi', MOUNT_FEATURE);
  }
  override redHandler(): boolean {
    return mounts().allRed();
  }
}
register('MountParkControl', MountParkControl);
