/*
 * Draws the board of the card flop and hands taps to LuckyCardService, which holds the state and
 * talks to the server. Opening the page asks for that state; the reply comes back as
 * LUCKY_CARD_GETMSG and rebuilds the list, while LUCKY_CARD_FLOP makes each card redraw itself and
 * the page refresh only its counters and buttons. The views keep no game state, so each redraw
 * reads it from the services again.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { showCurrencies, showTimeLeft } from '../../activity/page.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { CARDS, flipCost } from './LuckyCardService.ts';

/** Ms that a card takes to turn over. */
const TURN = 180;
const flop = () => getInstance('LuckyCardService');

class LuckyCardItem extends sceneItem('LuckyCard/LuckyCardItem')<{ id: number }> {
  override dataChange(): void {
    this.#show();
    onTap(this.x_bg, () => flop().cardFlop(this.data.id));
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LUCKY_CARD_FLOP);
  }
  override recvMsg(): void {
    // Read before #show() overwrites it. The message doesn't say which card was turned, so each
    // card compares before and after, and only one that has just changed from face down to face up
    // plays the animation.
    const wasFaceDown = this.x_bg.visible;
    this.#show();
    if (!wasFaceDown || this.x_bg.visible) return;
    this.x_card.scaleX = 0;
    TweenManager.get(this.x_card).to({ scaleX: 1 }, TURN);
  }
  #show(): void {
    const card = flop().getConfigById(this.data.id);
    this.x_bg.visible = !card;
    this.x_card.visible = card !== undefined;
    if (card) showAward(this.x_icon, card.award);
  }
}

/** The page of the card flop. */
export class LuckyCard extends sceneView('LuckyCard/LuckyCard') {
  override init(): void {
    this.x_timeLab.text = T.HUODONGTIME;
    this.x_hint.text = T.LUCKYCARD_HINT;
    this.x_moneyLab.text = T.LUCKYCARD_INGOTS_LEFT;
    showTimeLeft(this.x_time, this.activityId);
    showCurrencies(this.activityId, ['1:1:1', flipCost()]);
    onTap(this.x_ruleBtn, () => getInstance('ViewControl').addSmallPanel(makeView('LuckyCardTipPanel')));
    onTap(this.x_giftBtn, () =>
      getInstance('ActivityControl').openByAcitvityId(getInstance('LuckyCardGiftService').getActivityId()),
    );
    onTap(this.x_grandBtn, () => getInstance('ViewControl').addSmallPanel(makeView('LuckyCardAwardPanel')));
    onTap(this.x_autoBtn, () => flop().autoCardFlop());
    onTap(this.x_nextBtn, () => flop().nextRound());
    this.#build();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LUCKY_CARD_GETMSG);
    this.addMessage(MsgCMD.LUCKY_CARD_FLOP);
    this.addMessage(MsgCMD.LUCKYCARDGIFT_RED);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    // Asked last, when the page already listens for the LUCKY_CARD_GETMSG that the reply sends.
    flop().getMsg();
  }
  override recvMsg(...[cmd]: Received): void {
    // Turned cards need no new list, because each card listens for them itself.
    if (cmd === MsgCMD.LUCKY_CARD_GETMSG || cmd === MsgCMD.ACTIVITY_STATE) this.#build();
    else this.#refresh();
  }

  #build(): void {
    // Positions count from 1, as the service expects: index 0 becomes card 1, and index 24 becomes
    // card 25.
    const cards = Array.from({ length: CARDS }, (_, i) => ({ id: i + 1 }));
    EuiUtil.setListData(this.x_list, LuckyCardItem, cards);
    this.#refresh();
  }
  #refresh(): void {
    const [service, gifts] = [flop(), getInstance('LuckyCardGiftService')];
    // Until a prize is chosen getUltimateAward() is 0, which matches no option, so the add image
    // stands in the prize's place.
    const grand = service.getMaxAwardData().find(({ id }) => id === service.getUltimateAward());
    const isFound = service.getNextBtn();
    this.x_round.text = fillIn(T.LUCKYCARD_ROUND, [service.round]);
    this.x_moneyNum.text = service.getMoneyNum();
    this.x_addImg.visible = !grand;
    this.x_grand.visible = grand !== undefined;
    if (grand) showAward(this.x_grand, grand.award);
    this.x_found.visible = isFound;
    // Once the prize is found, it can't be changed any more, and a tap on it shows its tip.
    this.x_grandBtn.visible = !isFound;
    // With 24 cards turned this still holds; with 25 the hint goes and the button turns grey. The
    // colours only inform: autoCardFlop() and nextRound() check their conditions themselves and
    // answer with a tip.
    const hasCards = service.getAllAwardNum() < CARDS;
    this.x_hint.visible = hasCards;
    paintButton(this.x_autoBtn, hasCards ? 'blue' : 'grey');
    paintButton(this.x_nextBtn, isFound ? 'yellow' : 'grey');
    // The id is 0 when no run of the gifts is open, and then there is nothing for the button to
    // open.
    this.x_giftBtn.visible = gifts.getActivityId() > 0;
    this.x_giftRed.visible = gifts.getRedPoint();
  }
}
registerView('LuckyCard', LuckyCard);
