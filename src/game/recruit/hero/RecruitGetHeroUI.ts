/*
 * Works through a queue of hero ids, presenting one hero per step. `initData` fills the queue and
 * shows the first; each tap shows the next, until the queue is empty and the tap calls `cost`. For
 * every hero `#showNext` gives back the old figure, fills in the new one, and starts the entrance
 * and the voice.
 */
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import type { Node } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Sound } from '../../../ui/Sound.ts';
import { flySparks } from '../../../ui/tools/celebrate.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { type DB, DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { HeroConfig, type HeroRow } from '../../hero/HeroConfig.ts';
import { Voice } from '../../hero/Voice.ts';
import { qualityWords } from './kinds.ts';

const MS = { rays: 20_000, flash: 350, rise: 220, settle: 120, stampAfter: 260, stamp: 160 } as const;
const FANFARE = 'breakthrough.mp3';

/** Presents heroes whom a draw has brought, by their ids: one after the other, with a tap for each. */
export class RecruitGetHeroUI extends smallPanel('Recruit/RecruitGetHero', { isPlay: false, isBackImg: false })<
  number | readonly number[]
> {
  #waiting: number[] = [];
  #figure: DB | undefined;
  readonly #voice = new Voice();

  override initData(heroIds: number | readonly number[]): void {
    // Makes a list of a single id too, and always a new one, so `shift` doesn't empty the caller's
    // array.
    this.#waiting = [heroIds].flat();
    TweenManager.get<Node>(this.x_rays, { loop: true }).to({ rotation: 360 }, MS.rays);
    this.#showNext();
  }
  override touchTapHandler(): void {
    if (this.#waiting.length) {
      this.#showNext();
      return;
    }
    this.cost();
  }
  override removeViewHandler(): void {
    // Otherwise a hero's line could go on sounding after the view is gone.
    this.#voice.stop();
  }

  #showNext(): void {
    // An empty list yields id 0 here, which is looked up like any other id.
    const hero = HeroConfig.getByHeroId(this.#waiting.shift() ?? 0);
    ObjectPool.push(this.#figure);
    // Cleared at once, so that a step without a hero can't lead to the same figure being given
    // back twice.
    this.#figure = undefined;
    this.x_infoBox.visible = hero !== null;
    // An id without a row leaves the info hidden; the next tap goes on as usual.
    if (!hero) return;
    this.#fill(hero);
    this.#enter();
    this.#voice.play(hero.gainSound);
  }
  #fill({ name, quality, race, classes, heroType, imageAction }: HeroRow): void {
    const color = Contents.nameColour(quality, 1);
    Object.assign(this.x_name, { text: name, color });
    Object.assign(this.x_quality, { text: spaced(qualityWords(quality)), color });
    this.x_classes.skin = Contents.getHeroRace(race);
    this.x_aceImg.skin = Contents.getHeroClasses(classes);
    this.x_skillLab.text = heroType.replaceAll('/', '');
    this.#figure = this.x_heroBox.addChild(DBManager.createDragonByName(imageAction));
    this.#figure.play(DBCMD.STAND1);
  }
  /** Out of a flash the hero springs up; then his quality comes down like a stamp. */
  #enter(): void {
    move(this.x_flash, { alpha: 1 }).to({ alpha: 0 }, MS.flash);
    move(this.x_stand, { scale: 0.4 }).to({ scale: 1.08 }, MS.rise).to({ scale: 1 }, MS.settle);
    // The stamp starts at 260 ms, while the hero is still settling (until 340), and lands at 420.
    move(this.x_quality, { scale: 3, alpha: 0 }).wait(MS.stampAfter).to({ scale: 1, alpha: 1 }, MS.stamp);
    flySparks(this, { x: this.x_rays.x, y: this.x_rays.y });
    Sound.playEffect(FANFARE);
  }
}
registerView('RecruitGetHeroUI', RecruitGetHeroUI);

/** A new motion of a node, from these values. */
function move(node: Node, from: Partial<Node>) {
  // A quick tap may bring the next hero during the last one's entrance; the old tween must go, or
  // both would write to the same node.
  TweenManager.removeByTarget(node);
  return TweenManager.get(Object.assign(node, from));
}
