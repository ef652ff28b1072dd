/*
 * Draws one guild beast at a time and passes the player's taps on to GuildDogzService, which holds
 * the beasts and the selected row. The view keeps only the row on screen, its state and the
 * player's own choice. Messages drive the drawing: recvMsg calls refresh for another beast or a
 * changed roster, and refreshInfo where only numbers have changed. The control opens the view as a
 * panel, and a small panel lists what the realms and all beasts together add.
 */
import { clamp } from '../../../core/clamp.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { Contents } from '../../../ui/Contents.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showCost } from '../../common/cost.ts';
import { moneyWords } from '../../common/packs.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { hidePressedSkill, showPressedSkill, showSkills } from '../pressedSkill.ts';
import { attributeKind } from './attributes.ts';
import { GuildDogzJCTList, GuildDogzJiaChiList, GuildDogzJingjieList, GuildDogzList } from './cells.ts';
import {
  type BeastRow,
  type GuildDogzInfo,
  isFree,
  type LevelProgress,
  type Unlock,
  unlockType,
} from './GuildDogzInfo.ts';

/**
 * Width of the full experience bar. #showProgress scales it, so 50 of 200 points give 100.
 */
const EXP_BAR = 400;
/** How many beasts of the list are in sight at once. */
const IN_SIGHT = 3;
/**
 * Width of one list cell, which turns a scroll position into a place: 384 / 192 = 2.
 */
const CELL = 192;
/** Distances of the skills and of their explanation to the foot of the screen, of a locked and of an unlocked beast. */
const skillY = [352, 324] as const;
/**
 * Both values lie 116 above their partners in skillY, so the explanation keeps its distance from
 * the skills in either state.
 */
const skillTxt = [468, 440] as const;

const beasts = () => getInstance('GuildDogzService');

/** The guild's beasts, one at a time: they are unlocked and fed here. */
export class GuildDogzUi extends sceneView('GuildDogz/GuildDogz') {
  /**
   * The row on screen. refresh sets it together with bossInfo, and taps do nothing until both are
   * there.
   */
  boss: BeastRow | null = null;
  bossInfo: GuildDogzInfo | null = null;
  /** The beast that the list was last scrolled to, and its place there. */
  #inSight = '';
  /**
   * The row of the last GUILDDOGZ_SELECT. It is held apart from the service's selectDogz, which
   * news can overwrite, and while it is undefined the service's own selection stands.
   */
  #chosen: BeastRow | undefined;

  override init(): void {
    this.x_jsLab.text = T.UNLOCK;
    if (!beasts().dogzsInfo.length) beasts().getMsgCall([]);
    this.#keepChoice();
    const { selectDogz } = beasts();
    if (selectDogz) this.refresh(selectDogz);
  }
  override addViewHandler(): void {
    const changes = [MsgCMD.GUILDDOGZ_MSG, MsgCMD.GUILDDOGZ_UNLOCK, MsgCMD.GUILDDOGZ_UNLOCK_SELF, MsgCMD.GUILDDOGZ_EAT];
    const taps = [MsgCMD.GUILDDOGZ_SELECT, MsgCMD.GUILD_BOSS_SKILL_DOWN, MsgCMD.GUILD_BOSS_SKILL_UP];
    this.addMessage(...changes, ...taps, MsgCMD.GUILDDOGZ_EAT_SELF, MsgCMD.GOOD_NUM_REFRESH, MsgCMD.TOP_UP_OK);
    // Comes after addMessage, so that a message sent in answer finds the view already listening.
    beasts().getMsg();
  }
  /**
   * Pressed skills are dealt with first and end the handling. A selection brings its own row,
   * while the other events need a selected beast. Feeding, item counts and recharges redraw only
   * the state, which leaves the figure and the skills alone. News and unlocking redraw everything,
   * because they can change the order of the list.
   */
  override recvMsg(...received: Received): void {
    if (showPressedSkill(this, ...received)) return;
    const [event, data] = received;
    if (event === MsgCMD.GUILDDOGZ_SELECT) this.#chosen = data;
    else if (event === MsgCMD.GUILDDOGZ_MSG) this.#keepChoice();
    // Read only now, because #keepChoice may just have replaced it.
    const { selectDogz } = beasts();
    if (event === MsgCMD.GUILDDOGZ_SELECT) this.refresh(data);
    else if (!selectDogz) return;
    else if (event === MsgCMD.GUILDDOGZ_EAT || event === MsgCMD.GUILDDOGZ_EAT_SELF) this.refreshInfo();
    else if (event === MsgCMD.GOOD_NUM_REFRESH || event === MsgCMD.TOP_UP_OK) this.refreshInfo();
    else this.refresh(selectDogz);
  }

  /** News of the guild makes the service select the first beast. This selects the player's choice again. */
  #keepChoice(): void {
    if (this.#chosen) beasts().selectDogz = this.#chosen;
  }

  /**
   * x_receive feeds an unlocked beast and unlocks a locked one. A grey button still calls the
   * service, which decides whether a request goes out.
   */
  override touchTapHandler({ target }: Touch): void {
    const { boss, bossInfo } = this;
    if (!boss || !bossInfo) return;
    if (target === this.x_jiachi)
      getInstance('ViewControl').addSmallPanel(makeView('GuildDogzJiaChi', { id: boss.id }));
    else if (target === this.x_left) this.#step(bossInfo, -1);
    else if (target === this.x_right) this.#step(bossInfo, 1);
    else if (target === this.x_receive && bossInfo.isUnlocked) beasts().eat(boss.id);
    else if (target === this.x_receive) beasts().unLock(boss.id);
  }
  /**
   * Past either end nothing happens: from place 0, a step of -1 reads index -1, which is
   * undefined.
   */
  #step(from: GuildDogzInfo, by: number): void {
    const next = beasts().dogzArrs[beasts().getSouYin(from) + by];
    if (!next) return;
    // Set before the message goes out, because the redrawn cells compare themselves with
    // selectDogz to show which one is selected.
    beasts().selectDogz = next.config;
    Message.send(MsgCMD.GUILDDOGZ_SELECT, next.config);
  }

  refresh(row: BeastRow): void {
    this.boss = row;
    // This builds the roster anew, so it comes before the beast and its place are looked up.
    const roster = beasts().getDogzs();
    // An explanation still open would belong to a skill of the beast shown before.
    hidePressedSkill(this);
    this.x_name.text = spaced(row.name);
    this.x_name.color = Contents.nameColour(row.quality, 1);
    showSkeleton(this.x_bossBox, row.imageAction);
    const beast = beasts().getDogz(row.id);
    this.bossInfo = beast;
    if (!beast) return;
    const place = beasts().getSouYin(beast);
    // With five beasts, place 0 hides the left arrow and place 4 the right one.
    this.x_left.visible = place > 0;
    this.x_right.visible = place < roster.length - 1;
    this.x_skillList.bottom = skillY[beast.isUnlocked ? 1 : 0];
    this.x_skillBox.bottom = skillTxt[beast.isUnlocked ? 1 : 0];
    showSkills(this.x_skillList, beast.getSkillsShow());
    this.refreshInfo();
    this.#bringIntoSight(place);
  }
  /**
   * The cells get only the table rows and fetch the state from the service themselves, so setting
   * the list again also brings their levels and red dots up to date.
   */
  #showList(): void {
    const rows = beasts().dogzArrs.map(({ config }) => config);
    EuiUtil.setListData(this.x_list1, GuildDogzList, rows);
    this.x_img0.visible = rows.length > IN_SIGHT;
  }
  /** Scrolls the list to the beast, unless it has kept its place: then the player may have scrolled on. */
  #bringIntoSight(place: number): void {
    // The place is part of the key because unlocking can move a beast: from "3:0" to "3:2" the
    // beast is the same, but the list has to follow it.
    const shown = `${this.boss?.id}:${place}`;
    if (shown === this.#inSight) return;
    this.#inSight = shown;
    // Can be a fraction: at 96 it is 0.5, and the half-hidden cell 0 counts as out of sight.
    const first = this.x_list1.scrollBar.value / CELL;
    // A beast before the window becomes its first cell, one behind it the last: from first = 0,
    // place 3 scrolls to 1, which shows places 1 to 3.
    if (place < first) this.x_list1.scrollTo(place);
    else if (place >= first + IN_SIGHT) this.x_list1.scrollTo(place - IN_SIGHT + 1);
  }

  /** Shows the beast's state: everything but its figure, its skills and the order of the list. */
  refreshInfo(): void {
    const { boss, bossInfo: beast } = this;
    this.#showList();
    if (!boss || !beast) return;
    this.x_infoBox.visible = beast.isUnlocked;
    this.x_lockBox.visible = !beast.isUnlocked;
    this.x_red.visible = beasts().red(boss.id);
    // Hidden for every beast first. Only ununlockedType2 shows them again.
    this.x_djqImg.visible = this.x_jsLab.visible = false;
    this.x_fntRunTime1.rushFntHBox(this.x_power, `z${beast.getPower()}`, FntCMD.POWER);
    const unlock = beast.getUnlockTxt();
    if (beast.isUnlocked) this.#showGrown(beast);
    else if (unlock?.type === unlockType.purchase) this.ununlockedType2(unlock);
    else if (unlock) this.ununlockedType1(unlock);
  }

  /**
   * Without a needExp there is no further level: the bar is full, the cost is hidden and the
   * button is grey.
   */
  #showGrown(beast: GuildDogzInfo): void {
    const progress = beast.getUpLvCost();
    const realm = beast.getJingjie();
    this.x_lvView.text = beast.lv + T.JI;
    this.#showProgress(progress);
    this.x_realm.text = realm?.curr ?? T.GUILD_DOGZ_NO_REALM;
    EuiUtil.setListData(this.x_breakList, GuildDogzJingjieList, beast.realms);
    const attributes = beast.getAttShow(attributeKind.main);
    const labels = family(this, 'x_infolab');
    // Labels come in pairs for each attribute: 0 and 1 show the first attribute's value and gain,
    // 2 and 3 the second's. A gain of 0 stays blank.
    for (const [i, label] of labels.entries()) {
      const [name = '', now = 0, gain = 0] = attributes[Math.floor(i / 2)] ?? [];
      label.text = i % 2 === 0 ? `${name} ${now}` : gain > 0 ? `+${gain}` : '';
    }
    this.x_receive.label = progress?.needExp ? T.GUILD_DOGZ_FEED : T.MAX_LEVEL;
    paintButton(this.x_receive, progress?.needExp ? 'yellow' : 'grey');
  }
  #showProgress(progress: LevelProgress | null): void {
    const { currExp = 0, needExp = 0, cost = '' } = progress ?? {};
    // needExp is tested before the division, and clamp keeps surplus experience from drawing the
    // bar too wide.
    this.x_scTop0.width = EXP_BAR * (needExp ? clamp(currExp / needExp, 0, 1) : 1);
    this.x_scLab.text = needExp ? `${currExp}/${needExp}` : T.MAX_LEVEL;
    this.#showCost(needExp ? cost : '');
  }
  #showCost(cost: string): void {
    this.x_HBox.visible = cost !== '';
    if (cost) showCost({ icon: this.x_icon, amount: this.x_lab1 }, cost, { held: true });
  }

  /** A beast that is unlocked with things, or free, perhaps only for players who have recharged enough. */
  ununlockedType1({ txt, cost, isMoneyCanUnlock }: Unlock): void {
    // The text shows the progress of the recharge, such as "99/100". Until that is enough, the
    // cost stays hidden and the button grey. If only the things are lacking, the button stays
    // yellow.
    this.x_lab3.text = txt;
    paintEnough(this.x_lab3, isMoneyCanUnlock);
    this.x_moneyBox.visible = !isMoneyCanUnlock;
    this.#showCost(isMoneyCanUnlock && !isFree(cost) ? cost : '');
    this.x_receive.label = isFree(cost) ? T.GUILD_DOGZ2 : T.UNLOCK;
    paintButton(this.x_receive, isMoneyCanUnlock ? 'yellow' : 'grey');
  }
  /** A beast that is unlocked by a purchase for money. */
  ununlockedType2({ need }: Unlock): void {
    // refreshInfo doesn't reset this box, so one left open by ununlockedType1 has to be closed
    // here.
    this.x_moneyBox.visible = false;
    this.#showCost('');
    this.x_djqImg.visible = this.x_jsLab.visible = true;
    this.x_receive.label = moneyWords(need);
    paintButton(this.x_receive, 'yellow');
  }
}
registerView('GuildDogzUi', GuildDogzUi);

/**
 * The name given to super has to match the one under which the view is registered above.
 */
export class GuildDogzControl extends BaseControl<GuildDogzUi> {
  constructor() {
    super('GuildDogzUi');
  }
  override redHandler(): boolean {
    return beasts().allRed();
  }
}
register('GuildDogzControl', GuildDogzControl);

/** What the realms of a beast bring, and what all beasts together do. */
export class GuildDogzJiaChi extends smallPanel('GuildDogz/GuildDogzJiaChi')<{ id: number }> {
  override initData({ id }: { id: number }): void {
    this.x_lab0.text = T.SHENSHOUJINGJIE;
    this.x_lab1.text = T.JIACHINEIRONG;
    this.x_totalLab0.text = T.GUILDDOGZ1;
    const beast = beasts().getDogz(id);
    if (!beast) return;
    const total = beasts().getBonusInfo();
    this.x_wu.text = T.WU;
    this.x_wu.visible = !total.length;
    this.x_totalList.visible = total.length > 0;
    EuiUtil.setListData(this.x_totalList, GuildDogzJCTList, total);
    // The cells colour the realms by the service's selected beast, not by this id, so the two have
    // to be the same beast.
    EuiUtil.setListData(this.x_list, GuildDogzJiaChiList, beast.realms);
  }
}
registerView('GuildDogzJiaChi', GuildDogzJiaChi);
