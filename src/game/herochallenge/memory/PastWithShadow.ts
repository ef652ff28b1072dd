/*
 * Lists the past chapters with their levels and shows the award of the chapter that the player is
 * working on. Nothing is kept here between refreshes: `recvMsg` runs once from `init` and again on
 * each HEROMEMORY_GETMSG, reads progress and locks from HeroMemoryService and sets the whole list
 * anew. Each list item then draws its own chapter and lays the taps on its levels, which lead to
 * HeroMemoryFightService or to the preview of an award. The control at the end binds the view to
 * the name by which other screens open it.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime0 } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { previewAward } from '../../common/AwardPreview.ts';
import { showRules } from '../../lead/showLead.ts';
import { levelsOf, numberOf, type PastChapter, type PastLevel } from './past.ts';

const SCENES = 5;

const memory = () => getInstance('HeroMemoryService');

/** How many of a chapter's levels are cleared, and how many it has. */
function countsOf(chapter: PastChapter): [cleared: number, all: number] {
  const levels = levelsOf(chapter);
  // The order of the pair matters: it goes into the text as "cleared of all", and `recvMsg`
  // unpacks it by position.
  return [levels.filter(({ id }) => memory().isPassLevel(id)).length, levels.length];
}

/** A chapter with its levels. */
class PastWithShadowView extends sceneItem('HeroMemory/PastWithShadowView')<PastChapter> {
  /**
   * Sets what depends on the lock in both directions, so that an item that showed a locked chapter
   * before comes out right for an open one.
   */
  override dataChange(chapter: PastChapter): void {
    // The lock is the words that explain it. An empty string means open, so the same value decides
    // what is visible and serves as the label.
    const lock = memory().lockOfPast(chapter);
    // Chapters share the pictures in turn: chapter 5 gives (4 % 5) + 1 = 5, and chapter 6 starts
    // again with 1.
    this.x_icon.skin = `HeroMemory/pastScene${((chapter.id - 1) % SCENES) + 1}.jpg`;
    this.x_icon.gray = lock !== '';
    // Puts each character on a line of its own, so that the name reads from top to bottom.
    this.x_name.text = [...chapter.name].join('\n');
    this.x_tips.text = fillIn(T.MEMORY_LEVELS_CLEARED, countsOf(chapter));
    this.x_levels.visible = !lock;
    this.x_limitedBox.visible = lock !== '';
    this.x_limited.text = lock;
    const levels = levelsOf(chapter);
    // Plates and levels are matched by index. A plate without a level is hidden, and its other
    // nodes are left as they were.
    for (const [i, plate] of family(this, 'x_nowBg').entries()) {
      plate.visible = levels[i] !== undefined;
      if (levels[i]) this.#showLevel(i, levels[i]);
    }
  }

  /**
   * Draws one of three states. With 7 levels cleared and 8 as the next, level 7 is marked as over
   * and has no chest, level 8 has the red dot and a chest, and level 9 has the lock and a chest.
   */
  #showLevel(i: number, level: PastLevel): void {
    const { cleared, next } = memory().pastProgress;
    const isCleared = level.id <= cleared;
    const chest = family(this, 'x_nowBox')[i]!;
    family(this, 'x_nowName')[i]!.text = fillIn(T.MEMORY_LEVEL, [level.chapterId, numberOf(level), level.levelName]);
    family(this, 'x_nowLock')[i]!.visible = !isCleared && level.id !== next;
    family(this, 'x_nowRed')[i]!.visible = level.id === next;
    family(this, 'x_nowOver')[i]!.visible = isCleared;
    chest.visible = !isCleared;
    // The chest lies on the plate but has a tap of its own, which shows the award and must not
    // start the fight.
    onTap(chest, () => showLevelAward(level));
    // Locked levels get this tap too. `fightPastStart` decides whether the level may be fought and
    // tells the player why not.
    onTap(family(this, 'x_nowBg')[i]!, () => getInstance('HeroMemoryFightService').fightPastStart(level));
  }
}

const showLevelAward = (level: PastLevel): void =>
  previewAward({ award: level.award, title: fillIn(T.MEMORY_LEVEL_AWARD, [level.chapterId, numberOf(level)]) });

/** The past chapters. */
export class PastWithShadow extends sceneView('HeroMemory/PastWithShadow') {
  override init(): void {
    const run = memory().getAcitvity();
    const days = run ? `${alltime0(run.startTime)}-${alltime0(run.overTime)}` : '';
    this.x_activity2.text = `${T.HUODONGSHIJIAN} ${days}`;
    showTimeLeft(this.x_time2, memory().memoryId);
    this.recvMsg();
    // Has to follow `recvMsg`, which fills the list that is scrolled here.
    this.#scrollToCurrent();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HEROMEMORY_GETMSG);
    getInstance('HeroMemoryFightService').getPastSaveMsg();
  }
  override recvMsg(): void {
    const { chapter } = memory().pastProgress;
    // Without a current chapter the counts are 0 and 0, the title stays empty and the award list
    // gets undefined.
    const [cleared, all] = chapter ? countsOf(chapter) : [0, 0];
    this.x_awardTips1.text = chapter
      ? fillIn(T.MEMORY_CHAPTER_AWARD, [getInstance('LeadingRoleService').getStage(chapter.id)])
      : '';
    this.x_awardList.show(chapter?.chapterAward);
    this.x_awardPass2.text = fillIn(T.MEMORY_CHAPTER_PROGRESS, [cleared, all]);
    paintEnough(this.x_awardPass2, cleared === all);
    this.x_red1.visible = memory().past.getPastWithShadowAwardRed();
    EuiUtil.setListData(this.x_panel, PastWithShadowView, lastFirst());
  }
  /** Scrolls the current chapter into the middle, as far as the list allows. */
  #scrollToCurrent(): void {
    // With the chapters 5, 4, 3, 2, 1 and chapter 3 as the current one, the index is 2 and the
    // list scrolls to 1, one row above it. If no chapter is found, -1 becomes -2 and is raised to
    // 0, the top.
    const index = lastFirst().findIndex(({ id }) => id === memory().pastProgress.chapter?.id);
    this.x_panel.scrollTo(Math.max(0, index - 1));
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_awardBtn) views.addSmallPanel(makeView('PastWithShadowAward'));
    else if (target === this.x_recordBtn) views.addSmallPanel(makeView('PastWithShadowChallenge'));
    else if (target === this.x_tipBtn) showRules(T.MEMORY_PAST_RULES);
  }
}
registerView('PastWithShadow', PastWithShadow);

/** The chapters as the list has them, with the first one at the bottom. */
const lastFirst = (): PastChapter[] => [...Table.getAll('pastChapterConfig')].reverse();

/**
 * Opened by its registered name, both from the hub and after a fight, so the string below must
 * stay the same as there.
 */
export class PastWithShadowControl extends BaseControl<PastWithShadow> {
  constructor() {
    super('PastWithShadow');
  }
}
register('PastWithShadowControl', PastWithShadowControl);
