import { registerView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { PublicExplainPanel } from '../bag/icon/PublicExplainPanel.ts';

declare module '../../core/registry.ts' {
  interface Views {
    HeroSkillTipsUi: typeof HeroSkillTipsUi;
  }
}

interface Skill {
  skillId: number;
  skillLv: number;
  /** 0: nobody's. */
  heroId: number;
  isConfig: boolean;
}

/** A skill: until it has a tip of its own, its name and text. */
export class HeroSkillTipsUi extends PublicExplainPanel {
  constructor({ skillId, skillLv }: Skill) {
    const skill = Table.findByObj('skillConfig', { skillId, lv: skillLv });
    super(skill ? `${skill.name}\n\n${skill.text}` : '');
  }
}
registerView('HeroSkillTipsUi', HeroSkillTipsUi);
