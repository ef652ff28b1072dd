/*
 * Shows a group of five points of the realm at a time, chosen by numbered tabs, and next to them
 * the three leading guilds. The view keeps no game state of its own: it reads the service's
 * Occupation, asks it for the points and the ranking when it opens, and draws again when a message
 * arrives. Taps are handed back to Occupation as well. The scroll position of the tabs is also
 * stored there, so it outlives both a refill of the list and the view itself.
 */
import { clamp } from '../../../core/clamp.ts';
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { NpcConfig } from '../../battle/NpcConfig.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import { untilTold } from '../../common/untilTold.ts';
import { showRules } from '../../lead/showLead.ts';
import { realmDefence } from './lineups.ts';
import { POINTS_ON_VIEW, type SecretRankInfoModel } from './Occupation.ts';

const FEATURE = 6;
/**
 * No handler here is told when the player drags the tabs, so the arrows are compared with the
 * scroll bar at this interval.
 */
const ARROWS_EVERY = 300;
/** A list that is scrolled by fewer pixels than this counts as being at its start. */
const AT_START = 10;
/**
 * Indexes into the ranking, best guild first; every column of the standings gets one line for
 * each.
 */
const PLACES = [0, 1, 2];
const ENOUGH = { yes: '#00ff00', no: '#ff0000' } as const;

/**
 * The literal numbers let the compiler check part names such as `x_hero${slot}`. SLOTS is only
 * cast to this type, so POINTS_ON_VIEW must not exceed five.
 */
type Slot = 0 | 1 | 2 | 3 | 4;
const SLOTS = Array.from({ length: POINTS_ON_VIEW }, (_, i) => i as Slot);

const occupation = () => getInstance('SecretService').occupation;
/**
 * A rank for which there is no bonus entry counts as 0%.
 */
const percent = (rank: number): string => `${occupation().getRankAdd(rank)?.num ?? 0}%`;

class SecretTabBtnUi extends sceneItem('Secret/SecretTabBtn')<number> {
  override dataChange(tab: number): void {
    this.x_lab.text = String(tab);
    // A cell that is given another number must choose its picture anew, since no message comes
    // with the new data.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SECRET_SEL);
  }
  override recvMsg(): void {
    // With tab 3 selected, cell 3 takes secretImg15 and cell 4 takes secretImg16.
    this.x_img.skin = `Secret/secretImg${this.data === occupation().index ? 15 : 16}.png`;
  }
  override touchTapHandler(): void {
    // The pictures don't change here but when SECRET_SEL arrives, so the old and the new tab are
    // redrawn in the same way.
    occupation().select(this.data);
  }
}

/** Five points of the realm with their holders, and the guilds' ranking. */
export class SecretOccupyUi extends sceneView('Secret/SecretOccupy') {
  override init(): void {
    untilTold(() => occupation().rankTold.isKnown, this.x_standings);
    this.initShow();
    this.rankShow();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SECRET_MSG, MsgCMD.SECRET_SEL, MsgCMD.SECRET_COUNT, MsgCMD.SECERT_RANK);
    timer.every(ARROWS_EVERY, this, this.touchUp);
    this.#ask();
  }
  override removeViewHandler(): void {
    // The next opening reads this position back in initShow.
    this.#keepScroll();
  }
  /**
   * The ranking and the count redraw only their own parts. SECRET_MSG and SECRET_SEL redraw the
   * points and the tabs.
   */
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.SECERT_RANK) this.rankShow();
    else if (event === MsgCMD.SECRET_COUNT) this.#showCount();
    else {
      // Must come before initShow, which sets the scroll bar from the stored position. Otherwise
      // the tabs would jump back under the player's finger, as SecretService also sends SECRET_MSG
      // each minute while the chest gathers.
      this.#keepScroll();
      this.initShow();
    }
  }
  #ask(): void {
    occupation().getMsg();
    occupation().rankMsg();
  }
  #keepScroll(): void {
    occupation().sclpos = this.x_btnList.hScrollBar.value;
  }

  /**
   * Handles one target per tap. The button for more challenges offers them only when none is left;
   * otherwise it just shows a tip.
   */
  override touchTapHandler({ target }: Touch): void {
    const slot = SLOTS.find((it) => this[`x_fightImg${it}`] === target);
    // Slot 0 is a hit too, so a plain truth test would ignore the first point.
    if (slot !== undefined) occupation().choose(slot);
    else if (target === this.x_fsBtn) getInstance('ViewControl').addPanel('HeroDmblControl', realmDefence);
    else if (target === this.x_tipBtn) showRules(`${T.MIJINGGUIZE1}\n\n${T.MIJINGGUIZE2}`);
    else if (target === this.x_rankBtn) this.#ask();
    else if (target === this.x_tabBtn) this.#turnTabs(-1);
    else if (target === this.x_tabBtn1) this.#turnTabs(1);
    else if (target !== this.x_addBtn) return;
    else if (occupation().getCount() > 0) TipsControl.show(T.ME0);
    else occupation().offerChallenges();
  }

  // ---- points

  initShow(): void {
    EuiUtil.setListData(this.x_btnList, SecretTabBtnUi, occupation().tabs);
    const { hScrollBar: bar } = this.x_btnList;
    // The list may have become shorter since the position was stored: with 300 stored and a
    // maximum of 240, the bar goes to 240.
    bar.value = Math.min(occupation().sclpos, bar.max);
    // A slot without a point yields undefined, and #showPoint then hides its parts.
    for (const slot of SLOTS) this.#showPoint(slot, occupation().getIndexData(slot));
    this.#showCount();
    this.touchUp();
  }
  #showPoint(slot: Slot, point: SecretRankInfoModel | undefined): void {
    for (const name of ['x_hero', 'x_rankBgImg', 'x_nameBg', 'x_powerBg', 'x_fightImg'] as const) {
      this[`${name}${slot}`].visible = point !== undefined;
    }
    // Clears the figure even if the slot stays empty, so that nobody from the previous group is
    // left standing there.
    this[`x_hero${slot}`].clear();
    if (!point) return;
    const { config, holder } = point;
    this[`x_rankHtml${slot}`].markup = config.name;
    this[`x_scroe${slot}`].text = fillIn(T.SECRET_POINT_SCORE, [config.num]);
    // Both helpers draw the figure and return the same three fields, so the lines below needn't
    // know whether a player or NPCs hold the point.
    const { guild, name, power } = holder ? this.#showHolder(slot, holder) : this.#showGuards(slot, config.npc);
    this[`x_ghName${slot}`].text = guild;
    this[`x_name${slot}`].text = name;
    const box = this[`x_powerBox${slot}`];
    this[`x_power${slot}`].rushFntHBox(box, digitalConversion(power, true), FntCMD.POWER);
  }
  #showHolder(slot: Slot, holder: NonNullable<SecretRankInfoModel['holder']>) {
    const { sex, fashion, mount, mountStage, title, mountSkinId } = holder;
    this[`x_hero${slot}`].setInfo(sex, fashion, mount, mountStage, title, 1, 0, '', mountSkinId);
    const { serverId, userName: name, fightNum: power } = holder;
    // An empty guild name also gets the placeholder, which `??` would let through.
    return { guild: holder.associationName || T.ZANWU, name: nameWithServer({ serverId, name }), power };
  }
  /** Shows the first NPC of a team in its place. */
  #showGuards(slot: Slot, npc: string) {
    const team = Object.values(NpcConfig.getByNpc(FightCMD.SECRET, npc));
    // An empty team has no leader; the name is then empty and the power 0.
    const [leader] = team;
    this[`x_hero${slot}`].setInfo(0, 0, 0, 0, 0, 1, leader?.heroId);
    // The power is that of the whole team although one figure stands for it: members of 1200, 900
    // and 900 show 3000.
    const power = team.reduce((sum, it) => sum + NpcConfig.getPower(it), 0);
    return { guild: T.SECRET_NO_GUILD, name: leader?.name ?? '', power };
  }
  #showCount(): void {
    const count = occupation().getCount();
    this.x_countLab2.text = String(count);
    this.x_countLab2.color = count > 0 ? ENOUGH.yes : ENOUGH.no;
  }

  /**
   * Moves by the visible width of the list and stops at either end. From 500 with a width of 400
   * and a maximum of 700, a step forward ends at 700 and a step back at 100. The arrows follow at
   * once instead of waiting for the timer.
   */
  #turnTabs(pages: 1 | -1): void {
    const { hScrollBar: bar, width } = this.x_btnList;
    bar.value = clamp(bar.value + pages * width, 0, bar.max);
    this.touchUp();
  }
  /** Shows an arrow on each side where there are more tabs. */
  touchUp(): void {
    // A maximum of 0 means that all tabs fit, so both arrows hide. The left one tolerates a small
    // offset: it stays hidden at 8 and shows at 12.
    const { value, max } = this.x_btnList.hScrollBar;
    this.x_tabBtn.visible = max > 0 && value > AT_START;
    this.x_tabBtn1.visible = max > 0 && value < max;
  }

  // ---- the guilds' ranking

  rankShow(): void {
    const { rank, rankIntegral, rankMsgArr } = occupation();
    const { name } = getInstance('GuildHallService');
    const { serverId } = getInstance('UserDataModel');
    // Builds one column as a single text. It always has three lines, so the columns stay level:
    // with two ranked guilds, the third line is `none`.
    const lines = (read: (guild: (typeof rankMsgArr)[number]) => string, none: string) =>
      PLACES.map((place) => (rankMsgArr[place] ? read(rankMsgArr[place]) : none)).join('\n');
    this.x_rankLab3.text = lines((it) => nameWithServer({ ...it, name: it.associationName }), T.ZANWU);
    this.x_rankLab4.text = lines((it) => digitalConversion(it.rankNum), '0');
    this.x_rankLab5.text = lines((it) => percent(it.rank), '0%');
    this.x_rankLab7.text = rank > 0 ? String(rank) : T.WU;
    // The player's own guild is named from GuildHallService and not from the ranking, so it
    // appears even without a rank.
    this.x_rankLab8.text = name ? nameWithServer({ serverId, name }) : T.ZANWU;
    this.x_rankLab9.text = digitalConversion(rankIntegral);
    // Rank 0 means unranked and never reaches the bonus lookup.
    this.x_rankLab10.text = rank > 0 ? percent(rank) : '0%';
  }
}
registerView('SecretOccupyUi', SecretOccupyUi);

export class SecretOccupyControl extends BaseControl<SecretOccupyUi> {
  constructor() {
    // Must be the name under which the view is registered above.
    super('SecretOccupyUi', FEATURE);
  }
}
register('SecretOccupyControl', SecretOccupyControl);
