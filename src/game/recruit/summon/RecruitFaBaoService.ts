/*
 * Connects the talisman draw to its server commands and its odds table. A draw enters at
 * recruit(), waits in OrbDraw for the effect and leaves through send(); the replies go to the
 * handlers that OrbDraw provides.
 */
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Odds } from '../../common/odds.ts';
import { type Batch, batchOf, countOf, type Means } from '../draw/prices.ts';
import { costType, summonKind } from './kinds.ts';
import { OrbDraw } from './OrbDraw.ts';

const RECRUIT = 30150;
const RECRUIT_MSG = 30151;
const RECRUIT_JIFEN = 30152;

/** The talisman draw. */
export class RecruitFaBaoService extends OrbDraw {
  protected readonly kind = summonKind.talisman;

  getMsg(): void {
    SocketControl.fetch(RECRUIT_MSG, this.getMsgCall, this);
  }
  recruit(count: 1 | 10): void {
    this.prepare(batchOf(count));
  }
  protected send(batch: Batch, means: Means): void {
    const request = { extractNum: countOf(batch), costType: costType[means] };
    // The closure keeps the batch, which recruitCall() needs for the pop-up and the task count.
    SocketControl.send(RECRUIT, request, (reply) => this.recruitCall(reply, batch), this);
  }
  jiFenRecrit(): void {
    SocketControl.send(RECRUIT_JIFEN, {}, this.jiFenRecritCall, this);
  }
  getShowArr(): Odds[] {
    const rows = Table.getAll('talismanExtractConfig');
    // recruitShow serves as the share and type as the group, the shape that oddsOf() expects.
    return this.oddsOf(rows.map(({ award, recruitShow, type }) => ({ award, num: recruitShow, group: type })));
  }
}
register('RecruitFaBaoService', RecruitFaBaoService);
