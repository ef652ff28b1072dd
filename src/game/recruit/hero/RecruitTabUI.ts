/*
 * Paints one place of the tab strip. The method show turns the tab into its kind, asks
 * RecruitService about the free draw and the red mark, and sets the child nodes from the answers.
 * No tab is kept in a field, so one instance can take on another tab at any call.
 */
import { getInstance } from '../../../core/registry.ts';
import { time } from '../../../core/timeFormats.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { costItems } from '../../common/cost.ts';
import { countdown } from '../../common/countdown.ts';
import { ticketsFor } from '../draw/prices.ts';
import { kindOfTab, kinds, kindWords, type RecruitTab } from './kinds.ts';

/** A tab on the recruit screen's strip. */
export class RecruitTabUI extends sceneNode('Recruit/RecruitTab') {
  constructor() {
    super();
    // The node of the strip that holds this tab takes the taps.
    this.mouseEnabled = false;
  }

  show(tab: RecruitTab, isChosen: boolean): void {
    const recruits = getInstance('RecruitService');
    const kind = kindOfTab[tab];
    const [freeTime, isFree] = [recruits.getFreeTime(kind), recruits.isFree(kind)];
    this.x_bg.skin = `Recruit1/RecruitTypeBg${tab}.png`;
    this.x_icon.skin = costItems(ticketsFor(kinds[kind].name))[0]?.icon;
    this.x_name.text = kindWords(kind);
    this.x_select.visible = isChosen;
    this.squeeze = isChosen ? 1 : 0.88;
    this.x_red.visible = recruits.kindRed(kind);
    this.x_timeBox.visible = !isChosen && freeTime !== undefined && !isFree;
    // At the end show runs again with the same arguments, so the box and the red mark follow the
    // new answer of isFree.
    countdown(this.x_time, freeTime ?? 0, { format: time, onEnd: () => this.show(tab, isChosen) });
  }
}
