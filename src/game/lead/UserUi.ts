import { ObjectPool } from '../../core/ObjectPool.ts';
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { Image } from '../../engine/Image.ts';
import { Node, type StageNode } from '../../engine/Node.ts';
import { registerWidget } from '../../engine/scene.ts';
import { type DB, DBCMD, DBManager } from '../../ui/widgets/DB.ts';
import { FIRST_FASHION, looksOf } from './LeadFashionConfig.ts';

declare module '../../engine/scene.ts' {
  interface Widgets {
    UserUi: UserUi;
  }
}

/** The part of a mount's skeleton on which the rider's feet belong. */
const SADDLE = 'an';
/** How high the title's lower edge is above the rider's feet. */
const TITLE_HEIGHT = 205;

/** A player's figure with mount and title, or that of a hero. The feet are at the node's position. */
export class UserUi extends Node {
  user: DB | undefined;
  mountDb: DB | undefined;
  /** Whether the rider sits on the mount. Beside one in its first form, he stands. */
  isSeated = false;

  readonly #title = Object.assign(new Image(), { anchorX: 0.5, anchorY: 1, mouseEnabled: false });

  constructor() {
    super();
    this.addChild(this.#title);
  }

  /** `heroId`, or a skeleton's path in `action`, shows that figure and not the player's. With `isPlay` 0 it rests. */
  setInfo(
    sexId: number,
    fashionId: number,
    mountId = 0,
    mountStage = 0,
    titleId = 0,
    isPlay: 0 | 1 = 1,
    heroId = 0,
    action = '',
    mountSkinId = 0,
    scale?: number,
  ): void {
    this.clear();
    const mount = mountAction(mountId, mountStage, mountSkinId);
    this.mountDb = this.#add(mount);
    this.user = this.#add(action || Table.get('heroConfig', heroId)?.action || playerAction(sexId, fashionId));
    this.isSeated = mount !== '' && (mountStage > 1 || mountSkinId > 0);
    this.#title.skin = getInstance('LeadingTitleService').getTitleImg(titleId);
    if (scale !== undefined) this.scale = scale;
    if (isPlay) this.stand();
    this.#follow();
    if (this.mountDb) TimeUtil.addUpDate(this.#follow, this);
  }

  stand(): void {
    this.mountDb?.play(DBCMD.STAND);
    this.user?.play(this.isSeated ? DBCMD.ZUOQI_STAND : DBCMD.STAND);
  }

  /** Removes the figure, its mount and its title. */
  clear(): void {
    TimeUtil.removeUpDate(this);
    // If a view is closing, the figures have gone back to the pool already.
    for (const figure of [this.user, this.mountDb]) if (figure?.parent === this) ObjectPool.push(figure);
    this.user = undefined;
    this.mountDb = undefined;
    this.#title.skin = '';
  }

  override destroy(withChildren = true): void {
    this.clear();
    super.destroy(withChildren);
  }
  protected override gone(stage: StageNode): void {
    super.gone(stage);
    this.clear();
  }

  #add(path: string): DB | undefined {
    if (!path) return undefined;
    const figure = DBManager.createDragonByName(path);
    figure.mouseEnabled = false;
    return this.addChildAt(figure, this.getChildIndex(this.#title));
  }
  #follow(): void {
    if (!this.user) return;
    // If the player stands beside his mount, both move apart, so that the node's position is between them.
    if (this.mountDb) this.mountDb.x = this.isSeated ? 0 : -(this.mountDb.getSlotByName(SADDLE)?.x ?? 0) / 2;
    this.mountDb?.setPositionBySlotName(this.user, SADDLE);
    this.#title.pos(this.isSeated ? this.user.x : 0, this.user.y - TITLE_HEIGHT);
    // A figure that looks to the left is mirrored. That would mirror the title as well, so it is turned back.
    this.#title.scaleX = Math.sign(this.scaleX) || 1;
  }
}
registerWidget('UserUi', UserUi);

function playerAction(sexId: number, fashionId: number): string {
  const fashions = getInstance('LeadFashionConfig');
  const row = fashions.getMsgById(fashionId) ?? fashions.getMsgById(FIRST_FASHION);
  return row ? looksOf(row, sexId).action : '';
}

function mountAction(mountId: number, stage: number, skinId: number): string {
  if (!mountId) return '';
  const row =
    Table.get('mountSkinConfig', skinId) ?? Table.findArrByObj('mountHxConfig', { mountId, hxId: stage || 1 })[0];
  return row?.action ?? '';
}
