/*
 * Draws the tree in a scrolled panel: the service's methods are grouped by stage, each stage is
 * split into rows, and each method gets a cell. Layout and content are apart: init and the stages'
 * dataChange create and place the cells, while recvMsg binds the methods to them again at each
 * message, so an update moves nothing. The cells show the service's own LeadingRoleInfo objects,
 * whose changes become visible only through such a binding.
 */
import { MsgCMD } from '../../../core/events.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { countdown, stopCountdown } from '../../common/countdown.ts';
import { bonusKind, showBonuses } from '../LeadingRoleAttributeAdd.ts';
import { showRules } from '../showLead.ts';
import { type LeadingRoleInfo, methodState } from './LeadingRoleInfo.ts';

const EVENTS = [
  MsgCMD.LEADINGROLE_GET_MSG,
  MsgCMD.LEADINGROLE_ICON_ACTIVATION,
  MsgCMD.LEADINGROLE_TIME_OVER,
  MsgCMD.GOOD_NUM_REFRESH,
];
/**
 * Three cells with their gaps take 3 * 193 + 2 * 12 = 603 of the width. A configured row of 7
 * methods is split into 3, 3 and 1.
 */
const CELL = { width: 193, gap: 12, rowHeight: 215, mostInRow: 3 } as const;
const HEADING = 56;
const BAR = 130;

/** Groups methods by a number, the lowest first. */
const groupedBy = (methods: readonly LeadingRoleInfo[], numberOf: (method: LeadingRoleInfo) => number) =>
  [...new Set(methods.map(numberOf))].sort((a, b) => a - b).map((n) => methods.filter((it) => numberOf(it) === n));

/** The rows of a stage's grid. A row that is too long is split. */
const gridRows = (methods: readonly LeadingRoleInfo[]): LeadingRoleInfo[][] =>
  groupedBy(methods, ({ config }) => ParseData1(config.site, ':')[0] ?? 0).flatMap((row) =>
    row.flatMap((_, i) => (i % CELL.mostInRow ? [] : [row.slice(i, i + CELL.mostInRow)])),
  );

class LeadingRoleItem extends sceneItem('LeadingRole/LeadingRoleItem')<LeadingRoleInfo> {
  override dataChange(method: LeadingRoleInfo): void {
    const { config, isActive, isAlltryOver, readEnd } = method;
    this.x_icon.skin = config.image;
    this.x_icon.gray = method.isActivation === methodState.locked;
    this.x_name.text = config.name;
    this.x_proBox.visible = isActive;
    // At level 30 of 60 the bar is 65 wide, half of BAR. Without levels the divisor is 1, which
    // avoids dividing by 0.
    this.x_proTop.width = (BAR * method.nowLv) / (method.levels.at(-1)?.lv || 1);
    this.x_tiplab.text = fillIn(T.TREE_TIERS, [method.nowtier, method.alltier]);
    this.x_timeBg.visible = readEnd > 0;
    // A cell is bound many times, so the countdown of an earlier binding must be stopped once
    // readEnd is 0.
    if (readEnd) countdown(this.x_time, readEnd, { format: time });
    else stopCountdown(this.x_time);
    this.x_noLingwu.visible = !isActive && !readEnd;
    this.x_isOver.visible = isAlltryOver;
    this.x_red.visible = getInstance('LeadingRoleService').getUpdateRed(method);
  }
  override touchTapHandler(): void {
    getInstance('LeadingRoleService').openMethod(this.data.id);
  }
}

/** A stage: its heading, and its methods in centred rows. */
class LeadingRoleViewList extends sceneItem('LeadingRole/LeadingRoleList')<readonly LeadingRoleInfo[]> {
  /**
   * Each method is kept beside its cell, because dataChange only places the cells and refresh
   * binds them later.
   */
  #cells: { cell: LeadingRoleItem; method: LeadingRoleInfo }[] = [];

  override dataChange(methods: readonly LeadingRoleInfo[]): void {
    const rows = gridRows(methods);
    this.x_stage.text = `${getInstance('LeadingRoleService').getStage(methods[0]?.config.stage)} ${T.JIE}`;
    // LeadingRoleUi stacks the stages by this height: two rows give 56 + 2 * 215 = 486.
    this.height = HEADING + rows.length * CELL.rowHeight;
    const step = CELL.width + CELL.gap;
    this.#cells = rows.flatMap((row, line) =>
      row.map((method, i) => {
        // No gap follows the last cell, so one is added back. At a width of 640, two cells leave
        // 640 - 410 + 12 = 242, and the row starts at 121.
        const left = (this.width - row.length * step + CELL.gap) / 2;
        const cell = this.addChild(new LeadingRoleItem());
        cell.pos(left + i * step, HEADING + line * CELL.rowHeight);
        return { cell, method };
      }),
    );
  }
  refresh(): void {
    for (const { cell, method } of this.#cells) cell.bindData(method);
  }
}

/** All methods of cultivation, stage by stage. */
export class LeadingRoleUi extends sceneView('LeadingRole/LeadingRole') {
  #stages: LeadingRoleViewList[] = [];

  override init(): void {
    // Read before the old stages go and set again after the panel's refresh, so that rebuilding
    // keeps the player's place.
    const scrolled = this.x_panel.vScrollBar.value;
    for (const stage of this.#stages) stage.destroy();
    let y = 0;
    this.#stages = groupedBy(getInstance('LeadingRoleService').roleInfoArr, (it) => it.config.stage).map((methods) => {
      const stage = this.x_panel.content.addChild(new LeadingRoleViewList());
      // Binding comes before the height is read, because dataChange sets it.
      stage.bindData(methods);
      stage.y = y;
      y += stage.height;
      return stage;
    });
    this.x_panel.refresh();
    this.x_panel.vScrollBar.value = scrolled;
    // The new cells have no data until this binds them.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(...EVENTS, MsgCMD.LEADINGROLE_OVER_ACTIVATION);
  }
  override recvMsg(): void {
    for (const stage of this.#stages) stage.refresh();
    this.x_red.visible = getInstance('LeadingRoleService').getOverRed();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_tips) showRules(T.TREE_RULES);
    else if (target === this.x_attributeBtn) showBonuses(bonusKind.tree);
    else if (target === this.x_gradeBtn) getInstance('ViewControl').addSmallPanel(makeView('LeadingRoleOverAdd'));
  }
}
registerView('LeadingRoleUi', LeadingRoleUi);
