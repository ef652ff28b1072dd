/*
 * Shows the praise board and the panel where the player chooses a prize for one of the best
 * places. Taps call the service; its replies come back as messages, and each message repaints the
 * whole board from the service's state. Places count from 1 and the node families from 0, hence
 * the i + 1 throughout.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { tapOrHold } from '../../../ui/tools/hold.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showCurrencies, showTimeLeft } from '../../activity/page.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { showCost } from '../../common/cost.ts';
import { PrizeChoice } from '../../common/PrizeChoice.ts';
import { usualCost } from './LuckyPraiseService.ts';
import { place } from './offered.ts';

const praise = () => getInstance('LuckyPraiseService');

/** The board of the praise draw. */
export class LuckyPraiseUi extends sceneView('LuckyPraise/LuckyPraise') {
  readonly #icons = family(this, 'x_award');
  readonly #stamps = family(this, 'x_got');
  readonly #pluses = family(this, 'x_add');
  readonly #changes = family(this, 'x_change');

  override init(): void {
    const views = getInstance('ViewControl');
    showTimeLeft(this.x_time, this.activityId);
    // getCost gives undefined when the activity isn't open; the usual cost then keeps the display
    // filled.
    showCurrencies(this.activityId, [praise().getCost() ?? usualCost()]);
    onTap(this.x_drawBtn, () => praise().chouQu());
    onTap(this.x_nextBtn, () => praise().nextLun());
    onTap(this.x_ruleBtn, () => views.addSmallPanel(makeView('PublicExplainPanel', T.LUCKYPRAISE_RULES)));
    for (const [i, pick] of family(this, 'x_pick').entries()) {
      // A tap chooses a prize where that is still allowed, while holding always asks for the tip.
      tapOrHold(
        pick,
        () => this.#choose(i + 1),
        () => this.#showTip(i + 1),
      );
    }
    this.recvMsg();
  }
  override addViewHandler(): void {
    const { LUCKYPRAISE_MSG, LUCKYPRAISE_CHAN, LUCKYPRAISE_CHOUQU, LUCKYPRAISE_NEXTLUN, LUCKYPRAISE_RESET } = MsgCMD;
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    this.addMessage(LUCKYPRAISE_MSG, LUCKYPRAISE_CHAN, LUCKYPRAISE_CHOUQU, LUCKYPRAISE_NEXTLUN, LUCKYPRAISE_RESET);
    // Asks for fresh state when the page starts listening; until the reply comes, the board shows
    // what is already kept.
    praise().getMsg();
  }
  /**
   * Takes no notice of which message came. One reply to getMsg sends two of them and so repaints
   * twice, which does no harm as nothing is added up here.
   */
  override recvMsg(): void {
    this.x_round.text = fillIn(T.LUCKYPRAISE_ROUND, [praise().getRound()]);
    this.x_red.visible = praise().redHandler();
    showCost(this.price, praise().getCost() ?? usualCost(), { held: true });
    for (const [i, icon] of this.#icons.entries()) {
      const prize = praise().prizeAt(i + 1);
      // A place without a prize hides its icon, but its stamp is still set from the drawn places.
      icon.visible = prize !== null;
      if (prize) showAward(icon, prize.award);
      this.#stamps[i]!.visible = praise().isChouquByP(i + 1);
    }
    for (const [i, plus] of this.#pluses.entries()) {
      const isEmpty = praise().prizeAt(i + 1) === null;
      plus.visible = isEmpty;
      // Plus and change never show together: an empty place offers the plus, and a filled one the
      // change button until it is drawn.
      this.#changes[i]!.visible = !isEmpty && praise().mayChange(i + 1);
    }
  }

  #choose(position: number): void {
    // Places that can't be changed, because they are drawn or aren't among the best, fall back to
    // the tip; without a prize nothing happens.
    if (!praise().mayChange(position)) this.#showTip(position);
    else getInstance('ViewControl').addSmallPanel(makeView('LuckyPraisePanel', position));
  }
  #showTip(position: number): void {
    const prize = praise().prizeAt(position);
    if (prize) new PropParsingTools(prize.award).addTip();
  }
}
registerView('LuckyPraiseUi', LuckyPraiseUi);

/** The player chooses what lies on one of the best places. An ultimate prize can only be had so many times. */
export class LuckyPraisePanel extends PrizeChoice {
  /**
   * The options are worked out once, when the panel is made. For the ultimate place a prize with
   * num 3, drawn once, gets the note 2/3; drawn three times, it shows 0/3 and is locked.
   */
  constructor(position: number) {
    const options = praise()
      .getPrize(position)
      .map(({ id, award, num }) => {
        if (position !== place.ultimate) return { id, award };
        const left = Math.max(0, num - praise().getAwardNum(id));
        return { id, award, note: `${left}/${num}`, lock: left ? undefined : T.LUCKYPRAISE_USED_UP };
      });
    super('LuckyPraise/LuckyPraisePanel', {
      options,
      chosen: praise().prizeAt(position)?.id ?? 0,
      // The service drops a choice that is already in place, so confirming the same prize sends
      // nothing.
      choose: (id) => praise().change(position, id),
    });
  }
}
registerView('LuckyPraisePanel', LuckyPraisePanel);
