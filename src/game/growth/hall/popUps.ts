/*
 * Provides the two pop-ups that fill and empty a slot of the hall. Both get the slot's row and
 * leave the change to the service: GodOfWarSelect sends the chosen hero to upInto(),
 * GodWarRemoveUi calls removeHero() after a yes. Neither touches the slots itself, so the hall
 * changes when the reply arrives.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { Question } from '../../common/Question.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { showOffering } from '../shrine/cells.ts';
import { heroOffering } from '../shrine/pages.ts';
import type { SlotRow } from './slots.ts';

const NO_HERO_CHOSEN = 134;

const hall = () => getInstance('GodOfWarService');

interface Candidate {
  hero: HeroInfo;
  isChosen(): boolean;
  choose(): void;
}

class GodOfWarSelectList extends sceneItem('Shrine/ShrineItem')<Candidate> {
  override dataChange({ hero, isChosen, choose }: Candidate): void {
    showOffering(this, heroOffering(hero));
    this.x_selectImg.visible = isChosen();
    onTap(this.x_icon, choose);
  }
}

/** The choice of a hero for a slot. */
export class GodOfWarSelect extends smallPanel('Shrine/GodOfWarSelect')<SlotRow> {
  #chosen = 0;
  /**
   * Collected once when the panel is made. The closures read #chosen when they are called, so the
   * same candidates serve for each redraw.
   */
  readonly #candidates = hall()
    .getAllHeroArr()
    .map(
      (hero): Candidate => ({
        hero,
        isChosen: () => hero.heroId === this.#chosen,
        choose: () => this.#choose(hero.heroId),
      }),
    );

  override initData(): void {
    this.#choose(0);
  }
  #choose(heroId: number): void {
    this.#chosen = heroId;
    // Setting the list again makes the rows ask isChosen() anew, which moves the mark from the old
    // hero to the new one.
    EuiUtil.setListData(this.x_list, GodOfWarSelectList, this.#candidates);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_okBtn) return;
    // 0 means that no hero is chosen; the panel then stays open for another try.
    if (!this.#chosen) {
      TipsControl.showById(NO_HERO_CHOSEN);
      return;
    }
    hall().upInto(this.#chosen, this.data);
    this.cost();
  }
}
registerView('GodOfWarSelect', GodOfWarSelect);

/** Asks before a hero is taken out of a slot. */
export class GodWarRemoveUi extends Question {
  constructor(row: SlotRow) {
    // Worked out before super(), which needs the finished text; this can't be used until super()
    // has run.
    const minutes = getInstance('GameConfigControl').getVal('god_of_war_time') + T.FENZHONG;
    const text = `${T.SHIFOUXIANXIE}\n${T.SHIFOUXIANXIE1}${minutes}${T.SHIFOUXIANXIE2}`;
    super('Shrine/GodOfWarCostTip', { text, yes: () => hall().removeHero(row) });
  }
}
registerView('GodWarRemoveUi', GodWarRemoveUi);
