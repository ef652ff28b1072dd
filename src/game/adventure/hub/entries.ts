/** The ways from the idle map to other features. Those that are closed or have nothing left are hidden. */
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import type { Node } from '../../../engine/Node.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { hasRedDot } from '../../../ui/BaseControl.ts';
import { controlOf } from '../../../ui/offers.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { goTo, isPlaceOpen, isWaitingAt, openActivity } from '../../city/places.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { costItems } from '../../common/cost.ts';
import type { Hub } from './nodes.ts';

const FEATURE = { secretRealm: 6, serverAward: 263 } as const;
const DISPATCH_TICKET = 9;
/**
 * Widths of the two bars when full.
 */
const BAR = { dispatch: 70, realm: 104 } as const;
/** The dispatch button stands in the corner once the clearance awards have left it. */
const DISPATCH_X = { corner: 620, beside: 532 } as const;
/** The places of the column on the right, which closes up. */
const COLUMN_Y = [232, 350, 460];

/** Room on the task's plate beside its words. */
const TASK_MARGINS = 54;

const isOpen = (feature: number): boolean => getInstance('OpenService').isCanOpen(feature, false);

/**
 * Pairs each node with what a tap on it does. The view control is looked up at the tap, not when
 * the list is built.
 */
export function entryTaps(hub: Hub): [Node, () => void][] {
  const views = () => getInstance('ViewControl');
  return [
    [hub.x_cleImg1, () => views().addPanel('AdClearanceControl')],
    [hub.x_bountyBtn, () => goTo('dispatch')],
    [hub.x_taskBtn, () => goTo('tasks')],
    [hub.x_taskBgImg, () => goTo('tasks')],
    [hub.x_onlineImg, () => goTo('onlineRewards')],
    [hub.x_qmBtn, () => openActivity(ActivityCMD.QUANMINAWARD)],
    [hub.x_secretMax, () => goTo('trials')],
    [hub.x_leadBg, () => views().addPanel('LeadRealmControl')],
  ];
}

/**
 * Two steps depend on earlier ones: the dispatch button is placed by whether the clearance box is
 * visible, and the column closes up around the online box, so both boxes have to be settled first.
 */
export function showEntries(hub: Hub): void {
  clearanceRefresh(hub);
  bountyRefensh(hub);
  taskText(hub);
  leadRealRush(hub);
  onlineRefresh(hub);
  showColumn(hub);
}

/** Refreshes the red dots that the clock alone can bring, such as that of a finished mission or a full chest. */
export function refreshClockDots(hub: Hub): void {
  hub.x_bountyRed.visible = isWaitingAt('dispatch');
  hub.x_taskRed.visible = isWaitingAt('tasks');
  hub.x_leadRed.visible = getInstance('LeadRealmService').getRedPoint();
  // The online box may have come or gone since the last full refresh, so the column is laid out
  // anew.
  showColumn(hub);
}

function clearanceRefresh(hub: Hub): void {
  const clearance = getInstance('AdClearanceService');
  const progress = clearance.getProgress();
  hub.x_cleBox.visible = progress !== undefined;
  // The box is hidden by now, so its old texts and pictures can stay.
  if (!progress) return;
  hub.x_cleImg1.skin = clearance.getCleImg1();
  hub.x_cleImg3.width = clearance.getCleImg3();
  hub.x_cleNum.text = `${progress.num}/${progress.max}`;
  hub.x_cleLab1.text = clearance.getCleLab1();
  // The second label is dropped when the first one reads exactly as this text, so the comparison
  // depends on the service using the same entry.
  hub.x_cleLab2.visible = hub.x_cleLab1.text !== T.LINGJIANGLI;
  hub.x_cleRed.visible = clearance.getRed();
}

function bountyRefensh(hub: Hub): void {
  const most = getInstance('BountyService').getBountyMax();
  // Tickets above the maximum are cut off, in the number as well as in the bar: 25 tickets with a
  // maximum of 10 show as 10 and a full bar.
  const tickets = Math.min(getInstance('UserDataModel').getCurrencyNum(DISPATCH_TICKET), most);
  hub.x_bountyBox.visible = isPlaceOpen('dispatch');
  hub.x_bountyBox.x = hub.x_cleBox.visible ? DISPATCH_X.beside : DISPATCH_X.corner;
  hub.x_bountyNum.text = digitalConversion(tickets);
  // Rounding up keeps a small stock visible: 1 ticket of 20 gives 3.5, so 4 units of 70.
  hub.x_bountyImg2.width = Math.ceil((tickets / most) * BAR.dispatch);
  hub.x_bountyRed.visible = isWaitingAt('dispatch');
}

function taskText(hub: Hub): void {
  const { config, isComplete, now_num, target } = getInstance('TaskService').taskMain;
  hub.x_taskBox.visible = isPlaceOpen('tasks');
  hub.x_taskRed.visible = isWaitingAt('tasks');
  // Only the plate and its words go when there is no main task; the task button depends on whether
  // the place is open.
  hub.x_taskBgImg.visible = hub.x_taskInfo.visible = config !== null;
  if (!config) return;
  const isEntering = config.taskCondition === TaskDataMsg.SECERT_CLASS;
  // This kind of task counts as 0 or 1 of 1, by completion alone. Others are held between 0 and
  // the target, so 7 of 5 shows as 5/5.
  const [now, need] = isEntering ? [Number(isComplete), 1] : [Math.max(0, Math.min(now_num, target)), target];
  hub.x_taskInfoLab1.text = config.name;
  hub.x_taskInfoLab2.text = `(${isComplete ? T.WANCHENG : `${digitalConversion(now)}/${digitalConversion(need)}`})`;
  // The colour follows the numbers, while the words above follow `isComplete`.
  paintEnough(hub.x_taskInfoLab2, now >= need);
  // The plate is fitted to its words, so both labels must have their text before their widths are
  // read.
  hub.x_taskBgImg.width = hub.x_taskInfoLab1.width + hub.x_taskInfoLab2.width + TASK_MARGINS;
}

/** Shows when the next award for time online is ready. It is called each second, too. */
export function onlineRefresh(hub: Hub): void {
  const { awardInfo, needTime } = getInstance('OnlineRewardsService');
  hub.x_onlineBox.visible = awardInfo !== undefined;
  if (!awardInfo) return;
  hub.x_onlineRed.visible = needTime <= 0;
  // `needTime` counts seconds, and the formatter is given milliseconds.
  hub.x_onlineTime.text = needTime > 0 ? time(needTime * 1000) : T.AD_CLAIMABLE;
  // Only the first item of the award lends its icon.
  hub.x_onlineRewards.skin = costItems(awardInfo.award)[0]?.icon ?? '';
}

function leadRealRush(hub: Hub): void {
  const realm = getInstance('LeadRealmService');
  // A closed feature and a missing row both end up as undefined and hide the box alike.
  const row = getInstance('LeadRealmControl').isCanOpen() ? realm.getLeadDataByLv() : undefined;
  hub.x_leadBox.visible = row !== undefined;
  if (!row) return;
  const { speed, maxNum } = realm.getTaskSpeed();
  hub.x_leadSpeedLab.text = `${speed}/${maxNum}`;
  // 0 / 0 would be NaN, which `|| 0` turns into an empty bar, and `min` stops an overfull one.
  // With 3 of 4 the bar is 78 wide.
  hub.x_leadSpeed.width = BAR.realm * Math.min(1, speed / maxNum || 0);
  // `showAward` fills the award node and also returns the name used here.
  hub.x_leadName.text = showAward(hub.x_leadAward, row.award).name;
  hub.x_leadRed.visible = realm.getRedPoint();
}

function showColumn(hub: Hub): void {
  const serverAward = getInstance('ActivityControl').allSmallActivity.get(ActivityCMD.QUANMINAWARD);
  hub.x_qmBox.visible = serverAward !== undefined && isOpen(FEATURE.serverAward);
  // The control is looked up only if the activity exists, as there is nothing to ask for a red dot
  // otherwise.
  hub.x_qmRed.visible = serverAward !== undefined && hasRedDot(controlOf(serverAward));
  hub.x_secretMax.visible = isOpen(FEATURE.secretRealm) && getInstance('SecretService').getAwradIcon() === '4jieduan';
  // The order of this list is the order from top to bottom. If the online box is hidden, the other
  // two move up to 232 and 350. An entry added here also needs a place in `COLUMN_Y`.
  const shown = [hub.x_onlineBox, hub.x_qmBox, hub.x_secretMax].filter(({ visible }) => visible);
  for (const [i, entry] of shown.entries()) entry.y = COLUMN_Y[i]!;
}
