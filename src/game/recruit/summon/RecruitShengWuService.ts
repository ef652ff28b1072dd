/*
 * Sends the relic summon's requests and hands their replies to inherited handlers. A draw starts
 * at `recruit`, which passes the batch to `prepare` of the base class; `send` then tells the
 * server the batch and the means of payment, and the reply goes to `recruitCall`. The state and
 * the points draw have commands of their own. `luckNotice` stands apart from that path: it turns
 * an award text into table rows and announces the notable ones.
 */
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies } from '../../../schema/types.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { costItems } from '../../common/cost.ts';
import type { Odds } from '../../common/odds.ts';
import { announceDraw } from '../draw/news.ts';
import type { Batch, Means } from '../draw/prices.ts';
import { costType, summonKind } from './kinds.ts';
import { OrbDraw } from './OrbDraw.ts';

const RECRUIT = 31005;
const RECRUIT_JIFEN = 31006;
const RECRUIT_MSG = 31008;
export const RELIC_NEWS = 888986;
const NEWSWORTHY_QUALITIES = [3, 4];

/** The relic draw. */
export class RecruitShengWuService extends OrbDraw {
  protected readonly kind = summonKind.relic;

  getMsg(): void {
    SocketControl.fetch(RECRUIT_MSG, this.getMsgCall, this);
  }
  recruit(batch: Batch): void {
    this.prepare(batch);
  }
  /**
   * `means` is a key of `costType`, so a free draw goes out as type 3 and one for an item as type
   * 2. The closure keeps the batch, which `recruitCall` needs beside the reply.
   */
  protected send(batch: Batch, means: Means): void {
    const request = { recruitType: batch, type: costType[means] };
    SocketControl.send(RECRUIT, request, (reply) => this.recruitCall(reply, batch), this);
  }
  jiFenRecrit(): void {
    SocketControl.send(RECRUIT_JIFEN, {}, this.jiFenRecritCall, this);
  }
  getShowArr(): Odds[] {
    const rows = Table.getAll('recruitArtifactConfig');
    return this.oddsOf(rows.map(({ award, recruitShow, typeRace }) => ({ award, num: recruitShow, group: typeRace })));
  }

  /** Somebody has drawn notable relics. */
  luckNotice({ model }: Replies[typeof RELIC_NEWS]): void {
    if (!model) return;
    // Another item yields `false` and a relic without a table row `undefined`; `|| []` makes both
    // an empty list, which `flatMap` drops. The quality below is thus read from real rows.
    const relics = costItems(model.award).flatMap(
      ({ id, type }) => (type === itemType.relic && Table.get('artifactConfig', id)) || [],
    );
    const notable = relics.filter(({ quality }) => NEWSWORTHY_QUALITIES.includes(quality));
    // `notable` may be empty here, when no drawn relic has quality 3 or 4.
    announceDraw(model.name, T.SHENGWUZHAOHUAN, T.ARTIFACT_LAB10, notable);
  }
}
register('RecruitShengWuService', RecruitShengWuService);
