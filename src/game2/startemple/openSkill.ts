import { getInstance, makeView } from '../../core/registry.ts';
import type { Row } from '../../schema/types.ts';

/** What a skill of a guardian does. */
export const openSkill = ({ skillId, lv: skillLv }: Readonly<Row<'skillConfig'>>): void =>
  getInstance('ViewControl').addSmallPanel(
    makeView('HeroSkillTipsUi', { skillId, skillLv, heroId: 0, isConfig: true }),
  );
