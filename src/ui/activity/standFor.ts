import { getGameObj } from '../../core/registry.ts';
import { type BaseControl, hasRedDot } from '../BaseControl.ts';
import { controlOf, type Offer } from '../offers.ts';
import { isAnnounced } from './ActivityCMD.ts';
import type { ActivityMsg } from './ActivityMsg.ts';

/** What the server has announced, once the game's own package is there. */
export interface Announcements {
  /** Activities by the entrance that leads to them. */
  idInfo: Readonly<Record<number, readonly number[]>>;
  getMsgByAcitvityId(activityId: number): ActivityMsg | null | undefined;
}
export const announcements = (): Announcements | undefined =>
  getGameObj('AllActivityService') as Announcements | undefined;

const recordOf = (activityId: number | undefined): ActivityMsg | undefined =>
  activityId !== undefined && isAnnounced(activityId)
    ? (announcements()?.getMsgByAcitvityId(activityId) ?? undefined)
    : undefined;

/** One control serves all activities of its type. From now on it stands for this one. */
export function standFor(control: BaseControl, activityId: number | undefined): void {
  const record = recordOf(activityId);
  control.activityId = activityId;
  control.activityMsg = record;
}

type Question = (control: BaseControl) => boolean;

const askAbout = (it: Offer, activityId: number | undefined, ask: Question): boolean =>
  askAboutRun(it, activityId, recordOf(activityId), ask);

/** The runs that features are being asked about: an answer may ask for the run again. */
const underTest: ActivityMsg[] = [];
export const runUnderTest = (activityId: number): ActivityMsg | undefined =>
  underTest.findLast((run) => run.activityId === activityId);

/** Asks a feature about one run of its activities. The one that it shows at the moment stays the same. */
export function askAboutRun(
  it: Offer,
  activityId: number | undefined,
  run: ActivityMsg | undefined,
  ask: Question,
): boolean {
  const control = controlOf(it);
  const { activityId: shown, activityMsg } = control;
  control.activityId = activityId;
  control.activityMsg = run;
  if (run) underTest.push(run);
  try {
    return ask(control);
  } finally {
    if (run) underTest.pop();
    control.activityId = shown;
    control.activityMsg = activityMsg;
  }
}

/** Built-in activities always exist, the others while the server says so. */
const isRunning = ({ activityId, activityMsg }: BaseControl): boolean =>
  activityId === undefined || !isAnnounced(activityId) || activityMsg !== undefined;

export const mayOpen = (it: Offer, activityId: number | undefined): boolean =>
  askAbout(it, activityId, (control) => isRunning(control) && control.setOpenFun() && control.isCanOpen(false, true));

/** A run that is there has been asked whether the player may open it. */
export const hasRed = (it: Offer, activityId: number | undefined): boolean =>
  askAbout(it, activityId, (control) =>
    control.activityMsg ? control.redHandler(activityId) : isRunning(control) && hasRedDot(control, activityId),
  );
