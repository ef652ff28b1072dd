/** What a breakthrough or a star has brought. */
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { timer } from '../../../engine/timer.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { getHtmlText } from '../../../ui/tools/colouredText.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { TalentRow } from '../HeroConfig.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { type GrowthResult, skillChange } from '../record/HeroReports.ts';
import { SkillConfig } from '../SkillConfig.ts';
import type { GrowthSuccess } from '../service/HeroGrowth.ts';

const LINE_HEIGHT = 38;
/** How far the numbers move up when the plate below them shows. */
const ABOVE_PLATE = -26;
/** A raised skill stands in both columns as "[name] Lv.2". */
const RAISED_SKILL = /\[(.*)\] /;

const owned = (heroId: number): HeroInfo | null => getInstance('HeroService').getHeroDataById1(heroId);

/**
 * Both entry points fill their own head section and then share #showResult. The labels they pass
 * must stand in the same order as the lines of oldAtt and newAtt, since the columns are matched by
 * line alone.
 */
abstract class SuccessPanel<Data> extends smallPanel('Hero/HeroBreakSuccess')<Data> {
  protected showBreak(hero: HeroInfo, result: GrowthResult): void {
    this.x_head.skin = hero.getIcon(false);
    this.x_name.text = hero.getName();
    this.#showResult([T.ZHANLI, T.HERO_LV_CAP, T.hp, T.atk, T.def], result);
  }
  protected showStar(hero: HeroInfo, names: readonly string[], result: GrowthResult): void {
    this.x_title.skin = 'Hero/img_heroUp_type_2.png';
    this.x_one.visible = false;
    this.x_two.visible = true;
    // The hero already has his new star here, so the icon before it is drawn with one star less: 4
    // and 5 for a hero who now has 5.
    this.x_starIcon1.skin = hero.getIcon(false, -1, hero.getSatrNum() - 1);
    this.x_starIcon2.skin = hero.getIcon(false, -1, hero.getSatrNum());
    this.x_starName1.text = this.x_starName2.text = hero.getName();
    this.#showResult([T.ZHANLI, ...names], result);
  }
  #showResult(names: readonly string[], { oldAtt, newAtt, skillText }: GrowthResult): void {
    // A raised skill adds its name as one more label. For "[name] Lv.2" the label is "name", and
    // the replacements below leave "Lv.2" in the value column. Without a match no label is added.
    const lines = [...names, ...(RAISED_SKILL.exec(newAtt)?.slice(1) ?? [])];
    this.x_attName.text = lines.join('\n');
    this.x_oldAtt.text = oldAtt.replace(RAISED_SKILL, '');
    this.x_newAtt.text = newAtt.replace(RAISED_SKILL, '');
    for (const [i, arrow] of family(this, 'x_arrow').entries()) arrow.visible = i < lines.length;
    // Five labels make a box 190 high, and a raised skill makes it 228. The box moves up only when
    // skillText fills the plate below.
    Object.assign(this.x_attBox, { height: lines.length * LINE_HEIGHT, centerY: skillText ? ABOVE_PLATE : 0 });
    this.x_talentBg.visible = skillText !== '';
    this.x_unlockTalent.text = skillText;
    celebrate(this, this.x_paper, { x: this.width / 2, y: this.x_paper.y });
  }
}

export class HeroBreakSuccessUi extends SuccessPanel<GrowthSuccess> {
  override initData({ type, heroId, skillType, skillId, lv }: GrowthSuccess): void {
    const hero = owned(heroId);
    // Type 1 is a breakthrough; any other type is shown as a star. Without the hero the panel
    // stays as the scene has it.
    if (hero && type === 1) this.showBreak(hero, hero.getBreakSuccessData(skillType, skillId, lv));
    else if (hero) this.showStar(hero, [T.hp, T.atk, T.def], hero.getStarSuccessData(skillType, skillId, lv));
  }
  /** An unlocked skill, or one raised by a star, gets a pop-up. Most breakthroughs raise one: a line here is enough. */
  override cost(): void {
    const { type, skillType } = this.data;
    super.cost();
    // An unlocked skill passes for either type, a raised one only for type 2, so a breakthrough
    // that raises a skill opens nothing more.
    if (skillType === skillChange.unlocked || (type === 2 && skillType === skillChange.raised)) {
      getInstance('ViewControl').addSmallPanel(makeView('HeroSkillUpUi', this.data));
    }
  }
}
registerView('HeroBreakSuccessUi', HeroBreakSuccessUi);

interface TalentSuccess {
  heroId: number;
  /** The star has unlocked a talent. */
  isTalent: boolean;
}

export class HeroTalentSuccess extends SuccessPanel<TalentSuccess> {
  override initData({ heroId, isTalent }: TalentSuccess): void {
    const hero = owned(heroId);
    // When isTalent is false, the spread replaces skillText with an empty string, which hides the
    // plate and centres the numbers. When it is true, the spread adds nothing and the text stays.
    if (hero)
      this.showStar(hero, T.HPATKDEFADD, { ...hero.getTalentSuccessData(), ...(!isTalent && { skillText: '' }) });
  }
  override cost(): void {
    // Falsy when the star brought no talent, the hero is missing or he has no talent row; then no
    // pop-up follows.
    const talent = this.data.isTalent && owned(this.data.heroId)?.getTalentConfig();
    super.cost();
    if (talent) getInstance('ViewControl').addSmallPanel(makeView('HeroTalentUpUi', talent));
  }
}
registerView('HeroTalentSuccess', HeroTalentSuccess);

abstract class GainPanel<Data> extends smallPanel('Hero/HeroSkillPanel')<Data> {
  protected showGain(kind: number, icon: string, name: string, text: string): void {
    // The kind picks the title image by number. Skills pass their skillType straight through, so
    // each value shown here needs an image of that number.
    this.x_title.skin = `Hero/img_heroSkill_type_${kind}.png`;
    this.x_icon.skin = icon;
    this.x_name.text = name;
    this.x_info.markup = getHtmlText(text);
    celebrate(this, this.x_paper, { x: this.width / 2, y: this.x_paper.y });
  }
}

/**
 * Just the fields that the pop-up reads, so a whole GrowthSuccess can be handed over as its data.
 */
type SkillChange = Pick<GrowthSuccess, 'skillType' | 'skillId' | 'lv'>;

export class HeroSkillUpUi extends GainPanel<SkillChange> {
  override initData({ skillType, skillId, lv }: SkillChange): void {
    const skill = SkillConfig.getBySkillIdAndLv(skillId, lv);
    // Without a row for this skill and level there is nothing to show, so cost is called, but only
    // after initData has returned.
    if (skill) this.showGain(skillType, skill.icon, `${skill.name} Lv.${lv}`, skill.text);
    else timer.callLater(this, this.cost);
  }
}
registerView('HeroSkillUpUi', HeroSkillUpUi);

const TALENT_TITLE = 3;

export class HeroTalentUpUi extends GainPanel<TalentRow> {
  override initData({ icon, name, intro }: TalentRow): void {
    this.showGain(TALENT_TITLE, icon, name, intro);
  }
}
registerView('HeroTalentUpUi', HeroTalentUpUi);
