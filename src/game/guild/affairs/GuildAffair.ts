/*
 * Draws the guild affairs and turns taps into calls on GuildAffairService, which holds their
 * state. The tap handlers redraw nothing themselves: each window names its messages in
 * addViewHandler, and its recvMsg reads the service anew. The main window also compares a count on
 * a timer, because an affair can become collectable without a message. List items work out an
 * affair's state both when drawn and when tapped.
 */
import { MINUTE } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime1, time } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { costWords, showCost } from '../../common/cost.ts';
import { countdown, stopCountdown } from '../../common/countdown.ts';
import { showRules } from '../../lead/showLead.ts';
import { type Affair, stateOf } from './affair.ts';

/**
 * Looks the service up on each call, so loading this module doesn't need it to be registered yet.
 */
const affairs = () => getInstance('GuildAffairService');

class GuildAffairItem extends sceneItem('Guild/GuildAffair/GuildAffairItem')<Affair> {
  override dataChange(affair: Affair): void {
    const { config, time: end } = affair;
    const state = stateOf(affair);
    // The button and the x_running label exclude each other: idle and collectable affairs can be
    // tapped, the other states show only words.
    const isOpen = state === 'idle' || state === 'collectable';
    // Qualities above 5 share the picture of 5: quality 7 gives affair5.png.
    this.x_quality.skin = `Guild/affair${Math.min(config.quality, 5)}.png`;
    this.x_name.text = config.name;
    this.x_awardList.show(config.award);
    this.x_btn.visible = isOpen;
    this.x_btn.label = state === 'idle' ? T.GUILD_AFFAIR_START : T.LINGQU;
    paintButton(this.x_btn, state === 'idle' ? 'blue' : 'yellow');
    this.x_red.visible = state === 'collectable';
    this.x_running.visible = !isOpen;
    this.x_running.text = state === 'running' ? T.GUILD_AFFAIR_RUNNING : T.GUILD_AFFAIR_COLLECTED;
    // The same item can be drawn again in another state. A countdown left from a running affair
    // would go on overwriting the fixed text set below.
    stopCountdown(this.x_time);
    if (state === 'running') countdown(this.x_time, end, { format: (ms) => time(ms) });
    else this.x_time.text = state === 'idle' ? alltime1(config.time * MINUTE) : T.GUILD_AFFAIR_DONE;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_btn) return;
    // The button is visible only for an idle or a collectable affair, so whatever isn't idle here
    // is collected.
    if (stateOf(this.data) === 'idle') affairs().start(this.data.id);
    else affairs().receive(this.data.id);
  }
}

/** The errands that the player runs for his guild. */
export class GuildAffair extends sceneView('Guild/GuildAffair/GuildAffair') {
  #collectable = 0;

  override init(): void {
    affairs().looked();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILD_AFFAIR_GET_MSG, MsgCMD.GUILD_AFFAIR_START);
    TimeUtil.addTimer(this);
    this.recvMsg();
  }
  /** Affairs are done by the clock, also those that are scrolled out of sight. */
  upDate(): void {
    // If 1 was drawn and another affair ends, 2 !== 1 redraws the window; recvMsg stores the 2, so
    // later ticks do nothing.
    if (affairs().collectable.length !== this.#collectable) this.recvMsg();
  }
  override recvMsg(): void {
    const { level, collected, collectable } = affairs();
    this.#collectable = collectable.length;
    this.x_lv.text = level?.lv ?? 0;
    this.x_red.visible = affairs().affairRed();
    this.x_numLab.text = fillIn(T.GUILD_AFFAIRS_TODAY, [collected, numberSetting('association_affair_max')]);
    countdown(this.x_time, () => TimeUtil.getTimeToZeroPoint(), {
      format: (ms) => fillIn(T.GUILD_AFFAIRS_NEW_IN, [time(ms)]),
    });
    EuiUtil.setListData(this.x_list, GuildAffairItem, affairs().getArr());
    paintButton(this.x_onceBtn, collectable.length ? 'yellow' : 'grey');
    this.x_onceRed.visible = collectable.length > 0;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_lvBtn) getInstance('ViewControl').addSmallPanel(makeView('GuildAffairLevel'));
    else if (target === this.x_explain) showRules(T.GUILD_AFFAIR_RULES);
    else if (target === this.x_flushBtn) affairs().flushBtn();
    else if (target === this.x_onceBtn) affairs().once();
  }
}
registerView('GuildAffair', GuildAffair);

export class GuildAffairControl extends BaseControl<GuildAffair> {
  constructor() {
    super('GuildAffair');
  }
}
register('GuildAffairControl', GuildAffairControl);

/** Asks before affairs are dealt anew. */
export class GuildAffairFlush extends smallPanel('Guild/GuildAffair/GuildAffairFlush') {
  override initData(): void {
    const { association_flush_max: most, refreshNum } = affairs();
    // With most 5 and refreshNum 3 this shows 2/5 in green. A refreshNum of 6 would give -1, so
    // the number stops at 0 and turns grey.
    const left = Math.max(0, most - refreshNum);
    this.x_numLab.text = `${T.JINRISHUAXINCISHU}:`;
    this.x_num.text = `${left}/${most}`;
    this.x_num.color = left > 0 ? '#009b04' : '#414f64';
    this.x_costLab.text = T.SHIFUHUAFEI + costWords(affairs().flushCost);
    this.x_text.text = `${T.GUILD_AFFAIR0}？`;
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILD_AFFAIR_GET_MSG, MsgCMD.GUILD_AFFAIR_START);
  }
  /** The price changes with a new day's affairs, and when the assistant starts some of them. */
  override recvMsg(): void {
    this.initData();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_noBtn) this.cost();
    // A tap on x_noBtn also reaches this line and returns here. If isCanCost() refuses, neither
    // flush() nor cost() runs.
    if (target !== this.x_yesBtn || !affairs().isCanCost()) return;
    affairs().flush();
    this.cost();
  }
}
registerView('GuildAffairFlush', GuildAffairFlush);

const FULL_BAR = 420;
/**
 * A coefficient is a fraction: 0.15 becomes +15%. Rounding also removes floating-point remains, as
 * 0.07 * 100 is 7.000000000000001.
 */
const bonusWords = (coefficient: number): string => `+${Math.round(coefficient * 100)}%`;

/** The player's own level in running affairs: the higher, the more they bring. */
export class GuildAffairLevel extends smallPanel('Guild/GuildAffair/GuildAffairLevel') {
  override initData(): void {
    this.#refresh();
  }
  override addViewHandler(): void {
    // The price is drawn with held: true, so it has to follow changes in the player's goods too.
    this.addMessage(MsgCMD.GUILD_AFFAIR_GET_MSG, MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.#refresh();
  }
  #refresh(): void {
    const { level, nextLevel, affair_exp: exp } = affairs();
    const isTop = nextLevel === undefined;
    this.x_now.text = fillIn(T.GUILD_AFFAIR_LEVEL, [level?.lv ?? 0]);
    this.x_nowAdd.text = bonusWords(level?.coefficient ?? 0);
    this.x_next.text = isTop ? T.MAX_LEVEL : fillIn(T.GUILD_AFFAIR_LEVEL, [nextLevel.row.lv]);
    // At the top level there is no next row, so the current bonus is repeated; without any level
    // it is +0%.
    this.x_nextAdd.text = bonusWords((nextLevel?.row ?? level)?.coefficient ?? 0);
    this.x_expLab.text = isTop ? T.MAX_LEVEL : `${exp}/${nextLevel.need}`;
    // Exp 150 of 200 gives a width of 315. Exp 250 of 200 would give 525, so Math.min stops the
    // bar at 420.
    this.x_prog.width = isTop ? FULL_BAR : FULL_BAR * Math.min(1, exp / nextLevel.need);
    this.x_costBox.visible = !isTop;
    // The price of rising stands in the current level's row, not in the next one's.
    if (level && !isTop) showCost(this.price, level.cost, { held: true });
    paintButton(this.x_btn, isTop ? 'grey' : 'yellow');
    this.x_red.visible = affairs().affairRed();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn) affairs().upgrade();
  }
}
registerView('GuildAffairLevel', GuildAffairLevel);
