/*
 * Draws one card of the hero list and answers a tap on its icon, for owned heroes as well as for
 * those still to be made of shards. The class of the data tells the two apart: a `HeroInfo` is
 * owned, a plain row is not. A row is wrapped in a temporary `HeroInfo`, so the same getters serve
 * both.
 */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { HeroMainItemBaseItem } from '../../../ui/cells.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import type { HeroRow } from '../HeroConfig.ts';
import { HeroInfo } from '../HeroInfo.ts';
import { SUPPORT_POSITION } from '../limits.ts';
import { hasAnyRedDot } from '../redDots.ts';

const NOT_YET_OWNED_ALPHA = 0.6;

/**
 * An empty result means that the hero is not in the line-up, and it also hides the plate behind
 * the text.
 */
function placeOf(hero: HeroInfo): string {
  if (!hero.getIsBattle()) return '';
  return hero.position === SUPPORT_POSITION ? T.HERO_LIST_SUPPORT : T.HERO_LIST_DEPLOYED;
}

/** The card of an owned hero, or the row of one who can be made of shards. */
export class HeroMainItem extends HeroMainItemBaseItem<HeroInfo | HeroRow> {
  override dataChange(card: HeroInfo | HeroRow): void {
    const isOwned = card instanceof HeroInfo;
    const hero = isOwned ? card : new HeroInfo({ heroId: card.id });
    this.x_icon.skin = hero.getCard(false);
    this.x_icon.alpha = isOwned ? 1 : NOT_YET_OWNED_ALPHA;
    this.x_race.skin = Contents.getHeroRace(hero.getRace());
    this.x_class.skin = Contents.getHeroClasses(hero.getClasses());
    this.x_name.text = hero.getName();
    this.x_ascension.visible = hero.getBXDengXian();
    this.x_ascension.text = hero.getIsDengXian() ? T.HERO_LIST_IMMORTAL : T.HERO_LIST_HALF_IMMORTAL;
    // Level 0 is shown as nothing, not as a zero.
    this.x_fntRunTime.rushFntHBox(this.x_lvBox, hero.getLv() || '', hero.getCaoLvFnt(), FntCMD.TOP, FntCMD.RIGHT);
    this.x_state.text = isOwned ? placeOf(hero) : T.HERO_LIST_COMPOSE;
    this.x_stateBg.visible = this.x_state.text !== '';
    // A row always has the dot; only an owned hero is asked for his own.
    this.x_red.visible = !isOwned || hasAnyRedDot(hero);
  }

  override touchHandler({ target }: Touch): void {
    const { data: card } = this;
    if (!card || target !== this.x_icon) return;
    if (card instanceof HeroInfo) {
      // The selection comes first, because the panel is opened by name and is handed no hero.
      getInstance('HeroService').setSelectHeroId(card.heroId);
      getInstance('ViewControl').addPanel('HeroUpLvControl');
    } else getInstance('HeroDebrisService').debrisCompound(card.id);
  }
}
