/*
 * Keeps one figure for each hero on the grid and turns touches into changes of the draft.
 * `refresh` compares the edited team with the figures, removes those no longer needed, makes new
 * ones and places them by slot. A press starts a possible drag, moves carry the figure and light
 * the slot below it, and the release asks the editor for the exchange. `#press` is shared by all
 * of these: while it is set, `refresh` leaves that figure with the finger.
 */
import { family } from '../../../engine/family.ts';
import type { Point, Touch } from '../../../engine/Node.ts';
import { stage } from '../../../ui/stage.ts';
import type { LineupEditor } from '../draft/LineupEditor.ts';
import { gridHeroes, type LineupHero, slotOf } from '../draft/team.ts';
import { openSlots } from '../formations.ts';
import type { BoardNodes } from './Board.ts';
import { type BoardLook, FIELD, slotAt } from './looks.ts';
import { OneHeroItem } from './OneHeroItem.ts';

const plateSkin = (isOpen: boolean): string => `HeroDmbl/DmblSheet/img_dmbl_noUp_${isOpen ? 2 : 1}.png`;

/** Left and right, a drag ends only at the edge of the screen, because the outer slots reach almost there. */
const isInField = ({ x, y }: Point): boolean => x >= 0 && x <= FIELD.w && y >= 0 && y <= FIELD.h;

/** A finger on a figure. */
interface Press {
  hero: LineupHero;
  figure: OneHeroItem;
  /** From the finger to the figure's feet. */
  offset: Point;
  /** The slot over which the figure is held. */
  target?: number | undefined;
}

/** The grid with the figures of the edited team. A tap takes a hero off, a drag moves or swaps him. */
export class Field {
  readonly #nodes: BoardNodes;
  readonly #look: BoardLook;
  readonly #editor: LineupEditor;
  /**
   * Keyed by the hero object itself. A different object for the same hero would lose the old
   * figure and get a new one.
   */
  readonly #figures = new Map<LineupHero, OneHeroItem>();
  #press: Press | undefined;

  constructor(nodes: BoardNodes, look: BoardLook, editor: LineupEditor) {
    this.#nodes = nodes;
    this.#look = look;
    this.#editor = editor;
  }

  /** Figures that stay are only moved, and one that is held stays with the finger. */
  refresh(): void {
    const { team } = this.#editor;
    const open = openSlots(team.formationId);
    // Slots count from 1 and the plates from 0, hence the `i + 1`.
    for (const [i, plate] of family(this.#nodes, 'x_noUpIma').entries()) plate.skin = plateSkin(open.includes(i + 1));
    const heroes = gridHeroes(team);
    // A Map allows the current key to be deleted while its keys are walked.
    for (const hero of this.#figures.keys()) if (!heroes.includes(hero)) this.#drop(hero);
    const spots = heroes.map((hero) => ({ hero, ...this.#look.getCoordinate(slotOf(team, hero)!) }));
    // Each placed figure goes on top of the earlier ones, so the order by y lets the lower lanes
    // cover the upper: feet at 434 are drawn over feet at 150.
    for (const { hero, x, y } of spots.sort((a, b) => a.y - b.y)) {
      const figure = this.#figures.get(hero) ?? this.#make(hero);
      if (hero !== this.#press?.hero) figure.rushData({ x, y }, this.#nodes.x_heroBox, this.#nodes.x_heroNameBox);
    }
    this.#light(this.#press?.target);
  }

  clear(): void {
    for (const hero of this.#figures.keys()) this.#drop(hero);
  }

  #make(hero: LineupHero): OneHeroItem {
    const figure = new OneHeroItem(hero, this.#look.figureScale);
    // Read once, when the figure is made; a later `refresh` doesn't update the bar. Undefined
    // means that the mode tells no health for him.
    const health = this.#editor.mode.health?.(hero);
    if (health !== undefined) figure.changeHp(health);
    figure.x_oneHero
      .on('press', (touch) => this.#mouseDown(hero, figure, touch))
      .on('move', (touch) => this.#mouseMove(touch))
      .on('release', () => this.#mouseUp())
      .on('tap', () => this.#editor.setBattleArr(hero));
    this.#figures.set(hero, figure);
    return figure;
  }
  #drop(hero: LineupHero): void {
    // Forgotten before the figure is destroyed, so that further moves of the finger find no press
    // and do nothing.
    if (hero === this.#press?.hero) this.#press = undefined;
    this.#figures.get(hero)?.destroy();
    this.#figures.delete(hero);
  }

  #mouseDown(hero: LineupHero, figure: OneHeroItem, touch: Touch): void {
    const finger = this.#pointOf(touch);
    // With the finger at (300, 250) and the feet at (310, 290) the offset is (10, 40). A finger at
    // (400, 200) then puts the feet at (410, 240), and the figure doesn't jump to the finger.
    const offset = { x: figure.x - finger.x, y: figure.y - finger.y };
    this.#press = { hero, figure, offset };
  }
  #mouseMove(touch: Touch): void {
    const press = this.#press;
    // As long as the touch may still be a tap, the figure stays in its place.
    if (!press || stage.mayTap) return;
    const finger = this.#pointOf(touch);
    const feet = { x: finger.x + press.offset.x, y: finger.y + press.offset.y };
    // Outside the field the drag ends at once: the figure returns to its slot, and the rest of the
    // touch moves nothing.
    if (isInField(feet)) this.#carry(press, feet);
    else this.#letGo();
  }
  #carry(press: Press, feet: Point): void {
    press.figure.carry(feet);
    const { team } = this.#editor;
    // His own slot is no target, so letting him go above it just puts him back.
    const others = openSlots(team.formationId).filter((slot) => slot !== slotOf(team, press.hero));
    // On the wide board, slot 5 lies at (360, 292). Feet at (430, 350) are 70 and 58 away, within
    // the limits of 80 and 71, so it is the target.
    press.target = slotAt(this.#look, feet, others);
    this.#light(press.target);
  }
  #mouseUp(): void {
    const press = this.#press;
    // The press is cleared before the exchange. Otherwise a `refresh` that follows from it would
    // skip this figure.
    this.#letGo();
    if (press?.target) this.#editor.exchangeData(slotOf(this.#editor.team, press.hero)!, press.target);
  }
  #letGo(): void {
    this.#press = undefined;
    this.refresh();
  }

  #pointOf({ stageX: x, stageY: y }: Touch): Point {
    return this.#nodes.x_heroBox.globalToLocal({ x, y });
  }
  #light(slot: number | undefined): void {
    for (const [i, light] of family(this.#nodes, 'x_light').entries()) light.visible = i + 1 === slot;
  }
}
