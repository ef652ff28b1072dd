import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, register } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime } from '../../../core/timeFormats.ts';
import { contestDotsChanged, seasonStatus } from '../../../game/arena/hub/contests.ts';
import { stageWatch } from '../../../game/common/phases.ts';
import { Told } from '../../../game/common/Told.ts';
import type { ShownPhase } from '../../../game/common/timeBox.ts';
import type { DeployInfo, MapStringInfo, Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { cupLineup } from './lineup.ts';
import { roundAt, type Season, type Stage, stage, stageAt } from './season.ts';

/** The feature that opens all of the team cup. */
export const CUP = 75;

const roundNames = () => [T.TEAMZBS0, T.TEAMZBS1, T.TEAMZBS2, T.TEAMZBS3, T.TEAMZBS4, T.TEAMZBS5, T.TEAMZBS6];
const stageNames: Record<Stage, () => string> = {
  [stage.none]: () => T.WZDFS_LAB17,
  [stage.preparation]: () => T.TEAMZBS_PREPARATION,
  [stage.betting]: () => T.JINGCAIJIEDUAN,
  [stage.match]: () => T.BISAIJIESUAN,
  [stage.closing]: () => T.JIESUANDAOJISHI,
};

/** The season of the team cup, and the line-up with which the server fights the player's matches. */
export class TeamZBService {
  /** Whether the season and the line-up were told. A player who has saved no line-up has none even then. */
  readonly told = new Told(() => getInstance2('TeamZBjingCaiService').getAwardMsg());
  readonly #state = playerData(() => ({
    season: { start: 0, end: 0 } as Season,
    deployModel: undefined as DeployInfo | undefined,
  }));
  readonly #hasNewStage = stageWatch<Stage>(stage.none, () => this.getState());

  constructor() {
    TimeUtil.addTimer(this);
  }
  /** Stages begin by the clock, also when the server has nothing to tell. */
  upDate(): void {
    if (!this.#hasNewStage()) return;
    contestDotsChanged();
  }

  // ---- the season

  get season(): Season {
    return this.#state.season;
  }
  /** A time that `timeMap` lacks stays as it was. */
  timeRefresh(timeMap: readonly MapStringInfo[]): void {
    const timeOf = (name: string) => Number(timeMap.findLast(({ key }) => key === name)?.value ?? 0);
    const { start, end } = this.season;
    this.#state.season = { start: timeOf('1') || start, end: timeOf('2') || end };
    Message.send(MsgCMD.TEAMZBS_MSG);
  }
  nextSeason({ seasonTimeMap }: Replies[1000371]): void {
    this.timeRefresh(seasonTimeMap);
  }
  /** A season begins: what the last one has left is gone. */
  qualified({ statusRank }: Replies[1000367]): void {
    getInstance2('TeamZBrongYaoService').reset(statusRank);
    getInstance2('TeamZBpaiHangService').reset();
    getInstance2('TeamZBsaiChengService').reset();
    getInstance2('TeamZBjingCaiService').reset();
    Message.send(MsgCMD.TEAMZBS_MSG);
  }

  getState(): Stage {
    return stageAt(this.season, TimeUtil.now())?.stage ?? stage.none;
  }
  /** The round that is prepared, bet on or fought. */
  getSaiCheng(): string {
    return roundNames()[roundAt(this.season, TimeUtil.now()) ?? -1] ?? T.WZDFS_LAB17;
  }
  getTimeBox(): ShownPhase | undefined {
    const now = stageAt(this.season, TimeUtil.now());
    return now && { round: this.getSaiCheng(), phase: stageNames[now.stage](), end: now.end };
  }
  /** The cup's line in the contest hub. */
  getTeamZBOpenTime(): string {
    return seasonStatus(this.season);
  }
  /** How the season stands, for the honour page. */
  getSeasonTime(): string {
    const { start, end } = this.season;
    const now = TimeUtil.now();
    if (!start || !end || now >= end) return T.WZDFS_LAB17;
    if (now < start) return activityTime(start - now) + T.GUILD_BOSS_TX6;
    return activityTime(end - now) + T.GUILDBATTLE11;
  }

  // ---- the line-up

  get deployModel(): DeployInfo | undefined {
    return this.#state.deployModel;
  }
  setDefenseMsg(record: DeployInfo | undefined): void {
    if (record) this.#state.deployModel = record;
  }
  /** The line-up can't be changed while teams are bet on and fight. The player is told so. */
  mayChangeLineup(): boolean {
    const now = this.getState();
    const mayChange = now !== stage.betting && now !== stage.match;
    if (!mayChange) TipsControl.show(T.DANGQIANJIEDUANBUKEBUZHEN);
    return mayChange;
  }
  openLineup(): void {
    if (this.mayChangeLineup()) getInstance('ViewControl').addPanel('HeroDmblControl', cupLineup);
  }
}
register('TeamZBService', TeamZBService);
