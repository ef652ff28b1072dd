import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Node } from '../../../engine/Node.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MaterilDataManager, silentForAssistant } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { Odds } from '../../common/odds.ts';
import { revealPrize } from '../../common/prize.ts';
import { settleDraw } from '../draw/awards.ts';
import { rarestFirst, shownOdds } from '../draw/odds.ts';
import { type Batch, numberFor, ONE } from '../draw/prices.ts';
import { CollectibleDraw } from './CollectibleDraw.ts';
import { collectibles, isSummonOpen, openSummons, type SummonKind, summonKind, summonOf } from './kinds.ts';
import type { RecruitMountUI } from './RecruitMountUI.ts';
import { SummonGifts } from './SummonGifts.ts';

const RECRUIT = 30910;
const RECRUIT_MSG = 30911;
export const MOUNT_DRAW = { normal: 1, points: 2 } as const;
/** The draws that put a red dot on the building. */
const SHOWN_IN_CITY = [summonKind.mount, summonKind.talisman, summonKind.relic, summonKind.warSoul];

export type MountForm = Readonly<Row<'mountHxConfig'>>;
interface Draw {
  type: (typeof MOUNT_DRAW)[keyof typeof MOUNT_DRAW];
  recruitType: Batch;
  isAgain: boolean;
}

/** The mount draw, and the state of the summon screen, which shows all draws. */
export class RecruitMountService extends CollectibleDraw {
  /** The kind on the summon screen; 0 while it is closed. Set before the screen opens, it chooses the tab. */
  index: SummonKind | 0 = 0;
  readonly gifts = new SummonGifts();
  protected readonly kind = summonKind.mount;

  constructor() {
    super();
    TimeUtil.pushZeroPointFunction(() => this.gifts.newDay(), this);
  }

  getMsg(): void {
    SocketControl.fetch(RECRUIT_MSG, this.getMsgCall, this);
  }
  getMsgCall({ freeTime, recruitIntegral }: Replies[typeof RECRUIT_MSG]): void {
    this.takeState({ freeTime, integral: recruitIntegral, specialAward: '' });
  }

  allRed(): boolean {
    return isSummonOpen(summonKind.mount) && SHOWN_IN_CITY.some((kind) => summonOf(kind).getRed());
  }

  /** `isAgain`: the draw is repeated from the pop-up that shows the last result. */
  recruit(type: Draw['type'], recruitType: Batch, isAgain: boolean): void {
    const go = () => this.#send({ type, recruitType, isAgain });
    if (type === MOUNT_DRAW.points) go();
    else this.pay(recruitType, go);
  }
  jiFenRecrit(): void {
    this.recruit(MOUNT_DRAW.points, ONE, false);
  }
  protected send(batch: Batch): void {
    this.#send({ type: MOUNT_DRAW.normal, recruitType: batch, isAgain: false });
  }
  /** The request doesn't say how it is paid: the server goes by the same rule as the screen. */
  #send(draw: Draw): void {
    SocketControl.send(RECRUIT, draw, (reply) => this.recruitCall(reply, draw), this);
  }

  recruitCall({ cost, award, freeTime, recruitIntegral }: Replies[typeof RECRUIT], draw: Draw): void {
    if (!award) return;
    const { type, recruitType, isAgain } = draw;
    this.integral = recruitIntegral || this.#pointsAfter(draw);
    if (type === MOUNT_DRAW.points) {
      MaterilDataManager.sub(cost, USEIngotMsg.RECRUIT_SUB);
      MaterilDataManager.add(award, USEIngotMsg.RECRUIT_ADD, silentForAssistant());
    } else {
      this.free_time = freeTime;
      settleDraw(cost, award);
      revealPrize(
        () => this.showResult(recruitType, award),
        (prize) => isAgain && Message.send(MsgCMD.RECRUIT_OK, { type, award, prize }),
      );
    }
    this.report(recruitType, award);
  }
  /** Works out the points when a reply leaves them out. */
  #pointsAfter({ type, recruitType }: Draw): number {
    const isForPoints = type === MOUNT_DRAW.points;
    console.warn(isForPoints ? '积分招募后端未返recruitIntegral字段' : '正常招募后端未返recruitIntegral字段');
    if (isForPoints) return this.integral - this.getPointsPrice().points;
    return this.integral + numberFor(collectibles[this.kind].earned, recruitType);
  }

  getShowArr(): Odds[] {
    return rarestFirst(shownOdds(Table.getAll('recruitMountConfig'), (row) => row.recruitShow));
  }
  /** The mounts of the showcase. */
  getConfigArr(): MountForm[] {
    const shown = ParseData1(textSetting('recruit_mount_show'));
    return Table.getAll('mountHxConfig').filter(({ id }) => shown.includes(id));
  }
}
register('RecruitMountService', RecruitMountService);

/** Opens the summon screen: `addPanel('RecruitMountControl', summonKind.relic)`, or without a kind on its first tab. */
export class RecruitMountControl extends BaseControl<RecruitMountUI> {
  constructor() {
    super('RecruitMountUI');
  }
  override isCanOpen(isTip = false): boolean {
    return openSummons().length > 0 || isSummonOpen(summonKind.talisman, isTip);
  }
  /** A way may lead to one summon while only others are unlocked. */
  override openView(parent: Node, kind?: SummonKind): boolean {
    return (!kind || isSummonOpen(kind, true)) && super.openView(parent, kind);
  }
}
register('RecruitMountControl', RecruitMountControl);
