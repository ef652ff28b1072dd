/*
 * Shows the questions, announcements and skill lists of ascension as small panels, most of them
 * registered by name so that they can be opened through `makeView`. A panel draws on the data it
 * is opened with, on the hero selected at that time, or on both. The state of a skill slot is not
 * stored here: `skillSlotOf` reads it from the hero at each drawing. A chosen skill goes to
 * `DengXianService`, and the list is redrawn when the message about the choice arrives, not at the
 * tap.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { checkCost, costWords } from '../../common/cost.ts';
import { Question } from '../../common/Question.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { selected } from '../selected.ts';
import { ascensionStep, type SkillChoices, skillSlotOf } from './pages.ts';
import { type SkillChoice, showTalentChoices, showTalentRow } from './talentChoices.ts';

/** Asks whether a hero's world route is to be set back to its start. */
export class DXWorldResView extends smallPanel('HeroDengXian/DXWorldResView')<HeroInfo> {
  override initData(hero: HeroInfo): void {
    this.x_question.text = fillIn(T.DENGXIANLAB6, [costWords(getInstance('DengXianService').star_remake)]);
    this.x_list.show(hero.getDXRecover(), { merge: true });
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_noBtn) this.cost();
    else if (target === this.x_yesBtn && checkCost(getInstance('DengXianService').star_remake)) {
      getInstance('HeroService').worldRes(this.data);
      this.cost();
    }
  }
}
registerView('DXWorldResView', DXWorldResView);

/** Asks before the selected hero becomes half-immortal, and names the blessings from which he can choose then. */
export class DengXianTipView extends Question {
  /**
   * The whole text is put together before `super`, which takes it ready made. Two blessings give
   * five parts: the question, an empty line, the heading and two rows. Without a hero or blessings
   * the heading is left out too, and the question stands alone.
   */
  constructor(yes: () => void) {
    const hero = selected();
    const blessings = hero ? skillSlotOf(hero, ascensionStep.half).talentArr : [];
    const lines = blessings.map(({ name, intro }) => `${name}：${intro}`);
    const text = [T.DENGXIANLAB9, ...(lines.length ? ['', T.HERO_BLESSINGS, ...lines] : [])].join('\n');
    super('HeroDengXian/DengXianTipView', { title: T.DENGXIANLAB8, text, yes });
  }
}
registerView('DengXianTipView', DengXianTipView);

/** The selected hero has ascended. */
export class DengXianGXPanel extends smallPanel('HeroDengXian/DengXianGXPanel') {
  override initData(): void {
    const hero = selected();
    if (!hero) return;
    // The panel is not told which step was taken but works it out from the hero, so the hero must
    // already be changed when it opens. An immortal gives step 2, hence `ascended2.png` and the
    // second entry of `HERO_ASCENDED`.
    const step = hero.getIsDengXian() ? ascensionStep.full : ascensionStep.half;
    this.x_title.skin = `HeroDengXian/ascended${step}.png`;
    this.x_words.text = hero.getName() + T.HERO_ASCENDED[step - 1];
    showSkeleton(this.x_heroBx, hero.getImageAction());
    TweenManager.get(this.x_wingBox, { loop: true }).to({ rotation: 360 }, 20_000);
    celebrate(this, this.x_paper, { x: this.width / 2, y: this.x_paper.y });
  }
}
registerView('DengXianGXPanel', DengXianGXPanel);

/** A skill slot has opened. */
export class DengXianGXSkPanel extends smallPanel('HeroDengXian/DengXianGXSkPanel')<SkillChoices> {
  override initData(choices: SkillChoices): void {
    showTalentChoices(this, choices);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_backBtn || target === this.x_okBtn) this.cost();
  }
}
registerView('DengXianGXSkPanel', DengXianGXSkPanel);

class DengXianSkillItem extends sceneItem('HeroDengXian/DengXianSkillItem')<SkillChoice> {
  override dataChange({ type, talent }: SkillChoice): void {
    const hero = selected();
    if (!hero) return;
    // Read from the hero and not from the cell's data, so a redraw after a choice moves the mark.
    // If 9002 is chosen in an open slot, its row has the mark and no button, while the other rows
    // have the button.
    const { isOpen, chosenId } = skillSlotOf(hero, type);
    showTalentRow(this, { type, talent });
    this.x_select.visible = talent.id === chosenId;
    this.x_btn.visible = isOpen && talent.id !== chosenId;
    const choose = type === ascensionStep.full ? 'heroSelectSkill' : 'heroSelectBXSkill';
    // The handler holds the hero and the skill of this drawing, so it has to be set again whenever
    // the cell gets other data.
    onTap(this.x_btn, () => getInstance('DengXianService')[choose](hero, talent.id));
  }
}

/** The skills of an open slot, of which the selected hero uses one. */
export class DengXianSkSePanel extends smallPanel('HeroDengXian/DengXianSkSePanel')<SkillChoices> {
  override initData({ talentArr, type }: SkillChoices): void {
    // Steps count from 1 and the titles from 0, so half-immortality takes the first title.
    this.x_title.text = T.HERO_DENGXIAN_SLOTS[type - 1] ?? '';
    EuiUtil.setListData(
      this.x_list,
      DengXianSkillItem,
      talentArr.map((talent) => ({ type, talent })),
    );
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HERO_DENGXIAN_SKILL);
  }
  override recvMsg(): void {
    // The skills on offer stay the same; laying them out again makes the rows look up the chosen
    // id anew.
    this.initData(this.data);
  }
}
registerView('DengXianSkSePanel', DengXianSkSePanel);
