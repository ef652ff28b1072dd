import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { numStyle, PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { untilTold } from '../../common/untilTold.ts';
import { GuideCMD } from '../../guide/GuideCMD.ts';
import { type Door, doorsOfHub, openTrial, trialEvents } from './trials.ts';

/** The width of an icon in a door's list of awards. Only the star temple's list may get wider than `WIDEST`. */
const ICON = { usual: 101, starTemple: 100 } as const;
const WIDEST = 300;

/** Guides that point at a door, for which the list is held still. */
const GUIDES: readonly number[] = [
  GuideCMD.GUID1013,
  GuideCMD.GUID10140,
  GuideCMD.GUID1020,
  GuideCMD.GUID1024,
  GuideCMD.GUID1025,
  GuideCMD.GUID1026,
  GuideCMD.GUID1027,
  GuideCMD.GUID1032,
];
/** Guides whose door is so low that the list has to scroll to it. */
const LOW: readonly number[] = [GuideCMD.GUID1020, GuideCMD.GUID1027, GuideCMD.GUID1032];
/** The list may grow while it scrolls: it stops at its end from tick `settles` on, and at tick `last` anywhere. */
const SCROLL = { ms: 50, settles: 8, last: 10 } as const;

const guide = () => getInstance('PlotGuideService').getGuidIndex();

/** The trial hub, with a door to each mode against the computer. */
export class TrialUi extends sceneView('Secret/Trial') {
  #ticks = 0;

  override init(): void {
    this.#showDoors();
    this.#ticks = 0;
    if (LOW.includes(guide())) timer.every(SCROLL.ms, this, this.loopCall);
    else this.stopScorllBar();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FEATURE_OPENED, ...trialEvents());
    for (const { number, trial } of doorsOfHub()) {
      const told = trial?.told?.();
      if (!told) continue;
      untilTold(() => told.isKnown, this[`door${number}`].line);
      if (!told.isFresh) told.ask();
    }
    TimeUtil.addTimer(this);
  }
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.FEATURE_OPENED) this.#showDoors();
    else this.#refresh();
  }
  #showDoors(): void {
    for (const door of doorsOfHub()) this.#open(door);
    this.#refresh();
  }
  #refresh(): void {
    for (const { number, trial } of doorsOfHub()) {
      const { line, caption, value } = this[`door${number}`];
      const status = trial?.status?.();
      line.visible = status !== undefined;
      if (status) [caption.text, value.text] = [`${status[0]}：`, String(status[1])];
    }
    this.upDate();
  }
  /** Called once a second, because fights end in the background and the idle chest fills. */
  upDate(): void {
    for (const { number, trial, fightType } of doorsOfHub()) {
      const { red, fighting } = this[`door${number}`];
      red.visible = trial?.hasRed?.() ?? false;
      fighting.visible = trial !== undefined && getInstance('FightControl').getFightService(fightType).isFighting;
    }
  }

  #open({ number, name, art, trial, shows, lock: words }: Door): void {
    const { button, lock, awards } = this[`door${number}`];
    button.skin = `Secret/secret_trial${art}${trial ? '' : '_0'}.png`;
    lock.visible = trial === undefined;
    lock.text = words || T.WEIKAIQI;
    awards.showRecords(PropParsingTools.PropParsingNotGroup(textSetting(shows), numStyle.none));
    const { length: count } = awards.icons;
    if (name !== 'starTemple') awards.width = Math.min(ICON.usual * count, WIDEST);
    else if (count) awards.width = ICON.starTemple * count;
  }
  override touchTapHandler({ target }: Touch): void {
    const door = doorsOfHub().find(({ number }) => this[`door${number}`].button === target);
    if (door) openTrial(door.name);
  }

  /** Scrolls to the lowest doors, one of which the guide points at. */
  loopCall(): void {
    this.#ticks++;
    const bar = this.x_panel.vScrollBar;
    const isThere = this.#ticks >= SCROLL.settles && bar.value === bar.max;
    if (isThere || this.#ticks >= SCROLL.last) this.stopScorllBar();
    else bar.value = bar.max;
  }
  stopScorllBar(): void {
    timer.clear(this, this.loopCall);
    getInstance('PlotGuideService').closeSlide(this.x_panel, !GUIDES.includes(guide()));
  }
}
registerView('TrialUi', TrialUi);

export class TrialControl extends BaseControl<TrialUi> {
  constructor() {
    super('TrialUi');
  }
}
register('TrialControl', TrialControl);
