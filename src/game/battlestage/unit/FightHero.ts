import { Image } from '../../../engine/Image.ts';
import { Node, type Point } from '../../../engine/Node.ts';
import { DBCMD } from '../../../ui/widgets/DB.ts';
import type { Bars } from '../../battle/core/entries.ts';
import type { Actor } from '../../battle/core/FightActor.ts';
import type { FightBuffInfo } from '../../battle/core/FightBuffInfo.ts';
import { BuffType } from '../../battle/core/vocabulary.ts';
import type { FightUi } from '../field/FightUi.ts';
import { paced, pacedAnew, stopTweens } from '../field/paced.ts';
import { HEIGHT, homeOf, leadHomeOf } from '../field/places.ts';
import { FightBossUi, FightHeroBarUi, type UnitBar } from './bars.ts';
import { Figure } from './Figure.ts';
import { modelOf } from './skins.ts';

const LEAD_SCALE = 0.72;
const FALL_MS = 1000;
/** The ring on the ground below a unit, in the colour of its side. Below the unit that acts, it is large and bright. */
const Ring = {
  usual: { width: 122, height: 48, alpha: 0.6 },
  acting: { width: 176, height: 70, alpha: 1 },
} as const;
/** Rows of `effectConfig`. */
const Effect = { enterBack: 20003, enterFront: 20002, death: 20004 } as const;

/**
 * A unit or a lead on the field: figure, shadow and bar. It shows what the records have told so far, and never looks
 * at the simulation, which is an action ahead. `FightAction` makes it act.
 */
export class FightHero {
  readonly info: Actor;
  readonly figure: Figure;
  /** Where it stands between actions. */
  readonly home: Point;
  /** Scale of the figure. */
  readonly ratio: number;
  readonly maxHp: number;
  bars: Bars;
  /** The buff layers that the records have shown on it so far. */
  layers: readonly FightBuffInfo[] = [];
  /** Illusions of its own camp, whomever they work on. */
  #illusions: readonly FightBuffInfo[] = [];
  isDead = false;

  readonly #field: FightUi;
  /** Shadow or cloud, and the ring that tells the side and whose turn it is. */
  readonly #ground = new Node();
  readonly #ring: Image;
  readonly #bar: UnitBar | undefined;
  /** Layers that have ended. A record may tell of that before another tells that the layer has begun. */
  readonly #ended = new WeakSet<FightBuffInfo>();
  #isInTheDark = false;

  /** `summonHp` are the hit points that a summon's entry in the record tells. */
  constructor(info: Actor, field: FightUi, summonHp?: number) {
    this.info = info;
    this.#field = field;
    this.home = info.isLead ? leadHomeOf(info.side) : homeOf(info.side, info.position);
    this.ratio = info.isLead ? LEAD_SCALE : info.data.ratio || 1;
    this.maxHp = info.isLead ? 0 : (summonHp ?? info.maxHp);
    this.bars = { hp: info.isLead ? 0 : (summonHp ?? info.starHp), hd: 0, hdPercent: 0, jinGuHd: 0 };
    this.figure = field.heroSp.addChild(new Figure(info, this.ratio, () => this.#placeBar()));
    field.maskSp.addChild(this.#ground).scale = this.ratio;
    this.#ground.addChild(
      info.isLead ? centred('MainCityNew/cloud1.png', 320, 110) : centred('Fight/fightMask.png', 104, 38),
    );
    this.#ring = this.#ground.addChild(
      centred(`Fight/actingRing${info.side}.png`, Ring.usual.width, Ring.usual.height),
    );
    this.#ring.visible = !info.isLead;
    this.isMarked = false;
    if (!info.isLead)
      this.#bar = field.heroUiSp.addChild(info.data.isBoss ? new FightBossUi(info) : new FightHeroBarUi(info));
    this.#bar?.refreshHp(this.bars, this.maxHp);
    this.goHome();
  }

  /** For a fight that comes onto the screen: hit points and buffs as the simulation has them. */
  showAsItStands(): void {
    this.setBars(this.info.bars());
    for (const layer of this.info.buffArr) this.addLayer(layer);
    this.isDead = this.info.isDead();
    this.#refreshVisible();
  }

  costSelf(): void {
    stopTweens(this, this.#ground);
    this.#field.effects.removeHeroAllBuff(this);
    this.figure.release();
    this.#bar?.release();
    this.#ground.destroy();
  }

  // Where it stands

  get x(): number {
    return this.figure.x;
  }
  set x(x: number) {
    this.figure.x = x;
    this.#ground.x = x;
    if (this.#bar) this.#bar.x = x;
  }
  get y(): number {
    return this.figure.y;
  }
  set y(y: number) {
    this.figure.y = y;
    this.#ground.y = y;
    this.#placeBar();
  }
  /** Just above its head. */
  get top(): number {
    return this.y + (this.figure.db.getXueTiaoPosition()?.ty ?? -HEIGHT.head) * this.ratio;
  }
  #placeBar(): void {
    if (this.#bar) this.#bar.y = this.top;
  }
  get isHome(): boolean {
    return this.x === this.home.x && this.y === this.home.y;
  }
  goHome(): void {
    stopTweens(this);
    Object.assign(this, this.home);
  }
  move(goal: Point, ms: number, arrived: () => void): void {
    this.figure.loop(DBCMD.MOVE);
    pacedAnew<FightHero>(this).to(goal, ms).call(arrived);
  }

  toFront(): void {
    this.#field.heroSp.addChild(this.figure);
    if (this.#bar) this.#field.heroUiSp.addChild(this.#bar);
  }
  setSpeed(rate: number): void {
    this.figure.setSpeed(rate);
  }
  set isMarked(isMarked: boolean) {
    Object.assign(this.#ring, isMarked ? Ring.acting : Ring.usual);
  }
  /** A big skill is cast, in which this unit has no part. */
  get isInTheDark(): boolean {
    return this.#isInTheDark;
  }
  set isInTheDark(isInTheDark: boolean) {
    this.#isInTheDark = isInTheDark;
    this.#refreshBarVisible();
  }

  // What happens to it

  setBars(bars: Bars): void {
    this.bars = bars;
    this.#bar?.refreshHp(bars, this.maxHp);
  }

  /** Its entrance, and its revival. */
  heroBeginAni(): void {
    const { effects } = this.#field;
    this.isDead = false;
    stopTweens(this.#ground);
    this.#refreshStates();
    this.figure.playOnce(DBCMD.ENTRANCE);
    if (this.info.isLead) return;
    effects.showAt(Effect.enterBack, this, this.#field.maskSp);
    effects.showAt(Effect.enterFront, this);
  }

  dead(): void {
    if (this.isDead) return;
    this.isDead = true;
    this.#refreshBarVisible();
    this.figure.fall();
    paced(this.#ground)
      .wait(FALL_MS * 0.7)
      .call(() => this.#field.effects.showAt(Effect.death, this))
      .wait(FALL_MS * 0.3)
      .call(() => this.#refreshVisible());
  }

  addLayer(layer: FightBuffInfo): void {
    if (this.#ended.has(layer) || this.layers.includes(layer) || layer.type === BuffType.illusion) return;
    this.layers = [...this.layers, layer];
    this.#field.effects.showBuff(layer, this);
    this.#refreshStates();
  }
  removeLayer(layer: FightBuffInfo): void {
    this.#ended.add(layer);
    if (!this.layers.includes(layer)) return;
    this.layers = this.layers.filter((it) => it !== layer);
    this.#field.effects.removeBuff(layer, this);
    this.#refreshStates();
  }

  set illusions(all: readonly FightBuffInfo[]) {
    const own = all.filter(({ self }) => self.camp === this.info.camp);
    if (own.length === this.#illusions.length && own.every((it, i) => it === this.#illusions[i])) return;
    for (const layer of this.#illusions) if (!own.includes(layer)) this.#field.effects.removeBuff(layer, this);
    for (const layer of own) if (!this.#illusions.includes(layer)) this.#field.effects.showBuff(layer, this);
    this.#illusions = own;
    this.#bar?.showStates(this.signs);
  }
  /** The layers whose signs it shows. */
  get signs(): readonly FightBuffInfo[] {
    return [...this.#illusions, ...this.layers];
  }

  #bears(type: number): boolean {
    return this.layers.some((layer) => layer.type === type);
  }
  #refreshStates(): void {
    this.figure.isBingDong = this.#bears(BuffType.freeze) && !this.isDead;
    this.#bar?.showStates(this.signs);
    if (this.isDead) return;
    this.figure.setAction(modelOf(this.info, this.layers));
    this.#refreshVisible();
  }
  #refreshVisible(): void {
    this.figure.visible = !this.isDead;
    this.#ground.visible = !this.isDead;
    this.figure.alpha = this.#bears(BuffType.devoured) ? 0.25 : 1;
    this.#refreshBarVisible();
  }
  #refreshBarVisible(): void {
    if (this.#bar) this.#bar.visible = !this.isDead && !this.#isInTheDark && !this.#bears(BuffType.devoured);
  }
}

function centred(skin: string, width: number, height: number): Image {
  return Object.assign(new Image(), { skin, anchorX: 0.5, anchorY: 0.5 }).size(width, height);
}
