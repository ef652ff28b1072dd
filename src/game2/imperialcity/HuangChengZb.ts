/*
 * Draws the main screen of the imperial city from three services: one for the cities and
 * challenges, one for the hall with its chests, and one for borrowed heroes. The screen keeps no
 * game state of its own; taps call a service, and the services' messages bring back a redraw of
 * the part concerned. A change of the chosen city redraws everything, since the places, chests and
 * buttons all depend on it.
 */
import { MsgCMD } from '../../core/events.ts';
import type { Received } from '../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { activityTime } from '../../core/timeFormats.ts';
import type { Button } from '../../engine/Button.ts';
import type { Touch } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { ownLooks, showFigure } from '../../game/common/podium.ts';
import { powerWords } from '../../game/common/powerWords.ts';
import { nameWithServer } from '../../game/common/rankRow.ts';
import { shownPower } from '../../game/common/shownPower.ts';
import { untilTold } from '../../game/common/untilTold.ts';
import { IMPERIAL_SHOP } from '../../game/imperialcity/HuangChengShopService.ts';
import { showRules } from '../../game/lead/showLead.ts';
import { shopGroup } from '../../game/shop/hub/shops.ts';
import { fillIn, TipsControl } from '../../ui/TipsControl.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { paintButton } from '../../ui/tools/paintButton.ts';
import { sceneView } from '../../ui/views/scenes.ts';
import { FntCMD } from '../../ui/widgets/FntCMD.ts';
import { HuangChengZbItemBaseItem } from '../cells.ts';
import { CITIES, getAction, getPower, KING, type Place, placeKind, placeOf, placesIn } from './places.ts';
import { seasonAt } from './season.ts';

const GREETING_DELAY = 500;
/** The figure that sits on the throne while no player is king. */
const GUARD_ON_THE_THRONE = { fashion: 1, sexId: 1 } as const;
/**
 * The bar's width once the goal is reached; dtRefresh scales it down for less.
 */
const HALL_BAR = 72;
/** The cities stand in two rows, of which three columns are in sight. */
const ROWS = 2;
const CITY_STEP = 154;
/**
 * An arrow moves the list by the three columns in sight, 462 in all.
 */
const PAGE = 3 * CITY_STEP;
/**
 * The view has three numbered sets of controls. The literal type lets the compiler check names
 * such as `x_place${slot}`.
 */
const SLOTS = [1, 2, 3] as const;
type Slot = (typeof SLOTS)[number];

const SHOP = { type: shopGroup.contests, selectId: IMPERIAL_SHOP } as const;

const city = () => getInstance2('HuangChengZbService');
const hall = () => getInstance2('HuangChengZbDtService');
const support = () => getInstance2('HCZBFriendSupportService');

interface City {
  /** From 1 to 16. */
  id: number;
  /**
   * A copy made by refresh, so a cell shows a new choice only after the next refresh.
   */
  isSelected: boolean;
}

class HuangChengZbItem extends HuangChengZbItemBaseItem<City> {
  override dataChange({ id, isSelected }: City): void {
    this.x_name.text = T.HCZB_CITYNAME[id] ?? '';
    this.x_select.visible = isSelected;
    this.x_lock.visible = !city().isOpenCity(id);
    onTap(this.x_lock, () => TipsControl.show(T.HUANGCHENGZB5));
    onTap(this.x_bg, () => city().selectCity(id));
  }
}

/** The week's contest for the imperial city: its king, its cities, and the three places of the chosen one. */
export class HuangChengZb extends sceneView('Game2/HuangChengZb/HuangChengZb') {
  override init(): void {
    this.x_cities.hScrollBar.on('change', this.changeScrollBarVal, this);
    this.refresh();
    // City 9 stands in column 5, so the list moves by 154 * (5 - 2) = 462 and shows columns 4 to
    // 6, with the city in the middle. For city 1 the result is negative and gets limited. The list
    // must be filled before this, as the bar's range depends on it.
    this.#scrollTo(CITY_STEP * (Math.ceil(city().selectBtn / ROWS) - 2));
    city().cityMsg();
    if (!support().told.isFresh) support().load();
    // Looks for a new post again and again, because this screen stays open while fights are skipped.
    timer.every(GREETING_DELAY, this, this.#greet);
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.HUANGCHENGZB_SELECT,
      MsgCMD.HUANGCHENGZB_BUYCOUNT,
      MsgCMD.HCZBDT_AWARD,
      MsgCMD.LIANYUTRIAL_GETSUPPORTMSG,
    );
    TimeUtil.addTimer(this);
  }
  /**
   * The last branch takes whatever is left, which is only the support message. A message added to
   * addViewHandler needs its own branch here.
   */
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.HUANGCHENGZB_SELECT) this.refresh();
    else if (event === MsgCMD.HUANGCHENGZB_BUYCOUNT) this.tzRefresh();
    else if (event === MsgCMD.HCZBDT_AWARD) this.dtRefresh();
    else this.x_friendRed.visible = support().getMySupportRed();
  }
  override removeViewHandler(): void {
    // The timer repeats without end, so it has to be stopped with the view.
    timer.clear(this, this.#greet);
  }

  refresh(): void {
    const cities = Array.from({ length: CITIES }, (_, i) => ({ id: i + 1, isSelected: i + 1 === city().selectBtn }));
    this.x_cities.setData(cities, HuangChengZbItem);
    // New data can change the bar's range, so the arrows are set again.
    this.changeScrollBarVal();
    const places = placesIn(city().selectBtn);
    // A city with fewer than three places gives undefined here, which hides the slot.
    for (const slot of SLOTS) this.#showPlace(slot, places[slot - 1]);
    this.wzRefresh();
    this.dtRefresh();
    this.tzRefresh();
    this.x_friendRed.visible = support().getMySupportRed();
    // Comes with each redraw, because the colours of the fight buttons depend on the chosen city
    // too.
    this.upDate();
  }

  /**
   * Shows the time left in the present phase and colours the fight buttons. Both change with the
   * clock alone, without any message.
   */
  upDate(): void {
    const now = TimeUtil.now();
    const { phase, end } = seasonAt(now);
    this.x_timeLab.text = `${phase === 'open' ? T.WZDFS_LAB16 : T.KAIQIDAOJISHI}:`;
    this.x_time.text = activityTime(end - now);
    const paint = (button: Button, place: Place | null | undefined) => {
      // Yellow needs an open season and a place that is open and not the player's own. The colour
      // does not block the tap, which still goes to buZhen.
      const isReady = phase === 'open' && place && city().isOpenPlace(place) && !city().isOwn(place);
      paintButton(button, isReady ? 'yellow' : 'grey');
    };
    const places = placesIn(city().selectBtn);
    for (const slot of SLOTS) paint(this[`x_fightBtn${slot}`], places[slot - 1]);
    paint(this.x_kingBtn, placeOf(KING.seat));
  }
  /** Congratulates the player once on each new post, but not over another pop-up. */
  #greet(): void {
    const { smallPanel } = getInstance('ViewControl');
    const { showCity } = city().fights;
    // An open pop-up merely delays the greeting: the next round of the timer looks again.
    if (showCity && !smallPanel.numChildren)
      getInstance('ViewControl').addSmallPanel(makeView('HCZBWinShow', showCity));
  }

  /** Shows an arrow on each side on which there are more cities. */
  changeScrollBarVal(): void {
    const { value, min, max } = this.x_cities.hScrollBar;
    this.x_left.visible = value > min;
    this.x_right.visible = value < max;
  }
  #scrollTo(place: number): void {
    // Keeps the target inside the bar's range, so an arrow near the edge moves only as far as
    // there are cities.
    const { min, max } = this.x_cities.hScrollBar;
    this.x_cities.hScrollBar.value = Math.min(max, Math.max(min, place));
  }

  wzRefresh(): void {
    const { gloryKing } = city();
    const seat = placeOf(KING.seat);
    // Takes the king's power, or that of the seat's guards while there is no king, or 0 if the
    // seat is not known either.
    const power = gloryKing ? shownPower(gloryKing.userId, gloryKing.fightNum) : seat ? getPower(seat) : 0;
    this.x_kingPower.text = powerWords(power);
    this.x_kingName.text = gloryKing ? `[S.${gloryKing.serverId}]${gloryKing.name}` : (seat?.name ?? '[S.-]---');
    const { fashion, sexId } = gloryKing ?? GUARD_ON_THE_THRONE;
    this.x_king.skin = `HuangChengZbs/lihui${fashion}_${sexId}.png`;
    onTap(this.x_kingBtn, () => {
      if (seat) city().fights.buZhen(seat);
    });
  }
  dtRefresh(): void {
    const [taken, goal] = [hall().taken, hall().getJinDu()];
    // A goal of 0 would divide by zero, so the bar is empty then. With 3 of 4 it is 0.75 * 72 = 54
    // wide, and more than the goal still gives 72.
    this.x_dtBar.width = goal ? Math.min(1, taken / goal) * HALL_BAR : 0;
    this.x_dtFnt.rushFntHBox(this.x_dtBox, `${taken}/${goal}`, FntCMD.PROP_WHITE);
    this.x_dtRed.visible = hall().getRed();
    const places = placesIn(city().selectBtn);
    for (const slot of SLOTS) this.#showChest(slot, places[slot - 1]);
  }
  tzRefresh(): void {
    this.x_num.text = city().standing.number;
  }

  /**
   * Fills one of the three slots. The player's own place is checked first, then another holder,
   * and the guards stand in where there is neither; name, power and figure all follow this order.
   */
  #showPlace(slot: Slot, place: Place | undefined): void {
    this[`x_place${slot}`].visible = place !== undefined;
    if (!place) return;
    // These three depend on who holds the place, which is not known before the server has told it.
    untilTold(() => city().areHoldersTold, this[`x_holder${slot}`], this[`x_power${slot}`], this[`x_user${slot}`]);
    const isOwn = city().isOwn(place);
    const holder = city().holderOf(place);
    // For an own place the power is taken from the player's present state and not from the
    // holder's record.
    const power = isOwn ? getInstance('PowerUtil').getPlayerPower() : (holder?.fightNum ?? getPower(place));
    this[`x_name${slot}`].text = place.name;
    this[`x_holder${slot}`].text = isOwn ? T.HUANGCHENGZB_OWN : holder ? nameWithServer(holder) : T.HUANGCHENGZB_GUARD;
    this[`x_power${slot}`].text = powerWords(power);
    this[`x_loan${slot}`].visible = place.type === placeKind.loans;
    const npc = { sexId: 0, fashion: 0, action: getAction(place) };
    // The holder's record names the mount's fields differently from what showFigure is given, so
    // they are added under the other names.
    const other = holder ? { ...holder, mount: holder.mountId, mountHxStage: holder.mount_stage } : npc;
    // Without the title, which would lie over the cities above.
    showFigure(this[`x_user${slot}`], { ...(isOwn ? ownLooks() : other), title: 0 });
    // These handlers are tied to the place, so they are set again whenever the slot shows another
    // one.
    onTap(this[`x_fightBtn${slot}`], () => city().fights.buZhen(place));
    onTap(this[`x_guideBtn${slot}`], () => getInstance('ViewControl').addSmallPanel(makeView('HCZBGL', place)));
    onTap(this[`x_videoBtn${slot}`], () => city().miZangLuXiang(place.suitId));
    onTap(this[`x_boxBtn${slot}`], () => this.openBaoXiang(place));
  }
  /**
   * The box appears only at a chest place. Where no chest is found, the state is undefined and
   * both marks stay hidden.
   */
  #showChest(slot: Slot, place: Place | undefined): void {
    const chest = place && hall().treasureOf(place);
    const state = chest && hall().stateOf(chest);
    this[`x_boxBtn${slot}`].visible = place?.type === placeKind.chest;
    this[`x_recived${slot}`].visible = state === 'claimed';
    this[`x_boxRed${slot}`].visible = state === 'claimable';
  }
  openBaoXiang(place: Place): void {
    const chest = hall().treasureOf(place);
    // The place has to be among the player's own first, and its ids are kept as text, hence the
    // conversion. Only then does the chest's state matter: a claimed one gives a hint, and others
    // are passed to the hall.
    if (!city().standing.cityPlace.includes(String(place.suitId))) TipsControl.show(`${T.HUANGCHENGZB8}！`);
    else if (chest && hall().stateOf(chest) === 'claimed') TipsControl.show(`${T.YILINGQUGAIJIANGLI}！`);
    else if (chest) hall().rydtAward(chest);
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_rankBtn) views.addSmallPanel(makeView('HuangChengZbRank'));
    else if (target === this.x_reportBtn) views.addSmallPanel(makeView('HuangChengZbReport'));
    else if (target === this.x_previewBtn) this.#preview();
    else if (target === this.x_shopBtn) views.addPanel('ArenaShopControl', SHOP);
    else if (target === this.x_explainBtn) showRules(fillIn(T.HUANGCHENGZB_RULES, [city().teamNum]));
    else if (target === this.x_dtBtn) views.addSmallPanel(makeView('HuangChengZbDt'));
    else if (target === this.x_addBtn) city().buyChallenges();
    else if (target === this.x_friendBtn) views.addSmallPanel(makeView('LianYuSupport', support()));
    else if (target === this.x_dmblBtn) getInstance2('HuangChengZbDmblService').openDefence();
    else if (target === this.x_left) this.#scrollTo(this.x_cities.hScrollBar.value - PAGE);
    else if (target === this.x_right) this.#scrollTo(this.x_cities.hScrollBar.value + PAGE);
  }
  /** What the guards of the chosen city win each day. */
  #preview(): void {
    const row = city()
      .getAwardArr()
      .find(({ cityId }) => cityId === city().selectBtn);
    // The view is given the daily award under the name `award`. It has to come after the spread,
    // or the row's own value would win.
    if (row) getInstance('ViewControl').addSmallPanel(makeView('HuangChengZbYuLan', { ...row, award: row.dayAward }));
  }
}
registerView('HuangChengZb', HuangChengZb);
