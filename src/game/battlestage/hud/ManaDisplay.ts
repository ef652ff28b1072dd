/*
 * Draws the left camp's mana number and segmented action bar, and the sparks that fly towards
 * both. The two refresh methods compare the new value with the last one shown and animate the
 * difference; the effect methods only send films across the HUD and change no numbers. Positions
 * from the battlefield are converted to HUD coordinates first, because films, disc and bar are
 * placed there. Running films are kept in one set, so that clear can release them and return the
 * display to its state before the first refresh.
 */
import { family } from '../../../engine/family.ts';
import type { Node, Point } from '../../../engine/Node.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { headingOf } from '../effects/FightEffect.ts';
import { Film } from '../effects/Film.ts';
import { paced, pacedAnew, stopTweens } from '../field/paced.ts';
import type { FightHero } from '../unit/FightHero.ts';
import type { FightBoxUi } from './FightBoxUi.ts';

const SEGMENT = { width: 66, ms: 233 } as const;
const FLIGHT_MS = 333;
const MANA_SPARK = { image: 'image/SkillEffect/skillbuff13', size: '11:26', zoom: 1 };
const ACTION_GLOW = { image: 'image/SkillEffect/skillbuff36.sk', size: '0', zoom: 1 };
const ACTION_SPARK = { image: 'Fight/skillbuff36_1', size: '13:31', zoom: 1 };

/** The mana of the camp on the left, and its action bar, which brings more mana when its five segments are full. */
export class ManaDisplay {
  readonly #hud: FightBoxUi;
  /** The layer whose coordinates the sprites share. */
  readonly #fieldLayer: Node;
  readonly #flying = new Set<Film>();
  /** What is shown; undefined before anything is. */
  #mp: number | undefined;
  /**
   * Counts full segments, so it is also the index of the next segment to fill, which
   * addActionEffect uses as its target.
   */
  #action: number | undefined;

  constructor(hud: FightBoxUi, fieldLayer: Node) {
    this.#hud = hud;
    this.#fieldLayer = fieldLayer;
  }

  refreshMp(power: number, gain: number): void {
    const { mpLabel, x_fntRunTime, addMpLabel, x_manaDisc } = this.#hud;
    const mp = Math.max(power, 0);
    if (mp === this.#mp) return;
    // The disc pulses only on a rise. On the first call the fallback compares mp with itself, so
    // the opening value appears without a pulse.
    if (mp > (this.#mp ?? mp)) pacedAnew(x_manaDisc).to({ scale: 1.35 }, 90).to({ scale: 1 }, 200);
    this.#mp = mp;
    Object.assign(mpLabel, { text: mp, color: mp > 0 ? '#e4e4ff' : '#ff0000' });
    x_fntRunTime.rushFntHBox(addMpLabel, `a${gain}`, FntCMD.PROP_WHITE);
  }

  /** New segments fill one after the other. A bar that has run over fills up first, and starts again. */
  refreshAction(action: number): void {
    const shown = this.#action;
    if (action === shown) return;
    this.#action = action;
    // Drops the delayed second half of an earlier overrun, which would otherwise redraw the bar
    // with an outdated value.
    stopTweens(this);
    // On the first call from and to are equal, so the segments appear at once, without filling.
    if (shown === undefined || action > shown) this.#fill(shown ?? action, action);
    else {
      const { length } = this.#fills;
      this.#fill(shown, length);
      // With five segments, going from 3 to 1 fills two in 466 ms; the wait is (5 - 3 + 1) * 233 =
      // 699 ms, so the full bar stands for one more beat before it restarts.
      paced(this)
        .wait((length - shown + 1) * SEGMENT.ms)
        .call(() => this.#fill(0, action));
    }
  }
  get #fills() {
    return family(this.#hud, 'mpImg');
  }
  #fill(from: number, to: number): void {
    for (const [i, fill] of this.#fills.entries()) {
      stopTweens(fill);
      Object.assign(fill, { visible: i < from, width: i < from ? SEGMENT.width : 14 });
      if (i < from || i >= to) continue;
      // The first step is the wait for a segment's turn: from 1 to 3, segment 1 starts at once and
      // segment 2 after 233 ms.
      paced(fill)
        .to({ visible: true }, (i - from) * SEGMENT.ms)
        .to({ width: SEGMENT.width }, SEGMENT.ms);
    }
  }

  /** A spark for each point of mana bursts out of a unit, and flies to the number. */
  addMpAction(gain: number, sprite: FightHero): void {
    const from = this.#inHud(sprite);
    const goal = this.#middleOf(this.#hud.x_manaDisc);
    for (let i = 0; i < gain; i++) {
      // Dividing by gain + 1 leaves one gap in the circle: a gain of 3 gives 0, 90 and 180
      // degrees.
      const angle = (i / (gain + 1)) * 2 * Math.PI;
      const out = { x: from.x + 63 * Math.cos(angle), y: from.y + 63 * Math.sin(angle) - 60 };
      this.#fly(MANA_SPARK, [from, out, goal]);
    }
  }

  /** A unit lights up, and sends a spark to the action bar. */
  addActionEffect(sprite: FightHero): void {
    const from = this.#inHud({ x: sprite.x, y: sprite.top });
    // Runs when the glow has ended, so it aims by the action count of that moment. With a full bar
    // there is no segment at that index, and the first one is the target.
    const completed = () => {
      this.#remove(glow);
      this.#fly(ACTION_SPARK, [from, this.#middleOf(this.#fills[this.#action ?? 0] ?? this.#hud.mpImg1)]);
    };
    const glow: Film = new Film(ACTION_GLOW, this.#hud, { completed });
    this.#flying.add(glow);
    glow.play(false).node.pos(from.x, from.y);
  }

  clear(): void {
    for (const film of this.#flying) this.#remove(film);
    stopTweens(this, this.#hud.x_manaDisc, ...this.#fills);
    // A pulse stopped halfway would leave the disc enlarged.
    this.#hud.x_manaDisc.scale = 1;
    this.#mp = undefined;
    this.#action = undefined;
  }

  #fly(look: typeof MANA_SPARK, [start, ...stops]: readonly [Point, ...Point[]]): void {
    const film = new Film(look, this.#hud).play(true);
    const tween = paced<Node>(film.node.pos(start.x, start.y));
    this.#flying.add(film);
    for (const [i, stop] of stops.entries()) {
      // Turns the film along the coming leg before flying it. A leg takes 333 ms whatever its
      // length, so a mana spark with two stops flies for 666 ms.
      tween.to({ rotation: headingOf(stops[i - 1] ?? start, stop) }).to(stop, FLIGHT_MS);
    }
    tween.call(() => this.#remove(film));
  }
  #remove(film: Film): void {
    // Membership in the set guards the release: a film that clear has already removed is not
    // released again when its tween or callback comes later.
    if (this.#flying.delete(film)) film.release();
  }

  #inHud({ x, y }: Point): Point {
    return this.#hud.globalToLocal(this.#fieldLayer.localToGlobal({ x, y }));
  }
  #middleOf(node: Node): Point {
    return this.#hud.globalToLocal(node.localToGlobal({ x: node.width / 2, y: node.height / 2 }));
  }
}
