/*
 * Runs the screen on which the player picks a kind of hero recruit and draws. The shown tab,
 * index, is what the rest derives from: init and #slide set it, #showTab lays out what depends on
 * the kind, #showStage puts up the heroes, and #refresh repaints what a message can change, such
 * as prices, points and fragments. Taps and swipes meet in #slide, which refuses a second move
 * until the ground has arrived. Draws are handed to the services.
 */
import { MsgCMD } from '../../../core/events.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Node, Point, Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { spin } from '../../../ui/tools/motion.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { type DB, DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { costItems } from '../../common/cost.ts';
import { EarlyTap } from '../../common/EarlyTap.ts';
import { trigger } from '../../guide/GuideCMD.ts';
import type { HeroRow } from '../../hero/HeroConfig.ts';
import { shopGroup } from '../../shop/hub/shops.ts';
import { showPrices } from '../draw/drawButtons.ts';
import { showPoints } from '../draw/pointsEntry.ts';
import { type Batch, INGOTS, ONE, TEN, ticketsFor } from '../draw/prices.ts';
import {
  getLwNum,
  kindOfTab,
  kinds,
  kindWords,
  qualityWords,
  RACES,
  type RecruitTab,
  recruitKind,
  setSkipsAnimation,
  skipsAnimation,
  type TabKind,
} from './kinds.ts';
import { RaceChoice } from './RaceChoice.ts';
import { RecruitConfig } from './RecruitConfig.ts';
import { RecruitTabUI } from './RecruitTabUI.ts';
import { swipeStep } from './swipe.ts';

const TITLE = 'Recruit1/RecruitImg18.png';
/**
 * The stage has faded out after tabsMs, just when the strip's tween calls #showTab, so the figures
 * change unseen. The two tweens must share that time, or the swap would show.
 */
const SLIDE = { tabStep: 200, tabsMs: 100, groundMs: 200 } as const;
const LIGHT_TURN_MS = 7200;
/** Where the marks that race recruits bring are spent. */
const RACE_SHOP = { type: shopGroup.items, selectId: 2 };
/** From the left: the tab before, the shown one, the next. */
const STRIP = [-1, 0, 1] as const;

const recruits = () => getInstance('RecruitService');
const colouredQuality = (quality: number): string =>
  `<font color="${Contents.nameColour(quality, 1)}">${qualityWords(quality)}</font>`;
const groundOf = (tab: RecruitTab): string => `Recruit/RecruitPosImg${tab}.jpg`;

/** The altar at which heroes are recruited. It opens on the senior tab, unless it is given another. */
export class RecruitUI extends sceneView('Recruit/Recruit')<RecruitTab | undefined> {
  index: RecruitTab = 1;
  /** Only the server knows whether a draw is free, and what the fragments bring. */
  readonly #tap = new EarlyTap(this, () => recruits().told);
  readonly #tabs: RecruitTabUI[] = family(this, 'x_tab').map((place) => place.addChild(new RecruitTabUI()));
  readonly #race = new RaceChoice(
    {
      signs: family(this, 'x_race'),
      gates: family(this, 'x_gate'),
      centre: this.x_centreGate,
      chosenSign: this.x_chosenRace,
    },
    () => this.#showStage(),
  );
  #figures: DB[] = [];
  #swipeFrom: Point | undefined;
  #isSliding = false;

  constructor() {
    super();
    this.on('press', this.#touchDown, this);
    this.on('release', this.#touchUp, this);
  }

  get #kind(): TabKind {
    return kindOfTab[this.index];
  }

  override init(tab: RecruitTab | undefined): void {
    spin(this.x_light, LIGHT_TURN_MS);
    // Step 0 keeps the tab if the cycle has it and otherwise falls back to the first: in a cycle
    // of 1, 3, 4 a wish for tab 2 opens 1. An empty cycle leaves the wish as it is.
    this.index = getLwNum(recruits().getAllTypeArr(), tab ?? this.index, 0);
    this.x_bg.skin = groundOf(this.index);
    this.#showTab();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RECRUIT_MSG);
    this.addMessage(MsgCMD.RECRUITGRADE_CJ);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
    recruits().getMsg();
  }
  override recvMsg(): void {
    this.#refresh();
  }
  override removeViewHandler(): void {
    // The view's end has given the figures back to the pool.
    this.#figures = [];
    // Another window may cover this one while a gate flies or the tabs slide.
    this.#race.settle();
    this.#isSliding = false;
    this.x_bgBox.x = 0;
    this.x_stage.alpha = 1;
    getInstance('PlotGuideService').changeTrigger(trigger.guideOver, true);
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_oneBtn) this.#draw(ONE);
    else if (target === this.x_tenBtn) this.#draw(TEN);
    else if (target === this.x_left || target === this.x_tab1) this.#slide(-1);
    else if (target === this.x_right || target === this.x_tab3) this.#slide(1);
    else if (target === this.x_ruleBtn) views.addSmallPanel(makeView('RecruitTipUI', this.index));
    else if (target === this.x_topBox) this.#openPoints();
    else if (target === this.x_shopBtn) views.addPanel('PropShopControl', RACE_SHOP);
    else if (target === this.x_fragmentBox) this.#tap.take(() => recruits().getHigherAward());
    else if (target === this.x_skipBox) {
      setSkipsAnimation(this.#kind, !skipsAnimation(this.#kind));
      this.#refresh();
    }
  }
  #draw(batch: Batch): void {
    // The kind is noted at the tap. If #tap runs the draw later, a slide may have changed the tab
    // by then; the comparison drops a draw whose kind is no longer shown.
    const kind = this.#kind;
    if (kind === recruitKind.race) getInstance('RaceRecruitService').recruit(batch, this.#race.chosen, false);
    else this.#tap.take(() => kind === this.#kind && recruits().recruit(kind, batch, false));
  }

  #openPoints(): void {
    if (this.#kind === recruitKind.race) getInstance('PublicGame2Fun').openRaceGrade(this.#race.chosen);
    else getInstance('ViewControl').addSmallPanel(makeView('RecruitIntegralUI'));
  }

  // ---- changing the tab

  #touchDown(touch: Touch): void {
    // A press during a slide leaves no starting point, so its release can't count as a swipe.
    this.#swipeFrom = this.#isSliding ? undefined : this.#pointOf(touch);
  }
  #touchUp(touch: Touch): void {
    const step = this.#swipeFrom && swipeStep(this.#swipeFrom, this.#pointOf(touch));
    this.#swipeFrom = undefined;
    if (step) this.#slide(step);
  }
  #pointOf({ stageX: x, stageY: y }: Touch): Point {
    return this.x_qtBox.globalToLocal({ x, y });
  }

  #slide(step: number): void {
    if (this.#isSliding) return;
    this.#isSliding = true;
    // The index moves at once, ahead of the pictures. The cycle wraps: with tabs 1 to 4, step -1
    // from tab 1 reads position -1, which is tab 4, and step 1 from tab 4 reads 4 % 4 = 0, which
    // is tab 1.
    this.index = getLwNum(recruits().getAllTypeArr(), this.index, step);
    // A player who comes back from another window finds the same tab.
    this.data = this.index;
    // The next ground waits one width away, on the side it comes from. For a width of 640, step 1
    // sets it 640 to the right and the box then moves by -640, so it ends where the old one stood.
    Object.assign(this.x_nextBg, { skin: groundOf(this.index), x: this.x_bg.x + this.x_bg.width * step });
    TweenManager.get<Node>(this.x_stage).to({ alpha: 0 }, SLIDE.tabsMs).to({ alpha: 1 }, SLIDE.groundMs);
    // The move brings a neighbour towards the middle. #showTab then puts the strip back at 0 and
    // gives its places their new tabs in the same call, so the jump back isn't seen.
    TweenManager.get<Node>(this.x_strip)
      .to({ x: -SLIDE.tabStep * step }, SLIDE.tabsMs)
      .call(() => this.#showTab());
    TweenManager.get<Node>(this.x_bgBox)
      .to({ x: -this.x_bg.width * step }, SLIDE.groundMs)
      .call(() => {
        // The old ground takes the picture that the next one already shows, and the box jumps back
        // under it. Only then is another slide let in.
        this.x_bg.skin = groundOf(this.index);
        this.x_bgBox.x = 0;
        this.#isSliding = false;
      });
  }

  // ---- showing it

  #showTab(): void {
    const kind = this.#kind;
    const isRace = kind === recruitKind.race;
    const marks = isRace ? [textSetting('hero_recruit_race_award')] : [];
    getInstance('NavStuffBarControl').setStuffData(TITLE, [INGOTS, ticketsFor(kinds[kind].name), ...marks]);
    this.x_strip.x = 0;
    this.x_title.text = kindWords(kind);
    this.x_raceBox.visible = isRace;
    this.x_shopBtn.visible = isRace;
    this.x_fragmentBox.visible = kind === recruitKind.senior;
    this.#showStage();
    this.#refresh();
  }

  /** The best heroes of the pool; at the gate of a race, its very best. */
  #showStage(): void {
    const isRace = this.#kind === recruitKind.race;
    const { chosen } = this.#race;
    const places = isRace ? [this.x_raceHero] : family(this, 'x_hero');
    const heroes = this.#heroes();
    // Tabs whose pools share their best heroes begin with different ones.
    const best = heroes.filter(({ quality }) => quality === heroes[0]?.quality).length;
    // Tabs begin two heroes apart, but no later than the best quality can still fill the places.
    // With three places and eight best heroes, tab 1 begins at 0, tab 3 at 4 and tab 4 at min(6,
    // 5) = 5. With fewer best heroes than places it is 0.
    const first = isRace ? 0 : Math.max(0, Math.min(2 * (this.index - 1), best - places.length));
    this.x_heroBox.visible = !isRace;
    this.x_raceTitle.text = T.RECRUIT_RACES[chosen] || T.XUANZEZHONGZU;
    // The old figures must go back while the field still holds them; once it is replaced, nothing
    // here could return them.
    ObjectPool.pushArr(this.#figures);
    this.#figures = heroes
      .slice(first, first + places.length)
      .map(({ imageAction }, i) => places[i]!.addChild(DBManager.createDragonByName(imageAction)));
    for (const figure of this.#figures) figure.play(DBCMD.STAND1);
  }
  #heroes(): HeroRow[] {
    const kind = this.#kind;
    const isRace = kind === recruitKind.race;
    return RecruitConfig.getHeroes(
      isRace ? RecruitConfig.getRaceShowArr(this.#race.chosen) : RecruitConfig.getShowArr(kind),
    );
  }

  #refresh(): void {
    const kind = this.#kind;
    const cycle = recruits().getAllTypeArr();
    for (const [i, step] of STRIP.entries()) this.#tabs[i]!.show(getLwNum(cycle, this.index, step), step === 0);
    const next = recruits().getFreeTime(kind);
    // A kind without a free time hands over undefined, which differs from a free draw that isn't
    // ready yet.
    const free = next === undefined ? undefined : { isThere: recruits().isFree(kind), next };
    showPrices(this, kinds[kind].name, free, () => this.#refresh());
    this.#showPoints();
    this.x_skipImg.visible = skipsAnimation(kind);
    this.x_tipLab.markup = this.#tip();
    this.x_firstLab.text = kind === recruitKind.senior ? recruits().getFirstTenWords() : '';
    this.#showFragments();
  }
  /** The races have points of their own. */
  #showPoints(): void {
    const isRace = this.#kind === recruitKind.race;
    const points = isRace
      ? getInstance('PublicGame2Fun').getRaceGrade()
      : { held: recruits().recruitIntegral, price: recruits().getPointsPrice() };
    this.points.title.text = isRace ? T.RACE_POINTS : T.JIFENZHAOMU;
    this.x_topBox.visible = points !== undefined;
    if (points) showPoints(this.points, points.held, points.price);
  }
  #tip(): string {
    if (this.#kind === recruitKind.race) {
      const all = RecruitConfig.getHeroes(RACES.flatMap(RecruitConfig.getRaceShowArr));
      // The set keeps the order of first appearance: heroes of quality 5, 5, 4, 3 leave 5, 4, 3,
      // and the reversal names them from the lowest up.
      const qualities = [...new Set(all.map(({ quality }) => quality))].reverse();
      return fillIn(T.RECRUIT_RACE_HINT, [qualities.map(colouredQuality).join('、')]);
    }
    const heroes = this.#heroes();
    // The heroes are taken to run from best to worst, so the two ends give the range. An empty
    // pool falls back to quality 0.
    const range = [heroes.at(-1), heroes[0]].map((hero) => colouredQuality(hero?.quality ?? 0));
    return fillIn(T.RECRUIT_RANGE, range);
  }
  #showFragments(): void {
    const [held, needed] = [recruits().specialNum, numberSetting('recruit_special_num')];
    this.x_propImg.skin = costItems(textSetting('recruit_special_award'))[0]?.icon;
    // A need of 0 would divide by zero, so it counts as 1. With 150 held of 100 the bar stops at
    // full, while the label still says 150/100.
    this.x_propProgress.scaleX = Math.min(1, held / Math.max(1, needed));
    this.x_propLab.text = `${held}/${needed}`;
    this.x_propRed.visible = recruits().getHigherNum() > 0;
  }
}
registerView('RecruitUI', RecruitUI);
