/*
 * One cell in the strip of a hero's skills, which may hold a skill (type 1) or a talent. The list
 * hands it a record through dataChange, and a tap on the icon opens the tip that fits the type of
 * that same record.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { HeroTipRow, SkillTipRow, TalentTipRow } from '../../hero/service/tipData.ts';

/** The badge of the first skill, whatever kind it is. */
const ORDINARY = 3;

/** A skill or the talent of a hero. */
export class HeroTipsItem extends sceneItem('Hero/HeroTipsItem')<HeroTipRow | undefined> {
  override dataChange(record: HeroTipRow | undefined): void {
    // A record without a skill leaves the cell as it was.
    if (!record?.skill) return;
    this.x_icon.skin = record.skill.icon;
    this.x_talent.visible = record.type === 2;
    this.x_skillType.skin = record.type === 1 ? badgeOf(record) : '';
  }
  override touchTapHandler({ target }: Touch): void {
    const { data: record } = this;
    if (target !== this.x_icon || !record?.skill) return;
    getInstance('ViewControl').addSmallPanel(record.type === 1 ? skillTip(record) : talentTip(record));
  }
}

/**
 * The skill with id 1 gets `img_tips3.png` even if its castType is 2; another skill of castType 2
 * gets `img_tips2.png`.
 */
const badgeOf = ({ id, skill }: SkillTipRow): string => `Hero/img_tips${id === 1 ? ORDINARY : skill.castType}.png`;

const skillTip = ({ skill, heroId, isConfig }: SkillTipRow) =>
  makeView('HeroSkillTipsUi', { skillId: skill.skillId, skillLv: skill.lv, heroId, isConfig });
/**
 * The hero named in info goes before the heroId of the record, and 0 stands in when both are
 * absent.
 */
const talentTip = ({ info, heroId = 0, isMax = false, isConfig = false }: TalentTipRow) =>
  makeView('HeroTalentTips', { heroId: info?.heroId ?? heroId, isMax, isConfig });
