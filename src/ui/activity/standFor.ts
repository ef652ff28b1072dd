import { getGameObj } from '../../core/registry.ts';
import { type BaseControl, hasRedDot } from '../BaseControl.ts';
import { controlOf, type Offer } from '../offers.ts';
import { isAnnounced } from './ActivityCMD.ts';
import type { ActivityMsg } from './ActivityMsg.ts';

/** What the server has announced, once the game's own package is there. */
export interface Announcements {
  /** The ids of activities, by the icon that leads to them. */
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

/** The runs that features are just being asked about. A feature that looks its run up meanwhile finds it here. */
const askedAbout: ActivityMsg[] = [];
export const runAskedAbout = (activityId: number): ActivityMsg | undefined =>
  askedAbout.findLast((run) => run.activityId === activityId);

/** Asks a feature about one of its activities. Afterwards it stands for the same activity as before. */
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
  if (run) askedAbout.push(run);
  try {
    return ask(control);
  } finally {
    if (run) askedAbout.pop();
    control.activityId = shown;
    control.activityMsg = activityMsg;
  }
}

/** Built-in activities always run, and others as long as the server announces them. */
const isRunning = ({ activityId, activityMsg }: BaseControl): boolean =>
  activityId === undefined || !isAnnounced(activityId) || activityMsg !== undefined;

export const mayOpen = (it: Offer, activityId: number | undefined): boolean =>
  askAbout(it, activityId, (control) => isRunning(control) && control.setOpenFun() && control.isCanOpen(false, true));

/** With a run, the feature isn't asked whether it may open: `recordOf` finds only runs that the player has unlocked. */
export const hasRed = (it: Offer, activityId: number | undefined): boolean =>
  askAbout(it, activityId, (control) =>
    control.activityMsg ? control.redHandler(activityId) : isRunning(control) && hasRedDot(control, activityId),
  );
