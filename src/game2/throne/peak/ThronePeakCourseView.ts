/*
 * Shows one group of the knockout and lets the player move between stages and groups. The
 * selection lives in the course service, not here: a tap stores it, redraws, and asks for the
 * group, whose arrival sends the event that redraws the brackets. Groups fetched before take the
 * same path without a request. The timer moves the page on when the season reaches another stage.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { type BracketNodes, type Seats, showBracket } from '../../../game/common/bracket.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { showTimeBox } from '../../../game/common/timeBox.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import type { HeadUi } from '../../../game/player/HeadUi.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { ThronePeakCourseBtnItemBaseItem } from '../../cells.ts';
import { nearestGroup, type Player, STAGES } from './knockout.ts';

const season = () => getInstance2('ThronePeakService');
const course = () => getInstance2('ThronePeakCourseService');

interface StageButton {
  stage: number;
  isOpen: boolean;
  choose(): void;
}

class StageCell extends ThronePeakCourseBtnItemBaseItem<StageButton> {
  override dataChange({ stage, isOpen, choose }: StageButton): void {
    // The texts are indexed by the stage number itself, which starts at 1.
    this.x_btnLab.text = T.WZDFS_LAB9[stage]!;
    this.x_btnLab.color = isOpen ? '#ffffff' : '#d2d2d2';
    this.x_img.skin = `ThronePeak/CourseView/img_tp_${isOpen ? 8 : 9}.png`;
    // The open stage gets no action, as it is already selected.
    onTap(this.x_img, isOpen ? undefined : choose);
  }
}

/**
 * An empty seat stays undefined. The new name stands after the spread so that it replaces the
 * player's own, and an empty name falls back to the placeholder text.
 */
const withLooks = (player: Player | undefined) =>
  player && {
    ...player,
    name: nameWithServer({ ...player, name: player.name || T.XUWEIYIDAI }),
    head: getInstance('LeadActorService').getHeadImage(player.fashion, player.sexId),
  };

/** The knockout, one group at a time. */
export class ThronePeakCourseView extends sceneView('Game2/ThronePeak/ThronePeakCourseView') {
  override init(): void {
    season().setOpenType('bracket');
    // Comes before the selection is read below, because it may replace it with the stage of the
    // day.
    season().followCourse();
    showTimeBox(this.timeBox, () => season().getTopTimeLab());
    this.#select(course().getCourseData().course, course().getCourseData().courseGroup);
  }
  /** Follows the knockout to its next stage, which may begin at midnight. */
  upDate(): void {
    // The service has already stored the new stage by now; this reads it back, redraws the page
    // and fetches the first group.
    if (season().followCourse()) this.#change(course().getCourseData().course, 0);
  }
  /**
   * Listening starts before the request, because a group that was fetched earlier sends the event
   * straight away, without waiting for the server.
   */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WZDFS_COURSEGETMSG);
    TimeUtil.addTimer(this);
    course().getMsg();
  }
  override recvMsg(): void {
    this.refresh();
  }

  refresh(): void {
    // The stage number picks the fields to fill: two halves, four pairs or the single final. Their
    // number has to cover the brackets that `getPage` returns for the stage, since each is placed
    // by its index.
    const fields: readonly (BracketNodes & { head1: HeadUi })[] = {
      1: [this.half1, this.half2],
      2: [this.half1, this.half2],
      3: [this.pair1, this.pair2, this.pair3, this.pair4],
      4: [this.final],
    }[course().getCourseData().course]!;
    for (const [i, seats] of course().getPage().entries()) {
      const shown: Seats<ReturnType<typeof withLooks> & object> = seats.map(withLooks);
      showBracket(fields[i]!, shown, ({ one, other }) => season().details.ask(one?.id, other?.id));
    }
  }

  /**
   * Redraws without fetching. The group is read back after storing, because the service may have
   * moved it into the stage's range.
   */
  #select(stage: number, group: number): void {
    course().setCourseData(stage, group);
    const { courseGroup } = course().getCourseData();
    this.x_roadMap32Sp.visible = stage <= 2;
    this.x_roadMap4Sp.visible = stage === 3;
    this.x_roadMapOneSp.visible = stage === 4;
    this.x_leftBtn.visible = courseGroup > 0;
    // The arrow shows only if a higher group exists: at group 3, when `nearestGroup` answers 3 for
    // 4, it is hidden.
    this.x_rightBtn.visible = nearestGroup(stage, courseGroup + 1) > courseGroup;
    // Group 0 gives A, group 2 gives C.
    this.x_teamLab.text = String.fromCharCode('A'.charCodeAt(0) + courseGroup) + T.ZU;
    this.x_gameBtn.setData(
      STAGES.map((it) => ({ stage: it, isOpen: it === stage, choose: () => this.#change(it, 0) })),
      StageCell,
    );
    untilTold(() => course().isTold, this.x_pages);
    this.refresh();
  }
  /**
   * The selection has to come first, because `getMsg` asks for whatever group is selected at that
   * moment.
   */
  #change(stage: number, group: number): void {
    this.#select(stage, group);
    course().getMsg();
  }

  override touchTapHandler({ target }: Touch): void {
    const { course: stage, courseGroup } = course().getCourseData();
    if (target === this.x_leftBtn) this.#change(stage, courseGroup - 1);
    else if (target === this.x_rightBtn) this.#change(stage, courseGroup + 1);
  }
}
registerView('ThronePeakCourseView', ThronePeakCourseView);
