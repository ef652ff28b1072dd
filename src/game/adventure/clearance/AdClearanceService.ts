import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData1 } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { refreshGuide } from '../../../ui/tools/guide.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import { ALL_CLEARED } from '../checkpoints.ts';

export type ClearanceRow = Readonly<Row<'checkpointAwardConfig'>>;

const RECRIVE = 32005;
/** Width of the full bar under the hub's icon. */
const BAR = 70;
/** Steps of the guide that point at the first row, with the `barrier` of the row that has to stand there. */
const GUIDED_BARRIERS: Readonly<Record<number, number>> = { [GuideCMD.GUID10210]: 150, [GuideCMD.GUID10150]: 40 };

/** The step of the guide that follows the claim. */
const TO_SUMMONS = 1;

const allRows = (): readonly ClearanceRow[] => Table.getAll('checkpointAwardConfig');

function isReached({ barrier }: ClearanceRow): boolean {
  const { level } = getInstance('AdService');
  return level === ALL_CLEARED || level > barrier;
}

/** Awards for having cleared so many checkpoints. */
export class AdClearanceService {
  /** The ids of the claimed rows. */
  receiveId: number[] = [];

  getMsgCall({ awardIdMsg }: Replies[1000212]): void {
    this.receiveId = idsIn(awardIdMsg);
    Message.send(MsgCMD.ADCLEARANCE_MSG);
  }

  receive(checkpointAwardId: number): void {
    SocketControl.send(RECRIVE, { checkpointAwardId }, this.receiveCall, this);
  }

  receiveCall({ award }: Replies[32005], { checkpointAwardId }: Requests[32005]): void {
    MaterilDataManager.add(award, USEIngotMsg.ADCLEARANCE_RECEIVE);
    this.receiveId.push(checkpointAwardId);
    Message.send(MsgCMD.ADCLEARANCE_RECEIVE);
    const guide = getInstance('PlotGuideService');
    if (guide.getGuidForce()) Message.send(MsgCMD.COST_TONGGUANPANEL);
    guide.changeTriggerByCMD(GuideCMD.GUID10150, trigger.guideOver);
    if (guide.getGuidIndex() === GuideCMD.GUID10210) guide.changeSpeed(TO_SUMMONS);
    refreshGuide();
  }

  getById(id: number): ClearanceRow | null {
    return allRows().find((row) => row.id === id) ?? null;
  }

  stateOf(row: ClearanceRow): ClaimState {
    return claimState(isReached(row), this.receiveId.includes(row.id));
  }

  /** The row at which the guide points comes first, the claimed ones last. */
  getArr(): ClearanceRow[] {
    const guided = GUIDED_BARRIERS[getInstance('PlotGuideService').getGuidIndex()];
    const rank = (row: ClearanceRow) => (this.stateOf(row) === 'claimed' ? 2 : row.barrier === guided ? 0 : 1);
    return [...allRows()].sort((a, b) => rank(a) - rank(b));
  }

  isShow(): boolean {
    return this.receiveId.length < allRows().length;
  }

  isCanReceive(id: number): boolean {
    const row = this.getById(id);
    return row !== null && this.stateOf(row) === 'claimable';
  }

  getRed(): boolean {
    return allRows().some((row) => this.stateOf(row) === 'claimable');
  }

  /** One of the awards that deserve a halo can be claimed. */
  showEffect(): boolean {
    const ids = ParseData1(getInstance('GameConfigControl').getVal('checkpoint_award_tips'));
    return ids.some((id) => this.isCanReceive(id));
  }

  // ---- what the hub advertises

  getShowConfig(): ClearanceRow | null {
    return allRows().find((row) => this.stateOf(row) !== 'claimed') ?? null;
  }

  /** How many checkpoints the advertised row takes beyond the row before it, and how many of them are cleared. */
  getProgress(): { num: number; max: number } | undefined {
    const row = this.getShowConfig();
    if (!row) return undefined;
    const from = this.getById(row.id - 1)?.barrier ?? 0;
    const max = row.barrier - from;
    return { num: isReached(row) ? max : Math.max(0, getInstance('AdService').getCleared() - from), max };
  }

  getCleImg1(): string {
    const row = this.getShowConfig();
    return row ? `image/CheckpointAward/${row.showMsg}` : '';
  }

  getCleImg3(): number {
    const { num = 0, max = 1 } = this.getProgress() ?? {};
    return (num / max) * BAR;
  }

  getCleLab1(): string {
    const progress = this.getProgress();
    if (!progress) return `0${T.GUAN}`;
    return progress.num < progress.max ? progress.max - progress.num + T.GUAN : T.LINGJIANGLI;
  }
}
register('AdClearanceService', AdClearanceService);
