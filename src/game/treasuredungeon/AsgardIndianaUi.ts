/*
 * Draws the treasure dungeon and turns taps into calls on the dungeon service, which holds the
 * round, the heroes and the rules. Messages report changes, and a redraw then reads the state
 * afresh instead of patching what is on screen. A redraw of the map also plans the next automatic
 * step, so automatic play goes on from redraw to redraw with a delay in between. The view's own
 * state is the count of things in flight: while it isn't zero, the counters they fly to keep their
 * old numbers, and the last landing redraws the map.
 */
import { MsgCMD } from '../../core/events.ts';
import type { Received } from '../../core/Message.ts';
import { ObjectPool } from '../../core/ObjectPool.ts';
import { getInstance, makeView, register, registerView } from '../../core/registry.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { family } from '../../engine/family.ts';
import type { Node, Touch } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../ui/TipsControl.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { paintButton } from '../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../ui/views/scenes.ts';
import { Img } from '../../ui/widgets/Img.ts';
import { countdown } from '../common/countdown.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import type { AutoName } from './AutoSettings.ts';
import { AsgardIndianaHeroList, lookAt } from './cells.ts';
import { layerOf } from './layers.ts';
import { iconOf, MapCell } from './MapCell.ts';
import { getOpenZone, type Plot, plotType } from './map.ts';

/** Ms after a redraw of the map until the next automatic claim or fight, if the player has switched those on. */
const AUTO_DELAY = 600;
const FLIGHT_MS = 500;
const FLIGHT_SIZE = 64;
/**
 * Pixels. The gap lies only between heroes, so the width of the list has one gap fewer than
 * heroes.
 */
const HERO = { width: 94, gap: 35 } as const;
/** A buff shows no more percent than this. */
const MOST_PERCENT = 50;

/**
 * Looked up on each use, so the view holds no reference of its own to the service.
 */
const dungeon = () => getInstance('AsgardIndianaService');

interface Buff {
  icon: string;
  name: string;
  percent: number;
}
class AsgardIndianaZYList extends sceneItem('AsgardIndiana/AsgardIndianaZYList')<Buff> {
  override dataChange({ icon, name, percent }: Buff): void {
    this.x_icon.skin = `PublicImage/attIcon/img_icon_${icon}.png`;
    this.x_lab1.text = name;
    // The cap applies to the display alone: 65 shows as +50%, while the round keeps its own value.
    this.x_lab2.text = `+${Math.min(percent, MOST_PERCENT)}%`;
  }
}

/** The treasure dungeon: the map of the layer, and the heroes who explore it. */
export class AsgardIndianaUi extends sceneView('AsgardIndiana/AsgardIndiana') {
  /**
   * Each entry holds the box to tap, the tick that shows the state, and the setting they stand
   * for. Toggling and redrawing both go through this table, so another switch needs only a row
   * here.
   */
  readonly #switches: readonly (readonly [Node, Node, AutoName])[] = [
    [this.x_switch1, this.x_check1_1, 'claims'],
    [this.x_switch2, this.x_check2_2, 'challenges'],
    [this.x_switch3, this.x_check3_3, 'picksUp'],
  ];
  /** How many picked-up things are flying from their plots to their counters. */
  #flying = 0;

  override init(): void {
    this.#flying = 0;
    // Keeps the list centred when its width changes with the number of heroes.
    this.x_heroList.centerX = 0;
    for (const [box, , name] of this.#switches) onTap(box, () => this.#toggle(name));
    // A hold left by an earlier failed or lost fight ends when the view is set up; the fight
    // itself has to wait for the next planned step.
    dungeon().fights.resume();
    // Sends nothing if the round was swept already or has no heroes yet.
    dungeon().runs.saodang();
  }
  override addViewHandler(): void {
    const { ASGARD_REFRESH_MAP, ASGARD_REFRESH_HERO, ASGARD_REFRESH_REMOVE, ASGARD_PROP_SELECT } = MsgCMD;
    const { ASGARD_AWARD_REC, ASGARD_SHOP_MSG, ASGARD_ROUND_OVER } = MsgCMD;
    this.addMessage(ASGARD_REFRESH_MAP);
    this.addMessage(ASGARD_REFRESH_HERO);
    this.addMessage(ASGARD_REFRESH_REMOVE);
    this.addMessage(ASGARD_PROP_SELECT);
    this.addMessage(ASGARD_AWARD_REC);
    this.addMessage(ASGARD_SHOP_MSG);
    this.addMessage(ASGARD_ROUND_OVER);
    getInstance('NavStuffBarControl').setStuffData('AsgardIndiana/AsgardIndiana_img19.png', ['1:1:1', '2:1:1']);
    this.#showMap();
    this.#showHeroes();
    // Without heroes, the round has ended during a fight.
    if (!dungeon().party.heros.length) dungeon().getMsg();
  }
  /**
   * The last branch serves the remaining messages registered above: the map, awards and the shop.
   * A message added there without a branch of its own redraws the map too.
   */
  override recvMsg(...[event, data]: Received): void {
    if (event === MsgCMD.ASGARD_REFRESH_HERO) {
      this.#showHeroes();
      // The health may have changed because an elixir was used.
      this.#showCounts();
      // The map isn't redrawn here, so the step has to be planned separately. A healed or newly
      // chosen hero may make a fight possible again.
      this.#planNextStep();
    } else if (event === MsgCMD.ASGARD_REFRESH_REMOVE) this.#endFlights();
    else if (event === MsgCMD.ASGARD_PROP_SELECT) for (const plot of data) this.#fly(plot);
    else if (event === MsgCMD.ASGARD_ROUND_OVER) this.#beginRound();
    else this.#showMap();
  }

  /** The round has ended. A player who looks at the dungeon goes on to pick heroes for the next round. */
  #beginRound(): void {
    if (getInstance('PanelControl').selectControl !== this.control) {
      dungeon().refresh();
      return;
    }
    TipsControl.show(T.ASGARD_ROUND_ENDED);
    dungeon().getMsg();
  }

  #showMap(): void {
    const { round, runs, currMapInfo } = dungeon();
    const row = layerOf(round.currLayer);
    this.x_fight.label = runs.quickWords;
    paintButton(this.x_fight, runs.isAtEnd ? 'grey' : 'yellow');
    this.x_baowuRed.visible = dungeon().baowuRed();
    for (const [, tick, name] of this.#switches) tick.visible = dungeon().auto.isOn(name);
    this.#showCounts();
    // For a layer without a row, the switches and counters are up to date by now, but the map
    // stays as it was and no automatic step is planned.
    if (!row) return;
    this.x_bg.skin = row.map;
    this.x_mapImg.skin = row.lattice;
    this.x_layer.text = fillIn(T.ASGARD_LAYER, [T.ASGARD_33, round.currLayer]);
    countdown(this.x_czlab1, round.resetTime);
    const open = getOpenZone(round.location);
    // Zones count from 1 and the lights from 0, so the light at index 0 belongs to zone 1.
    for (const [i, light] of family(this, 'x_quyu').entries()) light.visible = open.includes(i + 1);
    EuiUtil.setListData(this.x_list, MapCell, currMapInfo);
    this.#planNextStep();
  }
  /** Things that still fly to their counters are counted when they arrive. */
  #showCounts(): void {
    const { yaoNum, fuNum, merchantNum, buffInfo } = dungeon().round;
    // Set before the check for flights, because nothing flies to this counter.
    this.x_shangrenNum.text = `x${merchantNum}`;
    if (this.#flying) return;
    this.x_yaoNum.text = `x${yaoNum}`;
    this.x_fuNum.text = `x${fuNum}`;
    const buffs: Buff[] = [
      { icon: 'def', name: T.ASGARD_DEFENCE, percent: buffInfo.defence },
      { icon: 'atk', name: T.ASGARD_ATTACK, percent: buffInfo.attack },
      { icon: 'hp', name: T.ASGARD_HEALTH, percent: buffInfo.health },
    ];
    EuiUtil.setListData(this.x_zengyiList, AsgardIndianaZYList, buffs, false, false);
  }
  #showHeroes(): void {
    const { party, auto } = dungeon();
    // With neither condition met, no hero is marked, even if the party has one set to fight.
    const showsFighter = auto.isOn('challenges') || party.isChoosing;
    const heroes = party.getHeroByPower().map((hero) => ({
      hero,
      showsHealth: true,
      isSelected: showsFighter && hero === party.fightHero,
      tap: () => this.#tapHero(hero),
    }));
    // Three heroes give 3 * 129 - 35 = 352. An empty party would give -35, hence the lower bound
    // of 0.
    this.x_heroList.width = Math.max(0, heroes.length * (HERO.width + HERO.gap) - HERO.gap);
    this.x_heroList.setData(heroes, AsgardIndianaHeroList);
  }
  /** Shows the hero close up, or with automatic challenges, makes him the next to fight. */
  #tapHero(hero: HeroInfo): void {
    if (!dungeon().auto.isOn('challenges')) {
      lookAt(hero);
      return;
    }
    // The hold may come from a fight that the previous hero lost and survived. Another hero may
    // win it, so the hold must not outlast the change.
    dungeon().fights.resume();
    dungeon().party.choose(hero);
  }

  // ---- going on by itself

  #toggle(name: AutoName): void {
    // The layer is passed because some switches need a minimum one. If the change is refused, the
    // redraw below reads the unchanged setting and the tick stays as it was.
    dungeon().auto.toggle(name, dungeon().round.currLayer);
    dungeon().fights.resume();
    this.#showMap();
    this.#showHeroes();
  }
  #planNextStep(): void {
    timer.once(AUTO_DELAY, this, this.#goOn);
  }
  /** Makes the next automatic claim or fight, but waits while a pop-up is open. */
  #goOn(): void {
    // Looks again after another delay for as long as a pop-up stays open.
    if (getInstance('ViewControl').smallPanel.numChildren) this.#planNextStep();
    else if (!dungeon().finds.takeAll()) dungeon().fights.fightNext();
  }

  // ---- flights

  #fly(plot: Plot): void {
    // Plots count from 1, cells from 0. If the list has no cell for the plot, nothing flies and
    // the count stays untouched.
    const from = this.x_list.cellAt(plot.plot - 1);
    // Whatever is neither an elixir nor a rune flies to the buffs.
    const target = { [plotType.drug]: this.x_yao, [plotType.rune]: this.x_fu }[plot.type as number] ?? this.x_zyBg;
    if (!from) return;
    const thing = this.x_flights.addChild(ObjectPool.pop(Img, iconOf(plot)));
    thing.size(FLIGHT_SIZE, FLIGHT_SIZE);
    thing.pos(...this.#placeOf(from));
    const [x, y] = this.#placeOf(target);
    this.#flying++;
    TweenManager.get(thing)
      .to({ x, y }, FLIGHT_MS)
      .call(() => this.#landed(thing));
  }
  /** Where a flying thing has to be to lie in the middle of a node. */
  #placeOf(node: Node): [x: number, y: number] {
    // Both ends of a flight go through the coordinates of the layer that holds the flying things,
    // since the nodes may have different parents. A centre at (200, 150) there gives (168, 118)
    // for a thing of 64.
    const { x, y } = this.x_flights.globalToLocal(node.localToGlobal({ x: node.width / 2, y: node.height / 2 }));
    return [x - FLIGHT_SIZE / 2, y - FLIGHT_SIZE / 2];
  }
  #landed(thing: Img): void {
    ObjectPool.push(thing);
    // A landing after a reset of the count would otherwise make it -1, which counts as true and
    // would keep the counters frozen.
    this.#flying = Math.max(0, this.#flying - 1);
    if (!this.#flying) this.#showMap();
  }
  #endFlights(): void {
    // Loops over a copy, so that changes to the children during the loop can't make it skip one.
    for (const thing of [...this.x_flights.children]) {
      // The tween has to go first: its callback would otherwise return the same thing to the pool
      // a second time.
      TweenManager.removeByTarget(thing);
      ObjectPool.push(thing as Img);
    }
    // Releases the counters without redrawing them; they catch up at the next redraw.
    this.#flying = 0;
  }

  // ---- buttons

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_fight) dungeon().runs.quickFight();
    else if (target === this.x_yao) this.#openUse(plotType.drug);
    else if (target === this.x_fu) this.#openUse(plotType.rune);
    else if (target === this.x_shangren) this.#summon();
    else if (target === this.x_shop) views.addSmallPanel(makeView('AsgardIndianaShopAll'));
    else if (target === this.x_baowu) views.addSmallPanel(makeView('AsgardIndianaAward'));
    else if (target === this.x_rank) views.addSmallPanel(makeView('AsgardIndianaRank'));
    else if (target === this.x_explain) views.addSmallPanel(makeView('PublicExplainPanel', T.ASGARD_RULES));
  }
  #openUse(type: typeof plotType.drug | typeof plotType.rune): void {
    // If the use isn't allowed, the check has already told the player why.
    if (dungeon().finds.mayUse(type)) getInstance('ViewControl').addSmallPanel(makeView('AsgardIndianaTiShi', type));
  }
  #summon(): void {
    if (dungeon().round.merchantNum > 0) getInstance('ViewControl').addSmallPanel(makeView('AsgardIndianaShop', null));
    else TipsControl.show(T.ASGARDTXT7);
  }
}
// The control below names its view by this same string, so the two must change together.
registerView('AsgardIndianaUi', AsgardIndianaUi);

export class AsgardIndianaControl extends BaseControl<AsgardIndianaUi> {
  constructor() {
    super('AsgardIndianaUi', 51);
  }
}
register('AsgardIndianaControl', AsgardIndianaControl);
