/*
 * Draws the scrollable map with a node for each city that has a place, and around it the progress,
 * the action points, the output and the income ring. Two paths keep it current: messages run a
 * full redraw, which refreshes every node, and a timer runs upDate, which touches only the time,
 * the red dot and the ring. The full redraw ends in upDate, so both show the same income. The
 * nodes must be placed before the first redraw, since that one only refreshes nodes that exist.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { Drawing } from '../../../engine/Drawing.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FireCityMajorOne } from './FireCityMajorOne.ts';
import { materialIcon } from './materialIcon.ts';
import { CITY_SIZE, placeOf } from './positions.ts';
import { closingDays, material, points } from './settings.ts';

const TITLE = 'Activity/activity_title61.png';
/**
 * Both the radius of the mask and the distance of its centre from the ring's corner, so the two
 * must change together.
 */
const RING = 54;

const cities = () => getInstance2('FireCityService');
const income = () => getInstance2('FireCityTimeService');

/** The map of the beacon cities. */
export class FireCityMajor extends sceneView('Game2/FireCity/FireCityMajor') {
  /** Masks the ring that shows for how long the income has added up. */
  readonly #pie = new Drawing();
  /**
   * The angle last drawn. No real angle is negative, so -1 makes the first upDate draw the mask.
   */
  #shownAngle = -1;
  #cities: FireCityMajorOne[] = [];

  override init(): void {
    this.x_jingdu.parent!.addChild(this.#pie).pos(this.x_jingdu.x + RING, this.x_jingdu.y + RING);
    this.x_jingdu.mask = this.#pie;
    this.x_cityProgressTip.text = `${T.CHENGCHIJINDU}:`;
    this.x_buildOutTxt.text = `${T.CAILIAOCHANCHU}:`;
    this.x_buildOutTips.text = `/${T.XIAOSHI}`;
    this.x_actionTxt.text = `${T.XINGDONGLI}:`;
    this.x_actionTips.text = T.FIRECITY10;
    this.x_actionMyNum.text = `/${points.most()}`;
    this.x_buildOutIcon.skin = materialIcon();
    getInstance('NavStuffBarControl').setStuffData(TITLE, ['1:1:1', '2:1:1', material()]);
    this.#placeCities();
    const views = getInstance('ViewControl');
    onTap(this.x_incomeBox, () => views.addSmallPanel(makeView('FireCityIncome')));
    onTap(this.x_rankBtn, () => views.addSmallPanel(makeView('FireCityRank')));
    onTap(this.x_rankAwardBtn, () => views.addSmallPanel(makeView('FireCityRankAward')));
    onTap(this.x_storeBtn, () => views.addSmallPanel(makeView('FireCityStore')));
    onTap(this.x_ruleBtn, () => showRules(fillIn(T.FIRECITY_RULES, [closingDays()])));
    // Recounts the income before the first draw, because the service otherwise returns the hours
    // as they were last counted.
    income().getNewOneHour(cities().activityId ?? 0);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.FIRECITY_INCOME_SUCCESS,
      MsgCMD.FIRECITY_FIGHT,
      MsgCMD.FIRECITY_TIMERUSH,
      MsgCMD.FIRECITY_TIMEINTRUSH,
    );
    this.addMessage(MsgCMD.FIRECITY_SOCKETREFRESH, MsgCMD.FIRECITY_GETAWARD, MsgCMD.FIRECITY_GETMSG);
    TimeUtil.addTimer(this);
  }
  override recvMsg(): void {
    this.x_actionNum.text = cities().getActionPower();
    this.x_cityProgress.text = `${cities().getHasFightOver().size}/${Table.getAll('activityCityConfig').length}`;
    this.x_buildOutNum.text = cities().getBuildOutShow();
    for (const city of this.#cities) city.refresh();
    this.upDate();
  }

  /**
   * Destroys the former nodes first, so it can run again without leaving doubles on the map. A
   * city for which placeOf has no place is left out: the empty array vanishes in flatMap.
   */
  #placeCities(): void {
    for (const city of this.#cities) city.destroy();
    this.#cities = Table.getAll('activityCityConfig').flatMap((city, i) => {
      const place = placeOf(city.id);
      if (!place) return [];
      const node = this.x_bg.addChild(new FireCityMajorOne(city));
      node.name = `FireCityMajor${i}`;
      node.pos(...place);
      return node;
    });
    this.#scrollToNext();
  }
  /** Scrolls to the last chosen city, or else to the first that can be attacked. */
  #scrollToNext(): void {
    // getSelectId gives -1 when no city is chosen; the lookup then uses 0. Without a row for the
    // id, the first open city counts.
    const chosen = Table.get('activityCityConfig', Math.max(0, cities().getSelectId()));
    // The false keeps isCanFightById from showing a toast for each locked city that the search
    // passes.
    const open = Table.getAll('activityCityConfig').find(
      ({ id }) => !cities().isHasFightOver(id) && cities().isCanFightById(id, false),
    );
    // With no chosen and no open city, for instance when all are taken and none was chosen, the
    // map goes to city 1, and without a place for it to the corner.
    const [x, y] = placeOf((chosen ?? open)?.id ?? 1) ?? [0, 0];
    const { hScrollBar: across, vScrollBar: down, width, height } = this.x_panel;
    // Puts the middle of the city in the middle of the panel, within the range of the scroll bar.
    // If a city were 200 wide at x 500 in a panel of 600, the value would be 500 + (200 - 600) / 2
    // = 300.
    across.value = Math.min(across.max, Math.max(0, x + (CITY_SIZE - width) / 2));
    down.value = Math.min(down.max, Math.max(0, this.x_bg.y + y + (CITY_SIZE - height) / 2));
  }

  /** Called once a second. The ring of the income closes in steps of a hundredth. */
  upDate(): void {
    const accrued = income().getOnHookTime();
    const isWaiting = income().getOnHookRecordArr().length > 0;
    // Rounds down to whole hundredths before turning them into degrees. With 5 of 12 hours added
    // up, 41.67 becomes 41 and the angle 147.6.
    const angle = Math.min(360, Math.floor((accrued / income().getMaxTime()) * 100) * 3.6);
    this.x_time.text = time(accrued);
    this.x_red2.visible = isWaiting;
    // After the siege the ring stays only while there are hours to collect.
    this.x_jingdu.visible = angle > 0 && (isWaiting || cities().getIsInActivity());
    // Redrawing the mask is skipped while the angle is the same, which holds for most seconds.
    // What changes each second must be set above this line.
    if (angle === this.#shownAngle) return;
    this.#shownAngle = angle;
    this.#pie.clear();
    this.#pie.pie(0, 0, RING, 0, angle);
  }
}
registerView('FireCityMajor', FireCityMajor);

export class FireCityMajorControl extends BaseControl<FireCityMajor> {
  constructor() {
    super('FireCityMajor');
  }
}
register('FireCityMajorControl', FireCityMajorControl);
