/*
 * Builds one card of a recruit's result and moves it through its life: `deal` flies it in, then
 * `turn` flips it with a show, or `turnNow` without one. Both ways of turning begin with `#rest`,
 * so they may interrupt a flight, and both end in `#showFace`, which opens the card once. Position
 * is animated on the card itself, while scale and rotation belong to the inner `x_card`, so the
 * two motions don't disturb each other.
 */
import { clamp } from '../../../core/clamp.ts';
import type { Tween } from '../../../core/Tween.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node, Point } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Sound } from '../../../ui/Sound.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { flySparks } from '../../../ui/tools/celebrate.ts';
import { giveBackChildren } from '../../../ui/views/giveBack.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import type { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { HeroConfig, pictureAt } from '../../hero/HeroConfig.ts';
import { isDrawnHero } from '../draw/awards.ts';

/** From this quality on, a hero's card keeps the player waiting and shines. */
const RARE = 4;
const ALONE_SCALE = 1.7;
/**
 * `beyond` is the scale to which a card overshoots before it settles at 1.
 */
const DEAL = { flyMs: 190, settleMs: 70, beyond: 1.08 } as const;
const SUSPENSE = { lift: 1.18, liftMs: 160, shakes: 6, shakeMs: 55 } as const;
const FLIP = { closeMs: 80, openMs: 100, settleMs: 120, beyond: 1.12, flashMs: 320 } as const;
const SHINE = { turnMs: 14_000, pulseMs: 700, lingerMs: 380 } as const;

/** One thing of a recruit's result. It comes face down. */
export class RecruitCardUI extends sceneNode('Recruit/RecruitCard') {
  readonly item: PropParsingTools;
  readonly isRare: boolean;
  readonly #place: Point;
  /** Rays turn behind the card once it lies open. */
  readonly #shines: boolean;

  /** `place` is where its upper left corner lies. A card that comes alone is larger. */
  constructor(item: PropParsingTools, place: Point, isAlone: boolean) {
    super();
    this.item = item;
    this.isRare = isDrawnHero(item) && item.quality >= RARE;
    this.#place = place;
    this.#shines = this.isRare || isAlone;
    this.squeeze = isAlone ? ALONE_SCALE : 1;
    this.pos(place.x, place.y);
    // Glow pictures are numbered 1 to 5, so a quality of 7 takes the fifth and 0 takes the first.
    this.x_glow.skin = `Recruit/cardGlow${clamp(item.quality, 1, 5)}.png`;
    this.#fillFace();
    this.x_face.on('tap', () => item.addTip());
    this.x_icon.mouseEnabled = false;
  }

  #fillFace(): void {
    const { item } = this;
    // A hero for whom no row is found is null here and gets the plain item face instead.
    const hero = isDrawnHero(item) ? HeroConfig.getByHeroId(item.id) : null;
    this.x_name.text = item.name;
    this.x_name.color = Contents.nameColour(item.quality, 1);
    this.x_heroBox.visible = hero !== null;
    this.x_propBox.visible = hero === null;
    if (!hero) {
      this.x_icon.initProp(item);
      return;
    }
    const rank = { quality: hero.quality, stars: 0, isImmortal: false, isHalfImmortal: false };
    this.x_portrait.skin = pictureAt(hero.cardIcon, rank);
    this.x_race.skin = Contents.getHeroRace(hero.race);
    this.x_classes.skin = Contents.getHeroClasses(hero.classes);
    this.x_newImg.visible = !item.isWholeHero;
    this.x_debrisImg.visible = item.isWholeHero;
    this.x_num.text = fillIn(T.RECRUIT_SHARDS, [item.num]);
  }

  /** Flies from the pack to its place. */
  deal(pack: Point, delay: number): void {
    this.pos(pack.x, pack.y);
    // The tilt grows with the sideways distance: a place 160 to the right of the pack starts at
    // -20 degrees and straightens on the way.
    Object.assign(this.x_card, { scale: 0.3, rotation: (this.#place.x - pack.x) / -8 });
    TweenManager.get<Node>(this).wait(delay).to(this.#place, DEAL.flyMs);
    // Waits and flies as long as the motion above, so the card reaches full size just as it
    // arrives.
    TweenManager.get<Node>(this.x_card)
      .wait(delay)
      .to({ scale: DEAL.beyond, rotation: 0 }, DEAL.flyMs)
      .to({ scale: 1 }, DEAL.settleMs);
  }

  /** Turns over, and calls back when the player has had time to see it. */
  turn(seen: () => void): void {
    this.#rest();
    // Puts the card above its neighbours, which would otherwise cover parts of it while it is
    // enlarged.
    this.parent?.setChildIndex(this, this.parent.numChildren - 1);
    const motion = TweenManager.get<Node>(this.x_card);
    if (this.isRare) this.#tremble(motion);
    // A rare card has already risen to 1.18, so it opens at 1.28; others open at 1.12.
    const size = this.isRare ? SUSPENSE.lift + 0.1 : FLIP.beyond;
    // The face is swapped while the width is 0, so the change itself can't be seen.
    motion
      .to({ scaleX: 0, scaleY: size, rotation: 0 }, FLIP.closeMs)
      .call(() => this.#burst())
      .to({ scaleX: size }, FLIP.openMs);
    // An ordinary card reports after 180 ms (80 + 100), while it still settles, which lets a row
    // turn briskly. A rare one reports only at the very end: 490 ms of trembling, 180 of turning,
    // 380 of lingering and 120 of settling make 1170.
    if (!this.isRare) motion.call(seen).to({ scale: 1 }, FLIP.settleMs);
    else motion.wait(SHINE.lingerMs).to({ scale: 1 }, FLIP.settleMs).call(seen);
  }
  /** Lies face up at once. */
  turnNow(): void {
    // Makes no callback of its own, and `#rest` takes away the motion that carried the one of a
    // running `turn`.
    this.#rest();
    this.#showFace();
  }

  /**
   * Removes the motions before setting the end values, because a tween left running would write
   * over them.
   */
  #rest(): void {
    for (const node of [this, this.x_card]) TweenManager.removeByTarget(node);
    this.pos(this.#place.x, this.#place.y);
    Object.assign(this.x_card, { scale: 1, rotation: 0 });
  }
  /** Rises, and shakes more and more while the colour of its quality leaks out. */
  #tremble(motion: Tween<Node>): void {
    const { lift, liftMs, shakes, shakeMs } = SUSPENSE;
    // Lasts 160 + 6 * 55 = 490 ms, exactly as long as the rise and the shakes together.
    TweenManager.get<Node>(this.x_glow).to({ alpha: 1 }, liftMs + shakes * shakeMs);
    motion.to({ scale: lift }, liftMs);
    // The angles run 1, -2, 3, -4, 5, -6; the closing step of `turn` brings the rotation back to
    // 0.
    for (let i = 1; i <= shakes; i++) motion.to({ rotation: i % 2 ? i : -i }, shakeMs);
  }
  #burst(): void {
    this.#showFace();
    this.x_flash.alpha = this.isRare ? 1 : 0.6;
    TweenManager.get<Node>(this.x_flash).to({ alpha: 0 }, FLIP.flashMs);
    Sound.playEffect(this.isRare ? Sound.GET_AWARD : Sound.BTN);
    if (this.isRare) flySparks(this, { x: this.x_card.x, y: this.x_card.y });
  }
  #showFace(): void {
    // A card that already lies open stays as it is, so its endless motions aren't started a second
    // time.
    if (this.x_face.visible) return;
    this.x_back.visible = false;
    this.x_face.visible = true;
    // The glow may still be brightening from `#tremble`; that must stop before its alpha is set
    // and the pulse begins.
    TweenManager.removeByTarget(this.x_glow);
    this.x_glow.alpha = this.#shines ? 1 : 0;
    if (!this.#shines) return;
    this.x_rays.alpha = this.isRare ? 1 : 0.45;
    this.x_rays.visible = true;
    TweenManager.get<Node>(this.x_rays, { loop: true }).to({ rotation: 360 }, SHINE.turnMs);
    TweenManager.get<Node>(this.x_glow, { loop: true })
      .to({ alpha: 0.5 }, SHINE.pulseMs)
      .to({ alpha: 1 }, SHINE.pulseMs);
  }

  protected override gone(): void {
    TweenManager.removeByTarget(this);
    giveBackChildren(this);
  }
}
