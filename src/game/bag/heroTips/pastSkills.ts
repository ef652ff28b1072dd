import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import type { HeroTipRow } from '../../hero/service/tipData.ts';

type PastHero = Readonly<Row<'pastHeroesConfig'>>;

/** The skills of a hero of the past, at the levels that his row fixes, and then his talent. */
export function pastSkills(hero: PastHero): HeroTipRow[] {
  const { heroId } = hero;
  if (!hero.skillId) return [];
  const skills = hero.skillId
    .split('#')
    .map(Number)
    .flatMap((rowId, i): HeroTipRow[] => {
      const skill = rowId ? Table.get('skillConfig', rowId) : null;
      return skill ? [{ type: 1, id: i + 1, skill, heroId, isConfig: true }] : [];
    });
  return [...skills, ...talentOf(hero)];
}

/** A hero's last talent, with the star level that has unlocked his first. */
function talentOf({ heroId, progressTalent }: PastHero): HeroTipRow[] {
  const steps = progressTalent === '0' ? [] : progressTalent.split('#').map((step) => step.split(':').map(Number));
  const talentId = steps.at(-1)?.[1] || steps[0]?.[1] || 1;
  const skill = Table.findArr('talentConfig', 'id', [talentId])[0];
  if (!skill) return [];
  const unlockLv = steps[0]?.[0] || 1;
  return [{ type: 2, skill, heroId, isUnlock: true, unlockLv, isMax: true, isConfig: true }];
}
