import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData, swichParm } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type {
  DeployInfo,
  MapStringInfo,
  Replies,
  Requests,
  Row,
  ShuraPassMapInfo,
  ShuraRankInfo,
} from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { isClaimed, withClaim } from '../../activity/tallies.ts';
import { MaterilDataManager, SILENT, silentForAssistant } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { RankPages } from '../../common/RankPages.ts';
import { UNSAVED } from '../../lineup/record.ts';
import { affairType } from '../../task/assistant/affairs.ts';
import { type Chapter, chapterAfter, chapterOf, firstOf, lastOf, levelRow } from './levels.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** The chapter of the level that was won. */
    SHURA_FIGHT: number;
    SHURA_CHAPTER_NEXT: number;
  }
}

const SHURA_FIGHT = 33330;
const SHURA_BOX = 33331;
const SHURA_NEXT_CHAPTER = 33332;
const SHURA_SER_AWARD = 33333;
const SHURA_FIGHT_FAST = 33334;
const SHURA_RANK = 33338;
const SHURA_AWARD = 33350;

export const SHURA_FEATURE = 49;
const TOTEM_COUNTER = 3;
/** A finished chapter is listed once it has so many stars, and the next one with it. */
const LISTED_FROM = 20;

export type StarChest = Readonly<Row<'shuraAwardConfig'>>;
export type ServerAward = Readonly<Row<'shuraFullAwardConfig'>>;
/** By level, the ids of the star tasks that were met. Each gives one star. */
type ChapterRecord = Readonly<Record<number, readonly number[]>>;

export interface ListedChapter {
  img: string;
  /** Whether the chapter is still closed. */
  isEnd: boolean;
  data: Chapter;
}

const fights = () => getInstance('FightControl');

const numbersBy = (entries: readonly MapStringInfo[]): Record<number, number> =>
  Object.fromEntries(entries.map(({ key, value }) => [Number(key), Number(value)]));
const recordOf = (levels: readonly ShuraPassMapInfo[]): ChapterRecord =>
  Object.fromEntries(
    levels.flatMap(({ key, shuraPassInfo: pass }) => (pass ? [[key, pass.star.map((it) => it.arrays)]] : [])),
  );

/** The shura battlefield: chapters of ten levels with up to three stars each, and all that the stars open. */
export class ShuraBattlefieldService {
  /** The highest chapter that the player has moved on to. */
  currChapter = 1;
  /** The chapter that the main screen shows, and below, the level that is chosen for the next fight. */
  selectChapter = 0;
  selectPass = 0;
  /** The line-up of the battlefield. */
  deployModel: Readonly<DeployInfo> = UNSAVED;

  /** By chapter, the first level that isn't cleared yet. For a finished chapter it is the next chapter's first one. */
  #next: Record<number, number> = {};
  #stars: Record<number, number> = {};
  #chests: Record<number, string> = {};
  #records: Record<number, ChapterRecord> = {};
  /** Quick fights used today. */
  #rapidCount = 0;

  rankMsg = new RankPages<ShuraRankInfo>();
  /** The player's own row in the ranking: his rank, the level he has reached, and his stars. */
  own = { rank: 0, pass: 0, star: 0 };

  /** The player who was the first to reach each server-wide award. */
  #reachedBy: Record<string, ShuraRankInfo | undefined> = {};
  #awardMsg = '';
  /** Whether the server has told that a server-wide award waits. */
  allAwardRed = false;

  constructor() {
    TimeUtil.pushZeroPointFunction(this.zero, this);
  }

  // ---- its state

  getMsgCall(state: Replies[1000270]): void {
    this.currChapter = state.chapter || 1;
    this.#rapidCount = state.rapidCount;
    this.#stars = numbersBy(state.chapterStarMap);
    this.#chests = swichParm(state.chapterStarAwardMap);
    this.#records = Object.fromEntries(state.passRecord.map((it) => [it.key, recordOf(it.shuraPassMapInfo)]));
    this.#next = {};
    for (const [chapter, level] of Object.entries(numbersBy(state.chapterPassMap))) {
      this.#setNext(Number(chapter), level);
    }
    this.setDefenseMsg(state.deployModel);
    Message.send(MsgCMD.SHURA_MSG);
  }
  allAwardCall({ condition }: Replies[1000302]): void {
    this.allAwardRed = condition;
    Message.send(MsgCMD.SHURA_SER_AWARD);
  }
  setDefenseMsg(record: DeployInfo | undefined): void {
    if (record) this.deployModel = record;
  }
  zero(): void {
    this.#rapidCount = 0;
    Message.send(MsgCMD.SHURA_FAST_FIGHT);
  }

  /** Notes the next level. Servers write -1 if the chapter is finished, and 0 after the very last level. */
  #setNext(chapter: number, level: number): void {
    this.#next[chapter] = level > 0 ? level : lastOf(chapter) + 1;
    const next = chapterAfter(chapter);
    if (next && this.isPassByChapter(chapter)) this.#next[next.chapter] ??= firstOf(next.chapter);
  }

  // ---- chapters

  /** The next level that the player has to clear. */
  get currPass(): number {
    return this.#next[this.currChapter] ?? firstOf(this.currChapter);
  }
  get userStar(): number {
    return Object.values(this.#stars).reduce((sum, stars) => sum + stars, 0);
  }
  getStarByChapter(chapter: number): number {
    return this.#stars[chapter] ?? 0;
  }
  isPassByChapter(chapter: number): boolean {
    return (this.#next[chapter] ?? 0) > lastOf(chapter);
  }
  isPassed(level: number): boolean {
    return level < (this.#next[chapterOf(level)] ?? 0);
  }
  /** The ids of a level's star tasks that were met. */
  getTaskStar(level: number): readonly number[] {
    return this.#records[chapterOf(level)]?.[level] ?? [];
  }

  /** The level to show first: the next one, or in an earlier chapter the first that lacks stars. */
  setPassesChapter(chapter: number): number {
    if (chapter === this.currChapter) return Math.min(this.currPass, lastOf(chapter));
    const levels = Object.keys(this.#records[chapter] ?? {}).map(Number);
    const lacking = levels.sort((a, b) => a - b).find((level) => this.getTaskStar(level).length < 3);
    return (chapter < this.currChapter && lacking) || firstOf(chapter);
  }
  select(chapter: number, level: number): void {
    Object.assign(this, { selectChapter: chapter, selectPass: level });
  }

  /** Whether all levels of a chapter are cleared, and another chapter follows. */
  isNext(chapter: number): boolean {
    return this.isPassByChapter(chapter) && chapterAfter(chapter) !== null;
  }
  /** Whether the player may move on to the chapter after this one. */
  nextRed(chapter: number): boolean {
    return this.isNext(chapter) && !this.#obstacleAfter(chapter);
  }
  #obstacleAfter(chapter: number): string {
    const { chapterUnlockLv = 0 } = chapterAfter(chapter) ?? {};
    if (chapterUnlockLv > getInstance('UserDataModel').userLv) return T.SHURA_12;
    return this.getStarByChapter(chapter) < numberSetting('shura_star_unlock') ? T.SHURA_13 : '';
  }
  nextChapter(chapter: number): void {
    if (!chapterAfter(chapter)) return;
    const obstacle = this.isNext(chapter) ? this.#obstacleAfter(chapter) : T.SHURA_18;
    if (obstacle) TipsControl.show(obstacle);
    else if (chapter < this.currChapter) Message.send(MsgCMD.SHURA_CHAPTER_NEXT, chapter + 1);
    else SocketControl.send(SHURA_NEXT_CHAPTER, {}, this.nextChapterCall, this);
  }
  nextChapterCall({ chapter }: Replies[typeof SHURA_NEXT_CHAPTER]): void {
    if (!chapter) return;
    this.currChapter = chapter;
    Message.send(MsgCMD.SHURA_CHAPTER_NEXT, chapter);
  }

  /** The chapters for the list: the finished ones, the next one, and after that one that is still closed. */
  getShowChapter(): ListedChapter[] {
    const isListed = ({ chapter }: Chapter) =>
      this.isPassByChapter(chapter) && this.getStarByChapter(chapter) >= LISTED_FROM;
    const all = Table.getAll('shuraChapterConfig');
    const finished = all.filter(isListed);
    const last = finished.at(-1);
    const next = last && chapterAfter(last.chapter);
    const isNextOpen = next && next.chapterUnlockLv <= getInstance('UserDataModel').userLv;
    const open = last ? [...finished, ...(isNextOpen ? [next] : [])] : all.slice(0, 1);
    const closed = chapterAfter(open.at(-1)?.chapter ?? 0);
    return [...open.map((row) => listed(row, false)), ...(closed ? [listed(closed, true)] : [])];
  }

  // ---- fights

  /** Begins a fight, once the line-up is saved. */
  fight(level = this.selectPass): void {
    if (levelRow(level)) fights().beginCheck(FightCMD.SHURA_FIGHT, level);
  }
  /** Reports a fight. `hpInfo` is what is left of the player's heroes, as "heroId:hp". */
  challenge(result: FightReport, passId: number, bout: number, hpInfo: string): void {
    const hpMsg = ParseData(hpInfo).map(([heroId, hp = 0]) => `${heroId}:${Math.max(0, Math.floor(hp))}`);
    const report = { ...result, targetUserId: 0, passId, bout, hpMsg: hpMsg.join('#') };
    SocketControl.send(SHURA_FIGHT, report, this.challengeCall, this, this.fightLose);
  }
  challengeCall(
    { award, passRecords }: Replies[typeof SHURA_FIGHT],
    { winUserId, passId }: Requests[typeof SHURA_FIGHT],
  ): void {
    MaterilDataManager.add(award, USEIngotMsg.SHURA_FIGHT_ADD, SILENT);
    fights().openWin(FightCMD.SHURA_FIGHT, award);
    const level = levelRow(passId);
    if (winUserId !== getInstance('UserDataModel').user_id || !level) return;
    if (passRecords.length) this.#takeStars(level.chapter, recordOf(passRecords));
    const isFirst = passId === this.currPass;
    if (isFirst) this.#setNext(level.chapter, level.nextLevel);
    if (isFirst && level.nextLevel) {
      getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.XIULUOPASS, 1);
      getInstance('TaskDataManger').isSucceed(TaskDataMsg.XIULUOPASS, 1);
    }
    getInstance('LimitShopShuraService').setSpeedNum(this.userStar);
    // If another window covers the screen, that doesn't hear the event. It will open with what is chosen here.
    if (passId === this.selectPass) this.select(level.chapter, this.setPassesChapter(level.chapter));
    Message.send(MsgCMD.SHURA_FIGHT, level.chapter);
  }
  #takeStars(chapter: number, record: ChapterRecord): void {
    const before = this.userStar;
    this.#records[chapter] = record;
    this.#stars[chapter] = Object.values(record).reduce((sum, stars) => sum + stars.length, 0);
    const gain = this.userStar - before;
    if (gain > 0) getInstance('PublicGame2Fun').refreshTotem(TOTEM_COUNTER, gain);
  }
  /** The server has refused the fight, or hasn't answered. */
  fightLose(text: string): void {
    TipsControl.show(text, true);
    fights().openLose(FightCMD.SHURA_FIGHT);
  }

  // ---- star chests

  chestsOf(chapter: number): readonly StarChest[] {
    return Table.findArrByObj('shuraAwardConfig', { chapter });
  }
  isBoxRec({ id, chapter }: StarChest): boolean {
    return isClaimed(this.#chests[chapter], id);
  }
  chestState(chest: StarChest): ClaimState {
    return claimState(this.getStarByChapter(chest.chapter) >= chest.chapterStar, this.isBoxRec(chest));
  }
  starAwardRed(chest: StarChest): boolean {
    return this.chestState(chest) === 'claimable';
  }
  allStarAwardRed(): boolean {
    return Table.getAll('shuraAwardConfig').some((chest) => this.starAwardRed(chest));
  }
  boxAward(chest: StarChest): void {
    if (this.isBoxRec(chest)) TipsControl.show(T.SHURA_10);
    else if (this.starAwardRed(chest)) {
      SocketControl.send(SHURA_BOX, { boxId: chest.id, chapterId: chest.chapter }, this.boxAwardCall, this);
    }
  }
  boxAwardCall({ award }: Replies[typeof SHURA_BOX], { boxId, chapterId }: Requests[typeof SHURA_BOX]): void {
    MaterilDataManager.add(award, USEIngotMsg.SHURA_BOX_ADD);
    this.#chests[chapterId] = withClaim(this.#chests[chapterId], boxId);
    Message.send(MsgCMD.SHURA_BOX_REC);
  }

  // ---- server-wide awards

  readonly awardsTold = new Freshness();
  getaward(): void {
    SocketControl.send(SHURA_AWARD, {}, this.getawardCall, this);
  }
  getawardCall({ shuraMap, awardMsg }: Replies[typeof SHURA_AWARD]): void {
    this.awardsTold.renew();
    this.#reachedBy = Object.fromEntries(shuraMap.map(({ key, shuraRankInfo }) => [key, shuraRankInfo]));
    this.#awardMsg = awardMsg;
    this.allAwardRed = false;
    Message.send(MsgCMD.SHURA_SER_AWARDINFO);
    Message.send(MsgCMD.SHURA_SER_AWARD);
  }
  firstAt({ id }: ServerAward): ShuraRankInfo | undefined {
    return this.#reachedBy[id];
  }
  serAwardState(row: ServerAward): ClaimState {
    return claimState(String(row.id) in this.#reachedBy, this.isShuraSerAward(row.id));
  }
  isShuraSerAward(id: number): boolean {
    return isClaimed(this.#awardMsg, id);
  }
  serAwardRed(): boolean {
    return this.allAwardRed || Object.keys(this.#reachedBy).some((id) => !this.isShuraSerAward(Number(id)));
  }
  /** The index of the first award that can be claimed, or else of the first that nobody has reached. */
  getFullSuoYin(): number {
    const states = Table.getAll('shuraFullAwardConfig').map((row) => this.serAwardState(row));
    const waiting = states.indexOf('claimable');
    return Math.max(0, waiting < 0 ? states.indexOf('unreached') : waiting);
  }
  claimSerAward(row: ServerAward): void {
    if (this.serAwardState(row) !== 'claimable') return;
    SocketControl.send(SHURA_SER_AWARD, { awardId: row.id }, this.serAwardCall, this);
  }
  serAwardCall({ award, awardMsg }: Replies[typeof SHURA_SER_AWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.SHURA_BOX_ADD);
    this.#awardMsg = awardMsg;
    Message.send(MsgCMD.SHURA_SER_AWARD);
  }

  // ---- quick fights

  /** The quick fights that are left today. Ours: the setting with the number for a day. */
  getSYnum(): number {
    return Math.max(0, numberSetting('shura_fast_num') - this.#rapidCount);
  }
  /** The award of a quick fight, which depends on all stars of the player. */
  get fastAward(): string {
    return Table.findArrByObj('shuraFastFightConfig', { starNum: this.userStar })[0]?.award ?? '';
  }
  fastFightRed(): boolean {
    return this.getSYnum() > 0 && this.fastAward !== '';
  }
  fastFight(num: number): void {
    if (this.getSYnum() < num) TipsControl.show(T.TIAOZHANCISHUBUZU);
    else if (!this.userStar) TipsControl.show(T.SHURA_NO_STARS);
    else SocketControl.send(SHURA_FIGHT_FAST, { num }, this.fastFightCall, this);
  }
  fastFightCall({ award, rapidCount }: Replies[typeof SHURA_FIGHT_FAST]): void {
    MaterilDataManager.add(award, USEIngotMsg.SHURA_FAST_FIGHT_ADD, silentForAssistant());
    this.#rapidCount = rapidCount;
    Message.send(MsgCMD.SHURA_FAST_FIGHT);
    Message.send(MsgCMD.MAID_TRANS_JKOK, { award, type: affairType.shura });
  }

  // ---- the ranking

  rank(pageNum = 1): void {
    SocketControl.send(SHURA_RANK, { pageNum }, this.rankCall, this);
  }
  rankCall(
    { userRankMsg, userRank: rank, userPass: pass, userStar: star }: Replies[typeof SHURA_RANK],
    { pageNum }: Requests[typeof SHURA_RANK],
  ): void {
    this.rankMsg = this.rankMsg.with(pageNum, userRankMsg);
    this.own = { rank, pass, star };
    Message.send(MsgCMD.SHURA_RANKMSG);
  }
  removeRank(): void {
    this.rankMsg = new RankPages();
  }

  /** The red dot on the battlefield's door in the trial hub. */
  allRed(): boolean {
    if (!getInstance('OpenService').isCanOpen(SHURA_FEATURE, false)) return false;
    return this.serAwardRed() || this.fastFightRed() || this.allStarAwardRed();
  }
}
register('ShuraBattlefieldService', ShuraBattlefieldService);

/** A chapter as the list shows it. There are three pictures, which take turns, and a grey one of each. */
function listed(data: Chapter, isEnd: boolean): ListedChapter {
  const picture = (data.chapter % 3) + 1;
  return { img: `ShuraBattlefield/${isEnd ? '0' : '00'}${picture}.png`, isEnd, data };
}
