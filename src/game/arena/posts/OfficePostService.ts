/*
 * Runs the fights for the official posts and what surrounds them: counting and buying tries,
 * asking who defends a post, and the reports of past fights. A fight goes through `choose`, which
 * remembers it while the line-up is set, `enterFight`, which asks the server to begin, and
 * `fightCall`, which starts it on the device; `challenge` then reports the result, and its reply
 * updates stars and tries. The day's counters and the season's stars come from `PostSeason`. New
 * numbers are stored before a message goes out, so that open views redraw with them.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { PostReportInfo, Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { groupsIn } from '../../battle/core/Rulebook.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { timesPayable } from '../../common/cost.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { buyTries, isUnsettled } from '../../common/tries.ts';
import { whileHere } from '../../common/whileHere.ts';
import { ArenaEmenyInfo } from '../rival/ArenaEmenyInfo.ts';
import { PostSeason } from './PostSeason.ts';
import { bonusesOf, type Guard, HOLDER, strengthened } from './rules.ts';
import { readWarReport } from './warReport.ts';

const FIGHT_INFO = 33654;
const START_FIGHT = 33655;
const FIGHT = 33656;
const BUYCOUNT = 33657;
const WARREPORT = 33658;
const WARREPORTINFO = 33660;

const against = { guards: 1, holder: 2 } as const;

interface Challenge {
  postId: number;
  /** A row of `postDifficultyConfig`, or `HOLDER`. */
  difficulty: number;
}

const fights = () => getInstance('FightControl');
const views = () => getInstance('ViewControl');
const price = (): string => getInstance('GameConfigControl').getVal('post_war_cost');

/** A weekly contest for seven official posts: their guards give stars, and whoever beats a holder takes his post. */
export class OfficePostService extends PostSeason {
  readonly #state = playerData(() => ({
    /** The fight for which the player sets his line-up. */
    chosen: undefined as Challenge | undefined,
    /** The fight that runs, or else the last one. */
    tempFight: undefined as Challenge | undefined,
    lastStar: 0,
  }));

  /** The star total before the last fight. */
  get lastStar(): number {
    return this.#state.lastStar;
  }

  /** The last fight was for a post, not for its stars. */
  get wasForPost(): boolean {
    // Stays true after the fight has ended, as `tempFight` is replaced only when the next one
    // begins.
    return this.#state.tempFight?.difficulty === HOLDER;
  }

  // ---- tries

  getSyNum(): number {
    const { freeCount, buyNum, consumeBuyCount } = this.today;
    // Free tries left plus bought ones left: with 5 free, 3 used, 2 bought and 1 of those used, 5
    // - 3 + 1 = 3. With nothing bought, `buyNum &&` yields 0, so that `consumeBuyCount` can't
    // change the sum.
    return Math.max(0, numberSetting('post_war_num') - freeCount + (buyNum && buyNum - consumeBuyCount));
  }
  getSyBuyNum(): number {
    // The smaller of what the limit still allows and what the player can pay for. With a limit of
    // 10, 8 bought and money for 5, it is 2.
    return Math.max(0, Math.min(numberSetting('post_war_cost_max') - this.today.buyNum, timesPayable(price())));
  }
  numView(): void {
    const [bought, limit] = [this.today.buyNum, numberSetting('post_war_cost_max')];
    if (!this.getSyBuyNum()) TipsControl.show(T.POST_NO_PURCHASE);
    else buyTries({ left: this.getSyNum(), bought, limit, price: price(), buy: (count) => this.buyNumCount(count) });
  }
  buyNumCount(buyNum: number): void {
    SocketControl.send(BUYCOUNT, { buyNum }, this.buyNumCall, this);
  }
  buyNumCall({ cost, buyCount }: Replies[typeof BUYCOUNT]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.OFFICEPOST_SUB);
    // `buyCount` is the day's total and not an addition, so it replaces the old number; 0 leaves
    // that as it was.
    if (buyCount > 0) this.today.buyNum = buyCount;
    Message.send(MsgCMD.OFFICEPOST_BUYFIGHTCOUNT);
  }

  // ---- who defends a post

  fightInfo(dutyId: number): void {
    SocketControl.send(FIGHT_INFO, { dutyId }, this.fightInfoCall, this);
  }
  fightInfoCall(reply: Replies[typeof FIGHT_INFO], { dutyId }: Requests[typeof FIGHT_INFO]): void {
    const { freeNum: freeCount, buyNum, consumeBuyCount, heroList, fightNum } = reply;
    const config = Table.get('postConfig', dutyId);
    Object.assign(this.today, { freeCount, buyNum, consumeBuyCount });
    if (config) views().addSmallPanel(makeView('OfficePostGuard', { config, heroList, fightNum }));
  }
  /** A post's guards by their places in the line-up. Without `postId`, the post of the running fight. */
  getNpcByStar(difficulty: number, postId = this.#state.tempFight?.postId ?? 0): Record<number, Guard> | undefined {
    const post = Table.get('postConfig', postId);
    if (!post) return undefined;
    // In the fight for the post itself, the guards get the post's bonuses but no factors of a
    // difficulty.
    const factors = difficulty === HOLDER ? null : Table.get('postDifficultyConfig', difficulty);
    const guards = groupsIn(post.npc).flatMap(([id = 0, position = 0]) => {
      const guard = Table.get('postNpcConfig', id);
      // A guard's id that the table doesn't know is dropped. If two guards share a position, the
      // later one replaces the earlier in `Object.fromEntries`.
      return guard ? [[position, strengthened(guard, bonusesOf(post), factors)] as const] : [];
    });
    return Object.fromEntries(guards);
  }

  // ---- a fight

  /** Opens the line-up for a fight. */
  choose(difficulty: number, postId: number): void {
    if (!this.#mayFight(postId)) return;
    views().removeSmallPanel();
    getInstance('FightDmblService').openDmblView(HeroDmblCMD.GZZDATTACK);
    // Nothing is sent to start the fight yet; `enterFight` picks this up later.
    this.#state.chosen = { postId, difficulty };
  }
  enterFight(): void {
    const { chosen } = this.#state;
    if (chosen) this.fight(chosen.difficulty, chosen.postId);
  }
  /** Whether the player may fight for the post. If not, he is told why, or shown his fight that still runs. */
  #mayFight(postId: number): boolean {
    // An unsettled fight comes first, before the tries are counted, so that the player gets back
    // to it even with none left.
    if (isUnsettled(FightCMD.OFFICEPOST, FIGHT)) fights().openFight(FightCMD.OFFICEPOST);
    else if (this.getSyNum() <= 0) TipsControl.show(T.OFFICEPOST19);
    else if (this.getPlayerByGz(postId)?.userId === getInstance('UserDataModel').user_id) {
      TipsControl.show(T.OFFICEPOST10);
    } else return true;
    return false;
  }

  fight(propertyId: number, dutyId: number): void {
    // Asked again, because tries and holder may have changed while the line-up was open.
    if (!this.#mayFight(dutyId)) return;
    const type = propertyId === HOLDER ? against.holder : against.guards;
    if (propertyId === 0) console.warn('错误的星级难度');
    else SocketControl.send(START_FIGHT, { dutyId, type, propertyId }, this.fightCall, this);
  }
  fightCall({ isNpc, fightHero }: Replies[typeof START_FIGHT], request: Requests[typeof START_FIGHT]): void {
    const { dutyId: postId, propertyId: difficulty } = request;
    const holder = this.getPlayerByGz(postId);
    this.#state.tempFight = { postId, difficulty };
    // Must be taken before the result raises the stars, because the pop-up of the won fight
    // subtracts it from the new total.
    this.#state.lastStar = this.getTotleStar();
    // The reply decides who defends, not the request: a fight for a post can meet guards if nobody
    // holds it.
    if (isNpc) fights().beginCheck(FightCMD.OFFICEPOST, difficulty);
    else fights().beginArena(FightCMD.OFFICEPOST, fightHero, holder && new ArenaEmenyInfo(holder));
  }

  challenge(randomSeed: number, fightMap: string, winUserId: number): void {
    const postId = this.#state.tempFight?.postId ?? 0;
    // Only a fight for the post carries a war report; one for stars sends an empty string.
    const war = this.wasForPost ? JSON.stringify(getInstance('OfficePostWarReportService').warReportData()) : '';
    const report = { randomSeed, fightMap, winUserId, war, postId };
    SocketControl.send(FIGHT, report, this.challengeCall, this, this.openLose);
  }
  /** A 0 in the reply means that a number hasn't changed. */
  challengeCall({ starLv, consumeBuyCount, freeCount }: Replies[typeof FIGHT], { postId }: { postId: number }): void {
    this.today.consumeBuyCount = consumeBuyCount || this.today.consumeBuyCount;
    this.today.freeCount = freeCount || this.today.freeCount;
    // The new number replaces the post's old one, so going from 1 star to 3 adds 2 to the total.
    // It must be set before `openWin`, as the pop-up reads the total.
    if (starLv) this.season.stars.set(postId, starLv);
    fights().openWin(FightCMD.OFFICEPOST, '', starLv);
    Message.send(MsgCMD.OFFICEPOST_FIGHT);
  }
  openLose(text: string): void {
    TipsControl.show(text, true);
    fights().openLose(FightCMD.OFFICEPOST);
  }

  // ---- who has challenged a holder

  warReport(dutyId: number): void {
    SocketControl.sendChoice(WARREPORT, { dutyId }, whileHere(this.warReportCall), this);
  }
  warReportCall({ reportList }: Replies[typeof WARREPORT], { dutyId: postId }: Requests[typeof WARREPORT]): void {
    // The post is taken from the request and added to each record, since `warReportInfo` needs it
    // as well as the record.
    const records = reportList.map((it) => ({ ...it, postId }));
    views().addSmallPanel(makeView('OfficePostChallengeRecord', records));
  }
  warReportInfo(dutyId: number, { userId, time }: PostReportInfo): void {
    SocketControl.sendChoice(WARREPORTINFO, { dutyId, userId, time }, whileHere(this.warReportInfoCall), this);
  }
  warReportInfoCall({ combatData }: Replies[typeof WARREPORTINFO]): void {
    const report = readWarReport(combatData);
    if (report) views().addSmallPanel(makeView('OfficePostWarReport', report));
    else TipsControl.show(T.OFFICEPOST21);
  }
}
register('OfficePostService', OfficePostService);
