/*
 * Keeps what the server tells about the week's contest and answers questions about it: who holds
 * which post, how many stars the player has, which awards and likes are left, and what his defence
 * is. The counters in `today` are renewed with each new day, the contents of `season` only with a
 * new week. Likes and claims are checked here before they are sent, and the handler of the reply
 * stores the new values before it sends the message on which the views redraw.
 */
import type { Begun } from '../../../core/calendar.ts';
import { getStorage, setStorage } from '../../../core/edition.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { DeployInfo, PostFightModel, PostFightModelMap, Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, silentForAssistant } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { lineupString } from '../../lineup/record.ts';
import { colouredLine } from '../../social/notice/colouredLine.ts';
import { NoticeView } from '../../social/notice/NoticeView.ts';
import { affairType } from '../../task/assistant/affairs.ts';
import { weekLeft } from '../week.ts';
import type { StarAward } from './rules.ts';

const ZAN = 33653;
const AWARD = 33659;

export const POSTS_FEATURE = 64;
export const PODIUM_POSTS = [1, 2, 3] as const;
/** Under this key the device keeps the weekday on which the podium last showed. */
const PODIUM_SHOWN = 'OfficePost';

const newDay = () => ({
  /** Free tries used, tries bought, and bought ones used. */
  freeCount: 0,
  buyNum: 0,
  consumeBuyCount: 0,
  /** Likes given, and to whom. */
  userSupportNum: 0,
  userSupportRecord: '',
});
/**
 * A function, so that each season gets Maps of its own; a shared constant would carry the old
 * stars into the new week.
 */
const newSeason = () => ({
  awardRecord: '',
  /** The player's stars and the holders, by post. */
  stars: new Map<number, number>(),
  holders: new Map<number, PostFightModel>(),
  deployModel: undefined as DeployInfo | undefined,
});

/** The first layer of `OfficePostService`: the week's holders, stars and awards, the day's likes, the defence. */
export class PostSeason {
  protected readonly today = playerData(newDay);
  protected readonly season = playerData(newSeason);

  constructor() {
    TimeUtil.pushZeroPointFunction(this.zeroMsg, this);
  }

  msgCall(state: Replies[1000318]): void {
    const { season, today } = this;
    const { postStarRecord, deployModel } = state;
    // The keys are turned into numbers because `starsAt` looks them up by number, and a Map
    // doesn't match the text "3" with 3. An empty list leaves the known stars alone.
    if (postStarRecord.length) season.stars = new Map(postStarRecord.map((it) => [Number(it.key), Number(it.value)]));
    season.awardRecord = state.awardRecord;
    today.userSupportNum = state.userSupportNum;
    if (state.userSupportRecord) today.userSupportRecord = state.userSupportRecord;
    // Goes through the setter, so that `HeroService` learns of the line-up as well.
    if (deployModel) this.setDefenseMsg(deployModel);
    this.fightModel(state);
    // Must follow `fightModel`, because the podium is shown only if one of its holders is known.
    this.#presentPodium();
  }
  /** Shows the podium once a day, unless nobody stands on it. */
  #presentPodium(): void {
    const weekday = TimeUtil.getWeek();
    if (!getInstance('OpenService').isCanOpen(POSTS_FEATURE, false) || Number(getStorage(PODIUM_SHOWN)) === weekday)
      return;
    // Leaves before the weekday is stored, so an empty podium doesn't use up the day's showing.
    if (!PODIUM_POSTS.some((id) => this.getPlayerByGz(id))) return;
    getInstance('ViewControl').addInTurn(() => makeView('OfficePostSource'));
    setStorage(PODIUM_SHOWN, String(weekday));
  }
  zeroMsg({ weeks }: Begun): void {
    Object.assign(this.today, newDay());
    // The season outlasts the day: stars, holders, awards and defence are dropped only if `weeks`
    // isn't 0.
    if (weeks) this.#renewSeason();
    Message.send(MsgCMD.OFFICEPOST_GETMSG);
  }
  #renewSeason(): void {
    Object.assign(this.season, newSeason());
    // The defence in `season` is gone by now, so `HeroService` must be told as well; otherwise its
    // heroes would still count as defenders.
    getInstance('HeroService').setDefendDmbl(HeroDmblCMD.HEROFJGZZD, '');
  }
  getOverTime(): number {
    return TimeUtil.now() + weekLeft();
  }

  // ---- holders

  fightModel({ fightModelMap }: { fightModelMap: readonly PostFightModelMap[] }): void {
    // Posts without a holder are left out, so a lookup gives undefined for them.
    const held = fightModelMap.flatMap(({ key, postFightModel: it }) => (it ? [[Number(key), it] as const] : []));
    // A Map keeps the order in which entries go in, so sorting here puts post 1 first for whoever
    // iterates. The whole Map is replaced, so a holder who isn't in the reply is gone.
    this.season.holders = new Map(held.sort(([a], [b]) => a - b));
    Message.send(MsgCMD.OFFICEPOST_GETMSG);
  }
  /** The holders by post, that of the highest post first. */
  get fightModelMap(): ReadonlyMap<number, Readonly<PostFightModel>> {
    return this.season.holders;
  }
  getPlayerByGz(postId: number): Readonly<PostFightModel> | undefined {
    return this.season.holders.get(postId);
  }
  createNotice({ text: name }: Replies[200024]): void {
    NoticeView.refresh(colouredLine([{ player: `${name} ` }, T.OFFICEPOST9], 'bar'));
  }

  // ---- likes

  get likesLeft(): number {
    // Doesn't fall below 0, even if more likes are recorded than the setting allows.
    return Math.max(0, numberSetting('post_war_max') - this.today.userSupportNum);
  }
  isZan(): boolean {
    return this.likesLeft > 0;
  }
  isZanPlayer(userId: number): boolean {
    return idsIn(this.today.userSupportRecord).includes(userId);
  }
  /** Why the player can't like somebody; "" if he can. */
  likeRefusal(userId: number): string {
    // The order decides which reason is told: first the player himself, then the day's limit, then
    // a repeated like.
    if (userId === getInstance('UserDataModel').user_id) return T.OFFICEPOST20;
    if (!this.isZan()) return T.OFFICEPOST11;
    return this.isZanPlayer(userId) ? T.OFFICEPOST12 : '';
  }
  zan(targetUserId: number, isTips = true): void {
    const refusal = this.likeRefusal(targetUserId);
    if (!refusal) SocketControl.send(ZAN, { targetUserId }, this.zanCall, this);
    else if (isTips) TipsControl.show(refusal);
  }
  zanCall(reply: Replies[typeof ZAN], { targetUserId }: Requests[typeof ZAN]): void {
    const { award, userSupportNum, userSupportRecord, supportNum } = reply;
    Object.assign(this.today, { userSupportNum, userSupportRecord });
    // Doesn't stop at the first match, so a player found at more than one post gets the new number
    // at each.
    for (const holder of this.season.holders.values())
      if (holder.userId === targetUserId) holder.supportNum = supportNum;
    MaterilDataManager.add(award, USEIngotMsg.OFFICEPOST_ZAN_ADD, silentForAssistant());
    Message.send(MsgCMD.OFFICEPOST_ZAN);
    Message.send(MsgCMD.MAID_TRANS_JKOK, { award, type: affairType.postLike });
  }

  // ---- stars

  starsAt(postId: number): number {
    return this.season.stars.get(postId) ?? 0;
  }
  getTotleStar(): number {
    return [...this.season.stars.values()].reduce((sum, stars) => sum + stars, 0);
  }
  /**
   * Adds up the highest difficulty of each post, not the sum of its rows: a post with the
   * difficulties 1, 2 and 3 gives 3 stars, and seven such posts give 21.
   */
  getMaxStar(): number {
    const most = new Map<number, number>();
    for (const { level_id: post, difficulty } of Table.getAll('postDifficultyConfig')) {
      most.set(post, Math.max(most.get(post) ?? 0, difficulty));
    }
    return [...most.values()].reduce((sum, stars) => sum + stars, 0);
  }
  isReceivedAward(awardId: number): boolean {
    return idsIn(this.season.awardRecord).includes(awardId);
  }
  awardState({ id, starNum }: StarAward): ClaimState {
    return claimState(this.getTotleStar() >= starNum, this.isReceivedAward(id));
  }
  /** The awards for stars, the claimed ones last. */
  getAward(): StarAward[] {
    const order = ({ id }: StarAward) => Number(this.isReceivedAward(id));
    // The sort is stable and makes a copy, so the table stays as it is and equal awards keep its
    // order: with only the first of three claimed, the result is 2, 3, 1.
    return Table.getAll('postAwardConfig').toSorted((a, b) => order(a) - order(b));
  }
  /** The first award that the player hasn't got, or the last. */
  getMaxStarShow(): StarAward | undefined {
    const awards = Table.getAll('postAwardConfig');
    // Differs from `getNextStarInfo`: an award that is reached but still waits to be claimed can
    // be returned here, while there it is passed over for one that needs more stars. With an empty
    // table, both give undefined.
    return awards.find((it) => this.awardState(it) !== 'claimed') ?? awards.at(-1);
  }
  /** The first award that needs more stars, or the last. */
  getNextStarInfo(): StarAward | undefined {
    const awards = Table.getAll('postAwardConfig');
    // Relies on the table's rows rising by stars; otherwise this could pass over a nearer goal
    // that stands further down.
    return awards.find(({ starNum }) => starNum > this.getTotleStar()) ?? awards.at(-1);
  }
  redHandler(): boolean {
    return Table.getAll('postAwardConfig').some((it) => this.awardState(it) === 'claimable');
  }
  award(awardId: number): void {
    const row = Table.get('postAwardConfig', awardId);
    // An unknown id is ignored without a tip.
    if (!row) return;
    const state = this.awardState(row);
    if (state === 'claimable') SocketControl.send(AWARD, { awardId }, this.awardCall, this);
    else TipsControl.show(state === 'claimed' ? T.OFFICEPOST22 : T.OFFICEPOST23);
  }
  awardCall({ award, awardRecord }: Replies[typeof AWARD]): void {
    // Stored before the message and the refresh, because `redHandler` and the awards' states
    // depend on it.
    this.season.awardRecord = awardRecord;
    MaterilDataManager.add(award, USEIngotMsg.OFFICEPOST_AWARD_ADD);
    Message.send(MsgCMD.OFFICEPOST_GET_AWARD);
    getInstance('PanelControl').refreshRed();
  }

  // ---- the defence

  get deployModel(): DeployInfo | undefined {
    return this.season.deployModel;
  }
  /** `HeroService` hears of the line-up, too, because its heroes can't be turned into shards. */
  setDefenseMsg(record: DeployInfo): void {
    this.season.deployModel = record;
    getInstance('HeroService').setDefendDmbl(HeroDmblCMD.HEROFJGZZD, lineupString(record));
  }
}
