/*
 * Shows a hero of the past from his row in `pastHeroesConfig`, without asking whether the player
 * owns him. The id given to the constructor selects the row in initData, which fills the scene
 * through the helpers of HeroCard; the id is also kept for the attribute panel that a tap can
 * open.
 */
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Touch } from '../../../engine/Node.ts';
import { HeroCard } from './HeroCard.ts';
import { pastSkills } from './pastSkills.ts';

/** The star stage whose colour all stars of a hero of the past have. */
const STAR_STAGE = 4;

/** A hero of the memory modes, as the tables fix him. */
export class HeroMemoryTips extends HeroCard<number> {
  pastId = 0;

  constructor(pastId: number) {
    super(pastId);
  }

  override initData(pastId: number | undefined): void {
    if (!pastId) return;
    this.pastId = pastId;
    this.x_play.visible = false;
    const row = Table.get('pastHeroesConfig', pastId);
    if (!row) {
      console.warn(`没有记忆英雄配置：${pastId}`);
      return;
    }
    this.showWho(row);
    this.x_starIcon.skin = 'image/HeroStarts/herostarts4.png';
    // The row of the past has no figure of its own here; it is taken from the ordinary hero that
    // heroId names.
    this.addHeroDb(Table.get('heroConfig', row.heroId)?.imageAction ?? '', this.x_heroBox);
    this.addSkillShow(pastSkills(row));
    this.x_lvLab.text = row.lv;
    this.showAttributes(row);
    this.showPowerOf(row);
    this.x_xianImg.visible = false;
    // A star value below 1 counts as no stars, and getStarNum is not asked.
    this.showStars(row.star >= 1 ? getInstance('HeroService').getStarNum(row.star) : 0, STAR_STAGE);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_backBtn || target === this.x_heroBoxMask) this.cost();
    else if (target === this.x_attTipBtn) {
      getInstance('ViewControl').addSmallPanel(makeView('HeroMemoryAttPanel', this.pastId));
    }
  }
}
registerView('HeroMemoryTips', HeroMemoryTips);
