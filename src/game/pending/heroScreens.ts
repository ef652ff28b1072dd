import { getInstance, register, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import type { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';
import { PublicExplainPanel } from '../bag/icon/PublicExplainPanel.ts';
import { sayClosed } from '../city/places.ts';
import { Question } from '../common/Question.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import type { GrowthSuccess } from '../hero/service/HeroGrowth.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    HeroUpLvControl: HeroScreen;
    HeroStarControl: HeroScreen;
  }
  interface Views {
    HeroBreakUi: typeof HeroBreakUi;
    HeroBreakSuccessUi: typeof HeroBreakSuccessUi;
    HeroTalentSuccess: typeof HeroTalentSuccess;
    /** Both ask before a reset, which nothing leads to without the screens of a hero. */
    DXWorldResView: new (
      hero: HeroInfo,
    ) => BaseSmallPanel;
    ExclusiveArtifactRecover: new (hero: HeroInfo) => BaseSmallPanel;
  }
}

/** The level-up screen and the star-up screen. */
class HeroScreen extends BaseControl {
  override openView(): boolean {
    sayClosed();
    return false;
  }
}
register('HeroUpLvControl', HeroScreen);
register('HeroStarControl', HeroScreen);

/** Until the breakthrough has a pop-up of its own, a question. */
class HeroBreakUi extends Question {
  constructor(heroId: number) {
    super('Bounty/BountyTip', {
      text: T.HERO_UPLV_LAB3,
      yes: () => getInstance('HeroService').heroBreakHandle(heroId),
      closed() {
        getInstance('HeroService').isBreakSucce = true;
      },
    });
  }
}
registerView('HeroBreakUi', HeroBreakUi);

const powerOf = (heroId: number): string => `${T.ZHANLI} ${getInstance('HeroService').getHeroDataById1(heroId)?.power}`;

/** Until they have pop-ups of their own, both tell the hero's new power. */
class HeroBreakSuccessUi extends PublicExplainPanel {
  constructor({ heroId }: GrowthSuccess) {
    super(powerOf(heroId));
  }
}
class HeroTalentSuccess extends PublicExplainPanel {
  constructor({ heroId }: { heroId: number; isTalent: boolean }) {
    super(powerOf(heroId));
  }
}
registerView('HeroBreakSuccessUi', HeroBreakSuccessUi);
registerView('HeroTalentSuccess', HeroTalentSuccess);
