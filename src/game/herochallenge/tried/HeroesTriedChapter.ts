/*
 * Lists the heroes-tried chapters with their progress, awards and the level each needs, and leads
 * into a chapter on a tap. HeroesTriedService knows what is open and passed; the list is drawn at
 * once from that and again in full on each message the view listens to. The cells therefore set
 * every part they show, in both directions. The control at the end is what other code opens by
 * name.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { HeroesTriedChapterListBaseItem } from '../../../ui/cells.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import { showRules } from '../../lead/showLead.ts';
import { type ChapterRow, levelsOf } from './levels.ts';

/** The guide points at the first chapter. */
const GUIDED = 'guide072';

const tried = () => getInstance('HeroesTriedService');

class HeroesTriedChapterList extends HeroesTriedChapterListBaseItem<ChapterRow> {
  override dataChange(chapter: ChapterRow): void {
    const { id, name, needLv, showAward: award } = chapter;
    const isOpen = tried().isOpen(chapter);
    const isComplete = tried().isComplete(id);
    const levels = levelsOf(id);
    // Counts passed levels one by one: with 2 of 5 passed the label reads "2/5". It stays blank
    // until the server has told the progress, so that no false 0 appears.
    const passed = levels.filter(({ chapterLevel }) => tried().getPass(id, chapterLevel)).length;
    this.x_bg.skin = `HeroesTried/htrials${id}.png`;
    // Compares row objects, not ids. The other cells have the name cleared, so the guide can't
    // find a second target.
    this.x_bg.name = tried().getChapterSort()[0] === chapter ? GUIDED : '';
    this.x_name.text = name;
    this.x_lab2.text = tried().told.isKnown ? `${passed}/${levels.length}` : '';
    this.x_pass.visible = isComplete;
    // A completed chapter shows no lock, even if isOpen denies it.
    this.x_zhez.visible = this.x_startLab.visible = !isOpen && !isComplete;
    this.x_startLab.text = fillIn(T.HEROESTRIED_OPENS, [needLv]);
    // The awards are joined by "#". With two of them, the icons at 0 and 1 are shown and any
    // further ones hidden; the stamps below follow the same positions once the chapter is
    // complete.
    const things = award.split('#');
    for (const [i, icon] of family(this, 'x_award').entries()) {
      icon.visible = things[i] !== undefined;
      if (things[i]) showAward(icon, things[i]);
    }
    for (const [i, stamp] of family(this, 'x_rec').entries()) stamp.visible = isComplete && things[i] !== undefined;
    onTap(this.x_bg, () => tried().tap.take(() => enter(chapter)));
  }
}

/**
 * The service is told the chapter before the panel opens. The guide's step ends on either outcome,
 * even when the level is too low and only a message appears.
 */
function enter(chapter: ChapterRow): void {
  if (tried().isOpen(chapter)) {
    tried().enter(chapter);
    getInstance('ViewControl').addPanel('HeroesTriedItemControl');
  } else TipsControl.show(T.HEROESTRIED3);
  getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID1027, trigger.guideOver);
}

/** The heroes-tried chapters. */
export class HeroesTriedChapter extends sceneView('HeroesTried/HeroesTriedChapter') {
  override init(): void {
    // Draws what is known already; getMsg then brings the rest.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HEROES_TRIED_MSG);
    this.addMessage(MsgCMD.HEROES_TRIAL_FIGHT);
    // A risen level can open a chapter while the list is on screen.
    this.addMessage(MsgCMD.LEVEL_RISEN);
    tried().getMsg();
  }
  override recvMsg(): void {
    this.x_panel1.setData(tried().getChapterSort(), HeroesTriedChapterList);
  }
  /**
   * Only the rules button is handled here, as each cell takes its own taps.
   */
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_explain) showRules(T.HEROESTRIED_RULES);
  }
}
registerView('HeroesTriedChapter', HeroesTriedChapter);

export class HeroesTriedChapterControl extends BaseControl<HeroesTriedChapter> {
  constructor() {
    super('HeroesTriedChapter', 30);
  }
}
register('HeroesTriedChapterControl', HeroesTriedChapterControl);
