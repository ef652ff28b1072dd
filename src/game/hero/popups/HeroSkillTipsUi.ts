import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Label } from '../../../engine/Label.ts';
import { RichText } from '../../../engine/RichText.ts';
import { getHtmlText } from '../../../ui/tools/colouredText.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { LogicType } from '../../battle/core/vocabulary.ts';
import { TabRow } from '../../common/choice.ts';
import { SkillConfig, type SkillLevelLine, type SkillRow } from '../SkillConfig.ts';

export interface SkillTip {
  skillId: number;
  /** The owned hero whose progress colours the levels, or `LEAD`. */
  heroId: number;
  skillLv?: number;
  /** Shows the skill at `skillLv`, not at the level that the player's hero has. */
  isConfig: boolean;
  /** Rows of `skillConfig` to list in place of the skill's levels. */
  appointData?: readonly number[];
  iconSkin?: string;
}

/** As a `heroId`: the lead character. */
export const LEAD = 9999;

const TEXT = { size: 20, leading: 8, gap: 14, indent: 64 } as const;
const colours = { plain: '#ffffff', term: '#ffe9a6' } as const;

const logicNames: Readonly<Record<number, () => string>> = {
  [LogicType.damage]: () => T.SKILL_LOGIC1,
  [LogicType.buff]: () => T.SKILL_LOGIC2,
  [LogicType.heal]: () => T.SKILL_LOGIC3,
  [LogicType.revive]: () => T.SKILL_LOGIC4,
};

function logicNameOf({ skillLogic }: SkillRow): string {
  const [first] = ParseData1(skillLogic).flatMap((id) => Table.get('skillLogicConfig', id) ?? []);
  return (first && logicNames[first.type]?.()) ?? '';
}

/** While a hero who was shared in the chat is on view, the levels are his. */
function levelsOf({ skillId, heroId, skillLv = 0, isConfig, appointData }: SkillTip): SkillLevelLine[] {
  const shared = getInstance('ChatService').chatHeroInfo;
  if (shared) return shared.getSkillUpTipDib(skillId, appointData);
  if (isConfig || heroId === LEAD) return SkillConfig.getSkillUpTipDib(skillId, skillLv || 1, appointData);
  return getInstance('HeroService').getHeroDataById(heroId)?.getSkillUpTipDib(skillId, appointData) ?? [];
}

/** A skill with all its levels, and the terms that it uses. */
export class HeroSkillTipsUi extends smallPanel('Hero/HeroSkillTips')<SkillTip> {
  readonly #tabs = new TabRow([this.x_upLvBtn, this.x_detailsBtn], [true, false], { onChange: () => this.#showTab() });

  override initData({ skillId, skillLv = 1, iconSkin }: SkillTip): void {
    const skill = SkillConfig.getBySkillIdAndLv(skillId, skillLv) ?? SkillConfig.getAllLvDataById(skillId)[0];
    if (!skill) return;
    this.x_icon.skin = iconSkin || skill.icon;
    this.x_name.text = skill.name;
    this.x_info.markup = getHtmlText(skill.text);
    this.x_type.text = [T.SKILL_TYPE1, T.SKILL_TYPE2, T.SKILL_TYPE3][skill.castType - 1] ?? T.SKILL_TYPE1;
    this.x_type1.text = logicNameOf(skill);
    this.x_typeImg1.visible = this.x_type1.text !== '';
    this.x_cost.text = `${T.SKILL_COST} ${skill.cost}`;
    this.x_costBg.visible = skill.cost > 0;
    this.x_cd.text = `${T.SKILL_COOLDOWN} ${skill.cd}`;
    this.x_cdBg.visible = skill.cd > 0;
    this.x_detailsBtn.visible = SkillConfig.getSkillTipDib(skillId).length > 0;
    this.#showTab();
  }

  #showTab(): void {
    for (const node of [...this.x_content.children]) node.destroy();
    const lines = this.#tabs.chosen
      ? levelsOf(this.data).map(({ lv, text, color }) => ({ head: lv, text, color: `#${color}` }))
      : SkillConfig.getSkillTipDib(this.data.skillId).map(({ name, text }) => ({ head: name, text, color: '' }));
    const bottom = lines.reduce((y, { head, text, color }) => y + this.#addLine(y, head, text, color) + TEXT.gap, 0);
    this.x_content.height = Math.max(bottom - TEXT.gap, 0);
    this.x_group.refresh();
    this.x_group.vScrollBar.value = 0;
  }
  /** Head and words have colours of their own unless `color` sets one for both. Returns the line's height. */
  #addLine(y: number, head: string, words: string, color: string): number {
    const label = Object.assign(new Label(), {
      y,
      text: head,
      fontSize: TEXT.size,
      bold: true,
      color: color || colours.term,
    });
    const x = Math.max(TEXT.indent, label.textWidth + TEXT.gap);
    const text = Object.assign(new RichText(), {
      x,
      y,
      width: this.x_content.width - x,
      wordWrap: true,
      fontSize: TEXT.size,
      leading: TEXT.leading,
      color: color || colours.plain,
      markup: getHtmlText(words, color !== ''),
    });
    this.x_content.addChild(label);
    return this.x_content.addChild(text).height;
  }
}
registerView('HeroSkillTipsUi', HeroSkillTipsUi);
