import { clamp } from '../../../core/clamp.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import type { Node } from '../../../engine/Node.ts';
import { type DB, DBManager } from '../../../ui/widgets/DB.ts';
import type { Skill } from '../../battle/core/vocabulary.ts';
import type { FightHero } from '../unit/FightHero.ts';
import type { FightUi } from './FightUi.ts';
import { paced, pacedAnew, speedRate, stopTweens } from './paced.ts';
import { FIELD, facingOf, HEIGHT } from './places.ts';

const STRIPS = { from: 720, to: -3368, fastMs: 511, slowMs: 855 } as const;
/** Ours: the caption stays for 760 ms, and not for 360, in which nobody can read it. */
const CAPTION = { width: 340, above: 330, highest: 200, inMs: 60, stayMs: 760, outMs: 240 } as const;
const ZOOM = 1.03;
/** How far the field shakes to each side, in px. */
const SHAKE = 2.5;

/** What makes a big skill look big: the dark with its rushing strips, the glint, the caption, zoom and shake. */
export class Spotlight {
  /** The caster in the spotlight. */
  specialHero: FightHero | undefined;

  readonly #ui: FightUi;
  #specialEffect: DB | undefined;
  #shakesAcross = true;

  constructor(ui: FightUi) {
    this.#ui = ui;
  }

  /** Darkens all but the caster and its targets. */
  special(caster: FightHero, targets: readonly FightHero[]): void {
    const { heroSp, skillEffectSp } = this.#ui;
    this.specialHero = caster;
    heroSp.addChild(skillEffectSp);
    Object.assign(skillEffectSp, { visible: true, alpha: 0 });
    pacedAnew(skillEffectSp).to({ alpha: 1 }, 120);
    for (const sprite of this.#ui.heros) sprite.isInTheDark = sprite !== caster;
    this.setTargetZ(targets);
    this.#rushStrips();
    this.#glint(caster);
    this.#yunJing(ZOOM);
  }
  /** Brings further targets into the light. */
  setTargetZ(targets: readonly FightHero[]): void {
    if (!this.specialHero) return;
    for (const sprite of targets) sprite.isInTheDark = false;
    const lit = this.#ui.heros.filter(({ isInTheDark }) => !isInTheDark);
    for (const sprite of [...lit, this.specialHero]) sprite.toFront();
  }

  specialOver(): void {
    if (!this.specialHero) return;
    this.specialHero = undefined;
    const { skillEffectSp } = this.#ui;
    stopTweens(...this.#strips);
    pacedAnew(skillEffectSp).to({ alpha: 0, visible: false }, 140);
    for (const sprite of this.#ui.heros) sprite.isInTheDark = false;
    this.#yunJing(1);
  }

  /** Ends the spotlight and all that belongs to it at once. */
  clear(): void {
    const { skillEffectSp, mainSp, zhenDongSp, skillNameBg } = this.#ui;
    this.specialHero = undefined;
    stopTweens(...this.#strips, skillEffectSp, mainSp, zhenDongSp, skillNameBg);
    ObjectPool.push(this.#specialEffect);
    this.#specialEffect = undefined;
    skillEffectSp.visible = false;
    skillNameBg.alpha = 0;
    Object.assign(mainSp, { x: 0, y: 0, scale: 1 });
    zhenDongSp.pos(0, 0);
  }

  /** The skill's name sweeps in above its caster, stays and sweeps on. */
  refreshSpecialPosition({ x, y, info }: FightHero, skill: Skill): void {
    const { skillNameBg, skillIcon, skillName, heroSp } = this.#ui;
    const rest = clamp(x - CAPTION.width / 2, 8, FIELD.width - CAPTION.width - 8);
    const sweep = 200 * facingOf(info.side);
    skillName.text = skill.name;
    skillIcon.skin = info.isLead ? skill.icon : info.data.circleIcon;
    skillNameBg.pos(rest - sweep, heroSp.y + (info.isLead ? y + 10 : Math.max(y - CAPTION.above, CAPTION.highest)));
    skillNameBg.alpha = 0;
    stopTweens(skillNameBg);
    paced(skillNameBg, 2)
      .to({ x: rest, alpha: 1 }, CAPTION.inMs)
      .wait(CAPTION.stayMs)
      .to({ x: rest + sweep, alpha: 0 }, CAPTION.outMs);
  }

  /** A blow has landed. In the spotlight the field shakes under it, across and up and down by turns. */
  zhenDong(): void {
    if (!this.specialHero) return;
    const { zhenDongSp } = this.#ui;
    const at = (by: number) => (this.#shakesAcross ? { x: by, y: 0 } : { x: 0, y: by });
    stopTweens(zhenDongSp);
    TweenManager.get(zhenDongSp).to(at(-SHAKE), 70).to(at(SHAKE), 140).to(at(0), 70);
    this.#shakesAcross = !this.#shakesAcross;
  }

  get #strips(): Node[] {
    const ui = this.#ui;
    return [ui.effectImg01, ui.effectImg11, ui.effectImg02, ui.effectImg12];
  }
  #rushStrips(): void {
    for (const [i, strip] of this.#strips.entries()) {
      stopTweens(strip);
      strip.x = STRIPS.from;
      TweenManager.get(strip, { loop: true }).to({ x: STRIPS.to }, i < 2 ? STRIPS.fastMs : STRIPS.slowMs);
    }
  }

  #glint({ x, y, info }: FightHero): void {
    this.#specialEffect ??= this.#ui.effectSp.addChild(DBManager.createDragonByName('Fight/dztx.sk'));
    this.#specialEffect.pos(x + 50 * facingOf(info.side), y - HEIGHT.chest).speed = speedRate();
    this.#specialEffect.play('dztx', false, true);
  }

  #yunJing(scale: number): void {
    const { mainSp, height } = this.#ui;
    pacedAnew(mainSp).to({ scale, x: ((1 - scale) * FIELD.width) / 2, y: ((1 - scale) * height) / 2 }, 100);
  }
}
