/*
 * Offers the targets for one kind of item, set by `data`: heroes for an elixir, guards for a rune.
 * The panel remembers the chosen target itself, and each tap on an entry stores it and redraws
 * through `recvMsg`. The confirm button then hands the target to `finds`, or shows a hint if there
 * is none. The two choices behave differently on a redraw: the hero stays as chosen, while the
 * guard is checked against the current map.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Touch } from '../../engine/Node.ts';
import { fillIn, TipsControl } from '../../ui/TipsControl.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import { AsgardIndianaDiList, AsgardIndianaHeroList } from './cells.ts';
import { plotType } from './map.ts';

const dungeon = () => getInstance('AsgardIndianaService');

/** The player uses an elixir on a hero, or a rune on a guard whom he could fight. */
export class AsgardIndianaTiShi extends smallPanel('AsgardIndiana/AsgardIndianaTiShi')<
  typeof plotType.drug | typeof plotType.rune
> {
  /**
   * Undefined if nobody was hurt on opening and no hero has been tapped since.
   */
  #hero: HeroInfo | undefined;
  /** The plot of the chosen guard; 0: none. */
  #plot = 0;

  override initData(): void {
    const isDrug = this.data === plotType.drug;
    this.x_icon.skin = `AsgardIndiana/${isDrug ? 'drug' : 'rune'}.png`;
    this.x_text.text = isDrug ? T.ASGARD_DRUG_USE : T.ASGARD_RUNE_USE;
    this.x_heroes.visible = isDrug;
    this.x_guards.visible = !isDrug;
    // Suggested just once, on opening; doing it in `recvMsg` would override the player's own
    // choice at each refresh.
    this.#hero = this.#wounded();
    this.recvMsg();
  }
  /** The hero who has lost the largest share of his health. */
  #wounded(): HeroInfo | undefined {
    // Compares shares, not points: a hero with 200 of 1000 left (0.2) comes before one with 900 of
    // 3000 (0.3), though the second has lost more. `filter` returns a new array, so the sort
    // leaves the party's own order alone.
    const { party } = dungeon();
    const left = (hero: HeroInfo) => party.hpOf(hero) / (hero.hp || 1);
    const hurt = party.heros.filter((hero) => party.damageOf(hero));
    return hurt.sort((a, b) => left(a) - left(b))[0];
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ASGARD_REFRESH_HERO);
    this.addMessage(MsgCMD.ASGARD_REFRESH_MAP);
  }
  override recvMsg(): void {
    const { round, finds } = dungeon();
    const [name, num] = this.data === plotType.drug ? [T.ASGARD_4, round.yaoNum] : [T.ASGARD_5, round.fuNum];
    this.x_name.text = `${name} x${num}`;
    this.x_uses.text = fillIn(T.ASGARD_USES_LEFT, [finds.usesLeft(this.data)]);
    if (this.data === plotType.drug) this.#showHeroes();
    else this.#showGuards();
  }
  #showHeroes(): void {
    const heroes = dungeon()
      .party.getHeroByPower()
      .map((hero) => ({
        hero,
        showsHealth: true,
        isSelected: hero === this.#hero,
        tap: () => {
          this.#hero = hero;
          this.recvMsg();
        },
      }));
    this.x_heroes.setData(heroes, AsgardIndianaHeroList);
  }
  #showGuards(): void {
    const guards = dungeon().currMapInfo.filter(({ isFight }) => isFight);
    // Keeps the choice while that guard can still be fought. If plot 7 was chosen and now only 9
    // and 12 are left, the choice moves to 9; with no guards it becomes 0.
    if (!guards.some(({ plot }) => plot === this.#plot)) this.#plot = guards[0]?.plot ?? 0;
    const entries = guards.map((guard) => ({
      guard,
      isSelected: guard.plot === this.#plot,
      tap: () => {
        this.#plot = guard.plot;
        // Redraws the whole list, since `isSelected` is computed when the entries are built.
        this.recvMsg();
      },
    }));
    this.x_guards.setData(entries, AsgardIndianaDiList);
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_noBtn) this.cost();
    else if (target !== this.x_okBtn) return;
    else if (this.data === plotType.drug) this.#heal();
    else this.#dispel();
  }
  #heal(): void {
    if (this.#hero) dungeon().finds.heal(this.#hero);
    else TipsControl.show(T.ASGARD_NOBODY_HURT);
  }
  #dispel(): void {
    // Looks the plot up afresh, because `#plot` holds a number and the map is rebuilt on each
    // read.
    const guard = dungeon().currMapInfo.find(({ plot }) => plot === this.#plot);
    if (guard) dungeon().finds.dispel(guard);
    else TipsControl.show(T.ASGARD_NO_GUARD);
  }
}
registerView('AsgardIndianaTiShi', AsgardIndianaTiShi);
