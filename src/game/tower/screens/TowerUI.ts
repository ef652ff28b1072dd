/*
 * Shows the tower that `TowerSubService` has selected and hands taps on to it. `init` wires the
 * buttons and draws everything once, after which events arrive through `recvMsg`.
 * `TOWER_TIME_REFRESH` redraws just the challenge button and the countdown, while the other events
 * redraw the whole screen. Drawing new floors also asks for the ranking, whose page is announced
 * by `RANK_HERO` and so leads to another redraw that fills in the names. The one thing remembered
 * between redraws is which storeys were drawn.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { untilTold } from '../../common/untilTold.ts';
import type { CampTower } from '../ladder/CampTower.ts';
import type { Ladder } from '../ladder/Ladder.ts';
import { getThreeRank } from '../ladder/ranking.ts';
import type { Sweeps } from '../ladder/Sweeps.ts';
import { BabelClearConfig, BabelConfig } from '../tables.ts';
import { NIGHTMARE_TOWER, TOWER_FEATURE } from '../towers.ts';
import { rankAwardRed } from './popUps.ts';
import { showStorey } from './Storey.ts';

const EVENTS = [
  MsgCMD.TOWER_TIME_REFRESH,
  MsgCMD.TOWER_MSG,
  MsgCMD.TOWER_CHELLENGE,
  MsgCMD.FIGHT_OVER,
  MsgCMD.TOWER_MOPUP,
  MsgCMD.TOWER_RECEIVEAWARD,
  MsgCMD.TOWER_RECEIVERANKAWARD,
  MsgCMD.RANK_HERO,
  MsgCMD.RANK_RED,
  MsgCMD.HeavenWar_GET,
];

const popUp = (view: BaseSmallPanel) => getInstance('ViewControl').addSmallPanel(view);
const towerPass = () => getInstance('HeavenWarTokenService');
/**
 * With a maximum of 3 and 1 win, 2 of 3 are left. The clamp keeps the number from going below 0 if
 * the wins exceed the maximum.
 */
const leftToday = ({ isAtTop, dayMax, wonToday }: CampTower): string =>
  isAtTop ? T.TOWER_AT_TOP : fillIn(T.TOWER_LEFT_TODAY, [Math.max(dayMax - wonToday, 0), dayMax]);

/** The screen of the selected tower: the next floors with their guards, sweeps, awards and ranking. */
export class TowerUI extends sceneView('Tower/Tower') {
  /** The tower and floor that the storeys were drawn for. */
  #drawn = '';

  /**
   * Looked up at each use, so the tap handlers set in `init` act on the tower selected at the time
   * of the tap.
   */
  get #ladder(): Ladder {
    return getInstance('TowerSubService').selected;
  }
  /** The camp towers have no sweeps, and offer those of the main tower. */
  get #sweeps(): Sweeps {
    return getInstance(this.#ladder.type === NIGHTMARE_TOWER ? 'TowerNightMareService' : 'TowerService').sweeps;
  }

  override init(): void {
    getInstance('NavStuffBarControl').setStuffData(getInstance('TowerSubService').getTitleSkin(), []);
    onTap(this.x_chaBtn, () => this.#act(() => this.#ladder.challengeBuZhen()));
    onTap(this.x_autoBox, () => this.#act(() => this.#ladder.setAuto(!this.#ladder.isAuto)));
    onTap(this.x_mopUpBtn, () => this.#openSweeps());
    onTap(this.x_tongGuanBtn, () => popUp(makeView('TowerAwardUI')));
    onTap(this.x_rankBtn, () => popUp(makeView('TowerRankUI')));
    onTap(this.x_lineupBtn, () => this.#ladder.arrange());
    onTap(this.x_buyBtn, () => towerPass().open());
    // When another window covered this one, the guards' figures went back to the pool, so they have to be drawn anew.
    this.#drawn = '';
    untilTold(() => this.#ladder.ranking.isTold, this.x_rankName, this.x_rankLayer);
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(...EVENTS);
  }
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.TOWER_TIME_REFRESH) this.#showChallenge();
    else this.#refresh();
  }

  #act(action: () => void): void {
    action();
    // The action may have closed this screen, for instance by starting a fight, and then its nodes
    // must not be touched.
    if (!this.destroyed) this.#showChallenge();
  }
  #openSweeps(): void {
    // The floor is null while nothing is cleared in the tower that owns the sweeps, which for a
    // camp tower is the main one.
    if (this.#sweeps.floor) popUp(makeView('TowerMopUpUI', this.#sweeps));
    else TipsControl.show(T.NIGHTMARE4);
  }

  #refresh(): void {
    this.#showFloors();
    this.#showChallenge();
    this.#showCounters();
    this.#rankRefresh();
    this.#redRefresh();
    this.#awardRefresh();
  }

  /** Draws three floors, the next one lowest unless the top is near. The ranking may have changed with the floor. */
  #showFloors(): void {
    const ladder = this.#ladder;
    const { type, cleared, nextFloor } = ladder;
    // Besides sparing the figures a needless rebuild, this return ends a circle: the ranking asked
    // for below answers with `RANK_HERO`, which calls `#refresh` and comes back here.
    if (this.#drawn === `${type}:${cleared}`) return;
    this.#drawn = `${type}:${cleared}`;
    const storeys = [this.storey1, this.storey2, this.storey3];
    // In a tower of 100 floors, 0 cleared gives 1 to 3, and 99 cleared gives 98 to 100 instead of
    // running past the end. The outer maximum keeps a tower of fewer than three floors from
    // starting below 1.
    const lowest = Math.max(Math.min(cleared + 1, BabelConfig.getLastLevelNum(type) - storeys.length + 1), 1);
    for (const [i, storey] of storeys.entries()) {
      const floor = ladder.floor(lowest + i);
      if (floor) showStorey(storey, ladder, floor);
    }
    this.x_upperHall.skin = this.storey1.hall.skin;
    this.x_firstBox.visible = Boolean(nextFloor?.awardShoutong);
    this.x_firstList.show(nextFloor?.awardShoutong ?? '');
    ladder.ranking.getRankMsg(1);
  }

  #showChallenge(): void {
    const ladder = this.#ladder;
    const { isAuto, autoT, isFighting, nextFloor } = ladder;
    const words = nextFloor?.directVictory === 1 ? T.TOWER_WALK_OVER : T.TOWER_CHALLENGE;
    this.x_chaBtn.label = isFighting ? T.TOWER_FIGHTING : words;
    // Called without tips, since this runs on every redraw and would otherwise keep telling the
    // player why he can't go on.
    paintButton(this.x_chaBtn, ladder.hasNext() ? 'yellow' : 'grey');
    this.x_autoTick.visible = isAuto;
    // The countdown fires on the tick that finds 0, so one is added: 3 is shown as 4 and 0 as 1.
    // At -1 no countdown runs, and the plain label stands.
    this.x_autoLab.text = isAuto && autoT >= 0 ? fillIn(T.TOWER_AUTO_IN, [autoT + 1]) : T.TOWER_AUTO;
  }

  #showCounters(): void {
    const { txt, color } = this.#sweeps.getMopUpLab();
    const camp = getInstance('TowerSubService').selectedCamp;
    this.x_mopUpLab.text = `${T.KUAISUSAODANG}:`;
    Object.assign(this.x_mopUpNum, { text: txt, color });
    this.x_dayBox.visible = camp !== undefined;
    // The reason for being closed takes the place of the day's count.
    if (camp) this.x_dayLab.text = camp.obstacle ?? leftToday(camp);
  }

  #rankRefresh(): void {
    const best = getThreeRank(this.#ladder.ranking);
    // An empty place still gets its line in both labels, so names and floors stay side by side.
    this.x_rankName.text = best.map((row) => row?.name ?? '---').join('\n');
    this.x_rankLayer.text = best.map((row) => row?.score ?? 0).join('\n');
  }

  #redRefresh(): void {
    const ladder = this.#ladder;
    this.x_tongGuanRed.visible = ladder.tongGuanRed();
    this.x_rankRed.visible = rankAwardRed();
    // Lights for camp towers alone, where `hasNext` also covers the weekday and the day's limit.
    // For the other towers it stays off.
    this.x_chaRed.visible = getInstance('TowerSubService').selectedCamp?.hasNext() ?? false;
    this.x_buyBtn.visible = ladder.type !== NIGHTMARE_TOWER && towerPass().isCanOpen();
    // Reads the visibility set just above, so the two lines must keep this order.
    this.x_buyBtnRed.visible = this.x_buyBtn.visible && towerPass().redHandler();
  }

  #awardRefresh(): void {
    const { type, cleared } = this.#ladder;
    const row = BabelClearConfig.getShowConfig(type, cleared);
    this.x_showBox.visible = row !== undefined;
    // With no award to show, the box is hidden and its old contents are left alone.
    if (!row) return;
    this.x_goal.text = fillIn(T.TOWER_GOAL, [row.pliesNum]);
    this.x_list.show(row.award, { merge: true });
    // Progress towards the award: 12 cleared floors of 20 read "12/20".
    this.x_fntRunAward.rushFntHBox(this.x_awardBox, `${cleared}/${row.pliesNum}`, FntCMD.PROP_WHITE);
  }
}
registerView('TowerUI', TowerUI);

export class TowerControl extends BaseControl<TowerUI> {
  constructor() {
    super('TowerUI', TOWER_FEATURE);
  }
}
register('TowerControl', TowerControl);
