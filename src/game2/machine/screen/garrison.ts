/*
 * Lets the player edit a garrison on a copy, which goes to ApplianceService only on a tap of
 * x_okBtn. Both lists, the places and the heroes on offer, are made of the same kind of Choice, so
 * a tap in either one runs #toggle, which changes #heroes and redraws both.
 */
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { SignFilter } from '../../../game/common/choice.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showHero } from './cells.ts';

interface Choice {
  heroId: number;
  isSent: boolean;
  toggle(): void;
}

const machines = () => getInstance2('ApplianceService');

/** A place in the garrison while the player chooses it. */
class GarrisonPlace extends sceneItem('Game2/Appliance/ApplianceDefendItem')<Choice> {
  override dataChange({ heroId, toggle }: Choice): void {
    showHero(this.hero, heroId);
    // An empty place has nobody to take out, so it gets no handler.
    onTap(this.hero.icon, heroId ? toggle : undefined);
  }
}
class ApplianceHeroItem extends sceneItem('Game2/Appliance/ApplianceHeroItem')<Choice> {
  override dataChange({ heroId, isSent, toggle }: Choice): void {
    showHero(this.hero, heroId);
    this.x_tick.visible = isSent;
    onTap(this.hero.icon, toggle);
  }
}

/** The player chooses the garrison of the machine on the screen. */
export class ApplianceHeroPanel extends smallPanel('Game2/Appliance/ApplianceHeroPanel') {
  /** The ids of the chosen heroes by position; 0 for an empty place. */
  #heroes: number[] = [];
  #races: SignFilter | undefined;

  override initData(): void {
    // Copied, because #toggle writes into the array and the machine must keep its garrison until
    // the player confirms.
    this.#heroes = [...(machines().getAppInfo()?.heroes ?? [])];
    this.#races = new SignFilter(family(this, 'x_race'), () => this.#show());
    this.#show();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_okBtn) return;
    machines().garrisonHero(this.#heroes);
    this.cost();
  }

  #show(): void {
    const machine = machines().getAppInfo();
    if (!machine) return;
    // Id 0 stands for an empty place, so without the check for heroId > 0 every empty place would
    // count as sent.
    const choiceOf = (heroId: number): Choice => ({
      heroId,
      isSent: heroId > 0 && this.#heroes.includes(heroId),
      toggle: () => this.#toggle(heroId),
    });
    EuiUtil.setListData(this.x_places, GarrisonPlace, this.#heroes.map(choiceOf));
    const heroes = machines().getHeroArr(this.#races?.chosen ?? 0, machine);
    EuiUtil.setListData(
      this.x_list,
      ApplianceHeroItem,
      heroes.map((hero) => choiceOf(hero.heroId)),
    );
  }
  /** Takes a hero out of the garrison, or puts him on the first free place. */
  #toggle(heroId: number): void {
    const isSent = this.#heroes.includes(heroId);
    // One search serves both cases: it finds the hero's own place or else the first 0. With [12,
    // 0, 15], tapping 20 gives [12, 20, 15], and tapping 12 then gives [0, 20, 15]. The other
    // heroes keep their positions, and -1 means that no place is free.
    const place = this.#heroes.indexOf(isSent ? heroId : 0);
    if (place < 0) {
      TipsControl.show(T.APPLIANCE_GARRISON_FULL);
      return;
    }
    this.#heroes[place] = isSent ? 0 : heroId;
    this.#show();
  }
}
registerView('ApplianceHeroPanel', ApplianceHeroPanel);
