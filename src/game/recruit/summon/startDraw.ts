/*
 * Passes a tap on a draw button to the summon it belongs to, then tells the plot guide about it.
 * The table of starters evens out the differences between the services, some of which take the
 * batch and others the number of draws.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import { type Batch, countOf } from '../draw/prices.ts';
import type { SummonKind } from './kinds.ts';
import { MOUNT_DRAW } from './RecruitMountService.ts';

/**
 * `isAgain` reaches the mounts alone; the other starters ignore it.
 */
const starts: Record<SummonKind, (batch: Batch, isAgain: boolean) => void> = {
  1: (batch, isAgain) => getInstance('RecruitMountService').recruit(MOUNT_DRAW.normal, batch, isAgain),
  3: (batch) => getInstance('RecruitFaBaoService').recruit(countOf(batch)),
  4: (batch) => getInstance('RecruitShengWuService').recruit(batch),
  5: (batch) => getInstance('RecruitZiNvService').recruit(batch),
  // Goes out as a message, so a draw needs a listener for it.
  6: (batch) => Message.send(MsgCMD.ANTIHEAVENWARSOULRECORD_AGAIN, batch),
  7: (batch) => getInstance('ApplianceZhaoMuService').recruit(countOf(batch)),
};

/** What the draw buttons of the summon screen and of its result do. */
export function startDraw(kind: SummonKind, batch: Batch, isAgain = false): void {
  starts[kind](batch, isAgain);
  // Runs as soon as the starter returns, without waiting for the server's reply.
  getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID10211, trigger.guideOver);
}
