/*
 * Draws the strategy guide: a row of chapters and, for the open one, either the recommended
 * line-ups or pages with a loaded text. Taps change GongLueService or RecommendBattleService, and
 * the messages that follow lead back to recvMsg, which draws again from their state. Page texts
 * arrive later, so they are shown only if their page is still the open one. RecommendBattleService
 * is told when the guide opens and closes, and it decides what is remembered in between.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { loader } from '../../../engine/Loader.ts';
import { setHtmlTextShow } from '../../../ui/tools/colouredText.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showTabs } from '../../common/tabList.ts';
import { LINE_UPS, type Page } from './GongLueService.ts';
import { gongLueGetFontByText, gongLueGetHtmlByText, gongLueGetLeadingByText, PAGE_COLOUR } from './pageText.ts';
import { RecommendBattleItem1, RecommendBattleItem2 } from './recommendedCells.ts';

const CHAPTERS = { step: 104, gap: 4, most: 5 } as const;
const LINE_UP_GAP = 2;
const WITH_BREAKS_AND_SIZES = 4;

const guide = () => getInstance('GongLueService');
const lineUps = () => getInstance('RecommendBattleService');

class GongLueOneItem extends sceneItem('GongLue/GongLueOneItem')<number> {
  override dataChange(chapter: number): void {
    // The last number is 1 for the open chapter and 0 for the others, as in strategy_5_1.png.
    this.x_btn.skin = `image/strategy/strategy_${chapter}_${Number(chapter === guide().getSelectOneIndex())}.png`;
    this.x_btn.name = `chapter${chapter}`;
    onTap(this.x_btn, () => guide().setBtnOne(chapter));
  }
}

/** The strategy guide. */
export class GongLue extends smallPanel('GongLue/GongLue') {
  override initData(): void {
    lineUps().guideOpened();
    this.recvMsg();
    // Set last, after recvMsg has put in the cells that there are to scroll over.
    this.x_recommendPanel.vScrollBar.value = lineUps().scrollerValue;
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GONGLUE_SETBTN1, MsgCMD.GONGLUE_SETBTN2, MsgCMD.RECOMMEND_SET);
  }
  override removeViewHandler(): void {
    // The service keeps this position only if the player left for a demonstration or a hero's
    // page. Otherwise it stores 0 and folds the line-ups.
    lineUps().guideClosed(this.x_recommendPanel.vScrollBar.value);
  }

  override recvMsg(): void {
    const [chapters, { page }] = [guide().getSelectOneArray(), guide()];
    // The last chapter needs no gap after it: two chapters give 2 * 104 - 4 = 204. From five on
    // the width stays at 516.
    this.x_oneList.width = Math.min(chapters.length, CHAPTERS.most) * CHAPTERS.step - CHAPTERS.gap;
    EuiUtil.setListData(this.x_oneList, GongLueOneItem, chapters);
    // A chapter without pages has nothing to open, so only the row of chapters is redrawn.
    if (!page) return;
    this.x_lineUps.visible = page.type1 === LINE_UPS;
    this.x_page.visible = !this.x_lineUps.visible;
    if (this.x_lineUps.visible) this.#showLineUps();
    else this.#openPage(page);
  }

  #showLineUps(): void {
    const { content, vScrollBar } = this.x_recommendPanel;
    // Rebuilding the cells can disturb the scroll bar, so its value is kept here and put back once
    // all cells are in.
    const scrolled = vScrollBar.value;
    // Goes through a copy, because destroying a cell takes it out of the children during the loop.
    for (const cell of [...content.children]) cell.destroy();
    let y = 0;
    for (const lineUp of lineUps().recommendArr) {
      const cell = lineUp.id === lineUps().unfoldedId ? new RecommendBattleItem2() : new RecommendBattleItem1();
      content.addChild(cell).pos(0, y);
      cell.bindData(lineUp);
      // The height is read after bindData, so that a height which depends on the texts counts.
      // Cells 100 high would stand at 0, 102 and 204.
      y += cell.height + LINE_UP_GAP;
    }
    vScrollBar.value = scrolled;
  }

  #openPage(page: Page): void {
    showTabs(this.x_twoList, guide().getSelectTwoArray(), {
      open: page,
      words: ({ strategyTwo }) => strategyTwo,
      onChange: (chosen) => guide().setBtnTwo(chosen),
    });
    // Hidden until the new text is there, so the former page is not seen under the new tab. A page
    // without a text path stays hidden.
    this.x_panel.visible = false;
    const isWanted = () => !this.destroyed && page === guide().page;
    if (page.strategyText) loader.load(page.strategyText, { isWanted, done: () => this.freshPanel(page) });
  }
  freshPanel(page: Page): void {
    const text = loader.get<string>(page.strategyText);
    // Checked again on arrival: the player may have closed the guide or opened another page during
    // the load, or there may be no text to show.
    if (this.destroyed || page !== guide().page || text === undefined) return;
    const [words, size] = [gongLueGetHtmlByText(text), gongLueGetFontByText(text)];
    Object.assign(this.x_html, { leading: gongLueGetLeadingByText(text), height: undefined });
    setHtmlTextShow(this.x_html, words, size, PAGE_COLOUR, this.x_panel.width, true, false, WITH_BREAKS_AND_SIZES);
    this.x_panel.visible = true;
    // A scroll still in motion is stopped first, since it could move the new page away from its
    // top.
    this.x_panel.stopScroll();
    this.x_panel.vScrollBar.value = 0;
  }
}
registerView('GongLue', GongLue);
