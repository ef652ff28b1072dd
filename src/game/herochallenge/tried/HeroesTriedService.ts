import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, UserWakanInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { EarlyTap } from '../../common/EarlyTap.ts';
import { FightSeries } from '../../common/FightSeries.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { Told } from '../../common/Told.ts';
import {
  type ChapterRow,
  COMPLETE,
  type LevelRow,
  levelAt,
  levelsOf,
  type Progress,
  readProgress,
  wavesOf,
} from './levels.ts';
import { PassReplays } from './PassReplays.ts';
import { type PassRecord, recordInfo } from './records.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** The id of the fought level's chapter. */
    HEROES_TRIAL_FIGHT: number;
  }
}

const HERO_TRIALS_MSG = 21501;
const HERO_TRIALS_PASS_RECORD = 21502;
const HERO_TRIALS_GET_FIGHT_RECORD = 21503;
const HERO_TRIALS_FIGHT = 21504;
const HERO_TRIALS_FIGHT_MSG = 21505;

/** A fight with more rounds ends the series, even if it was won. */
const MOST_ROUNDS = 15;
const TOTEM_COUNTER = 5;
/** How many levels the list shows at once. */
const IN_SIGHT = 4;

const fights = () => getInstance('FightControl');

/** The heroes-tried chapters. Each level has up to three fights in a row, for the same team. */
export class HeroesTriedService {
  readonly #state = playerData(() => ({
    progress: new Map() as Progress,
    /** The chapter and the level that the player looks at. */
    chapterId: 0,
    checkpointId: 0,
    /** True while a chapter opens: a complete one then begins at its first level, and not at the one just won. */
    first: true,
    /** The level that is being fought. */
    fightModel: undefined as LevelRow | undefined,
    mana: undefined as UserWakanInfo | undefined,
    heroTrialsModel: [] as readonly PassRecord[],
    /** The level of the replay that was asked for. */
    replayed: undefined as LevelRow | undefined,
  }));

  readonly series = new FightSeries({
    fightType: FightCMD.HEROES_TRIED,
    length: () => (this.#state.fightModel ? wavesOf(this.#state.fightModel).length : 0),
    ask: (wave) => this.#askForWave(wave),
    report: (result, wave) => this.#challenge(result, wave),
  });
  readonly replays = new PassReplays();
  readonly told = new Told(() => this.getMsg());
  /** Opening a chapter waits for the progress, because it opens with the player's next level. */
  readonly tap = new EarlyTap(this, () => this.told);

  // ---- progress

  getMsg(): void {
    SocketControl.fetch(HERO_TRIALS_MSG, this.getMsgCall, this);
  }
  getMsgCall({ userHeroTrialsListModel }: Replies[typeof HERO_TRIALS_MSG]): void {
    this.told.renew();
    this.#state.progress = readProgress(userHeroTrialsListModel);
    Message.send(MsgCMD.HEROES_TRIED_MSG);
  }
  get progress(): Progress {
    return this.#state.progress;
  }

  getPass(chapterId: number, level: number): boolean {
    const next = this.progress.get(chapterId);
    return next !== undefined && (next === COMPLETE || next > level);
  }
  isComplete(chapterId: number): boolean {
    return this.progress.get(chapterId) === COMPLETE;
  }
  /** The level with which a chapter opens. */
  getChapterLv(chapterId: number): number {
    const next = this.progress.get(chapterId) ?? 1;
    if (next !== COMPLETE) return next;
    return this.#state.first ? 1 : (levelsOf(chapterId).at(-1)?.chapterLevel ?? 1);
  }
  isOpen({ needLv }: ChapterRow): boolean {
    return getInstance('UserDataModel').userLv >= needLv;
  }
  /** Whether the level can be fought now. */
  getPassing(chapterId: number, level: number): boolean {
    const next = this.progress.get(chapterId);
    if (next !== undefined) return next === level;
    const chapter = Table.get('heroTrialsChapterConfig', chapterId);
    return chapter !== null && level === 1 && this.isOpen(chapter);
  }
  /** The chapters: open ones first, then locked ones, and complete ones last. */
  getChapterSort(): ChapterRow[] {
    const placeOf = (chapter: ChapterRow) => (this.isComplete(chapter.id) ? 2 : this.isOpen(chapter) ? 0 : 1);
    return Table.getAll('heroTrialsChapterConfig').toSorted((one, other) => placeOf(one) - placeOf(other));
  }
  /** The index of the level to which the list scrolls when a chapter opens. */
  getSuoYin(levels: readonly LevelRow[], chapterId: number): number {
    const next = this.progress.get(chapterId);
    if (next === undefined) return 0;
    if (next === COMPLETE) return Math.max(0, levels.length - IN_SIGHT);
    if (next < IN_SIGHT) return 0;
    return next === levels.length - 1 ? next : next - IN_SIGHT + 1;
  }

  // ---- what the player looks at

  get chapterId(): number {
    return this.#state.chapterId;
  }
  get checkpointId(): number {
    return this.#state.checkpointId;
  }
  get level(): LevelRow | undefined {
    return levelAt(this.chapterId, this.checkpointId);
  }
  enter({ id }: ChapterRow): void {
    Object.assign(this.#state, { first: true, chapterId: id });
    this.#state.checkpointId = this.getChapterLv(id);
    this.#state.first = false;
  }
  select({ chapterLevel }: LevelRow): void {
    this.#state.checkpointId = chapterLevel;
  }

  // ---- fights

  /** The level that the line-up is for. */
  get fightModel(): LevelRow | undefined {
    return this.#state.fightModel;
  }
  /** Leads to the line-up, and from there into the fights. */
  arrange(): void {
    const { level } = this;
    if (fights().getFightService(FightCMD.HEROES_TRIED).isFighting) fights().openFight(FightCMD.HEROES_TRIED);
    else if (level && !this.series.isRunning && this.#mayFight(level)) {
      this.#state.fightModel = level;
      getInstance('FightDmblService').openDmblView(HeroDmblCMD.WJCSATTACK);
    }
  }
  #mayFight({ chapterId, chapterLevel }: LevelRow): boolean {
    const isPassed = this.getPass(chapterId, chapterLevel);
    if (isPassed) TipsControl.show(T.HEROESTRIED1);
    return !isPassed && this.getPassing(chapterId, chapterLevel);
  }
  /** Begins the fights, once the line-up is saved. */
  fight(): void {
    const { fightModel } = this.#state;
    if (fightModel && this.#mayFight(fightModel)) this.series.start();
  }

  #askForWave(type: number): void {
    const { id, chapterId, chapterLevel } = this.#state.fightModel!;
    const request = { id, chapterId, chapterLevel, type };
    SocketControl.send(HERO_TRIALS_FIGHT_MSG, request, this.fightCall, this, this.series.fail);
  }
  fightCall(
    { userFightHero: own, lastFightPowerUtil }: Replies[typeof HERO_TRIALS_FIGHT_MSG],
    { id: lv }: Requests[typeof HERO_TRIALS_FIGHT_MSG],
  ): void {
    this.#state.mana = lastFightPowerUtil;
    this.series.begin({ own, lv });
  }
  getLastFightPowerUtil(): UserWakanInfo | undefined {
    return this.#state.mana;
  }
  /** The enemy team of the present fight. */
  getNextNpcStr(row: LevelRow | null): string {
    return (row && wavesOf(row)[this.series.fight - 1]) ?? '';
  }

  #challenge(result: FightReport, type: number): void {
    const { chapterId, chapterLevel } = this.#state.fightModel!;
    const { round: fightRounds } = fights().getFightService(FightCMD.HEROES_TRIED);
    const report = { ...result, type, chapterId, chapterLevel, fightRounds };
    SocketControl.send(HERO_TRIALS_FIGHT, report, this.challengeCall, this, this.series.fail);
  }
  challengeCall(reply: Replies[typeof HERO_TRIALS_FIGHT], { chapterId }: Requests[typeof HERO_TRIALS_FIGHT]): void {
    const { award, userHeroTrialsListModel: progress } = reply;
    const service = fights().getFightService(FightCMD.HEROES_TRIED);
    const isWin = service.isWin();
    const mayGoOn = !award && !progress && isWin && service.round <= MOST_ROUNDS;
    if (mayGoOn && this.series.goOn()) return;

    if (progress) {
      this.#state.progress = readProgress(progress);
      if (chapterId === this.chapterId) this.#state.checkpointId = this.getChapterLv(chapterId);
    }
    if (award) {
      MaterilDataManager.add(award, USEIngotMsg.HEROES_FIGHT, SILENT);
      getInstance('PublicGame2Fun').refreshTotem(TOTEM_COUNTER, 1);
    }
    if (this.isComplete(chapterId)) getInstance('TaskDataManger').isSucceed(TaskDataMsg.WUJINGCHUANSHUO, 1);
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.HEROSL_COUNT, 1);
    // A victory shows as a defeat if it hasn't passed the level, for example because it took too many rounds.
    this.series.end(isWin && Boolean(award || progress), award);
    Message.send(MsgCMD.HEROES_TRIAL_FIGHT, chapterId);
  }

  // ---- how others have passed a level

  get heroTrialsModel(): readonly PassRecord[] {
    return this.#state.heroTrialsModel;
  }
  getPassRecord(): void {
    const { chapterId, checkpointId: chapterLevel } = this;
    SocketControl.sendChoice(HERO_TRIALS_PASS_RECORD, { chapterId, chapterLevel }, this.passRecordCall, this);
  }
  passRecordCall({ heroTrialsModel }: Replies[typeof HERO_TRIALS_PASS_RECORD]): void {
    if (!heroTrialsModel) return;
    this.#state.heroTrialsModel = recordInfo(heroTrialsModel);
    Message.send(MsgCMD.HEROES_TRIAL_GET_FIGHT);
  }
  playFightRecord(sign: string): void {
    this.#state.replayed = this.level;
    SocketControl.send(HERO_TRIALS_GET_FIGHT_RECORD, { sign }, this.fightRecordCall, this);
  }
  fightRecordCall({ recordModel }: Replies[typeof HERO_TRIALS_GET_FIGHT_RECORD]): void {
    if (recordModel?.beTeamList.length) this.replays.start(recordModel, this.#state.replayed);
    else TipsControl.show(T.MEMORY_NO_REPORT);
  }
}
register('HeroesTriedService', HeroesTriedService);
