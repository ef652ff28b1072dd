/*
 * Shows the hub of contests as a list of cells and opens the contest whose cell is tapped.
 * `ChallengeUi` fills the list from `contestCells` and does so again when a feature is unlocked,
 * as that changes both locks and order. A cell draws its fixed pictures once per data, its red dot
 * and mark on the contests' events, and its status line by the clock. `ChallengeControl` ties the
 * view to the name under which other code opens it.
 */
import { MsgCMD } from '../../../core/events.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { refreshGuide } from '../../../ui/tools/guide.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { type ContestCell, contestCells, contestEvents } from './contests.ts';

const STATUS_COLOUR = { open: '#8ee88f', closed: '#ffffff' } as const;

class ChallengeList extends sceneItem('Challenge/ChallengeList')<ContestCell> {
  /**
   * List cells are reused for other contests, so each picture is set for both the open and the
   * closed case.
   */
  override dataChange({ id, contest, guidName }: ContestCell): void {
    this.x_bg.skin = `Challenge/ground${id}.jpg`;
    this.x_bg.gray = !contest;
    this.x_bg.name = guidName ?? `contest${id}`;
    this.x_title.skin = `Challenge/title${id}.png`;
    this.x_icon.skin = contest ? '' : `Challenge/closed${id}.png`;
    this.x_lock.visible = !contest;
    // Gives the previous contest's figure back to the pool before a new one is added. The spread
    // passes a copy, so a figure leaving the box can't disturb the walk over the list.
    ObjectPool.pushArr([...this.x_dbBox.children]);
    if (contest) this.#addFigure(`image/HeroAction/contest${id}.sk`);
    this.upDate();
    // Comes after the name is set, because the guide finds the cell by it.
    if (guidName) refreshGuide();
  }
  #addFigure(path: string): void {
    const figure = DBManager.createDragonByName(path);
    figure.mouseEnabled = false;
    this.x_dbBox.addChild(figure).play(DBCMD.STAND);
  }

  override addViewHandler(): void {
    this.addMessage(...contestEvents());
    TimeUtil.addTimer(this);
  }
  override recvMsg(): void {
    const { contest } = this.data;
    this.x_red.visible = contest?.hasRed?.() ?? false;
    this.x_zsImg.skin = contest?.mark?.() ?? '';
  }
  /** Called once a second, because a contest's phases begin by the clock and may light its red dot. */
  upDate(): void {
    const { contest, openLab, fightType } = this.data;
    this.recvMsg();
    // An open contest without a status line yields "", which hides the box below; a closed one
    // shows why it is closed.
    this.x_openLab.text = contest ? (contest.status?.() ?? '') : openLab;
    this.x_openLab.color = STATUS_COLOUR[contest ? 'open' : 'closed'];
    this.x_statusBox.visible = this.x_openLab.text !== '';
    this.x_fightIng.visible =
      contest !== undefined && getInstance('FightControl').getFightService(fightType).isFighting;
  }

  override touchTapHandler(): void {
    const { contest, openLab } = this.data;
    if (contest) contest.open();
    else TipsControl.show(openLab);
  }
}

/** The way into every contest between players. */
export class ChallengeUi extends sceneView('Challenge/Challenge') {
  override init(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FEATURE_OPENED);
    // State that is missing or out of date is asked for here. The cells redraw when the contests'
    // events follow.
    for (const { contest } of contestCells()) {
      const told = contest?.told?.();
      if (told && !told.isFresh) told.ask();
    }
  }
  override recvMsg(): void {
    EuiUtil.setListData(this.x_list, ChallengeList, contestCells());
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_kfxqBtn) getInstance('ViewControl').addSmallPanel(makeView('ServerDetailsPanel'));
  }
}
registerView('ChallengeUi', ChallengeUi);

export class ChallengeControl extends BaseControl {
  constructor() {
    super('ChallengeUi');
  }
}
register('ChallengeControl', ChallengeControl);
