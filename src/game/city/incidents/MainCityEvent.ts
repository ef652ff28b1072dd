/*
 * Shows one city event in a pop-up and passes the player's choice to `MainCityEventService`. The
 * service keeps the state: outcomes, bought goods and the id of the open event. It answers through
 * messages, upon which the pop-up redraws itself or closes. `#speak` fills in the person and his
 * words, `#showOffer` the part that depends on the kind of event. Closing runs through `cost`,
 * which also shows an award that was won.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime_day } from '../../../core/timeFormats.ts';
import type { Node } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { cutOut } from '../../../ui/tools/cutOut.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { endBackground } from '../../battlestage/results/closing.ts';
import { canPay } from '../../common/cost.ts';
import { countdown } from '../../common/countdown.ts';
import { MainCityEventAdItem, MainCityEventAsItem, MainCityEventNandLItem } from './cells.ts';
import { type CityEvent, type EventOf, eventType, getQuestions, getQuestionText, type Outcome } from './records.ts';

const PEDDLER = 'image/SkillIcon/halfimage215.png';
/** The empty height above the buttons in the pop-up of each kind of event. It is cut out. */
const EMPTY_HEIGHTS = {
  [eventType.battle]: 190,
  [eventType.question]: 0,
  [eventType.store]: 124,
  [eventType.exchange]: 26,
};

const service = () => getInstance('MainCityEventService');
/**
 * The scene holds the nodes for all kinds of events, so each kind switches on what it needs and
 * off what it doesn't.
 */
const show = (...nodes: Node[]): void => {
  for (const node of nodes) node.visible = true;
};
const hide = (...nodes: Node[]): void => {
  for (const node of nodes) node.visible = false;
};

/** The pop-up of a city event: what somebody wants, and what he gives for it. After a battle, it shows the result. */
export class MainCityEvent extends smallPanel('MainCityEvent/MainCityEvent')<CityEvent> {
  /**
   * Drawn once for each pop-up. The question is shown again after the answer, and a new draw at
   * that point could change the options under the player's eyes.
   */
  readonly #options = this.data.type === eventType.question ? getQuestions(this.data.data.answer, Math.random) : [];

  /**
   * The gap is cut here and not in `initData`, which runs again after an answer and would cut a
   * second time.
   */
  constructor(event: CityEvent) {
    super(event);
    cutOut(this, this.x_btnBox.y, EMPTY_HEIGHTS[event.type]);
  }

  get #outcome(): Outcome | undefined {
    return service().outcomeOf(this.data);
  }
  /** Whether the player has ended the event himself. Then the pop-up stays open, because it shows the outcome. */
  get #isDone(): boolean {
    const { data: event } = this;
    // A store gets no outcome. It is done when each of its goods is bought, and one purchase alone
    // leaves it open.
    const isSoldOut = event.type === eventType.store && event.data.every(({ id }) => service().getIsBuy(event, id));
    return isSoldOut || this.#outcome !== undefined;
  }
  get #isAfterFight(): boolean {
    return this.data.type === eventType.battle && this.#outcome !== undefined;
  }

  override initData(): void {
    this.#speak();
    this.#showOffer();
  }
  override addViewHandler(): void {
    const events = [MsgCMD.MAIN_CITY_QUESTION, MsgCMD.MAIN_EVENT_BUY, MsgCMD.TOP_UP_OK, MsgCMD.MAIN_CITY_REMOVE];
    this.addMessage(...events, MsgCMD.MAIN_EVENT_GET_MSG);
    // Tells the service that the player is watching. An award for an answer is then credited
    // silently, and goods paid for with money are booked to this event.
    service().openId = this.data.id;
  }
  /**
   * An exchange ends with the closing message, an answer redraws everything, and a purchase or a
   * payment redraws only the offer.
   */
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.MAIN_CITY_REMOVE) this.cost();
    else if (cmd === MsgCMD.MAIN_CITY_QUESTION) this.initData();
    else if (cmd === MsgCMD.MAIN_EVENT_GET_MSG) {
      // Closes the pop-up when its event has left the city. The service stores an outcome or
      // purchase before it sends this message, so `#isDone` is already true for an event that the
      // player has just finished. Without that test, the pop-up would vanish before he could read
      // the result.
      if (!this.#isDone && !service().isWaiting(this.data)) this.cost();
    } else this.#showOffer();
  }

  /** However the player closes the pop-up, he leaves a finished battle and sees his award. */
  override cost(): void {
    const outcome = this.#outcome;
    this.costView();
    // Only a battle that was decided has a fight to leave. After giving up there is no outcome,
    // and neither this step nor the award follows.
    if (this.#isAfterFight) getInstance('FightControl').removeWinHandler(FightCMD.MAIN_EVENT, outcome?.isSuccess);
    // The service credited this award silently, so the player is shown it here, once the pop-up
    // itself is closed.
    if (outcome?.isSuccess)
      getInstance('ViewControl').addSmallPanel(makeView('AdGongXiUi', outcome.award), -1, false, true);
  }
  override removeViewHandler(): void {
    // From now on, the service treats a late answer as one that the player has left, and announces
    // its award itself.
    service().openId = 0;
    if (this.#isAfterFight) endBackground(FightCMD.MAIN_EVENT);
  }

  #speak(): void {
    const { data: event } = this;
    const peddler = { name: T.MAINCITYEVENT_2, image: PEDDLER, text: T.MAINCITY_3_1, txt: '' };
    // The data of a store is a list of goods without a speaker, so a fixed peddler stands in for
    // it.
    const { name, image, text, txt } = event.type === eventType.store ? peddler : event.data;
    const outcome = this.#outcome;
    this.x_name.text = name;
    this.x_dbImg.skin = image;
    // Once there is an outcome, the words depend on success or failure, with a general text if the
    // event has none of its own.
    this.x_nulllab.text = outcome ? (getQuestionText(txt, outcome.isSuccess) ?? T.MAINCITYEVENT_04) : text;
    // After an answer, a fade may still be running. It is removed first, or two of them would set
    // the same alpha.
    TweenManager.removeByTarget(this.x_nulllab);
    TweenManager.get<Node>(this.x_nulllab).to({ alpha: 0 }, 50).to({ alpha: 1 }, 300);
  }

  /**
   * Runs again after purchases and answers, so it first puts buttons and box back to a common
   * start. Each kind then shows its own.
   */
  #showOffer(): void {
    const { data: event } = this;
    hide(this.x_award2, this.x_btn1, this.x_btn2, this.x_btn3);
    show(this.x_btnBox);
    if (event.type === eventType.battle) this.#showBattle(event);
    else if (event.type === eventType.question) this.#showQuestion(event);
    else if (event.type === eventType.exchange) this.#showExchange(event);
    else this.#showStore(event);
  }

  #showButton(number: 1 | 2 | 3, words: string, act: () => void): void {
    show(this[`x_btn${number}`]);
    this[`x_btnLab${number}`].text = spaced(words);
    onTap(this[`x_btn${number}`], act);
  }
  /**
   * Closes at once and doesn't wait for the server's reply.
   */
  #offerToGiveUp(): void {
    this.#showButton(1, T.FANGQI, () => {
      service().giveUp(this.data);
      this.cost();
    });
  }

  #showBattle(event: EventOf<typeof eventType.battle>): void {
    const outcome = this.#outcome;
    // Compared with false on purpose: undefined means that the battle wasn't fought yet, which is
    // no defeat.
    const isLost = outcome?.isSuccess === false;
    this.x_titleLab1.text = isLost ? T.MAINCITYEVENT_MISSED : T.HUODEJIANGLI;
    // After a victory, the award that the server sent is shown. Before the battle and after a
    // defeat it is the promised one, faded in the latter case.
    this.x_award1.show(outcome?.isSuccess ? outcome.award : event.award);
    this.x_award1.alpha = isLost ? 0.4 : 1;
    if (outcome) this.#showButton(2, isLost ? T.QUEDING : T.LINGQU, () => this.cost());
    else {
      this.#offerToGiveUp();
      // The service checks the day's limits and the line-up before it starts the battle. If it
      // refuses, it shows a tip and the pop-up stays open.
      this.#showButton(3, T.TIAOZHAN, () => service().fightBefore(event));
    }
  }

  #showQuestion(event: CityEvent): void {
    // Each option carries its event along, since a cell gets nothing but its own row of data.
    const options = this.#options.map((option) => ({ ...option, event }));
    show(this.x_award2);
    hide(this.x_btnBox);
    this.x_titleLab1.text = T.JIANGLIYULAN;
    this.x_award1.show(event.award);
    EuiUtil.setListData(this.x_award2, MainCityEventAsItem, options);
  }

  #showExchange(event: EventOf<typeof eventType.exchange>): void {
    const { cost, award } = event.data;
    hide(this.x_award1);
    show(this.x_material, this.x_m_bg, this.x_titleBg2, this.x_exchanged);
    this.x_titleLab1.text = T.SHOUJICAILIAO;
    this.x_titleLab2.text = T.HUODEJIANGLI;
    EuiUtil.setListData(this.x_material, MainCityEventNandLItem, [cost], true, false);
    // An empty award in the event falls back to the one in its data.
    this.x_exchanged.show(event.award || award);
    this.#offerToGiveUp();
    // The button looks the same to the service in both cases: `exchange` checks the cost again. If
    // the player can't pay and `skipId` is above 0, it leads to the place of the material, and
    // otherwise it sends the request only if `checkCost` allows it.
    this.#showButton(2, canPay(cost) ? T.LINGQU : T.QIANWANG, () => service().exchange(event));
  }

  #showStore(store: EventOf<typeof eventType.store>): void {
    // Goods are paired with their store, because `buy` and `getIsBuy` need both.
    const goods = store.data.map((row) => ({ store, row }));
    hide(this.x_awardBg, this.x_titleBg1, this.x_award1, this.x_btnBox);
    show(this.x_time, this.x_goods);
    this.x_time_l.text = `${T.SHENGYUSHIJIAN}:`;
    this.x_goods.setData(goods, MainCityEventAdItem);
    countdown(this.x_time_r, store.endTime, {
      format: alltime_day,
      // A store can end while the player is looking at it. The pop-up then closes, and the service
      // reports the end to the server on its own timer.
      onEnd: () => getInstance('ViewControl').removeSmallPanel(),
    });
  }
}
registerView('MainCityEvent', MainCityEvent);
