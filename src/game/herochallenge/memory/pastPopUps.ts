/** The pop-ups of the past chapters: their awards, the player's fights, and the stories to hear again. */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import type { PastCombatReportInfo } from '../../../schema/types.ts';
import { PastWithShadowAwardItemBaseItem } from '../../../ui/cells.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { TabRow } from '../../common/choice.ts';
import { showClaim } from '../../common/claimRow.ts';
import { type FacingTeam, showFacingTeams } from '../../common/facingTeams.ts';
import { lentHeroes } from '../../lineup/modes/memory.ts';
import { shownNpcs } from '../../lineup/shownTeams.ts';
import { showReport } from './DreamFights.ts';
import { HeroMemoryInfo } from './HeroMemoryInfo.ts';
import { chaptersCleared, levelsOf, type PastChapter, type PastLevel, pastLevel } from './past.ts';

/**
 * Id of the tip that answers a tap on the button of a level not yet cleared.
 */
const TIP_NOT_CLEARED = 288;
/** The date format with month, day, hour and minute. */
const MONTH_TO_MINUTE = 4;

/**
 * Looked up at each call, so loading this module asks the registry for no service.
 */
const memory = () => getInstance('HeroMemoryService');
const past = () => memory().past;

/**
 * One chapter's award. Its progress sets the number of cleared chapters against the chapter's own
 * id, which works because ids count up from 1. If the next level lies in chapter 3, two chapters
 * are cleared, so the row of chapter 5 stands at 2 of 5.
 */
class PastWithShadowAwardItem extends PastWithShadowAwardItemBaseItem<PastChapter> {
  override dataChange(chapter: PastChapter): void {
    showClaim(this.claim, {
      title: fillIn(T.MEMORY_CHAPTER_CLEARED, [chapter.id]),
      award: chapter.chapterAward,
      progress: [chaptersCleared(memory().pastProgress), chapter.id],
      state: past().isGetAward(chapter),
      claim: () => past().getPastWithShadowAward(chapter),
    });
  }
}

export class PastWithShadowAward extends smallPanel('HeroMemory/PastWithShadowAward') {
  override initData(): void {
    this.recvMsg();
  }
  /**
   * The message leads to `recvMsg`, which fetches the sorted chapters afresh, so both the claim
   * states and the order follow the new state.
   */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HEROMEMORY_GETMSG);
  }
  override recvMsg(): void {
    this.x_list1.setData(past().getPastWithShadowInfoArrAwardSort(), PastWithShadowAwardItem);
  }
}
registerView('PastWithShadowAward', PastWithShadowAward);

/** The player's side in a record, from pairs of "heroId:position". The level says which heroes the memory lends. */
function ownTeam(level: PastLevel, team: string): FacingTeam {
  // Keyed by hero id, because the record names heroes only by id. Level and icon come from the
  // lent row, not from the record.
  const lent = new Map(lentHeroes(level).map((row) => [row.heroId, row]));
  // A pair such as "101:2" becomes hero 101 at place 2 if the level lends him. A hero that the
  // level doesn't lend yields an empty array, which `flatMap` drops, so an outdated record shows
  // fewer heroes instead of failing.
  const heroes = ParseData(team).flatMap(([heroId = 0, place = 0]) => {
    const row = lent.get(heroId);
    return row ? [{ place, icon: new HeroMemoryInfo(row).getIcon(false), lv: row.lv }] : [];
  });
  return { heroes, words: getInstance('UserDataModel').petName };
}

/**
 * One fight in the record list. The record holds only the level's id and the player's team, so the
 * enemies are rebuilt from the level's `npcTeam`.
 */
class PastWithShadowChallengeRecordItem extends sceneItem(
  'HeroMemory/PastWithShadowChallengeRecordItem',
)<PastCombatReportInfo> {
  override dataChange({ passId, winner, team, time, war }: PastCombatReportInfo): void {
    // Can't be null here: `#showRecords` leaves out records whose level isn't in the table.
    // Another user of this cell must do the same.
    const level = pastLevel(passId)!;
    const own = ownTeam(level, team);
    const enemy = {
      heroes: shownNpcs(level.npcTeam, (id) => Table.get('pastDreamNpcConfig', id)).heroes,
      words: fillIn(T.MEMORY_RECORD_ENEMY, [level.chapterId, level.levelName]),
    };
    const isWon = winner === getInstance('UserDataModel').user_id;
    // The winner stands on the left, so the two teams change sides and `winner` stays fixed. After
    // a lost fight the enemy is on the left and the player on the right.
    showFacingTeams(this.teams, { left: isWon ? own : enemy, right: isWon ? enemy : own, winner: 'left' });
    this.x_time.text = alltime(time, false, MONTH_TO_MINUTE);
    onTap(this.x_btn, () => showReport(war));
  }
}

/**
 * A chapter of which only the heading shows. `#showChapters` uses it for every chapter but the
 * unfolded one.
 */
class FoldedChapter extends sceneItem('HeroMemory/PastWithShadowChallengeLookItem1')<PastChapter> {
  override dataChange(chapter: PastChapter): void {
    showChapter(this, chapter);
  }
}

class OpenChapter extends sceneItem('HeroMemory/PastWithShadowChallengeLookItem2')<PastChapter> {
  override dataChange(chapter: PastChapter): void {
    showChapter(this, chapter);
    const levels = levelsOf(chapter);
    // The scene has a fixed set of rows. Those beyond the chapter's last level are hidden, and
    // levels beyond the last row would not appear.
    for (const [i, row] of family(this, 'x_row').entries()) {
      row.visible = levels[i] !== undefined;
      if (levels[i]) this.#showLevel(i, levels[i]);
    }
  }
  /**
   * Fills row `i`. The button, name and intro are found by the same index, so the numbered nodes
   * of the scene must run in step with the rows.
   */
  #showLevel(i: number, level: PastLevel): void {
    const button = family(this, 'x_lookBtn')[i]!;
    const isCleared = memory().isPassLevel(level.id);
    family(this, 'x_level')[i]!.text = level.levelName || T.MEMORY_NO_LEVEL_NAME;
    family(this, 'x_IevelIntro')[i]!.text = level.brief || T.MEMORY_NO_BRIEF;
    paintButton(button, isCleared ? 'blue' : 'grey');
    // The grey button keeps a handler, too, so a tap on it explains why the story can't be heard
    // yet. `isCleared` is read when the row is drawn; a level cleared later needs a redraw.
    onTap(button, () => {
      if (isCleared) past().pastLookPlotBefor(level);
      else TipsControl.showById(TIP_NOT_CLEARED);
    });
  }
}

/**
 * The heading that both kinds of cell share. `||` rather than `??` makes an empty name or brief
 * fall back to the substitute words as well.
 */
function showChapter(cell: FoldedChapter | OpenChapter, { id, name, brief }: PastChapter): void {
  cell.x_num.text = fillIn(T.MEMORY_CHAPTER, [id]);
  cell.x_name.text = name || T.MEMORY_NO_NAME;
  cell.x_intro.text = brief || T.MEMORY_NO_BRIEF;
}

const GAP = 4;

/**
 * Two pages behind tabs: the fight records and the chapters with their stories. At most one
 * chapter is unfolded; its id is kept in the `past` service, not in this view, and each change of
 * it redraws the whole chapter list.
 */
export class PastWithShadowChallenge extends smallPanel('HeroMemory/PastWithShadowChallenge') {
  override initData(): void {
    // In the order of the `x_btn` tabs, since the tab row pairs buttons with pages.
    const pages = [this.x_recordBox, this.x_reviewBox];
    new TabRow(family(this, 'x_btn'), pages, {
      onChange: (page) => {
        for (const it of pages) it.visible = it === page;
      },
    });
    this.#renew();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.PASTWITHSHADOW_GET_RECORD);
    this.addMessage(MsgCMD.HEROMEMORY_GETMSG);
  }
  override recvMsg(...[event]: Received): void {
    // The `else` stands for the one other message subscribed to above. A third subscription would
    // need a branch of its own, or it would redraw the records.
    if (event === MsgCMD.HEROMEMORY_GETMSG) this.#renew();
    else this.#showRecords();
  }
  /**
   * The chapters are drawn at once from the tables and the kept state. The records are drawn when
   * their own message arrives, which is why this only asks for them.
   */
  #renew(): void {
    this.#showChapters();
    past().getRecords();
  }
  #showRecords(): void {
    const records = past().records.filter(({ passId }) => pastLevel(passId));
    EuiUtil.setListData(this.x_list1, PastWithShadowChallengeRecordItem, records);
  }

  #showChapters(): void {
    const { content } = this.x_panel;
    // Walks a copy, so that the loop misses no cell if `destroy` takes it out of `children`.
    for (const cell of [...content.children]) cell.destroy();
    let y = 0;
    for (const chapter of Table.getAll('pastChapterConfig')) {
      const isOpen = chapter.id === past().pastWithShadowChalLookId;
      const cell = content.addChild(isOpen ? new OpenChapter() : new FoldedChapter());
      cell.y = y;
      // Bound before the height is read below, so that a height which depends on the words is the
      // final one.
      cell.bindData(chapter);
      // An open chapter stays while the player touches its words, which may be long enough to scroll.
      onTap(isOpen ? cell.x_btn : cell.x_Bg, () => this.#toggle(chapter));
      // Cells differ in height, so each offset builds on the one before. Heights of 100, 300 and
      // 100 put the cells at 0, 104 and 408.
      y += cell.height + GAP;
    }
  }
  /**
   * Unfolding another chapter folds the former one, as only one id is kept. 0 is no chapter's id
   * and so folds them all.
   */
  #toggle({ id }: PastChapter): void {
    past().unfold(past().pastWithShadowChalLookId === id ? 0 : id);
    this.#showChapters();
  }
}
registerView('PastWithShadowChallenge', PastWithShadowChallenge);
