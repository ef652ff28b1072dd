/*
 * Draws one chapter of the battlefield with its ten level tiles, the chosen level's tasks and
 * award, and the chapter's star bar and chests. The view remembers only the chapter; the chosen
 * level and the progress live in ShuraBattlefieldService and are read afresh for each repaint.
 * Entering a chapter sets both and repaints everything, while a tap on a tile changes the choice
 * within the chapter. Messages from the service either enter a chapter again or just repaint. The
 * control at the end connects the view to its feature and its red dot.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { NpcConfig } from '../../battle/NpcConfig.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import { showRules } from '../../lead/showLead.ts';
import { shopGroup } from '../../shop/hub/shops.ts';
import { SHURA_SHOP } from './LimitShopShuraService.ts';
import { chapterAfter, chapterRow, firstOf, LEVELS, levelRow, levelWords } from './levels.ts';
import { shuraLineup } from './lineup.ts';
import { panelPage } from './ShuraBattlefieldChapt.ts';
import { SHURA_FEATURE } from './ShuraBattlefieldService.ts';
import { tasksOfLevel } from './starTasks.ts';

const STAR = 'ShuraBattlefield/ShuraBattlefield_img2.png';
const EMPTY = 'PublicImage/img_big_star_0.png';
const FULL_BAR = 245;
const MOST_STARS = 30;

const shura = () => getInstance('ShuraBattlefieldService');
const views = () => getInstance('ViewControl');
const fights = () => getInstance('FightControl');

const paintStar = (star: Image, isWon: boolean): void => {
  star.skin = isWon ? STAR : EMPTY;
};

class ShuraBattleFieldIcon extends sceneItem('ShuraBattlefield/ShuraBattleFieldIcon')<string> {
  override dataChange(award: string): void {
    showAward(this.x_propRT, award);
  }
}

/** A chapter of the battlefield: the way through its levels, the chosen one, and its stars. */
export class ShuraBattlefieldUi extends sceneView('ShuraBattlefield/ShuraBattlefield')<number | undefined> {
  /** The chapter on view; 0 until the screen has opened. */
  #chapter = 0;

  /** Opens at the level to fight next. Without a chapter, as after a fight, it keeps the level that was chosen. */
  override init(chapter?: number): void {
    const { selectChapter, selectPass, currChapter } = shura();
    // A call on a view that is already open only repaints, so chapter and choice survive and the
    // argument is ignored.
    if (this.#chapter) this.#showAll();
    else if (chapter || !selectChapter) this.#enter(chapter || currChapter);
    else this.#enter(selectChapter, selectPass);
  }
  /**
   * The order matters: #showAll reads #chapter and the service's selectPass, so both have to be
   * set before it runs, and the scrolling at the end reads the selection again.
   */
  #enter(chapter: number, level = shura().setPassesChapter(chapter)): void {
    this.#chapter = chapter;
    shura().select(chapter, level);
    this.x_chapterLab.text = fillIn(T.SHURA_CHAPTER, [chapter, chapterRow(chapter)?.name ?? '']);
    this.#showAll();
    this.refreshPanel(shura().selectPass);
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.SHURA_CHAPTER_NEXT,
      MsgCMD.SHURA_FIGHT,
      MsgCMD.SHURA_FAST_FIGHT,
      MsgCMD.SHURA_SER_AWARD,
      MsgCMD.SHURA_BOX_REC,
      MsgCMD.SHURA_MSG,
      MsgCMD.SHOP_GET_MSG,
      MsgCMD.SHOP_BUY_SUCCESS,
    );
  }
  override recvMsg(...[event, data]: Received): void {
    // The data of these two messages is taken as the chapter to show. Since no level is passed,
    // the choice moves to the one setPassesChapter picks, even if the player was looking at
    // another chapter.
    if (event === MsgCMD.SHURA_CHAPTER_NEXT || event === MsgCMD.SHURA_FIGHT) this.#enter(data);
    else this.#showAll();
  }
  #showAll(): void {
    this.#showWay();
    this.#showChosen();
    this.refresh();
  }

  // ---- the way

  #levels(): number[] {
    // Chapter 2 gives 11 to 20.
    return Array.from({ length: LEVELS }, (_, i) => firstOf(this.#chapter) + i);
  }
  #isOpen(level: number): boolean {
    // Besides passed levels only the one to fight next is open, and that only while its own
    // chapter is on view.
    return shura().isPassed(level) || (this.#chapter === shura().currChapter && level === shura().currPass);
  }
  #showWay(): void {
    for (const [i, level] of this.#levels().entries()) {
      // The scene names its tiles stage1 to stage10, so index 0 is stage1; the cast lets the
      // computed name share the type of the first. LEVELS must not exceed the number of tiles.
      const { tile, guard, cover, chosen, number, stars } = this[`stage${i + 1}` as 'stage1'];
      const won = shura().getTaskStar(level).length;
      guard.skin = headOfGuard(level);
      guard.gray = cover.visible = !this.#isOpen(level);
      chosen.visible = level === shura().selectPass;
      number.text = levelWords(level);
      // Only the count matters here: with 2 stars won, places 0 and 1 are lit and the rest stay
      // empty, whichever tasks were met.
      for (const [place, star] of stars.children.entries()) paintStar(star as Image, place < won);
      onTap(tile, () => this.#choose(level));
    }
  }
  #choose(level: number): void {
    if (!this.#isOpen(level)) {
      TipsControl.show(T.SHURA_LOCKED);
      return;
    }
    // The service has to know the new choice before the two repaints, which read it back. The
    // chapter's stars and chests don't depend on the choice, so refresh is left out.
    shura().select(this.#chapter, level);
    this.#showWay();
    this.#showChosen();
  }
  /** Scrolls to a level. */
  refreshPanel(level: number): void {
    // The level must belong to the chapter on view: level 13 in chapter 2 is 13 - 11 + 1, so
    // stage3.
    const { tile } = this[`stage${level - firstOf(this.#chapter) + 1}` as 'stage1'];
    const { vScrollBar: bar } = this.x_panel;
    // Puts the tile in the middle of the panel as far as the bar allows. With a panel 600 high and
    // a tile 100 high, a tile at 400 scrolls to 150, while one at 100 would give -150 and stays at
    // 0.
    bar.value = Math.max(0, Math.min(bar.max, tile.y - (this.x_panel.height - tile.height) / 2));
  }

  // ---- the chosen level

  #showChosen(): void {
    const level = shura().selectPass;
    const won = shura().getTaskStar(level);
    const tasks = tasksOfLevel(level);
    const award = levelRow(level)?.award ?? '';
    const isPassed = shura().isPassed(level);
    this.x_guanLab.text = fillIn(T.SHURA_LEVEL, [levelWords(level)]);
    // The boxes, texts and stars are matched by position, so the three families need equally many
    // members. A box without a task is hidden.
    for (const [i, box] of family(this, 'x_labBox').entries()) {
      const task = tasks[i];
      box.visible = task !== undefined;
      family(this, 'x_txt')[i]!.text = task?.conditionType ?? '';
      // Matched by the task's id, not by count: if only the second task was met, only the second
      // star is lit.
      paintStar(family(this, 'x_rstar')[i]!, task !== undefined && won.includes(task.conditionId));
    }
    this.x_list.visible = this.x_passed.visible = isPassed;
    this.x_list1.visible = !isPassed;
    // An open award goes to x_list1 as one string; once the level is passed, the same string is
    // cut at each # and every piece becomes an icon in x_list.
    this.x_list1.show(isPassed ? '' : award);
    EuiUtil.setListData(this.x_list, ShuraBattleFieldIcon, isPassed ? award.split('#') : []);
    this.x_fRed.visible = !isPassed && level === shura().currPass;
  }

  // ---- its stars, and the buttons around

  refresh(): void {
    // Capped, so that the bar can't grow beyond its full height.
    const stars = Math.min(MOST_STARS, shura().getStarByChapter(this.#chapter));
    // 15 stars give 245 / 30 * 15 = 122.5.
    this.x_scTop0.height = (FULL_BAR / MOST_STARS) * stars;
    this.x_lab3.text = `(${stars}/${MOST_STARS})`;
    const chests = shura().chestsOf(this.#chapter);
    for (const [i, dot] of family(this, 'x_boxred').entries()) {
      const chest = chests[i];
      dot.visible = chest !== undefined && shura().starAwardRed(chest);
      // Grey marks a chest that has been claimed; one that is merely out of reach keeps its
      // colours.
      family(this, 'x_boxAward')[i]!.gray = chest !== undefined && shura().isBoxRec(chest);
    }
    this.x_zjRed.visible = shura().allStarAwardRed();
    this.x_Kred.visible = shura().fastFightRed();
    this.x_rankRed.visible = shura().serAwardRed();
    this.x_shopRed.visible = getInstance('LimitShopShuraService').getRedPoint();
    this.x_next.visible = chapterAfter(this.#chapter) !== null;
    // Grey is only a look. The button still takes taps, and nextChapter then tells the player what
    // is lacking.
    paintButton(this.x_next, shura().nextRed(this.#chapter) ? 'yellow' : 'grey');
    this.x_nextRed.visible = this.#chapter === shura().currChapter && shura().nextRed(this.#chapter);
  }

  /**
   * Buttons are told apart by identity; the level tiles have their own handlers from #showWay.
   */
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_fight) this.#fight();
    else if (target === this.x_next) shura().nextChapter(this.#chapter);
    else if (target === this.x_explain) showRules(T.SHURA_RULES);
    else if (target === this.x_shop) {
      views().addPanel('PropShopControl', { type: shopGroup.limited, selectId: SHURA_SHOP });
    } else if (target === this.x_KFight) views().addSmallPanel(makeView('ShuraBattlefieldFastFight'));
    else if (target === this.x_rank) views().addSmallPanel(makeView('ShuraBattlefieldChapt', panelPage.ranking));
    else if (target === this.x_zhangjie) views().addSmallPanel(makeView('ShuraBattlefieldChapt', panelPage.chapters));
    else if (family(this, 'x_boxAward').some((it) => it === target)) this.#openChests();
  }
  /** Opens the star chests. In the current chapter, as long as none can be opened, a preview shows what they hold. */
  #openChests(): void {
    const canClaim = shura()
      .chestsOf(this.#chapter)
      .some((chest) => shura().starAwardRed(chest));
    // In an earlier chapter the chest panel opens even if nothing can be claimed.
    const isPreview = this.#chapter === shura().currChapter && !canClaim;
    views().addSmallPanel(
      isPreview ? makeView('ShuraBattlefieldHuoDe') : makeView('ShuraBattlefieldChapt', panelPage.chests),
    );
  }
  #fight(): void {
    // Told to the guide first, whichever way the tap goes on.
    getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID1024, trigger.guideOver);
    // A fight that is still running is shown again before anything else is checked. Otherwise the
    // line-up opens, and saving it starts the fight.
    if (fights().getFightService(FightCMD.SHURA_FIGHT).isFighting) fights().openFight(FightCMD.SHURA_FIGHT);
    else if (this.#isOpen(shura().selectPass)) views().addPanel('AdChallengeControl', shuraLineup);
    else TipsControl.show(T.SHURA_LOCKED);
  }
}
registerView('ShuraBattlefieldUi', ShuraBattlefieldUi);

/** The head of the first NPC in a level's team. */
function headOfGuard(level: number): string {
  // A level without a row, or a team without a leader, falls through to an empty skin instead of
  // throwing.
  const [leader] = Object.values(NpcConfig.getByNpc(FightCMD.SHURA_FIGHT, levelRow(level)?.npc ?? ''));
  return Table.get('heroConfig', leader?.heroId ?? 0)?.circleIcon ?? '';
}

export class ShuraBattlefieldControl extends BaseControl<ShuraBattlefieldUi> {
  constructor() {
    // The name has to match the one given to registerView above.
    super('ShuraBattlefieldUi', SHURA_FEATURE);
  }
  override redHandler(): boolean {
    return shura().allRed();
  }
}
register('ShuraBattlefieldControl', ShuraBattlefieldControl);
