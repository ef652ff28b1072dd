/*
 * Shows the wall page by page and the panel on which a player writes his own notice. Both read the
 * service and redraw on its messages, so a tap sends a request and the answer arrives through
 * `recvMsg`. The publish button leads from the wall to the panel once the waits are over.
 * MARRIAGE_PUBLISHED then closes the panel and turns the wall to its first page.
 */
import { clamp } from '../../../core/clamp.ts';
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { typedWords } from '../../../core/words.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { fitText } from '../../../ui/tools/fitText.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { searchBanWords } from '../../../ui/tools/typedText.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { Choice } from '../../common/choice.ts';
import { showCost } from '../../common/cost.ts';
import { untilTold } from '../../common/untilTold.ts';
import { type MarriageWallInfoModel, ownId } from './MarriageWall.ts';

/** Milliseconds between two counts of what has been typed. */
const COUNT_EVERY = 200;

const marriage = () => getInstance('MarriageService');

class MarriageWallItem extends sceneItem('Marriage/MarriageWallItem')<MarriageWallInfoModel> {
  override dataChange({ userId, petName, text, award, dressFashion, sexId }: MarriageWallInfoModel): void {
    this.x_head.initHead(getInstance('LeadActorService').getHeadImage(dressFashion, sexId));
    const isOwn = userId === ownId();
    this.x_own.visible = isOwn;
    this.x_name.text = petName;
    fitText(this.x_text, text);
    this.x_btn.label = T.MARRIAGE11;
    // Grey is a hint: a tap on the player's own notice gets a tip from `openProposal`.
    paintButton(this.x_btn, isOwn ? 'grey' : 'blue');
    showCost(this.price, award);
  }
  override touchTapHandler({ target }: Touch): void {
    // The wall cuts a long notice short. The proposal shows all of it.
    if (target === this.x_btn || target === this.x_text) marriage().openProposal(this.data);
  }
}

/** The notices of single players, page by page. */
export class MarriageWallUi extends smallPanel('Marriage/MarriageWall') {
  /**
   * The page on show. Only `#turnTo` sets it, which keeps it between 1 and the number of pages.
   */
  #page = 1;

  override initData(): void {
    untilTold(() => marriage().wallTold.isKnown, this.x_page);
    this.#turnTo(1);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MARRIAGE_WALL, MsgCMD.MARRIAGE_PUBLISHED, MsgCMD.MARRIAGE_INIT);
    // Asks at each opening. Until the answer comes, `initData` has drawn what the service already
    // held.
    marriage().wallMsg();
  }
  override recvMsg(...[event]: Received): void {
    // MARRIAGE_INIT also comes after a divorce, so the wall closes only if there is a partner now.
    // A new notice stands first, hence page 1. Other news leaves the player on his page.
    if (event === MsgCMD.MARRIAGE_INIT && marriage().isMarriage()) this.cost();
    else this.#turnTo(event === MsgCMD.MARRIAGE_PUBLISHED ? 1 : this.#page);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_leftBtn) this.#turnTo(this.#page - 1);
    else if (target === this.x_rightBtn) this.#turnTo(this.#page + 1);
    else if (target === this.x_searchBtn) marriage().findMsg(typedWords(this.x_input.text));
    else if (target === this.x_publishBtn) offerToPublish();
  }

  /**
   * Callers may pass a page out of range. The left arrow on page 1 asks for 0 and gets 1, and if
   * the wall shrinks from 13 notices to 12, page 3 becomes page 2.
   */
  #turnTo(page: number): void {
    const { pages } = marriage();
    this.#page = clamp(page, 1, pages);
    this.x_page.text = `${this.#page}/${pages}`;
    this.x_leftBtn.gray = this.#page === 1;
    this.x_rightBtn.gray = this.#page === pages;
    EuiUtil.setListData(this.x_list, MarriageWallItem, marriage().getWallArr(this.#page));
  }
}
registerView('MarriageWallUi', MarriageWallUi);

/**
 * The wait after a divorce comes first and shows its own tip. The second tip is about the time
 * between two notices of the same player.
 */
function offerToPublish(): void {
  if (!marriage().marriageCD(true)) return;
  if (marriage().canWall()) getInstance('ViewControl').addSmallPanel(makeView('MarriageInfoPanelUi'));
  else TipsControl.show(T.MARRIAGE23);
}

/** The player writes his notice and chooses his bride price. */
export class MarriageInfoPanelUi extends smallPanel('Marriage/MarriageInfoPanel') {
  /**
   * Must stand above `#tier`, whose initializer reads it. Buttons, prices and rows of the table
   * are matched by their index.
   */
  readonly #tiers = Table.getAll('marriedPacketConfig');
  readonly #tier = new Choice(
    family(this, 'x_tier'),
    this.#tiers,
    (button, isChosen) => Object.assign(button.getChildAt(1) ?? {}, { visible: isChosen }),
    { onChange: () => this.#showTier() },
  );

  override initData(): void {
    // Hides buttons that have no row: with two tiers the third button goes.
    for (const [i, button] of family(this, 'x_tier').entries()) button.visible = i < this.#tiers.length;
    for (const [i, price] of [this.price1, this.price2, this.price3].entries()) {
      showCost(price, this.#tiers[i]?.marriedPrice);
      // Passes true whatever the player holds, because the price is paid by the one who proposes
      // to him, in `marry`.
      paintEnough(price.amount, true);
    }
    // The draft belongs to the service, so it outlives this panel.
    marriage().notice.showIn(this.x_input);
    this.#showTier();
    // Counts at once, or the label would wait 200 ms for the first tick of the timer.
    this.#count();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MARRIAGE_PUBLISHED);
    timer.every(COUNT_EVERY, this, this.#count);
  }
  override recvMsg(): void {
    // Closes on success alone. After a refusal the panel stays open with its text.
    this.cost();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_noBtn) this.cost();
    else if (target === this.x_yesBtn) this.#publish();
  }

  #showTier(): void {
    this.x_list.show(this.#tier.chosen?.marriedAward);
  }
  #count(): void {
    this.x_count.text = `${this.x_input.text.length}/${this.x_input.maxChars}`;
  }
  /** Publishes what the player has typed, or the input's prompt if that is nothing. */
  #publish(): void {
    // Read before the words are checked, so the notice goes out with the tier that was chosen at
    // the tap.
    const tier = this.#tier.chosen;
    searchBanWords(typedWords(this.x_input.text) || this.x_input.prompt, (text, isAllowed) => {
      if (isAllowed) marriage().findMarriage(tier.id, text);
      else TipsControl.show(T.MARRIAGE24);
    });
  }
}
registerView('MarriageInfoPanelUi', MarriageInfoPanelUi);
