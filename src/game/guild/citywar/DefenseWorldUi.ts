/*
 * Draws the map of all states with their holders, marks of fights and garrisons, and the income
 * gathered so far. It shows what `DefenseService` knows at once, then asks for the present state
 * of the war and redraws when DEFENSE_UPDATA arrives. What changes with time alone, the fight
 * marks and the income ring, is brought up to date by `upDate` between messages. The scene's parts
 * are found by position: the part at index i belongs to the state with id i + 1.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { Drawing } from '../../../engine/Drawing.ts';
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import { family } from '../../../engine/family.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { costItems } from '../../common/cost.ts';
import { flagOf } from './flags.ts';
import { leaveMaps, MapFrame, mapEvents } from './MapFrame.ts';
import { isOpenState } from './reach.ts';
import { longestIncome } from './settings.ts';

/**
 * Turns the `num` of a revenue into the hourly figure shown: 5 becomes 300.
 */
const MINUTES = 60;
const LINE = 30;
/** The gap between a city's income and its name. */
const BELOW = 6;
/**
 * Both the radius of the mask and its offset from the ring image's corner, so the two must change
 * together.
 */
const RING = 54;
const FIGHT = { x: 32, y: -100 } as const;

const war = () => getInstance('DefenseService');

class DefenseIncomeTxt extends sceneItem('Defense/DefenseIncomeTxt')<{ num: number; smallIcon: string }> {
  override dataChange({ num, smallIcon }: { num: number; smallIcon: string }): void {
    this.x_icon.skin = smallIcon;
    this.x_time.text = `${num * MINUTES}/${T.HOUR_SHORT}`;
  }
}

/** The map of all states. */
export class DefenseWorldUi extends sceneView('Defense/DefenseWorld') {
  readonly #frame = new MapFrame(this);
  /** The mask that shows as much of the ring as there is income. */
  readonly #pie = new Drawing();
  /**
   * No real angle is negative, so the first `upDate` is sure to draw.
   */
  #shownAngle = -1;
  /** The marks of states at war. */
  readonly #fights = new Map<number, FrameAnimation>();

  override init(): void {
    this.x_income.addChild(this.#pie).pos(this.x_jingdu.x + RING, this.x_jingdu.y + RING);
    this.x_jingdu.mask = this.#pie;
    for (const [i, area] of family(this, 'x_touchImg').entries()) onTap(area, () => this.#open(i + 1));
    onTap(this.x_income, () => getInstance('ViewControl').addSmallPanel(makeView('DefenseIncomePanel')));
    this.#refresh();
    // A fresh opening starts at the right end of the map; a player who comes back keeps his place.
    if (!this.comesBack) this.x_panel.hScrollBar.value = this.x_panel.hScrollBar.max;
  }
  override addViewHandler(): void {
    this.addMessage(...mapEvents, MsgCMD.DEFENSE_ZHUSHOU2);
    TimeUtil.addTimer(this);
    war().isInView = true;
    // `getStateMsg` sends nothing for a player without a guild, who then keeps seeing what `init`
    // drew.
    war().getStateMsg();
  }
  override removeViewHandler(): void {
    war().isInView = false;
  }
  override refreshSize(): void {
    super.refreshSize();
    this.#frame.fit();
  }
  /**
   * Garrison news redraws the garrison marks alone, and events about orders, awards or posts just
   * the frame, which spares the loop over all states.
   */
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.KICK_SHOW_LIST) leaveMaps();
    else if (event === MsgCMD.DEFENSE_ZHUSHOU2) this.#showGarrisons();
    else if (event === MsgCMD.DEFENSE_UPDATA) this.#refresh();
    else this.#frame.refresh();
  }

  #open(stateId: number): void {
    if (!isOpenState(Table.get('stateConfig', stateId))) {
      TipsControl.show(T.DEFENSELAB16);
      return;
    }
    // Set before the panel opens, because the state's map reads it while placing its cities.
    war().stateId = stateId;
    getInstance('ViewControl').addPanel('DefenseControl');
  }

  #refresh(): void {
    const slots = {
      areas: family(this, 'x_map'),
      names: family(this, 'x_name'),
      guilds: family(this, 'x_aName'),
      flags: family(this, 'x_auditDb'),
      marks: family(this, 'x_audit'),
    };
    // Ids must run from 1 without passing the number of parts in the scene: the state with id 3
    // uses index 2 of each family, and a missing part would throw.
    for (const state of Table.getAll('stateConfig')) {
      const i = state.id - 1;
      const holder = war().getByIdZhou(state.id);
      // A state without a holder is never the player's own, whatever his guild's id is.
      const isOwn = holder !== undefined && holder.alliance_id === getInstance('UserDataModel').association;
      const { areas, names, guilds, flags, marks } = slots;
      areas[i]!.skin = `Defense/StateMap/O_state${isOwn ? 2 : 0}_${state.id}.png`;
      areas[i]!.gray = !isOpenState(state);
      names[i]!.text = state.name;
      // An open state that nobody holds shows an empty name; a closed one shows the text for that,
      // even if a holder is known.
      guilds[i]!.text = isOpenState(state) ? (holder?.name ?? '') : T.WEIKAIQI;
      flags[i]!.visible = holder !== undefined;
      flags[i]!.skin = flagOf(isOwn);
      marks[i]!.text = holder?.identification ?? '';
    }
    this.#frame.refresh();
    this.#showGarrisons();
    this.#showIncome();
    // Fight marks and income would otherwise wait for the next tick of the timer.
    this.upDate();
  }
  #showGarrisons(): void {
    for (const [i, mark] of family(this, 'x_zsImg').entries()) {
      mark.visible = isOpenState(Table.get('stateConfig', i + 1)) && war().garrisons.isWantedIn(i + 1);
    }
  }
  #showIncome(): void {
    const city = war().income.getShowIncomeCity();
    // Without a city to show, the list, its background and the name vanish together, and their old
    // contents stay unseen.
    this.x_incomedb.visible = this.x_list.visible = this.x_incomeCity.visible = city !== undefined;
    if (!city) return;
    this.x_incomeCity.text = city.name;
    const rows = costItems(city.cityRevenue).map(({ num, smallIcon }) => ({ num, smallIcon }));
    // The name sits below a list of varying length: three rows make it 90 high and put the name at
    // 96.
    this.x_list.height = this.x_incomedb.height = rows.length * LINE;
    this.x_incomeCity.y = this.x_list.height + BELOW;
    EuiUtil.setListData(this.x_list, DefenseIncomeTxt, rows);
  }

  /** Called once a second. */
  upDate(): void {
    // Asked anew each second, so that a mark can come or go without a message from the server.
    for (const { id } of Table.getAll('stateConfig')) this.#showFight(id, war().getByIdZhou(id)?.isFight ?? false);
    this.x_red2.visible = war().income.incomeRed();
    const { income_time } = war().income;
    this.x_time.text = time(income_time * 1000);
    // Whole percents, and 0 while no longest time is set, which avoids dividing by zero. With 5000
    // of 28800, 17.36 becomes 17 percent and the angle 61.2; beyond the longest time it stays at
    // 360.
    const percent = longestIncome() ? Math.floor((income_time / longestIncome()) * 100) : 0;
    const angle = Math.min(360, percent * 3.6);
    // The mask is redrawn just when the whole percent has moved, not at each tick.
    if (angle === this.#shownAngle) return;
    this.#shownAngle = angle;
    this.x_jingdu.visible = angle > 0;
    // Without clearing, the new slice would be added to the earlier ones.
    this.#pie.clear();
    this.#pie.pie(0, 0, RING, 0, angle);
  }
  /**
   * The animation is made when a state is first seen at war, then kept in `#fights` and merely
   * shown or hidden, so repeated calls add no second mark.
   */
  #showFight(stateId: number, isAtWar: boolean): void {
    let mark = this.#fights.get(stateId);
    if (isAtWar && !mark) {
      mark = family(this, 'x_box')[stateId - 1]!.addChild(new FrameAnimation('Defense/zhandouzhong.json'));
      mark.pos(FIGHT.x, FIGHT.y);
      // Keeps the mark from catching taps meant for the map.
      mark.mouseEnabled = false;
      mark.play();
      this.#fights.set(stateId, mark);
    }
    if (mark) mark.visible = isAtWar;
  }
}
registerView('DefenseWorldUi', DefenseWorldUi);
