import { getInstance, makeView } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { Row } from '../../../schema/types.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { HeroInfo } from '../../pending/HeroService.ts';

interface SkillRecord {
  type: 1;
  /** Place among the hero's skills, from 1 on. */
  id: number;
  skill: Readonly<Row<'skillConfig'>>;
  heroId: number;
  /** Of the tables, not of an owned hero. */
  isConfig: boolean;
}
interface TalentRecord {
  type: 2;
  skill: Readonly<Row<'talentConfig'>>;
  heroId?: number;
  /** The owned or shared hero whose talent it is. */
  info?: HeroInfo;
  isConfig?: boolean;
  /** At full growth. */
  isMax?: boolean;
  isUnlock?: boolean;
  unlockLv?: number;
}
export type HeroSkillRecord = SkillRecord | TalentRecord;

/** The badge of the first skill, whatever kind it is. */
const ORDINARY = 3;

/** A skill or the talent of a hero. */
export class HeroTipsItem extends sceneItem('Hero/HeroTipsItem')<HeroSkillRecord | undefined> {
  override dataChange(record: HeroSkillRecord | undefined): void {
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

const badgeOf = ({ id, skill }: SkillRecord): string => `Hero/img_tips${id === 1 ? ORDINARY : skill.castType}.png`;

const skillTip = ({ skill, heroId, isConfig }: SkillRecord) =>
  makeView('HeroSkillTipsUi', { skillId: skill.skillId, skillLv: skill.lv, heroId, isConfig });
const talentTip = ({ info, heroId = 0, isMax = false, isConfig = false }: TalentRecord) =>
  makeView('HeroTalentTips', { heroId: info?.heroId ?? heroId, isMax, isConfig });
