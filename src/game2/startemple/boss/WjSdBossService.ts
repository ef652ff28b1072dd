import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { FightReport } from '../../../game/battle/fightTypes.ts';
import { awardOfGroups } from '../../../game/common/awardGroups.ts';
import { FightSeries } from '../../../game/common/FightSeries.ts';
import { ReplaySeries } from '../../../game/common/replays.ts';
import type { MapStringInfo, RankGeneralInfo, Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';
import { attemptKind } from '../Attempts.ts';
import { challenge } from '../floors/ShenDianCopyService.ts';
import { templeLineup } from '../lineup.ts';
import { BOSSES, type BossLevel, isDayOf } from '../rules.ts';
import { BOSS_FEATURE } from '../ZiWeiShenDianService.ts';
import type { WjSdBoss } from './WjSdBoss.ts';

const TONGBU = 33881;
const FIGHT = 33882;
const FIGHTRECORD = 33883;
const FIGHTPLAYBACK = 33884;
const SPEEDFIGHT = 33885;

const TYPE = FightCMD.WUJINEHNDIAN;

/** What the result of a run shows. */
export interface RunResult {
  skillNum: number;
  award: string;
}

type ReportedLevel = Requests[typeof FIGHT] & { type: number; skillNum: number };

const fights = () => getInstance('FightControl');
const copy = () => getInstance2('ShenDianCopyService');

/** The endless bosses: level after level with the same heroes, until they fall. */
export class WjSdBossService extends BaseControl<WjSdBoss> {
  readonly #state = playerData(() => ({
    /** The boss on view. */
    wjsdIndex: BOSSES[0] as number,
    /** By boss, the level at which the last run has ended. */
    record: {} as Readonly<Record<number, number>>,
    /** The boss that is fought. */
    type: 0,
    costType: 0,
    rankList: [] as readonly RankGeneralInfo[],
    videos: [] as Replies[typeof FIGHTPLAYBACK]['videos'],
    /** The row of the ranking whose fights are replayed, and the row to which the ranking scrolls when it opens. */
    jumpIndexVar: 0,
    jumpIndex: 0,
  }));
  readonly series: FightSeries = new FightSeries({
    fightType: TYPE,
    length: () => this.levelsOf(this.#state.type).length,
    // Only the first level is asked for. The heroes for each later one come with the reply to the last fight.
    ask: () => {
      const { type, costType } = this.#state;
      SocketControl.send(TONGBU, { type, costType }, this.startWJSDFightCall, this, this.series.fail);
    },
    report: (result) => this.WJSDfight(result),
  });
  readonly replays: ReplaySeries = new ReplaySeries({
    fightType: FightCMD.WJSDHUIFANG,
    load: (key) => this.replays.play(this.#state.videos.find((video) => video.key === key)?.value),
  });

  constructor() {
    super('WjSdBoss', BOSS_FEATURE);
    addViewMsg(ViewCMD.WUJINSHENDIAN, this);
  }

  /** Called after the login. */
  msgInit(maxMap: readonly MapStringInfo[]): void {
    const levels = maxMap.map(({ key, value }) => [Number.parseInt(key, 10), Number.parseInt(value, 10)] as const);
    this.#state.record = Object.fromEntries(levels.filter(([type]) => BOSSES.some((boss) => boss === type)));
  }

  // ---- the boss on view

  get wjsdIndex(): number {
    return this.#state.wjsdIndex;
  }
  set wjsdIndex(type: number) {
    this.#state.wjsdIndex = type;
  }
  isDayOpen(): boolean {
    return isDayOf(this.wjsdIndex, TimeUtil.getWeek());
  }
  /** The level of the player's last run; 0: none. */
  recordOf(type = this.wjsdIndex): number {
    return this.#state.record[type] ?? 0;
  }
  /** Whether the player has fought the boss on view before. Only then may he sweep him. */
  isOnce(): boolean {
    return this.recordOf() > 0;
  }
  levelsOf(type = this.wjsdIndex): readonly BossLevel[] {
    return Table.findArrByObj('zwsdBossAwardConfig', { type });
  }
  getAwardArr(): string {
    return this.levelsOf()
      .map(({ award }) => awardOfGroups(award))
      .join('#');
  }

  // ---- a run

  /** The kind of attempt that a run will take at its end; 0: none is under way. */
  get attemptKept(): number {
    return this.series.isRunning ? this.#state.costType : 0;
  }

  /** The level that is fought, from 1. */
  get bossLv(): number {
    return this.series.isRunning ? this.series.fight : 1;
  }
  /** The level that is fought, or the one with which the next run begins. */
  getWJSDConfig(): BossLevel | undefined {
    return this.levelsOf(this.#state.type)[this.bossLv - 1];
  }

  /** Leads to the line-up, and from there into the fights. */
  enter(): void {
    if (!this.isDayOpen()) TipsControl.show(T.JINRIWEIKAIQI);
    else if (fights().getFightService(TYPE).isFighting) fights().openFight(TYPE);
    else if (!this.series.isRunning && copy().attempts.choose()) {
      this.#state.type = this.wjsdIndex;
      copy().challengId = challenge.boss;
      getInstance('ViewControl').addPanel('AdChallengeControl', templeLineup);
    }
  }
  /** Begins a run, once the line-up is saved. */
  startWJSDFight(): void {
    const costType = this.series.isRunning ? undefined : copy().attempts.choose();
    if (!costType) return;
    this.#state.costType = costType;
    this.series.start();
  }
  /** The reply tells the first level's guards. Those of later levels come from the design table. */
  startWJSDFightCall({ userFightHero: own, npcFightHero: guards }: Replies[typeof TONGBU]): void {
    this.series.begin({ own, guards, lv: this.getWJSDConfig()?.id ?? 0 });
  }

  WJSDfight(result: FightReport): void {
    const { round: fightBout } = fights().getFightService(TYPE);
    const report = { ...result, fightBout, type: this.#state.type, skillNum: this.bossLv };
    SocketControl.send(FIGHT, report, this.fightCall, this, this.series.fail);
  }
  /** A reply without `costType` means that the run goes on, unless the player has given it up meanwhile. */
  fightCall(reply: Replies[typeof FIGHT], { type, skillNum }: ReportedLevel): void {
    if (!reply.costType) {
      const next = this.levelsOf(type)[skillNum];
      const goesOn = next && this.series.goOn({ own: reply.userFightHero, lv: next.id });
      if (!goesOn) this.series.end(true, '', { skillNum, award: '' });
      return;
    }
    const result: RunResult = { skillNum, award: reply.award };
    MaterilDataManager.add(reply.award, USEIngotMsg.ZIWEISHENDIAN_CHALLENGE, SILENT);
    this.#takeAttempt(reply, USEIngotMsg.ZIWEISHENDIAN_CHALLENGE_SUB);
    this.#state.record = { ...this.#state.record, [type]: skillNum };
    // The boss's page redraws, because it may be open while the run ends in the background.
    Message.send(MsgCMD.ZWSD_MSG);
    this.series.end(true, reply.award, result);
  }
  /** Takes the cost of a run: the number that the server says is left of a pool, or the item. */
  #takeAttempt(
    { costType, number, cost }: Pick<Replies[typeof FIGHT], 'costType' | 'number' | 'cost'>,
    reason: number,
  ) {
    const { attempts } = copy();
    if (costType === attemptKind.basic) attempts.set({ basicsNumber: number });
    if (costType === attemptKind.privilege) attempts.set({ privilegeNumber: number });
    if (costType === attemptKind.item) MaterilDataManager.sub(cost, reason);
  }

  /** Takes the awards of a run without a fight. */
  speedFight(): void {
    const refusal = !this.isDayOpen() ? T.JINRIWEIKAIQI : !this.isOnce() ? T.QINGXIANTIAOZHANBOSS : undefined;
    if (refusal) TipsControl.show(refusal);
    const costType = refusal ? undefined : copy().attempts.choose();
    if (costType) SocketControl.send(SPEEDFIGHT, { type: this.wjsdIndex, costType }, this.speedFightCall, this);
  }
  speedFightCall(reply: Replies[typeof SPEEDFIGHT]): void {
    MaterilDataManager.add(reply.award, USEIngotMsg.ZIWEISHENDIAN_CHALLENGE);
    this.#takeAttempt(reply, USEIngotMsg.ZIWEISHENDIAN_CHALLENGE);
    Message.send(MsgCMD.ZWSD_CHALLENGE);
  }

  // ---- the ranking, and the fights of those who stand in it

  get rankList(): readonly RankGeneralInfo[] {
    return this.#state.rankList;
  }
  /** The row to which the ranking scrolls when it opens. */
  get jumpIndex(): number {
    return this.#state.jumpIndex;
  }
  getRank(): void {
    SocketControl.sendChoice(FIGHTRECORD, { type: this.wjsdIndex }, this.rankCall, this);
  }
  rankCall({ rankList }: Replies[typeof FIGHTRECORD]): void {
    this.#state.rankList = rankList;
    Message.send(MsgCMD.WJSD_RANK);
  }

  /** Replays a player's run. `row` is his place in the ranking. */
  watch(targetUserId: number, row: number): void {
    this.#state.jumpIndexVar = row;
    this.fightPlayBack(targetUserId);
  }
  fightPlayBack(targetUserId: number): void {
    SocketControl.send(FIGHTPLAYBACK, { type: this.wjsdIndex, targetUserId }, this.fightPlayBackCall, this);
  }
  fightPlayBackCall({ videos }: Replies[typeof FIGHTPLAYBACK]): void {
    if (!videos.length) {
      TipsControl.show(T.GAILUXIANGWUFAGUANKAN);
      return;
    }
    this.#state.videos = videos.toSorted((a, b) => Number(a.key) - Number(b.key));
    this.replays.start(this.#state.videos.map(({ key }) => key));
  }
  openRanking(row = 0): void {
    this.#state.jumpIndex = row;
    getInstance('ViewControl').addSmallPanel(makeView('WjSdRank'));
  }
  /** Opens the ranking at the player whose run was just replayed. */
  backToRanking(): void {
    this.openRanking(this.#state.jumpIndexVar);
  }
}
register('WjSdBossService', WjSdBossService);
