/*
 * Lets the player put together the heroes of a run from several pools. The view's data holds the
 * pools, while the draft of TXBWService holds the chosen ids, so nothing here remembers a choice.
 * On each refresh the view hands every pool the current ids and a choose function. A tap on a hero
 * calls that function, which writes to the draft, and TXBW_TEMP_HERO makes the view read the draft
 * again and fill both lists anew.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, register, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { tapOrHold } from '../../../ui/tools/hold.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import type { HeroPool } from './Draft.ts';
import type { DraftedHero } from './heroes.ts';

const draft = () => getInstance2('TXBWService').draft;
const lookAt = ({ heroId }: DraftedHero): void =>
  getInstance('ViewControl').addSmallPanel(makeView('HeroMemoryTips', heroId));

/** A single hero. A tap shows his details. */
export class TXBWHeroIconItem extends sceneItem('Game2/TXBW/TXBWHeroIconItem')<DraftedHero> {
  override dataChange(hero: DraftedHero): void {
    const { icon, level, levelBox } = this.hero;
    icon.skin = hero.getIcon(false);
    level.rushFntHBox(levelBox, Math.max(0, hero.getLv()), FntCMD.PROP_WHITE, 'top', 'right');
    onTap(icon, () => lookAt(hero));
  }
}

export interface ShownPool extends HeroPool {
  chosen: readonly number[];
  choose(hero: DraftedHero): void;
}

/** A pool of heroes. A tap chooses one. A second tap, or a finger that stays, shows his details. */
export class TXBWSelectHeroItem extends sceneItem('Game2/TXBW/TXBWSelectHeroItem')<ShownPool> {
  /**
   * The handlers are set once per icon and look up this.data only at the tap, so they act on the
   * pool that the item shows at that moment, not on the one it had first.
   */
  constructor() {
    super();
    for (const [i, icon] of family(this, 'x_hero').entries()) {
      const hero = () => this.data.heroes[i]!;
      // In a given pool there is nothing to choose, so the first tap already shows the details.
      // Otherwise chosen is the list from the last refresh, and a second tap counts as one only
      // after the view has refreshed.
      const isOpen = () => this.data.isGiven || this.data.chosen.includes(hero().heroId);
      tapOrHold(
        icon,
        () => (isOpen() ? lookAt(hero()) : this.data.choose(hero())),
        () => lookAt(hero()),
      );
    }
  }
  override dataChange({ name, heroes, chosen, isGiven }: ShownPool): void {
    const [classes, marks, names] = [family(this, 'x_class'), family(this, 'x_select'), family(this, 'x_heroName')];
    this.x_name.text = name;
    this.x_rule.text = isGiven ? T.TXBW_BOTH : T.TXBW_ONE;
    // The four families are matched by index, so icon, class, mark and name of one hero need the
    // same position in each. With three icons and two heroes, index 2 finds no hero: its nodes are
    // hidden and the rest of the step is skipped.
    for (const [i, icon] of family(this, 'x_hero').entries()) {
      const hero = heroes[i];
      for (const node of [icon, classes[i]!, names[i]!]) node.visible = hero !== undefined;
      marks[i]!.visible = hero !== undefined && chosen.includes(hero.heroId);
      if (!hero) continue;
      icon.skin = hero.getIcon(false);
      classes[i]!.skin = Contents.getHeroClasses(hero.getClasses());
      names[i]!.text = hero.getName();
      names[i]!.color = Contents.nameColour(hero.getQuality());
    }
  }
}

/** The draft with which a run begins. */
export class TXBWSelectHero extends sceneView('Game2/TXBW/TXBWSelectHero')<readonly HeroPool[]> {
  override init(): void {
    this.x_lab.text = T.TXBWLAB13;
    this.x_tipsLab.text = T.TXBWLAB14;
    this.x_fightBtn.label = T.GUILDBATTLE24;
    onTap(this.x_fightBtn, () => draft().syncHero());
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TXBW_TEMP_HERO);
  }
  override recvMsg(): void {
    const chosen = draft().getTempHeroArr();
    const pools = (this.data ?? []).map((pool) => ({
      ...pool,
      chosen,
      choose: ({ heroId }: DraftedHero) => {
        // The draft gets the pool's other ids along with the chosen one. In a pool of 11, 12 and
        // 13, choosing 12 passes [11, 13] and 12.
        const others = pool.heroes.map((hero) => hero.heroId).filter((id) => id !== heroId);
        draft().setTempHeroArr(others, heroId);
      },
    }));
    EuiUtil.setListData(this.x_list, TXBWSelectHeroItem, pools);
    EuiUtil.setListData(this.x_heroList, TXBWHeroIconItem, draft().getTempHeroInfoArr());
    this.x_chosenLab.text = fillIn(T.TXBW_CHOSEN, [chosen.length]);
  }
}
registerView('TXBWSelectHero', TXBWSelectHero);

export class TXBWSelectHeroControl extends BaseControl<TXBWSelectHero> {
  constructor() {
    super('TXBWSelectHero');
  }
}
register('TXBWSelectHeroControl', TXBWSelectHeroControl);
