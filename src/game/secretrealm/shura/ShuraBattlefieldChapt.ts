/*
 * Shows one panel with three pages, chosen by the number it is opened with: chapters, star chests
 * or the ranking. It keeps no game state of its own. Rows read the battlefield service when they
 * are drawn, taps call the service, and its messages make the panel draw again. The ranking is the
 * one page that has to be requested first, and it is filled when the reply is announced.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { ShuraRankInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showClaim } from '../../common/claimRow.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { nameWithServer, ownEntryWithServer, type RankEntry } from '../../common/rankRow.ts';
import { levelWords } from './levels.ts';
import type { ListedChapter, StarChest } from './ShuraBattlefieldService.ts';

export const panelPage = { chapters: 1, chests: 2, ranking: 3 } as const;
type Page = (typeof panelPage)[keyof typeof panelPage];

/**
 * Ten levels with three stars each. It is only displayed, and no rule depends on it.
 */
const MOST_STARS = 30;
/** The last rank that counts. */
const LAST_RANK = 100;

const shura = () => getInstance('ShuraBattlefieldService');

class ShuraBattlefieldChaptList extends sceneItem('ShuraBattlefield/ShuraBattlefieldChaptList')<ListedChapter> {
  override dataChange({ img, isEnd, data: { chapter, name, chapterUnlockLv } }: ListedChapter): void {
    const isReached = chapter <= shura().currChapter;
    // A chapter beyond the current one can be entered if the one before it is cleared, has enough
    // stars, and the player's level suffices. With chapter 3 as the current one, row 4 therefore
    // asks nextRed(3).
    const canEnter = !isReached && shura().nextRed(chapter - 1);
    const isClosed = isEnd || !(isReached || canEnter);
    // Tells whether the previous chapter is cleared, not how many stars it has. Both are needed
    // for the second condition below.
    const hasStars = shura().isPassByChapter(chapter - 1);
    this.x_bg.skin = img;
    this.x_name.text = fillIn(T.SHURA_CHAPTER, [chapter, name]);
    this.x_sBox.visible = this.x_receive.visible = !isClosed;
    this.x_num.text = `${shura().getStarByChapter(chapter)}/${MOST_STARS}`;
    // The two conditions appear only on closed rows, each with a mark for met or unmet, so the
    // player sees which one holds him back.
    this.#showNeed(0, isClosed, fillIn(T.SHURA_NEED_LEVEL, [chapterUnlockLv]), isLevelReached(chapterUnlockLv));
    const needed = numberSetting('shura_star_unlock');
    const isMet = hasStars && shura().getStarByChapter(chapter - 1) >= needed;
    this.#showNeed(1, isClosed, fillIn(T.SHURA_NEED_STARS, [needed]), isMet);
    const hasChest = shura()
      .chestsOf(chapter)
      .some((chest) => shura().starAwardRed(chest));
    // The dot has two causes: a chapter that can be entered now, or an unclaimed chest in this
    // one.
    this.x_red.visible = canEnter || hasChest;
    onTap(this.x_receive, () => {
      // A reached chapter is merely announced, without a request. For a new one the service asks
      // the server and sends the same event after the reply, so listeners needn't tell the cases
      // apart.
      if (isReached) Message.send(MsgCMD.SHURA_CHAPTER_NEXT, chapter);
      else shura().nextChapter(chapter - 1);
    });
  }
  #showNeed(line: 0 | 1, isShown: boolean, words: string, isMet: boolean): void {
    this[`x_need${line}`].visible = isShown;
    this[`x_img${line}`].skin = `HeroDmbl/img_point_${isMet ? 1 : 0}.png`;
    this[`x_lab${line}`].text = words;
  }
}
const isLevelReached = (level: number): boolean => getInstance('UserDataModel').userLv >= level;

class ShuraBattlefieldStarAward extends sceneItem('ShuraBattlefield/ShuraBattlefieldStarAward')<StarChest> {
  override dataChange(chest: StarChest): void {
    showClaim(this.claim, {
      title: fillIn(T.SHURA_CHAPTER_STARS, [chest.chapterStar]),
      award: chest.award,
      progress: [shura().getStarByChapter(chest.chapter), chest.chapterStar],
      state: shura().chestState(chest),
      claim: () => shura().boxAward(chest),
    });
  }
}

/**
 * The row is spread first, so that the fields built here win over any of the same name.
 */
const entryOf = ({ sex: sexId, star, pass, ...row }: ShuraRankInfo): RankEntry => ({
  ...row,
  sexId,
  score: fillIn(T.SHURA_STARS, [star]),
  name: nameWithServer(row),
  detail: fillIn(T.SHURA_PROGRESS, [levelWords(pass)]),
});

/** The chapters, the star chests of the one on view, or the ranking. */
export class ShuraBattlefieldChapt extends smallPanel('ShuraBattlefield/ShuraBattlefieldChapt')<Page> {
  /**
   * Further pages take the same path as the first: the request, the service's reply handler,
   * SHURA_RANKMSG, and then the board is shown again with the pages gathered so far.
   */
  readonly #board = new RankBoard(this, { loadPage: (page) => shura().rank(page) });

  override initData(page: Page): void {
    this.x_title.text = T.SHURA_TITLES[page] ?? '';
    this.x_chapters.visible = page === panelPage.chapters;
    this.x_chests.visible = page === panelPage.chests;
    this.x_rankBox.visible = page === panelPage.ranking;
    this.x_red.visible = shura().serAwardRed();
    this.#showStars();
    if (page === panelPage.ranking) shura().rank();
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.SHURA_SER_AWARD,
      MsgCMD.SHURA_CHAPTER_NEXT,
      MsgCMD.SHURA_RANKMSG,
      MsgCMD.SHURA_BOX_REC,
      MsgCMD.SHURA_FIGHT,
    );
  }
  override removeViewHandler(): void {
    // Drops the gathered pages, so the next opening starts from an empty ranking and not from old
    // rows.
    shura().removeRank();
  }
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.SHURA_CHAPTER_NEXT) this.cost();
    else if (event === MsgCMD.SHURA_RANKMSG) this.#showRanking();
    else if (event === MsgCMD.SHURA_SER_AWARD) this.x_red.visible = shura().serAwardRed();
    else this.#showStars();
  }

  /** Shows the chapters or the chests. Called again when a fight in the background has brought stars. */
  #showStars(): void {
    if (this.data === panelPage.chapters) {
      EuiUtil.setListData(this.x_chaptersList, ShuraBattlefieldChaptList, shura().getShowChapter());
    } else if (this.data === panelPage.chests) {
      // The chests belong to the chapter on view, which may be an earlier one than the current
      // chapter.
      EuiUtil.setListData(this.x_chestsList, ShuraBattlefieldStarAward, shura().chestsOf(shura().selectChapter));
    }
  }
  #showRanking(): void {
    const { rank, pass, star } = shura().own;
    const { rows, next } = shura().rankMsg;
    const own = {
      ...ownEntryWithServer(rank <= LAST_RANK ? rank : 0, fillIn(T.SHURA_STARS, [star])),
      detail: fillIn(T.SHURA_PROGRESS, [levelWords(pass)]),
    };
    this.#board.show(rows.map(entryOf), own, next);
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_award) getInstance('ViewControl').addSmallPanel(makeView('ShuraBattlefieldBonus'));
  }
}
registerView('ShuraBattlefieldChapt', ShuraBattlefieldChapt);
