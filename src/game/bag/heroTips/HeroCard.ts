/*
 * The common base of the pop-ups that show one hero in the scene `Hero/HeroTips`. Subclasses
 * decide in their initData which hero and which values to show and then call the helpers here.
 * Most of these pass the view on to the functions of `glance.ts`, while stars and ready-made power
 * texts are handled in this class.
 */
import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { family } from '../../../engine/family.ts';
import type { Node } from '../../../engine/Node.ts';
import { BaseSmallPanel, type PanelOptions } from '../../../ui/views/BaseSmallPanel.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import type { MainAttributes } from '../../hero/power/attributes.ts';
import type { HeroTipRow } from '../../hero/service/tipData.ts';
import { showAttributes, showPowerOf, showSkills, showWho, type Who } from './glance.ts';

/**
 * The cast adds the fields of the scene for the type checker only; at run time this is
 * BaseSmallPanel itself.
 */
const HeroScene = BaseSmallPanel as unknown as new <Data>(
  scene: string,
  data: Data,
  options?: PanelOptions,
) => BaseSmallPanel<Data> & Scenes['Hero/HeroTips'];

/** A hero at a glance. */
export abstract class HeroCard<Data> extends HeroScene<Data> {
  constructor(data: Data, options?: PanelOptions) {
    super('Hero/HeroTips', data, options);
  }

  addSkillShow(records: readonly HeroTipRow[]): void {
    showSkills(this, records);
  }
  addHeroDb(name: string, holder: Node): void {
    showSkeleton(holder, name);
  }

  protected showWho(who: Who): void {
    showWho(this, who);
  }
  protected showAttributes(values: MainAttributes): void {
    showAttributes(this, values);
  }
  /**
   * Takes a finished text, whereas showPowerOf works the power out from attributes.
   */
  protected showPower(power: string): void {
    this.x_fntRunTime.rushFntHBox(this.x_power, power, FntCMD.POWER);
  }
  protected showPowerOf(attributes: MainAttributes): void {
    showPowerOf(this, attributes);
  }
  /** `stage` decides the colour of the stars. */
  protected showStars(count: number, stage: number): void {
    // A count of 0 hides the background too, so no empty strip remains.
    this.x_starBg.visible = count > 0;
    this.x_starGroup.visible = count > 0;
    // With a count of 3, the stars at 0, 1 and 2 are visible and the rest hidden.
    for (const [i, star] of family(this, 'x_starNum').entries()) {
      star.visible = i < count;
      star.skin = `PublicImage/HeroStar/img_big_star_${stage}.png`;
    }
  }
}
