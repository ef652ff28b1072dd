/*
 * Shows the player's heroes as cards, together with those who can be summoned, and opens further
 * panels from its buttons. Opening the view, choosing a class and receiving one of the three
 * messages all lead to #show, which reads the services afresh and fills the whole list. The chosen
 * class is also stored in HeroService, so init can restore it before the first draw.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { openView, ViewCMD } from '../../../ui/viewIds.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { callsNewHero } from '../../bag/pack/order.ts';
import { SignFilter } from '../../common/choice.ts';
import { HeroConfig, type HeroRow } from '../HeroConfig.ts';
import { HeroMainItem } from './HeroMainItem.ts';

export class HeroMainControl extends BaseControl<HeroMainUi> {
  constructor() {
    super('HeroMainUi');
  }
  override redHandler(): boolean {
    return getInstance('HeroService').getRedPoint();
  }
}
register('HeroMainControl', HeroMainControl);

/** Heroes whom the player lacks but has the shards for. */
function summonable(): HeroRow[] {
  // A stack whose id has no hero row yields an empty array, which flatMap drops.
  return getInstance('HeroDebrisService')
    .debrisArr.filter(callsNewHero)
    .flatMap((stack) => HeroConfig.getByHeroId(stack.hero_debris_id) ?? []);
}

/** The player's heroes, as cards. */
export class HeroMainUi extends sceneView('Hero/HeroMain') {
  readonly #filter = new SignFilter(family(this, 'x_class'), (classes) => {
    getInstance('HeroService').setSelectClass(classes);
    // Back to the top, since the list of another class may be shorter than the old scroll
    // position.
    this.x_heroList.vScrollBar.value = 0;
    this.#show();
  });

  override init(): void {
    this.#filter.chosen = getInstance('HeroService').selectClass;
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HERO_GETMSG_SUCCESS, MsgCMD.RUSH_HERO_RED, MsgCMD.GOOD_NUM_REFRESH);
  }
  /** One reply raises several events: the cards are drawn once. */
  override recvMsg(): void {
    timer.callLater(this, this.#show);
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_battleBtn) getInstance('ViewControl').addPanel('HeroDmblControl');
    else if (target === this.x_defendBtn) getInstance('ViewControl').addPanel('HeroDefendLineupControl');
    else if (target === this.x_supportBtn) openView(ViewCMD.HEROSUPPORTPANEL);
  }

  #show(): void {
    const heroes = getInstance('HeroService');
    const owned = heroes.getHeroByClasses(this.#filter.chosen);
    const waiting = summonable().filter(({ classes }) => this.#filter.lets(classes));
    // Only a count, used below as the place to cut: owned must list the deployed heroes first.
    // With 6 owned, 2 of them deployed, and 3 waiting, the cards are 2 deployed, 3 summonable, 4
    // others.
    const deployed = owned.filter((hero) => hero.getIsBattle()).length;
    this.x_heroList.setData([...owned.slice(0, deployed), ...waiting, ...owned.slice(deployed)], HeroMainItem);

    // Neither number follows the class filter: 20 heroes and 30 rows read 20/30 whichever class is
    // chosen.
    const all = Table.getAll('heroDebrisConfig').length;
    this.x_count.text = fillIn(T.HERO_LIST_COUNT, [heroes.getAllHeroData().length, all]);
    const support = getInstance('PublicGame2Fun');
    this.x_supportBtn.visible = support.supportIsShow();
    this.x_supportBtnRed.visible = support.supportRedPoint();
  }
}
registerView('HeroMainUi', HeroMainUi);
