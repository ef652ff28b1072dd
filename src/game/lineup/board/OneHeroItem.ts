import type { Node, Point } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import type { Figure } from '../mode.ts';

const HP_BAR = 74;
/** Left and right of what stands on the name plate. */
const PLATE_MARGIN = 18;
const ON_DARK = 1;

/** A hero or an enemy on the board. Its x and y are where the feet stand. */
export class OneHeroItem extends sceneNode('HeroDmbl/OneHeroIteam') {
  constructor(hero: Figure, scale: number, isEnemy = false) {
    super();
    this.mouseThrough = true;
    this.pivotX = this.x_hero.x;
    this.pivotY = this.x_hero.y;
    this.x_oneHero.mouseEnabled = !isEnemy;
    this.x_name.text = hero.getName();
    this.x_name.color = Contents.nameColour(hero.getQuality(), ON_DARK);
    this.x_lvLab.align = isEnemy ? 'left' : 'right';
    this.x_lvLab.text = `[${hero.getLv()}]`;
    this.#fitPlate();
    this.x_class1.skin = Contents.getHeroClasses(hero.getClasses());

    const body = this.x_hero.addChild(DBManager.createDragonByName(hero.getAction()));
    Object.assign(body, { scaleX: isEnemy ? -scale : scale, scaleY: scale, mouseEnabled: false });
    body.play(DBCMD.STAND);
  }

  /** Bosses have longer names than heroes. */
  #fitPlate(): void {
    const { x_floorImg: plate, x_class1: sign, x_name: name } = this;
    const room = Math.max(plate.width, sign.width + name.width + PLATE_MARGIN);
    plate.x -= (room - plate.width) / 2;
    plate.width = room;
  }

  /** Shows his hit points, from 0 to 1. */
  changeHp(share: number): void {
    this.x_hpBox.visible = true;
    this.x_hp.visible = share > 0;
    this.x_hp.width = HP_BAR * Math.min(1, share);
  }

  /** Stands him on top of the others. His name plate goes into a layer of its own, where no figure covers it. */
  rushData({ x, y }: Point, figures: Node, names: Node): void {
    figures.addChild(this.pos(x, y));
    names.addChild(this.nameSp.pos(x - this.pivotX, y - this.pivotY));
    this.nameSp.visible = true;
  }

  /** Follows a finger, without his name plate. */
  carry({ x, y }: Point): void {
    this.parent?.addChild(this.pos(x, y));
    this.nameSp.visible = false;
  }

  override destroy(withChildren = true): void {
    this.nameSp.destroy();
    super.destroy(withChildren);
  }
}
