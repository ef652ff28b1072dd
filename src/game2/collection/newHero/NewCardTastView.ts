/*
 * Fills the page of an activity that presents one hero, whom the service finds by the activity's
 * id. The page is drawn once when it opens and again on an ACTIVITY_STATE message, both times by
 * the same method, so the hero is looked up anew each time. From here the player can open pop-ups
 * with the skills of the half and the full ascension, or start a fight through AtlasService.
 */
import { MsgCMD } from '../../../core/events.ts';
import { isGiven } from '../../../core/parse.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import type { Node } from '../../../engine/Node.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { HeroTipsItem } from '../../../game/bag/heroTips/HeroTipsItem.ts';
import { codexEntryOf } from '../../../game/collection/codex/AtlasService.ts';
import { showSkeleton } from '../../../game/common/showSkeleton.ts';
import { type AscensionStep, ascensionStep } from '../../../game/hero/ascension/pages.ts';
import { getTipsSkillData } from '../../../game/hero/service/tipData.ts';
import { Contents } from '../../../ui/Contents.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';

/** A new hero: his figure, what his ascension will bring, and a fight in which he shows himself. */
export class NewCardTastView extends sceneView('Game2/NewCardTast/NewCardTastView') {
  override init(): void {
    showTimeLeft(this.x_time, this.activityId);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(): void {
    const hero = getInstance2('NewCardTastService').heroOf(this.activityId);
    // Without a hero the page stays as it is: nothing is cleared, and the next ACTIVITY_STATE
    // message tries again.
    if (!hero) return;
    showSkeleton(this.x_heroBox, hero.imageAction);
    Object.assign(this.x_name, { text: hero.name, color: Contents.nameColour(hero.quality, 1) });
    this.x_race.skin = Contents.getHeroRace(hero.race);
    this.x_class.skin = Contents.getHeroClasses(hero.classes);
    this.x_type.text = hero.heroType;
    EuiUtil.setListData(this.x_skillList, HeroTipsItem, getTipsSkillData(hero.skill, hero.id, true));
    this.#offerSkills(this.x_halfBtn, hero.apotheosisSkillHalf, ascensionStep.half);
    this.#offerSkills(this.x_fullBtn, hero.apotheosisSkill, ascensionStep.full);
    // A hero without a codex entry gives undefined here, which isn't 1, so he gets no fight
    // button.
    this.x_fightBtn.visible = codexEntryOf(hero.id)?.isBattle === 1;
    onTap(this.x_fightBtn, () => getInstance('AtlasService').fight(hero.id));
  }
  /**
   * Hides the button of a step for which the hero has no skills. The ids go on as one joined
   * string, which NewCardTastPanel splits.
   */
  #offerSkills(button: Node, skill: string, type: AscensionStep): void {
    button.visible = isGiven(skill);
    onTap(button, () => getInstance('ViewControl').addSmallPanel(makeView('NewCardTastPanel', { skill, type })));
  }
}
registerView('NewCardTastView', NewCardTastView);
