/*
 * Shows one hero of the codex with the skills, attributes and power he has at the highest level of
 * his quality. The hero's id and the list being browsed belong to AtlasService, and the view reads
 * them anew on each draw and each tap. An arrow asks `browsing.step` to move on, and only if that
 * succeeds does `init` run again and redraw everything for the new hero.
 */
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Image } from '../../../engine/Image.ts';
import type { Touch } from '../../../engine/Node.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showAttributes, showPowerOf, showSkills, showWho } from '../../bag/heroTips/glance.ts';
import { HeroConfig, type HeroRow } from '../../hero/HeroConfig.ts';
import { getMaxPower, getTipsSkillData } from '../../hero/service/tipData.ts';
import { Voice } from '../../hero/Voice.ts';
import { codexEntryOf } from './AtlasService.ts';
import { showFigure, starIconOf } from './figure.ts';

/**
 * The four zero margins stretch it over the whole view. It goes in at child index 0, behind the
 * rest of the scene.
 */
const GROUND = { skin: 'PublicSource/panelGround.jpg', sizeGrid: '1276,1,1,1', left: 0, right: 0, top: 0, bottom: 0 };

const codex = () => getInstance('AtlasService');

/** A hero of the codex at full growth, whether the player owns him or not. */
export class AtlasDetails extends sceneView('Hero/HeroTips') {
  readonly #voice = new Voice();

  constructor() {
    super();
    // The scene is that of a pop-up, which has no ground and closes by a button of its own.
    this.addChildAt(Object.assign(new Image(), GROUND), 0);
    this.x_backBtn.visible = this.x_starBg.visible = this.x_starGroup.visible = false;
  }

  override init(): void {
    const { heroId, browsing } = codex();
    const skins = getInstance('HeroSkinService');
    // Without a list to browse there is nowhere to step, so both arrows disappear.
    this.x_leftBtn.visible = this.x_rightBtn.visible = browsing.ids.length > 0;
    this.x_skin.visible = skins.isCanOpen() && skins.isShow(heroId);
    this.x_play.visible = codexEntryOf(heroId)?.isBattle === 1;
    const hero = HeroConfig.getByHeroId(heroId);
    // An id without a row ends the drawing here, with only the buttons set.
    if (!hero) return;
    showWho(this, hero);
    showFigure(this.x_heroBox, this.x_jianYing, hero.imageAction);
    this.x_starIcon.skin = starIconOf(heroId);
    this.handleConfig(hero);
    this.#voice.play(hero.gainSound);
    getInstance('PanelControl').refreshShow();
  }
  override removeViewHandler(): void {
    // Otherwise the hero could go on speaking after the view has closed.
    this.#voice.stop();
  }

  /**
   * The level comes first because the attributes depend on it. They are computed once and passed
   * to both displays, so the list and the power agree.
   */
  handleConfig(hero: HeroRow): void {
    const lv = HeroConfig.getHeroMaxLv(hero.quality);
    const attributes = getMaxPower(hero, lv);
    this.x_lvLab.text = lv;
    showSkills(this, getTipsSkillData(hero.skill, hero.id, true));
    showAttributes(this, attributes);
    showPowerOf(this, attributes);
  }

  override touchTapHandler({ target }: Touch): void {
    const { heroId, browsing } = codex();
    if (target === this.x_play) codex().fight();
    else if (target === this.x_skin) getInstance('HeroSkinService').openFor({ isAtlas: true });
    else if (target === this.x_leftBtn && browsing.step(-1)) this.init();
    else if (target === this.x_rightBtn && browsing.step(1)) this.init();
    else if (target === this.x_attTipBtn) {
      getInstance('ViewControl').addSmallPanel(makeView('HeroAttPanelUi', { heroId, isConfig: true }));
    }
  }
}
registerView('AtlasDetails', AtlasDetails);
