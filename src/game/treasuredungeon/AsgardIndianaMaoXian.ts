/*
 * Lets the player put together the party for a round from the heroes he owns. The picks live in
 * the shared party object, not in the view: taps in either list toggle them there, and `recvMsg`
 * redraws slots, total power and owned heroes from them. A change of the filter redraws the owned
 * heroes alone. The draft is emptied on opening and again on closing.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance, registerView } from '../../core/registry.ts';
import type { Touch } from '../../engine/Node.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { FntCMD } from '../../ui/widgets/FntCMD.ts';
import { powerText } from '../lineup/board/Board.ts';
import { HeroFilter } from '../lineup/board/HeroFilter.ts';
import { byPower } from '../lineup/draft/oneKey.ts';
import { AsgardIndianaHeroList, type HeroEntry } from './cells.ts';
import { PARTY_SIZE } from './Party.ts';

const party = () => getInstance('AsgardIndianaService').party;

/** The player picks his heroes for a round. */
export class AsgardIndianaMaoXian extends smallPanel('AsgardIndiana/AsgardIndianaMaoXian') {
  readonly #filter = new HeroFilter(this, () => this.#showOwned(), 'race');

  override initData(): void {
    getInstance('HeroService').initHeroPower();
    // Drops picks left from before, so that the first drawing shows empty slots.
    party().pick([]);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ASGARD_SET_SELECT_HERO);
    this.addMessage(MsgCMD.HERO_GETMSG_SUCCESS);
  }
  override removeViewHandler(): void {
    this.#filter.close();
    // The request for the round builds its list of ids when the button is tapped, so clearing the
    // picks here doesn't change one already sent.
    party().pick([]);
  }
  override recvMsg(): void {
    const picked = party().buzhenHero;
    // The row keeps its full length: with two picks, the first two slots hold heroes and the
    // others are empty entries without a tap.
    const slots: HeroEntry[] = Array.from({ length: PARTY_SIZE }, (_, i) => {
      const hero = picked[i];
      return hero ? { hero, tap: () => party().togglePick(hero) } : {};
    });
    this.x_panel.setData(slots, AsgardIndianaHeroList);
    const power = picked.reduce((sum, hero) => sum + hero.power, 0);
    this.x_fntRunTime1.rushFntHBox(this.x_fntBox1, powerText(power), FntCMD.POWER1);
    this.#showOwned();
  }
  #showOwned(): void {
    const { kind, value } = this.#filter;
    const heroes = getInstance('HeroService');
    // `value` is a race or a class depending on `kind`, so the two must be read together.
    const owned = kind === 'race' ? heroes.getHeroByRace(value) : heroes.getHeroByClasses(value);
    // Selection is matched by object identity, so the picks have to be the same hero objects that
    // `HeroService` hands out.
    const entries = byPower(owned).map((hero) => ({
      hero,
      isSelected: party().buzhenHero.includes(hero),
      tap: () => party().togglePick(hero),
    }));
    this.x_heroPanel.setData(entries, AsgardIndianaHeroList);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn1) party().yijianbuzhen();
    else if (target === this.x_btn2) getInstance('AsgardIndianaService').heroShangZhen();
  }
}
registerView('AsgardIndianaMaoXian', AsgardIndianaMaoXian);
