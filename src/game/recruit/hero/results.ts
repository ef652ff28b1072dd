/*
 * Shows what a recruit has brought: an effect, cards that turn one after another, then buttons to
 * confirm, skip or recruit again. Opening the panel and a later RECRUIT_OK message both lead to
 * `#show`, which clears the last round, lays the new cards and either plays the effect or skips
 * it. The end of the effect deals the cards and sets a timer; from then on `#turnNext` and `#seen`
 * call each other in turn until no card is left. The private fields hold how far this has got, so
 * a skip can finish from any point.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { Sound } from '../../../ui/Sound.ts';
import { pauseGuide } from '../../../ui/tools/guide.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { type DB, DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { showCost } from '../../common/cost.ts';
import { isDrawnHero } from '../draw/awards.ts';
import { type Batch, ONE, paymentFor, TEN } from '../draw/prices.ts';
import { getMaxQuaity, getQualityEffect } from './effect.ts';
import { kinds, type RecruitKind, recruitKind, skipsAnimation } from './kinds.ts';
import { RecruitCardUI } from './RecruitCardUI.ts';

interface Drawn {
  award: string;
  /** What a race recruit brings besides its cards. */
  extra?: string;
}
interface Result extends Drawn {
  type: RecruitKind;
  recruitType: Batch;
  race?: number;
}

const SINGLE_PLACE = { x: 265, y: 410 } as const;
/** The places of ten cards, in the order in which they turn: round the edge, down the left first, then the middle. */
const TEN_PLACES = [
  { x: 45, y: 145 },
  { x: 45, y: 410 },
  { x: 45, y: 670 },
  { x: 265, y: 805 },
  { x: 485, y: 670 },
  { x: 485, y: 410 },
  { x: 485, y: 145 },
  { x: 265, y: 10 },
  { x: 265, y: 275 },
  { x: 265, y: 540 },
] as const;
const MS = { dealStep: 16, firstOfTen: 450, single: 500, afterRare: 200, fade: 200 } as const;
const POINTS_SIGN = 'Recruit1/points.png';

const recruits = () => getInstance('RecruitService');
const isPresented = (item: PropParsingTools): boolean =>
  isDrawnHero(item) && recruits().getIsHeroTip(item.type, item.quality);

/** The result of a recruit: an effect in the colour of the best hero, the cards one by one, and then the buttons. */
class RecruitResult extends smallPanel('Recruit/RecruitOne', { isPlay: false, isBackImg: false })<Result> {
  /** The cards that still lie face down, the next one first. */
  #unturned: RecruitCardUI[] = [];
  /**
   * The card whose turn is still running. It has left `#unturned` by then, so `#skip` must add it
   * back to the cards that it opens.
   */
  #turning: RecruitCardUI | undefined;
  #effect: DB | undefined;

  override initData(result: Result): void {
    this.x_recruitbtn.label = result.recruitType === TEN ? T.ZHAOMUSHICI : T.ZHAOMUYICI;
    this.x_bg.alpha = 0;
    TweenManager.get<Node>(this.x_bg).to({ alpha: 1 }, MS.fade);
    this.#show(result);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RECRUIT_OK);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  /**
   * The panel stays open when the player recruits again. The message brings only the new award and
   * extra into play, while type and batch still come from `this.data`. The other message that is
   * subscribed to just repaints the cost.
   */
  override recvMsg(...[cmd, drawn]: Received): void {
    if (cmd === MsgCMD.RECRUIT_OK) {
      drawn.prize.take();
      this.#show(drawn);
    } else this.#showCost();
  }
  /**
   * Stops the timer and the effect, which would otherwise run on after the panel. The guide must
   * be released here too, because the panel may close before `#showButtons` does it.
   */
  override removeViewHandler(): void {
    this.#clear();
    pauseGuide(false);
  }

  override touchTapHandler({ target }: Touch): void {
    const { type, recruitType, race = 0 } = this.data;
    if (target === this.x_okBtn) this.cost();
    else if (target === this.x_skipBtn) this.#skip();
    else if (target !== this.x_recruitbtn) return;
    else if (type === recruitKind.race) getInstance('RaceRecruitService').recruit(recruitType, race, true);
    else recruits().recruit(type, recruitType, true);
  }

  #show({ award, extra = '' }: Drawn): void {
    this.#clear();
    this.#layCards(award, extra);
    this.x_btnBox.visible = false;
    if (skipsAnimation(this.data.type)) this.#skip();
    else this.#playEffect(award);
  }
  /**
   * The children are copied first, so that destroying a card can't upset the list that the loop
   * walks through.
   */
  #clear(): void {
    this.#stop();
    for (const card of [...this.x_cardBox.children]) card.destroy();
    this.#turning = undefined;
  }
  /**
   * Forgetting the effect after handing it back keeps a second call from putting the same one into
   * the pool twice.
   */
  #stop(): void {
    timer.clear(this, this.#turnNext);
    ObjectPool.push(this.#effect);
    this.#effect = undefined;
  }

  /** Lays a card for each thing of the award. Things beyond the last place are listed with the extras. */
  #layCards(award: string, extra: string): void {
    const items = PropParsingTools.PropParsingNotGroup(award);
    // A lone item lies in the middle; any other number fills the ten places from the first on.
    // Twelve items give ten cards, and the last two go into the list below.
    const isSingle = items.length === 1;
    const places = isSingle ? [SINGLE_PLACE] : TEN_PLACES;
    this.#unturned = items.slice(0, places.length).map((item, i) => new RecruitCardUI(item, places[i]!, isSingle));
    for (const card of this.#unturned) this.x_cardBox.addChild(card);
    this.x_cardBox.visible = false;

    // The filter drops a missing extra, so that it neither shows the box nor leaves a stray
    // separator in the joined award.
    const rest = [...items.slice(places.length).map((item) => item.getStr()), extra].filter(Boolean);
    this.x_extraBox.visible = rest.length > 0;
    this.x_extraBox.x = isSingle ? SINGLE_PLACE.x : TEN_PLACES[0].x;
    this.x_extraList.show(rest.join('#'), { merge: true });
  }

  #playEffect(award: string): void {
    // The guide stays paused until `#showButtons` or the removal of the panel releases it.
    pauseGuide(true);
    this.x_skipBtn.visible = true;
    this.#effect = this.x_heroBox.addChild(DBManager.createDragonByName(getQualityEffect(getMaxQuaity(award))));
    this.#effect.setCompleteHandler(this.#deal, this);
    this.#effect.play(DBCMD.STAND, false);
  }
  #deal(): void {
    this.#stop();
    this.x_cardBox.visible = true;
    // The tenth card is passed 9 × 16 = 144, well below the 450 that pass before the first card
    // turns.
    for (const [i, card] of this.#unturned.entries()) card.deal(SINGLE_PLACE, i * MS.dealStep);
    timer.once(this.#unturned.length > 1 ? MS.firstOfTen : MS.single, this, this.#turnNext);
  }

  /**
   * Takes the next card from the front. The call that finds none left ends the round with the
   * buttons.
   */
  #turnNext(): void {
    const card = this.#unturned.shift();
    this.#turning = card;
    if (card) card.turn(() => this.#seen(card));
    else this.#showButtons();
  }
  #seen({ item, isRare }: RecruitCardUI): void {
    this.#turning = undefined;
    const goOn = (): void => {
      // A pop-up may be destroyed after this panel has closed, and then no new timer may start.
      // Even without a pause the next turn goes through the timer, so `#stop` can still cancel it.
      if (this.isOpened) timer.once(isRare ? MS.afterRare : 0, this, this.#turnNext);
    };
    if (isPresented(item)) present([item]).once('destroyed', goOn);
    else goOn();
  }

  /** All cards lie open at once, and the heroes who weren't presented yet share one pop-up. */
  #skip(): void {
    // `splice(0)` empties the list while copying it, so a later `#turnNext` finds no card to turn
    // again. Cards already seen are in neither place, which keeps their heroes out of the shared
    // pop-up.
    const cards = [...(this.#turning ? [this.#turning] : []), ...this.#unturned.splice(0)];
    this.#turning = undefined;
    this.#stop();
    this.x_cardBox.visible = true;
    for (const card of cards) card.turnNow();
    const heroes = cards.map(({ item }) => item).filter(isPresented);
    if (heroes.length) present(heroes);
    else Sound.playEffect(Sound.GET_AWARD);
    this.#showButtons();
  }

  #showButtons(): void {
    this.x_skipBtn.visible = false;
    this.x_btnBox.visible = true;
    this.x_btnBox.alpha = 0;
    TweenManager.get<Node>(this.x_btnBox).to({ alpha: 1 }, MS.fade);
    this.#showCost();
    pauseGuide(false);
  }
  #showCost(): void {
    const { type, recruitType } = this.data;
    // Points are shown as held against price: with 30 held and a price of 100 the text is 30/100,
    // and `paintEnough` gets false.
    if (type !== recruitKind.points) {
      showCost(this.price, paymentFor(kinds[type].name, recruitType, recruits().isFree(type)).cost, { held: true });
      return;
    }
    const [held, { points }] = [recruits().recruitIntegral, recruits().getPointsPrice()];
    this.price.icon.skin = POINTS_SIGN;
    this.price.amount.text = `${held}/${points}`;
    paintEnough(this.price.amount, held >= points);
  }
}

/**
 * Returns the pop-up so that `#seen` can wait for its end before the next card turns.
 */
function present(heroes: readonly PropParsingTools[]): Node {
  const popUp = makeView(
    'RecruitGetHeroUI',
    heroes.map(({ id }) => id),
  );
  getInstance('ViewControl').addSmallPanel(popUp, -1, false, true);
  return popUp;
}

/**
 * The class fixes the batch, so whoever opens it leaves `recruitType` out. `RaceRecruitGongxiUi`
 * has no such constructor and needs it in its data.
 */
export class RecruitOneUI extends RecruitResult {
  constructor(result: Omit<Result, 'recruitType'>) {
    super({ ...result, recruitType: ONE });
  }
}
export class RecruitTenUI extends RecruitResult {
  constructor(result: Omit<Result, 'recruitType'>) {
    super({ ...result, recruitType: TEN });
  }
}
export class RaceRecruitGongxiUi extends RecruitResult {}
registerView('RecruitOneUI', RecruitOneUI);
registerView('RecruitTenUI', RecruitTenUI);
registerView('RaceRecruitGongxiUi', RaceRecruitGongxiUi);
