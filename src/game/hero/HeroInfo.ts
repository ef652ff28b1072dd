import { ParseData } from '../../core/parse.ts';
import { getInstance } from '../../core/registry.ts';
import type { BackFightHeroInfo } from '../../schema/types.ts';
import { addProperty } from './power/attributes.ts';
import { heroAttributes } from './power/heroAttributes.ts';
import type { LineUp } from './power/shares.ts';
import { HeroReports } from './record/HeroReports.ts';
import type { HeroData } from './record/HeroState.ts';

/**
 * One hero, the player's or another's. His methods come in layers, which are classes in `record/`: `HeroState`,
 * `HeroLooks`, `HeroSkills`, `HeroLevels`, `HeroSteps` and `HeroReports`.
 */
export class HeroInfo extends HeroReports {
  /** A hero without a `userId` is the player's. */
  constructor(hero?: HeroData) {
    super();
    if (hero) this.initData(hero);
  }

  /** A hero as the server sends him into a fight, with attributes that are computed already. */
  static ofFighter(fighter: BackFightHeroInfo): HeroInfo {
    const { userId, heroLv, heroStar, heroSkin: skinId, positionAtt: position } = fighter;
    const hero = new HeroInfo({ heroId: Math.abs(fighter.heroId), userId, heroLv, heroStar, skinId, position });
    const levels = new Map(ParseData(fighter.heroSkill).map(([skillId, lv]) => [skillId, lv]));
    const slots = hero.getSkillArr().map(([own, , , replacement]) => levels.get(own) ?? levels.get(replacement) ?? 1);
    hero.setHeroSkill(slots.join('#'));
    addProperty(hero, fighter);
    hero.power = getInstance('PowerUtil').getPower(hero);
    return hero;
  }

  /** Computes his attributes and power as a member of a line-up, or of a fight type's; by default, of the main one. */
  refreshPower(where?: LineUp | number): void {
    const lineUp = typeof where === 'object' ? where : getInstance('HeroService').getLineUp(where);
    Object.assign(this, heroAttributes(this, lineUp));
    this.power = getInstance('PowerUtil').getPower(this);
  }
}
