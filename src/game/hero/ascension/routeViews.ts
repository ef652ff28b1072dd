/** The two routes on which a half-immortal hero gains levels, as pages of the star-up screen. */

import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { bonusKind, showBonuses } from '../../lead/LeadingRoleAttributeAdd.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import type { RouteGains } from '../record/HeroReports.ts';
import { type GrowthStep, growthStep } from '../record/stepCosts.ts';
import { playOnce } from '../screen/heroStage.ts';
import { selected } from '../selected.ts';
import { TIP } from '../service/tips.ts';
import { showStepCosts } from '../stars/HeroStarItemUi.ts';
import { getPointPos, getWorldRoutePos, routeType, type Spot } from './routes.ts';

/**
 * The nodes that both route scenes have under the same name. The helpers below take only these, so
 * one set of functions can draw either page, and a node renamed in just one scene no longer
 * compiles there.
 */
type RouteNodes = Pick<
  Scenes['HeroDengXian/DXSoarRouteView'],
  keyof Scenes['HeroDengXian/DXSoarRouteView'] & keyof Scenes['HeroDengXian/DXWorldRouteView']
>;

/**
 * What the helpers need to know of a map: its points in the order of the climb, and how far the
 * hero has come along them.
 */
interface Progress {
  spots: readonly Spot[];
  /** How many of the spots are lit. */
  reached: number;
}

const EFFECT = { path: 'image/HeroDengXian/xiaoshengji.json', x: -162, y: -214 } as const;
/** How far a line reaches into the point at its end. */
const OVERLAP = 5;

/**
 * Matches nodes to spots by index: point `i` stands on spot `i`, and line `i` runs from spot `i`
 * to the next. Both arrays must therefore be in the order of the route.
 */
function showMap(points: readonly Image[], lines: readonly Image[], { spots, reached }: Progress): void {
  for (const [i, point] of points.entries()) {
    const spot = spots[i];
    // A map may have fewer spots than the scene has points; the rest are hidden.
    point.visible = spot !== undefined;
    if (spot) point.pos(spot.x, spot.y).skin = `HeroDengXian/img_dujie${i + 1}_${i < reached ? 1 : 0}.png`;
  }
  for (const [i, line] of lines.entries()) {
    const [from, to] = [spots[i], spots[i + 1]];
    line.visible = to !== undefined && i + 1 < reached;
    // The line after the last spot has no end to reach for, so it is hidden above and keeps its
    // old place.
    if (!from || !to) continue;
    // On the first soar map the line from (70, 370) to (230, 345) has the differences 160 and -25.
    // That makes it about 162 + 5 = 167 wide, turned by about -8.9 degrees.
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    Object.assign(line, {
      ...from,
      width: Math.hypot(dx, dy) + OVERLAP,
      rotation: (Math.atan2(dy, dx) * 180) / Math.PI,
    });
  }
}

/** The hero stands on the last point that he has reached. */
function showTraveller(view: RouteNodes, hero: HeroInfo, { spots, reached }: Progress, hasRisen: boolean): void {
  // With no point reached the index is -1, which yields no spot: the traveller gets an empty
  // action, and placing and effects are skipped.
  const spot = spots[reached - 1];
  showSkeleton(view.x_traveller, spot ? hero.getAction() : '');
  if (!spot) return;
  for (const box of [view.x_traveller, view.x_upAni]) box.pos(spot.x, spot.y);
  if (hasRisen) playOnce(view.x_upAni, EFFECT.path, EFFECT);
  // Sent only when a level gained just now lights the last point. Opening the page on a finished
  // map must not start the ceremony again.
  if (hasRisen && reached === spots.length) Message.send(MsgCMD.PLAY_DUJIE_ANI);
}

/**
 * Fills in what both routes show about the next level. The gains come from the caller, because
 * each route has its own getter for them, while `step` selects the costs, the next row and the red
 * dot.
 */
function showNextLevel(view: RouteNodes, hero: HeroInfo, step: GrowthStep, gains: RouteGains): void {
  for (const key of ['nowHp', 'addHp', 'nowAtk', 'addAtk', 'nowDef', 'addDef'] as const)
    view[`x_${key}`].text = gains[key];
  const isSoar = step === growthStep.soar;
  // For a world level the server picks the shards itself.
  const costs = hero
    .getSoarUpCost(isSoar ? routeType.soar : routeType.world)
    .map((it) => ({ ...it, isListed: !isSoar }));
  showStepCosts(view.x_soarCostList, view.x_costLab, costs);
  // No row for the next step means that the route is finished, which turns the button grey and
  // changes its label.
  const isTop = !hero.getStepRow(step);
  view.x_soarUpBtn.label = isTop ? T.MAX_LV : T.SHENGJI;
  paintButton(view.x_soarUpBtn, isTop ? 'grey' : 'yellow');
  view.x_soarUpRed.visible = hero.getSatrRed(step);
}

/**
 * The page of the soar route. Opening it draws the map without the rising effect, and a level
 * gained draws it again with the effect. A change in the player's goods renews just the gains,
 * costs and button, so the effect does not play again.
 */
export class DXSoarRouteView extends sceneView('HeroDengXian/DXSoarRouteView', false, true) {
  override mouseThrough = true;

  override init(): void {
    this.#show(false);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HERO_SOAR_SUCCESS);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[event]: Received): void {
    // Later, because a reply takes its cost before it changes the hero.
    if (event === MsgCMD.GOOD_NUM_REFRESH) timer.callLater(this, this.#showNextLevel);
    else this.#show(true);
  }
  override touchTapHandler({ target }: Touch): void {
    const heroes = getInstance('HeroService');
    if (target === this.x_soarUpBtn) heroes.heroStarHandle(heroes.getSelectHeroId(), growthStep.soar);
    else if (target === this.x_soarAttBtn) showBonuses(bonusKind.soar);
  }

  #show(hasRisen: boolean): void {
    const hero = selected();
    if (!hero) return;
    // A hero without a soar row yet gets the first map with no point lit and an empty name.
    const { classLv = 1, num = 0, name = '' } = hero.getSoarConfig() ?? {};
    const progress = { spots: getPointPos(routeType.soar, classLv), reached: num };
    this.x_soarStageLab.text = name;
    // The plate changes sides with the mirrored maps: x is 12 on map 1 and 504 - 12 - 200 = 292 on
    // map 2.
    this.x_soarStage.x = getWorldRoutePos(classLv).x;
    showMap(
      family(this, 'x_soarPoint'),
      [this.x_soarLine2, this.x_soarLine3, this.x_soarLine4, this.x_soarLine5, this.x_soarLine6],
      progress,
    );
    showTraveller(this, hero, progress, hasRisen);
    this.#showNextLevel();
  }
  #showNextLevel(): void {
    // Looked up anew, since this may run later than the message that asked for it, when another
    // hero may be selected.
    const hero = selected();
    if (hero) showNextLevel(this, hero, growthStep.soar, hero.getDengXianSoarAttShow());
  }
}

export class DXWorldRouteView extends sceneView('HeroDengXian/DXWorldRouteView', false, true) {
  override mouseThrough = true;

  override init(): void {
    this.#show(false);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HERO_WORLD_SUCCESS);
    this.addMessage(MsgCMD.HERO_WORLD_RESSUCCESS);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[event]: Received): void {
    // A reset arrives here too and redraws the map, but only a level gained plays the rising
    // effect.
    if (event === MsgCMD.GOOD_NUM_REFRESH) timer.callLater(this, this.#showNextLevel);
    else this.#show(event === MsgCMD.HERO_WORLD_SUCCESS);
  }
  override touchTapHandler({ target }: Touch): void {
    const hero = selected();
    if (!hero) return;
    if (target === this.x_soarUpBtn) getInstance('HeroService').heroStarHandle(hero.heroId, growthStep.world);
    else if (target === this.x_worldAttBtn) showBonuses(bonusKind.world);
    else if (target === this.x_worldResBtn) {
      // At world level 0 there is nothing to give back, so a tip appears in place of the question.
      if (hero.getWorldLv()) getInstance('ViewControl').addSmallPanel(makeView('DXWorldResView', hero));
      else TipsControl.showById(TIP.nothingToReset);
    }
  }

  #show(hasRisen: boolean): void {
    const hero = selected();
    if (!hero) return;
    const classLv = hero.getWorldClass();
    // The shape has ten spots, of which a map uses as many as the hero's data gives for its class.
    // With 7, the last three are cut off, and 7 is then both the total in the map's name and the
    // point that ends the map.
    const spots = getPointPos(routeType.world, classLv).slice(0, hero.getWorldPoint(classLv));
    const progress = { spots, reached: hero.getWorldConfig()?.num ?? 0 };
    this.x_worldName.text = fillIn(T.HERO_WORLD_CHART, [classLv, progress.reached, spots.length]);
    this.x_worldSelect.x = getWorldRoutePos(classLv).x;
    showMap(family(this, 'x_worldPoint'), family(this, 'x_worldLine'), progress);
    showTraveller(this, hero, progress, hasRisen);
    this.#showNextLevel();
  }
  #showNextLevel(): void {
    const hero = selected();
    if (hero) showNextLevel(this, hero, growthStep.world, hero.getDengXianWorldAttShow());
  }
}
