/*
 * Draws the guild's grounds and passes a tap on a building on to openGuildPlace, which checks
 * membership first. The red dots are worked out anew from isWaitingInGuild when the view opens, on
 * a message and on a timer. The view closes through its control, found in the registry as
 * GuildkControl.
 */
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { type GuildPlaceName, guildPlaceEvents, isWaitingInGuild, openGuildPlace } from './places.ts';

/** Seconds between two refreshes of the red dots. */
const RED_DOTS_EVERY = 5;

/** The guild's grounds: a building for each of its features. */
export class GuildUi extends sceneView('Guild/Guild') {
  readonly #buildings: ReadonlyMap<Node, GuildPlaceName> = new Map([
    [this.x_guildhall, 'hall'],
    [this.x_guildBattle, 'battle'],
    [this.x_shop, 'shop'],
    [this.x_guildrank, 'ranking'],
    [this.x_daoChang, 'dojo'],
    [this.x_shouHuoZhe, 'beasts'],
    [this.x_affair, 'affairs'],
    [this.x_boss, 'boss'],
  ]);
  /**
   * The ranking has a building but no dot here, so it never shows that something waits.
   */
  readonly #dots: readonly (readonly [Node, GuildPlaceName])[] = [
    [this.x_hallRed, 'hall'],
    [this.x_guildBattleRed, 'battle'],
    [this.x_shopRed, 'shop'],
    [this.x_dojoRed, 'dojo'],
    [this.x_dogzRed, 'beasts'],
    [this.x_affairRed, 'affairs'],
    [this.x_bossRed, 'boss'],
  ];

  override addViewHandler(): void {
    // The events are collected at this moment, so a place must have been entered before the
    // grounds open for its events to be heard.
    this.addMessage(...guildPlaceEvents());
    TimeUtil.addTimer(this, RED_DOTS_EVERY);
    this.#refresh();
  }
  /** Some red dots depend on the clock: an affair is done, a battle begins. */
  upDate(): void {
    this.#refresh();
  }
  override recvMsg(): void {
    this.#refresh();
  }
  #refresh(): void {
    for (const [dot, place] of this.#dots) dot.visible = isWaitingInGuild(place);
  }

  override touchTapHandler({ target }: Touch): void {
    // The lookup compares nodes by identity, so the target has to be the building itself, not a
    // child of it.
    const place = this.#buildings.get(target);
    if (place) openGuildPlace(place);
    else if (target === this.x_door) getInstance('GuildkControl').cost();
  }
}
registerView('GuildUi', GuildUi);

export class GuildkControl extends BaseControl<GuildUi> {
  constructor() {
    super('GuildUi');
  }
}
register('GuildkControl', GuildkControl);
