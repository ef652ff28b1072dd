/*
 * Shows a guard beside the player's chosen hero, with the heroes who can be sent and a box that
 * turns the skipping of fights on or off. The guard's side is filled once, when the panel opens.
 * The hero's side is redrawn by `recvMsg`, which reads the choice from the party, so the panel
 * keeps no copy of it. Closing the panel ends the choice.
 */
import { clamp } from '../../core/clamp.ts';
import { MsgCMD } from '../../core/events.ts';
import { getInstance, registerView } from '../../core/registry.ts';
import type { Touch } from '../../engine/Node.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { FntCMD } from '../../ui/widgets/FntCMD.ts';
import { powerText } from '../lineup/board/Board.ts';
import { AsgardIndianaHeroList } from './cells.ts';
import { getDrNpcRes } from './guards.ts';
import { layerOf } from './layers.ts';
import type { Plot } from './map.ts';

/**
 * Width of the health bar at full health.
 */
const FULL_BAR = 92;
const dungeon = () => getInstance('AsgardIndianaService');

/** The player challenges a guard or the boss, and chooses who of his heroes fights. */
export class AsgardIndianaFight extends smallPanel('AsgardIndiana/AsgardIndianaFight')<Plot> {
  override initData(guard: Plot): void {
    const guards = getDrNpcRes(guard);
    if (guards) this.x_hero2.setInfo(0, 0, 0, 0, 0, 1, 0, guards.action);
    // Forces the sign instead of flipping it, so a repeated call leaves the figure facing the same
    // way.
    this.x_hero2.scaleX = -Math.abs(this.x_hero2.scaleX);
    this.x_fntRunTime2.rushFntHBox(this.x_fntBox2, powerText(guards?.power ?? 0), FntCMD.POWER);
    this.x_awardList.show(layerOf(guard.levelNum)?.award);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ASGARD_REFRESH_HERO);
  }
  override removeViewHandler(): void {
    dungeon().party.endChoice();
  }
  override recvMsg(): void {
    const { party, auto } = dungeon();
    const chosen = party.fightHero;
    const heroes = party.getHeroByPower().map((hero) => ({
      hero,
      showsHealth: true,
      isSelected: hero === chosen,
      tap: () => party.choose(hero),
    }));
    this.x_panel.setData(heroes, AsgardIndianaHeroList);
    this.x_check3_3.visible = auto.isOn('skipsFights');
    // The list and the check mark are already set by now; without a chosen hero just his own side
    // stays as it was.
    if (!chosen) return;
    this.x_hero1.setInfo(0, 0, 0, 0, 0, 1, 0, chosen.getAction());
    // A hero with 300 of 1200 health gets 92 * 0.25 = 23. The test for zero `hp` avoids a division
    // by zero.
    this.x_scTop1.width = FULL_BAR * clamp(chosen.hp ? party.hpOf(chosen) / chosen.hp : 0, 0, 1);
    this.x_fntRunTime1.rushFntHBox(this.x_fntBox1, powerText(chosen.power), FntCMD.POWER);
  }
  override touchTapHandler({ target }: Touch): void {
    const { auto, fights, round } = dungeon();
    if (target === this.x_fight) fights.fight(this.data);
    else if (target === this.x_check3) {
      auto.toggle('skipsFights', round.currLayer);
      this.x_check3_3.visible = auto.isOn('skipsFights');
    }
  }
}
registerView('AsgardIndianaFight', AsgardIndianaFight);
