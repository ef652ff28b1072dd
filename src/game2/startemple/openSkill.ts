import { getInstance, makeView } from '../../core/registry.ts';
import type { Row } from '../../schema/types.ts';

/** Shows what a guardian's skill does. */
export const openSkill = ({ skillId, lv: skillLv }: Readonly<Row<'skillConfig'>>): void =>
  getInstance('ViewControl').addSmallPanel(
    makeView('HeroSkillTipsUi', { skillId, skillLv, heroId: 0, isConfig: true }),
  );
