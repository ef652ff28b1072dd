import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { checkCost } from '../../common/cost.ts';
import { type Prize, revealPrize } from '../../common/prize.ts';
import { HeroConfig, type HeroRow } from '../../hero/HeroConfig.ts';
import { cycleOf, drawsLeft, shownOf, USUAL_CYCLE } from './guarantee.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    START_WISHHERO_TWEEN: Prize;
  }
}

const FEATURE = 242;
const STATE = 31940;
const SELECT = 31941;
const CLAIM = 31942;
const DRAW = 31943;
const TIP_TOO_FEW = 21;
/** The `type` of the prizes that can be wished for. */
const CANDIDATE = 1;
const USUAL_COST = '60:5:1';

export const wishBatch = { one: 0, ten: 1 } as const;
export type WishBatch = (typeof wishBatch)[keyof typeof wishBatch];
const drawsIn = (batch: WishBatch): number => (batch === wishBatch.ten ? 10 : 1);

export type WishPrize = Readonly<Row<'activityWishRecruitConfig'>>;
export type WishTask = Readonly<Row<'activityWishAwardConfig'>>;
export interface NextTask {
  /** The task whose award comes next, or the last one if all are claimed; undefined if the run has no tasks. */
  info: WishTask | undefined;
  canAward: boolean;
  str1: string;
  /** Progress, as in "35/50". */
  str2: string;
}

/** The player wishes for a hero, who then comes at least once in so many draws. */
export class WishHeroService extends ActivityService<Replies[typeof STATE]> {
  constructor() {
    super(ActivityCMD.WISHHERO, 'WishHeroUi', FEATURE);
  }

  /** Asks the server for nothing, because the activity's push brings the state. */
  getMsg(): void {
    this.refreshRed();
    Message.send(MsgCMD.WISHHERO_TASK);
    Message.send(MsgCMD.WISHHERO);
    Message.send(MsgCMD.WISHHERO_SELECT);
  }
  /** The player's draws in this run. */
  getRecuitNum(activityId = this.activityId): number {
    return this.stateOf(activityId)?.wishCount ?? 0;
  }
  /** The cost of one draw. */
  getCost(): string {
    return textSetting('activity_wish_cost') || USUAL_COST;
  }

  // ---- the wish

  getSelectArr(): WishPrize[] {
    return this.rowsOf('activityWishRecruitConfig').filter(({ type }) => type === CANDIDATE);
  }
  getSelectInfo(activityId = this.activityId): WishPrize | undefined {
    const wish = this.stateOf(activityId)?.optionalId;
    return this.rowsOf('activityWishRecruitConfig', activityId).find(({ id }) => id === wish);
  }
  /** Whether a drawn thing is the wished one; a hero whom the player has already comes as shards. */
  isWish({ id, type, isWholeHero }: PropParsingTools): boolean {
    const wish = this.getSelectInfo();
    const [wishedId, wishedType] = ParseData(wish?.award)[0] ?? [];
    return wish?.isShow === 1 && id === wishedId && (type === wishedType || isWholeHero);
  }
  /** Chooses the wished hero. Returns false if the run is over. */
  select(optionalId: number): boolean {
    if (this.hasEnded()) return false;
    SocketControl.send(SELECT, { activityNum: this.activityId ?? 0, optionalId }, this.selectCall, this);
    return true;
  }
  selectCall({ optionalId }: Replies[typeof SELECT], { activityNum }: Requests[typeof SELECT]): void {
    this.setState(activityNum, { optionalId });
    Message.send(MsgCMD.WISHHERO_SELECT);
  }

  // ---- the page

  /** The prizes that float round the hero. */
  getShowArr(): WishPrize[] {
    return this.rowsOf('activityWishRecruitConfig').filter(({ isShow }) => isShow >= 1 && isShow <= 6);
  }
  /** After how many more draws the wished hero is certain. */
  getDrawsLeft(): number {
    const cycle = cycleOf(ParseData(textSetting('activity_wish_num')), this.getVersion());
    if (!cycle && this.runOf()) console.warn('activity_wish_num has no count for this run');
    return drawsLeft(this.getRecuitNum(), cycle ?? USUAL_CYCLE);
  }
  getShownHero(): HeroRow | undefined {
    const hero = shownOf(ParseData(textSetting('activity_wish_show')), this.getVersion(), (heroId) => {
      return HeroConfig.getByHeroId(heroId) ?? undefined;
    });
    if (!hero && this.runOf()) console.warn('activity_wish_show has no hero for this run');
    return hero;
  }

  // ---- drawing

  recruit(recruitType: WishBatch): void {
    if (!this.activityId) return;
    if (this.hasEnded()) return;
    if (!this.getSelectInfo()) {
      TipsControl.show(T.QINGXUANZE + T.XINYUANYINGXIONG);
      getInstance('ViewControl').addSmallPanel(makeView('WishHeroSelectUi'));
    } else if (checkCost(this.getCost(), { times: drawsIn(recruitType), tip: TIP_TOO_FEW })) {
      const request = { activityNum: this.activityId, recruitNum: drawsIn(recruitType), recruitType };
      SocketControl.send(DRAW, request, this.recruitCall, this);
    }
  }
  /** The award is credited at once. The effect and the pop-up only show it. */
  recruitCall({ cost, award }: Replies[typeof DRAW], { activityNum, recruitType }: Requests[typeof DRAW]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.WISH_HERO);
    if (!award) return;
    MaterilDataManager.add(award, USEIngotMsg.WISH_HERO, SILENT);
    const batch = recruitType as WishBatch;
    this.setState(activityNum, { wishCount: this.getRecuitNum(activityNum) + drawsIn(batch) });
    revealPrize(
      (noNext) => this.#showResult({ award, recruitType: batch, noNext }),
      (prize) => Message.send(MsgCMD.START_WISHHERO_TWEEN, prize),
    );
    Message.send(MsgCMD.WISHHERO_TASK);
  }
  /** Shows the result when the pearls have met, or when the page was closed before. Then `noNext` is set. */
  #showResult(result: { award: string; recruitType: WishBatch; noNext: boolean }): void {
    getInstance('ViewControl').addSmallPanel(makeView('WishHeroAwardUi', result));
    Message.send(MsgCMD.WISHHERO);
  }

  // ---- awards for the number of draws

  /** Whether an award isn't claimed yet, reached or not. */
  isCanAward(id: number, activityId = this.activityId): boolean {
    return !this.stateOf(activityId)?.awardSet.some((claimed) => Number(claimed) === id);
  }
  stateOfTask({ id, num }: WishTask): ClaimState {
    return claimState(this.getRecuitNum() >= num, !this.isCanAward(id));
  }
  /** The tasks; claimed ones come last. */
  getArr(activityId = this.activityId): WishTask[] {
    const tasks = this.rowsOf('activityWishAwardConfig', activityId);
    const isOpen = ({ id }: WishTask) => this.isCanAward(id, activityId);
    return [...tasks.filter(isOpen), ...tasks.filter((task) => !isOpen(task))];
  }
  getNextInfo(activityId = this.activityId): NextTask {
    const count = this.getRecuitNum(activityId);
    const tasks = this.getArr(activityId);
    const next = tasks.find(({ id }) => this.isCanAward(id, activityId));
    const info = next ?? tasks.at(-1);
    const canAward = next !== undefined && next.num <= count;
    const str2 = info ? `${count}/${info.num}` : '0/0';
    if (!next) return { info, canAward, str1: T.JIANGLIYILINGWAN, str2 };
    const str1 = canAward ? T.YOUJIANGLIKELINGQV : T.ZAIZHAOHUAN + (next.num - count) + T.CI + T.KEDE;
    return { info, canAward, str1, str2 };
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.getNextInfo(activityId).canAward;
  }

  claimTaskAward(task: WishTask): void {
    if (this.stateOfTask(task) === 'claimable') {
      SocketControl.send(CLAIM, { activityNum: this.activityId ?? 0, awardId: task.id }, this.awardCall, this);
    }
  }
  awardCall({ award }: Replies[typeof CLAIM], { activityNum, awardId }: Requests[typeof CLAIM]): void {
    MaterilDataManager.add(award, USEIngotMsg.ACTIVE_BOX);
    this.setState(activityNum, { awardSet: [...(this.stateOf(activityNum)?.awardSet ?? []), String(awardId)] });
    Message.send(MsgCMD.WISHHERO_TASK);
    Message.send(MsgCMD.WISHHERO);
  }
}
register('WishHeroService', WishHeroService);
