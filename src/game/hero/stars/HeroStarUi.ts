/*
 * Runs the star screen of the selected hero and hosts the pages of his ascension in the same
 * window. rushViewShow starts afresh: it drops the chosen materials, settles which page is
 * allowed, rebuilds the hosted view and ends in #show. #show only redraws from the current data
 * and may run at any time, which is why most messages lead there. The page on view is kept in
 * DengXianService, not here, so it outlives a change of hero and has to be checked against the new
 * one. Ceremonies are laid over the page and end by themselves.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { digitalConversion, priceNumber } from '../../../core/numberFormats.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { DBCMD } from '../../../ui/widgets/DB.ts';
import { costItems } from '../../common/cost.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { DengXianView } from '../ascension/DengXianView.ts';
import { type AscensionStep, ascensionStep, type StarPage, starPage } from '../ascension/pages.ts';
import { DXSoarRouteView, DXWorldRouteView } from '../ascension/routeViews.ts';
import type { StarRow } from '../HeroConfig.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { getStarNum } from '../limits.ts';
import type { MainKey } from '../power/attributes.ts';
import { growthStep } from '../record/stepCosts.ts';
import { playOnce, showPower, showRank, showStars } from '../screen/heroStage.ts';
import { selected } from '../selected.ts';
import { DengXianBtnItem } from './DengXianBtnItem.ts';
import { showStepCosts } from './HeroStarItemUi.ts';

/**
 * 0.12 degrees every 15 ms make 8 degrees a second, so a full turn takes about 45 seconds.
 */
const RING = { radius: 186, tickMs: 15, degreesPerTick: 0.12 } as const;
const EFFECT = { path: 'Hero/HeroUpLvNoHeTu/wjsx.json', x: -220, y: -520 } as const;
const WORLD_PICTURES = 5;
/** The ceremony ends after this many ms, also when its skeleton never arrives. */
const LONGEST_CEREMONY = 5000;

/**
 * World classes beyond the fifth begin again with the first picture: class 5 gives 4 % 5 + 1 = 5,
 * and class 6 gives 5 % 5 + 1 = 1.
 */
function getBg(page: StarPage, worldClass: number): string {
  if (page === starPage.world) return `image/HeroDengXian/dengxianimage${((worldClass - 1) % WORLD_PICTURES) + 1}.png`;
  return page === starPage.stars ? 'Hero/HeroStar/img_hero_star_bg.jpg' : `HeroDengXian/img_dengxian_bg${page - 1}.png`;
}

/** Plays a skeleton once, in place of one that is still playing. */
function perform(box: Node, name: string, done: () => void): void {
  // The empty name clears the box first. `done` hangs on the new skeleton alone, so it isn't
  // called if showSkeleton returns none; whoever must go on regardless needs a timer of his own.
  showSkeleton(box, '');
  const effect = showSkeleton(box, `image/HeroDengXian/${name}.sk`);
  effect?.setCompleteHandler(done);
  effect?.play(DBCMD.STAND, false, true);
}

export class HeroStarControl extends BaseControl<HeroStarUi> {
  constructor() {
    super('HeroStarUi');
  }
  override redHandler(): boolean {
    return selected()?.getStarScreenRed() ?? false;
  }
  override setOpenFun(isTip = false): boolean {
    return getInstance('HeroService').setOpenFun(isTip);
  }
}
register('HeroStarControl', HeroStarControl);

/** The selected hero's stars and, once he has them all, the pages of his ascension. */
export class HeroStarUi extends sceneView('Hero/HeroStar') {
  /**
   * The stars page has no host, as its nodes belong to this scene. The other views are made anew
   * each time their page is entered, so they keep nothing from one visit to the next.
   */
  readonly #hosts = [
    { page: starPage.platform, box: this.x_dengXianBox, View: DengXianView },
    { page: starPage.soar, box: this.x_dXSoarBox, View: DXSoarRouteView },
    { page: starPage.world, box: this.x_dQWorldBox, View: DXWorldRouteView },
  ];

  /** Where the player was when another window covered this one. */
  #leftPage: StarPage = starPage.stars;

  override init(): void {
    const ascension = getInstance('DengXianService');
    // Closing the window sets the service back to the stars page and keeps the old page in
    // `#leftPage`. It is restored only if the service still stands on stars; a page that was
    // selected in the meantime wins. The memory is then used up.
    if (ascension.getSelectId() === starPage.stars) ascension.setSelectId(this.#leftPage);
    this.#leftPage = starPage.stars;
    this.rushViewShow();
  }
  override addViewHandler(): void {
    const { HERO_STAR_SUCCESS, DENGXIAN_RUSH_BTN, PLAY_DENGXIAN_ANI, PLAY_DUJIE_ANI } = MsgCMD;
    const changes = [MsgCMD.RUSH_HERO_RED, MsgCMD.RUSH_HERO_POWER, MsgCMD.GOOD_NUM_REFRESH];
    this.addMessage(HERO_STAR_SUCCESS, DENGXIAN_RUSH_BTN, PLAY_DENGXIAN_ANI, PLAY_DUJIE_ANI, ...changes);
    timer.every(RING.tickMs, this, this.#turnRing);
  }
  /**
   * Only DENGXIAN_RUSH_BTN begins anew, and at once. The other messages merely put off a redraw,
   * which leaves the chosen shards and the hosted page as they are. An effect that belongs to the
   * message plays on top of that.
   */
  override recvMsg(...[event, data]: Received): void {
    if (event === MsgCMD.DENGXIAN_RUSH_BTN) this.rushViewShow();
    else timer.callLater(this, this.#show);
    if (event === MsgCMD.HERO_STAR_SUCCESS) playOnce(this.x_aniBox, EFFECT.path, EFFECT);
    else if (event === MsgCMD.PLAY_DENGXIAN_ANI) this.#playImmortal(data.info, data.type);
    else if (event === MsgCMD.PLAY_DUJIE_ANI)
      perform(this.x_dxUpBox, 'dengxianlu', () => timer.callLater(this, this.#endRouteEffect));
  }
  override removeViewHandler(): void {
    for (const box of [this.x_aniBox, ...this.#hosts.map((host) => host.box)]) box.getChildAt(0)?.destroy();
    getInstance('AtlasService').heroId = getInstance('HeroService').getSelectHeroId();
    // The page has to be read before the next line sets the service back to stars; the other way
    // round, init would have nothing to return to.
    this.#leftPage = getInstance('DengXianService').getSelectId();
    getInstance('DengXianService').setSelectId(starPage.stars);
    Message.send(MsgCMD.RUSH_HERO_RED);
  }

  override touchTapHandler({ target }: Touch): void {
    const heroes = getInstance('HeroService');
    const views = getInstance('ViewControl');
    const heroId = heroes.getSelectHeroId();
    if (target === this.x_leftBtn || target === this.x_rightBtn) {
      // getSwitchData tells whether there was a hero to switch to. Without one, the materials
      // already chosen stay in place.
      if (heroes.getSwitchData(heroId, target === this.x_rightBtn, false, true)) this.rushViewShow();
    } else if (target === this.x_starBtn) heroes.heroStarHandle(heroId, growthStep.star);
    else if (target === this.x_starTipBg) views.addSmallPanel(makeView('HeroStarTips', heroId));
    else if (target === this.x_attTipBtn) views.addSmallPanel(makeView('HeroAttPanelUi', { heroId, isConfig: false }));
  }

  /** Begins anew for another hero or another page, without the materials that were chosen. */
  rushViewShow(): void {
    const ascension = getInstance('DengXianService');
    this.x_dengXianBg.visible = false;
    getInstance('HeroService').clearSelectStuff();
    ascension.setSeTaskId(0);
    const hero = selected();
    if (!hero) return;
    // After a gain that raises all heroes, only those who are deployed are computed at once.
    hero.refreshPower();
    // The service may still hold a page of the hero shown before. One who isn't on the path goes
    // back to his stars, and one who hasn't ascended gets no further than the platform. This must
    // be settled before `page` is read below.
    const isOffPath = !hero.getBxIsImmortal();
    if (isOffPath) ascension.setSelectId(starPage.stars);
    else if (!hero.getBXDengXian() && ascension.getSelectId() > starPage.platform)
      ascension.setSelectId(starPage.platform);
    const page = ascension.getSelectId();
    this.x_group.rotation = 0;
    this.x_starBox.visible = this.x_group.visible = page === starPage.stars;
    showSkeleton(this.x_heroDb, page <= starPage.platform ? hero.getImageAction() : '');
    // All boxes are emptied, not just the one left behind, so at most one hosted view is alive.
    for (const { page: own, box, View } of this.#hosts) {
      box.getChildAt(0)?.destroy();
      if (own === page) new View().openView(box);
    }
    this.#show();
  }

  #show(): void {
    const hero = selected();
    if (!hero) return;
    const ascension = getInstance('DengXianService');
    const page = ascension.getSelectId();
    showRank(this, hero);
    showPower(this, hero);
    this.x_xianImg.visible = page <= starPage.platform;
    this.x_bg1.skin = getBg(page, hero.getWorldClass());
    this.x_btnList.visible = hero.getBxIsImmortal();
    EuiUtil.setListData(
      this.x_btnList,
      DengXianBtnItem,
      this.x_btnList.visible ? ascension.getBtnData() : [],
      true,
      false,
    );
    // The row of the star level that he has now. The call with 1 and without the flag below gives
    // the row that follows, which becomes `next` in #showStep.
    const row = hero.getStarDataByStarLv(hero.getSatrNum(), true);
    if (row && page === starPage.stars)
      this.#showStep(hero, row, hero.getStepRow(growthStep.star) && hero.getStarDataByStarLv(1));
  }

  /** `next` is null at the highest star level. */
  #showStep(hero: HeroInfo, row: StarRow, next: StarRow | null): void {
    // At the top there is no next row, so both sides show the same stage and stars. The missing
    // `next` also lights the whole ring, empties the costs and switches the button off.
    const { starLv, starNum } = next ?? row;
    this.x_stageNow.text = T.HEROSTAR[row.starNum] ?? '';
    this.x_stageNext.text = T.HEROSTAR[starNum] ?? '';
    showStars(this.x_showSatrBox, getStarNum(row.starLv), row.starNum);
    showStars(this.x_showSatrBox1, getStarNum(starLv), starNum);
    this.#showRing(hero.getStarLvMaxByNum(), next ? hero.getStageNumByStarLv() : Infinity);
    this.#showGains(hero, row, next);
    showStepCosts(this.x_costList, this.x_costLab, next ? hero.getStarUpCost() : []);
    this.#showPrice(next ? row.costProp : '');
    Object.assign(this.x_starBtn, { label: next ? T.SHENGXING : T.MAX_LV, mouseEnabled: next !== null });
    paintButton(this.x_starBtn, next ? 'yellow' : 'grey');
    this.x_starRed.visible = hero.getSatrRed(growthStep.star);
  }
  /** Ours: what the step adds, as plain numbers. That is what the rows hold and what his power counts. */
  #showGains(hero: HeroInfo, row: StarRow, next: StarRow | null): void {
    // The rows hold totals, so the gain is their difference: 100 now and 120 next give "+20".
    const gain = (key: MainKey) => (next ? `+${next[key] - row[key]}` : T.MAX_LV);
    this.x_leftAdd.text = `${gain('hp')}\n${gain('def')}`;
    this.x_rigAdd.text = gain('atk');
    // A talent takes precedence: if the step brings both a talent and a skill level, only the
    // talent is announced.
    const isTalent = hero.getStarLvTalent();
    this.x_skillBox.visible = !isTalent && next?.isSkill === 1;
    this.x_talentBg.visible = isTalent;
    this.x_talentLab.text = `${T.TALENT_UP}  ${hero.getTalentLv()}`;
    this.x_talentLv.text = `→ ${hero.getTalentLv() + 1}`;
  }
  #showPrice(cost: string): void {
    const [item] = costItems(cost);
    this.x_costBox.visible = item !== undefined;
    if (!item) return;
    this.x_icon.skin = item.smallIcon;
    this.x_myNum.text = digitalConversion(item.myNum, false, false, 2);
    this.x_num.text = `/${priceNumber(item.num)}`;
    paintEnough(this.x_myNum, item.isCanAdd());
  }

  /**
   * Sets `count` stars evenly on a circle, clockwise from the top, and lights the first `lit` of
   * them. With 5 stars the step is 72 degrees, so star 1 stands at about (177, -57). The cosine is
   * negated because y grows downwards, and each star is turned by its own angle to face outwards.
   * The step never counts more stars than there are nodes, which would leave a gap in the circle.
   */
  #showRing(count: number, lit: number): void {
    const stars = family(this, 'x_star');
    const step = 360 / Math.min(count, stars.length);
    for (const [i, star] of stars.entries()) {
      star.visible = i < count;
      if (!star.visible) continue;
      const angle = (step * i * Math.PI) / 180;
      star.skin = `Hero/HeroMain/img_star_${i < lit ? 1 : 0}.png`;
      star.pos(RING.radius * Math.sin(angle), -RING.radius * Math.cos(angle)).rotation = step * i;
    }
  }
  #turnRing(): void {
    this.x_group.rotation = (this.x_group.rotation + RING.degreesPerTick) % 360;
  }

  #endRouteEffect(): void {
    showSkeleton(this.x_dxUpBox, '');
  }
  #playImmortal(hero: HeroInfo, step: AscensionStep): void {
    const isHalf = step === ascensionStep.half;
    getInstance('PanelControl').setTabBtnVis(false, true);
    this.x_dengXianBg.visible = true;
    this.x_dengXianBg1.skin = isHalf ? '' : 'HeroDengXian/img_dengxian_bg4.jpg';
    showSkeleton(this.x_dengXianHero, isHalf ? '' : hero.getImageAction());
    // Whichever comes first ends the ceremony, this timer or the skeleton's last frame. The timer
    // is set before the skeleton is asked for, so the tabs come back even if nothing plays.
    timer.once(LONGEST_CEREMONY, this, this.#endCeremony);
    perform(this.x_dengXIanDbBox, isHalf ? 'xianqiruti' : 'dujie', () => timer.callLater(this, this.#endCeremony));
  }
  #endCeremony(): void {
    // Clearing the timer keeps a ceremony that ended with its skeleton from being ended a second
    // time, which would open the panel again.
    timer.clear(this, this.#endCeremony);
    for (const box of [this.x_dengXIanDbBox, this.x_dengXianHero]) showSkeleton(box, '');
    this.x_dengXianBg.visible = false;
    getInstance('PanelControl').setTabBtnVis(true);
    const info = selected();
    // By now the layers are gone and the tabs are back, so a missing hero costs only the panel and
    // the message.
    if (!info) return;
    getInstance('ViewControl').addSmallPanel(makeView('DengXianGXPanel'));
    Message.send(MsgCMD.HERO_BANXIAN_SUCCESS, { heroId: info.heroId, info });
  }
}
registerView('HeroStarUi', HeroStarUi);
