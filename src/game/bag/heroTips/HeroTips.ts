/*
 * Shows one hero from one of three sources: a hero shared by another player comes first, then the
 * player's own, then the design tables. initData picks the source, fills the header and hands over
 * to the matching handler, and it runs again in full when the power of heroes changes. While a
 * shared hero is open, ChatService holds him as well, so opening and closing have to keep that
 * field in step.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { HeroRow } from '../../hero/HeroConfig.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import type { MainAttributes } from '../../hero/power/attributes.ts';
import { Voice } from '../../hero/Voice.ts';
import { HeroCard } from './HeroCard.ts';

interface Opening {
  heroId: number;
  /** Shows the hero as the design tables have him, even if the player owns him. */
  isConfig: boolean;
}

const ascension = { first: 'HeroDengXian/img_dengxian_25.png', second: 'HeroDengXian/img_dengxian_26.png' } as const;
const FULL_STARS = 'image/HeroStarts/herostarts4.png';

/** A hero as he is, as he could become, or as another player has shown him. */
export class HeroTips extends HeroCard<Opening> {
  heroId = 0;
  isConfig = false;
  readonly #voice = new Voice();
  readonly #shared: HeroInfo | undefined;

  constructor(opening: Opening, shared?: HeroInfo) {
    super(opening, { isPlay: false, isBackImg: false });
    // Private fields exist only after super has returned, so the base constructor must not run
    // initData, which reads this one.
    this.#shared = shared;
  }

  override initData({ heroId, isConfig }: Opening): void {
    // Kept so that recvMsg can repeat the same opening and a tap can pass it to the attribute
    // panel.
    Object.assign(this, { heroId, isConfig });
    this.x_play.visible = false;
    // The attribute panel is given only heroId and isConfig, so it could not be told of a shared
    // hero.
    this.x_attTipBtn.visible = !this.#shared;
    getInstance('ChatService').chatHeroInfo = this.#shared;
    // An id of 0 or a wish for the table values skips the search among the player's heroes.
    const owned = heroId && !isConfig ? getInstance('HeroService').getHeroDataById1(heroId) : undefined;
    const hero = this.#shared ?? owned ?? undefined;
    const row = hero?.heroConfig ?? Table.get('heroConfig', heroId);
    if (!row) {
      console.warn(`没有英雄配置：${heroId}`);
      return;
    }
    this.showWho(row);
    if (this.#shared) this.handleChat(this.#shared);
    else if (hero) this.handleInfo(hero);
    else this.handleConfig(row);
    this.#speak(row, hero);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RUSH_HERO_POWER);
  }
  /**
   * The whole pop-up is filled anew, which also makes the voice speak again.
   */
  override recvMsg(): void {
    this.initData({ heroId: this.heroId, isConfig: this.isConfig });
  }
  override removeViewHandler(): void {
    this.#voice.stop();
    // Otherwise the tips of the player's own heroes would go on showing the shared one.
    if (this.#shared) getInstance('ChatService').chatHeroInfo = undefined;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_backBtn || target === this.x_heroBoxMask) this.cost();
    else if (target === this.x_attTipBtn && this.heroId) {
      const { heroId, isConfig } = this;
      getInstance('ViewControl').addSmallPanel(makeView('HeroAttPanelUi', { heroId, isConfig }));
    }
  }

  handleInfo(hero: HeroInfo): void {
    // The hero serves twice, because he carries his main attributes himself.
    this.#showLiving(hero, hero);
  }
  /** The attributes are those that the other player's client has told. */
  handleChat(hero: HeroInfo): void {
    // The order of the list matters: hp, atk, def, sp. Anything after the fourth value is ignored.
    const [hp, atk, def, sp] = getInstance('ChatService').showShuxing;
    this.#showLiving(hero, { hp, atk, def, sp }, hero);
  }
  #showLiving(hero: HeroInfo, attributes: MainAttributes, shared?: HeroInfo): void {
    const heroes = getInstance('HeroService');
    this.addHeroDb(hero.getImageAction(), this.x_heroBox);
    this.x_lvLab.text = hero.getLv();
    this.x_starIcon.skin = hero.getStarIcon();
    this.showAttributes(attributes);
    this.showPower(hero.getPowerStr());
    this.addSkillShow(heroes.getTipsSkillData(hero.heroConfig?.skill ?? '', hero.heroId, false, shared));
    // If both checks hold, the first picture wins; if neither does, the empty text hides the
    // image.
    this.#showAscension(hero.getIsDengXian() ? ascension.first : hero.getBXDengXian() ? ascension.second : '');
    // Has to come after #showAscension, which sets the visibility read here: an ascension picture
    // takes the place of the stars. A hero with fewer than one star has no stage either, and his
    // star data is not asked for.
    const stage = this.x_xianImg.visible || hero.getSatrNum() < 1 ? null : hero.getStarDataByStarLv();
    // The stage gives two things: starLv leads to the number of stars, starNum to their colour.
    this.showStars(stage ? heroes.getStarNum(stage.starLv) : 0, stage?.starNum ?? 0);
  }

  /** Shows a hero whom the player may not own, at full growth. */
  handleConfig(row: HeroRow): void {
    const heroes = getInstance('HeroService');
    const lv = heroes.getHeroMaxLv(row.quality);
    // A row without this field counts as not ascending, since undefined > 0 is false.
    const isAscending = row.apotheosisStarType > 0;
    this.addHeroDb(row.imageAction, this.x_heroBox);
    this.#showAscension(isAscending ? ascension.first : '');
    this.x_starIcon.skin = isAscending ? '' : FULL_STARS;
    this.showStars(0, 0);
    this.addSkillShow(heroes.getTipsSkillData(row.skill, row.id, true));
    this.x_lvLab.text = lv;
    // Worked out for the same top level that is shown above, so level, attributes and power agree.
    const attributes = heroes.getMaxPower(row, lv);
    this.showAttributes(attributes);
    this.showPowerOf(attributes);
  }

  #showAscension(picture: string): void {
    this.x_xianImg.skin = picture;
    this.x_xianImg.visible = picture !== '';
  }
  /**
   * Without a living hero there is no skin to pass on, so the voice gets undefined for it.
   */
  #speak({ gainSound }: HeroRow, hero: HeroInfo | undefined): void {
    this.#voice.play(gainSound, hero?.skinConfig);
  }
}
registerView('HeroTips', HeroTips);
